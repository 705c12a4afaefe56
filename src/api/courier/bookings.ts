import type { Amount } from '@/utils/numbers';
import { changing } from '../client/engine';
import { pagesOf } from '../client/pages';
import { saying, showing, success } from '../client/rules';
import { bareExpress } from '../client/services';

/** An express order that a courier fetches from its sender (`s_`) for its receiver (`r_`). */
export type PickupBookingRecord = {
  do_code: string;
  ref_code?: string;
  created_at?: string | number;
  user_name?: string;
  /** How many issues have been reported. */
  issue_transfer?: number;
  utm_source?: string;
  service_id?: Amount;
  service_name?: string;
  payment_method_id?: Amount;
  payment_method_code?: string;
  cod_amount?: Amount;
  cargo_value?: Amount;
  cargo_content?: string;
  package_no?: Amount;
  weight?: Amount;
  length?: Amount;
  width?: Amount;
  height?: Amount;
  sender_code?: string;
  sender_pay_cod?: Amount;
  s_name?: string;
  s_phone?: string;
  s_address?: string;
  s_province_id?: Amount;
  s_province_name?: string;
  s_district_id?: Amount;
  s_district_name?: string;
  s_ward_code?: string;
  s_ward_name?: string;
  s_post_code?: string;
  s_main_warehouse?: string;
  r_name?: string;
  r_phone?: string;
  r_address?: string;
  r_province_id?: Amount;
  r_province_name?: string;
  r_district_id?: Amount;
  r_district_name?: string;
  r_ward_code?: string;
  r_ward_name?: string;
  r_post_name?: string;
  note?: string;
  is_return_doc?: unknown;
  isDocument?: unknown;
  isOther?: unknown;
  isPro?: unknown;
  couponCode?: string;
  discountAmt?: Amount;
  is_deduct_cod?: unknown;
};

type Question = { emp_value: string; limit: number; page: number; q: string };
type Bookings = { data?: PickupBookingRecord[]; paging?: { total?: number; last_page?: number } };

const listed = showing(success, 'ErrorMessage');

/** Orders that wait to be booked. */
export const fetchListBillBook = bareExpress<[Question], Bookings>('fetchListBillBook', listed);
/** Orders that the courier has booked. */
export const fetchListBillBooking = bareExpress<[Question], Bookings>('fetchListBillBooking', listed);

const page = (number: number) => ({ page: number, limit: 100 });
const read = ({ data, paging }: Bookings) => ({ items: data, lastPage: paging?.last_page, total: paging?.total });

export const waitingOrderPages = pagesOf(fetchListBillBook, page, read);
export const bookedOrderPages = pagesOf(fetchListBillBooking, page, read);

export const postBookingBill = changing(
  bareExpress<[{ docode: string; emp_value: string; queue_name: 'UpdateBillQOXBook' }]>('postBookingBill', success),
);

export const postBookingMultiBill = changing(
  bareExpress<[{ emp_value: string; listDO: string[] }]>('postBookingMultiBill', success),
);

/** Gives a booked order back. */
export const postUnBookingBill = changing(bareExpress<[do_code: string]>('postUnBookingBill', success));

/** An order as it stands now. */
export const checkBillStatus = bareExpress<[{ id: string }], { data?: PickupBookingRecord }>(
  'checkBillStatus',
  success,
);

/** Orders that were given to the courier and not received yet. */
export const fetchBillAssignEmp = bareExpress<[{ emp_value: string }], { data?: PickupBookingRecord[] }>(
  'fetchBillAssignEmp',
  saying(success),
);
