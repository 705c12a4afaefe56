/*
 * Answers the login, password and phone checks of the sandbox from a small state in memory. A
 * courier's key is looked up among the prepared keys and then among the cast, whereas the other
 * services want a name and a password. The replies themselves come from accountsOf. Each call of
 * logins registers its handlers on the given answer function and returns the state they work on,
 * so whoever holds it can change passwords or phones between requests.
 */
import {
  changePassHRM,
  changePassword,
  createTokenStringee,
  forgotPassword,
  ImeiAppORVICheck,
  LoginApi,
  LoginApiCRM,
  LoginApiDriverV2QOV,
  loginHRM,
  LoginApiTicketQOV,
  type KeyLoginReply,
} from '../../src/api/common/logins';
import { people, type Person } from '../cast';
import type { Answers } from '../frame';
import { accountsOf, employee } from './employee';

/**
 * The demo courier's data without the datarole, so that keys can reuse it with no role or another
 * one.
 */
const { data: owner } = employee.key;

type Key = { meaning: string; reply: KeyLoginReply };

/** What couriers type to get in. */
export const goodKeys: Record<string, Key> = {
  demo: { meaning: 'App Zudo nhận, and with it App thanh lý; App Scan', reply: employee.key },
  giaonhan: { meaning: 'App Zudo nhận as an ordinary courier, who pledges every day', reply: { data: owner } },
  taisan: {
    meaning: 'App Zudo nhận as an asset manager',
    reply: { data: owner, datarole: [{ roleID: 1000055, roleName: 'Quản Lý Tài Sản - Công Cụ' }] },
  },
};

/** What they type to see a refusal. */
export const refusedKeys: Record<string, Key> = {
  khongco: { meaning: 'nobody has it', reply: { data: { partnerID: '-1' } } },
  dangdung: { meaning: 'in use on another phone', reply: { data: { partnerID: '-2' } } },
  loi: { meaning: 'could not be activated', reply: { data: { partnerID: '-3' } } },
  chuabuucuc: { meaning: 'its employee has no post office', reply: { data: { ...owner, PostCode: '' } } },
  maymoi: { meaning: 'HR has yet to approve this phone', reply: employee.key },
};

/** Whoever is named by their login, code or e-mail. */
export const userNamed = (name?: string): Person | undefined =>
  Object.values(people).find(({ login, code, email }) => login && [login, code, email].includes(name ?? ''));

/**
 * An unknown name and a wrong password get the same reply.
 */
const wrongLogin = { success: false, message: 'Tài khoản hoặc mật khẩu không đúng' };

/** Who may log in, and with what. */
export function logins({ answer }: Answers) {
  // Made anew in each call, so a password changed in one sandbox doesn't reach the next.
  const data = {
    passwords: { Driver: 'demo', HRM: 'demo', CRM: 'demo', Ticket: 'demo' },
    /** What HR says of the phone for some keys; the phones of the others are approved. */
    phones: { maymoi: 'new' } as Record<string, 'new' | 'seen' | 'waiting' | undefined>,
  };
  // These are the objects inside data: a changed entry is seen by the handlers, but a whole new
  // passwords or phones object put into data would not be.
  const { passwords, phones } = data;

  // A service has one password for everybody, so changing it for one person changes it for all.
  const isRight = (subApp: keyof typeof passwords, name: string, password: string) =>
    !!userNamed(name) && password === passwords[subApp];
  // Call it only once userNamed has found the name, as the checks before each use ensure;
  // accountsOf would throw on undefined.
  const accounts = (name: string) => accountsOf(userNamed(name)!);

  answer(LoginApi, ({ AndroidKey }) => {
    // The key maymoi goes from new to seen at its first phone check, and from seen to waiting
    // here, at the next login.
    if (phones[AndroidKey] === 'seen') phones[AndroidKey] = 'waiting';
    // Prepared keys win over people, so a person whose login equals one of them gets the prepared
    // reply.
    const reply =
      (goodKeys[AndroidKey] ?? refusedKeys[AndroidKey])?.reply ?? (userNamed(AndroidKey) && accounts(AndroidKey).key);
    // Refused keys also go out with errorCode 200, their refusal being in the data, such as
    // partnerID -1. Only a key found nowhere gets 401.
    return reply ? { errorCode: '200', ...reply } : { errorCode: '401', errorMessage: 'Invalid AndroidKey' };
  });

  answer(ImeiAppORVICheck, ({ AndroidKey }) => {
    // Has to come before the step to seen, which would otherwise undo the waiting and let the
    // phone through to the reply below.
    if (phones[AndroidKey] === 'waiting') {
      return { ReturnCode: '0', ReturnMessage: 'Thiết bị chưa được xác nhận từ HCNS' };
    }
    // Phones without an entry stay without one and are reported as Y.
    if (phones[AndroidKey]) phones[AndroidKey] = 'seen';
    return { ReturnCode: '200', Data: [{ Imei: phones[AndroidKey] ? 'N' : 'Y' }] };
  });

  answer(createTokenStringee, () => ({ success: true, data: { token: 'call-token' } }));

  answer(LoginApiDriverV2QOV, ({ username, password }) =>
    isRight('Driver', username, password) ? { success: true, data: accounts(username).Driver } : wrongLogin,
  );
  answer(loginHRM, ({ username, password }) =>
    isRight('HRM', username, password) ? { success: true, data: accounts(username).HRM } : wrongLogin,
  );
  // CRM names the user account and tells the outcome by statusCode, where the other password
  // logins use success.
  answer(LoginApiCRM, ({ account, password }) =>
    isRight('CRM', account, password)
      ? { statusCode: 200, data: accounts(account).CRM }
      : { statusCode: 401, ...wrongLogin },
  );
  answer(LoginApiTicketQOV, ({ username, password }) =>
    isRight('Ticket', username, password) ? { success: true, data: accounts(username).Ticket } : wrongLogin,
  );

  answer(changePassword, ({ email, password, newPassword }) => {
    if (!isRight('Ticket', email, password)) return wrongLogin;
    passwords.Ticket = newPassword;
    return { success: true };
  });
  answer(forgotPassword, () => {
    // Back to the starting password, for everybody.
    passwords.Ticket = 'demo';
    return { success: true };
  });
  answer(changePassHRM, ({ oldPass, newPass }) => {
    // Compared with the shared HRM password directly, as no name is looked up here.
    if (oldPass !== passwords.HRM) return { success: false, message: 'Mật khẩu hiện tại không đúng' };
    passwords.HRM = newPass;
    return { success: true };
  });

  return data;
}
