/*
 * Sets up the shared OwnRequestList for the employee's leave requests: how to load them, which
 * rows to show, which form to open and how to build the body of an update. The leave-specific
 * parts come from `leave` and `leaveRows`.
 */
import { getLeaveList, type LeaveRequestRecord } from '@/api/hr/leaves';
import type { InfoRow } from '@/components/rows/InfoRows';
import { BrandColors } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { dayText } from '@/utils/dateTexts';
import { leave, leaveRows } from './kinds';
import { createdRow, rejectionRow } from './OwnRequestCard';
import { OwnRequestList } from './OwnRequestList';

/**
 * The last row spreads rejectionRow to inherit its `when`, so the approver's note appears in red,
 * without a label, under the reason and only on rejected requests.
 */
const rows: InfoRow<LeaveRequestRecord>[] = [
  createdRow,
  ...leaveRows,
  rejectionRow,
  { ...rejectionRow, label: '', value: ({ note_approve }) => note_approve, style: { color: BrandColors.red } },
];

/** The employee's own leave. */
export default function ApproveOff({ route }: ScreenProps<'ApproveOff'>) {
  const employee_id = useUser('HRM')?.partner_id;

  // Adds the employee and the month and year of creation to the usual leave body; a request
  // created on 18 March 2026 gets "03" and "2026". They are spread last, so they win over fields
  // of the same name.
  function bodyOf(request: LeaveRequestRecord) {
    const created = { month: dayText(request.created_at, 'MM'), year: dayText(request.created_at, 'YYYY') };
    return { ...leave.asSent(request), employee_id, ...created };
  }

  return (
    <OwnRequestList
      title="Duyệt nghỉ"
      firstTab={route.params?.tab}
      load={getLeaveList}
      employee={employee_id}
      rows={rows}
      open={(data, mode) => navigate('LeaveNotice', { data, ...mode })}
      update={leave.update}
      bodyOf={bodyOf}
    />
  );
}
