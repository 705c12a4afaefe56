/*
 * Derives shifts, attendance and monthly totals from the raw punches and requests. Control runs
 * from the day to the month: `shiftOn` feeds `attendanceOn`, `attendanceIn` repeats that for each
 * day, and `summaryOf` adds up the result. Requests count only once approved, whereas worked days
 * count until they are refused. These functions read the records and the clock but change neither.
 */
import dayjs from 'dayjs';

import type { HrRequest } from '../../src/api/hr/hrRequests';
import { convertH2M } from '../../src/utils/durations';
import type { Person } from '../cast';
import { leaveTypes, reversed, shifts, type HrData } from './records';

// Nothing here is stored: a punch or an approval shows in every figure at once. Months are "YYYY-MM".

const approved = <Request extends HrRequest>(requests: Request[], { code }: Person) =>
  requests.filter(({ emp_code, status }) => emp_code === code && status === 'A');

const sum = (numbers: number[]) => numbers.reduce((total, one) => total + one, 0);

/**
 * The zero padding matters, since days are matched as strings: "2024-02" gives "2024-02-01" to
 * "2024-02-29".
 */
export const daysOf = (month: string) =>
  Array.from({ length: dayjs(month).daysInMonth() }, (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`);

/**
 * The roster keeps its days the other way round, hence `reversed`. A registration still waiting
 * has no effect here, so the default shift applies until it is approved.
 */
export function shiftOn(data: HrData, person: Person, day: string) {
  const chosen = approved(data.roster, person).find((one) => one.day === reversed(day));
  return shifts.find(({ shift_code }) => shift_code === chosen?.shift_code) ?? shifts[0];
}

/**
 * Person 12 on 2024-03-05 becomes "1220240305". The date part is always eight digits, so two
 * different pairs can't share a key.
 */
export const workDayId = ({ id }: Person, day: string) => `${id}${day.replaceAll('-', '')}`;

/** The days of the last week wait for the manager. */
export const statusOn = (data: HrData, person: Person, day: string) =>
  data.decidedDays[workDayId(person, day)] ?? (dayjs().diff(day, 'day') > 7 ? 'A' : 'P');

/** An approved supplement stands in for the punches that a day lacks. A long day has an hour's break. */
export function attendanceOn(data: HrData, person: Person, day: string) {
  const punches = data.punches.filter((punch) => punch.code === person.code && punch.day === day);
  const supplement = approved(data.supplements, person).find(({ date }) => date?.startsWith(day));
  // The first check-in and the last check-out count, by their order in the list. A real punch
  // outranks the supplement, which fills only the side that is missing.
  const checkIn = punches.find(({ isOut }) => !isOut)?.time ?? supplement?.hour_start;
  const checkOut = punches.filter(({ isOut }) => isOut).at(-1)?.time ?? supplement?.hour_end;
  const shift = shiftOn(data, person, day);
  // One punch alone gives no minutes, and a check-out before the check-in gives 0 rather than a
  // negative stay.
  const stayed = checkIn && checkOut ? Math.max(0, convertH2M(checkOut) - convertH2M(checkIn)) : 0;

  return {
    day,
    shift,
    checkIn,
    checkOut,
    minutes: stayed > 300 ? stayed - 60 : stayed,
    isLate: !!checkIn && convertH2M(checkIn) > convertH2M(shift.from_hour),
  };
}

export const attendanceIn = (data: HrData, person: Person, month: string) =>
  daysOf(month).map((day) => attendanceOn(data, person, day));

/** Nothing for a month before the records begin, or one that is still to come. */
export function summaryOf(data: HrData, person: Person, month: string) {
  const days = attendanceIn(data, person, month);
  // The running month is summed up even with no punches yet, as zeros where nothing is found.
  if (month !== dayjs().format('YYYY-MM') && !days.some(({ checkIn }) => checkIn)) return undefined;

  const overtime = approved(data.overtime, person).filter(({ ot_of_date }) => ot_of_date?.startsWith(month));
  // A leave belongs wholly to the month in which it starts, even if it ends in the next.
  const leaves = approved(data.leaves, person).filter(({ start_at }) => start_at?.startsWith(month));
  const daysOff = (isUnpaid: boolean) =>
    sum(
      leaves
        .filter((leave) => (leave.type_of_leave_code === leaveTypes.unpaid.type_of_leave_code) === isUnpaid)
        .map(({ total_day = 0 }) => total_day),
    );

  // A refused day loses its minutes but still counts as late. Overtime comes from the requested
  // hours, not from punches: 17:30 to 19:30 adds 120.
  return {
    employee_id: person.id,
    total_of_hours: sum(days.map(({ day, minutes }) => (statusOn(data, person, day) === 'R' ? 0 : minutes))),
    total_of_overtime: sum(
      overtime.map(({ hour_start = '0:0', hour_end = '0:0' }) => convertH2M(hour_end) - convertH2M(hour_start)),
    ),
    day_of_late: days.filter(({ isLate }) => isLate).length,
    day_of_salary: daysOff(false),
    day_of_no_salary: daysOff(true),
  };
}
