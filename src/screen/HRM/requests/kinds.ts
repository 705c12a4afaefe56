import type { Changing, Id } from '@/api/client/engine';
import { getDutyMonth, updateDuty, updateDutyApprove, type DutyRequestRecord } from '@/api/hr/duties';
import type { DecisionWithStandIn, HrRequest, PendingQuery } from '@/api/hr/hrRequests';
import { getLeaveMonth, updateLeave, updateLeaves, type LeaveRequestRecord } from '@/api/hr/leaves';
import { getOTMonth, updateOt, updateOverTime, type OvertimeRequestRecord } from '@/api/hr/overtime';
import type { RecordKind } from '@/components/data/records/kinds';
import type { InfoRow } from '@/components/rows/InfoRows';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { dayOf } from '@/utils/days';
import { idList } from '../decisions/idList';
import type { Rejection, RejectionReasons } from '../decisions/sheets';
import { newDuty, newLeave, newOvertime } from './records';

/** What tells the forms for leave, overtime and duty apart, beyond their fields. */
export type RequestKind<Request> = {
  title: string;
  /** What its documents are filed under. */
  documents?: 'leaves' | 'ot';
  record: RecordKind<[Partial<Request>], unknown, Request>;
  /** What is decided about. */
  facts: InfoRow<Request>[];
  /** The screen is closed to touch while a new request is sent. */
  coversCreate: boolean;
  update: Changing<[body: Request, id: Id]>;
  /** A stored request as it goes back: the service gives its days with a time. */
  asSent: (request: Request) => Request;
  /** The list that a manager decides from. */
  waiting: (query: PendingQuery) => Promise<{ data?: Request[] }>;
  /** What its form adds to a request that a service lists. */
  asShown?: (request: Request) => Request;
  decide: Changing<[DecisionWithStandIn]>;
  approvalOf: (request: Request) => DecisionWithStandIn;
  rejectionOf: (request: Request, rejection: Rejection) => DecisionWithStandIn;
  reasons: RejectionReasons;
};

/** Who decides next. */
export const approverRow: InfoRow<HrRequest> = {
  label: 'Người duyệt',
  value: ({ current_aprove_name }) => current_aprove_name,
};

const whose = ({ id, employee_id }: HrRequest) => ({ ids: idList([id]), employee_ids: [employee_id!] });

type WithStandIn = LeaveRequestRecord | DutyRequestRecord;

/** The service takes the day of entry bare with an approval, and as a list with a rejection. */
const decidedWithStandIn = {
  approvalOf: ({ emp_code_replace, date_of_entry, ...request }: WithStandIn) => ({
    ...whose(request),
    status: 'A' as const,
    emp_code_replaces: [emp_code_replace],
    date_of_entry,
    id: request.id,
  }),
  rejectionOf: ({ emp_code_replace, date_of_entry, ...request }: WithStandIn, rejection: Rejection) => ({
    ...whose(request),
    ...rejection,
    date_of_entry: [date_of_entry],
    emp_code_replaces: [emp_code_replace],
  }),
  reasons: {
    type: 'reject_leave',
    label: 'Chọn lý do từ chối nghỉ phép',
    placeholder: 'CChọn lý do từ chối nghỉ phép',
  } as const,
};

/** What the cards of an employee's own leave say. */
export const leaveRows: InfoRow<LeaveRequestRecord>[] = [
  { label: 'Loại nghỉ phép:', value: ({ type_of_leave_name }) => type_of_leave_name },
  { label: 'Ngày nghỉ:', value: ({ start_at, end_at }) => [dayText(start_at), dayText(end_at)].join('-') },
];

export const leave: RequestKind<LeaveRequestRecord> = {
  title: 'Báo nghỉ',
  documents: 'leaves',
  record: newLeave,
  facts: [
    ...leaveRows,
    { label: 'Số ngày nghỉ:', value: ({ total_day }) => total_day },
    { label: 'Buổi:', value: ({ leave_of_type }) => partName(leave_of_type || 'NN') },
  ],
  coversCreate: true,
  update: updateLeaves,
  asSent: (request) => ({ ...request, start_at: dayOf(request.start_at), end_at: dayOf(request.end_at) }),
  waiting: getLeaveMonth,
  decide: updateLeave,
  ...decidedWithStandIn,
};

/** The form names the type of a duty by itself. */
export const withTypeName = (request: DutyRequestRecord): DutyRequestRecord => ({
  ...request,
  type_of_duty_name: request.type_of_duty_id === 1 ? 'Trực chủ nhật' : 'Trực lễ',
});

const partNames: Record<string, string> = { NN: 'Nguyên ngày', SA: 'Sáng' };
const partName = (part = '') => partNames[part] ?? 'Chiều';
export const partOf = ({ duty_of_type }: DutyRequestRecord) => partName(duty_of_type);

export const dutyRow: InfoRow<DutyRequestRecord> = { label: 'Ngày trực:', value: ({ date }) => dayText(date) };

export const duty: RequestKind<DutyRequestRecord> = {
  title: 'Đăng ký trực lễ/CN',
  record: newDuty,
  facts: [dutyRow, { label: 'Khung giờ:', value: partOf }],
  coversCreate: true,
  update: updateDuty,
  asSent: (request) => ({ ...request, date: dayOf(request.date) }),
  waiting: getDutyMonth,
  asShown: withTypeName,
  decide: updateDutyApprove,
  ...decidedWithStandIn,
};

export const overtime: RequestKind<OvertimeRequestRecord> = {
  title: 'Đăng ký OT',
  documents: 'ot',
  record: newOvertime,
  facts: [
    { label: 'Ngày OT:', value: ({ ot_of_date }) => dayText(ot_of_date, dateFormatDMY) },
    { label: 'Thời gian OT:', value: ({ hour_start, hour_end }) => [hour_start, hour_end].join('-') },
  ],
  coversCreate: false,
  update: updateOt,
  asSent: (request) => ({ ...request, ot_of_date: dayOf(request.ot_of_date) }),
  waiting: getOTMonth,
  decide: updateOverTime,
  approvalOf: (request) => ({ ...whose(request), status: 'A' }),
  rejectionOf: (request, rejection) => ({ ...whose(request), ...rejection }),
  reasons: { type: 'reject_over_time', label: 'Chọn lý do từ chối phê duyệt' },
};
