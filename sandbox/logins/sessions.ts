import { dataActiveGNQOX } from '../../src/constants/menus';
import {
  asyncKeys,
  COURIER_COPY_KEY,
  COURIER_MENU_COPY_KEY,
  LAST_COMMITMENT_KEY,
  QOV_ANDROID_KEY,
  ROZER_MENU,
  ROZER_USER_DATA_KEY,
} from '../../src/constants/storageKeys';
import {
  courierSession,
  crmSession,
  driverSession,
  hrmSession,
  scanSession,
  ticketSession,
} from '../../src/screen/Login/sessions';
import { people, type Person } from '../cast';
import { accountsOf } from './employee';

/** What a phone keeps, by key, while somebody is logged in everywhere and has given today's pledge. */
export function sessionsOf(person: Person) {
  const accounts = accountsOf(person);
  const key = person.login ?? person.code;
  const { [ROZER_USER_DATA_KEY]: record, [ROZER_MENU]: menu } = courierSession(key, accounts.key);
  // No login makes a courier of the express brand.
  const isExpress = person === people.expressCourier;
  const courier = isExpress ? { ...record, type: 'QOX' } : record;

  return Object.entries({
    [ROZER_USER_DATA_KEY]: courier,
    [ROZER_MENU]: menu,
    [COURIER_COPY_KEY]: courier,
    [COURIER_MENU_COPY_KEY]: isExpress ? { ...menu, dataActive: JSON.stringify(dataActiveGNQOX) } : menu,
    [QOV_ANDROID_KEY]: key,
    [LAST_COMMITMENT_KEY]: new Date().toDateString(),
    ...scanSession(key, accounts.key),
    ...driverSession(accounts.Driver),
    ...hrmSession(accounts.HRM),
    ...crmSession(accounts.CRM),
    ...ticketSession(accounts.Ticket),
  }).map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)] as const);
}

/** The same, as a browser keeps it. */
export const browserSessionsOf = (person: Person) =>
  Object.fromEntries(
    sessionsOf(person).map(([key, text]) => [`${asyncKeys.has(key) ? 'async' : 'sync'}/${key}`, text]),
  );
