/*
 * Offers orders that can be passed on to an employee, and records to whom they went. Both sides
 * share the `orders` array: an order with a filled `handedTo` is no longer offered. The listing
 * therefore shrinks with each handover.
 */
import {
  getListDetailsPartner_QOV,
  getListNavigationBill_QOV,
  navigationBill_QOV,
} from '../../src/api/courier/redirections';
import { colleagues } from '../cast';
import type { Answers } from '../frame';
import { pageOf } from '../paging';

const day = 86_400_000;

const senders = [
  { senderContactTel: '0903118822', senderAddress: '25 Hoàng Văn Thụ, Phú Nhuận' },
  { senderContactTel: '0938456120', senderAddress: '142 Điện Biên Phủ, Bình Thạnh' },
  { senderContactTel: '', senderAddress: '8 Trường Sơn, Tân Bình' },
  { senderContactTel: '0977204518', senderAddress: '310 Cách Mạng Tháng Tám, Quận 3' },
];

/**
 * Two orders in a row share a sender, and the four senders repeat after eight orders: 0 and 1 have
 * the first, 2 and 3 the second, 8 and 9 the first again. They lie four hours apart, from 4 to 104
 * hours ago.
 */
export const createOrders = () =>
  Array.from({ length: 26 }, (_, n) => ({
    doCode: `DO${5_200_100 + n}`,
    sendDate: Date.now() - (n + 1) * 4 * 3_600_000,
    ...senders[Math.floor(n / 2) % senders.length]!,
    handedTo: '',
  }));

/** One of them has left the company. */
const employees = [
  ...colleagues.slice(0, 12).map(({ code, name }) => ({ employee_id: code, employee_name: name })),
  { employee_id: 'NV0099', employee_name: 'Lâm Chí Thành' },
];

export function answerRedirections({ answer }: Answers, { orders }: { orders: ReturnType<typeof createOrders> }) {
  answer(getListDetailsPartner_QOV, () => ({ ErrorCode: '200', data: { partner: employees } }));

  answer(getListNavigationBill_QOV, ({ pageQuery, startDate, endDate }) => {
    // `endDate` is the start of the last day, so a day is added to count that day in full; the
    // next midnight is already outside.
    const offered = orders.filter(
      ({ handedTo, sendDate }) => !handedTo && sendDate >= startDate && sendDate < endDate + day,
    );
    const { rows, pages } = pageOf(offered, pageQuery);
    return { errorCode: '200', data: { details: rows, lastPage: pages } };
  });

  answer(navigationBill_QOV, ({ bills, empCodes: [employee] }) => {
    // Only the first employee code is used. Order codes that match nothing are passed over, and
    // the answer is still a success.
    for (const order of orders) if (bills.includes(order.doCode)) order.handedTo = employee;
    return { success: true };
  });
}
