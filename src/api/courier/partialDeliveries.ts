import type { Amount } from '@/utils/numbers';
import { making } from '../client/engine';
import { pageCount, pagesOf } from '../client/pages';
import { saying, success } from '../client/rules';
import { bareCourier, bareExpress } from '../client/services';

/** The receiver keeps part of the goods, so another amount is due, if the sender agrees. */
export type NewRequest = {
  do_code: string;
  /** The employee code. */
  employee_request: string;
  cod_request: string;
  description: string;
};

export type PartialDeliveryRequest = {
  request_key: string;
  do_code: string;
  /** "P" waits for the sender, "A" is approved, "R" refused. */
  status: string;
  cod_base?: Amount;
  cod_request?: Amount;
  description?: string;
  /** How long the sender may take, in seconds. */
  timer?: number;
  created_at?: string | number;
  r_full_address?: string;
  reject_note?: string;
  /** "N": approved, but not settled yet. */
  is_sync_erp?: string;
};

export const sendRequestBillQOV = making(bareCourier<[NewRequest]>('sendRequestBillQOV', success));

export const sendRequestBill = making(
  bareExpress<[NewRequest], { data?: Pick<PartialDeliveryRequest, 'request_key' | 'status' | 'timer'> }>(
    'sendRequestBill',
    success,
  ),
);

/** Completes a request to which the sender has agreed. */
export const confirmApartBillQOV = bareCourier<[{ ticket_key: string }]>('confirmApartBillQOV', success);

/** The express brand wants a photo with it. */
export const confirmApartBill = bareExpress<[{ base64_img: string }, request_key: string]>('confirmApartBill', success);

type ListQuestion = { employee_request: string; status: 'P' | 'A' | 'R'; page: number; limit: number };
type RequestList = { data?: PartialDeliveryRequest[]; total?: number };

export const getListApartBill = bareExpress<[ListQuestion], RequestList>('getListApartBill', saying(success));

/** Named after its sisters: the courier service has yet to tell under which name it lists these requests. */
export const getListApartBillQOV = bareCourier<[ListQuestion], RequestList>('getListApartBillQOV', saying(success));

const pages = (list: typeof getListApartBill) =>
  pagesOf(
    list,
    (page) => ({ page, limit: 20 }),
    ({ data, total }) => ({ items: data, lastPage: pageCount(total, 20), total }),
  );

export const partialDeliveryPages = pages(getListApartBill);
export const partialDeliveryPagesQOV = pages(getListApartBillQOV);
