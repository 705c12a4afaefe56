import {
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
import { employee } from './employee';

const courier = courierSession('demo', employee.key);

const stored = {
  ...courier,
  [COURIER_COPY_KEY]: courier[ROZER_USER_DATA_KEY],
  [COURIER_MENU_COPY_KEY]: courier[ROZER_MENU],
  [QOV_ANDROID_KEY]: 'demo',
  [LAST_COMMITMENT_KEY]: new Date().toDateString(),
  ...scanSession('demo', employee.key),
  ...driverSession(employee.Driver),
  ...hrmSession(employee.HRM),
  ...crmSession(employee.CRM),
  ...ticketSession(employee.Ticket),
};

/** What a phone keeps, by key, while the demo employee is logged in everywhere and has given today's pledge. */
export const storedSessions = Object.entries(stored).map(
  ([key, value]) => [key, typeof value === 'string' ? value : JSON.stringify(value)] as const,
);
