import {
  assignTransportBookingDraf,
  createTransportBookIncurredAPI,
  getTransportBookingsDrafsByID,
  getTransportIncurred,
  type AssignedStop,
  type BookingDraftPlace,
} from '@/api/transport/bookingDrafts';
import { getTransportTripsByID } from '@/api/transport/trips';
import { recordKind } from '@/components/data/records/kinds';
import { isSameValue } from '@/components/data/records/sameValues';
import { amountOf } from '@/utils/numbers';

const placeOf = (place: BookingDraftPlace) => ({
  to_wh_id: place.to_wh_id || undefined,
  to_wh_name: place.to_wh_name,
  address: place.address,
  expected_at: place.expected_at,
  expected_km: place.expected_km,
  weight_pickup: place.weight_pickup,
  weight_ship: place.weight_ship,
});

/** A booking outside the plan. The list tells its kilograms, but no stops. */
export const newBooking = recordKind(
  { name: 'booking', subApp: 'Driver', make: createTransportBookIncurredAPI },
  async ({ detailData }) => {
    const total = (field: 'weight_pickup' | 'weight_ship') => detailData.reduce((sum, place) => sum + place[field], 0);
    const { data } = await getTransportIncurred({ page: 1, limit: 10 });
    const alike = data?.data?.filter(
      (draft) =>
        (amountOf(draft.total_weight_pickup) || 0) === total('weight_pickup') &&
        (amountOf(draft.total_weight_ship) || 0) === total('weight_ship'),
    );
    return Promise.all((alike ?? []).map(async ({ id }) => (await getTransportBookingsDrafsByID(id)).data));
  },
  {
    newBy: ({ createdAt }) => createdAt,
    shown({ from_wh_id, details = [] }, { detailData }) {
      // Their order is the service's own.
      const isWhole =
        details.length === detailData.length &&
        detailData.every((place) => details.some((one) => isSameValue(placeOf(one), place)));
      return { from_wh_id, detailData: isWhole ? detailData : details };
    },
    tell: ({ booking_draft_code, total_weight_pickup, warehouses }) =>
      [booking_draft_code, warehouses?.warehouse_name, `${amountOf(total_weight_pickup) || 0} kg`]
        .filter(Boolean)
        .join(', '),
  },
);

/** The warehouses in their order. An address has none. */
const wayOf = (stops: Pick<AssignedStop, 'warehouse_id'>[]) =>
  stops.map(({ warehouse_id }) => Number(warehouse_id) || 0).join();

/** The place of a booking on a trip that is under way. */
export const bookingOnTrip = recordKind(
  { name: 'bookingOnTrip', subApp: 'Driver', make: assignTransportBookingDraf, about: (id) => id },
  async (id) => {
    const { booking_draft_status, booking_draft_code, transport_trip_id } = (await getTransportBookingsDrafsByID(id))
      .data;
    if (booking_draft_status !== 'W' || !transport_trip_id) return [];
    const { details = [], transport_trip_code } = (await getTransportTripsByID(transport_trip_id)).data;
    const stops = [...details].sort((one, other) => one.seq_no - other.seq_no);
    return [{ id, booking_draft_status, booking_draft_code, transport_trip_id, transport_trip_code, stops }];
  },
  {
    newBy: 'content',
    shown: ({ booking_draft_status, transport_trip_id, stops }, _, sent) => ({
      booking_draft_status,
      transport_trip_id,
      tripDetails: 'tripDetails' in sent && wayOf(stops) === wayOf(sent.tripDetails) ? sent.tripDetails : stops,
    }),
    tell: ({ booking_draft_code, transport_trip_code }) => `${booking_draft_code}, ${transport_trip_code}`,
  },
);
