/*
 * Answers the codes under which goods travel on a trip: looking one up, finding the trips that
 * carry it, and attaching it to a stop. Codes are not kept in a list of their own but worked out
 * by `codeAt` from the stop id and a digit; only attached codes are stored, in the `exports` of a
 * stop. Changes pass through `load`, which checks the trip and the codes first and only then calls
 * the function that updates or inserts the stop. The trips are shared and changed in place, and
 * the loaded stops of the seeded trips get their codes before any request is answered.
 */
import type { Id } from '../../src/api/client/engine';
import {
  addExport,
  addExportNC,
  addExportV2,
  getExport,
  GetExportCode,
  type TripBill,
  type TripExportRecord,
} from '../../src/api/transport/tripCodes';
import type { TripStop } from '../../src/api/transport/trips';
import { createIncurredTripInnerAfterWh, updateTransportTripInner } from '../../src/api/transport/tripStops';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { withTimeTexts } from './newTrips';
import { byId, isSame, refuse, rowsOf } from './replies';
import { insertStop } from './running';
import type { Trip } from './trips';

const done = { success: true };
/**
 * Counts whatever is not a number as zero and rounds to three decimals, so repeated additions
 * gather no floating point tails: 102.9, undefined and 200.8 give 303.7.
 */
const sum = (...amounts: unknown[]) => +amounts.reduce<number>((all, one) => all + (Number(one) || 0), 0).toFixed(3);

/**
 * Every stop has codes waiting: 80, the id of the stop and one digit, as in 801011. With 1 goods go to the last stop,
 * with 2 to the next, with 3 back to a customer; 4 comes in, and 5 is too heavy for any vehicle.
 */
function codeAt(trip: Trip, stop: TripStop, digit: number): TripExportRecord | undefined {
  // `indexOf` compares by identity, so the stop must be the very object from the trip. After the
  // last stop there is no next one, and the destination of digit 2 stays empty.
  const [next, last] = [trip.details[trip.details.indexOf(stop) + 1], trip.details.at(-1)];
  const kinds: [type: string, name: string, kg: number, to?: TripStop][] = [
    ['WEW', 'Xuất kho tới kho', 250, last],
    ['WEW', 'Xuất kho tới kho', 102.9, last],
    ['WEW', 'Xuất kho tới kho', 200.8, next],
    ['WEG', 'Xuất kho trả hàng', 35.5],
    ['WIW', 'Nhập kho', 80, stop],
    ['WEW', 'Xuất kho tới kho', 40_000, last],
  ];
  // A digit above 5, or NaN, has no entry and gives no code.
  if (!kinds[digit]) return;
  const [operation_type_code, operation_type_name, total_weight, to] = kinds[digit];
  return {
    export_code: Number(`80${stop.id}${digit}`),
    operation_type_code,
    operation_type_name,
    from_wh_code: stop.warehouses?.warehouse_code,
    to_wh_code: to?.warehouses?.warehouse_code ?? '',
    to_wh_name: to?.warehouse_name,
    to_wh_id: to?.warehouse_id,
    romooc_id: trip.romooc_id,
    total_weight,
    total_dimension_weight: Math.round(total_weight * 1.1),
    total_bill: Math.ceil(total_weight / 12),
  };
}

/**
 * Creates `exports` on first use. The code doubles as the id of the attached record, and the
 * number of packages is taken from the number of bills.
 */
const attach = (stop: TripStop, codes: TripExportRecord[]) =>
  (stop.exports ??= []).push(
    ...codes.map((code) => ({
      ...code,
      id: code.export_code,
      id_erp_exported: code.export_code,
      total_package: Number(code.total_bill),
    })),
  );

/**
 * Bills become the same kind of record as codes, so `load` can check and attach both in one way.
 */
const asCodes = (bills: TripBill[]): TripExportRecord[] =>
  bills.map(({ export_code = '', total_weight, total_bill, warehouse_to_name: to_wh_name }) => ({
    export_code,
    export_type: 4,
    total_weight,
    total_bill,
    to_wh_name,
  }));

export function answerCodes({ answer }: Answers, { trips }: Fleet) {
  // What has been loaded so far travels under the code with the digit 0.
  for (const trip of trips) {
    // The weight that the stop already holds replaces the fixed 250 of digit 0, so the code and
    // the stop agree.
    for (const stop of trip.details.filter((one) => one.export_total_weight)) {
      attach(stop, [{ ...codeAt(trip, stop, 0)!, export_type: 1, total_weight: stop.export_total_weight }]);
    }
  }

  // Finds a trip by the id of one of its stops, which therefore has to be unique across trips.
  const tripOf = (stopId: Id) => trips.find(({ details }) => byId(details, stopId));
  const tripsWith = (code?: Id) =>
    trips.filter(({ details }) => details.some((stop) => stop.exports?.some((one) => isSame(one.export_code, code))));

  /** Refuses codes that travel already, so that a list that is sent again counts once. */
  function load(trip: Trip | undefined, codes: TripExportRecord[], stopOf: (trip: Trip) => TripStop) {
    // Both checks come before `stopOf`, because that call already changes weights or inserts a
    // stop. With an empty list the second check cannot refuse, and nothing is attached.
    if (!trip) return refuse('Không tìm thấy chuyến xe');
    const twice = codes.find((code) => tripsWith(code.export_code).length > 0);
    if (twice) return refuse(`Mã ${twice.export_code} đã được gắn vào chuyến xe`);
    attach(stopOf(trip), codes);
    return done;
  }

  // Adds to the weight already on the stop and returns that stop, which `load` needs for attaching
  // the codes.
  function takeOn(trip: Trip, id: Id, weight: number) {
    const stop = byId(trip.details, id)!;
    return Object.assign(stop, { export_total_weight: sum(stop.export_total_weight, weight) });
  }

  answer(GetExportCode, ({ export_code }) => {
    // The first group is greedy but must leave one digit for the second: 801011 splits into stop
    // 101 and digit 1.
    const [, stopId = '', digit] = /^80(\d+)(\d)$/.exec(String(export_code)) ?? [];
    const trip = tripOf(stopId);
    const code = trip && codeAt(trip, byId(trip.details, stopId)!, Number(digit));
    return code ? { success: true, data: [code] as [TripExportRecord] } : refuse('Không tìm thấy dữ liệu');
  });

  answer(getExport, ({ export_code }) =>
    rowsOf(
      tripsWith(export_code).map(({ id, transport_trip_code }) => ({ trip_detail: [{ id, transport_trip_code }] })),
    ),
  );

  answer(addExport, (body, id) =>
    load(tripOf(id), [...body.export, ...(body.import ?? [])], (trip) => {
      // What is loaded here is also added to the stops that will receive it. The codes themselves,
      // exports and imports alike, are attached to the loading stop.
      for (const delivery of body.WhDeliver) {
        const stop = byId(trip.details, delivery.id)!;
        for (const key of ['import_total_weight', 'import_total_bill', 'imp_total_dimension_weight'] as const) {
          stop[key] = sum(stop[key], delivery[key]);
        }
      }
      return takeOn(trip, id, body.export_total_weight);
    }),
  );

  answer(addExportNC, (body, id) =>
    load(tripOf(id), asCodes(body.listVd), (trip) => takeOn(trip, id, body.export_total_weight)),
  );

  // The new stop goes after the last one reached and takes its name and address from the first
  // bill, so the list must hold at least one. The weight counts as export for delivery type 2 and
  // as import otherwise.
  answer(addExportV2, ({ transport_trip_id, listVd, delivery_type, export_total_weight: weight }) =>
    load(byId(trips, transport_trip_id), asCodes(listVd), (trip) =>
      insertStop(
        trip,
        {
          warehouse_id: 0,
          warehouse_name: listVd[0]!.warehouse_name,
          customer_address: listVd[0]!.address_bill,
          seq_no_after: trip.details.findLast((stop) => stop.checkin_time)?.seq_no,
        },
        { delivery_type, [delivery_type === 2 ? 'export_total_weight' : 'import_total_weight']: weight },
      ),
    ),
  );

  answer(createIncurredTripInnerAfterWh, (stop) =>
    load(byId(trips, stop.transport_trip_id), [], (trip) => insertStop(trip, stop, { delivery_type: 1 })),
  );

  // Passes no codes and uses `load` just for its refusal when the trip is unknown.
  answer(updateTransportTripInner, (changes, id) =>
    load(tripOf(id), [], (trip) => Object.assign(byId(trip.details, id)!, withTimeTexts(changes))),
  );
}
