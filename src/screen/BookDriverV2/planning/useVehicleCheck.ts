import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { TransportUser } from '@/api/transport/drivers';
import { addDriverInVehicleAPI, getVehiclesId, type VehicleRecord } from '@/api/transport/vehicles';
import { useAction } from '@/components/data/useAction';
import { noneIfRefused } from '@/utils/refusal';
import { driversOf } from '../shared/crew';
import { mainDriver, subDriver, vehicleFields, type Draft } from './tripDraft';

/** A vehicle that is not free. Of one on a trip only the plate is kept, so that no trip can be made with it. */
export type VehicleWarning = Partial<VehicleRecord>;

/** Ties vehicle and drivers of a draft. The service learns of it at once, whether the trip is saved or not. */
export function useVehicleCheck(draft: Draft, change: (part: Draft) => void) {
  const [warning, setWarning] = useState<VehicleWarning>();
  const [run, isRunning] = useAction((_, step: () => Promise<unknown>) => step().then(() => {}));

  async function changeVehicle(vehicle: VehicleWarning) {
    await addDriverInVehicleAPI({
      vehicle_id: vehicle.id!,
      is_allow_update: 1,
      main_driver_id: draft.user_id,
      support_driver_id: draft.sub_user_id || null,
    });
    change(vehicleFields(vehicle));
  }

  async function checkDetailedVehicle(id: Id) {
    const vehicle = (await getVehiclesId(id).catch(noneIfRefused))?.data;
    if (!vehicle) return;
    if (vehicle.status_vehicle === 'A') setWarning({ license_plate_short: vehicle.license_plate_short });
    else if (vehicle.users?.length) setWarning(vehicle);
    else await changeVehicle(vehicle);
  }

  return {
    warning,
    isRunning,
    pickVehicle: (id: Id) => run(() => checkDetailedVehicle(id)),
    dismiss: () => setWarning(undefined),

    /** The draft's drivers take the vehicle over. A draft without one takes those of the vehicle. */
    accept(vehicle: VehicleWarning) {
      setWarning(undefined);
      const { main, support } = driversOf(vehicle);
      if (main && draft.user_id) return void run(() => changeVehicle(vehicle));
      change({ ...mainDriver(main), ...subDriver(support), ...vehicleFields(vehicle) });
    },

    pickMainDriver(driver: TransportUser) {
      change(mainDriver(driver));
      const { vehicle_id } = draft;
      if (vehicle_id)
        void run(() => addDriverInVehicleAPI({ vehicle_id, is_allow_update: 1, main_driver_id: driver.id }));
    },
  };
}
