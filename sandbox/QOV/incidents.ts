/*
 * Offers the reasons and types to choose from when reporting trouble with a bill, and stores the
 * reports. A report must name a known bill that hasn't been delivered. It is kept in
 * `data.incidents` and also added to the bill's own `issues`, so whatever reads the bill sees it
 * too.
 */
import type { Fields } from '../../src/api/client/engine';
import { getDataBBSuco, getDelayCase, postReportGet, type DelayCaseItem } from '../../src/api/courier/incidents';
import type { Answers } from '../frame';
import { employee } from '../logins/employee';
import { findBill, timeText, type Bill } from './bills';

/** What has been sent with a report that was stored. */
export type IncidentReport = Fields & { recordID: number };

/**
 * Ids count up from `first`, and `isOther` is false unless given. Values may repeat, as '10' does
 * among the delivery cases, so a case is told apart by its id.
 */
const cases = (first: number, list: [name: string, value: string, isOther?: boolean][]): DelayCaseItem[] =>
  list.map(([name, value, isOther = false], index) => ({ id: first + index, name, value, isOther }));

const deliveryCases = cases(1000100, [
  ['Khách hẹn giao lại', '10', true],
  ['Không liên lạc được với người nhận', '11'],
  ['Người nhận từ chối nhận hàng', '12'],
  ['Người nhận chỉ thanh toán một phần', '20'],
  ['Sai địa chỉ hoặc số điện thoại', '13'],
  ['Khách đổi địa chỉ giao hàng', '14', true],
  ['Hàng bị ướt, móp méo (khách không nhận)', '15'],
  ['Cơ quan nghỉ, không có người nhận', '10', true],
  ['Xe hỏng dọc đường', '16'],
  ['Mưa bão, ngập đường', '17'],
]);

/**
 * Starts at another hundred than the delivery cases, because a report's id is looked up in both
 * lists together.
 */
const pickupCases = cases(1000200, [
  ['Khách hẹn lấy lại', '30', true],
  ['Khách chưa chuẩn bị hàng xong', '31', true],
  ['Không liên lạc được với người gửi', '32'],
  ['Hàng cấm gửi', '33'],
  ['Hàng quá khổ, cần xe lớn hơn', '34'],
]);

/**
 * Values are the position from one, in two digits: the first is '01'.
 */
const named = (first: number, names: string[]) =>
  names.map((name, index) => ({ id: first + index, name, value: `${index + 1}`.padStart(2, '0') }));

const complaintTypes = named(1000300, [
  'Bể vỡ',
  'Mất hàng',
  'Thiếu kiện',
  'Ướt hàng',
  'Móp méo bao bì',
  'Giao nhầm hàng',
]);
const cargoTypes = named(1000400, [
  'Quần áo, giày dép',
  'Gốm sứ, thuỷ tinh',
  'Điện tử, điện lạnh',
  'Thực phẩm khô',
  'Mỹ phẩm',
  'Sách, văn phòng phẩm',
  'Máy móc, phụ tùng',
  'Hàng khác',
]);

/** Trouble on the road: why a bill was not picked up or delivered, and what happened to its goods. */
export function answerIncidents(
  { answer }: Answers,
  data: { bills: Bill[]; pickupOrders: Bill[]; incidents: IncidentReport[] },
) {
  // The codes of the lists run the other way from those of the reports.
  answer(getDelayCase, ({ is_type }) => ({ success: true, data: is_type === '01' ? deliveryCases : pickupCases }));

  answer(postReportGet, (report) => {
    // Deliveries are searched before pickups. A report without a bill finds none and is refused
    // below.
    const bill = findBill([...data.bills, ...data.pickupOrders], report.Bill ?? '');
    if (!bill) return { errorCode: '400', errorMessage: 'Không tìm thấy vận đơn' };
    if (bill.deliveredAt) return { errorCode: '400', errorMessage: 'Vận đơn đã được giao' };

    // Taken from the count before the report is added, so the first one stored in an empty list
    // gets 7000001.
    const recordID = 7000001 + data.incidents.length;
    data.incidents.push({ ...report, recordID });
    // The newest issue goes first. An appointment of 0 stands for none, and an unknown case leaves
    // the description undefined.
    bill.issues.unshift({
      description: [...deliveryCases, ...pickupCases].find(({ id }) => id === report.DelayCase_ID)?.name,
      created_at: timeText(Date.now()),
      report_emp: report.C_BPartner_ID,
      report_emp_name: employee.key.data.PartnerName,
      date_appointment: report.Appointment_Date ?? 0,
    });
    return { errorCode: '200', recordID };
  });

  answer(getDataBBSuco, ({ Type }) => ({ ReturnCode: '99', data: Type === '01' ? complaintTypes : cargoTypes }));
}
