/*
 * A pressed decision opens a question in a sheet, and the confirmed answer goes out through
 * `decide` with the ticket as it stood when the question was put. Within that run the draft is
 * finished first, and only then is the approval or the refusal sent, so a comment that fails stops
 * the decision. After it comes a success message, and the navigation state is rebuilt with a new
 * list on top. The open question lives in `asked`, which holds the action and its ticket together.
 */
import { CommonActions, useNavigation, type NavigationState } from '@react-navigation/native';
import { useState } from 'react';

import { linesOf, type TicketRecord } from '@/api/tickets/tickets';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { Text } from '@/components/text';
import { PENDING_OR_REJECT_STATUS, POSITION, TICKET_KIND } from '@/constants/tickets';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import type { Draft } from '../comments/useDraft';
import { DecisionButton, decisions } from '../shared/decisions';
import { DecisionSheet } from '../shared/DecisionSheet';
import { ActionBar } from '../shared/DetailFrame';
import { named, nameFailure } from '../shared/named';
import { contentRows, papersOf } from './content';
import { approval, ownDecisions, refusal } from './records';

const actions = [
  decisions.refuse,
  decisions.postpone,
  { ...decisions.approve, question: 'Bạn muốn Duyệt đề nghị này?' },
] as const;

type Props = {
  ticket?: TicketRecord;
  /** The ticket as the service has it now. */
  current: () => Promise<TicketRecord | undefined>;
  draft: Draft;
};

/** Refuses, postpones or approves a ticket, once it is there to be read. A comment is no good after the decision. */
export function ApprovalBar({ ticket, current, draft }: Props) {
  const navigation = useNavigation();
  const user = useUser('Ticket');
  /** The ticket as it was read before the question: beneath that it may load anew. */
  const [asked, setAsked] = useState<{ action: (typeof actions)[number]; ticket: TicketRecord }>();
  const approve = useMake(approval);
  const refuse = useMake(refusal);
  // `show` gets the newer ticket. An open approval question is closed, while a refusal or
  // postponement keeps its sheet and only has its ticket exchanged, so the typed reason survives.
  const { decide } = useChange<TicketRecord>({
    read: current,
    rows: contentRows,
    restsOn: papersOf,
    // What is to be approved is read first. A reason stays.
    show: (now) =>
      setAsked(asked?.action.status === decisions.approve.status ? undefined : asked && { ...asked, ticket: now }),
  });

  const [onHandoverActionTicket, isRunning] = useAction(async ({ leave }, reason: string) => {
    if (!ticket || !asked) return;
    const { id } = ticket;
    const { status, name } = asked.action;
    const approves = status === decisions.approve.status;
    // This holds for one position and for approvals only: a refusal or postponement goes through
    // while accounts are still open.
    if (approves && user?.position_id === POSITION.headOfIt && hasOpenAccounts(ticket))
      return showErrorMessage('Vui lòng duyệt tất cả các ticket chi tiết');
    // Without a reason nothing is sent, and `asked` is untouched, so the sheet stays open for one.
    if (!approves && !reason) return;
    await decide(asked.ticket, async (now) => {
      await draft.finish();
      if (approves) await approve([{ id }], { known: ownDecisions(now) });
      else await refuse([{ id, status_id: status, reason }], { known: ownDecisions(now, PENDING_OR_REJECT_STATUS) });
    }).catch(nameFailure(id));
    showSuccessMessage(named(id, approves ? 'Cập nhật thành công' : `${name} thành công`));
    leave(() => navigation.dispatch(toFreshList));
  });

  return (
    <ActionBar label="Thao tác phê duyệt">
      {actions.map((action) => (
        <DecisionButton
          key={action.status}
          decision={action}
          onPress={ticket && (() => setAsked({ action, ticket }))}
        />
      ))}
      {asked && (
        <DecisionSheet {...asked.action} onConfirm={onHandoverActionTicket} onClose={() => setAsked(undefined)}>
          {draft.isWritten && <Text style={{ textAlign: 'center' }}>Bình luận đang viết sẽ được gửi trước.</Text>}
        </DecisionSheet>
      )}
      <LoadingOverlay isLoading={isRunning} />
    </ActionBar>
  );
}

/**
 * `== null` matches both null and undefined, so a line that was turned down (`false`) counts as
 * decided and does not block the approval.
 */
const hasOpenAccounts = (ticket: TicketRecord) =>
  ticket.ticket_type_id === TICKET_KIND.accounts && linesOf(ticket).some(({ isApproved }) => isApproved == null);

/** A new list takes the place of the old one, or of the notices that led here from the home of another sub-app. */
function toFreshList({ routes }: NavigationState) {
  // With routes [Home, MainTabTicket, DetailedTicket] `old` is 1 and only Home stays beneath.
  // Without a list, [Home, Notices, DetailedTicket] drops the last two and also leaves Home.
  // `Math.max` keeps the first route when there are just two.
  const old = routes.findIndex(({ name }) => name === 'MainTabTicket');
  const beneath = routes.slice(0, old < 0 ? Math.max(1, routes.length - 2) : old);
  const list = { name: 'MainTabTicket', params: { screen: 'Tickets' } };
  // The routes beneath keep their keys and so remain the same screens. The list has no key, gets a
  // new one and therefore mounts afresh. `index` equals the number of routes beneath, which is the
  // place of the list.
  return CommonActions.reset({
    index: beneath.length,
    routes: [...beneath.map(({ key, name, params }) => ({ key, name, params })), list],
  });
}
