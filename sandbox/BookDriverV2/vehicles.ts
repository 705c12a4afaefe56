/*
 * Builds the fleet's vehicles from the cast and answers the calls that list them or look them up.
 * Each value that varies is derived from the vehicle's position n or its payload, so the same cast
 * gives the same fleet, apart from dates, which are relative to today. What a vehicle is doing is
 * not stored: vehicleRecord asks workOf on each reply, so it follows the trips as they change.
 * Positions matter beyond this module, since the seeded trips pick their vehicles by index.
 */
import type { DriverRecord } from '../../src/api/transport/drivers';
import {
  getRomoocAPI,
  getVehicles,
  getVehiclesId,
  getVehiclesLicensePlate,
  type VehicleDriver,
  type VehicleRecord,
} from '../../src/api/transport/vehicles';
import { branchOf, people, personOf, vehicles } from '../cast';
import type { Answers } from '../frame';
import type { Fleet } from './fleet';
import { enums, vehicleGroups, vehicleTypes } from './masterData';
import { byId, fits, found, inDays, isWithin, mentions, rowsOf } from './replies';
import { workOf } from './trips';

export type Vehicle = VehicleRecord & { users: VehicleDriver[]; odo_number: number; gps_code?: string };

/** A user in the list of a vehicle's drivers. */
export const asDriver = ({ id, phone, profile }: DriverRecord, is_main: 0 | 1): VehicleDriver => ({
  id,
  phone,
  profile,
  Driver: { is_main },
});

/** The first is that of `taixe` and reports to EUP, the second that of `demo` and reports to DSS. Each eighth is free. */
export const createVehicles = (users: DriverRecord[]) =>
  vehicles.map(({ id, plate, branch, driver, make, payload }, n): Vehicle => {
    // Types are matched by exact payload, so each payload in the cast needs a vehicle type with
    // the same figure.
    const type = vehicleTypes.find((one) => one.payload === payload)!;
    // The second vehicle has two people, with `demo` first. Positions 7, 15, 23 and so on have
    // nobody.
    const crew = n === 1 ? [people.demo, personOf(driver)!] : n % 8 === 7 ? [] : [personOf(driver)!];
    // The first of the crew becomes the main driver (is_main 1) and the other the second driver
    // (0). planTrip finds both by this flag.
    const drivers = crew.map((person, place) => asDriver(byId(users, person.id)!, place ? 0 : 1));
    // Picks by position, not at random: with a list of three, vehicle 4 gets entry 4 % 3 = 1. The
    // list must not be empty.
    const any = (list: { name: string }[]) => list[n % list.length]!.name;
    const partner = n % 2 ? 'DSS' : 'EUP';
    // A payload of 2000 gives 320 + 8 * 10 = 400, so the body is 400x205x200 and the base
    // 580x220x310.
    const length = 320 + Math.round(payload / 250) * 10;
    const created_by = people.fleetManager.name;
    const createdAt = inDays(-400 - n * 7);
    const updatedAt = inDays(-3 - n);

    // The remainders spread the expiry dates around today, some of them already past. For n = 16
    // maintenance is (40 + 208) % 120 - 10 = -2, so it ran out two days ago. Position 15 has
    // status 'D' and also no driver, so its user_handle_id falls back to the fleet manager.
    return {
      id,
      status: n % 16 === 15 ? 'D' : 'A',
      user_handle_id: drivers[0]?.id ?? people.fleetManager.id,
      vehicle_name: `${make} ${plate}`,
      license_plate: plate,
      license_plate_short: plate.replace('-', ''),
      org_code: branch,
      org_name: branchOf(branch).name,
      group_id: type.vehicle_group_id,
      group: byId(vehicleGroups, type.vehicle_group_id),
      type_id: type.id,
      type,
      service_type: n % 6 === 5 ? 'Xe thuê' : 'Xe nhà',
      manufacturer: make,
      origin: any(enums.VehicleSourceEnum),
      make_year: 2017 + (n % 8),
      color: any(enums.VehicleColorEnum),
      partner_gps: partner,
      gps_code: partner,
      odo_number: 48_250 + n * 3170,
      transmission: 'Số sàn',
      fuel: 'Dầu diesel',
      fuel_provider_sys: any(enums.VehicleFuelProviderEnum),
      fuel_capacity: payload > 2000 ? 200 : 100,
      wheel_drive: payload > 8000 ? '6x4' : '4x2',
      cylinder_capacity: any(enums.VehicleCylinderCapacityEnum),
      real_weight: 1500 + payload / 2,
      weight: payload,
      base_size: `${length + 180}x220x310`,
      body_size: `${length}x205x200`,
      exp_registration_at: inDays(((120 + n * 37) % 380) - 20),
      exp_maintenance_at: inDays(((40 + n * 13) % 120) - 10),
      exp_insurance_at: inDays(((200 + n * 53) % 370) - 5),
      users: drivers,
      imgs: [
        { type: 'image', object_type: 'VEHICLE_DOCUMENT_0', image_url: `/vehicles/${id}_systms_dang-kiem.jpg` },
        { type: 'file', object_type: 'VEHICLE_DOCUMENT_1', image_url: `/vehicles/${id}_systms_bao-hiem.pdf` },
      ],
      created_by,
      createdAt,
      updatedAt,
      system_activities: [
        { createdAt: updatedAt, status: 'A', content: 'Cập nhật hạn đăng kiểm', created_by },
        { createdAt, status: 'A', content: `Tạo mới xe ${plate}`, created_by },
      ],
    };
  });

/**
 * planTrip gives a trailer only to vehicles of group 2, by trip id modulo the length of this list:
 * trip 5 would get index 2, id 403.
 */
export const trailers = ['51R04512', '51R07788', '29R01936'].map((plate, n) => ({
  id: 401 + n,
  license_plate_short: plate,
}));

/** A vehicle as the service tells of it: with what it is doing. */
export const vehicleRecord = (data: Fleet, vehicle: Vehicle) => ({
  ...vehicle,
  status_vehicle: workOf(data, vehicle.id),
});

/** What a vehicle's plate brings. */
const cardOf = ({ id, license_plate_short, org_name, group, type, odo_number, ...vehicle }: Vehicle) => ({
  ...{ id, license_plate_short, org_name, group, type, odo_number },
  real_weight: vehicle.real_weight,
  weight: vehicle.weight,
  exp_registration_at: vehicle.exp_registration_at,
  exp_maintenance_at: vehicle.exp_maintenance_at,
  exp_insurance_at: vehicle.exp_insurance_at,
});

/**
 * The plate is searchable in both spellings, since vehicle_name holds it with its hyphen and
 * license_plate_short without. The odometer is a number and has to become text first.
 */
const searchedIn = ({ license_plate_short, vehicle_name, odo_number, users }: Vehicle) => [
  license_plate_short,
  vehicle_name,
  String(odo_number),
  ...users.map(({ profile }) => profile?.full_name),
];

export function answerVehicles({ answer }: Answers, data: Fleet) {
  answer(getVehicles, (query) => {
    // `type_date` carries the name of the expiry field to which startDate and endDate apply;
    // without it both are ignored. The cast names one such field only to satisfy the type. When
    // both are sent, type_id wins over vehicle_type_id.
    const rows = data.vehicles.filter(
      (one) =>
        mentions([one.license_plate_short, one.vehicle_name], query.search_vehile_number) &&
        mentions(searchedIn(one), query.search) &&
        fits(one.id, query.vehicle_id) &&
        fits(one.org_code, query.org_code) &&
        fits(one.group_id, query.group_id) &&
        fits(one.type_id, query.type_id ?? query.vehicle_type_id) &&
        fits(one.service_type, query.service_type) &&
        fits(one.partner_gps, query.partner_gps) &&
        fits(one.status, query.status) &&
        (!query.type_date || isWithin(one[query.type_date as 'exp_insurance_at'], query.startDate, query.endDate)),
    );
    // Counted over all matching vehicles, before `query` is applied in rowsOf. The text must stay
    // equal to the service_type set in createVehicles.
    const total_rent = rows.filter(({ service_type }) => service_type === 'Xe thuê').length;
    const counts = { total_vehicle: rows.length, total_own: rows.length - total_rent, total_rent };
    return rowsOf(
      rows.map((one) => vehicleRecord(data, one)),
      query,
      counts,
    );
  });

  answer(getVehiclesId, (_, id) => {
    const vehicle = byId(data.vehicles, id);
    return found(vehicle && vehicleRecord(data, vehicle), 'Không tìm thấy xe');
  });

  answer(getVehiclesLicensePlate, ({ license_plate }) => {
    // Compares whole plates in the short form, so the caller must leave out the hyphen. Lower case
    // is accepted.
    const vehicle = data.vehicles.find((one) => one.license_plate_short === license_plate.toUpperCase());
    return found(vehicle && { ...cardOf(vehicle), vehicle: { users: vehicle.users } }, 'Không tìm thấy xe');
  });

  answer(getRomoocAPI, () => rowsOf(trailers));
}
