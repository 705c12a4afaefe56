/*
 * Creates the shops' orders and answers how a courier lists, checks, books and releases them. An
 * order's stage decides which list it is in: booking moves it from waiting to booked and releasing
 * moves it back, while the step to pickedUp is taken where pickups are confirmed. Lists are
 * filtered by stage at each request, so changing that one field is enough to move an order. The
 * stage itself is removed before a record is sent.
 */
import {
  checkBillStatus,
  fetchBillAssignEmp,
  fetchListBillBook,
  fetchListBillBooking,
  postBookingBill,
  postBookingMultiBill,
  postUnBookingBill,
  type PickupBookingRecord,
} from '../../src/api/courier/bookings';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import { payMethodNames } from '../QOV/pickups';
import { hour, receiverOf, shops, turn } from './customers';
import type { Bill } from './deliveries';
import type { Issues } from './problems';

/** An order of a shop. The courier books it, then picks it up. */
export type Order = PickupBookingRecord & { stage: 'waiting' | 'booked' | 'pickedUp' };

const services = [
  { service_id: 1, service_name: 'Chuyển phát nhanh' },
  { service_id: 2, service_name: 'Chuyển phát tiết kiệm' },
];

/**
 * Shared by the generated orders and by those rebuilt from bills, so both describe a receiver with
 * the same fields.
 */
const receiverFieldsOf = (receiver: ReturnType<typeof receiverOf>) => ({
  r_name: receiver.name,
  r_phone: receiver.phone,
  r_address: receiver.street,
  r_province_id: receiver.city.code,
  r_province_name: receiver.city.name,
  r_district_id: receiver.district.code,
  r_district_name: receiver.district.name,
  r_ward_code: receiver.ward.code,
  r_ward_name: receiver.ward.name,
});

/** Five orders are booked, seven wait, and three have been picked up. */
export const createOrders = (): Order[] =>
  Array.from({ length: 15 }, (_, n) => {
    // Shops come in runs rather than alternating: orders 0 and 1 belong to the first shop, 2 to 4
    // to the second, 5 to 7 to the third. Order 11 gives 12 / 3 = 4, which wraps round to the
    // first shop again.
    const shop = turn(shops, Math.floor((n + 1) / 3));
    return {
      stage: n < 5 ? 'booked' : n < 12 ? 'waiting' : 'pickedUp',
      do_code: `EX${26_100_410 + n * 7}`,
      ref_code: `${shop.prefix}-${4820 + n * 13}`,
      created_at: Date.now() - (0.5 + n * 0.3) * hour,
      user_name: shop.name,
      ...turn(services, Math.floor(n / 4)),
      payment_method_id: shop.pays,
      payment_method_code: payMethodNames[shop.pays],
      cod_amount: turn([350_000, 0, 1_250_000, 189_000], n),
      cargo_value: turn([350_000, 200_000, 1_250_000, 189_000], n),
      cargo_content: shop.goods,
      package_no: turn([1, 2, 1, 1, 3], n),
      weight: turn([1.2, 3, 0.5, 6.5], n),
      length: 30,
      width: 20,
      height: turn([10, 15, 25], n),
      sender_code: shop.code,
      sender_pay_cod: n % 2,
      s_name: shop.name,
      s_phone: shop.phone,
      s_address: shop.street,
      s_province_id: shop.city.code,
      s_province_name: shop.city.name,
      s_district_id: shop.district.code,
      s_district_name: shop.district.name,
      s_ward_code: shop.ward.code,
      s_ward_name: shop.ward.name,
      s_post_code: shop.ward.code,
      s_main_warehouse: 'Kho Tân Bình',
      ...receiverFieldsOf(receiverOf(n + 4)),
      r_post_name: 'Bưu cục Phú Nhuận',
      note: turn(['Cho xem hàng', '', 'Gọi trước khi giao'], n),
      is_return_doc: 0,
      isDocument: 'N',
      isOther: 'N',
      isPro: 'Y',
      is_deduct_cod: 0,
      ...(n === 4 && { utm_source: 'WEB_SHOP', couponCode: 'GIAM10K', discountAmt: 10_000 }),
    };
  });

/** The order that a bill to deliver once was. */
const orderOf = ({ doCode, cod, receiver }: Bill): Order => ({
  ...createOrders()[0]!,
  do_code: doCode,
  cod_amount: cod,
  ...receiverFieldsOf(receiver),
});

type Data = { orders: Order[]; bills: Bill[]; issues: Issues };

export function answerOrders({ answer }: Answers, { orders, bills, issues }: Data) {
  // The count is read from the shared issues at each answer, so a newly reported problem raises it
  // at once; a code without reports counts 0.
  const recordOf = ({ stage, ...order }: Order) => ({ ...order, issue_transfer: issues[order.do_code]?.length ?? 0 });
  const at = (stage: Order['stage']) => orders.filter((order) => order.stage === stage);
  // Finds an order only while it is in the given stage, so a missing result means either an
  // unknown code or an order that has moved on.
  const find = (stage: Order['stage'], code?: string) => at(stage).find(({ do_code }) => do_code === code);

  // Takes the stage now and the question later, so one function serves both the waiting and the
  // booked list.
  const list =
    (stage: Order['stage']) =>
    ({ q = '', page, limit }: { q: string; page: number; limit: number }) => {
      const found = at(stage).filter(({ do_code, ref_code }) => `${do_code} ${ref_code}`.includes(q.toUpperCase()));
      const { rows, total, pages } = pageOf(found, page, limit);
      return { success: true, data: rows.map(recordOf), paging: { total, last_page: pages } };
    };
  answer(fetchListBillBook, list('waiting'));
  answer(fetchListBillBooking, list('booked'));
  answer(fetchBillAssignEmp, () => ({ success: true, data: at('booked').map(recordOf) }));

  const taken = { success: false, message: 'Đơn đã được nhân viên khác book' };

  answer(checkBillStatus, ({ id }) => {
    // Real orders win over those rebuilt from bills. A rebuilt one borrows sender, service and the
    // remaining fields from a freshly generated first order, so the live first order stays
    // untouched.
    const order = [...orders, ...bills.map(orderOf)].find(({ do_code }) => do_code === id);
    return order ? { success: true, data: recordOf(order) } : { success: false, message: 'Không tìm thấy đơn hàng' };
  });

  function book(codes: string[]) {
    // All or nothing: each code is checked before a stage is changed, so when one of three orders
    // is gone the other two stay waiting.
    if (!codes.every((code) => find('waiting', code))) return taken;
    for (const code of codes) find('waiting', code)!.stage = 'booked';
    return { success: true };
  }
  answer(postBookingBill, ({ docode }) => book([docode]));
  answer(postBookingMultiBill, ({ listDO }) => book(listDO));

  answer(postUnBookingBill, (_, code) => {
    // The code arrives as the second argument. Only a booked order can be released, so one already
    // picked up stays as it is.
    const order = find('booked', code);
    if (!order) return { success: false, message: 'Đơn không còn ở trạng thái đã book' };
    order.stage = 'waiting';
    return { success: true };
  });
}
