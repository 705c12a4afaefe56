import { forgetSession } from '@/api/client/sessions';
import {
  DRIVER_FEATURES,
  DRIVER_MENU,
  DRIVER_USER_DATA_KEY,
  QOV_ANDROID_KEY,
  ROZER_USER_DATA_KEY,
} from '@/constants/storageKeys';
import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';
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

/** Whom a session serves. One that began without a courier serves whoever comes, but for HR's: it knows its employee. */
function ownerOf(name: SubAppName) {
  const { owner = '' }: SubApp = subApps[name];
  return storage.getString(owner) || (name === 'HRM' ? String(storedUser(name)?.emp_code) : undefined);
}

/** A session serves the courier with whom it began. While nobody is logged in as courier, it waits. */
export function isOwnSession(name: SubAppName) {
  const courier = courierCode();
  const owner = ownerOf(name);
  return !!storedUser(name) && (!courier || !owner || owner === courier);
}

/** Whoever takes over the phone would work in the name of the courier before. */
export function endForeignSessions() {
  for (const name of ['Driver', 'HRM', 'CRM', 'Ticket', 'Scan'] as const) {
    const { record, drawer, logout } = subApps[name];
    if (!storage.getString(record) || isOwnSession(name)) continue;
    forgetSession(logout.deletes);
    endRoute(drawer, () => true);
  }
}
