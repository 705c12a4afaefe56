/*
 * Checks how the HR login depends on the courier who is logged in on the same phone: which names
 * it accepts, whom a stored session serves, and when a remembered password is dropped. Each test
 * first writes the courier and any older records to storage, then calls `open`, as the login
 * screen reads them when it appears.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { inFront } from '@test/openScreen';
import { App } from '@/app/App';
import * as settings from '@/constants/settings';
import { navigationRef, reset } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { secureStore } from '@/platform/secureStore';

/**
 * The reset has to wait for the navigation to be ready; before that there is no state to replace.
 */
async function open(login: 'LoginHRM' | 'LoginTicket' = 'LoginHRM') {
  render(<App />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  act(() => reset(login));
}

const logInCourier = (partnerId: string) =>
  storage.set('VureridiZEDAZ', JSON.stringify({ androidKey: 'demo', partnerId, datarole: '', type: 'QOV' }));

const wrongName = 'Vui lòng nhập đúng mã nhân viên đang đăng nhập app giao nhận!';

// `names` is matched with the name that is typed, `codes` with the code of the courier on the
// phone. In the last row an empty exempt code must not match a phone that has no courier.
test.each([
  ['their own employee code', 'NV0123', 'NV0123', {}, true],
  ['a code in other letters', 'NV0123', 'nv0123', {}, false],
  ['the code of a colleague', 'NV0456', 'NV0123', {}, false],
  ['the code of a colleague, as one who may', 'NV0456', 'NV0123', { codes: ['NV0456'] }, true],
  ['a name that all may use', 'NV0456', 'NV0123', { names: ['NV0123'] }, true],
  ['a code on a phone without a courier', undefined, 'NV0123', { codes: [''] }, false],
])('an employee logs in with %s', async (_, courier, name, { names = [], codes = [] }: Exempt, isLoggedIn) => {
  const replaced = [
    jest.replaceProperty(settings, 'HRM_LOGIN_EXEMPT_USERNAMES', names),
    jest.replaceProperty(settings, 'HRM_LOGIN_EXEMPT_EMPLOYEE_CODES', codes),
  ];
  if (courier) logInCourier(courier);
  await open();
  // Another login screen may still be mounted beneath, so the last match is the one in front.
  fireEvent.changeText(screen.getAllByTestId('UserCode').at(-1)!, name);
  fireEvent.changeText(screen.getAllByTestId('Password').at(-1)!, 'demo');
  fireEvent.press(screen.getAllByTestId('LoginButton').at(-1)!);

  if (isLoggedIn) await waitFor(() => expect(inFront()).toBe('DrawerHRMNavigation'));
  else expect(await screen.findByText(wrongName)).toBeOnTheScreen();
  replaced.forEach((setting) => setting.restore());
});

type Exempt = { names?: string[]; codes?: string[] };

// The session belongs to `NV0123`. Without a stored owner that code decides; with one, the owner
// does: in the last row the courier has the very code of the session, yet it ends because `NV0456`
// opened it.
test.each([
  ['who opened it', 'NV0123', undefined, true],
  ['who opened it as somebody else', 'NV0456', 'NV0456', true],
  ['who took over the phone', 'NV0456', undefined, false],
  ['who took over the phone from one who may use any name', 'NV0123', 'NV0456', false],
])('an HR session serves the courier %s', async (_, courier, owner, goesOn) => {
  logInCourier(courier);
  storage.set('DatauserHrm', JSON.stringify({ emp_code: 'NV0123', permission: '' }));
  storage.set('AuthHRM', '{"authorization":"token"}');
  if (owner) storage.set('OwnerHRM', owner);
  await open();

  await waitFor(() => expect(inFront()).toBe(goesOn ? 'DrawerHRMNavigation' : 'LoginHRM'));
  // A session that does not go on must also be gone from storage, not just passed over.
  expect(!!storage.getString('AuthHRM')).toBe(goesOn);
});

// Name and password stay if they were remembered for this courier or for nobody, and go if for
// someone else.
test.each([
  ['stay for the courier who left them', 'LoginHRM', 'NV0456', 'NV0456', 'NV0123', 'secret'],
  ['go when another one opens the login', 'LoginHRM', 'NV0456', 'NV0123', '', ''],
  ['go in the other sub-apps, too', 'LoginTicket', 'NV0456', 'NV0123', '', ''],
  ['stay where nobody was logged in as courier', 'LoginTicket', '', 'NV0123', 'NV0123', 'secret'],
] as const)('a remembered name and password %s', async (_, login, owner, courier, name, password) => {
  const keys = login === 'LoginHRM' ? 'hrm' : 'ticket';
  storage.set(`${keys}_username`, 'NV0123');
  storage.set(`${keys}_rememberedFor`, owner);
  await secureStore.set(`${keys}_password`, 'secret');
  logInCourier(courier);
  await open(login);

  // The secure store answers later than the screen appears, so both the stored password and the
  // field are waited for.
  await waitFor(async () => expect((await secureStore.get(`${keys}_password`)) ?? '').toBe(password));
  await waitFor(() => expect(screen.getAllByTestId('Password').at(-1)).toHaveDisplayValue(password));
  expect(screen.getAllByTestId('UserCode').at(-1)).toHaveDisplayValue(name);
});
