import { changing, making, type Id } from '../client/engine';
import { hr, hrRecords } from '../client/services';
import type { WorkShiftRecord } from './timekeeping';

export type ShiftDefinition = WorkShiftRecord & { id: Id; shift_code: string };

export const getShift = hrRecords<[], { data?: ShiftDefinition[] }>('GET v1/shifts');

/** The day is written DD-MM-YYYY. */
export const getEmpShiftByDay = hrRecords<[query: { time: string }, empCode: string], { data?: WorkShiftRecord }>(
  'GET v1/emp-shifts/get-shift-by-date/:empCode',
);
export const getEmpShift = hrRecords<[query?: object], { data?: WorkShiftRecord }>('GET v1/emp-shifts/present');

/** A day, DD-MM-YYYY, for which an employee has chosen a shift: "P" waits, "A" is approved. */
export type ShiftRegistration = WorkShiftRecord & {
  id: Id;
  day: string;
  shift_code?: string;
  status?: string;
  current_aprove_code?: string;
  current_aprove_name?: string;
};

/** The employee as the service wants to be told who it is about. */
type Employee = { emp_code?: string; emp_name?: string; department_id?: Id; sub_department_id?: Id; employee_id?: Id };

export type EmployeeShiftMonth = Employee & { time0?: string; time1?: string; shift_data?: ShiftRegistration[] };

/** The first and the last day of the month, YYYY-MM-DD. */
type Span = { time0: string; time1: string };

/** The shifts of one employee, or of all who wait for a manager. */
export const fetchShiftMonth = hrRecords<
  [query: Span & Employee & { month?: string; status?: 'P'; type?: 'approve' }],
  { data?: EmployeeShiftMonth[] }
>('GET v1/emp-shift-register');

export const createShift = making(
  hr<
    [Employee & { apporved_by?: Id; shift_code: string; shift_id: Id; time: [from: string, to: string] }],
    { message?: string }
  >('POST v1/emp-shift-register/create'),
);

export const updateShift = changing(
  hr<[(ShiftRegistration & { shift_id: Id })[]], { message?: string }>('PUT v1/emp-shifts/'),
);

/** Approves ("A") or refuses ("R") registered days. */
export const approveShift = changing(
  hr<
    [Span & { status: 'A' | 'R'; ids: Id[]; employee_id: (Id | undefined)[]; note_approve?: string }],
    { message?: string }
  >('PUT v1/emp-shift-register/approve'),
);
