/*
 * Describes two writes about bookings so that their result can be found again in what the service
 * has stored. Each kind names the call that writes, a lookup that fetches candidates, and
 * functions that pick the fields to compare and put the record into words. A new booking has no id
 * to ask for, so its candidates come from the list; a booking put on a trip is read by its own id.
 */
import {
  assignTransportBookingDraf,
  createTransportBookIncurredAPI,
  getTransportBookingsDrafsByID,
  getTransportIncurred,
  type BookingDraftPlace,
} from '@/api/transport/bookingDrafts';
import { recordKind } from '@/components/data/records/kinds';
import { asSent } from '@/components/data/records/sameValues';
import { amountOf } from '@/utils/numbers';

/**
 * Cuts a stored stop down to these fields, so that whatever else the service returns with it stays
 * out of the comparison.
 */
const placeOf = (place: BookingDraftPlace) => ({
  to_wh_id: place.to_wh_id,
  to_wh_name: place.to_wh_name,
  address: place.address,
  expected_at: place.expected_at,
  expected_km: place.expected_km,
  weight_pickup: place.weight_pickup,
  weight_ship: place.weight_ship,
});

/** A booking outside the plan. The list tells its kilograms, but no stops. */
export const newBooking = recordKind(
  {
    name: 'booking',
    subApp: 'Driver',
    make: createTransportBookIncurredAPI,
    wish: ({ from_wh_id, detailData }) => [from_wh_id, detailData.map(({ to_wh_id }) => to_wh_id)],
  },
  async ({ detailData }) => {
    const total = (field: 'weight_pickup' | 'weight_ship') => detailData.reduce((sum, place) => sum + place[field], 0);
    const { data } = await getTransportIncurred({ page: 1, limit: 50 });
    // Totals narrow the list before any details are fetched: stops of 250 and 100 to pick up match
    // only a draft of 350. A missing total counts as 0.
    const alike = data?.data?.filter(
      (draft) =>
        (amountOf(draft.total_weight_pickup) || 0) === total('weight_pickup') &&
        (amountOf(draft.total_weight_ship) || 0) === total('weight_ship'),
    );
    // Without a list the result is empty. One failing detail request fails the whole lookup.
    return Promise.all((alike ?? []).map(async ({ id }) => (await getTransportBookingsDrafsByID(id)).data));
  },
  {
    newBy: ({ createdAt }) => createdAt,
    shown: ({ from_wh_id, details = [] }, { detailData }) => ({
      from_wh_id,
      detailData: asSent(details.map(placeOf), detailData),
    }),
    tell: ({ booking_draft_code, total_weight_pickup, warehouses }) =>
      [booking_draft_code, warehouses?.warehouse_name, `${amountOf(total_weight_pickup) || 0} kg`]
        .filter(Boolean)
        .join(', '),
  },
);

/** The place of a booking on a trip that is under way, where others may have changed its stops since. */
export const bookingOnTrip = recordKind(
  { name: 'bookingOnTrip', subApp: 'Driver', make: assignTransportBookingDraf, about: (id) => id },
  async (id) => [(await getTransportBookingsDrafsByID(id)).data],
  {
    newBy: 'content',
    shown: ({ booking_draft_status, transport_trip_id }) => ({ booking_draft_status, transport_trip_id }),
    tell: ({ booking_draft_code, trip }) => [booking_draft_code, trip?.transport_trip_code].filter(Boolean).join(', '),
  },
);
