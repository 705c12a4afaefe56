import type { TripStop } from '../../src/api/transport/trips';
import { byId, inHours } from './replies';
import { kilometres, roads, type Road } from './roads';
import type { Trip } from './trips';
import { trailers, type Vehicle } from './vehicles';

const minute = 60_000;
const handlingMinutes = 30;

/** The stops of a road, with the times at which a trip that starts then comes and leaves. */
export function plannedStops(tripId: number, road: Road, startsAt: number): TripStop[] {
  let clock = startsAt;
  const after = (minutes: number) => new Date((clock += minutes * minute)).toISOString();
  const last = road.places.length - 1;

  return road.places.map(({ seq_no, warehouse }, n) => ({
    id: tripId * 100 + seq_no,
    seq_no,
    warehouse_id: warehouse.id,
    warehouse_name: warehouse.warehouse_name,
    warehouses: warehouse,
    address_bill: warehouse.address,
    is_incurred: 0,
    checkin_expected: after(n && 15 + kilometres(road.places[n - 1]!.warehouse, warehouse)),
    checkout_expected: after(handlingMinutes),
    checkin_time: null,
    checkout_time: null,
    receive_amt: n === 0 ? 250 * last : 0,
    deliver_amt: n === 0 ? 0 : 250,
    export_total_weight: 0,
    import_total_weight: 0,
    exports: [],
    final_point: n === last ? 1 : 0,
  }));
}

/** A trip that waits to start, driven by the drivers of its vehicle. */
export function planTrip(id: number, road: Road, vehicle: Vehicle, startsAt: number): Trip {
  const details = plannedStops(id, road, startsAt);
  const [main, sub] = [1, 0].map((rank) => vehicle.users.find(({ Driver }) => Driver?.is_main === rank));
  const trailer = vehicle.group_id === 2 ? trailers[id % trailers.length] : undefined;
  const { routing_road_name, routing_road_code, margin_time } = road;
  const { partner_gps, license_plate_short, vehicle_name } = vehicle;

  return {
    id,
    transport_trip_code: `CX${250_000 + id}`,
    status: 'I',
    org_code: vehicle.org_code,
    org_name: vehicle.org_name,
    routing_group_id: road.group.id,
    routing_group: road.group,
    routing_road_id: road.id,
    routing_road: { routing_road_name, routing_road_code, margin_time },
    routing_price: road.price,
    vehicle_id: vehicle.id,
    vehicle: { id: vehicle.id, partner_gps, license_plate_short, vehicle_name },
    vehicle_group_id: vehicle.group_id,
    vehicle_group: vehicle.group,
    vehicle_type_id: vehicle.type_id,
    vehicle_type: vehicle.type,
    romooc_id: trailer?.id,
    romooc_number: trailer?.license_plate_short,
    main_user_id: main?.id,
    main_user: main,
    sub_user_id: sub?.id,
    sub_user: sub,
    start_at: details[0]!.checkin_expected,
    end_at: details.at(-1)!.checkout_expected,
    odo_start: vehicle.odo_number,
    odo_sys_start: vehicle.odo_number,
    free_weight: vehicle.weight,
    is_pick_ship: 0,
    details,
    problem: [],
  };
}

const later = (time: string | undefined, minutes: number) =>
  new Date(Date.parse(time!) + minutes * minute).toISOString();

/** Lets a planned trip come as far as its status says: one on the road has left its first stop. */
function drive(trip: Trip, road: Road, status: string) {
  const isOver = status === 'F' || status === 'C';
  const reached = isOver ? trip.details.length : status === 'A' ? 1 : 0;
  const delay = (Number(trip.id) % 4) * 7 - 5;
  let odo = trip.odo_start!;

  trip.details.slice(0, reached).forEach((stop, n) => {
    if (n) odo += kilometres(road.places[n - 1]!.warehouse, road.places[n]!.warehouse);
    stop.checkin_time = later(stop.checkin_expected, delay * n);
    stop.odo_number = odo;
    stop.export_total_weight = stop.receive_amt;
    stop.import_total_weight = stop.deliver_amt;
    if (stop.final_point && road.group.routing_type !== 'ND') return; // an inner trip ends by leaving its last stop
    stop.checkout_time = later(stop.checkout_expected, delay * n);
    stop.seal_number = 700_000 + Number(stop.id);
  });

  trip.status = status;
  if (status === 'A') trip.free_weight = Number(trip.free_weight) - Number(trip.details[0]!.receive_amt);
  if (status === 'H')
    Object.assign(trip, { approved_status: 'R', cancel_reason: 'Kho không đủ hàng, gộp vào chuyến sau' });
  if (isOver) {
    trip.odo_end = odo;
    trip.total_operation_time = (Date.parse(trip.details.at(-1)!.checkin_time!) - Date.parse(trip.start_at!)) / minute;
  }
  return trip;
}

/** The place of its vehicle in the fleet, its road, its status, and in how many hours it starts. */
type Seed = [vehicle: number, road: number, status: string, hours: number];

/** Their ids count from 1. A driver's first one that is under way is the one on their home. */
const seeds: Seed[] = [
  // `taixe`: a regular and an inner trip to run from the start, and what lies behind him
  [0, 1, 'I', 0.25],
  [0, 6, 'I', 8],
  [0, 2, 'C', -30],
  [0, 7, 'F', -52],
  // `demo`: a regular trip on the road, an inner one on the road, and two with other ways of loading
  [1, 2, 'A', -0.75],
  [1, 7, 'A', -0.6],
  [1, 4, 'I', 20],
  [1, 3, 'I', 70],
  [1, 1, 'C', -28],
  [1, 6, 'C', -50],
  // the others
  [4, 4, 'A', -3],
  [2, 5, 'A', -0.7],
  [3, 1, 'A', -1],
  [8, 8, 'A', -0.8],
  [9, 6, 'I', 2],
  [6, 2, 'O', 26],
  [13, 7, 'O', 28],
  ...[0, 1, 3, 9, 13, 2, 14, 19, 0, 1, 21, 8, 25, 27, 0, 1, 4, 20].map((vehicle, n): Seed => [
    vehicle,
    (n % roads.length) + 1,
    'CFCHC'[n % 5]!,
    -75 - n * 19,
  ]),
  // just arrived, and being unloaded
  [10, 2, 'F', -4],
  [12, 5, 'F', -6],
];

/** A stop that was added on the way, for goods that nobody had reported in time. */
const unplanned: Partial<TripStop> = {
  is_incurred: 1,
  delivery_type: 1,
  receive_incurred_amt: 120,
  deliver_incurred_amt: 80,
  weight_pickup: 120,
  weight_ship: 80,
  imp_total_dimension_weight: 96.5,
  import_total_bill: 14,
  is_eval: 1,
};

export function createTrips(vehicles: Vehicle[]) {
  const trips = seeds.map(([vehicle, roadId, status, hours], n) => {
    const road = byId(roads, roadId)!;
    return drive(planTrip(n + 1, road, vehicles[vehicle]!, Date.now() + hours * 60 * minute), road, status);
  });
  byId(trips, 3)!.problem.push({ id: 1, problem: 'Kẹt xe', status: 'C', start_at: inHours(-29), total_time: 25 });
  byId(trips, 13)!.problem.push({ id: 2, problem: 'Nổ lốp', status: 'O', start_at: inHours(-0.2) });
  Object.assign(byId(trips, 20)!.details[1]!, unplanned);
  return trips;
}
