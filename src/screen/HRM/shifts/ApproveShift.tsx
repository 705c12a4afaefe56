/*
 * Lists the employees with shift registrations waiting in a month and lets a manager approve or
 * reject them. `useApprovals` is given the loading, the filter and the ids, and the two sheets
 * hand the verdict to `decide`, which turns the rows it gets into one `approveShift` body.
 * Pressing a card opens that employee in ShiftDetails with the same period.
 */
import { approveShift, fetchShiftMonth } from '@/api/hr/shifts';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { ApprovalCard, employeeText, Fact } from '../approvals/ApprovalCard';
import { ApprovalScreen } from '../approvals/ApprovalScreen';
import { useApprovals } from '../approvals/useApprovals';
import type { Verdict } from '../decisions/DecisionButtons';
import { ConfirmDecision, RejectNoteSheet } from '../decisions/sheets';
import { nonePending, pendingIds, spanOf } from './shiftMonth';

/** A decision here is about all days of the list that still wait, but for the manager's own. */
export default function ApproveShift() {
  const ownId = useUser('HRM')?.partner_id;
  const approvals = useApprovals({
    load: fetchShiftMonth,
    queryOf: (month): Parameters<typeof fetchShiftMonth>[0] => ({ ...spanOf(month), status: 'P', type: 'approve' }),
    idOf: ({ employee_id = '' }) => employee_id,
    waitingIn: pendingIds,
    // Ids are compared as texts, so 7 and '7' are the same person. A row whose days are all
    // decided drops out as well.
    takes: (rows) => rows.filter((row) => String(row.employee_id) !== String(ownId) && pendingIds(row).length > 0),
    nothingChosen: nonePending,
    asksFirst: true,
  });

  // One body covers all rows. The ids are flattened, so two employees with 3 and 2 waiting days
  // give five `ids` beside two `employee_id` values, and the positions in the two lists do not
  // correspond.
  const decide = (status: Verdict, note_approve = '') =>
    approvals.decide(approveShift, (rows) => ({
      status,
      ids: rows.flatMap(pendingIds),
      employee_id: rows.map(({ employee_id }) => employee_id),
      ...spanOf(approvals.period),
      note_approve,
    }));

  return (
    <ApprovalScreen
      title="Duyệt ca làm việc"
      approvals={approvals}
      renderItem={(data) => (
        <ApprovalCard
          title={employeeText(data)}
          onPress={() => navigate('ShiftDetails', { data, date: approvals.period })}
        >
          <Fact label="Số ngày chờ duyệt:">{`${pendingIds(data).length} ngày`}</Fact>
        </ApprovalCard>
      )}
    >
      <ConfirmDecision {...approvals.sheet('A')} onConfirm={() => decide('A')} />
      <RejectNoteSheet {...approvals.sheet('R')} onReject={(note) => decide('R', note)} />
    </ApprovalScreen>
  );
}
