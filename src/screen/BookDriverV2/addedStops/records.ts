/*
 * Defines three kinds of added stop, which differ in their name and in the call that creates them.
 * `addedBy` gives them the rest in common: the trip they belong to, a fresh reading of that trip's
 * stops, and the ways to name a stop and tell that it is over.
 */
import type { Fields, Making } from '@/api/client/engine';
import { getTransportTripsByID } from '@/api/transport/trips';
import {
  createIncurredTripInner,
  createIncurredTripInnerAfterWh,
  createIncurredTripInnerV2,
  type AddedStop,
} from '@/api/transport/tripStops';
import { recordKind } from '@/components/data/records/kinds';
import { given } from '../shared/given';

/**
 * Kilometres and customer fields are not among these names.
 */
const shown = given(
  ...['warehouse_id', 'warehouse_name', 'delivery_type', 'checkin_expected', 'checkout_expected'],
  ...['receive_amt', 'deliver_amt'],
);

/** A stop that is added to a trip under way. */
export const addedBy = <Stop extends AddedStop>(name: string, make: Making<[Stop], Fields>) =>
  recordKind(
    { name, subApp: 'Driver', make, about: ({ transport_trip_id }) => transport_trip_id },
    async ({ transport_trip_id }) => (await getTransportTripsByID(transport_trip_id)).data.details,
    {
      newBy: 'list',
      shown,
      tell: ({ warehouse_name }) => warehouse_name ?? '',
      // A stop that has been left is over, so a repeated save adds a new one instead of settling
      // for it.
      isOver: ({ checkout_time }) => !!checkout_time,
    },
  );

export const newRegularStop = addedBy('regularStop', createIncurredTripInner);
export const newInnerStop = addedBy('innerStop', createIncurredTripInnerV2);
export const newUnloadingStop = addedBy('unloadingStop', createIncurredTripInnerAfterWh);
