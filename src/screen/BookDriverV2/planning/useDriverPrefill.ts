/*
 * Loads a driver's record, then the first vehicle listed in it, and merges both into one draft
 * part. The second load depends on the first for its vehicle id.
 */
import type { Id } from '@/api/client/engine';
import { getDetailedDriverAPI } from '@/api/transport/drivers';
import { getVehiclesId } from '@/api/transport/vehicles';
import { useLoad } from '@/components/data/useLoad';
import { driversOf } from '../shared/crew';
import { mainDriver, subDriver, vehicleFields, type Draft } from './tripDraft';

const options = { silent: true, asksOnReturn: false };

/** A driver plans for themself: with their own vehicle, unchecked, and whoever supports them on it. */
export function useDriverPrefill(userId?: Id) {
  const driver = useLoad(getDetailedDriverAPI, userId ? [userId] : undefined, options);
  const vehicle = driver.data?.data.vehicles?.[0];
  const crew = useLoad(getVehiclesId, vehicle && [vehicle.id], options);

  // While there is no vehicle, its keys are absent altogether, so they hide nothing in a draft
  // beneath.
  const draft: Draft = {
    ...mainDriver(driver.data?.data),
    ...(vehicle && { ...vehicleFields(vehicle), romooc_number: undefined }),
    ...subDriver(driversOf(crew.data?.data).support),
  };
  // The driver's retry goes first, since the crew cannot be asked for without that answer.
  return { draft, isLoading: driver.isLoading || crew.isLoading, retry: driver.retry ?? crew.retry };
}
