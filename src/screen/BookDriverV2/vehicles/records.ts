/*
 * Defines how a new vehicle is created and how it is found again by its plate. A lookup goes from
 * plate to id to the whole vehicle, which is then reduced to the names the form uses.
 */
import { createVehicleAPI, getVehiclesId, getVehiclesLicensePlate } from '@/api/transport/vehicles';
import { recordKind } from '@/components/data/records/kinds';
import { noneIfRefused } from '@/utils/refusal';
import { plateOf } from '../handover/plate';
import { formOf } from './vehicleForm';

/**
 * These are names as `formOf` gives them: the driver ids, for instance, come out of the vehicle's
 * users there.
 */
const told = [
  ...['org_code', 'service_type', 'manufacturer', 'origin', 'group_id', 'type_id', 'make_year', 'color'],
  ...['partner_gps', 'transmission', 'wheel_drive', 'fuel', 'cylinder_capacity', 'fuel_provider_sys'],
  ...['real_weight', 'weight', 'fuel_capacity', 'base_size', 'body_size', 'main_driver_id', 'support_driver_id'],
];

/** No two vehicles have one plate. */
export const newVehicle = recordKind(
  {
    name: 'vehicle',
    subApp: 'Driver',
    make: createVehicleAPI,
    wish: ({ license_plate_short }) => plateOf(String(license_plate_short)),
  },
  async ({ license_plate_short }) => {
    const license_plate = plateOf(String(license_plate_short));
    // When this yields nothing, that is returned as it is and the second request, which needs the
    // id, is not made.
    const found = await getVehiclesLicensePlate({ license_plate }).catch(noneIfRefused);
    return found && [(await getVehiclesId(found.data.id)).data]; // its plate alone brings few of its fields
  },
  {
    newBy: 'content',
    shown: (vehicle, { license_plate_short }) => ({
      ...Object.fromEntries(Object.entries(formOf(vehicle)).filter(([name]) => told.includes(name))),
      license_plate_short, // it was found by it, however it is written
    }),
    // Only a null or undefined name falls back to the plate; an empty name is kept.
    tell: ({ vehicle_name, license_plate_short }) => vehicle_name ?? license_plate_short ?? '',
  },
);
