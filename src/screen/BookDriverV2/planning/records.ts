import { createTransportTripIncured, getTransportBookingsDrafsByID } from '@/api/transport/bookingDrafts';
import { createTransportTripByApp, createTransportTripInner, type TripDraft } from '@/api/transport/newTrips';
import { getTransportTrips, getTransportTripsByID, type TransportTripRecord } from '@/api/transport/trips';
import { recordKind } from '@/components/data/records/kinds';
import { isSameValue } from '@/components/data/records/sameValues';
import { dayText } from '@/utils/dateTexts';

/** No vehicle begins two trips at once. The stops do not tell: the service plans them, and others may add to them. */
const shown = (trip: TransportTripRecord) => ({
  routing_road_id: trip.routing_road_id,
  vehicle_id: trip.vehicle_id,
  romooc_id: trip.romooc_id,
  start_at: trip.start_at,
  main_user_id: trip.main_user_id,
  sub_user_id: trip.sub_user_id,
});

const tell = ({ transport_trip_code, vehicle, start_at }: TransportTripRecord) =>
  [transport_trip_code, vehicle?.license_plate_short, dayText(start_at, 'HH:mm DD/MM')].filter(Boolean).join(', ');

const tripOf = async (id: TransportTripRecord['id']) => (await getTransportTripsByID(id)).data;

/** The trips of a vehicle that start on a route at one time. The list does not tell their drivers' ids. */
const startingWith = (scope: { isInner: true } | { isAllTrip: boolean }) => async (draft: TripDraft) => {
  const { vehicle_id, routing_road_id, start_at } = draft;
  const { data } = await getTransportTrips({ ...scope, vehicle_id, routing_road_id, page: 1, limit: 10 });
  const alike = data?.data?.filter((trip) => isSameValue(trip.start_at, start_at)) ?? [];
  return Promise.all(alike.map(({ id }) => tripOf(id)));
};

const wish = ({ vehicle_id, routing_road_id }: TripDraft) => [vehicle_id, routing_road_id];
const marks = { newBy: 'list', shown, tell } as const;

export const newInnerTrip = recordKind(
  { name: 'innerTrip', subApp: 'Driver', make: createTransportTripInner, wish },
  startingWith({ isInner: true }),
  marks,
);

/** A lost trip is looked for in the list from which it was planned: that of all trips, or of the user's own. */
export const newTrip = (isAllTrip: boolean) =>
  recordKind(
    { name: 'trip', subApp: 'Driver', make: createTransportTripByApp, wish },
    startingWith({ isAllTrip }),
    marks,
  );

/** A booking has one trip at a time. */
export const newTripOfBooking = recordKind(
  {
    name: 'bookingTrip',
    subApp: 'Driver',
    make: createTransportTripIncured,
    about: ({ booking_draft_id }) => booking_draft_id,
  },
  async ({ booking_draft_id }) => {
    const { transport_trip_id } = (await getTransportBookingsDrafsByID(booking_draft_id)).data;
    return transport_trip_id ? [await tripOf(transport_trip_id)] : [];
  },
  { newBy: 'content', shown, tell },
);
