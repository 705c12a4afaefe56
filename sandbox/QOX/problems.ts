/*
 * Holds the reasons a pickup or delivery can fail and the issues reported so far, and answers for
 * checking a bill, listing its issues and reporting a new one. A report is turned into an issue at
 * the head of its code's list, and also kept as it was sent. The issues object is shared with the
 * orders, which count its entries. Collected cash and problem photos are simply gathered.
 */
import dayjs from 'dayjs';

import { UploadImageBill, type UploadSectionRequest } from '../../src/api/common/uploads';
import {
  checkBill,
  cloneBillUCash,
  fetchListIssue,
  getDelayListQOX,
  postReportGetQOX,
  type DelayReasonRecord,
  type ExpressIssue,
} from '../../src/api/courier/expressIncidents';
import { people, personOf } from '../cast';
import type { Answers } from '../frame';
import { hour } from './customers';
import { findBill, type Bill } from './deliveries';
import type { Order } from './orders';

/** What has been reported, by the DO code. */
export type Issues = Record<string, ExpressIssue[]>;

/**
 * Ids must stay distinct from those of the delivery reasons, since a report is matched by id
 * across both lists.
 */
const pickupReasons: DelayReasonRecord[] = [
  { id: 1, value: '01', name: 'Không liên lạc được với khách' },
  { id: 2, value: '02', name: 'Khách chưa chuẩn bị xong hàng' },
  { id: 3, value: '10', name: 'Khách hẹn lại ngày khác', is_Other: true },
  { id: 4, value: '20', name: 'Khách huỷ đơn, có thu phí' },
];

const deliveryReasons: DelayReasonRecord[] = [
  { id: 11, value: '001', name: 'Người nhận không nghe máy' },
  { id: 12, value: '004', name: 'Sai địa chỉ người nhận' },
  { id: 13, value: '010', name: 'Người nhận hẹn giao lại', is_Other: true },
  { id: 14, value: '031', name: 'Giao không thành công, có thu tiền' },
];

/**
 * Without a person the express courier is named as reporter, and without an appointment the date
 * is 0.
 */
const issueOf = (reason: string, at: number, date_appointment = 0, { code, name } = people.expressCourier) => ({
  reason,
  created_at: dayjs(at).format('DD/MM/YYYY HH:mm'),
  report_emp: code,
  report_name: name,
  date_appointment,
});

/**
 * Expects at least seven orders and two bills, as it picks them by position. Within a code the
 * newest issue comes first, matching how reports are added later.
 */
export const createIssues = (orders: Order[], bills: Bill[]): Issues => ({
  [orders[1]!.do_code]: [issueOf(pickupReasons[1]!.name, Date.now() - hour / 2)],
  [orders[6]!.do_code]: [issueOf(pickupReasons[0]!.name, Date.now() - hour)],
  [bills[1]!.doCode]: [
    issueOf(deliveryReasons[2]!.name, Date.now() - 20 * hour, Date.now() + 2 * hour),
    issueOf(deliveryReasons[0]!.name, Date.now() - 26 * hour),
  ],
});

type Data = {
  orders: Order[];
  bills: Bill[];
  issues: Issues;
  reports: Parameters<typeof postReportGetQOX.carryOut>[0][];
  cash: Parameters<typeof cloneBillUCash>[0][];
  uploads: UploadSectionRequest[];
};

export function answerProblems({ answer, listen }: Answers, { orders, bills, issues, reports, cash, uploads }: Data) {
  // Orders match by their exact DO code, bills by either of their codes.
  const isKnown = (code: string) => orders.some(({ do_code }) => do_code === code) || !!findBill(bills, code);

  // Type '02' selects the pickup reasons; any other value gets those for delivery.
  answer(getDelayListQOX, ({ Type }) => ({ errorCode: '200', data: Type === '02' ? pickupReasons : deliveryReasons }));
  answer(checkBill, ({ Bill: code }) => ({ Success: isKnown(code) }));
  answer(fetchListIssue, (_, code) => ({ success: true, data: issues[code!] ?? [] }));

  answer(postReportGetQOX, (report) => {
    const reason = [...pickupReasons, ...deliveryReasons].find(({ id }) => id === report.DelayCase_ID);
    if (!reason || !isKnown(report.Bill)) return { errorCode: '400', errorMessage: 'Không tìm thấy vận đơn' };
    const issue = issueOf(reason.name, Date.now(), report.Appointment_Date, personOf(report.C_BPartner_ID));
    // The first report for a code creates its list. The key is the code as reported, so the issue
    // is listed under that same code.
    (issues[report.Bill] ??= []).unshift(issue);
    reports.push(report);
    return { errorCode: '200' };
  });

  answer(cloneBillUCash, (money) => {
    cash.push(money);
    return { success: true };
  });

  listen(UploadImageBill, (upload) => {
    // Uploads of other sections are passed over, so the collection holds bill and problem photos
    // alone.
    if (['qox_section_bill_image', 'pick_deli_problem'].includes(upload.section)) uploads.push(upload);
  });
}
