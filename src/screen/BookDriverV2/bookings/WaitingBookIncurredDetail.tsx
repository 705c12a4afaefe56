/*
 * Shows one booking and lets its raiser or a coordinator take the next step. The loaded draft and
 * the user decide the footer's actions and whether suitable trips are loaded and offered. Status
 * changes and the ways to another screen all run through onUpdate, which compares the draft on
 * screen with the stored booking before it goes on. A choice of trip is kept as an id and looked
 * up in the loaded list.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import {
  getTransportBookingsDrafsByID,
  updateTransportBookingsDrafsAPI,
  type BookingDraft,
} from '@/api/transport/bookingDrafts';
import { getTransportTripsOver30km, type TransportTripRecord } from '@/api/transport/trips';
import { listOf } from '@/components/data/listOf';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { ActionButton, navy } from '../shared/ActionButton';
import { noPosition, useShowOnMap } from '../shared/lastPosition';
import { Section, Line } from '../shared/Section';
import { WhyMissing } from '../shared/WhyMissing';
import { actionsOf, canPlan, continuationOf, releaseOf, standing } from './actions';
import { DraftFacts } from './DraftFacts';
import { DraftFooter, type Done, type NewStatus } from './DraftFooter';
import { SuitableTrip } from './DraftTrips';

/**
 * A step can be given as a function of the draft instead of a ready status, so that onUpdate works
 * out the change when it runs.
 */
type ChangeOf = typeof continuationOf | typeof releaseOf;

export default function WaitingBookIncurredDetail({ route }: ScreenProps<'WaitingBookIncurredDetail'>) {
  // The key mounts Booking anew for another id, so a trip chosen for one booking is not carried
  // over to the next.
  return <Booking key={route.params.id} id={route.params.id} />;
}

function Booking({ id }: { id: Id }) {
  const user = useUser('Driver');
  const loaded = useLoad(getTransportBookingsDrafsByID, [id]);
  const draft = loaded.data?.data;
  const plans = !!draft && canPlan(draft, user);
  const actions = draft ? actionsOf(draft, user) : [];

  // This is false unless the user can plan the booking, and the trips are then not asked for.
  const from_wh_id = plans && draft.from_wh_id;
  const trips = listOf(
    useLoad(getTransportTripsOver30km, from_wh_id ? [{ from_wh_id, idTrip: draft.transport_trip_id }] : undefined),
  );
  const [chosenId, setChosenId] = useState<Id>();
  // If a reload drops the chosen trip from the list, this becomes undefined and toSlot asks for a
  // choice again.
  const chosen = trips.items.find((trip) => trip.id === chosenId);

  const changes = useChange<BookingDraft>({
    read: async () => (await loaded.current())?.data,
    // A step is refused when the stored status or trip id differs from the draft's; other
    // differences do not stop it.
    restsOn: ({ booking_draft_status, trip }) => [booking_draft_status, trip?.id],
    rows: standing,
  });
  const [onUpdate, isUpdating] = useAction(async ({ leave }, asked: NewStatus | ChangeOf, done: Done = {}) => {
    if (!draft) return;
    // With continuationOf, a draft in "O" gives the status "C", one in "C" that has a trip gives
    // isChangeTrip, and one in "C" without a trip gives undefined.
    const change = typeof asked === 'function' ? asked(draft) : asked;
    // Even with nothing to store, the draft must be compared with the stored booking, or the user
    // could go on to plan one that has got a trip meanwhile. Hence the decide call with an empty
    // action.
    if (change) {
      await changes.change(updateTransportBookingsDrafsAPI, () => [id, change], draft);
      showSuccessMessage(done.text ?? 'Cập nhật thành công');
      done.onDone?.();
      loaded.reload();
    } else await changes.decide(draft, async () => undefined);
    // A refused or failed change throws before this line, so the user stays on this screen.
    if (done.next) leave(done.next);
  });
  const [showOnMap, isLocating] = useShowOnMap();
  // The id comes after the spread, so vehicle_id wins over an id within the vehicle.
  const showVehicle = ({ vehicle_id, vehicle }: TransportTripRecord) =>
    vehicle_id ? showOnMap({ ...vehicle, id: vehicle_id }) : showErrorMessage(noPosition);

  // These changes are stored before the next screen opens: a late one would undo the trip that is set there.
  function toSlot() {
    // Checked before onUpdate, so a press without a chosen trip changes nothing in the booking.
    if (!chosen) return showErrorMessage('Vui lòng chọn chuyến xe phù hợp');
    const next = () => navigate('DetailTripWaitingBookIncurred', { id, idTrip: chosen.id });
    void onUpdate(continuationOf, { next });
  }

  function toNewTrip() {
    // No trip has to be chosen here; the new one starts from the booking's details.
    const next = () => navigate('AddTripIncurred', { details: draft?.details, booking_draft_id: id });
    void onUpdate(releaseOf, { next });
  }

  return (
    <FormScreen
      title="Chi tiết báo tải"
      background={ColorPalette.background}
      busy={isUpdating || isLocating || (trips.isLoading && !trips.items.length)}
      footerBackground={navy}
      footer={
        actions.length > 0 && (
          <DraftFooter key={draft?.booking_draft_status} actions={actions} onStatus={onUpdate} onContinue={toSlot} />
        )
      }
    >
      <WhyMissing load={loaded} />
      {draft && (
        <DraftFacts draft={draft}>
          {plans && (
            <Line>
              <ActionButton title="Tạo chuyến xe" icon="plus" onPress={toNewTrip} />
            </Line>
          )}
        </DraftFacts>
      )}
      {plans && (
        <Section title="Danh sách chuyến phù hợp">
          {trips.items.map((trip) => (
            <SuitableTrip
              key={trip.id}
              trip={trip}
              isChosen={trip === chosen}
              onChoose={() => setChosenId(trip.id)}
              onLocate={() => showVehicle(trip)}
            />
          ))}
          {trips.retry && <NoAnswerView onRetry={trips.retry} />}
          {!trips.retry && !trips.items.length && (
            <EmptyListView title="Không có chuyến xe nào phù hợp" isLoading={trips.isLoading} />
          )}
        </Section>
      )}
    </FormScreen>
  );
}
