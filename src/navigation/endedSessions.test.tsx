/*
 * Checks where the app goes, and what becomes of a half-filled form, when a service answers 401.
 * The helpers log in through the login's own fields, lose the session while a trip cost is being
 * sent, or end it with a call that no screen made. The tests then look at the route in front and,
 * after a new login, for the amount that was typed. An answer set in the sandbox has to stand
 * before the step that calls the service, so the order of lines within a test matters.
 */
import { employee } from '@sandbox/logins/employee';
import { currentRoute, inFront, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, pressBack, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { LoginApiDriverV2QOV } from '@/api/common/logins';
import { getOrgs } from '@/api/transport/masterData';
import { createTransportTripCost, getTransportTripCosts } from '@/api/transport/tripCosts';
import { navigate, navigationGoBack } from './ref';

/**
 * A function and not one shared object, because the body of a `Response` can be read only once.
 */
const refusal = () => Response.json({ message: 'Hết phiên' }, { status: 401 });
/**
 * The app's own words for an ended session, while 'Hết phiên' comes from the service in `refusal`.
 * The tests tell by these two texts which message was shown.
 */
const sessionIsOver = 'Phiên đăng nhập đã hết hạn, vui lòng đăng nhập lại';
const amountField = 'Chi phí bao gồm VAT (Vnđ)';

/**
 * The reply carries `userId`, so `logIn(999)` comes back as somebody other than the default
 * driver.
 */
async function logIn(userId = employee.Driver.userId) {
  sandbox.reply(LoginApiDriverV2QOV, { success: true, data: { ...employee.Driver, userId, token: 'new' } });
  // More than one login form may be found, so the last match is filled in. The wait is needed only
  // here: once the user code is there, the password field is looked up at once.
  fireEvent.changeText((await screen.findAllByTestId('UserCode')).at(-1)!, 'demo');
  fireEvent.changeText(screen.getAllByTestId('Password').at(-1)!, 'demo');
  await press('Đăng nhập');
}

/** A driver enters a toll with its receipt, and is no longer logged in when he sends it. */
async function loseSessionOnSending() {
  openScreen('AddTripCostDriver', { id: 3 });
  await pick('Loại phí', 'Phí đường bộ');
  await pick('Nhóm phí', 'Phí cao tốc');
  await type(amountField, '98,000');
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  // The photo has to be in the form before it is sent, so the test waits for its label.
  await screen.findByLabelText('Xem ảnh 1');
  sandbox.answer(createTransportTripCost, refusal);
  await press('Hoàn tất');
  await waitFor(() => expect(inFront()).toBe('LoginDriverV2'));
  await screen.findByText('Hết phiên');
  // A refused sending shows the service's own message, and the general one does not come on top of
  // it.
  expect(screen.queryByText(sessionIsOver)).toBeNull();
  // The query passes over hidden elements, so this says that the form is out of sight, not that it
  // is gone.
  expect(screen.queryByLabelText(amountField)).toBeNull();
}

/** A service refuses what nobody has asked for. */
async function endSession() {
  // The refusal is swallowed by the `catch`, so that it does not fail the test; what counts is how
  // the app responds to the 401.
  sandbox.answer(getOrgs, refusal);
  await act(() => getOrgs({}).catch(() => {}));
}

test('a look in the background moves nobody, and Back from the login returns to the form', async () => {
  openScreen('PinkBillIndex');
  await screen.findByText('Nhập liên hồng');
  await endSession();
  // The drivers' session has ended, but the couriers' screen is in front, so no login appears.
  expect(currentRoute()?.name).toBe('PinkBillIndex');

  act(() => navigate('LoginDriverV2'));
  await logIn();
  await waitFor(() => expect(inFront()).toBe('DrawerDriverV2Navigation'));
  // The same refusal as before, but now the drivers' sub-app is in front, and this time its login
  // comes.
  await endSession();
  await waitFor(() => expect(inFront()).toBe('LoginDriverV2'));
  pressBack();
  await waitFor(() => expect(currentRoute()?.name).toBe('PinkBillIndex'));
});

test('a sheet waits with its screen', async () => {
  openScreen('AddTripCostDriver', { id: 3 });
  await press('Loại phí', 'combobox');
  await screen.findByRole('radio', { name: 'Phí đường bộ' });
  await endSession();
  await waitFor(() => expect(inFront()).toBe('LoginDriverV2'));
  // While the login is in front, the options of the sheet cannot be seen.
  expect(screen.queryByRole('radio', { name: 'Phí đường bộ' })).toBeNull();
  await logIn();
  // Nothing opens the sheet a second time: it is back with its screen, and the option can be
  // pressed directly.
  await press('Phí đường bộ', 'radio');
  await screen.findByText('Phí đường bộ');
});

test('what was entered waits beneath the login for its user', async () => {
  await loseSessionOnSending();
  await logIn();
  expect(await screen.findByLabelText(amountField)).toHaveDisplayValue('98,000');
  expect(screen.getByLabelText('Xem ảnh 1')).toBeVisible();
});

// Each row is a way out of the drivers' login that has to end in the couriers' app, with the form
// kept for later.
test.each([
  ['Back', async () => pressBack()],
  [
    'Back, again and again',
    async () => {
      // The first Back brings the couriers' app forward, the second the login again. The third
      // press, after the loop, is checked by the test itself.
      for (const next of ['DrawerNavigation', 'LoginDriverV2']) {
        pressBack();
        await waitFor(() => expect(inFront()).toBe(next));
      }
      pressBack();
    },
  ],
  [
    'the list of apps',
    async () => {
      await press('Chuyển ứng dụng');
      await press('App Zudo nhận');
    },
  ],
])('what was entered waits also while its user returns to the couriers’ app, by %s', async (_, leave) => {
  openScreen('MainTabQov');
  // The session still holds here, so the login gives way to the sub-app without anything being
  // typed.
  act(() => navigate('LoginDriverV2'));
  await waitFor(() => expect(inFront()).toBe('DrawerDriverV2Navigation'));
  act(() => navigate('AddTripCostDriver', { id: 3 }));
  await type(amountField, '98,000');
  await endSession();
  await waitFor(() => expect(inFront()).toBe('LoginDriverV2'));
  await leave();
  await waitFor(() => expect(inFront()).toBe('DrawerNavigation'));
  // The couriers' app was in front until now; going to the login again and through it must lead to
  // the same form, with '98,000' in it.
  act(() => navigate('LoginDriverV2'));
  await logIn();
  expect(await screen.findByLabelText(amountField)).toHaveDisplayValue('98,000');
});

test('another user begins anew', async () => {
  await loseSessionOnSending();
  await logIn(999);
  await waitFor(() => expect(inFront()).toBe('DrawerDriverV2Navigation'));
  await waitFor(() => expect(currentRoute()?.name).toBe('Home'));
  // Hidden elements are included, unlike in the other checks: the first user's form must not even
  // wait beneath.
  expect(screen.queryByLabelText(amountField, { includeHiddenElements: true })).toBeNull();
});

test('a session that ends while a screen loads says so once, and no more after the login', async () => {
  openScreen('TripCostDriver', { id: 3 });
  await screen.findByText('1,320,000');
  // Another screen is opened above, so that the way back makes the costs load again, this time
  // with a refusal.
  act(() => navigate('FindBill'));
  sandbox.answer(getTransportTripCosts, refusal);
  act(navigationGoBack);
  expect(await screen.findAllByText(sessionIsOver)).toHaveLength(1);
  expect(inFront()).toBe('LoginDriverV2');

  // An empty list replaces the refusal before the login. That 1,320,000 then disappears shows that
  // the screen has loaded anew and does not keep its old rows.
  sandbox.reply(getTransportTripCosts, { success: true, data: { data: [] } });
  await logIn();
  await waitFor(() => expect(currentRoute()?.name).toBe('TripCostDriver'));
  await waitFor(() => expect(screen.queryByText('1,320,000')).toBeNull());
  expect(screen.queryByText('Hết phiên')).toBeNull();
});
