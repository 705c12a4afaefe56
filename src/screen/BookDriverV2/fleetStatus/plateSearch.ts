/*
 * Matches typed text against plates, ignoring case and outer spaces.
 */
import type { HookVehicle } from '@/api/transport/fleetStatus';

const plain = (text = '') => text.trim().toLowerCase();
const platesOf = (vehicle: HookVehicle) => [vehicle.license_plate, vehicle.license_plate_short];

export const suggestionsFor = (query: string, vehicles: HookVehicle[] = []) =>
  query.length < 2
    ? []
    : vehicles
        .filter((one) =>
          [...platesOf(one), one.vehicle_name].some((text) => text && plain(text).includes(plain(query))),
        )
        .slice(0, 10);

/**
 * Needs a query that isn't blank: a missing plate also becomes '' and would match it.
 */
export const withPlate = (query: string, vehicles: HookVehicle[] = []) =>
  vehicles.find((one) => platesOf(one).map(plain).includes(plain(query)));
