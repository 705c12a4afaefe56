/*
 * Answers a manager's requests to list and decide what the team has handed in: leave, overtime,
 * duties, added card swipes and worked days. Requests are listed through `waiting` and changed
 * through `decide`, both bound to the asker's team. Worked days are not stored as requests:
 * `workDay` derives them from attendance, and `decideDays` keeps a status by day id in
 * `data.decidedDays`.
 */
import type { Id } from '../../src/api/client/engine';
import {
  approveCheckin,
  approveWorkingMonth,
  getListApproveCheckin,
  getWorkingEmpByMonth,
} from '../../src/api/hr/attendance';
import { getAddTimeKeppingByMonth, updateAddTimeKeeping } from '../../src/api/hr/cardSwipes';
import { getDutyMonth, updateDutyApprove } from '../../src/api/hr/duties';
import type { HrRequest, PendingQuery } from '../../src/api/hr/hrRequests';
import { getLeaveMonth, updateLeave } from '../../src/api/hr/leaves';
import { getOTMonth, updateOverTime } from '../../src/api/hr/overtime';
import { hoursAndMinutes } from '../../src/utils/durations';
import { people, type Person } from '../cast';
import { asker, type Answers } from '../frame';
import { attendanceOn, daysOf, statusOn, workDayId } from './figures';
import { reversed, type HrData } from './records';
import { good } from './timekeeping';

/** Whom the asker decides about. The demo user may do so for everybody else. */
export const team = () =>
  Object.values(people).filter((one) => (asker() === people.demo ? one !== people.demo : one.manager === asker().code));

/**
 * `team` looks up who is asking at that moment, so the answer must not be kept for another
 * request.
 */
const isOfTeam = ({ emp_code }: HrRequest) => team().some(({ code }) => code === emp_code);

/** Ids come as a list, or as one text: "(15,12)". */
const idsOf = (ids: string | Id[]) => String(ids).match(/\d+/g) ?? [];

type Decision = { ids: string | Id[]; status: string; reason_reject_name?: string; note_approve?: string };

/** All or none: each must still wait, and for the asker. */
export function decide(requests: HrRequest[], { ids, status, reason_reject_name, note_approve }: Decision) {
  // "(15,12)" becomes '15' and '12', so ids are compared as text. An id without a request gives
  // undefined, which fails the check below.
  const named = idsOf(ids).map((id) => requests.find((one) => String(one.id) === id));
  if (!named.every((one) => one?.status === 'P' && isOfTeam(one))) {
    return { success: false, message: 'Yêu cầu đã được xử lý hoặc không thuộc quyền duyệt của bạn' };
  }
  // Reached only when every request passed, so a refused call leaves them untouched. The objects
  // changed are the stored ones.
  for (const request of named) Object.assign(request!, { status, reason_reject_name, note_approve });
  return { success: true, message: 'Cập nhật thành công' };
}

function waiting<Request extends HrRequest>(
  requests: Request[],
  query: PendingQuery,
  dayOf: (one: Request) => string | undefined,
) {
  // Days are compared as text, year first. A time behind `from_date` would make it greater than
  // its own day and lose that day, so it is cut off; behind `to_date` it does no harm.
  const isWithin = (day = '') => day >= query.from_date.slice(0, 10) && day <= query.to_date;
  return requests.filter((one) => one.status === query.status && isWithin(dayOf(one)) && isOfTeam(one));
}

const [green, red] = ['#38C173', '#DC3030'];

/** What waits for a manager: requests, and the days that were worked. */
export function approvals({ answer }: Answers, data: HrData) {
  answer(getLeaveMonth, (query) =>
    good(
      waiting(data.leaves, query, ({ start_at }) => start_at).map((leave) => {
        // The first word becomes `first_name` and the rest `last_name`.
        const [first_name, ...names] = leave.emp_name?.split(' ') ?? [];
        return { ...leave, first_name, last_name: names.join(' '), date_of_entry: '2019-03-04' };
      }),
    ),
  );
  answer(getOTMonth, (query) => good(waiting(data.overtime, query, ({ ot_of_date }) => ot_of_date)));
  answer(getDutyMonth, (query) => good(waiting(data.duties, query, ({ date }) => date)));
  answer(getAddTimeKeppingByMonth, (query) => good(waiting(data.supplements, query, ({ date }) => date)));
  answer(updateLeave, (decision) => decide(data.leaves, decision));
  answer(updateOverTime, (decision) => decide(data.overtime, decision));
  answer(updateDutyApprove, (decision) => decide(data.duties, decision));
  answer(updateAddTimeKeeping, (decision) => decide(data.supplements, decision));

  /** None for a day without a check-in. */
  function workDay(person: Person, day: string) {
    const { shift, checkIn, checkOut, minutes, isLate } = attendanceOn(data, person, day);
    // An empty list makes the day vanish in the callers' `flatMap`.
    if (!checkIn) return [];
    const hours = `${shift.from_hour} - ${shift.to_hour}`;
    // `idsOf` picks out runs of digits, so `workDayId` has to give digits only for a decision to
    // find the day again.
    return {
      ids: workDayId(person, day),
      ...employeeOf(person),
      day_working: reversed(day),
      status_day: statusOn(data, person, day),
      working_hour: hours,
      time_working: hours,
      check_in: checkIn.slice(0, 5),
      check_out: checkOut?.slice(0, 5),
      color_checkin: isLate ? red : green,
      color_checkout: checkOut ? green : red,
      total_of_hours: hoursAndMinutes(minutes),
      ontime: Number(!isLate),
      lateday: Number(isLate),
      wifi: data.punches.find((punch) => punch.code === person.code && punch.day === day)?.wifi,
      message_note: checkOut ? '' : 'Chưa có giờ ra',
    };
  }
  const waits = ({ status_day }: { status_day: string }) => status_day === 'P';

  answer(getListApproveCheckin, ({ check_in }) =>
    good(
      team()
        .flatMap((person) => workDay(person, check_in))
        .filter(waits),
    ),
  );
  answer(getWorkingEmpByMonth, ({ year, month }) =>
    good(
      team().flatMap((person) => {
        const days = daysOf(`${year}-${month}`).flatMap((day) => workDay(person, day));
        // `late` and `data_children` cover the whole month, `ids` and `unapproved_date` only the
        // pending days. Somebody with 20 days worked and none pending is left out.
        const [pending, last] = [days.filter(waits), days.at(-1)];
        if (!last || pending.length === 0) return [];
        // `ids` is joined into one text that `idsOf` can split again. `day_working` has already
        // been through `reversed`, so it goes through once more for `lastCheckin`.
        return {
          id: person.id,
          ids: pending.map(({ ids }) => ids).join(','),
          ...employeeOf(person),
          position_name: person.title,
          department_name: 'Phòng Vận hành',
          unapproved_date: pending.length,
          late: days.filter(({ lateday }) => lateday).length,
          lastCheckin: `${reversed(last.day_working)} ${last.check_in}`,
          data_children: days,
        };
      }),
    ),
  );

  function decideDays({ ids, status }: Decision) {
    // A later decision on the same day replaces the earlier one.
    for (const id of idsOf(ids)) data.decidedDays[id] = status;
    return { success: true };
  }
  answer(approveCheckin, decideDays);
  answer(approveWorkingMonth, decideDays);
}

/**
 * A `const` this far down is ready only when the module has loaded; the code above uses it inside
 * handlers, which run later.
 */
export const employeeOf = ({ id, code, name }: Person) => ({ employee_id: id, emp_code: code, emp_name: name });
