/**
 * Tells whether two places, given in degrees as numbers or as text, lie at most one kilometre
 * apart along the earth's surface.
 */
type Place = { latitude: number | string; longitude: number | string };

const earthRadius = 6371; // km
const radians = (degrees: number | string) => (Number(degrees) * Math.PI) / 180;

/** By the haversine formula. */
export function isWithinOneKilometer(one: Place, other: Place) {
  const [from, to] = [radians(one.latitude), radians(other.latitude)];
  const halfLatitude = Math.sin((to - from) / 2);
  const halfLongitude = Math.sin((radians(other.longitude) - radians(one.longitude)) / 2);
  // The cosines shrink a step in longitude away from the equator: at latitude 10.78 it counts for
  // about 0.98.
  const a = halfLatitude ** 2 + Math.cos(from) * Math.cos(to) * halfLongitude ** 2;
  return earthRadius * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a)) <= 1;
}
