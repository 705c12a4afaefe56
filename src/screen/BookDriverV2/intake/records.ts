import type { Fields, Id, Making } from '@/api/client/engine';
import { addExport, addExportNC, addExportV2, getExport } from '@/api/transport/tripCodes';
import { recordKind } from '@/components/data/records/kinds';
import { isSameId } from '@/utils/ids';
import { noneIfRefused } from '@/utils/refusal';
import type { Goods } from './useIntake';

type Lists = { export?: Goods[]; import?: Goods[]; listVd?: Goods[] };

/** The codes or bills that a request puts on a trip. */
export function goodsIn(args: unknown[]) {
  const lists = args.find((arg) => typeof arg === 'object') as Lists;
  return [...(lists.export ?? []), ...(lists.import ?? []), ...(lists.listVd ?? [])];
}

/** Goods travel once. A list has arrived if all of it is on the trip: somebody else may have taken some of it along. */
const loadedBy =
  <Args extends unknown[]>(name: string, make: Making<Args, Fields>, about: (...args: Args) => unknown) =>
  (idTrip?: Id) =>
    recordKind(
      { name, subApp: 'Driver', make, about },
      async (...args) => {
        const codes = goodsIn(args).map(({ export_code }) => export_code);
        const found = await Promise.all(codes.map((export_code) => getExport({ export_code }).catch(noneIfRefused)));
        const isOnTrip = found.every((one) => isSameId(one?.data?.data?.[0]?.trip_detail?.[0]?.id, idTrip));
        return isOnTrip ? [{ codes }] : [];
      },
      {
        newBy: 'content',
        shown: () => ({}),
        keyOf: () => undefined,
        tell: ({ codes }) => codes.join(', '),
        advice: 'Nhấn lại nếu muốn gửi thêm.',
      },
    );

export const newCodes = loadedBy('tripCodes', addExport, (stopId) => stopId);
export const newFirstBills = loadedBy('firstStopBills', addExportNC, (stopId) => stopId);
export const newCustomerBills = loadedBy('customerBills', addExportV2, ({ transport_trip_id, delivery_type }) => [
  transport_trip_id,
  delivery_type,
]);
