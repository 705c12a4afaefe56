import {
  DRIVER_FEATURES,
  DRIVER_MENU,
  DRIVER_USER_DATA_KEY,
  HRM_OWNER,
  HRM_USER_DATA_KEY,
  QOV_ANDROID_KEY,
  ROZER_USER_DATA_KEY,
} from '@/constants/storageKeys';
import { subApps } from '@/constants/subApps';
import { trackingEvent, TrackingEventNames } from '@/platform/analytics';
import { forget, storage } from '@/platform/keyValue';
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

/** An HR session serves the courier who opened it. While nobody is logged in as courier, it waits. */
export function isHrSessionOwn() {
  const user = storedUser('HRM');
  const courier = courierCode();
  return !!user && (!courier || courier === (storage.getString(HRM_OWNER) || String(user.emp_code)));
}

export function endForeignHrSession() {
  if (storage.getString(HRM_USER_DATA_KEY) && !isHrSessionOwn()) forget(subApps.HRM.logout.deletes);
}
