/*
 * Records punches and answers the questions about them, from single scans to monthly summaries.
 * `punch` appends to the shared records; the scan lists return those entries as they are, while
 * the monthly records go through `attendanceIn` and so include approved supplements. The helpers
 * below the handlers are shared with other request handlers: `ownRequests` filters the asker's
 * requests and `updateRequest` decides what may still change.
 */
import dayjs from 'dayjs';

import { getDutyByEmp, updateDuty } from '../../src/api/hr/duties';
import type { HrRequest, OwnRequestFilter } from '../../src/api/hr/hrRequests';
import { getOtByEmp } from '../../src/api/hr/overtime';
import { getEmpShiftByDay } from '../../src/api/hr/shifts';
import {
  checkInOut,
  checkInOutStatusDay,
  checkInOutStatusMonth,
  checkInOutV2,
  checkInStatus,
  getDataEmpByMonth,
  getDataLogCheckin,
  getDataLogCheckinV2,
  getDeviceMac,
  getInOutShift,
  getNotiCount,
  type CheckInOutRequest,
} from '../../src/api/hr/timekeeping';
import { people, personOf, type Person } from '../cast';
import { asker, type Answers } from '../frame';
import { attendanceIn, shiftOn, summaryOf } from './figures';
import { reversed, type HrData } from './records';

/**
 * Both parts are joined to "YYYY-MM", so the month has to come with its leading zero.
 */
type Month = { year: string; month: string };

/**
 * The envelope of a successful answer.
 */
export const good = <Data>(data: Data) => ({ success: true, data });
/**
 * An unknown code gets the demo person instead of an error.
 */
const named = (code: string | number) => personOf(String(code)) ?? people.demo;

/** Punches, and all that is read from them. */
export function timekeeping({ answer }: Answers, data: HrData) {
  function punch({ emp_code, CheckInOut, FileName, WifiCode }: CheckInOutRequest) {
    // The time comes from the clock here, not from the request. Appending keeps the day's punches
    // in order, which attendance relies on.
    const [day, time] = dayjs().format('YYYY-MM-DD HH:mm:ss').split(' ') as [string, string];
    // Anything but a Wi-Fi punch is stored with an empty `wifi`, the sign for mobile data.
    const wifi = FileName === 'Wifi' ? WifiCode : '';
    data.punches.push({ code: String(emp_code), day, time, isOut: CheckInOut === 1, wifi });
    return { success: true };
  }
  answer(checkInOut, punch);
  answer(checkInOutV2, punch);

  /** Of a day or of a month. The service marks its own clock as UTC. */
  const scans = (empCode: string | number, period: string) =>
    data.punches
      .filter(({ code, day }) => code === empCode && day.startsWith(period))
      .map(({ day, time, isOut }) => ({
        CheckInOut: isOut,
        ScanTime: `${day}T${time}.000Z`,
        DayID: `${day}T00:00:00.000Z`,
      }));
  answer(checkInOutStatusDay, ({ emp_code, day }) => good(scans(emp_code, day)));
  // Cut to "YYYY-MM", the value works as a prefix for all days of that month.
  answer(checkInOutStatusMonth, ({ emp_code, month }) => good(scans(emp_code, month.slice(0, 7))));

  // Each day of the month gets two keys, such as `day_05_in` and `day_05_out`. A missing time is
  // null, so the key is still there.
  const monthRecord = (person: Person, { year, month }: Month) =>
    Object.fromEntries(
      attendanceIn(data, person, `${year}-${month}`).flatMap(({ day, checkIn, checkOut }) => [
        [`day_${day.slice(8)}_in`, checkIn ? `${day} ${checkIn}` : null],
        [`day_${day.slice(8)}_out`, checkOut ? `${day} ${checkOut}` : null],
      ]),
    );
  answer(checkInStatus, (month) => good(monthRecord(asker(), month)));
  answer(getDataLogCheckin, (month) => good({ data: monthRecord(asker(), month) }));
  // Unlike the two before it, this one looks up the employee named in the request.
  answer(getDataLogCheckinV2, (month) => good({ data: monthRecord(named(month.emp_code), month) }));
  // A month without a summary gives an empty list, not an error.
  answer(getDataEmpByMonth, ({ year, month }) => {
    const summary = summaryOf(data, asker(), `${year}-${month}`);
    return good(summary ? [summary] : []);
  });

  answer(getInOutShift, ({ emp_code, day }) => good(shiftOn(data, named(emp_code), day)));
  // The day arrives as "DD-MM-YYYY" and is turned round for `shiftOn`.
  answer(getEmpShiftByDay, ({ time }, code) => good(shiftOn(data, named(code!), reversed(time))));
  answer(getDeviceMac, () => good(data.devices));
  answer(getNotiCount, () => good({ count_noti: 0 }));

  // The same addresses serve today's punches and the employee's own lists.
  answer(getOtByEmp, (query) => {
    // A query with a day asks for that day's approved overtime; otherwise the query already is the
    // filter.
    const filter = 'ot_of_date' in query ? approvedOn(query.ot_of_date) : query;
    return good(ownRequests(data.overtime, filter, ({ ot_of_date }) => ot_of_date));
  });
  answer(getDutyByEmp, (query, employee) =>
    good(
      'date' in query
        ? ownRequests(data.duties, approvedOn(query.date), ({ date }) => date)
        : ownRequests(data.duties, query, ({ date }) => date, employee),
    ),
  );
  answer(updateDuty, (changed, id) => updateRequest(data.duties, changed, id));
}

/**
 * Both bounds are inclusive, so equal ones select exactly one day.
 */
const approvedOn = (day: string): OwnRequestFilter => ({ status: 'A', from_date: day, to_date: day });

/** The requests of who asks, the newest first. Some lists go by the employee's id, and are empty for a code. */
export const ownRequests = <Request extends HrRequest>(
  requests: Request[],
  { status, from_date, to_date }: OwnRequestFilter,
  dayOf: (request: Request) => string | undefined,
  employee?: string,
) =>
  requests
    .filter((request) => {
      // Callers that pass no employee skip this test. The asker's code is checked below in either
      // case.
      if (employee !== undefined && employee !== String(request.employee_id)) return false;
      // Cutting to ten characters drops a time of day, so the comparison is by date alone. A
      // request without a day becomes an empty string, which sorts before any lower bound.
      const day = dayOf(request)?.slice(0, 10) ?? '';
      const isWithin = (!from_date || day >= from_date.slice(0, 10)) && (!to_date || day <= to_date.slice(0, 10));
      // `filter` returns a new array, so the `reverse` after it leaves the stored order alone.
      return request.emp_code === asker().code && request.status === status && isWithin;
    })
    .reverse();

/** A request can be changed while it waits. Once approved, it takes the times of its punches and nothing else. */
export function updateRequest<Request extends HrRequest & { check_in?: unknown; check_out?: unknown }>(
  requests: Request[],
  changed: Request,
  id?: string,
) {
  // Ids arrive as text, hence the conversion. Somebody else's request is answered as if it did not
  // exist.
  const request = requests.find((one) => String(one.id) === id && one.emp_code === asker().code);
  if (!request) return { success: false, message: 'Không tìm thấy yêu cầu' };

  // Times that the change leaves out keep their present value, so sending only a check-out does
  // not erase the check-in.
  const { status, check_in = request.check_in, check_out = request.check_out } = changed;
  // While waiting, the request takes over the whole change, so a status of "D" cancels it. An
  // approved one needs status "A" and at least one time; a rejected or cancelled one is turned
  // down.
  if (request.status === 'P') Object.assign(request, changed);
  else if (request.status === 'A' && status === 'A' && (check_in || check_out))
    Object.assign(request, { check_in, check_out });
  else return { success: false, message: 'Yêu cầu đã được xử lý, không thể thay đổi' };
  return { success: true };
}
