/*
 * Holds the state behind the diary detail screen, for a new entry as well as a stored one. The
 * form is put together on each render from the stored entry, the pay from the list of routes, the
 * names of the drivers and, on top, the user's unsent edits. Sending goes through one of three
 * ways: create, update with the whole body, or decide with a status alone. After a change the
 * entry is read again before the edits are dropped.
 */
import { useEffect } from 'react';

import type { Id } from '@/api/client/engine';
import { getDetailedDriverAPI } from '@/api/transport/drivers';
import { rowsIn } from '@/api/transport/lists';
import { getRoutingRoad } from '@/api/transport/roads';
import { getDetailedVehicleDiaryAPI, updateDetailedVehicleDiaryAPI } from '@/api/transport/vehicleDiary';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange, type Reading } from '@/components/data/useChange';
import { useKeptForm } from '@/components/data/useKeptForm';
import { useLoad } from '@/components/data/useLoad';
import { useOptions } from '@/components/data/useOptions';
import type { InfoRow } from '@/components/rows/InfoRows';
import { FEATURES } from '@/constants/fleet';
import { useRights } from '@/store/useRights';
import { isSameId } from '@/utils/ids';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { formatCurrency } from '@/utils/numbers';
import { textOf } from '@/utils/texts';
import { draftOfChange } from '../shared/draftOfChange';
import { userText } from '../shared/people';
import { diaryRows } from './DiaryCard';
import { bodyOf, distanceOf, faultOf, hasArrived, priced, type DiaryForm } from './diaryForm';
import { newEntry } from './records';

/**
 * These rows also define what a confirmation rests on, so a row added here widens that comparison.
 */
const diaryFacts: InfoRow<DiaryForm>[] = [
  ...diaryRows,
  { label: 'Tổng km đã đi', value: distanceOf },
  { label: 'Lương tuyến (Vnđ)', value: ({ routing_road }) => formatCurrency(routing_road?.price) },
];

const views = FEATURES.FLEET_MANAGEMENT__VEHICLE_DIARY__VIEW_DETAIL;

/** A stored entry, or a new one without `id`, and the ways to send it. */
export function useDiaryEntry(id?: Id) {
  const { has } = useRights();
  const isRefused = !!id && !has(views);
  const stored = useLoad(getDetailedVehicleDiaryAPI, id && !isRefused ? [id] : undefined, { asksOnReturn: false });
  const entry = stored.data?.data;
  const roads = useOptions(getRoutingRoad, [{}], rowsIn, { warns: true });
  // The drivers can be asked for only once the entry has told their ids.
  const driver = useDriver(entry?.driver_id);
  const subDriver = useDriver(entry?.sub_driver_id);
  const draft = id ? draftOfChange('diary', entry) : 'Driver diary';
  const [edits, change, setEdits] = useKeptForm<DiaryForm>(draft, {});

  useEffect(() => {
    if (isRefused) showErrorMessage(views.message_errors);
  }, [isRefused]);

  // The price in the list wins over the one in the entry. If the route is not in the list, the
  // entry keeps what it has, which may be no price at all.
  const withPay = (one: DiaryForm): DiaryForm => {
    const road = roads.items.find(({ id }) => isSameId(id, one.routing_road_id));
    return road ? { ...one, routing_road: priced(road) } : one;
  };
  // The order matters: edits come last, so that a newly chosen driver replaces the undefined one
  // and typed values survive a fresh reading of the entry.
  const form: DiaryForm = {
    ...withPay({ ...entry }),
    // A main driver who cannot be found has to be chosen anew. The sub driver stays, without a name.
    driver_id: driver.label ? entry?.driver_id : undefined,
    driverLabel: driver.label,
    subDriverLabel: subDriver.label,
    ...edits,
  };

  /** What the driver earns may only be in the list of the routes. Without it, a save would empty it. */
  const isPriced = !form.routing_road_id || form.routing_road?.price !== undefined || !(roads.isLoading || roads.error);

  // An ordinary save rests on the status alone, so other fields may have changed in the meantime.
  const reading: Reading<DiaryForm> = {
    read: async () => (await stored.current())?.data,
    restsOn: ({ status }) => status,
    rows: diaryFacts,
    isStored: hasArrived,
  };
  const changes = useChange(reading);
  /** Whoever confirms an entry answers for all that it says: its cost and pay, too. */
  const confirmation = useChange({
    ...reading,
    // Values are compared as the texts of the rows, after the status.
    restsOn: (now) => [now.status, ...diaryFacts.map(({ value }) => textOf(value(now)))],
  });

  // A change that fails throws at the first await, so the edits stay and no success is shown. The
  // edits are cleared after the reload, since clearing them earlier would briefly show the old
  // values.
  async function finish(change: Promise<unknown>) {
    await change;
    showSuccessMessage('Cập nhật thành công');
    await stored.reload();
    setEdits({});
  }
  // With a status this is a confirmation and takes the stricter comparison. The body is built from
  // the entry handed in at sending, with the pay filled in again, because a fresh reading may lack
  // it.
  const [update, isUpdating] = useAction((_, status?: string) =>
    finish(
      (status ? confirmation : changes).change(
        updateDetailedVehicleDiaryAPI,
        (now) => [id!, bodyOf(withPay(now))],
        entry!,
        {
          ...entry,
          ...edits,
          ...(status && { status }),
        },
      ),
    ),
  );
  // Sends the status it replaces along with the new one, and none of the edited fields.
  const [decide, isDeciding] = useAction((_, status: string, payment_reason?: string) =>
    finish(
      changes.change(
        updateDetailedVehicleDiaryAPI,
        (now) => [id!, { status, oldStatus: now.status!, payment_reason }],
        entry!,
      ),
    ),
  );

  const make = useMake(newEntry);
  // Leaves the screen only after the entry has been made. A failure keeps the user on the form.
  const [create, isCreating] = useAction(async ({ leave }) => {
    await make([bodyOf(form)]);
    showSuccessMessage('Tạo mới thành công');
    leave();
  });

  // Stops at the first fault, so one message appears at a time.
  function save() {
    const fault = faultOf(form);
    if (fault) return showErrorMessage(fault);
    return id ? update() : create();
  }

  // A stored entry has to be loaded first. Until then the form is empty, and an update would have
  // nothing to start from.
  const canAct = !id || (!!entry && has(FEATURES.FLEET_MANAGEMENT__VEHICLE_DIARY__UPDATE));

  // Editing also needs a known pay and a status that is empty or O. The retry follows what blocks
  // most: first the entry itself, then the routes if the pay is unknown, then the main driver and
  // last the sub driver. Loading the sub driver does not make the screen busy, as the entry can be
  // sent without that name.
  return {
    ...{ form, roads, canAct, isPriced, change, save, update, decide },
    editable: canAct && isPriced && (!form.status || form.status === 'O'),
    isBusy:
      stored.isLoading || driver.isLoading || (!isPriced && roads.isLoading) || isUpdating || isDeciding || isCreating,
    retry: stored.error ? stored.askAgain : isPriced ? (driver.retry ?? subDriver.retry) : roads.reload,
  };
}

export type DiaryEntry = ReturnType<typeof useDiaryEntry>;

/**
 * A driver is missing when the server has answered without a usable name. A request that failed is
 * not such an answer, so it leads to a retry and not to the message.
 */
function useDriver(id?: Id) {
  const { data, hasNone, isLoading, retry } = useLoad(getDetailedDriverAPI, id ? [id] : undefined, {
    silent: true,
    asksOnReturn: false,
  });
  const label = userText(data?.data);
  const isMissing = (hasNone || !!data) && !label;

  useEffect(() => {
    if (isMissing) showErrorMessage('Không tìm thấy tài xế');
  }, [isMissing]);

  return { label, isLoading, retry };
}
