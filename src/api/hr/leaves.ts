import { changing, making, type Id } from '../client/engine';
import { hr, hrRecords } from '../client/services';
import type { DecisionWithStandIn, HrRequest, OwnRequestFilter, PendingQuery } from './hrRequests';

export type LeaveRequestRecord = HrRequest & {
  type_of_leave_id?: Id;
  type_of_leave_name?: string;
  type_of_leave_code?: string;
  reason_leaves_info_id?: Id;
  reason_leaves_info_name?: string;
  reason_leaves_info_code?: string;
  start_at?: string;
  end_at?: string;
  total_day?: number;
  /** "SA" morning, "CH" afternoon, "NN" whole days. */
  leave_of_type?: string;
  emp_name_replace?: string;
  emp_code_replace?: string;
  note_reason?: string;
  date_of_entry?: string;
  first_name?: string;
  last_name?: string;
};

export const fetchTypeList = hrRecords<
  [],
  { data?: { id: Id; type_of_leave_name: string; type_of_leave_code: string }[] }
>('GET v1/typeLeaves');

/** Who can stand in for an employee. */
export const getListEmpReplace = hrRecords<
  [query: { department_id?: Id; id: Id }],
  { data?: { full_name: string; emp_code: string }[] }
>('GET v1/employees/list/replace');

export const createLeaves = making(hr<[Omit<LeaveRequestRecord, 'id'>]>('POST v1/employees/leave'));
/**
 * Edits one request. The name differs by one letter from `updateLeave`, which decides on requests.
 * The id is passed twice: inside the record and as the argument for the path.
 */
export const updateLeaves = changing(
  hr<[LeaveRequestRecord & { month?: string; year?: string }, id: Id]>('PUT v1/employees/leave/:id'),
);
export const getLeaveList = hrRecords<[query: OwnRequestFilter, partnerId: Id], { data?: LeaveRequestRecord[] }>(
  'GET v1/employees/leave/:partnerId',
);
export const getLeaveMonth = hrRecords<[query: PendingQuery], { data?: LeaveRequestRecord[] }>('GET v1/leave');
/**
 * For leaves 15 and 12, `ids` is the text "(15,12)" while `employee_ids` stays an array.
 */
export const updateLeave = changing(hr<[DecisionWithStandIn]>('PUT v1/leave/approve'));
