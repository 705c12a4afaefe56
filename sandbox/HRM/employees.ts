/*
 * Answers the HR calls about an employee's own file: profile, contract, jobs, wages and payslip.
 * Most handlers learn whose file it is from `asker()`, so the session decides. The payslip is
 * worked out anew on each call from `summaryOf`, so a new punch or approval changes the next one.
 * Profile numbers are derived from the person's id and come out the same each time.
 */
import dayjs from 'dayjs';

import {
  getEmpContract,
  getEmpinfo,
  getEmpWorking,
  getPayCheck,
  getSalaryHis,
  type EmpWorkingRecord,
} from '../../src/api/hr/employees';
import { TimeConst } from '../../src/constants/hr';
import { hoursAndMinutes } from '../../src/utils/durations';
import { formatCurrency } from '../../src/utils/numbers';
import { plainLetters } from '../../src/utils/texts';
import { branchOf, personOf, postOffices, type Person } from '../cast';
import { asker, type Answers } from '../frame';
import { summaryOf } from './figures';
import type { HrData } from './records';

/**
 * First day of the oldest job and of the oldest wage. The literal dates in `jobsOf` and in the
 * salary history continue from it, so they have to move together.
 */
const joined = '2019-03-04';
/**
 * Repeatable digits instead of random ones: id 1 gives "7919876543211", cut to the wanted length.
 * The product has 13 digits from id 1 on, enough for the 12 of the bank number.
 */
const digits = ({ id }: Person, length: number) => String(id * 7_919_876_543_211).slice(0, length);
/**
 * Monthly pay before extras. The payslip and the newest row of the salary history both read it, so
 * they agree.
 */
const wageOf = ({ hrPermissions }: Person) => (hrPermissions ? 12_000_000 : 8_500_000);

/** The present job first. */
export function jobsOf(person: Person): EmpWorkingRecord[] {
  // The jobs share today's branch, post office and manager; only the arguments differ.
  // `date_of_entry` stays the day of joining, while `date_of_main_entry` is the start of that one
  // job.
  const job = (position_name: string, since: string, contract_type_name: string, emp_type_name = 'Chính thức') => ({
    position_name,
    contract_type_name,
    emp_type_name,
    company_name: 'Công ty Cổ phần Chuyển phát nhanh',
    org_name: branchOf(person.branch).name,
    post_office_name: postOffices.find(({ code }) => code === person.postOffice)?.name,
    department_name: 'Vận hành',
    sub_department_name: 'Giao nhận',
    group_name: 'Tổ 2',
    leader_of_direct: personOf(person.manager)?.name,
    date_of_entry: joined,
    date_of_main_entry: since,
    working_status_name: emp_type_name === 'Thử việc' ? 'Thử việc' : 'Đang làm việc',
  });
  return [
    job(person.title, '2022-05-04', 'Không xác định thời hạn'),
    job('Nhân viên khai thác', '2019-05-04', 'Xác định thời hạn 36 tháng'),
    job('Nhân viên tập sự', joined, 'Hợp đồng thử việc', 'Thử việc'),
  ];
}

/** Of the running month, as far as it has come. */
function payslipOf(data: HrData, person: Person, month: string) {
  // No summary means no payslip, and the caller then sends an empty string with `success: true`.
  const summary = summaryOf(data, person, month);
  if (!summary) return '';

  // Monthly wage to hourly to per minute, because the summary counts in minutes. With 200 hours a
  // month, 12,000,000 would give 1,000 a minute.
  const perMinute = wageOf(person) / TimeConst.totalTimeWorkingInMonth / 60;
  // Leave is counted in days, so each is turned into 480 minutes; two hours of overtime pay as 180
  // minutes. Insurance is negative so that adding up the items deducts it: 892,500 from a wage of
  // 8,500,000.
  const items = [
    [`Giờ công (${hoursAndMinutes(summary.total_of_hours)})`, summary.total_of_hours * perMinute],
    [`Nghỉ phép (${summary.day_of_salary} ngày)`, summary.day_of_salary * 480 * perMinute],
    [`Tăng ca (${hoursAndMinutes(summary.total_of_overtime)})`, summary.total_of_overtime * 1.5 * perMinute],
    ['Phụ cấp xăng xe, ăn trưa', 1_500_000],
    ['Bảo hiểm (10,5%)', -wageOf(person) * 0.105],
  ] as const;
  // Each amount is rounded before it is added, as `row` does for display, so the printed lines add
  // up exactly to the printed total.
  const total = items.reduce((sum, [, amount]) => sum + Math.round(amount), 0);
  const row = (label: string, amount: number, tag = 'span') =>
    `<tr><td style="width:400px;padding:6px 0"><${tag}>${label}</${tag}></td>` +
    `<td style="width:200px;padding:6px 0;text-align:right"><${tag}>${formatCurrency(Math.round(amount))}</${tag}></td></tr>`;
  const title = `${month === dayjs().format('YYYY-MM') ? 'Lương tạm tính' : 'Phiếu lương'} tháng ${dayjs(month).format('MM/YYYY')}`;

  // The HTML travels as a JSON string literal, quotes escaped, so the receiver has to parse it
  // before showing it.
  return JSON.stringify(
    `<div style="color:#001529"><h3>${title}</h3><p>${person.name} - ${person.code}</p>` +
      `<p>Lương cơ bản: ${formatCurrency(wageOf(person))}</p>` +
      `<table style="width:600px">${items.map(([label, amount]) => row(label, amount)).join('')}${row('Thực lĩnh', total, 'b')}</table></div>`,
  );
}

/** Each employee's own file. */
export function employees({ answer }: Answers, data: HrData) {
  answer(getEmpinfo, () => {
    const person = asker();
    const profile = {
      full_name: person.name,
      emp_code: person.code,
      phone: person.phone,
      email: person.email,
      date_of_birth: `${1985 + (person.id % 12)}-08-17`,
      gender_name: /Thị|Hà|Yến|Lan|Oanh|Thảo/.test(person.name) ? 'Nữ' : 'Nam',
      identity_card: `079${digits(person, 9)}`,
      date_of_identity_card: '2021-06-22',
      place_of_identity_card: 'Cục Cảnh sát QLHC về TTXH',
      address_of_residence: `${person.id} Phan Đình Phùng`,
      ward_of_residence: 'Phường 2',
      district_of_residence: 'Quận Phú Nhuận',
      province_of_residence: 'TP. Hồ Chí Minh',
      tax_code: `8${digits(person, 9)}`,
      bank_number: digits(person, 12),
      bank_account: plainLetters(person.name).toUpperCase(),
      bank_name: 'Ngân hàng TMCP Phương Nam Việt',
      brank_branch_name: 'Phú Nhuận',
      number_of_social_insur: `79${digits(person, 8)}`,
    };
    return { success: true, data: profile };
  });

  answer(getEmpContract, () => ({
    success: true,
    data: { contract_type: 'Không xác định thời hạn', term_of_contract: '04/05/2022, 01/01/1900' },
  }));
  answer(getEmpWorking, () => ({ success: true, data: jobsOf(asker()) }));

  // Newest first. Each wage ends the day before the next begins, and the current one has no end
  // date. Only the current wage depends on the person.
  answer(getSalaryHis, () => ({
    success: true,
    data: [
      { basic_salary: wageOf(asker()), effective_wage_from: '2022-05-04' },
      { basic_salary: 7_200_000, effective_wage_from: '2019-05-04', effective_wage_to: '2022-05-03' },
      { basic_salary: 6_120_000, effective_wage_from: joined, effective_wage_to: '2019-05-03' },
    ],
  }));

  // The id is converted because it is compared strictly with a numeric one. A payslip is given
  // only to the employee it belongs to.
  answer(getPayCheck, ({ employee_id, time }) =>
    Number(employee_id) === asker().id
      ? { success: true, data: { paycheck_app: payslipOf(data, asker(), time) } }
      : { success: false, message: 'Bạn không có quyền xem phiếu lương này' },
  );
}
