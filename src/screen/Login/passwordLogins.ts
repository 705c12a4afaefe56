import { LoginApiCRM, LoginApiDriverV2QOV, loginHRM, LoginApiTicketQOV } from '@/api/common/logins';
import {
  APP_ID_DRIVER,
  APP_ID_TICKET,
  HRM_LOGIN_EXEMPT_EMPLOYEE_CODES,
  HRM_LOGIN_EXEMPT_USERNAMES,
} from '@/constants/settings';
import { push } from '@/platform/push';
import { store } from '@/store';
import { forgetMasterLists } from '@/store/master';
import { Refusal } from '@/utils/refusal';
import { beginSession } from './beginSession';
import { whole } from './keep';
import { crmSession, driverSession, hrmSession, ticketSession } from './sessions';
import { courierCode, tagDriver } from './storedSessions';

export async function logInToTickets(username: string, password: string) {
  const { data } = await LoginApiTicketQOV({ username, password, appId: APP_ID_TICKET });
  beginSession('Ticket', ticketSession(whole(data, 'token', 'user')));
}

export async function logInToCrm(account: string, password: string) {
  const { data } = await LoginApiCRM({ account, password });
  beginSession('CRM', crmSession(whole(data, 'token', 'userData')));
}

export async function logInToTransport(email: string, password: string) {
  const { data } = await LoginApiDriverV2QOV({ email, username: email, password, appId: APP_ID_DRIVER });
  beginSession('Driver', driverSession(whole(data, 'token', 'userId')));
  store.dispatch(forgetMasterLists());
  tagDriver();
}

/** Employees log in to the HR service on their own phones, but for those whom the build exempts. */
export async function logInToHr(username: string, password: string) {
  const courier = courierCode();
  const mayLogIn =
    username === courier ||
    HRM_LOGIN_EXEMPT_USERNAMES.includes(username) ||
    (!!courier && HRM_LOGIN_EXEMPT_EMPLOYEE_CODES.includes(courier));
  if (!mayLogIn) throw new Refusal('Vui lòng nhập đúng mã nhân viên đang đăng nhập app giao nhận!');

  const { data } = await loginHRM({ username, password });
  const login = whole(data, 'token', 'emp_info', 'permission');
  beginSession('HRM', hrmSession(login));
  push.sendTags({ emp_id: String(login.emp_info.id), APP: 'HRM' });
}
