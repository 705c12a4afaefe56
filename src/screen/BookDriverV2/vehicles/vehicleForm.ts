import type { Id } from '@/api/client/engine';
import type { VehicleRecord } from '@/api/transport/vehicles';
import { crewOf } from '../shared/crew';

/** A flat record: its keys are the names of the request's parts. */
export type VehicleForm = Partial<Record<string, string | number | boolean>>;

const sides = ['length', 'width', 'high'];
export const sizeFields = (size: 'base' | 'body') => sides.map((side) => `${size}_${side}`);

const requiredFields = [
  ...['org_code', 'license_plate_short', 'manufacturer', 'origin', 'group_id', 'type_id', 'make_year', 'color'],
  ...['partner_gps', 'transmission', 'wheel_drive', 'fuel', 'cylinder_capacity', 'fuel_provider_sys'],
  ...['real_weight', 'weight', 'fuel_capacity', ...sizeFields('base'), ...sizeFields('body')],
];

/** Every plain field of the vehicle, for all of them travel back; and what the form shows of the others. */
export function formOf(vehicle?: VehicleRecord): VehicleForm {
  if (!vehicle) return {};
  const { main, support } = crewOf(vehicle.users);
  const sizes = (['base', 'body'] as const).flatMap((size) =>
    sizeFields(size).map((field, place) => [field, vehicle[`${size}_size`]?.split('x')[place]]),
  );
  return {
    ...Object.fromEntries([...Object.entries(vehicle).filter(([, value]) => typeof value !== 'object'), ...sizes]),
    type_name: vehicle.type?.type_name,
    group_name: vehicle.group?.group_name,
    main_driver_id: main?.id,
    main_driver_name: main?.profile?.full_name,
    support_driver_id: support?.id,
    support_driver_name: support?.profile?.full_name,
  };
}

/** A loaded 0 is no value, a typed "0" is one. */
export const isIncomplete = (form: VehicleForm) => requiredFields.some((field) => !form[field]);

export const hasOneDriverTwice = ({ main_driver_id: main, support_driver_id: support }: VehicleForm) =>
  !!main && String(main) === String(support);

/** The text parts of a request. The service changes only what is sent, so an emptied service goes as an empty text. */
export function bodyOf(form: VehicleForm, stored?: VehicleRecord) {
  const sizeOf = (size: 'base' | 'body') =>
    sizeFields(size)
      .map((field) => form[field])
      .join('x');
  const body = {
    ...form,
    status: form.status || 'A',
    base_size: sizeOf('base'),
    body_size: sizeOf('body'),
    vehicle_id: form.main_driver_id || form.support_driver_id ? stored?.id : undefined,
  };
  return {
    ...(Object.fromEntries(Object.entries(body).filter(([, value]) => value)) as Record<string, Id | true>),
    ...(stored?.service_type && !form.service_type ? { service_type: '' } : {}),
  };
}

/** The drivers of a form, as the service is told of them. */
export const driversIn = ({ main_driver_id, support_driver_id }: VehicleForm) =>
  ({ main_driver_id, support_driver_id }) as { main_driver_id?: Id; support_driver_id?: Id };

/** The drivers who remain, if the form has emptied a place. An update alone would leave that driver in the vehicle. */
export function remainingCrew(form: VehicleForm, stored: VehicleRecord) {
  const { main, support } = crewOf(stored.users);
  const { main_driver_id, support_driver_id } = driversIn(form);
  const isEmptied = (main && !main_driver_id) || (support && !support_driver_id);
  return isEmptied ? driversIn(form) : undefined;
}
