import type { Amount } from '@/utils/numbers';
import { anything, errorCode, returnCode, saying, showing, upperErrorCode, withRows } from './client/rules';
import { courier } from './client/services';

/** An employee by code; `van` is the name to show. */
export const fetchInfoPartner = courier<
  [{ ClientKey: 'mobileapp'; BPartnerValue: string }],
  { Data?: { van?: string } }
>('fetchInfoPartner', saying(returnCode(), 'Không tìm thấy nhân viên'));

/** Unlocks an employee's login key and answers with it. */
export const UnlockUserKey = courier<[{ ClientKey: 'mobileapp'; empCode: string }], { AndroidKey?: string }>(
  'UnlockUserKey',
  upperErrorCode,
);

/** The code by which others make sure of the courier. */
export const fetchGetQRCode = courier<[{ ClientKey: 'mobileapp'; AndroidKey: string }], { data?: string }>(
  'fetchGetQRCode',
  errorCode,
);

/** The code with which the courier returns goods to the partner shop. */
export const getFshopCode = courier<[{ ClientKey: 'mobileapp'; AndroidKey: string }], { Code?: string }>(
  'getFshopCode',
  anything,
);

/** What somebody who leaves the company still owes, and which of their accounts are open ("Y"). */
export type LeaverAccounts = {
  androidkey?: string;
  status_android_key?: string;
  user_erp?: string;
  status_erp?: string;
  tienzephra?: Amount;
  tiencod?: Amount;
};

export const getDebtFromERPAPI = courier<
  [{ user_id: number | string }],
  { Data: [LeaverAccounts, ...LeaverAccounts[]] }
>('getDebtFromERPAPI', withRows(showing(returnCode(), 'ReturnMessage'), 'Data', {}));
