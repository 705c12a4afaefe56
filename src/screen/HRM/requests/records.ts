/*
 * Describes leave, overtime, duty and supplements as record kinds for `recordKind`. Each one joins
 * the call that creates a request, a lookup among the employee's own requests, and functions that
 * reduce a request to the fields that count and to a short text. The lookups share `requests`,
 * which is given a loader already bound to the employee.
 */
import { createAddTimeKeeping, getAddTimeKepping } from '@/api/hr/cardSwipes';
import { createDuty, getDutyByEmp } from '@/api/hr/duties';
import type { HrRequest, OwnRequestFilter } from '@/api/hr/hrRequests';
import { createLeaves, getLeaveList } from '@/api/hr/leaves';
import { createOt, getOtByEmp } from '@/api/hr/overtime';
import { recordKind } from '@/components/data/records/kinds';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { storedUser } from '@/store/users';
import { dayText } from '@/utils/dateTexts';

// What an employee asks for.

const { pending, approved } = HRM_REQUEST_STATUS;

/** The requests among which a lost one is looked for. Refused ones are left out: their employee may ask again. */
async function requests<Request>(load: (filter: OwnRequestFilter) => Promise<{ data?: Request[] }>) {
  // Both lists are loaded at once. If either load fails, the whole lookup fails, so half a result
  // never passes for a full one. A reply without data counts as an empty list.
  const lists = await Promise.all([pending, approved].map((status) => load({ status })));
  return lists.flatMap(({ data = [] }) => data);
}

const newBy = ({ created_at }: HrRequest) => created_at;

export const newLeave = recordKind(
  { name: 'leave', subApp: 'HRM', make: createLeaves, wish: ({ start_at }) => start_at },
  ({ employee_id = '' }) => requests((filter) => getLeaveList(filter, employee_id)),
  {
    newBy,
    // Both days are brought to one format, since the service gives them with a time. The part of
    // the day counts only if the request was sent with one.
    shown: (
      { start_at, end_at, type_of_leave_id, reason_leaves_info_id, leave_of_type, emp_code_replace, note_reason },
      sent,
    ) => ({
      start_at: dayText(start_at, 'YYYY-MM-DD'),
      end_at: dayText(end_at, 'YYYY-MM-DD'),
      type_of_leave_id,
      reason_leaves_info_id,
      leave_of_type: sent.leave_of_type && leave_of_type, // without one, the service may choose the whole day
      emp_code_replace,
      note_reason,
    }),
    tell: ({ start_at, end_at }) => `${dayText(start_at)} - ${dayText(end_at)}`,
  },
);

export const newOvertime = recordKind(
  { name: 'overtime', subApp: 'HRM', make: createOt, wish: ({ ot_of_date }) => ot_of_date },
  ({ emp_code = '' }) => requests((filter) => getOtByEmp(filter, emp_code)),
  {
    newBy,
    // The bonus is not among these fields, so two requests that differ in `ot_of_bonus` alone read
    // the same here.
    shown: ({ ot_of_date, hour_start, hour_end, reason_id, note }) => ({
      ot_of_date,
      hour_start,
      hour_end,
      reason_id,
      note,
    }),
    tell: ({ ot_of_date, hour_start, hour_end }) => `${dayText(ot_of_date)} ${hour_start} - ${hour_end}`,
  },
);

export const newDuty = recordKind(
  { name: 'duty', subApp: 'HRM', make: createDuty, wish: ({ date }) => date },
  ({ employee_id = '' }) => requests((filter) => getDutyByEmp(filter, employee_id)),
  {
    newBy,
    // The part of the day counts: a request sent for `CH` and then changed to `NN` no longer reads
    // like the stored one.
    shown: ({ type_of_duty_id, date, duty_of_type, note }) => ({ type_of_duty_id, date, duty_of_type, note }),
    tell: ({ date }) => dayText(date),
  },
);

/**
 * Unlike the other kinds, the lookup takes the employee from the stored user, read anew at each
 * load, and not from the request.
 */
export const newSupplement = recordKind(
  { name: 'supplement', subApp: 'HRM', make: createAddTimeKeeping, about: ({ date }) => date },
  () => requests((filter) => getAddTimeKepping(filter, storedUser('HRM')?.partner_id ?? '')),
  {
    newBy: 'content', // a day has one, which can be changed
    shown: ({ date, hour_start, hour_end, reason_code, note }) => ({ date, hour_start, hour_end, reason_code, note }),
    tell: ({ date, hour_start, hour_end }) => `${dayText(date)} ${hour_start} - ${hour_end}`,
  },
);
