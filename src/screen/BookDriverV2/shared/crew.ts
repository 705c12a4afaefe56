import type { Id } from '@/api/client/engine';
import type { VehicleDriver, VehicleRecord } from '@/api/transport/vehicles';

const isMain = (driver?: VehicleDriver) => driver?.Driver?.is_main === 1;

/** Who may lead a trip. Whoever is not marked as the main driver supports, so a vehicle may have no main one. */
export const driversOf = ({ users }: Pick<VehicleRecord, 'users'> = {}) => ({
  main: users?.find(isMain),
  support: users?.find((driver) => !isMain(driver)),
});

/** The two places on a vehicle's own pages, which hide neither of two drivers: unless the first is marked, the second leads. */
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
