/*
 * Registers the list, the form and the details of referred customers, the last with a required
 * record.
 */
import type { RefCustomerRecord } from '@/api/crm/referrals';
import CreateRefCustomer from '@/screen/QOV/referrals/CreateRefCustomer';
import DetailsRefCustomer from '@/screen/QOV/referrals/DetailsRefCustomer';
import RefCustomer from '@/screen/QOV/referrals/RefCustomer';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The type doesn't tie the fields together: `edit` is accepted without a record, and a record
     * without `edit`.
     */
    CreateRefCustomer: { action?: 'edit'; data?: RefCustomerRecord } | undefined;
    DetailsRefCustomer: { data: RefCustomerRecord };
  }
}

export const referrals: Screens = {
  CreateRefCustomer: () => CreateRefCustomer,
  DetailsRefCustomer: ['data', () => DetailsRefCustomer],
  RefCustomer: () => RefCustomer,
};
