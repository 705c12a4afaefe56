/*
 * Answers the requests that create or change vehicles and drivers, writing to the shared fleet.
 * Forms arrive partly as text, so each of the two `store` functions converts the fields and merges
 * the photos into an existing record; creating means making a bare record and passing it through
 * the same function. Who drives what is held only in the crew of each vehicle, and `seat` is the
 * one place here that moves drivers, which keeps a driver from sitting in two vehicles. Checks
 * that can refuse come before the first write.
 */
import type { Id } from '../../src/api/client/engine';
import type { FilePart } from '../../src/api/client/form';
import {
  createDriverV2API,
  getUserDriverAPI,
  updateDriverV2API,
  type DriverRecord,
} from '../../src/api/transport/drivers';
import { addDriverInVehicleAPI, createVehicleAPI, updateVehicleAPI } from '../../src/api/transport/vehicles';
import { branchOf, personOf } from '../cast';
import { asker, type Answers } from '../frame';
import type { Fleet } from './fleet';
import { vehicleGroups, vehicleTypes } from './masterData';
import { byId, found, inDays, isSame, nextId, refuse } from './replies';
import { asDriver, type Vehicle } from './vehicles';

type Files = { files?: FilePart | FilePart[] };
type VehicleForm = Files & { delete_files?: string } & Record<string, unknown>;

/**
 * Takes one file, a list or nothing, and gives the names as a list.
 */
const namesOf = (files: Files['files'] = []) => [files].flat().map(({ name }) => name);
const created = () => ({ created_by: asker().name, createdAt: inDays(0) });

/** What a form sends as text, and a vehicle holds as a number. */
const numbers = ['id', 'odo_number', 'user_handle_id', 'group_id', 'type_id', 'real_weight', 'weight', 'fuel_capacity'];

export function answerVehicleChanges({ answer }: Answers, data: Fleet) {
  /** A driver has one vehicle: whoever is seated here leaves the last one. */
  function seat(vehicle: Vehicle, mainId?: unknown, supportId?: unknown) {
    // An id that is missing or unknown yields no user, and that seat stays empty.
    const [main, support] = [mainId, supportId].map((id) => byId(data.users, id));
    const crew = [...(main ? [asDriver(main, 1)] : []), ...(support ? [asDriver(support, 0)] : [])];
    // The crew is first taken out of all vehicles, this one included, and seated afterwards. In
    // the other order the new crew would be removed again at once.
    for (const other of data.vehicles) other.users = other.users.filter(({ id }) => !byId(crew, id));
    vehicle.users = crew;
  }

  function store(vehicle: Vehicle, form: VehicleForm, content: string) {
    const { files, delete_files = '', main_driver_id, support_driver_id, ...fields } = form;
    // Plates are compared and stored without separators and in capitals: `51c-123.45` becomes
    // `51C12345`.
    const plate = String(fields.license_plate_short ?? '')
      .replace(/[^a-z\d]/gi, '')
      .toUpperCase();
    // The vehicle itself is left out of the comparison, so saving it with its own plate is not a
    // duplicate. Nothing has been written yet when this refuses.
    if (data.vehicles.some((other) => other !== vehicle && other.license_plate_short === plate)) {
      return refuse('Biển số xe đã tồn tại');
    }

    // Names of drivers and the repeated vehicle id are not fields of the vehicle and are skipped;
    // the fields listed in `numbers` are converted.
    for (const [name, value] of Object.entries(fields)) {
      if (!/_driver_name$|^vehicle_id$/.test(name))
        Object.assign(vehicle, { [name]: numbers.includes(name) ? Number(value) : value });
    }
    // Runs after the loop, so a manufacturer changed in the same form already counts. A name that
    // ends in the plate, with or without one hyphen, is kept; otherwise it is rebuilt from
    // manufacturer and plate.
    if (plate && !vehicle.vehicle_name?.replace('-', '').endsWith(plate)) {
      Object.assign(vehicle, { license_plate: plate, vehicle_name: `${vehicle.manufacturer} ${plate}` });
    }
    // Replaces the plate as typed, which the loop has just copied.
    if (plate) vehicle.license_plate_short = plate;
    // Looked up after the loop, so that the group and the type match the ids just stored.
    vehicle.group = byId(vehicleGroups, vehicle.group_id);
    vehicle.type = byId(vehicleTypes, vehicle.type_id);
    vehicle.updatedAt = inDays(0);
    vehicle.system_activities?.unshift({ ...created(), status: vehicle.status, content });

    // Documents go before others come, which may have the same number.
    vehicle.imgs = [
      ...(vehicle.imgs ?? []).filter(({ object_type }) => !delete_files.split(',').includes(object_type)),
      ...namesOf(files).map((name) => ({
        type: 'image',
        object_type: name.split('_systms_')[0]!,
        image_url: `/vehicles/${vehicle.id}_${name}`,
      })),
    ];

    // A role that is not sent stays with its driver.
    const holder = (role: number) => vehicle.users.find(({ Driver }) => Driver?.is_main === role)?.id;
    // Someone who moves to the other role does not keep the old one. If driver 7 is main and the
    // form sends 7 as support only, the main seat becomes empty instead of holding 7 twice.
    const staying = (role: number, other: unknown) => (isSame(holder(role), other) ? undefined : holder(role));
    // A form that names no driver leaves the crew alone, because `seat` would otherwise clear it.
    if (main_driver_id || support_driver_id) {
      seat(vehicle, main_driver_id ?? staying(1, support_driver_id), support_driver_id ?? staying(0, main_driver_id));
    }
    return { success: true };
  }

  answer(createVehicleAPI, (form) => {
    // A bare record for `store` to fill. The asker is the default handler, which the form may
    // overwrite, and the activities must exist for the first one to be noted.
    const vehicle: Vehicle = {
      id: nextId(data.vehicles),
      odo_number: 0,
      user_handle_id: asker().id,
      users: [],
      system_activities: [],
      ...created(),
    };
    const reply = store(vehicle, form, 'Tạo mới xe');
    // Added only after `store` has succeeded, so a refused plate leaves no half-made vehicle in
    // the list.
    if (reply.success) data.vehicles.unshift(vehicle);
    return reply;
  });

  answer(updateVehicleAPI, (form, id) => {
    const vehicle = byId(data.vehicles, id);
    return vehicle ? store(vehicle, form, 'Cập nhật thông tin xe') : refuse('Không tìm thấy xe');
  });

  answer(addDriverInVehicleAPI, ({ vehicle_id, is_allow_update, main_driver_id, support_driver_id }) => {
    const vehicle = byId(data.vehicles, vehicle_id);
    if (!vehicle) return refuse('Không tìm thấy xe');
    if (main_driver_id && isSame(main_driver_id, support_driver_id))
      return refuse('Tài xế chính và tài xế phụ trùng nhau');
    // The forms of a trip name one role and mean to leave the other.
    const kept =
      is_allow_update && support_driver_id === undefined
        ? vehicle.users?.find((user) => !user.Driver?.is_main)?.id
        : undefined;
    // The support driver is kept only if the field was left out; null empties the seat. If the
    // kept one is now the main driver, they are dropped as support, so that nobody fills both
    // seats.
    seat(vehicle, main_driver_id ?? undefined, support_driver_id ?? (isSame(kept, main_driver_id) ? undefined : kept));
    return { success: true };
  });
}

export function answerDriverChanges({ answer }: Answers, data: Fleet) {
  // Changes the role, the status and the photos only, and a role or status that is not sent keeps
  // its value.
  function store(user: DriverRecord, { files, role_id, status }: Files & { role_id?: Id; status?: string }) {
    const photos = namesOf(files).map((name) => ({
      object_type: name.slice(1).split('.')[0],
      image_url: `/drivers/${user.id}_${Date.now()}${name}`,
    }));
    // A photo replaces the earlier one of its type, so sending just the front leaves the back in
    // place.
    const kept = user.img?.filter((old) => !photos.some(({ object_type }) => object_type === old.object_type)) ?? [];
    Object.assign(user, {
      role_id: Number(role_id ?? user.role_id),
      status: status ?? user.status,
      img: [...kept, ...photos],
      updatedAt: inDays(0),
    });
    return { success: true, data: user };
  }

  answer(getUserDriverAPI, (_, code) => {
    const one = personOf(code);
    return found(
      one && {
        value: one.code,
        name: one.name,
        phone: one.phone,
        email: one.email,
        orgValue: one.branch,
        orgName: branchOf(one.branch).name,
      },
      'Không tìm thấy nhân viên',
    );
  });

  answer(createDriverV2API, (form) => {
    const { phone, email, user_code, full_name, org_code, org_name } = form;
    if (data.users.some(({ profile }) => profile?.user_code === user_code)) return refuse('Tài xế đã tồn tại');
    // Someone from the cast keeps their id there, as the seeded users do; others get the next free
    // one.
    const id = personOf(user_code)?.id ?? nextId(data.users);
    const user = { id, phone, email, status: 'A', profile: { user_code, full_name, org_code, org_name }, ...created() };
    // The user can be added before `store` because that function has no way to refuse here.
    data.users.unshift(user);
    return store(user, form);
  });

  answer(updateDriverV2API, (form, id) => {
    const user = byId(data.users, id);
    return user ? store(user, form) : refuse('Không tìm thấy tài xế');
  });
}
