/*
 * Works out what each vehicle is doing now and answers the status board, the vehicle pickers and
 * the dashboard counts from that. Nothing here is stored: withWork joins a vehicle with its trip
 * and derives one state, and fleet() repeats this for the whole fleet on each request, so changes
 * to trips or vehicles show up in the next reply. The handlers then filter and count those derived
 * rows, with inStatus as the shared link between a numeric status and the states behind it.
 */
import {
  getdsbHookStatus,
  getOrgByHook,
  getVehicleByHook,
  getVehicleGroupHook,
  getVehicleStatus,
  getVehicleTypeHook,
} from '../../src/api/transport/fleetStatus';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { orgs, vehicleGroups, vehicleTypes } from './masterData';
import { fits, inDays, isSame, rowsOf } from './replies';
import { isUnderWay } from './trips';
import type { Vehicle } from './vehicles';
import { tripOf } from './whereabouts';

const states = {
  free: { status_vehicle_name: 'Chưa có chuyến', status_vehicle_color: '#808A94' },
  waiting: { status_vehicle_name: 'Đã có chuyến', status_vehicle_color: '#B45309' },
  driving: { status_vehicle_name: 'Đang vận chuyển', status_vehicle_color: '#1D63D1' },
  unloading: { status_vehicle_name: 'Đang xử lý hàng', status_vehicle_color: '#0F766E' },
  repair: { status_vehicle_name: 'Đang sửa chữa', status_vehicle_color: '#C62828' },
};

type State = keyof typeof states;

/** What each `status_active` selects; 0 selects all. */
const selected: Record<number, State[]> = {
  1: ['free'],
  2: ['waiting', 'driving', 'unloading'],
  3: ['repair'],
  4: ['unloading'],
  5: ['driving'],
};

/** A trip that has ended within a day is being unloaded. A vehicle that is out of service is at the garage. */
function withWork(data: Fleet, vehicle: Vehicle) {
  // The test is on start_at, compared as text with the moment one day ago. A finished trip without
  // a start_at can't match.
  const ended = data.trips.find(
    (one) => one.status === 'F' && isSame(one.vehicle_id, vehicle.id) && (one.start_at ?? '') > inDays(-1),
  );
  // A trip from tripOf wins over a finished one, so a vehicle already on its next trip isn't shown
  // as unloading.
  const trip = tripOf(data, vehicle.id) ?? ended;
  // Being out of service counts just for a vehicle without a trip. With status D and a running
  // trip it still shows the trip's state.
  const idle = vehicle.status === 'D' ? 'repair' : 'free';
  // The missing trip has to be ruled out first: with neither a trip nor an ended one, both sides
  // of `trip === ended` are undefined and the vehicle would pass as unloading.
  const state: State = !trip ? idle : trip === ended ? 'unloading' : trip.status === 'A' ? 'driving' : 'waiting';
  // The made-up progress depends on the id alone, so it stays the same between requests. Vehicle 3
  // gets 20 + 3 * 10 = 50 percent, that is 100 bills done and 100 left of 200; the range is 20 to
  // 80 percent.
  const billdone = 20 + (Number(vehicle.id) % 7) * 10;

  return {
    ...vehicle,
    ...states[state],
    state,
    trips: trip ? [{ ...trip, current_dimension_weight: Number(vehicle.weight) - Number(trip.free_weight) }] : [],
    percen:
      state === 'unloading' ? { percentage: billdone, billdone: billdone * 2, billno: 200 - billdone * 2 } : undefined,
  };
}

/**
 * A status without an entry in `selected`, such as 0 or undefined, gives undefined and falls
 * through to true, so all rows stay. A listed status gives a real false for other states, which
 * `??` leaves alone.
 */
const inStatus = <Row extends { state: State }>(rows: Row[], status: number) =>
  rows.filter(({ state }) => selected[status]?.includes(state) ?? true);

export function answerFleetStatus({ answer }: Answers, data: Fleet) {
  const fleet = () => data.vehicles.map((vehicle) => withWork(data, vehicle));

  answer(getOrgByHook, () => ({ success: true, data: orgs }));
  answer(getVehicleGroupHook, () => rowsOf(vehicleGroups));
  answer(getVehicleTypeHook, ({ vehicle_group_id }) =>
    rowsOf(vehicleTypes.filter((type) => fits(type.vehicle_group_id, vehicle_group_id))),
  );
  // Trips are blanked because this reply lists vehicles with their state and nothing of their
  // load.
  answer(getVehicleByHook, () => rowsOf(fleet().map((one) => ({ ...one, trips: undefined }))));

  answer(getVehicleStatus, (query) => {
    const rows = fleet().filter((one) =>
      (['org_code', 'group_id', 'type_id'] as const).every((key) => fits(one[key], query[key])),
    );
    // Counts come from rows narrowed by organisation, group and type but not yet by status, so the
    // totals hold still while the user switches status. They overlap: total_trip includes the
    // vehicles of total_processing and total_being_transported.
    const count = (status: number) => inStatus(rows, status).length;
    return rowsOf(inStatus(rows, query.status_active), query, {
      total_not_trip: count(1),
      total_trip: count(2),
      total_maintenances: count(3),
      total_processing: count(4),
      total_being_transported: count(5),
    });
  });

  answer(getdsbHookStatus, () => {
    const rows = fleet();
    const ofGroup = (id: number) => rows.filter(({ group_id }) => isSame(group_id, id)).length;
    const trips = (kind: string) =>
      data.trips.filter((trip) => isUnderWay(trip) && trip.routing_group?.routing_type === kind).length;
    // Here vehicle_not_trip also takes in waiting vehicles, whereas total_not_trip above counts
    // free ones alone. The two figures may differ for the same fleet.
    return {
      success: true,
      data: {
        vehicle_mes: ofGroup(1),
        vehicle_cont: ofGroup(2),
        vehicle_other: ofGroup(3),
        vehicle_not_trip: rows.filter(({ state }) => state === 'free' || state === 'waiting').length,
        vehicle_maintenances: inStatus(rows, 3).length,
        vehicle_processing: inStatus(rows, 4).length,
        vehicle_transported: inStatus(rows, 5).length,
        trip_DT: trips('DT'),
        trip_TN: trips('TN'),
        trip_ND: trips('ND'),
      },
    };
  });
}
