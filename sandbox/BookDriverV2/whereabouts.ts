import type { Id } from '../../src/api/client/engine';
import type { TripStop } from '../../src/api/transport/trips';
import type { Fleet } from './fleet';
import { byId, isSame } from './replies';
import { kilometres, warehouses } from './roads';
import { isUnderWay, type Trip } from './trips';
import type { Vehicle } from './vehicles';

type Place = { lat: number; lng: number; address: string };

/** `driven`: kilometres since the start of its trip. */
export type Whereabouts = Place & { speed: number; direction: number; driven: number };

const lastStep = ({ details }: Trip) => Math.max(0, ...details.map((stop) => Date.parse(stop.checkin_time ?? '') || 0));

/** Of a vehicle's trips under way, the one that was last moved on. */
export const tripOf = ({ trips }: Fleet, vehicleId: Id) =>
  trips
    .filter((trip) => isUnderWay(trip) && isSame(trip.vehicle_id, vehicleId))
    .sort((one, other) => lastStep(other) - lastStep(one))[0];

/** A customer lives near the stop before. */
function placeOf(stops: TripStop[], index: number): Place {
  const stop = stops[index];
  const warehouse = stop ? byId(warehouses, stop.warehouse_id) : warehouses[0];
  if (warehouse) return warehouse;
  const { lat, lng, address } = placeOf(stops, index - 1);
  return { lat: lat + 0.02, lng: lng + 0.02, address: stop?.address_bill ?? address };
}

const standing = ({ lat, lng, address }: Place, driven = 0) => ({ lat, lng, address, speed: 0, direction: 0, driven });

/** At the stop that it has last reached, or on its way to the next one, which it never reaches by itself. */
export function whereabouts(data: Fleet, vehicle: Vehicle, at = Date.now()): Whereabouts {
  const stops = tripOf(data, vehicle.id)?.details;
  if (!stops?.length)
    return standing(warehouses.find(({ org_code }) => org_code === vehicle.org_code) ?? warehouses[0]!);

  const hasCome = (time?: string | null) => !!time && Date.parse(time) <= at;
  const index = Math.max(
    0,
    stops.findLastIndex((stop) => hasCome(stop.checkin_time)),
  );
  const places = stops.map((_, n) => placeOf(stops, n));
  const driven = places.slice(0, index).reduce((sum, place, n) => sum + kilometres(place, places[n + 1]!), 0);
  const [from, to, leftAt] = [places[index]!, places[index + 1], stops[index]!.checkout_time];
  if (!to || !hasCome(leftAt)) return standing(from, driven);

  // A kilometre a minute.
  const way = kilometres(from, to);
  const share = Math.min(0.95, 0.05 + (at - Date.parse(leftAt!)) / 60_000 / (way || 1));
  return {
    lat: from.lat + (to.lat - from.lat) * share,
    lng: from.lng + (to.lng - from.lng) * share,
    address: `Trên đường đến ${to.address}`,
    speed: 48 + (Math.floor(at / 10_000) % 15),
    direction: Math.round((Math.atan2(to.lng - from.lng, to.lat - from.lat) * 180) / Math.PI + 360) % 360,
    driven: driven + Math.round(way * share * 10) / 10,
  };
}
