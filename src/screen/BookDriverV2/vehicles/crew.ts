import type { Id } from '@/api/client/engine';
import type { VehicleDriver } from '@/api/transport/vehicles';

const isMain = (driver?: VehicleDriver) => driver?.Driver?.is_main === 1;

/** The places of a vehicle's first two drivers. Unless the first is marked as the main one, the second is. */
export const crewOf = ([first, second]: VehicleDriver[] = []) =>
  isMain(first) ? { main: first, support: second } : { main: second, support: first };

/** Who drives once `leaving` has gone. The other driver keeps their role; a `successor` takes the free one. */
export function crewAfter(users: VehicleDriver[], leaving: VehicleDriver, successor?: Id) {
  const other = users.find(({ id }) => id !== leaving.id);
  const isMainFree = other ? !isMain(other) : isMain(leaving);
  return isMainFree
    ? { main_driver_id: successor, support_driver_id: other?.id }
    : { main_driver_id: other?.id, support_driver_id: successor };
}
