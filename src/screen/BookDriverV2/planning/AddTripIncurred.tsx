/*
 * Shows the form that turns the stops of a booking into a trip of its own, and sends it. The stops
 * come in with the route, get times from the present moment and then live in local state, where
 * they can be sorted, retimed, added to and removed; the rest of the trip lives in the shared trip
 * draft. On finishing, the form must be ready first, then the booking is loaded, and the trip is
 * made against the booking as it stands at that moment. The body joins the draft with the
 * booking's id and the stops on screen.
 */
import { useState } from 'react';

import {
  getTransportBookingsDrafsByID,
  type BookingDraft,
  type BookingDraftPlace,
  type PlaceOfDraft,
} from '@/api/transport/bookingDrafts';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { PressableTextField } from '@/components/fields/PressableTextField';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { Routes, ScreenProps } from '@/navigation/params';
import { localize } from '@/utils/localize';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { refuseUnlessOpen, standing } from '../bookings/actions';
import { areaOf } from '../bookings/draftTexts';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardButton } from '../shared/CardButton';
import { CardHead } from '../shared/CardHead';
import { amountText, warehouseLabel } from '../shared/loads';
import { useOrgs } from '../shared/masterData';
import { Block, Section } from '../shared/Section';
import { SortStops } from '../shared/SortStops';
import { AddPlaceSheet, StopTimeFields } from './AddPlaceSheet';
import { CrewFields } from './CrewFields';
import { newTripOfBooking } from './records';
import { RoadFields } from './RoadFields';
import { lastStopStays, passedAfter, passingAt, withoutStop } from './schedule';
import type { Draft } from './tripDraft';
import { useTripDraft } from './useTripDraft';

/** Makes a trip of its own for an incurred booking. */
export default function AddTripIncurred({ route: { params } }: ScreenProps<'AddTripIncurred'>) {
  // The stops are copied into state once per mount, so another booking needs another key; without
  // it the form would keep the stops of the booking before.
  return <TripOfBooking key={params.booking_draft_id} {...params} />;
}

function TripOfBooking({ details = [], booking_draft_id }: Routes['AddTripIncurred']) {
  useOrgs({ isAll: true });
  const form = useTripDraft('incurred', { isAll: true });
  // The initializer runs on the first render only. Later renders keep what the user has done to
  // the stops, even if the route's details are a new array.
  const [places, setPlaces] = useState(() => placesOf(details, new Date()));
  const [isAdding, setAdding] = useState(false);

  // Given to isReady as the way to move the stops to the draft's start. It maps the stops now on
  // screen, so added ones stay in and removed ones stay out.
  const startAnew = ({ start_date }: Draft) =>
    setPlaces(places.map((place) => passedAfter(new Date(start_date!), place)));

  const booking = useLoad(getTransportBookingsDrafsByID, [booking_draft_id], { silent: true, asksOnReturn: false });
  const changes = useChange<BookingDraft>({
    // Booking and vehicle are read side by side, but only the booking is returned. The second look
    // is still awaited, so if it rejects, the whole read does.
    read: async () => (await Promise.all([booking.current(), form.check.lookAgain()]))[0]?.data,
    rows: standing,
  });
  const make = useMake(newTripOfBooking);
  const [onFinish, isSaving] = useAction(async ({ leave }) => {
    // Nothing is loaded or sent for a form that is not ready; the user stays on the screen.
    if (!form.isReady(startAnew)) return;
    const shown = await booking.ensure();
    // The callback gets the booking as it is now, which may differ from the one shown, and tests
    // that before it builds the body.
    await changes.make(make, shown!.data, (now) => {
      refuseUnlessOpen(now);
      return [{ ...form.toSend(), booking_draft_id, places }];
    });
    // Reached only when making the trip has not thrown, so a refused trip leaves the form open and
    // filled.
    showSuccessMessage('Tạo mới thành công');
    leave();
  });

  // The last stop cannot go: with two stops one is removed, with one stop only the message
  // appears.
  const deleteStation = (place: PlaceOfDraft) =>
    places.length > 1 ? setPlaces(withoutStop(places, place, 'incurred')) : showErrorMessage(lastStopStays);

  const sorting = (
    <SortStops
      stops={places}
      nameOf={(place) => place.warehouse_name}
      timeOf={(place) => place.checkin_expected ?? 0}
      onSort={setPlaces}
    />
  );

  // Stops are matched by object identity: changing the times replaces one object and leaves the
  // others as they are. An added stop goes to the end, so after three stops it gets number 4. Only
  // stops without a booking line's id have a remove button.
  return (
    <FormScreen
      title="Tạo chuyến xe"
      background={ColorPalette.background}
      busy={form.check.isRunning || isSaving}
      footerBackground={navy}
      footer={
        <>
          <ActionButton title="Thêm điểm" icon="plus" tone="quiet" onPress={() => setAdding(true)} />
          <ActionButton title="Hoàn tất" icon="check-bold" onPress={onFinish} />
        </>
      }
    >
      <Section title="Thông tin chuyến xe">
        <PressableTextField
          label="Chi nhánh"
          value={form.draft.org_name}
          editable={false}
          isError={form.showsErrors && !form.draft.org_name}
          textError={localize('khongduocdetrong')}
        />
        <RoadFields form={form} />
        <CrewFields form={form} />
      </Section>
      <Section title="Lịch trình" right={sorting}>
        {places.map((place, index) => (
          <Block key={index}>
            <CardHead title={warehouseLabel(place.warehouses) || place.address || ''}>
              {!place.booking_draft_detail_id && (
                <CardButton kind="remove" of={place.warehouse_name} onPress={() => deleteStation(place)} />
              )}
            </CardHead>
            {!!place.province && <Text>{areaOf(place)}</Text>}
            <StopTimeFields
              times={place}
              onChange={(times) => setPlaces(places.map((one) => (one === place ? { ...one, ...times } : one)))}
            />
            <InfoRows item={place} rows={weights} />
          </Block>
        ))}
      </Section>
      <AddPlaceSheet
        visible={isAdding}
        onAdd={(place) => setPlaces([...places, { ...place, seq_no: places.length + 1 }])}
        onClose={() => setAdding(false)}
      />
    </FormScreen>
  );
}

const weights: InfoRow<PlaceOfDraft>[] = [
  { label: 'Số kg nhận:', value: (place) => amountText(place.receive_amt) },
  { label: 'Số kg trả:', value: (place) => amountText(place.deliver_amt) },
];

/**
 * Turns the booking's lines into stops. A line without a number takes its position, so the third
 * becomes 3, while a number of 0 is kept because only null and undefined fall back. All lines
 * share one moment, passed in by the caller. The line's id marks a stop as the booking's own,
 * which keeps it from being removed.
 */
const placesOf = (lines: BookingDraftPlace[], now: Date) =>
  lines.map((line, index): PlaceOfDraft => ({
    booking_draft_detail_id: line.id,
    warehouses: line.warehouses,
    address: line.address,
    warehouse_id: line.to_wh_id || 0,
    warehouse_name: line.to_wh_name,
    seq_no: line.sequen_no ?? index + 1,
    receive_amt: line.weight_pickup,
    deliver_amt: line.weight_ship,
    ...passingAt(now),
    province: line.province,
    district: line.district,
    ward: line.ward,
  }));
