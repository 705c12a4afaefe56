import { LoginApiCRM, LoginApiDriverV2QOV, loginHRM, LoginApiTicketQOV } from '@/api/logins';
import {
  APP_ID_DRIVER,
  APP_ID_TICKET,
  HRM_LOGIN_EXEMPT_EMPLOYEE_CODES,
  HRM_LOGIN_EXEMPT_USERNAMES,
} from '@/constants/settings';
import {
  DRIVER_FEATURES,
  DRIVER_MENU,
  DRIVER_USER_DATA_KEY,
  HRM_OWNER,
  HRM_USER_DATA_KEY,
  ROZER_USER_DATA_KEY,
} from '@/constants/storageKeys';
import { subApps } from '@/constants/subApps';
import { forget, storage } from '@/platform/keyValue';
import { push } from '@/platform/push';
import type { CourierUserRecord } from '@/store/useCourier';
import type { DriverUserRecord, HrmUserRecord } from '@/store/users';
import { Refusal } from '@/utils/refusal';
import { keep, whole } from './keep';
import { crmSession, driverSession, hrmSession, ticketSession } from './sessions';

export async function logInToTickets(username: string, password: string) {
  const { data } = await LoginApiTicketQOV({ username, password, appId: APP_ID_TICKET });
  keep(ticketSession(whole(data, 'token', 'user')));
}

export async function logInToCrm(account: string, password: string) {
  const { data } = await LoginApiCRM({ account, password });
  keep(crmSession(whole(data, 'token', 'userData')));
}

export async function logInToTransport(email: string, password: string) {
  const { data } = await LoginApiDriverV2QOV({ email, username: email, password, appId: APP_ID_DRIVER });
  keep(driverSession(whole(data, 'token', 'userId')));
  tagDriver();
}

/** Without the list of rights a driver could do nothing: then a new login is due. */
export const isDriverStored = () =>
  [DRIVER_USER_DATA_KEY, DRIVER_FEATURES, DRIVER_MENU].every((key) => storage.getObject(key));

export function tagDriver() {
  const { userCode = '', user_id = '' } = storage.getObject<DriverUserRecord>(DRIVER_USER_DATA_KEY) ?? {};
  push.sendTags({ androidKey: userCode, EmpERP: String(user_id), APP: 'TMS_QOV' });
}

/** The employee code of the phone's courier. */
const courierCode = () => storage.getObject<CourierUserRecord>(ROZER_USER_DATA_KEY)?.partnerId;

/** Employees log in to the HR service on their own phones, but for those whom the build exempts. */
export async function logInToHr(username: string, password: string) {
  const courier = courierCode();
  const mayLogIn =
    username === courier ||
    HRM_LOGIN_EXEMPT_USERNAMES.includes(username) ||
    (!!courier && HRM_LOGIN_EXEMPT_EMPLOYEE_CODES.includes(courier));
  if (!mayLogIn) throw new Refusal('Vui lòng nhập đúng mã nhân viên đang đăng nhập app giao nhận!', {});

  const { data } = await loginHRM({ username, password });
  const login = whole(data, 'token', 'emp_info', 'permission');
  keep({ ...hrmSession(login), [HRM_OWNER]: courier ?? '' });
  push.sendTags({ emp_id: String(login.emp_info.id), APP: 'HRM' });
}

/** An HR session serves the courier who opened it. While nobody is logged in as courier, it waits. */
export function isHrSessionOwn() {
  const user = storage.getObject<HrmUserRecord>(HRM_USER_DATA_KEY);
  const courier = courierCode();
  return !!user && (!courier || courier === (storage.getString(HRM_OWNER) || String(user.emp_code)));
}

export function endForeignHrSession() {
  if (storage.getString(HRM_USER_DATA_KEY) && !isHrSessionOwn()) forget(subApps.HRM.logout.deletes);
}
