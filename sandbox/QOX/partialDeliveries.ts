/*
 * Keeps the requests to deliver a part of a bill for a lower amount, and answers for listing,
 * sending and confirming them. No status is stored: it follows from the clock, the moment of the
 * answer and whether there is a refusal, so a request changes by itself as time passes. Requests
 * point at the shared bill objects, and one whose bill has been delivered by whatever route drops
 * out.
 */
import { confirmApartBill, getListApartBill, sendRequestBill } from '../../src/api/courier/partialDeliveries';
import type { Answers } from '../frame';
import { pageOf } from '../paging';
import { hour } from './customers';
import { findBill, type Bill } from './deliveries';

/**
 * The refusal is the only mark of a negative answer; a request without one counts as approved once
 * answeredAt has passed.
 */
type Request = { key: string; bill: Bill; cod: number; description: string; sentAt: number; answeredAt: number } & {
  refusal?: string;
};

/** How long a sender takes to answer a new request. */
const timeToAnswer = 20_000;

/** One request waits, one is approved and one refused. */
export const createPartialDeliveries = (bills: Bill[]): Request[] =>
  bills
    .filter(({ isPartial }) => isPartial)
    .map((bill, n) => ({
      key: `GH1PX${n + 1}`,
      bill,
      cod: Math.round(bill.cod / 2000) * 1000,
      description: 'Khách chỉ nhận 1 trong 2 sản phẩm',
      sentAt: Date.now() - (n + 0.1) * hour,
      answeredAt: Date.now() + (0.4 - n) * hour,
      refusal: n === 2 ? 'Shop không đồng ý tách đơn' : undefined,
    }));

/**
 * With answeredAt 20 seconds ahead the status is 'P' and the timer 20; once that moment comes the
 * timer stays at 0 and the status turns to 'A', or to 'R' with a refusal.
 */
export function requestRecordOf({ key, bill, cod, description, sentAt, answeredAt, refusal }: Request) {
  const { street, ward, district, city } = bill.receiver;
  return {
    request_key: key,
    do_code: bill.doCode,
    status: Date.now() < answeredAt ? 'P' : refusal ? 'R' : 'A',
    cod_base: bill.cod,
    cod_request: cod,
    description,
    reject_note: refusal,
    created_at: sentAt,
    timer: Math.max(0, Math.round((answeredAt - Date.now()) / 1000)),
    is_sync_erp: 'N',
    r_full_address: [street, ward.name, district.name, city.name].join(', '),
  };
}

export function answerPartialDeliveries({ answer }: Answers, data: { bills: Bill[]; partialDeliveries: Request[] }) {
  const open = () => data.partialDeliveries.filter(({ bill }) => !bill.deliveredAt);

  answer(getListApartBill, ({ status, page, limit }) => {
    // Records are made before filtering because the status exists only on the record.
    const found = open()
      .map(requestRecordOf)
      .filter((request) => request.status === status);
    const { rows, total } = pageOf(found, page, limit);
    return { success: true, data: rows, total };
  });

  answer(sendRequestBill, ({ do_code, cod_request, description }) => {
    const bill = findBill(data.bills, do_code);
    if (!bill || bill.deliveredAt) return { success: false, message: 'Vận đơn không còn chờ giao' };
    // Only an unanswered request blocks a new one, so the courier may ask again after a refusal.
    if (open().some((request) => request.bill === bill && request.answeredAt > Date.now())) {
      return { success: false, message: 'Người gửi chưa trả lời yêu cầu trước' };
    }
    // Requests are never removed, so the length plus one gives a new key: GH1PX4 after the three
    // initial ones.
    const key = `GH1PX${data.partialDeliveries.length + 1}`;
    const sentAt = Date.now();
    const request = { key, bill, cod: Number(cod_request), description, sentAt, answeredAt: sentAt + timeToAnswer };
    bill.isPartial = true;
    data.partialDeliveries.unshift(request);
    return { success: true, data: requestRecordOf(request) };
  });

  answer(confirmApartBill, (_, key) => {
    const request = open().find((one) => one.key === key);
    if (!request) return { success: false, message: 'Yêu cầu đã được hoàn thành' };
    // The bill takes over the requested amount as it is delivered, so a bill of 1,180,000
    // confirmed at 590,000 counts with 590,000 in later totals.
    Object.assign(request.bill, { cod: request.cod, deliveredAt: Date.now() });
    return { success: true };
  });
}
