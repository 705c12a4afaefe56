/*
 * Runs the whole app against a sandbox to check when a notice about the phone shuts the courier
 * out of the home. `visit` sets the next reply, leaves the home and returns, which makes the app
 * ask again. The tests then look for the notice and for a button of the home. They cover which
 * replies change the state, coming back to the app, late answers, a build without the check, and
 * the two ways on from the notice.
 */
import { watchVisits } from '@test/clock';
import { inFront, logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { ImeiAppORVICheck } from '@/api/common/logins';
import { App } from '@/app/App';
import * as settings from '@/constants/settings';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { updates } from '@/platform/updates';

const approved = { ReturnCode: '200', Data: [{ Imei: 'Y' }] };
const other = { ReturnCode: '200', Data: [{ Imei: 'N' }] };
const open = { ReturnCode: '200', Data: [] };
const refused = { ReturnCode: '1' };
/**
 * Recognised by identity in `visit`, so this very object has to be passed. It stands for a failed
 * request, answered with status 502.
 */
const silent = {};

const notice = () => screen.queryByText(/^Androidkey đã được sử dụng/);

/** The courier's home asks at each visit. */
async function visit(reply: object) {
  // Tells that the request has been made, not that the app has dealt with the reply.
  let isAnswered = false;
  sandbox.answer(ImeiAppORVICheck, () => {
    isAnswered = true;
    return reply === silent ? new Response('', { status: 502 }) : { ...reply };
  });
  // Leaving and returning are separate acts, so that the first move is finished before the second
  // begins.
  act(() => {
    navigate('NotiIndex');
  });
  act(navigationGoBack);
  await waitFor(() => expect(isAnswered).toBe(true));
  // Lets the reply and the renders after it settle. Without it a test could still see the state
  // from before the visit.
  await act(async () => {});
}

async function start() {
  logInAs();
  render(<App />);
  await waitFor(() => expect(inFront()).toBe('DrawerNavigation'));
}

const isHomeOpen = () => screen.queryByRole('button', { name: 'Nhập liên hồng' }) !== null;

test('only an answer shuts a courier out of the home, or lets them in again', async () => {
  await start();
  const isShown: boolean[] = [];
  // `open` and `silent` come both before and after the phone is shut out, which shows that they
  // leave either state as it was. Only `approved` takes the notice away; `other` and `refused`
  // bring it up.
  for (const reply of [approved, open, silent, other, open, silent, approved, refused]) {
    await visit(reply);
    isShown.push(!!notice());
    expect(isHomeOpen()).toBe(!notice());
  }
  expect(isShown).toEqual([false, false, false, true, true, true, false, true]);
});

test('a phone that HR has approved meanwhile is open to who comes back to the app', async () => {
  const comeBack = watchVisits();
  await start();
  await visit(other);
  expect(notice()).toBeOnTheScreen();
  // The reply changes without a visit, so coming back to the app has to be what makes it ask
  // again.
  sandbox.answer(ImeiAppORVICheck, () => ({ ...approved }));
  comeBack();
  await waitFor(() => expect(notice()).toBeNull());
});

test('no code is read through the notice', async () => {
  openScreen('ScanScreen');
  await screen.findByTestId('camera');
  await visit(other);
  await waitFor(() => expect(notice()).toBeOnTheScreen());
  // Hidden elements are included: the camera must be gone, not merely covered by the notice.
  expect(screen.queryByTestId('camera', { includeHiddenElements: true })).toBeNull();
});

test('an older answer does not count over a newer one', async () => {
  await start();
  await visit(approved);
  let answerLate: undefined | (() => void);
  // Holds this reply back until `answerLate` is called, so that the next visit overtakes it.
  sandbox.answer(ImeiAppORVICheck, () => new Promise((resolve) => (answerLate = () => resolve({ ...other }))));
  act(() => navigate('NotiIndex'));
  act(navigationGoBack);
  await waitFor(() => expect(answerLate).toBeDefined());
  await visit(approved);
  // The older 'N' arrives last, after the newer 'Y', and must not bring up the notice.
  await act(async () => answerLate!());
  expect(notice()).toBeNull();
});

test('a build that checks no phones shuts nobody out', async () => {
  // Replaced before the app starts, so that the check is off from its first render. `refused`
  // would otherwise bring up the notice.
  const replaced = jest.replaceProperty(settings, 'CHECKKEY', false);
  await start();
  await visit(refused);
  expect(notice()).toBeNull();
  replaced.restore();
});

test('a phone can be registered, or the courier logs out', async () => {
  // Replaced so that logging out does not really restart anything during the test.
  const restart = jest.spyOn(updates, 'restart').mockResolvedValue();
  await start();
  await visit(other);

  fireEvent.press(screen.getByText('Đăng ký thiết bị'));
  expect(await screen.findByText('Đăng ký thiết bị thành công!')).toBeOnTheScreen();
  // Registering does not open the home by itself: the notice stays after the message of success.
  expect(notice()).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Đăng xuất'));
  await waitFor(() => expect(inFront()).toBe('AuthScreen'));
  expect(storage.getString('VureridiZEDAZ')).toBeUndefined();
  // The Android key outlasts the logout, unlike the value checked just before.
  expect(storage.getString('QOV_ANDROID_KEY')).toBe('demo');
  restart.mockRestore();
});
