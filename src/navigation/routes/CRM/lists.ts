/*
 * Maps six list routes to five components, all from one module, and types most of their params
 * with the shared `ListParams`.
 */
import {
  Company,
  ContractPendings,
  ContractRefused,
  PotentialCustomers,
  ReferredCustomers,
} from '@/screen/CRM/lists/CustomerList';
import type { ListParams } from '@/screen/CRM/lists/filter';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    PotentialCustomers: ListParams | undefined;
    PotentialCustomersCRM: ListParams | undefined;
    ContractPendings: ListParams | undefined;
    /**
     * Takes two fields of `ListParams`, so passing another filter in an object literal does not
     * compile.
     */
    Company: Pick<ListParams, 'assignedUserId' | 'isNotTime'> | undefined;
  }
}

export const lists: Screens = {
  Company: () => Company,
  ContractPendings: () => ContractPendings,
  ContractRefused: () => ContractRefused,
  PotentialCustomers: () => PotentialCustomers,
  // A second route name for the same component, with the same params type.
  PotentialCustomersCRM: () => PotentialCustomers,
  ReferredCustomers: () => ReferredCustomers,
};
