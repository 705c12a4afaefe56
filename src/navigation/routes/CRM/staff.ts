/*
 * Registers the CRM staff screens and merges optional params for each of the five routes, so all
 * their entries are plain functions.
 */
import type { Id } from '@/api/client/engine';
import type { RevenueGroup } from '@/api/crm/companies';
import DetailsControlCRM from '@/screen/CRM/staff/DetailsControlCRM';
import DetailsListNVCRM from '@/screen/CRM/staff/DetailsListNVCRM';
import DetailsNVCRM from '@/screen/CRM/staff/DetailsNVCRM';
import EmployeeCustomersCRM from '@/screen/CRM/staff/EmployeeCustomersCRM';
import ListNVCRM from '@/screen/CRM/staff/ListNVCRM';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    DetailsControlCRM: { title?: string } | undefined;
    DetailsListNVCRM: { title?: string } | undefined;
    DetailsNVCRM: { id?: Id } | undefined;
    EmployeeCustomersCRM:
      | {
          title?: string;
          /**
           * `type` is required once a `paramsFilter` is given, while the employee and both dates
           * may be missing. The dates are plain strings, so the compiler checks no format.
           */
          paramsFilter?: { assignedUserId?: Id; fromDate?: string; toDate?: string; type: RevenueGroup };
        }
      | undefined;
    /**
     * `title` and `role_code` are independent; either may come without the other.
     */
    ListNVCRM: { title?: string; role_code?: string } | undefined;
  }
}

export const staff: Screens = {
  DetailsControlCRM: () => DetailsControlCRM,
  DetailsListNVCRM: () => DetailsListNVCRM,
  DetailsNVCRM: () => DetailsNVCRM,
  EmployeeCustomersCRM: () => EmployeeCustomersCRM,
  ListNVCRM: () => ListNVCRM,
};
