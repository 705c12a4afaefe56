/*
 * Lets a manager approve or reject the supplementary card swipes that wait in a period.
 * useApprovals holds the list, the choice and the state of the two sheets, and ApprovalScreen
 * draws them. Confirming a sheet calls decide, which turns the chosen requests into the body of
 * updateAddTimeKeeping.
 */
import { getAddTimeKeppingByMonth, updateAddTimeKeeping } from '@/api/hr/cardSwipes';
import { navigate } from '@/navigation/ref';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { showErrorMessage } from '@/utils/messages';
import { ConfirmDecision, noReason, RejectNoteSheet } from '../decisions/sheets';
import { ApprovalCard, DetailsLink, employeeText, Fact, FactLine } from './ApprovalCard';
import { ApprovalScreen } from './ApprovalScreen';
import { pendingIn, useApprovals } from './useApprovals';

export default function ApproveAddTimeKeeping() {
  // The facts put a request into words. Hours 08:00 and 17:00 read '08:00-17:00', and a missing
  // hour leaves its side blank, as in '08:00-'.
  const approvals = useApprovals({
    load: getAddTimeKeppingByMonth,
    queryOf: pendingIn,
    idOf: ({ id }) => id,
    emptiesFirst: true,
    facts: [
      { label: 'Ngày:', value: ({ date }) => dayText(date, dateFormatDMY) },
      { label: 'Giờ:', value: ({ hour_start, hour_end }) => [hour_start, hour_end].join('-') },
      { label: 'Lý do:', value: ({ reason_name }) => reason_name },
    ],
  });
  // Both outcomes take this path, with the ids as a plain array: approving requests 3 and 5 sends
  // { status: 'A', ids: [3, 5] }. A rejection adds its note, and onReject below comes here only
  // when the note is not empty; otherwise it shows noReason and sends nothing.
  const decide = (outcome: { status: 'A' } | { status: 'R'; note_approve: string }) =>
    approvals.decide(updateAddTimeKeeping, (requests) => ({ ...outcome, ids: requests.map(({ id }) => id) }));

  return (
    <ApprovalScreen
      title="Duyệt quẹt thẻ bổ sung"
      approvals={approvals}
      renderItem={(child) => (
        <ApprovalCard
          title={employeeText(child)}
          {...approvals.choice(child)}
          footer={<DetailsLink onPress={() => navigate('SwipeCardDetails', { action: 'approve', child })} />}
        >
          <FactLine>
            <Fact label="Check in:">{child.hour_start}</Fact>
            <Fact label="Check out:">{child.hour_end}</Fact>
          </FactLine>
          <Fact label="Lý do đăng ký:">{child.reason_name}</Fact>
          <Fact label="Ngày đăng ký bổ sung:">{dayText(child.date, dateFormatDMY)}</Fact>
        </ApprovalCard>
      )}
    >
      <ConfirmDecision {...approvals.sheet('A')} onConfirm={() => decide({ status: 'A' })} />
      <RejectNoteSheet
        {...approvals.sheet('R')}
        label="Nhập lý do từ chối"
        onReject={(note_approve) => (note_approve ? decide({ status: 'R', note_approve }) : showErrorMessage(noReason))}
      />
    </ApprovalScreen>
  );
}
