/*
 * Handles requests to deliver only a part of a bill, from the request through the sender's answer
 * to the completed delivery. No timer runs for the answer: each request carries the time at which
 * it counts as answered, and its status is worked out whenever it is needed. Requests point at the
 * shared bill objects, so completing one changes the bill that other handlers see.
 */
import {
  confirmApartBillQOV,
  getListApartBillQOV,
  sendRequestBillQOV,
  type PartialDeliveryRequest,
} from '../../src/api/courier/partialDeliveries';
import type { Answers } from '../frame';
import { findBill, type Bill } from './bills';

type Request = Pick<PartialDeliveryRequest, 'request_key' | 'description' | 'reject_note'> & {
  bill: Bill;
  /**
   * The amount to collect instead of the bill's own. Prepared requests take half, rounded to
   * thousands: 185,000 gives 93,000.
   */
  cod: number;
  sentAt: number;
  /**
   * May lie in the future, which is what keeps a request waiting.
   */
  answeredAt: number;
  isRefused?: boolean;
  isCompleted?: boolean;
};

/** How long a sender takes to answer a new request. */
const timeToAnswer = 20_000;
const hour = 3_600_000;

/** The bills of which the receiver keeps a part. The newest request still waits. */
export const createPartialDeliveries = (bills: Bill[]): Request[] =>
  bills
    .filter(({ isPartialDelivery }) => isPartialDelivery)
    .map((bill, n) => ({
      request_key: `GH1P${n + 1}`,
      bill,
      cod: Math.round(bill.cod / 2000) * 1000,
      description: 'Khách chỉ nhận một nửa số hàng, phần còn lại hoàn về người gửi',
      sentAt: Date.now() - (n + 0.1) * hour,
      answeredAt: Date.now() + (0.4 - n) * hour,
      isRefused: n === 1,
      reject_note: n === 1 ? 'Người gửi muốn giao đủ hoặc hoàn toàn bộ' : undefined,
    }));

export function answerPartialDeliveries(
  { answer }: Answers,
  { bills, partialDeliveries }: { bills: Bill[]; partialDeliveries: Request[] },
) {
  // Among the prepared requests, the first is answered 24 minutes from now and so is 'P', the
  // second was refused and is 'R', and the third was answered 1.6 hours ago and is 'A'. A request
  // sent from the app has no isRefused, so it turns to 'A' after 20 seconds.
  const statusOf = ({ answeredAt, isRefused }: Request) => (Date.now() < answeredAt ? 'P' : isRefused ? 'R' : 'A');

  // The total counts all requests of the status before the page is cut, with pages counted from 1.
  // The timer gives the seconds left and stays at 0 once answered.
  answer(getListApartBillQOV, ({ status, page, limit }) => {
    const found = partialDeliveries.filter((request) => statusOf(request) === status);
    return {
      success: true,
      total: found.length,
      data: found.slice((page - 1) * limit, page * limit).map((request) => ({
        request_key: request.request_key,
        do_code: request.bill.doCode,
        status,
        cod_base: request.bill.cod,
        cod_request: request.cod,
        description: request.description,
        reject_note: request.reject_note,
        created_at: request.sentAt,
        timer: Math.max(0, Math.round((request.answeredAt - Date.now()) / 1000)),
        r_full_address: [
          request.bill.receiver.street,
          request.bill.receiver.ward.name,
          request.bill.receiver.district.name,
          request.bill.receiver.city.name,
        ].join(', '),
        is_sync_erp: request.isCompleted ? 'Y' : 'N',
      })),
    };
  });

  answer(sendRequestBillQOV, ({ do_code, cod_request, description }) => {
    const bill = findBill(bills, do_code);
    if (!bill || bill.deliveredAt) return { success: false, message: 'Vận đơn không còn chờ giao' };
    // Only a waiting request blocks a new one; after an answer the sender may be asked again.
    if (partialDeliveries.some((request) => request.bill === bill && statusOf(request) === 'P')) {
      return { success: false, message: 'Người gửi chưa trả lời yêu cầu trước' };
    }
    bill.isPartialDelivery = true;
    // Put in front to keep the newest first. Requests are never removed, so the length plus one
    // gives an unused key.
    partialDeliveries.unshift({
      request_key: `GH1P${partialDeliveries.length + 1}`,
      bill,
      cod: Number(cod_request),
      description,
      sentAt: Date.now(),
      answeredAt: Date.now() + timeToAnswer,
    });
    return { success: true };
  });

  answer(confirmApartBillQOV, ({ ticket_key }) => {
    const request = partialDeliveries.find(({ request_key }) => request_key === ticket_key);
    if (!request || request.isCompleted) return { success: false, message: 'Yêu cầu đã được hoàn thành' };
    request.isCompleted = true;
    // The reduced amount replaces the bill's before it counts as delivered, so the courier's debt
    // is reckoned with what was really collected.
    request.bill.cod = request.cod;
    request.bill.deliveredAt = Date.now();
    return { success: true };
  });
}
