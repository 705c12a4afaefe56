/*
 * Shows the sections that one department has to settle on a resignation ticket and carries out
 * what is decided in them. The boxes only report a wish: a decision is kept in state until the
 * sheet confirms it with a reason, a handover until an approver is picked. Both then go to the
 * clearance from useClearance, which also supplies the values, the holdings and any follow-up that
 * is left to do.
 */
import { useState } from 'react';

import type { Approver, TicketOf } from '@/api/tickets/tickets';
import { RetryButton } from '@/components/buttons/RetryButton';
import { useAction } from '@/components/data/useAction';
import { FormScreen } from '@/components/screen/FormScreen';
import { Screen } from '@/components/screen/Screen';
import { RESIGNATION_TICKET_ROLE, type ClearingDepartmentId } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { Block } from '../shared/Block';
import { DecisionSheet } from '../shared/DecisionSheet';
import { nameFailure } from '../shared/named';
import { CLEARANCE_ACTIONS, ContentApprovalBox } from './ContentApprovalBox';
import { accountRows, assetRows, Holdings } from './Holdings';
import { ModalApproval } from './ModalApproval';
import { boxes } from './sections';
import { useClearance } from './useClearance';
import type { Closing } from './useFollowUps';

/** What one department settles with somebody who leaves. */
export default function AdditionalResignationInfo({ route }: ScreenProps<'AdditionalResignationInfo'>) {
  // Without a ticket in the route only the titled, empty screen is shown, so Department can count
  // on having one.
  const { ticketData, departmentType } = route.params;
  if (!ticketData) return <Screen title={RESIGNATION_TICKET_ROLE[departmentType].name} />;
  // Another ticket or department gives another key and so a fresh Department. Without it, an open
  // question could be answered for a section of the previous ticket.
  return <Department key={`${ticketData.id} ${departmentType}`} ticket={ticketData} department={departmentType} />;
}

function Department({ ticket, department }: { ticket: TicketOf<'resignation'>; department: ClearingDepartmentId }) {
  const clearance = useClearance(ticket, department);
  const { holdings } = clearance;
  // The box key and the status are kept together, so the sheet's answer goes to the section it was
  // asked for.
  const [asked, setAsked] = useState<{ key: string; status: Closing['status_id'] }>();
  const [handedOver, setHandedOver] = useState<string>();

  // The sheet closes only after the decision has gone through. If nameFailure passes the error on,
  // setAsked is skipped and the question stays open for another try.
  const [decide, isDeciding] = useAction(async (_, reason: string) => {
    if (asked) await clearance.decide(asked.key, asked.status, reason).catch(nameFailure(ticket.id));
    setAsked(undefined);
  });

  // Here the choice is cleared first, so the modal closes at once and is not held open by the
  // request. The key survives in this call's own handedOver.
  const [handOver, isHandingOver] = useAction(async (_, approver: Approver) => {
    if (!handedOver || !clearance.hasValues) return;
    setHandedOver(undefined);
    await clearance.handOver(handedOver, approver).catch(nameFailure(ticket.id));
  });

  const [finish, isFinishing] = useAction(async () => clearance.unfinished?.finish());

  // Leftover work is offered only while no decision is running, as its own follow-ups may still be
  // under way. ModalApproval stays mounted and is merely hidden, which lets it keep its state,
  // whereas DecisionSheet is mounted afresh for each question.
  return (
    <FormScreen
      title={`#${ticket.id} - ${RESIGNATION_TICKET_ROLE[department].name}`}
      background={ColorPalette.background}
      busy={holdings.isLoading || isDeciding || isHandingOver || isFinishing}
    >
      {boxes[department].map((box) => (
        <ContentApprovalBox
          key={box.key}
          box={box}
          clearance={clearance}
          onDecide={(status) => setAsked({ key: box.key, status })}
          onHandOver={() => setHandedOver(box.key)}
        />
      ))}
      {clearance.unfinished && !isDeciding && (
        <Block title={clearance.unfinished.text}>
          <RetryButton onPress={finish} />
        </Block>
      )}
      {department === 'shopping' && (
        <Holdings title="Danh sách tài sản" items={holdings.assets} rows={assetRows} load={holdings} />
      )}
      {department === 'it' && (
        <Holdings title="Danh sách tài khoản" items={holdings.accounts} rows={accountRows} load={holdings} />
      )}
      {asked && (
        <DecisionSheet {...CLEARANCE_ACTIONS[asked.status]} onConfirm={decide} onClose={() => setAsked(undefined)} />
      )}
      <ModalApproval isOpen={!!handedOver} onFinish={handOver} onClose={() => setHandedOver(undefined)} />
    </FormScreen>
  );
}
