/*
 * Lets orders pass from one employee to another: one call lists the orders page by page, another
 * the employees who may take them, and the last hands over the chosen bills.
 */
import { changing } from '../client/engine';
import { pagesOf } from '../client/pages';
import { errorCode, showing, success, upperErrorCode } from '../client/rules';
import { bareCourier, courier } from '../client/services';

/** An order that another employee may take over. */
export type RedirectableOrder = {
  doCode: string;
  sendDate?: string | number;
  senderAddress?: string;
  senderContactTel?: string;
};

/** Times are milliseconds. */
export const getListNavigationBill_QOV = courier<
  [{ androidKey: string; pageQuery: number; startDate: number; endDate: number }],
  { data?: { details?: RedirectableOrder[]; lastPage?: number } }
>('getListNavigationBill_QOV', showing(errorCode, 'ErrorMessage'));

/**
 * The caller supplies the key and the period; only `pageQuery` changes between pages. A reply
 * without `data` gives undefined items and last page.
 */
export const redirectableOrderPages = pagesOf(
  getListNavigationBill_QOV,
  (page) => ({ pageQuery: page }),
  ({ data }) => ({ items: data?.details, lastPage: data?.lastPage }),
);

/** The employees who may take orders over. */
export const getListDetailsPartner_QOV = courier<
  [{ androidKey: string }],
  { data?: { partner?: { employee_id: number | string; employee_name: string }[] } }
>('getListDetailsPartner_QOV', upperErrorCode);

/**
 * One employee per call, but many bills: three orders for one colleague make three entries in
 * `bills`.
 */
export const navigationBill_QOV = changing(
  bareCourier<[{ userId: string; empCodes: [string]; empNames: [string]; bills: string[] }]>(
    'navigationBill_QOV',
    success,
  ),
);
