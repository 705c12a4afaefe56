import type { Amount } from '@/utils/numbers';
import type { Id } from '../client/engine';
import {
  anything,
  errorCode,
  having,
  returnCode,
  saying,
  showing,
  success,
  upperErrorCode,
  withRows,
} from '../client/rules';
import { bareCourier, courier, openTickets } from '../client/services';

/** An employee by code; `van` is the name to show. */
export const fetchInfoPartner = courier<[{ BPartnerValue: string }], { Data?: { van?: string } }>(
  'fetchInfoPartner',
  saying(returnCode(), 'Không tìm thấy nhân viên'),
);

/** An employee as the ERP knows them. */
export type ErpEmployeeRecord = {
  /** Their id at the ticket service and in the chat. */
  user_id: Id;
  user_erp_code: string;
  full_name: string;
  email?: string;
  phone?: string;
  org_id?: string;
  org_name?: string;
  post_id?: string;
  post_name?: string;
  department_code?: string;
  department_name?: string;
  sub_department_code?: string;
  sub_department_name?: string;
  position_code?: string;
  position_name?: string;
  card_number?: string;
  driver_license_number?: string;
};

export const fetchOneUserErp = openTickets<[code: string], { data: ErpEmployeeRecord }>(
  'fetchOneUserErp',
  having(success, 'data', { user_id: 1, user_erp_code: '100200', full_name: 'Lê Thị Lan' }),
);

/** Unlocks an employee's login key and answers with it. */
export const UnlockUserKey = courier<[{ empCode: string }], { AndroidKey?: string }>('UnlockUserKey', upperErrorCode);

/** The code by which others make sure of the courier. */
export const fetchGetQRCode = courier<[{ AndroidKey: string }], { data?: string }>('fetchGetQRCode', errorCode);

/** The code with which the courier returns goods to the partner shop. */
export const getFshopCode = courier<[{ AndroidKey: string }], { Code?: string }>('getFshopCode', anything);

/** What somebody who leaves the company still owes, and which of their accounts are open ("Y"). */
export type LeaverAccounts = {
  androidkey?: string;
  status_android_key?: string;
  user_erp?: string;
  status_erp?: string;
  tienzephra?: Amount;
  tiencod?: Amount;
};

export const getDebtFromERPAPI = bareCourier<
  [{ user_id: number | string }],
  { Data: [LeaverAccounts, ...LeaverAccounts[]] }
>('getDebtFromERPAPI', withRows(showing(returnCode(), 'ReturnMessage'), 'Data', {}));
