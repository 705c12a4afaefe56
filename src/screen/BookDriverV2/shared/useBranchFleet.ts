import { getDriverListAPI } from '@/api/transport/drivers';
import { rowsIn } from '@/api/transport/lists';
import { getVehicleAPI } from '@/api/transport/vehicles';
import { useOptions } from '@/components/data/useOptions';

/** The vehicles and the drivers of a branch. */
export const useBranchFleet = (org_code?: string) => ({
  vehicles: useOptions(getVehicleAPI, org_code ? [{ org_code }] : undefined, rowsIn, { warns: true }),
  drivers: useOptions(getDriverListAPI, org_code ? [{ org_code }] : undefined, rowsIn, { warns: true }),
});
