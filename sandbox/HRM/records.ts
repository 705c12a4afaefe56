/*
 * Invents the records that the HR handlers start with and later change. `createRecords` walks each
 * person through a calendar from the month before last to two weeks ahead, and `live` writes that
 * day's requests, shift and punches. Nothing is random: the outcome follows from the date and the
 * person's place in the cast. `requestBy` fills the fields common to requests, both here and for
 * those created later.
 */
import dayjs from 'dayjs';

import type { AddTimekeepingRecord } from '../../src/api/hr/cardSwipes';
import type { DutyRequestRecord } from '../../src/api/hr/duties';
import type { LeaveRequestRecord } from '../../src/api/hr/leaves';
import type { OvertimeRequestRecord } from '../../src/api/hr/overtime';
import type { ShiftRegistration } from '../../src/api/hr/shifts';
import type { DeviceMacRecord } from '../../src/api/hr/timekeeping';
import { hoursAndMinutes } from '../../src/utils/durations';
import { people, personOf, type Person } from '../cast';

/** Days are "YYYY-MM-DD" here, times of day "HH:mm:ss". `wifi` is empty for mobile data. */
export type Punch = { code: string; day: string; time: string; isOut: boolean; wifi: string };

/** The first one is everybody's on days for which no other was approved. */
export const shifts = [
  { id: 1, shift_code: 'HC', from_hour: '08:00', to_hour: '17:00' },
  { id: 2, shift_code: 'CA1', from_hour: '06:00', to_hour: '15:00' },
  { id: 3, shift_code: 'CA2', from_hour: '13:00', to_hour: '22:00' },
] as const;

/**
 * Other code relies on the codes, not the ids: the summary separates unpaid days by code, and the
 * lists of reasons for leave are keyed by it.
 */
export const leaveTypes = {
  paid: { id: 1, type_of_leave_code: 'PN', type_of_leave_name: 'Nghỉ phép năm' },
  unpaid: { id: 2, type_of_leave_code: 'KL', type_of_leave_name: 'Nghỉ không lương' },
};

/**
 * A function, so that each call starts with fresh arrays. The casts give the empty lists their
 * element types, from which `HrData` is inferred.
 */
const noRecords = () => ({
  lastId: 5000,
  punches: [] as Punch[],
  /** Days for which somebody has chosen a shift. Their `day` is "DD-MM-YYYY". */
  roster: [] as (ShiftRegistration & { emp_code: string })[],
  leaves: [] as LeaveRequestRecord[],
  overtime: [] as OvertimeRequestRecord[],
  duties: [] as DutyRequestRecord[],
  supplements: [] as AddTimekeepingRecord[],
  /** What managers have said of working days, by `workDayId`. */
  decidedDays: {} as Record<string, string>,
  /** The phone that a browser plays, and the access points of the office. */
  devices: ['BC-5E-6F-C2-01-0F', 'BC-5E-6F-C2-01-1A'].map((wifimac): DeviceMacRecord => ({
    DeviceID: 'dev-browser',
    wifimac,
    checkin3g: '0',
  })),
});

export type HrData = ReturnType<typeof noRecords>;

/** What the HR service has recorded since the first day of the month before last. Today only the office has punched yet. */
export function createRecords() {
  const data = noRecords();
  const now = dayjs().startOf('day');
  // Days since the calendar began: on 15 March 2024 it began on 1 January, which makes 74. The 15
  // added below cover today and the 14 days after it, here up to 29 March.
  const past = now.diff(now.startOf('month').subtract(2, 'month'), 'day');
  const calendar = Array.from({ length: past + 15 }, (_, index) => {
    const date = now.add(index - past, 'day');
    return { day: date.format('YYYY-MM-DD'), ahead: index - past, isSunday: date.day() === 0 };
  });

  // Going through the days in order keeps each person's entries chronological. The lookups for the
  // last check-out and the newest requests depend on that order.
  Object.values(people).forEach((person, place) => calendar.forEach((day) => live(data, person, place, day)));
  // `live` stops before punching for today, so these check-ins are not doubled. The minute falls
  // between 40 and 58, before the default shift starts.
  for (const { code, id } of [people.dispatcher, people.accountant, people.hrOfficer]) {
    const wifi = code === people.dispatcher.code ? '' : 'DEV';
    data.punches.push({ code, day: now.format('YYYY-MM-DD'), time: `07:${40 + (id % 19)}:00`, isOut: false, wifi });
  }
  return data;
}

/** What every request holds: who asks whom. */
export function requestBy(data: HrData, person: Person, status: string, day: string) {
  const manager = personOf(person.manager);
  // All kinds of request draw from the same counter, so an id is unique across the lists; the
  // first is 5001. Without a manager, the approver fields are undefined.
  return {
    id: ++data.lastId,
    status,
    employee_id: person.id,
    emp_code: person.code,
    emp_name: person.name,
    apporved_by: manager?.id,
    apporved_by_name: manager?.name,
    leader_of_direct_id: manager?.id,
    leader_of_direct_code: manager?.code,
    current_aprove_code: manager?.code,
    current_aprove_name: manager?.name,
    created_at: `${day} 07:30:00`,
    updated_at: `${day} 07:30:00`,
    ...(status === 'R' && { reason_reject_name: 'Thiếu nhân sự', note_approve: 'Hôm đó bưu cục nhiều hàng' }),
  };
}

/**
 * `ahead` counts days from today: negative is past, 0 is today.
 */
type Day = { day: string; ahead: number; isSunday: boolean };

/** One day of one person. Everybody's life repeats after 24 days, each a few days apart from the next one's. */
function live(data: HrData, person: Person, place: number, { day, ahead, isSunday }: Day) {
  // The 240 is ten full cycles, so it only keeps the sum positive, as `%` would return a negative
  // remainder. For place 2, three days ago: (-3 + 240 + 10) % 24 = 7, a day with the early shift.
  const turn = (ahead + 240 + place * 5) % 24;
  const isPast = ahead < 0;
  const status = ahead > 0 ? 'P' : 'A';
  // A request for today or later is dated today, so that none appears to be made in the future.
  const request = (state = status) => requestBy(data, person, state, isPast ? day : dayjs().format('YYYY-MM-DD'));
  // Gives `false` for today and later, and spreading `false` adds no fields.
  const seen = (from: string, to: string) => isPast && { check_in: `${day} ${from}:00`, check_out: `${day} ${to}:00` };

  // A week moves `turn` by 7, which is 1 modulo 3, so each person is on duty every third Sunday.
  if (isSunday ? turn % 3 === 0 : ahead === 0 && person === people.storekeeper) {
    const kind = isSunday
      ? { type_of_duty_id: 1, type_of_duty_name: 'Trực Chủ nhật' }
      : { type_of_duty_id: 2, type_of_duty_name: 'Trực lễ' };
    const whole = { duty_of_type: 'NN', total_day: 1, note: 'Trực nhận hàng' };
    data.duties.push({ ...request(), ...kind, ...whole, date: day, ...seen('08:00', '17:00') });
  }

  if (turn === 0 || (turn === 17 && !isSunday)) {
    const reason = { reason_id: 31, reason_code: 'HT', reason_name: 'Xử lý hàng tồn' };
    const hours = { hour_start: '17:30', hour_end: '19:30', total_hour: 2, ot_of_bonus: 'X1.5' };
    data.overtime.push({ ...request(), ...reason, ...hours, ot_of_date: day, ...seen('17:30', '19:35') });
  }
  if (isSunday) return;

  if (ahead !== 0 && [4, 10, 19].includes(turn)) {
    // The type's own `id` is taken out, since spreading it later would overwrite the id of the
    // request.
    const { id, ...type } = turn === 10 ? leaveTypes.unpaid : leaveTypes.paid;
    const reason = {
      reason_leaves_info_id: 11,
      reason_leaves_info_code: 'GD',
      reason_leaves_info_name: 'Việc gia đình',
    };
    const standIn = turn === 10 && {
      file: 'hrm/leaves/giay-moi.jpg',
      emp_code_replace: people.expressCourier.code,
      emp_name_replace: people.expressCourier.name,
    };
    const days = { start_at: day, end_at: day, total_day: 1, leave_of_type: 'NN', note_reason: 'Về quê có việc' };
    // A refused leave means the person came to work, so that day goes on to its shift and punches.
    // Granted or waiting leave ends the day here.
    const isRefused = turn === 4 && isPast;
    data.leaves.push({
      ...request(isRefused ? 'R' : status),
      type_of_leave_id: id,
      ...type,
      ...reason,
      ...days,
      ...standIn,
    });
    if (!isRefused) return;
  }

  const shift = turn === 7 || turn === 8 ? shifts[1] : shifts[0];
  // Only a departure from the default is recorded, because `shiftOn` falls back to the first shift
  // by itself. The new `id` has to follow the spread to replace the shift's.
  if (shift !== shifts[0]) {
    data.roster.push({ ...shift, id: ++data.lastId, emp_code: person.code, day: reversed(day), status });
  }
  if (!isPast) return;

  const punch = (hour: string, minutes: number, isOut: boolean) => {
    // Minutes may be negative: 8 * 60 - 2 is 478, or 07:58. The seconds run from 10 to 56 and so
    // need no padding.
    const time = `${hoursAndMinutes(parseInt(hour) * 60 + minutes)}:${10 + turn * 2}`;
    data.punches.push({ code: person.code, day, time, isOut, wifi: 'VAN-PHONG' });
  };
  // Turns 6, 14 and 22 arrive that many minutes late; the others come 2 to 12 minutes early.
  punch(shift.from_hour, turn % 8 === 6 ? turn : -2 - (turn % 11), false);
  // Turns 13 and 21 forget to check out. Turn 21 leaves it at that, so the day stays incomplete.
  if (turn !== 13 && turn !== 21) punch(shift.to_hour, 1 + (turn % 13), true);
  if (turn === 13) {
    const reason = { reason_id: 51, reason_code: 'QCC', reason_name: 'Quên chấm công' };
    const hours = { hour_start: shift.from_hour, hour_end: shift.to_hour };
    // Supplements older than 20 days are approved and complete their day; newer ones wait, and the
    // day counts no minutes until then.
    data.supplements.push({ ...request(ahead < -20 ? 'A' : 'P'), ...reason, ...hours, date: day });
  }
}

/** Between "YYYY-MM-DD" and "DD-MM-YYYY". */
export const reversed = (day: string) => day.split('-').reverse().join('-');
