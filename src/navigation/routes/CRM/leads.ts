/*
 * Maps the lead detail, information and edit routes to their screens, and lets each be opened
 * without params. The four detail screens are named exports of one module, while the other two
 * have modules of their own.
 */
import type { Id } from '@/api/client/engine';
import type { LeadRecord } from '@/api/crm/leads';
import {
  ContractPendingsDetails,
  ContractRefusedsDetails,
  PotentialCustomersDetails,
  ReferredCustomersDetails,
} from '@/screen/CRM/leads/screens';
import ThongTinPotentialCustomers from '@/screen/CRM/leads/ThongTinPotentialCustomers';
import UpdatePotentialCustomers from '@/screen/CRM/leads/UpdatePotentialCustomers';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * The object is optional, its `id` is not: `undefined` compiles and `{}` does not.
     */
    ContractPendingsDetails: { id: Id } | undefined;
    ContractRefusedsDetails: { id: Id } | undefined;
    PotentialCustomersDetails: { id: Id } | undefined;
    ReferredCustomersDetails: { id: Id } | undefined;
    ThongTinPotentialCustomers: { data: LeadRecord } | undefined;
    /**
     * Here `id` is optional too, so a caller can pass just a `title`.
     */
    UpdatePotentialCustomers: { id?: Id; title?: string } | undefined;
  }
}

export const leads: Screens = {
  ContractPendingsDetails: () => ContractPendingsDetails,
  ContractRefusedsDetails: () => ContractRefusedsDetails,
  PotentialCustomersDetails: () => PotentialCustomersDetails,
  ReferredCustomersDetails: () => ReferredCustomersDetails,
  ThongTinPotentialCustomers: () => ThongTinPotentialCustomers,
  UpdatePotentialCustomers: () => UpdatePotentialCustomers,
};
