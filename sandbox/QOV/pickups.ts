/*
 * Creates the orders that wait with their senders and answers the calls that list them, take them
 * over, price them and confirm their pickup. An order's state is changed in one place, which
 * refuses to move an order that has been picked up. Confirmed pickups and paper bills end in one
 * shared list, from which the productivity answers count today's pickups.
 */
import dayjs from 'dayjs';

import type { Fields } from '../../src/api/client/engine';
import type { DeliveryOrderRecord } from '../../src/api/courier/bills';
import { ConfirmCsBill, fetchListBillOnline, postBillManager, postWhiteBill } from '../../src/api/courier/pickups';
import { calculatorQOV } from '../../src/api/courier/prices';
import type { Answers } from '../frame';
import { quoteOf } from '../prices';
import { createBills, findBill, type Bill } from './bills';

/** An order that still lies with its sender. */
export type PickupOrder = Bill & {
  /**
   * Decides which list shows the order: type '02' asks for the online ones, any other type for the
   * rest.
   */
  isOnline: boolean;
  payMethod: '10' | '11' | '20';
  isUrgent: boolean;
  /**
   * Reported by termsOf as statusCode '99' in place of '01'.
   */
  isCancelled: boolean;
  /**
   * An amount above zero also brings the packing, counting and other fees, the product and the
   * coupon code in termsOf. For 10,000 those three fees add up to 10,000 as well.
   */
  discount: number;
  createdAt: number;
  /**
   * Picked up is final. An order that was taken over can be taken over again or confirmed.
   */
  state: 'waiting' | 'takenOver' | 'pickedUp';
};

/** What has been sent with a pickup, or with a paper bill, that was recorded. */
export type Pickup = Fields & { bill: string };

/**
 * Entry n overrides the defaults of order n, and the length of this list sets how many orders
 * there are. A new case is best added at the end, since tests and screens may pick orders by
 * position.
 */
const terms: Partial<PickupOrder>[] = [
  { payMethod: '10' },
  { payMethod: '20' },
  { payMethod: '11' },
  { payMethod: '11', isOnline: false },
  { payMethod: '10', isOnline: false },
  { payMethod: '11', isCancelled: true },
  { payMethod: '10', isUrgent: true, discount: 10_000 },
  { payMethod: '20', state: 'takenOver' },
  { payMethod: '11', isOnline: false, isUrgent: true },
  { payMethod: '11', isOnline: false },
  { payMethod: '10' },
];

/** The senders are those of the courier's round; every other order goes to the north. */
export function createPickupOrders(): PickupOrder[] {
  const bills = createBills(terms.length);
  // Looks at the first four bills only and keeps the senders of the wanted city, in order.
  const senders = (city: string) =>
    bills.slice(0, 4).flatMap(({ sender }) => (sender.city.code === city ? sender : []));

  // Senders change every two orders: n = 0 and 1 share the first of city '50', 2 and 3 the second.
  // Odd orders go to a sender of city '29', the first for n = 1 and the second for n = 3. So the
  // first four bills must hold two senders of each city, or the address is undefined. Ages grow
  // with the square of n: 25 minutes, 42, 93, up to 1,725. The terms are spread last so that they
  // win over the defaults.
  return bills.map((bill, n) => ({
    ...bill,
    code: `KV${1003001 + n}`,
    doCode: `DO${5003001 + n}`,
    sender: senders('50')[Math.floor(n / 2) % 2]!,
    receiver: n % 2 ? senders('29')[n % 4 === 1 ? 0 : 1]! : bill.receiver,
    issues: bill.issues.map((issue) => ({ ...issue, description: 'Khách chưa chuẩn bị hàng xong' })),
    deliveredAt: undefined,
    isOnline: true,
    payMethod: '10',
    isUrgent: false,
    isCancelled: false,
    discount: 0,
    createdAt: Date.now() - (25 + n * n * 17) * 60_000,
    state: 'waiting',
    ...terms[n],
  }));
}

/**
 * The numeric keys become strings, so payMethod values such as '10' find their name.
 */
export const payMethodNames: Record<string, string> = { 10: 'NGTTN', 11: 'NGTTS', 20: 'NNTTN' };

/** What the lookup tells of an order that waits, beyond what it tells of every bill. */
export const termsOf = ({ sender, receiver, ...order }: PickupOrder): DeliveryOrderRecord => ({
  doc_type: order.isOnline ? 'BillWebOnline' : 'BillDuAn',
  statusCode: order.isCancelled ? '99' : '01',
  PayMethodCode: order.payMethod,
  PayMethod: payMethodNames[order.payMethod],
  ServiceCode: order.isUrgent ? '11' : '10',
  Service: order.isUrgent ? 'Hỏa tốc' : 'CPN',
  SenderContactTel: sender.phone,
  SenderAddress: sender.street,
  SenderCity: sender.city.name,
  SenderCityCode: sender.city.code,
  SenderDistrict: sender.district.name,
  SenderDistrictCode: sender.district.code,
  SenderWardCode: sender.ward.name,
  SenderWardID: sender.ward.code,
  ReceiveContactTel: receiver.phone,
  ReceiveAddress: receiver.street,
  ReceiveCityCode: receiver.city.code,
  ReceiveDistrictCode: receiver.district.code,
  ReceiverWardCode: receiver.ward.name,
  ReceiverWardID: receiver.ward.code,
  itemQty: order.goods.packages,
  Value_Of_Goods: order.cod || '',
  SenderPayCod: 'N',
  packingFee: order.discount ? 5000 : undefined,
  countingFee: order.discount ? 3000 : undefined,
  otherFee: order.discount ? 2000 : undefined,
  product: order.discount ? 'HANG_DE_VO' : undefined,
  couponCode: order.discount ? 'GIAM10K' : '',
  discountAmt: order.discount,
  isPro: 'Y',
  isbiosample: 'N',
  isReturnDoc: order.returnsDocuments ? 'Y' : 'N',
  Note: 'Gọi trước khi giao',
});

export function answerPickups({ answer }: Answers, data: { pickupOrders: PickupOrder[]; pickups: Pickup[] }) {
  /** Moves an order on, or says why not. */
  function advance(code: string, state: PickupOrder['state']) {
    // Returns a message when the order cannot move and undefined when it has moved, so callers
    // treat any text as a failure. The state is left alone in both refused cases.
    const order = findBill(data.pickupOrders, code);
    if (!order) return 'Không tìm thấy đơn chờ lấy';
    if (order.state === 'pickedUp') return 'Đơn đã được xác nhận lấy hàng';
    order.state = state;
  }

  // Picked up orders drop out. An empty search matches every sender, and the code is compared with
  // the search in capitals. Without a fromdate the period is ignored; with one, both ends count.
  answer(fetchListBillOnline, ({ type, search, fromdate, todate }) => ({
    success: true,
    data: data.pickupOrders
      .filter(({ state, isOnline }) => state !== 'pickedUp' && isOnline === (type === '02'))
      .filter(({ sender }) => sender.code.includes(search.toUpperCase()))
      .filter(({ createdAt }) => !fromdate || (createdAt >= +dayjs(fromdate) && createdAt <= +dayjs(todate)))
      .map(({ sender, ...order }) => ({
        DOCode: order.doCode,
        IssueTransfer: order.issues.length,
        SendDate: new Date(order.createdAt).toISOString(),
        Customer: sender.code,
        CODAmt: order.cod,
        SenderAddress: sender.street,
        SenderWard: sender.ward.name,
        SenderDistrict: sender.district.name,
        SenderProvince: sender.city.name,
        user: sender.name,
      })),
  }));

  answer(postBillManager, ({ Bill: code }) => {
    const errorMessage = advance(code, 'takenOver');
    return { errorCode: errorMessage ? '400' : '200', errorMessage };
  });

  answer(calculatorQOV, quoteOf);

  answer(ConfirmCsBill, (pickup) => {
    // The order moves first, and the pickup is stored only if that worked. A repeated confirmation
    // therefore gets '400' and is not counted twice.
    const reason = advance(pickup.doCode, 'pickedUp');
    if (reason) return { errorCode: '400', ReturnMessage: reason };
    data.pickups.push(pickup);
    return { errorCode: '200', ReturnMessage: 'Xác nhận lấy hàng thành công' };
  });

  answer(postWhiteBill, (entry) => {
    // A paper bill has no waiting order to check, so its number is compared with everything
    // recorded so far, confirmed pickups included.
    if (data.pickups.some(({ bill }) => bill === entry.bill))
      return { errorCode: '400', errorMessage: 'Vận đơn đã tồn tại' };
    data.pickups.push(entry);
    return { errorCode: '200', errorMessage: 'Nhập liên trắng thành công' };
  });
}
