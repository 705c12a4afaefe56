import { getDriverListAPI } from '@/api/transport/drivers';
import { getVehicleAPI } from '@/api/transport/vehicles';
import { once, useLoad } from '@/components/data/useLoad';

/** The vehicles and the drivers of a branch. */
export const useBranchFleet = (org_code?: string) => ({
  vehicles: useLoad(getVehicleAPI, org_code ? [{ org_code }] : undefined, once).data?.data?.data ?? [],
  drivers: useLoad(getDriverListAPI, org_code ? [{ org_code }] : undefined, once).data?.data?.data ?? [],
});
