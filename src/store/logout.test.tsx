/*
 * Logs out of each sub-app in the running app and checks what is deleted, which login is shown and
 * whether a restart is asked for. All sessions are put into localStorage before each test, so a
 * logout that deletes too much shows up as well. The restart itself is mocked; mounting the app a
 * second time takes its place. The last tests follow the push tags, which must go with the last
 * session only.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { handleDriverError } from '@/api/client/sessions';
import { App } from '@/app/App';
import { subApps, type SubAppName } from '@/constants/subApps';
import type { Routes } from '@/navigation/params';
import { navigate, navigationGoBack, navigationRef } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { push } from '@/platform/push';
import { tags } from '@/platform/push/index.web';
import { updates } from '@/platform/updates';
import { logout } from './logout';

const user = '{"type":"QOV","full_name":"Lan"}';

/** Somebody is signed in everywhere. */
const stored = {
  'sync/VureridiZEDAZ': user,
  'sync/DataMenuQOV': '{}',
  'sync/QOV_ROLE_ACTIVE': '1000025',
  'sync/QOV_ANDROID_KEY': 'demo',
  'async/Datauser': user,
  'async/DataMenu': '{}',
  'async/DataCart': '{}',
  'sync/DatauserDriver': user,
  'sync/AuthDriver': '{}',
  'sync/FeaturesDriver': '[]',
  'sync/MenuDriver': '[]',
  'sync/TokenDriver': 'old',
  'sync/driver_username': 'lan',
  'sync/DatauserHrm': user,
  'sync/AuthHRM': '{}',
  'sync/UuidHRM': '{}',
  'sync/hrm_username': 'lan',
  'sync/DatauserCrm': user,
  'sync/AuthCRM': '{}',
  'sync/MenuCrm': '[]',
  'sync/crm_username': 'lan',
  'sync/DatauserScan': user,
  'sync/devicescan': '1',
  'async/DatauserTicket': user,
  'async/TokenTicket': 'token',
  'async/ticket_username': 'lan',
};

/**
 * The three courier apps delete the same keys. They stand in the order of `stored`, because the
 * test compares them as an ordered list. QOV_ANDROID_KEY and DataCart are absent, since they must
 * outlive the logout.
 */
const courier = ['sync/VureridiZEDAZ', 'sync/DataMenuQOV', 'sync/QOV_ROLE_ACTIVE', 'async/Datauser', 'async/DataMenu'];

async function start() {
  const app = render(<App />);
  // Until the navigation is ready, neither `navigate` nor the current route can be relied on.
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  return app;
}

const inFront = () => navigationRef.getCurrentRoute()?.name;

beforeEach(() => {
  // Assigning a property to localStorage stores an item, so the session is there before the app is
  // first drawn.
  Object.assign(localStorage, stored);
  jest.spyOn(updates, 'restart').mockResolvedValue();
});
afterEach(() => void jest.restoreAllMocks());

test.each<[SubAppName, string[], keyof Routes, boolean]>([
  ['QOV', courier, 'AuthScreen', true],
  ['QOX', courier, 'AuthScreen', true],
  ['Ecom', courier, 'AuthScreen', true],
  ['CRM', ['sync/DatauserCrm', 'sync/AuthCRM', 'sync/MenuCrm'], 'LoginCRM', true],
  ['Ticket', ['async/DatauserTicket', 'async/TokenTicket'], 'LoginTicket', true],
  ['HRM', ['sync/DatauserHrm', 'sync/AuthHRM', 'sync/UuidHRM'], 'LoginHRM', false],
  [
    'Driver',
    ['sync/DatauserDriver', 'sync/AuthDriver', 'sync/FeaturesDriver', 'sync/MenuDriver', 'sync/TokenDriver'],
    'LoginDriverV2',
    true,
  ],
  ['Scan', ['sync/DatauserScan'], 'LoginScanIndex', false],
])('a logout from %s', async (name, deleted, login, restarts) => {
  const app = await start();
  act(() => navigate(subApps[name].drawer));
  // A drawer opens on a phone only, and the home that the app began with has one too.
  fireEvent.press(screen.getAllByText('Đăng xuất', { includeHiddenElements: true }).at(-1)!);

  // Keys that the logout adds, such as the note for the next start, do not show up here, because
  // only those of `stored` are looked at.
  expect(Object.keys(stored).filter((key) => !(key in localStorage))).toEqual(deleted);
  expect(inFront()).toBe(login);
  expect(updates.restart).toHaveBeenCalledTimes(restarts ? 1 : 0);

  // Going back must not lead into the sub-app again: the logout resets the routes instead of
  // adding the login to them.
  act(navigationGoBack);
  expect(inFront()).toBe(login);

  app.unmount();
  // What follows plays the restart. The note left by the logout is a moment old, well within the
  // 30 seconds, so the new app must begin with the same login.
  if (!restarts) return;
  const restarted = await start();
  expect(inFront()).toBe(login);
  restarted.unmount();
});

test('a logout that could not restart the app changes nothing about its next start', async () => {
  // The note is 60 seconds old and the limit is 30, so it is ignored and the app begins with its
  // usual home.
  localStorage.setItem('sync/loggedOutOf', JSON.stringify({ name: 'Ticket', at: Date.now() - 60_000 }));
  const app = await start();
  expect(navigationRef.getRootState()?.routes).toMatchObject([{ name: 'DrawerNavigation' }]);
  app.unmount();
});

test('a phone gets notices until the last user has logged out', () => {
  const courierTags = { APP: 'QOV', androidKey: 'demo', EmpERP: '00012345' };
  push.sendTags(courierTags);
  // Five sessions end while the courier's is still stored, so the tags have to stay until the
  // logout from QOV.
  (['CRM', 'Ticket', 'HRM', 'Driver', 'Scan'] as const).forEach((name) => logout(name));
  expect(tags).toEqual(courierTags);
  logout('QOV');
  expect(tags).toEqual({});
});

test('the last session takes its notices along when its service ends it', async () => {
  // Takes away the sessions that `beforeEach` has stored, which leaves the driver's as the only
  // one.
  localStorage.clear();
  storage.set('DatauserDriver', user);
  push.sendTags({ APP: 'TMS_QOV' });
  // A 401 from the service must end the session just as a logout does, tags included.
  await handleDriverError({ status: 401 });
  expect(tags).toEqual({});
});
