/*
 * Seeds the users of transport and answers questions about them, their roles and their current
 * work. A user record does not name its vehicles: `driverRecord` searches the crews of the
 * vehicles each time and derives the state from the first match, so reseating a driver needs no
 * change here. The answers about drivers go through that function, while the plain list of users
 * returns the stored records.
 */
import {
  getDetailedDriverAPI,
  getDriverByCodeAPI,
  getDriverListAPI,
  getRolesAPI,
  getUserListAPI,
  type DriverRecord,
} from '../../src/api/transport/drivers';
import { STATUS_DRIVER } from '../../src/constants/fleet';
import { branchOf, drivers, people, type Person } from '../cast';
import type { Answers } from '../frame';
import { asAddress, person } from '../pictures';
import type { Fleet } from './fleet';
import { byId, fits, found, inDays, isSame, mentions, rowsOf } from './replies';
import { workOf } from './trips';

export const roles = [
  { id: 1, role_name: 'Tài xế' },
  { id: 4, role_name: 'Điều phối vận tải' },
  { id: 19, role_name: 'Quản lý đội xe' },
];

/**
 * Variety comes from the id, so the same person looks the same on each start. Id 48 has a picture,
 * being divisible by 3, and status D, being divisible by 24; it was created 248 days ago and
 * updated 19 days ago.
 */
function createUser({ id, code, name, email, phone, branch }: Person, role_id: number): DriverRecord {
  return {
    id,
    phone,
    email,
    profile: {
      user_code: code,
      full_name: name,
      org_code: branch,
      org_name: branchOf(branch).name,
      avatar: id % 3 ? undefined : asAddress(person),
    },
    status: id % 24 === 0 ? 'D' : 'A',
    role_id,
    img: ['FRONT', 'BACK'].map((side) => ({
      object_type: `DRIVER_LICENSE_${side}`,
      image_url: `/drivers/${id}_${side}.jpg`,
    })),
    created_by: people.fleetManager.name,
    createdAt: inDays(-200 - (id % 300)),
    updatedAt: inDays(-1 - (id % 30)),
  };
}

/** The drivers, `demo` among them, and those who look after vehicles. Their ids are those of the cast. */
export const createUsers = () => [
  ...[people.demo, ...drivers].map((person) => createUser(person, 1)),
  createUser(people.fleetManager, 19),
  createUser(people.coordinator, 4),
];

const stateColours: Record<string, string> = { D: '#40505F', C: '#B45309', A: '#1D63D1', N: '#C62828' };

/** A user as the service tells of them: with the vehicles that they drive, and what they are doing. */
export function driverRecord(data: Fleet, user: DriverRecord) {
  // Each vehicle is copied with the `Driver` part of this user's seat, which tells whether they
  // are its main driver. The stored vehicle is not touched.
  const vehicles = data.vehicles.flatMap((vehicle) => {
    const driver = byId(vehicle.users, user.id);
    return driver ? [{ ...vehicle, Driver: driver.Driver }] : [];
  });
  // The first vehicle found decides the state, and a user without any vehicle gets N.
  const state = vehicles[0] ? workOf(data, vehicles[0].id) : 'N';
  return {
    ...user,
    role: byId(roles, user.role_id),
    vehicles,
    vehicle_name: vehicles[0]?.license_plate_short,
    status_driver: state,
    status_driver_name: byId(STATUS_DRIVER, state)?.name,
    status_driver_color: stateColours[state],
  };
}

export function answerDrivers({ answer }: Answers, data: Fleet) {
  // An unknown user stays undefined, so `driverRecord` is not called and `found` gets the message
  // to answer with.
  const one = (user?: DriverRecord) => found(user && driverRecord(data, user), 'Không tìm thấy tài xế');

  // Only role 1 counts as a driver. The record is built before the second filter because
  // `status_driver` is not stored and exists only in the result of `driverRecord`.
  answer(getDriverListAPI, (query) =>
    rowsOf(
      data.users
        .filter(({ role_id }) => isSame(role_id, 1))
        .map((user) => driverRecord(data, user))
        .filter(
          ({ profile, phone, status, status_driver }) =>
            mentions([profile?.full_name, profile?.user_code, phone], query.search) &&
            fits(profile?.org_code, query.org_code) &&
            fits(status, query.status) &&
            fits(status_driver, query.driver_status),
        ),
      query,
    ),
  );
  answer(getDetailedDriverAPI, (_, id) => one(byId(data.users, id)));
  answer(getDriverByCodeAPI, (_, code) => one(data.users.find(({ profile }) => profile?.user_code === code)));

  answer(getUserListAPI, (query) => {
    // The query names either one role or several, the latter under a key that ends in brackets.
    // With neither, `wanted` is undefined and no user matches.
    const wanted = 'role_id' in query ? [query.role_id] : (query as never as Record<string, string[]>)['role_list[]'];
    return rowsOf(
      data.users.filter(
        ({ role_id, profile }) => wanted?.some((id) => isSame(id, role_id)) && fits(profile?.org_code, query.org_code),
      ),
    );
  });
  answer(getRolesAPI, () => rowsOf(roles));
}
