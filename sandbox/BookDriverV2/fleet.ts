import { createUsers } from './drivers';
import { createTrips } from './tripPlan';
import { createVehicles } from './vehicles';

/** What every topic of transport reads and changes. Lists show their records in this order: new ones go first. */
export function createFleet() {
  const users = createUsers();
  const vehicles = createVehicles(users);
  return { users, vehicles, trips: createTrips(vehicles) };
}

export type Fleet = ReturnType<typeof createFleet>;
