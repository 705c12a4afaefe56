import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { updateUserAPI } from '@/api/tickets/ticketDetails';
import { linesOf, updateTicket, type TicketOf } from '@/api/tickets/tickets';
import type { AccountRequestLine } from '@/api/tickets/ticketValues';
import approve from '@/assets/animations/approve.json';
import refuse from '@/assets/animations/refuse.json';
import { PressBase } from '@/components/buttons/PressBase';
import { unlessStored } from '@/components/data/lostAnswer';
import { useAction } from '@/components/data/useAction';
import { InfoRows } from '@/components/rows/InfoRows';
import { Text } from '@/components/text';
import { POSITION } from '@/constants/tickets';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { CardStrip } from '../../shared/Block';
import { DecisionSheet } from '../../shared/DecisionSheet';
import { TicketDetailStyles } from '../../shared/TicketDetailStyles';
import { storedTicket } from '../useTicket';
import { accountOf, accountRows, decidedLines, noteOf } from './accounts';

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
type Props = { ticketData: TicketOf<11>; fetchDetailedTicket: (justSaved?: TicketOf<11>) => void };

/** Each account is decided on its own. Anybody may refuse one; the head of IT grants them. */
export function DetailedSystemAccount({ ticketData: ticket, fetchDetailedTicket }: Props) {
  const user = useUser('Ticket');
  const [chosen, setChosen] = useState<{ line: AccountRequestLine; action: Action }>();
  const mayGrant = user?.position_id === POSITION.headOfIt && Number(ticket.status_id) !== 3;

  function finish(justSaved?: TicketOf<11>) {
    setChosen(undefined);
    fetchDetailedTicket(justSaved);
  }

  const [onUpdateTicket, isRunning] = useAction(async (_, reason: string) => {
    if (!chosen || !user) return;
    if (chosen.action === refusal && !reason) return showErrorMessage('Vui lòng nhập lý do từ chối');

    const { line } = chosen;
    const verdict = { ticket, line, user, reason };
    await updateUserAPI(line.user_erp_code, accountOf(verdict)).catch((error: unknown) => {
      if (isDeclined(error)) finish();
      throw error;
    });

    const ticket_values = decidedLines(verdict);
    const note = noteOf(line, reason);
    const change = { id: ticket.id, sub_status: 2, request_user_id: user.id, ticket_values, note } as const;
    await updateTicket(change, ticket.id).catch(unlessStored(() => holdsDecisions(ticket.id, ticket_values)));
    showSuccessMessage('Cập nhật thành công');
    finish({ ...ticket, include: { ...ticket.include, ticket_values } });
  });

  return (
    <>
      <CardStrip
        items={linesOf(ticket)}
        renderItem={(line) => (
          <>
            <InfoRows item={line} rows={accountRows(line)} />
            {typeof line.isApproved === 'boolean' ? (
              <Outcome {...(line.isApproved ? grant : refusal)} />
            ) : (
              <Choices
                actions={mayGrant ? [refusal, grant] : [refusal]}
                onChoose={(action) => setChosen({ line, action })}
              />
            )}
          </>
        )}
      />
      {chosen && (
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

async function holdsDecisions(id: number, sent: AccountRequestLine[]) {
  const now = await storedTicket(id);
  const lines = now.ticket_type_id === 11 ? linesOf(now) : [];
  return sent.every(({ isApproved }, place) => isApproved == null || lines[place]?.isApproved === isApproved);
}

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
