import { changing, making, type Id } from '../client/engine';
import { hr, hrRecords } from '../client/services';
import type { DecisionWithStandIn, HrRequest, OwnRequestFilter, PendingQuery } from './hrRequests';

/** Work on a public holiday (2) or on a Sunday (1). */
export type DutyRequestRecord = HrRequest & {
  type_of_duty_id?: number;
  type_of_duty_name?: string;
  date?: string;
  /** "SA" morning, "CH" afternoon, "NN" the whole day. */
  duty_of_type?: string;
  total_day?: number;
  note?: string;
  emp_code_replace?: string;
  date_of_entry?: string;
  check_in?: string | null;
  check_out?: string | null;
};

export const createDuty = making(hr<[Omit<DutyRequestRecord, 'id'>]>('POST v1/employees/duty'));
export const updateDuty = changing(hr<[DutyRequestRecord, id: Id]>('PUT v1/employees/duty/:id'));
export const updateDutyEmpCode = updateDuty;

/** What an employee has asked for, or today's duty by the employee's code. */
export const getDutyByEmp = hrRecords<
  [query: OwnRequestFilter | { date: string }, employee: Id],
  { data?: DutyRequestRecord[] }
>('GET v1/employees/duty/:employee');
export const getDutyByEmpCode = getDutyByEmp;

export const getDutyMonth = hrRecords<[query: PendingQuery], { data?: DutyRequestRecord[] }>('GET v1/duty');
export const updateDutyApprove = changing(hr<[DecisionWithStandIn]>('PUT v1/duty/approve'));
