import type { Id } from '@/api/client/engine';
import { getDetailedDriverAPI } from '@/api/transport/drivers';
import { getVehiclesId } from '@/api/transport/vehicles';
import { useLoad } from '@/components/data/useLoad';
import { driversOf } from '../shared/crew';
import { mainDriver, subDriver, vehicleFields, type Draft } from './tripDraft';

/** A driver plans for themself: with their own vehicle, unchecked, and whoever supports them on it. */
export function useDriverPrefill(userId?: Id) {
  const { data, isLoading, retry } = useLoad(getDetailedDriverAPI, userId ? [userId] : undefined, {
    silent: true,
    asksOnReturn: false,
  });
  const vehicle = data?.data.vehicles?.[0];
  const crew = useLoad(getVehiclesId, vehicle && [vehicle.id], { silent: true, asksOnReturn: false }).data?.data;

  const draft: Draft = {
    ...mainDriver(data?.data),
    ...(vehicle && { ...vehicleFields(vehicle), romooc_number: undefined }),
    ...subDriver(driversOf(crew).support),
  };
  return { draft, isLoading, retry };
}
