import { forgetSession } from '@/api/client/sessions';
import {
  DRIVER_FEATURES,
  DRIVER_MENU,
  DRIVER_USER_DATA_KEY,
  QOV_ANDROID_KEY,
  ROZER_USER_DATA_KEY,
} from '@/constants/storageKeys';
import { subApps } from '@/constants/subApps';
import { endRoute } from '@/navigation/ref';
import { trackingEvent, TrackingEventNames } from '@/platform/analytics';
import { storage } from '@/platform/keyValue';
import { push } from '@/platform/push';
import { storedUser } from '@/store/users';
import { parseJson } from '@/utils/json';
import { keep } from './keep';

// What earlier logins have left on the phone, and whom it serves.

/** The courier who is logged in. The record of an express courier may stand in its copy alone. */
function storedCourier() {
  const copy = storedUser('Ecom');
  return storedUser('QOV') ?? (copy?.type === 'QOX' ? copy : undefined);
}

/** Each brand has a sub-app of its own. */
export function courierDrawer() {
  const brand = storedCourier()?.type;
  return brand === 'QOV' || brand === 'QOX' ? subApps[brand].drawer : undefined;
}

export function resumeCourier() {
  const courier = storedCourier();
  if (!courier) return;
  const { type, partnerId } = courier;
  if (!storage.getString(ROZER_USER_DATA_KEY)) keep({ [ROZER_USER_DATA_KEY]: courier });
  if (type === 'QOV') trackingEvent(TrackingEventNames.inapp);
  const androidKey = storage.getString(QOV_ANDROID_KEY);
  push.sendTags({ ...(androidKey && { androidKey }), EmpERP: partnerId, APP: type });
}

/** Without the list of rights a driver could do nothing: then a new login is due. */
export const isDriverStored = () =>
  !!storage.getObject(DRIVER_USER_DATA_KEY) &&
  [DRIVER_FEATURES, DRIVER_MENU].every((key) => parseJson(storage.getString(key)));

export function tagDriver() {
  const { userCode = '', user_id = '' } = storedUser('Driver') ?? {};
  push.sendTags({ androidKey: userCode, EmpERP: String(user_id), APP: 'TMS_QOV' });
}

/** The employee code of the phone's courier. */
export const courierCode = () => storedUser('QOV')?.partnerId;

/** The employee as whom the session of each sub-app works. */
const employees = {
  Driver: () => storedUser('Driver')?.userCode,
  HRM: () => storedUser('HRM')?.emp_code,
  CRM: () => storedUser('CRM')?.userCode,
  Ticket: () => storedUser('Ticket')?.user_erp_code,
  Scan: () => storedUser('Scan')?.partner_id,
};

export type GuestApp = keyof typeof employees;

/**
 * Whom a session serves. One that began without a courier serves whoever comes, but for HR's. Where an earlier version
 * has noted nothing, it is its own employee's.
 */
function ownerOf(name: GuestApp) {
  const courier = storage.getString(subApps[name].owner);
  return courier || (courier === undefined || name === 'HRM' ? employees[name]() : undefined);
}

/** A session serves the courier with whom it began. While nobody is logged in as courier, it waits. */
export function isOwnSession(name: GuestApp) {
  const courier = courierCode();
  const owner = ownerOf(name);
  return !!storedUser(name) && (!courier || !owner || owner === courier);
}

/** Whoever takes over the phone would work in the name of the courier before. */
export function endForeignSessions() {
  for (const name of Object.keys(employees) as GuestApp[]) {
    const { record, drawer, logout } = subApps[name];
    if (!storage.getString(record) || isOwnSession(name)) continue;
    forgetSession(logout.deletes);
    endRoute(drawer, () => true);
  }
}
