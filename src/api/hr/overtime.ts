/*
 * Handles overtime requests, their approval, and the holidays and bonus rates that go with them.
 * Employees create, edit and list requests by employee code, not by partner id as for leave. Day
 * types are numbered differently from duty: a Sunday is 2 here but 1 there, and a public holiday
 * is 3 here but 2 there, so the ids must not be shared.
 */
import { changing, making, type Id } from '../client/engine';
import { hr, hrRecords } from '../client/services';
import type { Decision, HrRequest, OwnRequestFilter, PendingQuery } from './hrRequests';

export type OvertimeRequestRecord = HrRequest & {
  ot_of_date?: string;
  hour_start?: string;
  hour_end?: string;
  total_hour?: Id;
  reason_id?: Id;
  reason_name?: string;
  reason_code?: string;
  note?: string;
  /** How much more it pays: "X1" is the usual wage. */
  ot_of_bonus?: string;
  check_in?: string | null;
  check_out?: string | null;
};

/** Public holidays, DD-MM-YYYY. */
export const getHolidays = hrRecords<[], { data?: string[] }>('GET v1/holiday/list-holidays');

/** What overtime pays on an ordinary day (1), a Sunday (2) or a public holiday (3). */
export const overTimeBonus = hrRecords<
  [query: { department_id?: Id; sub_department_id?: Id; type_ot_id: 1 | 2 | 3 }],
  { data?: { bonus_name?: string } | null }
>('GET v1/overtime-bonus/find-data');

export const createOt = making(hr<[Omit<OvertimeRequestRecord, 'id'>]>('POST v1/employees/over-time'));
export const updateOt = changing(hr<[OvertimeRequestRecord, id: Id]>('PUT v1/employees/over-time/:id'));
/**
 * The same function under a second name, so a change to `updateOt` reaches callers of both.
 */
export const updateOtEmpCode = updateOt;
/**
 * Takes either a status with an optional span of days, or one exact day together with `is_active`.
 */
export const getOtByEmp = hrRecords<
  [query: OwnRequestFilter | { ot_of_date: string; is_active: 'A' }, empCode: string],
  { data?: OvertimeRequestRecord[] }
>('GET v1/employees/over-time/:empCode');
export const getOtByEmpCode = getOtByEmp;
export const getOTMonth = hrRecords<[query: PendingQuery], { data?: OvertimeRequestRecord[] }>('GET v1/overtime');
export const updateOverTime = changing(hr<[Decision]>('PUT v1/overtime/approve'));
