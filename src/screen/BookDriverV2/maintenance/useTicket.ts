import { useState } from 'react';

import {
  createRepaireRuleAPI,
  deleteRepaireRuleAPI,
  getDetailedMantainceAPI,
  updateMaintenancesAPI,
  type RepairRule,
} from '@/api/transport/maintenances';
import { reloadIfLost } from '@/components/data/lostAnswer';
import { useMake } from '@/components/data/records/make';
import { useAction, type Follow } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import type { Routes } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { newMaintenance } from './records';
import {
  faultOf,
  gapsOf,
  newTicket,
  stepOf,
  transformOutput,
  withoutPhotosOf,
  type MaintenanceTicketForm,
  type RepairItem,
} from './ticketForm';

/** A ticket and all that can be done with it. What was entered lies over each reload, until it has been stored. */
export function useTicket({ id, vehicle, onLoad }: NonNullable<Routes['DetailedMaintenance']>) {
  const stored = useLoad(getDetailedMantainceAPI, id ? [id] : undefined);
  const [edits, setEdits] = useState<MaintenanceTicketForm>({});
  const [marksGaps, setMarksGaps] = useState(false);
  const form: MaintenanceTicketForm = { ...(id ? stored.data?.data : newTicket(vehicle)), ...edits };
  const items = form.maintenanceDetail ?? [];
  // After a failed reload the record may be older than the last save, which sending it would undo.
  const step = stored.error ? undefined : stepOf(form.status);
  const change = (changes: MaintenanceTicketForm) => setEdits((old) => ({ ...old, ...changes }));

  const [run, isSending] = useAction((follow, work: (follow: Follow) => Promise<void>) => work(follow));

  // A save whose answer was lost has arrived once the ticket's photos have changed: they must not go, or be deleted, again.
  const [unanswered, setUnanswered] = useState<{ sent: MaintenanceTicketForm; storedPhotos: string }>();
  const storedPhotos = String(form.imgs?.map(({ image_url }) => image_url));
  if (unanswered && unanswered.storedPhotos !== storedPhotos) {
    setUnanswered(undefined);
    setEdits(withoutPhotosOf(unanswered.sent, edits));
  }

  function doubt() {
    setUnanswered({ sent: edits, storedPhotos });
    return stored.refresh();
  }

  const make = useMake(newMaintenance);

  async function save(status?: string) {
    const body = transformOutput(form, status);
    if (id) await updateMaintenancesAPI(id, body).catch(reloadIfLost(doubt));
    else await make([body]);
    setUnanswered(undefined);
    showSuccessMessage('Thành công');
    setMarksGaps(false);
    if (id) setEdits({});
  }

  async function onComplete({ leave }: Follow) {
    if (Object.values(gapsOf(form)).some(Boolean)) return setMarksGaps(true);
    const fault = faultOf(form);
    if (fault) return showErrorMessage(fault);
    await save(step?.next);
    if (id) return void (await stored.refresh());
    leave();
    onLoad?.();
  }

  function addItem(rule: RepairRule) {
    if (!id) return change({ maintenanceDetail: [...items, { ...rule, repair_rule_id: rule.id }] });
    return run(async () => {
      await createRepaireRuleAPI(id, { repair_rule_id: rule.id }).catch(reloadIfLost(stored.refresh));
      showSuccessMessage('Thành công');
      await stored.refresh();
    });
  }

  const deleteItem = (item: RepairItem, onDeleted: () => void) =>
    run(async () => {
      const { maintenance_id, repair_rule_id, repairRule } = item;
      const body = { id: item.id, maintenance_id, repair_rule_id, unit_price: repairRule?.unit_price };
      await deleteRepaireRuleAPI(body).catch(reloadIfLost(stored.refresh));
      onDeleted();
      showSuccessMessage('Thành công');
      await stored.refresh();
    });

  const openItem = ({ repair_rule_id, repairRule }: RepairItem) =>
    run(async ({ leave }) => {
      if (!id) return;
      if (step) await save();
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
