import type { Id } from '@/api/client/engine';
import { getDutyMonth, updateDuty, updateDutyApprove, type DutyRequestRecord } from '@/api/hr/duties';
import type { DecisionWithStandIn, HrRequest, PendingQuery } from '@/api/hr/hrRequests';
import { getLeaveMonth, updateLeave, updateLeaves, type LeaveRequestRecord } from '@/api/hr/leaves';
import { getOTMonth, updateOt, updateOverTime, type OvertimeRequestRecord } from '@/api/hr/overtime';
import type { RecordKind } from '@/components/data/records/kinds';
import { idList } from '../decisions/idList';
import type { Rejection, RejectionReasons } from '../decisions/sheets';
import { newDuty, newLeave, newOvertime } from './records';

/** What tells the forms for leave, overtime and duty apart, beyond their fields. */
export type RequestKind<Request> = {
  title: string;
  /** What its documents are filed under. */
  documents?: 'leaves' | 'ot';
  record: RecordKind<[Partial<Request>], unknown, Request>;
  /** The screen is closed to touch while a new request is sent. */
  coversCreate: boolean;
  update: (body: Request, id: Id) => Promise<unknown>;
  /** The list that a manager decides from. */
  waiting: (query: PendingQuery) => Promise<{ data?: Request[] }>;
  approve: (request: Request) => Promise<unknown>;
  reject: (request: Request, rejection: Rejection) => Promise<unknown>;
  reasons: RejectionReasons;
};

const whose = ({ id, employee_id }: HrRequest) => ({ ids: idList([id]), employee_ids: [employee_id!] });

type WithStandIn = LeaveRequestRecord | DutyRequestRecord;

/** The service takes the day of entry bare with an approval, and as a list with a rejection. */
const decidedWithStandIn = (decide: (decision: DecisionWithStandIn) => Promise<unknown>) => ({
  approve: ({ emp_code_replace, date_of_entry, ...request }: WithStandIn) =>
    decide({ ...whose(request), status: 'A', emp_code_replaces: [emp_code_replace], date_of_entry, id: request.id }),
  reject: ({ emp_code_replace, date_of_entry, ...request }: WithStandIn, rejection: Rejection) =>
    decide({ ...whose(request), ...rejection, date_of_entry: [date_of_entry], emp_code_replaces: [emp_code_replace] }),
  reasons: {
    type: 'reject_leave',
    label: 'Chọn lý do từ chối nghỉ phép',
    placeholder: 'CChọn lý do từ chối nghỉ phép',
  } as const,
});

export const leave: RequestKind<LeaveRequestRecord> = {
  title: 'Báo nghỉ',
  documents: 'leaves',
  record: newLeave,
  coversCreate: true,
  update: updateLeaves,
  waiting: getLeaveMonth,
  ...decidedWithStandIn(updateLeave),
};

/** The form names the type of a duty by itself. */
export const withTypeName = (request: DutyRequestRecord): DutyRequestRecord => ({
  ...request,
  type_of_duty_name: request.type_of_duty_id === 1 ? 'Trực chủ nhật' : 'Trực lễ',
});

export const duty: RequestKind<DutyRequestRecord> = {
  title: 'Đăng ký trực lễ/CN',
  record: newDuty,
  coversCreate: true,
  update: updateDuty,
  waiting: async (query) => ({ data: (await getDutyMonth(query)).data?.map(withTypeName) }),
  ...decidedWithStandIn(updateDutyApprove),
};

export const overtime: RequestKind<OvertimeRequestRecord> = {
  title: 'Đăng ký OT',
  documents: 'ot',
  record: newOvertime,
  coversCreate: false,
  update: updateOt,
  waiting: getOTMonth,
  approve: (request) => updateOverTime({ ...whose(request), status: 'A' }),
  reject: (request, rejection) => updateOverTime({ ...whose(request), ...rejection }),
  reasons: { type: 'reject_over_time', label: 'Chọn lý do từ chối phê duyệt' },
};
