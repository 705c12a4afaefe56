import type { Id } from '../client/engine';
import { hrRecords } from '../client/services';

// Leave, overtime and duty are asked for by employees and decided by their managers, all in much the same way.

/** "P" waits, "A" is approved, "R" refused, "D" taken back. */
export type HrRequest = {
  id: Id;
  status?: string;
  employee_id?: Id;
  emp_code?: string;
  emp_name?: string;
  /** Who decides: as the employee asked, and as the service has it. */
  apporved_by?: Id;
  apporved_by_name?: string;
  leader_of_direct_id?: Id;
  leader_of_direct_code?: string;
  current_aprove_code?: string;
  current_aprove_name?: string;
  reason_reject_name?: string;
  note_approve?: string;
  /** Path of the attachment. */
  file?: string;
  created_at?: string;
};

/** An employee's own requests, of some days. */
export type OwnRequestFilter = { status: 'P' | 'A' | 'R'; from_date?: string; to_date?: string };
/** The requests that wait for a manager, from the first moment of a month to its last. */
export type PendingQuery = { status: 'P'; from_date: string; to_date: string };

/** Several ids are one text: "(15,12)". */
export type Decision = { ids: string; employee_ids: Id[] } & (
  { status: 'A' } | { status: 'R'; reason_reject_id: Id; reason_reject_name: string; note_approve: string }
);
/** Who stands in, and when the employee joined, go back as they came. */
export type DecisionWithStandIn = Decision & {
  id?: Id;
  emp_code_replaces?: (string | null | undefined)[];
  date_of_entry?: string | (string | null | undefined)[];
};

export type HrmReason = { id: Id; reason_name: string; reason_code?: string };

/** The reasons for a request or for its refusal. Those for leave depend on its type. */
export const fetchReasonList = hrRecords<
  [
    query: {
      reason_type: 'leave' | 'reject_leave' | 'over_time' | 'reject_over_time' | 'add_timekeeping';
      sub_reason_type?: string;
      status: 'A';
    },
  ],
  { data?: HrmReason[] }
>('GET v1/reasons');
