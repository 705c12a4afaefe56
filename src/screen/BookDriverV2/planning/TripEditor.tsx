/*
 * Holds the screen on which a regular or inner trip is planned or its stops are saved again. A
 * loaded trip or the driver's own prefill fills the draft; picking a route or start in the road
 * fields makes the schedule hook fetch the stops. Creating checks the form, takes the stops from
 * the schedule and sends both as one body. Updating ignores the draft and saves each stop of the
 * freshly read trip by itself.
 */
import { useRef } from 'react';

import type { Id } from '@/api/client/engine';
import { getTransportTripsByID } from '@/api/transport/trips';
import { updateTransportTripInner } from '@/api/transport/tripStops';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { RowContent } from '@/components/rows/RowContent';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import { useUser } from '@/store/users';
import { showFailure, showSuccessMessage } from '@/utils/messages';
import { numberWithCommas } from '@/utils/numbers';
import { ActionButton, navy } from '../shared/ActionButton';
import { Block, Section } from '../shared/Section';
import { CrewFields } from './CrewFields';
import { newInnerTrip, newTrip } from './records';
import { RoadFields } from './RoadFields';
import { RoadSchedule } from './RoadSchedule';
import { placeOf } from './schedule';
import { draftOf } from './tripDraft';
import { useDriverPrefill } from './useDriverPrefill';
import { useRoadStops } from './useRoadStops';
import { useTripDraft } from './useTripDraft';

type Props = { kind: 'regular' | 'inner'; id?: Id; isEdit?: boolean; isAll?: boolean };

/** Plans a trip along a route. Of a trip that exists only the stops are saved, so all else is locked. */
export function TripEditor({ kind, id, isEdit = false, isAll }: Props) {
  const user = useUser('Driver');
  // Counts as a driver only while a new trip is planned, since an id rules it out. This alone
  // turns on the prefill and locks the main driver.
  const isDriver = !id && Number(user?.user_type_id) === 1;
  const prefill = useDriverPrefill(isDriver ? user?.user_id : undefined);
  const loaded = useLoad(getTransportTripsByID, id ? [id] : undefined, { asksOnReturn: false });
  const trip = loaded.data?.data;

  // A loaded trip goes before the prefill. Until either has arrived the draft has no such start
  // values.
  const form = useTripDraft(
    kind,
    kind === 'inner' ? { isInner: true } : { isAll },
    trip ? draftOf(trip) : prefill.draft,
  );
  const schedule = useRoadStops(kind, trip?.details);

  // What fills a locked field has no list in which to ask for it again.
  const isGroupLocked = isDriver && kind === 'inner';
  // Collects whatever failed to load, with undefined for what did not. The groups are included
  // only when their field is locked; otherwise the user can ask again in the list itself.
  const retries = [loaded.retry, prefill.retry, isGroupLocked && form.groups.error ? form.groups.reload : undefined];

  const make = useMake(kind === 'inner' ? newInnerTrip : newTrip(!!isAll));
  const [create, isCreating] = useAction(async ({ leave }) => {
    // The schedule can be moved to a new start here. The form then counts as not ready, so the
    // user sees the new times before a second press sends them.
    if (!form.isReady(schedule.startAnew)) return;
    // The stops are settled before the body is built; if this rejects, no trip is made.
    const places = await schedule.toSend();
    const body = { ...form.toSend(), places };
    // Before a repeated attempt the vehicle is checked again, but the same body is sent, stops
    // included.
    await make([body], { renew: () => form.check.lookAgain().then(() => [body]) });
    showSuccessMessage('Tạo mới thành công');
    leave();
  });

  // Remembers which stops have been saved across renders and presses. If stop 2 of 3 fails, the
  // next press sends only stop 2. A ref suffices because nothing on screen depends on it.
  const saved = useRef(new Set<Id | undefined>());
  const [update, isUpdating] = useAction(async ({ leave }) => {
    // Without the trip there is nothing to save, so the press asks for it again instead.
    if (!trip) return void (id && loaded.reload());
    // As they are now: the vehicle may have reached some since.
    const stops = (await loaded.current())?.data.details?.map((stop) => placeOf(stop, kind)) ?? [];
    // One stop is sent after the other. A failure is shown and leaves the stop out of the set, and
    // the loop goes on with the next.
    for (const stop of stops.filter(({ id }) => !saved.current.has(id))) {
      await updateTransportTripInner(stop.id!, stop).then(() => saved.current.add(stop.id), showFailure);
    }
    // One unsaved stop is enough to keep the screen open, so that it can be tried again. A trip
    // without stops passes and counts as updated.
    if (stops.some(({ id }) => !saved.current.has(id))) return;
    showSuccessMessage('Cập nhật thành công');
    leave();
  });

  // The form and the stops are reset together, because stops left behind would belong to a route
  // no longer chosen.
  function onRefesh() {
    form.refresh();
    schedule.empty();
  }

  // A single retry button serves all failed loads: it calls every retry there is and skips the
  // empty places.
  return (
    <FormScreen
      title={isEdit ? 'Cập nhật chuyến xe' : 'Tạo chuyến xe'}
      background={ColorPalette.background}
      busy={loaded.isLoading || prefill.isLoading || form.check.isRunning || isCreating || isUpdating}
      footerBackground={navy}
      footer={
        <>
          {!isEdit && <ActionButton title="Làm mới" icon="autorenew" tone="quiet" onPress={onRefesh} />}
          <ActionButton title="Hoàn tất" icon="check-bold" onPress={isEdit ? update : create} />
        </>
      }
    >
      {retries.some(Boolean) && <NoAnswerView onRetry={() => retries.forEach((retry) => retry?.())} />}
      <Section title="Thông tin chuyến xe">
        <RoadFields form={form} editable={!isEdit} isGroupLocked={isGroupLocked} onPlan={schedule.getPlaces} />
        <CrewFields form={form} editable={!isEdit} isDriverLocked={isDriver} />
        <Block tint="#E8F7EE">
          <RowContent leftValue="Lương chuyến (VND):" rightValue={numberWithCommas(form.draft.routing_price || 0)} />
        </Block>
      </Section>
      <RoadSchedule schedule={schedule} showsDuration={kind === 'regular'} editable={!isEdit} />
    </FormScreen>
  );
}
