import type { Fleet } from './fleet';
import { kilometres, warehouses } from './roads';
import type { Vehicle } from './vehicles';
import { tripOf, whereabouts, type Whereabouts } from './whereabouts';

const minute = 60_000;
const stay = 45;

type Place = Pick<Whereabouts, 'lat' | 'lng' | 'address'>;

/** To two warehouses nearby and home again. Where there are none, to customers further inland. */
function roundFrom(home: Place): Place[] {
  const near = warehouses
    .filter((one) => kilometres(home, one) > 25 && kilometres(home, one) < 150)
    .sort((one, other) => kilometres(home, one) - kilometres(home, other));
  const customers = [0.2, -0.15].map((north, n) => ({
    lat: home.lat + north,
    lng: home.lng - 0.3,
    address: `Điểm giao hàng số ${n + 1}`,
  }));
  const [first, second] = [...near, ...customers];
  return [home, first!, second!, home];
}

/** What a tracker has logged: the trip under way, and before it a round each day that ended where the trip began. */
export function loggedAt(data: Fleet, vehicle: Vehicle, at: number): Whereabouts {
  const began = Date.parse(tripOf(data, vehicle.id)?.details[0]?.checkin_time ?? '') || new Date().setMinutes(0, 0, 0);
  if (at >= began || vehicle.status === 'D') return whereabouts(data, vehicle, at);

  const home = whereabouts(data, vehicle, began);
  const places = roundFrom(home);
  // Back in time from the end of the round, a stay and a leg at a time.
  let minutes = ((began - at) / minute) % (24 * 60);
  for (let n = places.length - 1; n > 0; n--) {
    const [from, to] = [places[n - 1]!, places[n]!];
    if (minutes < stay) return { ...home, lat: to.lat, lng: to.lng, address: to.address };
    const drive = kilometres(from, to) * 1.4;
    if (minutes < stay + drive) return { ...home, ...between(from, to, 1 - (minutes - stay) / drive) };
    minutes -= stay + drive;
  }
  return home;
}

/** No road is straight. */
function between(from: Place, to: Place, share: number) {
  const [north, east] = [to.lat - from.lat, to.lng - from.lng];
  const aside = 0.08 * Math.sin(share * Math.PI) + 0.03 * Math.sin(share * 5 * Math.PI);
  return {
    lat: from.lat + north * share + east * aside,
    lng: from.lng + east * share - north * aside,
    address: `Cách ${to.address} ${Math.ceil(kilometres(from, to) * (1 - share))} km`,
    speed: 35 + Math.round(20 * Math.sin(share * Math.PI)),
    direction: Math.round((Math.atan2(east, north) * 180) / Math.PI + 360) % 360,
  };
}
