/*
 * Places the stops of a booking among those of a running trip: the user drags the rows, sets hours
 * and saves. The booking is loaded first, and the trip is asked for only when the booking has
 * lines; `useArrangement` turns both into the rows on screen. On saving, the arrangement is laid
 * over the trip as it is handed in at that moment, as a change if the booking is already on this
 * trip and as a new assignment if not. A successful save leads back to the waiting bookings.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';

import {
  getTransportBookingsDrafsByID,
  updateTransportBookingsDrafsAPI,
  type AssignedStop,
  type BookingDraft,
} from '@/api/transport/bookingDrafts';
import { getTransportTripsByID, type TransportTripRecord, type TripStop } from '@/api/transport/trips';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { SortableRows } from '@/components/rows/SortableRows';
import { Screen } from '@/components/screen/Screen';
import type { Routes, ScreenProps } from '@/navigation/params';
import { leaveFor } from '@/navigation/ref';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { isSameId } from '@/utils/ids';
import { Refusal } from '@/utils/refusal';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { WhyMissing } from '../shared/WhyMissing';
import { refuseUnlessOpen, standing } from './actions';
import { keepsVisitedFirst } from './merge';
import { bookingOnTrip } from './records';
import { SlotCard } from './SlotCard';
import { routeOf, useArrangement } from './useArrangement';

type Arranged = { booking: BookingDraft; trip: TransportTripRecord };

/**
 * Stops A and B give "A, B". Both route rows of the comparison use it, once for all stops and once
 * for those with a check-in time.
 */
const namesOf = (stops?: TripStop[]) => stops?.map((stop) => stop.warehouse_name).join(', ');

/** Puts a booking on a trip that is under way. */
export default function DetailTripWaitingBookIncurred({ route }: ScreenProps<'DetailTripWaitingBookIncurred'>) {
  // The key holds both ids, so another booking or another trip starts with fresh state instead of
  // taking over the former arrangement.
  return <Slots key={`${route.params.id}/${route.params.idTrip}`} {...route.params} />;
}

function Slots({ id, idTrip }: Routes['DetailTripWaitingBookIncurred']) {
  const draft = useLoad(getTransportBookingsDrafsByID, [id], { asksOnReturn: false });
  const booking = draft.data?.data;
  const lines = booking?.details ?? [];
  // Both conditions are needed: a booking with status 'W' on a different trip still counts as new
  // to this one, and its lines are then offered as stops to place.
  const isOnTrip = booking?.booking_draft_status === 'W' && isSameId(booking.transport_trip_id, idTrip);
  // No arguments are given while there are no lines, so the trip waits for the booking.
  const trip = useLoad(getTransportTripsByID, lines.length ? [idTrip] : undefined, { asksOnReturn: false });

  // Once the booking is on the trip, its stops are among the trip's own.
  const { stops, stopsOf, arrange, changeHours } = useArrangement(idTrip, trip.data?.data, isOnTrip ? [] : lines);
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const [refusedDrops, setRefusedDrops] = useState(0); // the rows stay where they were dropped, unless drawn anew

  // An order that fails the check is not stored. Raising the count, say from 0 to 1, gives the
  // rows another key, and they are drawn again in the order that still holds.
  function drop(sorted: AssignedStop[]) {
    if (keepsVisitedFirst(sorted)) return arrange(sorted);
    showErrorMessage('Không được phép đổi vị trí trạm dừng đã vào trạm');
    setRefusedDrops(refusedDrops + 1);
  }

  // The booking's retry goes first, since the trip can't be asked for without its lines.
  const retry = draft.retry ?? trip.retry;

  /** All stops of the trip go back, with the loads that they have by then. */
  const changes = useChange<Arranged>({
    // Both are asked at the same time. If either is missing the result is falsy, so a pair is
    // never half filled.
    async read() {
      const [its, now] = await Promise.all([draft.current(), trip.current()]);
      return its && now && { booking: its.data, trip: now.data };
    },
    restsOn: ({ trip }) => routeOf(trip),
    rows: [
      ...standing.map(({ label, value }) => ({ label, value: ({ booking }: Arranged) => value(booking) })),
      { label: 'Lộ trình', value: ({ trip }) => namesOf(trip.details) },
      { label: 'Đã đến', value: ({ trip }) => namesOf(trip.details?.filter((stop) => stop.checkin_time)) },
    ],
  });
  const assign = useMake(bookingOnTrip);
  const [onFinish, isSaving] = useAction(async ({ leave }) => {
    // With nothing to save yet, the button loads what is missing, the booking before the trip.
    // Returning here also skips the success message.
    if (!booking || !lines.length) return void draft.reload();
    if (!trip.data) return void trip.reload();
    // The stops are computed from the trip passed in and not from the one on screen, so this has
    // to stay a function that is called with the latest pair.
    const bodyFor = (now: Arranged) =>
      ({ transport_trip_id: idTrip, tripDetails: stopsOf(now.trip), booking_draft_status: 'W' }) as const;
    // What the user had in view when pressing the button. It goes along in both cases below.
    const shown = { booking, trip: trip.data.data };
    const saving = isOnTrip
      ? changes.change(updateTransportBookingsDrafsAPI, (now) => [id, bodyFor(now)], shown)
      : changes.make(assign, shown, (now) => {
          // Stands before the body is built, on the booking as handed in and not as shown, so that
          // a refusal leaves nothing to send.
          refuseUnlessOpen(now.booking);
          return [id, bodyFor(now)];
        });
    // Only a refusal reloads both records, and that is awaited first. The error is thrown on in
    // every case, which keeps the success message and the leaving below from running.
    await saving.catch(async (error: unknown) => {
      if (error instanceof Refusal) await Promise.all([draft.reload(), trip.reload()]); // it may be there by now
      throw error;
    });
    showSuccessMessage('Cập nhật thành công');
    leave(() => leaveFor('WaitingBookIncurred'));
  });

  return (
    <Screen
      title="Hành trình chuyến xe"
      busy={draft.isLoading || trip.isLoading || isSaving}
      footerBackground={navy}
      footer={<ActionButton title="Hoàn tất" icon="check-bold" onPress={onFinish} />}
    >
      <Animated.ScrollView ref={scroller} tabIndex={0} contentContainerStyle={styles.page}>
        <CardHead title="Danh sách trạm dừng" />
        {retry ? <NoAnswerView onRetry={retry} /> : <WhyMissing load={draft.error ? draft : trip} />}
        <SortableRows
          key={refusedDrops}
          rows={stops}
          idOf={(stop) => stop.seq_no}
          hasHandles
          scroller={scroller}
          onSort={drop}
          renderRow={(stop) => (
            <SlotCard stop={stop} onChange={(one, hours) => changeHours(one.booking_draft_details_id, hours)} />
          )}
        />
      </Animated.ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { gap: 5, padding: 15 } });
