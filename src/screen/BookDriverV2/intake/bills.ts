/*
 * Looks up a bill by its number and turns the order behind it into an item of an intake list.
 * `findBill` keeps the whole order and adds the names that trip codes use for number, weight,
 * packages and place. Which place that is depends on the `Party` passed in, `sender` or
 * `receiver`. `billIntake` takes a `Party` too, for the rows that describe a bill, so a screen
 * should give both the same one.
 */
import { scanDOBILL, type DeliveryOrderRecord } from '@/api/courier/bills';
import type { TripBill } from '@/api/transport/tripCodes';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { Amount } from '@/utils/numbers';

/**
 * The number is required here: `findBill` falls back to the one it was asked for when the order
 * names none.
 */
export type IntakeBill = TripBill & { export_code: string };

/**
 * Reads one side of an order. `area` serves as the name of the stop, `address` as the full place.
 */
type Party = (order: DeliveryOrderRecord) => { name?: string; phone?: string; area: string; address: string };

/**
 * Parts go from the street to the city, and the last two make the area: "5 X", "W", "D", "C" give
 * the address "5 X, W, D, C" and the area "D, C". `billIntake` splits the address at the same ",
 * ", so the two separators must stay alike.
 */
const placeOf = (...parts: (string | undefined)[]) => ({ address: parts.join(', '), area: parts.slice(-2).join(', ') });

export const sender: Party = (order) => ({
  name: order.Sender,
  phone: order.SenderContactTel,
  ...placeOf(order.SenderAddress, order.SenderWardCode, order.SenderDistrict, order.SenderCity),
});

export const receiver: Party = (order) => ({
  name: order.Receive,
  phone: order.ReceiveContactTel,
  ...placeOf(order.ReceiveAddress, order.ReceiverWardCode, order.ReceiveDistrict, order.ReceiveCity),
});

/** The bill service writes some weights with a decimal comma. */
const withPoint = (weight?: Amount) => (typeof weight === 'string' ? weight.replace(/^(\d+),(\d+)$/, '$1.$2') : weight);

/** The order of a code, as goods at the place of one of its parties. */
export async function findBill(Bill: string, party: Party, androidKey = ''): Promise<IntakeBill> {
  // A failed lookup rejects and is left to the caller. In the result the order is spread first, so
  // the fields after it win over any of the same name. A weight of "12,5" becomes "12.5"; a text
  // with two commas stays as it came.
  const order = await scanDOBILL({ Bill, androidKey });
  return {
    ...order,
    export_code: order.DOCode || order.Bill || Bill,
    total_weight: withPoint(order.weight),
    total_dimension_weight: withPoint(order.volumWeight),
    total_bill: order.noPacks,
    warehouse_name: party(order).area,
    address_bill: party(order).address,
  };
}

/** What the screens that take bills have in common. */
export const billIntake = (title: string, caption: string, party: Party) => ({
  texts: {
    title,
    caption,
    placeholder: 'Nhập mã vận đơn',
    empty: 'Vui lòng thêm mã vận đơn',
    missing: 'Vui lòng thêm mã vận đơn',
    question: 'Bạn có chắc muốn thêm danh sách mã vận đơn vào điểm dừng ?',
  },
  attached: {
    here: 'Mã vận đơn này đã được quét vào chuyến xe của bạn, vui lòng kiểm tra lại!',
    elsewhere: 'Mã vận đơn đã được gắn vào chuyến xe: ',
  },
  facts: [
    { label: 'Họ tên:', value: (bill) => party(bill).name },
    { label: 'SĐT: ', value: (bill) => party(bill).phone },
    { label: 'Địa chỉ', value: (bill) => party(bill).address.split(', ') },
  ] satisfies InfoRow<IntakeBill>[],
});
