import type { Amount } from '@/utils/numbers';
import { making, type Id } from '../client/engine';
import { having, success, when } from '../client/rules';
import { tickets } from '../client/services';

/** What was paid for the assets of a shopping ticket. */
export const getPaymentShopping = tickets<
  [query: { id: Id }],
  {
    data: {
      payment_id?: Id;
      shopping_name?: string;
      content?: string;
      /** How many are still to come. */
      remain_amount?: Amount;
      created_at?: string;
    }[];
  }
>('GET v1/ticket-logs/payment-shopping?shopping_id=:id', having(success, 'data'));

/** How the assets of a shopping ticket came into stock. */
export const getAssetInventoryShopping = tickets<
  [query: { id: Id }],
  {
    data: {
      product_code?: string;
      name?: string;
      employee_id?: Id;
      employee_name?: string;
      action?: string;
      created_at?: string;
    }[];
  }
>('GET v1/asset-inventory-log?ticket_id=:id', having(success, 'data'));

/** The papers of a compensation: "01" the letter, "02" the liquidation record. */
export const getLiquidationAgreement = tickets<[query: { type: '01' | '02'; value?: Id }], { url: string }>(
  'GET v1/tickets/complaint-case-print',
  when({ url: 'https://example.com/bien-ban.pdf' }, ({ url }) => Boolean(url)),
);

/** Hands a payment to the ERP. */
export const sysnERP = making(tickets<[id: Id]>('sysnERP'));

/** The vehicles that a payment may be for. */
export const getTMSAsset = tickets<[], { data: { id: Id; value: string }[] }>('getTMSAsset', having(success, 'data'));

/** An account in another application, as the employee is to get it or not. */
export type AccountDecision = {
  bpartner_code: string;
  full_name?: string;
  app_id?: Id;
  user_erp_code: string;
  org_id: Id;
  org_name?: string;
  email?: string;
  app_type?: string;
  app_name?: string;
  /** Who asked for it. */
  send_mail_to_id?: Id;
  is_approve_account?: true;
  summary?: string;
  /** The ticket. */
  id: Id;
  post_office_name?: string;
  post_office_id?: Id;
  post_office_value?: string;
  warehouse_id?: Id;
  warehouse_name?: string;
  position_name?: string;
  position_code?: string;
  position_id?: Id;
  role_name?: string;
  role_id?: Id;
  role_cms_name?: string;
  role_cms_id?: Id;
  group_name?: string;
  group_id?: Id;
  group_crm_name?: string;
  group_crm_id?: Id;
  role_crm_name?: string;
  role_crm_id?: Id;
  is_admin_crm?: boolean;
  is_reject_account?: true;
  note?: string;
  approval_value: string;
  approval_code: string;
  phone?: string;
  block_id?: Id;
  block_name?: string;
  department_code?: string;
  department_name?: string;
  post_id?: Id;
  post_name?: string;
  role_ticket_name?: string;
  role_ticket_id?: Id;
};

/** Creates or refuses the account of the employee with this code. */
export const updateUserAPI = tickets<[code: string, account: AccountDecision]>('updateUserAPI');
