/*
 * Answers three requests from bills held in memory: the paged list of what is still to be
 * delivered, the issues of one code, and the journey of one bill. The list narrows the bills step
 * by step, and the counts it reports come from different steps. Nothing here changes a bill; each
 * request reads the shared arrays afresh, so a delivery recorded elsewhere shows in the next
 * answer.
 */
import { fetchFindBillEs, type BillLocation } from '../../src/api/courier/bills';
import { fetchPinlBillNew, type DeliveryWorkItem } from '../../src/api/courier/deliveries';
import { fetchListIssueQOV } from '../../src/api/courier/incidents';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import { findBill, timeText, type Bill } from './bills';

/** The courier's list of bills to deliver, and what is known of a single one. */
export function answerWorklist({ answer }: Answers, data: { bills: Bill[]; pickupOrders: Bill[] }) {
  answer(fetchPinlBillNew, ({ page, limit, mabill, todate, suCo, fromExpected, toExpected, isLate }) => {
    const assigned = data.bills.filter((bill) => bill.leftAt <= todate);
    const left = assigned.filter((bill) => !bill.deliveredAt);
    const wanted = mabill?.trim().toUpperCase() ?? '';
    // With suCo set, 'N' keeps bills without issues and another value keeps those that have some:
    // for a bill with two issues, 'N' compares true with false and drops it. Both expected bounds
    // are inclusive, and a missing one is open.
    const found = left.filter(
      (bill) =>
        (bill.code.includes(wanted) || bill.doCode.includes(wanted)) &&
        (!suCo || bill.issues.length > 0 === (suCo !== 'N')) &&
        bill.promisedAt >= (fromExpected ?? -Infinity) &&
        bill.promisedAt <= (toExpected ?? Infinity) &&
        (!isLate || bill.promisedAt < Date.now()),
    );
    const { rows, pages } = pageOf(found, page, limit);
    // The first two counts are taken before the search filters, so for one todate they hold still
    // while the search changes; totalpage follows the search result.
    return {
      success: true,
      data: rows.map(workItem),
      paging: { totalbill: assigned.length, billqty: left.length, totalpage: pages },
    };
  });

  answer(fetchListIssueQOV, ({ do_code }) => ({
    success: true,
    data: findBill([...data.bills, ...data.pickupOrders], do_code)?.issues ?? [],
  }));

  answer(fetchFindBillEs, ({ Bill: code }) => {
    const bill = findBill(data.bills, code);
    return bill
      ? { ReturnCode: '0', Bill: bill.code, BillLocations: journey(bill) }
      : { ReturnCode: '1', ReturnMessage: 'Không tìm thấy vận đơn' };
  });
}

export const workItem = ({ sender, receiver, ...bill }: Bill): DeliveryWorkItem => ({
  sobill: bill.code,
  docode: bill.doCode,
  billStatus: 'Đang giao hàng',
  isreturndoc: bill.returnsDocuments ? 'Y' : 'N',
  isdeliveryApart: bill.isPartialDelivery ? 'Y' : 'N',
  suco: bill.issues.length,
  dateexpected: timeText(bill.promisedAt),
  ngayxuatkho: timeText(bill.leftAt),
  manguoigui: sender.code,
  tennguoinhan: receiver.name,
  sdt: receiver.phone,
  diachi: receiver.street,
  tenphuongxa: receiver.ward.name,
  tenquanhuyen: receiver.district.name,
  tentinh: receiver.city.name,
});

const hour = 3_600_000;

/** From the sender to the door. */
function journey({ sender, receiver, leftAt, deliveredAt }: Bill): BillLocation[] {
  const stop = (time: number, place: Bill['receiver'], Operation: string): BillLocation => ({
    LocTime: timeText(time),
    District: place.district.name,
    City: place.city.name,
    Operation,
  });
  // Stops run from oldest to newest, all but the last reckoned back from leftAt. A bill that left
  // at 08:00 on day 3 was received at 16:00 on day 1 and reached the delivering warehouse at 02:00
  // on day 3.
  return [
    stop(leftAt - 40 * hour, sender, 'Đã nhận hàng từ người gửi'),
    stop(leftAt - 36 * hour, sender, 'Nhập kho gửi'),
    stop(leftAt - 30 * hour, sender, 'Xuất kho, đang trung chuyển'),
    stop(leftAt - 6 * hour, receiver, 'Nhập kho phát'),
    stop(leftAt, receiver, 'Đang giao hàng'),
    ...(deliveredAt ? [stop(deliveredAt, receiver, 'Giao hàng thành công')] : []),
  ];
}
