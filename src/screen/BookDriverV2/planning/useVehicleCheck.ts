import { useRef, useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { TransportUser } from '@/api/transport/drivers';
import { addDriverInVehicleAPI, getVehiclesId, type VehicleRecord } from '@/api/transport/vehicles';
import { useAsk } from '@/components/data/useAction';
import { useChange, type Reading } from '@/components/data/useChange';
import { noneIfRefused } from '@/utils/refusal';
import { driversOf } from '../shared/crew';
import { mainDriver, subDriver, vehicleFields, type Draft } from './tripDraft';

/** A vehicle with its drivers as a draft states them. */
type Manned = VehicleRecord & { main_driver_id: Id | null; support_driver_id: Id | null };

/** A vehicle that is not free. Of one on a trip only the plate is kept, so that no trip can be made with it. */
export type VehicleWarning =
  Manned | (Pick<VehicleRecord, 'license_plate_short'> & { id?: undefined; users?: undefined });

const isOnTrip = ({ status_vehicle }: VehicleRecord) => status_vehicle === 'A';

async function read(id: Id): Promise<Manned> {
  const vehicle = (await getVehiclesId(id)).data;
  const { main, support } = driversOf(vehicle);
  return { ...vehicle, main_driver_id: main?.id ?? null, support_driver_id: support?.id ?? null };
}

/** What a vehicle gets as its main driver. Whoever supports stays, if left out. */
const leadBy = ({ id, main_driver_id }: Manned) => ({ vehicle_id: id, is_allow_update: 1, main_driver_id }) as const;

/** Ties vehicle and drivers of a draft. The service learns of it at once, whether the trip is saved or not. */
export function useVehicleCheck(draft: Draft, change: (part: Draft) => void) {
  const [warning, setWarning] = useState<VehicleWarning>();
  // Fields are filled at once. An ignored choice would part the draft from its vehicle.
  const [run, isRunning] = useAsk((_, step: () => Promise<unknown>) => step().then(() => {}));
  /** The vehicles as the user knows them: a colleague may have given them to others since. */
  const known = useRef<Record<Id, Manned>>({});
  const reading: Reading<Manned> = {
    read: ({ id }) => read(id),
    restsOn: ({ main_driver_id }) => main_driver_id,
    rows: [{ label: 'Xe', value: (vehicle) => (isOnTrip(vehicle) ? 'Đã có chuyến' : 'Chưa có chuyến') }],
    show: warn,
  };
  const crew = useChange(reading);
  const crewOfFree = useChange({ ...reading, isJudged: true }); // it has been read a moment ago

  /** Asks about a vehicle that is not free. */
  function warn(vehicle: Manned) {
    known.current[vehicle.id] = vehicle;
    if (isOnTrip(vehicle)) setWarning({ license_plate_short: vehicle.license_plate_short });
    else if (vehicle.users?.length) setWarning(vehicle);
    else return false;
    return true;
  }

  async function changeVehicle(vehicle: Manned, { change: seat } = crew) {
    const drivers = { main_driver_id: draft.user_id || null, support_driver_id: draft.sub_user_id || null };
    const seats = (now: Manned) => ({ ...leadBy(now), support_driver_id: now.support_driver_id });
    await seat(addDriverInVehicleAPI, (now) => [seats(now)], vehicle, drivers);
    known.current[vehicle.id] = { ...vehicle, ...drivers };
    change(vehicleFields(vehicle));
  }

  async function checkDetailedVehicle(id: Id) {
    const vehicle = await read(id).catch(noneIfRefused);
    if (vehicle && !warn(vehicle)) await changeVehicle(vehicle, crewOfFree);
  }

  async function changeMainDriver(id: Id, main_driver_id: Id) {
    const vehicle = known.current[id] ?? (await read(id));
    await crew.change(addDriverInVehicleAPI, (now) => [leadBy(now)], vehicle, { main_driver_id });
    known.current[id] = { ...vehicle, main_driver_id };
  }

  return {
    warning,
    isRunning,
    pickVehicle: (id: Id) => run(() => checkDetailedVehicle(id)),
    dismiss: () => setWarning(undefined),

    /**
     * Asks again about a vehicle that has gone to others, or set out, while the rest was filled in. That may have been on
     * this very trip, after a lost answer: first it is looked for.
     */
    async lookAgain() {
      const vehicle = known.current[draft.vehicle_id ?? ''];
      if (vehicle) await crew.decide(vehicle, async () => undefined);
    },

    /** The draft's drivers take the vehicle over. A draft without one takes those of the vehicle. */
    accept(vehicle: VehicleWarning) {
      setWarning(undefined);
      const { main, support } = driversOf(vehicle);
      if (vehicle.id && main && draft.user_id) return void run(() => changeVehicle(vehicle));
      change({ ...mainDriver(main), ...subDriver(support), ...vehicleFields(vehicle) });
    },

    pickMainDriver(driver: TransportUser) {
      change(mainDriver(driver));
      const { vehicle_id } = draft;
      if (vehicle_id) void run(() => changeMainDriver(vehicle_id, driver.id));
    },
  };
}
