/*
 * Shows the accounts that a ticket asks for and lets the user grant or refuse them one by one.
 * Choosing an action stores the line's id, the action and the ticket as it stood, which opens the
 * confirmation sheet. Confirming first sends the decision on the account, then writes the decided
 * line and a note to the ticket, and at last hands the updated ticket to the parent. A line counts
 * as decided once its isApproved is a boolean, and it then shows its outcome in place of the
 * buttons.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { updateUserAPI } from '@/api/tickets/ticketDetails';
import { linesOf, updateTicket, type TicketOf, type TicketRecord } from '@/api/tickets/tickets';
import type { AccountRequestLine } from '@/api/tickets/ticketValues';
import approve from '@/assets/animations/approve.json';
import refuse from '@/assets/animations/refuse.json';
import { PressBase } from '@/components/buttons/PressBase';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { InfoRows } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { POSITION, TICKET_KIND } from '@/constants/tickets';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { CardStrip } from '../../shared/Block';
import { decisions } from '../../shared/decisions';
import { DecisionSheet } from '../../shared/DecisionSheet';
import { TicketDetailStyles } from '../../shared/TicketDetailStyles';
import { storedTicket } from '../useTicket';
import { accountOf, accountRows, changeFor, decidedLines } from './accounts';

/**
 * The two actions are told apart by identity, so pass these very objects around and not copies.
 * Their fields also fill the buttons, the outcome box and the confirmation sheet.
 */
const grant = {
  name: 'Đồng ý',
  done: 'Đã đồng ý',
  heading: 'Bạn muốn cấp tài khoản đề nghị này?',
  animation: approve,
  colour: ColorPalette.approveTicket,
  background: ColorPalette.approvedBackground,
};

const refusal = {
  name: 'Từ chối',
  done: 'Đã Từ chối',
  heading: 'Bạn muốn từ chối cấp tài khoản đề nghị này?',
  animation: refuse,
  colour: ColorPalette.rejectTicket,
  background: '#FBDDDD',
  reasonLabel: 'Lý do từ chối cấp tài khoản',
};

type Action = typeof grant | typeof refusal;
type Ticket = TicketOf<'accounts'>;
type Props = { ticketData: Ticket; fetchDetailedTicket: (justSaved?: Ticket) => void };

/** Each account is decided on its own. Anybody may refuse one; the head of IT grants them. */
export function DetailedSystemAccount({ ticketData: ticket, fetchDetailedTicket }: Props) {
  const user = useUser('Ticket');
  /** With the ticket as it was read before the question: beneath that it may load anew. */
  const [chosen, setChosen] = useState<{ id: AccountRequestLine['id']; action: Action; seen: Ticket }>();
  // The position alone is not enough: on a ticket whose status is that of a refusal, even the head
  // of IT is offered refusal only. Number lets the status match whether it is held as text or as a
  // number.
  const mayGrant = user?.position_id === POSITION.headOfIt && Number(ticket.status_id) !== decisions.refuse.status;

  const isChosen = ({ id }: AccountRequestLine) => id === chosen?.id;
  const lineIn = (now: Ticket) => linesOf(now).find(isChosen);
  // Looked up in the ticket as it was when the question was asked, so a reload underneath does not
  // change the line being decided.
  const line = chosen && lineIn(chosen.seen);
  const { decide, change } = useChange<Ticket>({
    // A ticket of another kind is turned into undefined here, since the rest of the code reads its
    // lines as accounts.
    read: async ({ id }) => ofAccounts(await storedTicket(id)),
    rows: [
      { label: 'Tài khoản', value: (now) => outcomeOf(lineIn(now))?.done },
      ...(line ? accountRows(line) : []).map(({ label, value }) => ({
        label,
        // The filter comes before the read, so a line that is gone from the newer ticket gives
        // undefined and `value` is not called without a line.
        value: (now: Ticket) => linesOf(now).filter(isChosen).map(value)[0],
      })),
    ],
    // Makes the newer ticket the one the question is about, so the next confirmation starts from
    // it, and gives it to the parent as well.
    show(now) {
      setChosen(chosen && { ...chosen, seen: now });
      fetchDetailedTicket(now);
    },
    isDecided: (now) => !!outcomeOf(lineIn(now)),
  });

  const [onUpdateTicket, isRunning] = useAction(async (_, reason: string) => {
    if (!chosen || !line || !user) return;
    // A refusal must carry a reason: further down an empty reason is what marks a grant, so a
    // refusal without one would be sent as an approval.
    if (chosen.action === refusal && !reason) return showErrorMessage('Vui lòng nhập lý do từ chối');

    // Takes the ticket as an argument because the same decision is applied to three of them:
    // `now`, `latest` and the one on screen.
    const verdictOn = (now: Ticket) => ({ ticket: now, line, user, reason });
    await decide(chosen.seen, async (now) => {
      // The account comes before the ticket. If this call fails the error is thrown on, so the
      // ticket is not marked as decided; if it was declined, the question closes as well.
      await updateUserAPI(line.user_erp_code, accountOf(verdictOn(now))).catch((error: unknown) => {
        if (isDeclined(error)) setChosen(undefined);
        throw error;
      });
      // The change is built from `latest`, since the whole list of lines is sent and an older list
      // would overwrite decisions made on other accounts in the meantime.
      await change(updateTicket, (latest) => [changeFor(verdictOn(latest)), latest.id], now);
    });
    showSuccessMessage('Cập nhật thành công');
    setChosen(undefined);
    // Hands the parent a ticket with the decided line already filled in, so the outcome can show
    // without waiting for another read.
    fetchDetailedTicket({ ...ticket, include: { ...ticket.include, ticket_values: decidedLines(verdictOn(ticket)) } });
  });

  return (
    <>
      <CardStrip
        items={linesOf(ticket)}
        renderItem={(line) => (
          <>
            <InfoRows item={line} rows={accountRows(line)} />
            {outcomeOf(line) ? (
              <Outcome {...outcomeOf(line)!} />
            ) : (
              <Choices
                actions={mayGrant ? [refusal, grant] : [refusal]}
                onChoose={(action) => setChosen({ id: line.id, action, seen: ticket })}
              />
            )}
          </>
        )}
      />
      {line && !outcomeOf(lineIn(ticket)) && (
        <DecisionSheet
          {...chosen.action}
          loops
          isRunning={isRunning}
          onConfirm={onUpdateTicket}
          onClose={() => setChosen(undefined)}
        />
      )}
    </>
  );
}

const ofAccounts = (ticket: TicketRecord) => (ticket.ticket_type_id === TICKET_KIND.accounts ? ticket : undefined);

/**
 * Tests for a boolean and not for truth, because false is a decision too: true gives the grant,
 * false the refusal, and a missing value means still open. The default lets callers pass the
 * result of a search that found nothing.
 */
const outcomeOf = ({ isApproved }: Partial<AccountRequestLine> = {}) =>
  typeof isApproved === 'boolean' ? (isApproved ? grant : refusal) : undefined;

const Outcome = ({ done, colour, background }: Action) => (
  <View style={[styles.box, { backgroundColor: background }]}>
    <Text style={textStyle(14, 'medium', 500, colour)}>{done}</Text>
  </View>
);

const Choices = ({ actions, onChoose }: { actions: Action[]; onChoose: (action: Action) => void }) => (
  <View style={TicketDetailStyles.row}>
    {actions.map((action) => (
      <PressBase
        key={action.name}
        style={[styles.box, styles.button, { borderColor: action.colour, backgroundColor: action.background }]}
        onPress={() => onChoose(action)}
      >
        <Text style={textStyle(14, 'medium', 500, action.colour)}>{action.name}</Text>
      </PressBase>
    ))}
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', minHeight: 44, marginTop: 6, borderRadius: 8 },
  button: { flex: 1, borderWidth: 1 },
});
