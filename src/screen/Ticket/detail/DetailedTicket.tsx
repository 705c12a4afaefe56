/*
 * The route's id picks the ticket, one hook loads it, and the page hands the result to its header,
 * body, approval steps, comments and options. Changes made in those parts come back through
 * `fetchDetailedTicket`, which closes the options and loads again. A single comment draft is
 * shared by the comment block and the approval bar, so that a decision can send what is still
 * being written.
 */
import { useState } from 'react';

import { deleteLogsTicketAPI, type TicketRecord } from '@/api/tickets/tickets';
import { useMake } from '@/components/data/records/make';
import { Attachment } from '@/components/rows/Attachment';
import { Card } from '@/components/rows/Card';
import { productionTicketWeb } from '@/constants/settings';
import type { Routes, ScreenProps } from '@/navigation/params';
import { copyText } from '@/platform/clipboard';
import { Comments } from '../comments/Comments';
import { ticketComment } from '../comments/records';
import { useDraft } from '../comments/useDraft';
import { Block } from '../shared/Block';
import { DetailFrame } from '../shared/DetailFrame';
import { ApprovalBar } from './ApprovalBar';
import { ApprovalSteps } from './ApprovalSteps';
import { attachmentsOf } from './attachments';
import { TicketBody } from './bodies/TicketBody';
import { TO_APPROVE } from './options';
import { OptionsSheet } from './OptionsSheet';
import { TicketHeader } from './TicketHeader';
import { useTicket } from './useTicket';

/** One ticket in full. Nothing that was typed or opened for one is left when the route names another. */
export default function DetailedTicket({ route }: ScreenProps<'DetailedTicket'>) {
  // The key makes React mount a new `Ticket` when the id changes, which resets its state, the
  // draft's reference to a running send included.
  return <Ticket key={route.params?.id} {...route.params} />;
}

function Ticket({ id, monitorType }: NonNullable<Routes['DetailedTicket']>) {
  const { ticket, places, isLoading, reload, current, retry } = useTicket(id);
  const [showsOptions, setShowsOptions] = useState(false);
  const comment = useMake(ticketComment);

  // A caller that already holds the saved ticket passes it on to `reload`; the others call it
  // without one.
  function fetchDetailedTicket(justSaved?: TicketRecord) {
    setShowsOptions(false);
    reload(justSaved);
  }

  // The page reloads only after the note is stored, so the new comment appears in the list. If
  // storing fails, the error passes to the draft, which then keeps its text.
  const draft = useDraft('ticket', id, async (note) => {
    if (!ticket) return;
    await comment([{ note, status_id: 0, ticket_id: ticket.id, type: 'N' }]);
    fetchDetailedTicket();
  });

  // The header and the approval bar are drawn before the ticket is there, with the buttons
  // disabled; the rest needs a loaded ticket. For the same reason `onMore` opens the options only
  // once there is one. The wrappers around `fetchDetailedTicket` keep arguments of a callback from
  // being taken for a saved ticket.
  return (
    <DetailFrame
      id={id}
      busy={isLoading}
      retry={retry}
      onCopyLink={() => copyText(`${productionTicketWeb}tickets/${id}`, 'Copy thành công đường dẫn đề nghị!')}
      onMore={() => setShowsOptions(!!ticket)}
      footer={monitorType === TO_APPROVE && <ApprovalBar ticket={ticket} current={current} draft={draft} />}
    >
      <TicketHeader ticket={ticket} places={places} />
      {ticket && (
        <>
          <TicketBody ticketData={ticket} fetchDetailedTicket={fetchDetailedTicket} />
          <Block title="Tình trạng phê duyệt">
            <ApprovalSteps ticketData={ticket} />
          </Block>
          <Card>
            <Attachment {...attachmentsOf(ticket)} />
          </Card>
          <Comments
            note_list={ticket.include?.ticket_note}
            log_list={ticket.include?.ticket_logs}
            draft={draft}
            deleteLogs={deleteLogsTicketAPI}
            current={async () => (await current())?.include?.ticket_note}
            onChanged={() => fetchDetailedTicket()}
          />
          <OptionsSheet
            visible={showsOptions}
            ticket={ticket}
            current={current}
            monitorType={monitorType}
            onRefresh={() => fetchDetailedTicket()}
            onClose={() => setShowsOptions(false)}
          />
        </>
      )}
    </DetailFrame>
  );
}
