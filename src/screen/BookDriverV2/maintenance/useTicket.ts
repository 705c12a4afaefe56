/*
 * Runs the detail screen of a maintenance ticket, both for a stored one and for one still to be
 * made. The stored ticket is loaded, and the kept edits are spread over it to make `form`, which
 * is what the screen shows and sends. Completing checks the form, saves it with the next status
 * and then reloads or leaves. Items of a stored ticket are added and deleted at the service at
 * once, while those of a new ticket wait in the edits. The actions share one `run`, whose sending
 * state feeds `isBusy`.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import {
  createRepaireRuleAPI,
  deleteRepaireRuleAPI,
  getDetailedMantainceAPI,
  updateMaintenancesAPI,
  type RepairRule,
} from '@/api/transport/maintenances';
import { unlessStored } from '@/components/data/lostAnswer';
import { useMake } from '@/components/data/records/make';
import { useAction, type Follow } from '@/components/data/useAction';
import { useChange, type Reading } from '@/components/data/useChange';
import { useKeptForm } from '@/components/data/useKeptForm';
import { useLoad } from '@/components/data/useLoad';
import type { Routes } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { isSameId } from '@/utils/ids';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { formatCurrency } from '@/utils/numbers';
import { NoAnswer } from '@/utils/refusal';
import { draftOfChange } from '../shared/draftOfChange';
import { newMaintenance } from './records';
import { ticketFacts } from './parts';
import {
  faultOf,
  gapsOf,
  hasArrived,
  hasPhotosOf,
  newTicket,
  stepOf,
  transformOutput,
  withoutPhotosOf,
  type MaintenanceTicketForm,
  type RepairItem,
} from './ticketForm';

/** A ticket and all that can be done with it. What was entered lies over each reload, until it has been stored. */
export function useTicket({ id, vehicle, onLoad }: NonNullable<Routes['DetailedMaintenance']>) {
  // The load needs to know about edits before they can be read, since their draft depends on the
  // loaded ticket. This state carries the answer back to the top.
  const [isTouched, setTouched] = useState(false);
  const stored = useLoad(getDetailedMantainceAPI, id ? [id] : undefined, { asksOnReturn: !isTouched });
  const draft = id ? draftOfChange('ticket', stored.data?.data) : (`Driver ticket for ${vehicle?.vehicle_id}` as const);
  const [edits, change, setEdits] = useKeptForm<MaintenanceTicketForm>(draft, {});
  const hasEdits = Object.keys(edits).length > 0;
  // Set during render, and only on a difference, so it settles after one more pass.
  if (hasEdits !== isTouched) setTouched(hasEdits);
  const [marksGaps, setMarksGaps] = useState(false);
  const ticket: MaintenanceTicketForm | undefined = id ? stored.data?.data : newTicket(vehicle);
  const step = stepOf(ticket?.status);
  const form: MaintenanceTicketForm = { ...ticket, ...(step && edits) }; // a colleague may have closed it
  const items = form.maintenanceDetail ?? [];

  const [run, isSending] = useAction((follow, work: (follow: Follow) => Promise<void>) => work(follow));

  // What was sent without an answer: its photos may be found in the ticket later, and must not go again.
  const [unanswered, setUnanswered] = useState<MaintenanceTicketForm>();
  // Clearing `unanswered` in the same step ends the loop that setting state during render would
  // otherwise make. Only the photos and removals that were sent leave the edits; anything entered
  // since stays.
  if (unanswered && hasPhotosOf(form, unanswered)) {
    setUnanswered(undefined);
    setEdits(withoutPhotosOf(unanswered, edits));
  }

  const make = useMake(newMaintenance);
  // `hasArrived` compares times by day and photos by their own rule, because a plain comparison of
  // the fields would not find them equal.
  const reading: Reading<MaintenanceTicketForm> = {
    read: async () => (await stored.current())?.data,
    restsOn: ({ status }) => status,
    rows: ticketFacts,
    isStored: hasArrived,
  };
  const changes = useChange(reading);
  /** Whoever takes a ticket on answers for its costs. */
  const steps = useChange({ ...reading, restsOn: ({ status, amount }) => [status, amount] });

  async function update(ticketId: Id, status?: string) {
    // `change` builds the body from the ticket it passes in as `now`, which may differ from
    // `form`, so what was really sent is noted here.
    let sent = form;
    // The data is there: without a loaded ticket there is no step for `openItem`, and `onComplete`
    // stops at the gaps.
    const shown = stored.data!.data;
    await (status ? steps : changes)
      .change(updateMaintenancesAPI, (now) => [ticketId, transformOutput((sent = now))], shown, {
        ...form,
        ...(status && { status }),
      })
      .catch((error: unknown) => {
        // Only a missing answer leaves it open whether the photos were stored. The error goes on
        // either way, so the edits stay.
        if (error instanceof NoAnswer) setUnanswered(sent);
        throw error;
      });
    setUnanswered(undefined);
    setEdits({});
  }

  async function save(status?: string) {
    await (id ? update(id, status) : make([transformOutput(form, status)]));
    showSuccessMessage('Thành công');
    setMarksGaps(false);
  }

  // Gaps are marked in the form before a fault is told as a message, and nothing is sent with
  // either. A new ticket starts at O, so it is stored with the next status, P.
  async function onComplete({ leave }: Follow) {
    if (Object.values(gapsOf(form)).some(Boolean)) return setMarksGaps(true);
    const fault = faultOf(form);
    if (fault) return showErrorMessage(fault);
    await save(step?.next);
    if (id) return void (await stored.reload());
    leave();
    onLoad?.();
  }

  // Reads the ticket afresh; undefined means that the item is not on it.
  const itemOf = async ({ repair_rule_id }: Pick<RepairItem, 'repair_rule_id'>) =>
    (await stored.current())?.data.maintenanceDetail?.find((one) => isSameId(one.repair_rule_id, repair_rule_id));
  const itemChanges = useChange<RepairItem>({
    read: itemOf,
    rows: [{ label: 'Đơn giá', value: ({ repairRule }) => formatCurrency(repairRule?.unit_price) }],
  });

  function addItem(rule: RepairRule) {
    // A new ticket has no id to add to, so the item goes into the edits and is sent with the
    // ticket in `repair_rule`.
    if (!id) return change({ maintenanceDetail: [...items, { ...rule, repair_rule_id: rule.id }] });
    return run(async () => {
      const item = { repair_rule_id: rule.id };
      // When the add fails, the check looks for the item on the ticket, so one that was stored
      // after all need not be added again.
      await createRepaireRuleAPI(id, item).catch(unlessStored(async () => !!(await itemOf(item))));
      showSuccessMessage('Thành công');
      await stored.reload();
    });
  }

  const deleteItem = (item: RepairItem, onDeleted: () => void) =>
    run(async () => {
      const bodyOf = ({ id: itemId, maintenance_id, repair_rule_id, repairRule }: RepairItem) => ({
        ...{ id: itemId, maintenance_id, repair_rule_id },
        unit_price: repairRule?.unit_price,
      });
      // The body comes from the item as `change` hands it over, not from the one on the screen.
      await itemChanges.change(deleteRepaireRuleAPI, (now) => [bodyOf(now)], item);
      onDeleted();
      showSuccessMessage('Thành công');
      await stored.reload();
    });

  const openItem = ({ repair_rule_id, repairRule }: RepairItem) =>
    run(async ({ leave }) => {
      if (!id) return;
      // The edits are stored before the screen is left, with the status unchanged. A ticket
      // without a step cannot be changed, so its materials open without a save.
      if (step) await update(id);
      const item = { maintenance_id: id, repair_rule_id, repair_rule_name: repairRule?.repair_rule_name };
      leave(() => navigate('AddCategoryMaintenance', { ...item, status: form.status }));
    });

  return {
    ...{ form, items, step, marksGaps, change, addItem, deleteItem, openItem },
    isNew: !id,
    /** The vehicle brought none, so one of its branch has to be chosen. */
    lacksDriver: !id && !newTicket(vehicle).user_id,
    editable: !!step,
    isBusy: stored.isLoading || isSending,
    retry: stored.askAgain,
    complete: () => run(onComplete),
  };
}

export type Ticket = ReturnType<typeof useTicket>;
