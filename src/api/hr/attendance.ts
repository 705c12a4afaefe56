import { changing, type Id } from '../client/engine';
import { hr, hrRecords } from '../client/services';

/** Times, and the colours in which the service wants them. */
type Marked = { check_in?: string; check_out?: string; color_checkin?: string; color_checkout?: string; wifi?: string };

/** A day of an employee that waits for a manager. `ids` names it, `total_of_hours` is a text: "08:30". */
export type DailyCheckinEntry = Marked & {
  ids: Id;
  employee_id: Id;
  emp_code?: string;
  emp_name?: string;
  time_working?: string;
  ontime?: Id;
  lateday?: Id;
  total_of_hours?: string;
};

export const getListApproveCheckin = hrRecords<
  [query: { check_in: string; status: 'P' }],
  { data?: DailyCheckinEntry[] }
>('GET v1/timekeepings/list-working/list');

/** Several ids are one text: "(15,12)". The other lists keep their order. */
type Decided = { ids: string; employee_ids: string; status: 'A' | 'R' };

export const approveCheckin = changing(
  hr<
    [
      Decided & {
        date: string[];
        /** Minutes. */
        total_of_hours: number[];
        total_of_working: (Id | undefined)[];
        day_of_late: (Id | undefined)[];
      },
    ]
  >('PUT v1/timekeepings/list-working/approve'),
);

export type AttendanceDayEntry = Marked & {
  day_working?: string;
  status_day?: string;
  working_hour?: string;
  total_of_hours?: string;
  message_note?: string;
};

/** A month of an employee with days that wait for a manager. */
export type AttendanceMonthEntry = {
  id: Id;
  ids: Id;
  employee_id: Id;
  emp_code?: string;
  emp_name?: string;
  position_name?: string;
  department_name?: string;
  unapproved_date?: number;
  late?: number;
  lastCheckin?: string;
  data_children?: AttendanceDayEntry[];
};

type Month = { month: string; year: string };

export const getWorkingEmpByMonth = hrRecords<[query: Month & { _status: 'P' }], { data?: AttendanceMonthEntry[] }>(
  'GET v1/timekeepings/list-working/lists',
);
export const approveWorkingMonth = changing(
  hr<
    [
      Decided &
        Month & {
          unapproved_date: (number | undefined)[];
          late: (number | undefined)[];
          /** Minutes. Null for an employee without days. */
          total_of_hours: (number | null)[];
        },
    ]
  >('PUT v1/timekeepings/list-working/approves'),
);
