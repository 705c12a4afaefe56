import type { Fields, Id, Making } from '@/api/client/engine';
import { addExport, addExportNC, addExportV2, getExport } from '@/api/transport/tripCodes';
import { recordKind } from '@/components/data/records/kinds';
import { isSameId } from '@/utils/ids';
import type { Goods } from './useIntake';

type Lists = { export?: Goods[]; import?: Goods[]; listVd?: Goods[] };

/** The codes or bills that a request puts on a trip. */
export function goodsIn(args: unknown[]) {
  const lists = args.find((arg) => typeof arg === 'object') as Lists;
  return [...(lists.export ?? []), ...(lists.import ?? []), ...(lists.listVd ?? [])];
}

/** Goods travel once, and a list is stored as a whole: if its first code is on the trip, it has arrived. */
const loadedBy =
  <Args extends unknown[]>(name: string, make: Making<Args, Fields>, about: (...args: Args) => unknown) =>
  (idTrip?: Id) =>
    recordKind(
      { name, subApp: 'Driver', make, about },
      async (...args) => {
        const codes = goodsIn(args).map(({ export_code }) => export_code);
        const trip = (await getExport({ export_code: codes[0]! })).data?.data?.[0]?.trip_detail?.[0];
        return trip && isSameId(trip.id, idTrip) ? [{ codes }] : [];
      },
      { newBy: 'content', shown: () => ({}), keyOf: () => undefined, tell: ({ codes }) => codes.join(', ') },
    );

export const newCodes = loadedBy('tripCodes', addExport, (stopId) => stopId);
export const newFirstBills = loadedBy('firstStopBills', addExportNC, (stopId) => stopId);
export const newCustomerBills = loadedBy('customerBills', addExportV2, ({ transport_trip_id, delivery_type }) => [
  transport_trip_id,
  delivery_type,
]);
