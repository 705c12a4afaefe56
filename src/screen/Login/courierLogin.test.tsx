/*
 * Runs the courier's login through the whole app against sandbox replies: refused keys, the
 * approval of the phone, its registration, and the records a login leaves. The last tests write to
 * storage, or type a key, before a fresh render to see what the next start makes of it. Most cases
 * share `logIn`, which renders the app, so a reply has to be set before it is called.
 */
import { employee } from '@sandbox/logins/employee';
import { inFront } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { md5 } from 'js-md5';

import { ImeiAppORVICheck, LoginApi } from '@/api/common/logins';
import { App } from '@/app/App';
import { dataActiveQLTS, dataGN } from '@/constants/menus';
import * as settings from '@/constants/settings';
import { storage } from '@/platform/keyValue';
import { tags } from '@/platform/push/index.web';

async function logIn(key = 'demo') {
  render(<App />);
  fireEvent.changeText(await screen.findByTestId('UserCode'), key);
  fireEvent.press(screen.getByTestId('LoginButton'));
}

/**
 * These two texts repeat the ones in the login's code. `waiting` also decides a branch there, so a
 * changed letter would bring up the offer to register.
 */
const unknown = 'Thiết bị chưa được đăng ký, vui lòng liên hệ HCNS để đăng ký thiết bị này!';
const waiting = 'Thiết bị chưa được xác nhận từ HCNS';

// A negative `partnerID` picks its own text even without a post office. `NV1` has no such text and
// no `PostCode`, so it ends at the message about the post office, as does a reply without data.
test.each([
  [
    'a key that nobody has',
    { errorCode: '1', errorMessage: 'Invalid AndroidKey' },
    'Thông tin đăng nhập không chính xác',
  ],
  ['a key that is missing', { errorCode: '200', data: { partnerID: '-1' } }, 'Khóa không tồn tại'],
  ['a key in use', { errorCode: 200, data: { partnerID: '-2' } }, 'Key đã kích hoạt'],
  ['a key that was not stored', { errorCode: '200', data: { partnerID: '-3' } }, 'Lỗi lưu kích hoạt key'],
  [
    'an employee without a post office',
    { errorCode: '200', data: { partnerID: 'NV1' } },
    'Nhân viên này chưa được gán bưu cục',
  ],
  ['a reply without an employee', { errorCode: '200' }, 'Nhân viên này chưa được gán bưu cục'],
])('%s is refused', async (_, reply, text) => {
  sandbox.reply<never[], object>(LoginApi, reply);
  await logIn();
  expect(await screen.findByText(text)).toBeOnTheScreen();
  // A refused key must leave no courier record behind, or the next start would find a session.
  expect(storage.getString('VureridiZEDAZ')).toBeUndefined();
});

// The last column says whether the dialog offers to register. Every refusal here offers it except
// the one that waits for approval, because that phone is registered already.
test.each([
  ['approved', { ReturnCode: '200', Data: [{ Imei: 'Y' }] }, undefined, false],
  ['unknown', { ReturnCode: '200', Data: [{ Imei: 'N' }] }, unknown, true],
  ['unmentioned', { ReturnCode: '200', Data: [] }, unknown, true],
  ['refused', { ReturnCode: '1', ReturnMessage: 'Máy đã khoá' }, 'Máy đã khoá', true],
  ['waiting for approval', { ReturnCode: '1', ReturnMessage: waiting }, waiting, false],
])('a phone that is %s', async (_, reply, text, mayRegister) => {
  sandbox.reply(ImeiAppORVICheck, reply);
  await logIn();

  if (text) expect(await screen.findByText(text)).toBeOnTheScreen();
  else await waitFor(() => expect(inFront()).toBe('DrawerNavigation'));
  expect(!!screen.queryByText('Đăng ký')).toBe(mayRegister);
});

test.each([
  ['registers', undefined, 'Đăng ký thiết bị thành công, vui lòng thông báo đến HCNS để duyệt thiết bị này'],
  ['is refused', { errorCode: '1', errorMessage: 'Đã có máy khác' }, 'Đã có máy khác'],
])('a phone that is unknown %s with the key of the press', async (_, reply, text) => {
  const asked: string[] = [];
  render(<App />);
  // Switches remembering off, so the login empties the field before it sends the key.
  fireEvent.press(await screen.findByRole('checkbox'));
  fireEvent.changeText(screen.getByTestId('UserCode'), 'maymoi');
  expect(storage.getString('QOV_ANDROID_KEY')).toBeUndefined();
  fireEvent.press(screen.getByTestId('LoginButton'));
  await screen.findByText(unknown);
  // The field is searched among hidden elements, too, because the dialog now stands over the page.
  expect(screen.getByTestId('UserCode', { includeHiddenElements: true }).props.value).toBe('');

  // Set only after the first login, so `asked` records the registration alone. It has to hold
  // `maymoi` although the field is empty by now.
  sandbox.answer(LoginApi, ({ AndroidKey }) => {
    asked.push(AndroidKey);
    return reply ?? { errorCode: '200' };
  });
  fireEvent.press(screen.getByText('Đăng ký'));
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(asked).toEqual(['maymoi']);
});

// In both cases the phone needs no approval: the reason is shown as a message, but nothing is
// thrown and the login goes on. The exempt key is configured as its MD5 hash, not as the key
// itself.
test.each([
  ['of a build that checks none', 'CHECKKEY', false],
  ['of the exempt key', 'EXEMPT_ANDROID_KEY', md5('demo')],
] as const)('a refused phone %s says so, and logs in', async (_, setting, value) => {
  const replaced = jest.replaceProperty(settings, setting, value as never);
  sandbox.reply(ImeiAppORVICheck, { ReturnCode: '1', ReturnMessage: 'Máy đã khoá' });
  await logIn();
  expect(await screen.findByText('Máy đã khoá')).toBeOnTheScreen();
  await waitFor(() => expect(inFront()).toBe('DrawerNavigation'));
  replaced.restore();
});

test.each([
  ['a courier', [{ roleID: 1000025, roleName: 'Điều độ' }], dataGN],
  ['an asset manager', [{ roleID: 1000055, roleName: 'Quản Lý Tài Sản - Công Cụ' }], dataActiveQLTS],
  ['an employee without roles', [], dataGN],
])('the home menu of %s', async (_, datarole, menu) => {
  // The reply spells the name `partnerName`, while the stored record must still carry it as
  // `PartnerName`.
  const { PartnerName: partnerName, ...data } = employee.key.data;
  sandbox.reply(LoginApi, { errorCode: '200', data: { ...data, partnerName }, datarole });
  await logIn();
  await waitFor(() => expect(inFront()).toBe('DrawerNavigation'));

  // Roles are stored as JSON text, and an empty list as an empty text rather than `[]`.
  expect(storage.getObject('VureridiZEDAZ')).toMatchObject({
    PartnerName: partnerName,
    datarole: datarole.length ? JSON.stringify(datarole) : '',
  });
  expect(storage.getObject('DataMenuQOV')).toEqual({
    androidKey: 'demo',
    dataActive: JSON.stringify(menu),
    dataDeActive: '[]',
  });
});

// The copy of the record opens the app for the type `QOX` only. With `QOV` in the copy the start
// ends at `AuthScreen`, and no `APP` tag is set.
test.each([
  ['a courier', 'sync/VureridiZEDAZ', 'QOV', 'DrawerNavigation', 'QOV'],
  ['an express courier', 'sync/VureridiZEDAZ', 'QOX', 'DrawerNavigationQox', 'QOX'],
  ['an express courier by the copy of the record', 'async/Datauser', 'QOX', 'DrawerNavigationQox', 'QOX'],
  ['a courier by the copy of the record', 'async/Datauser', 'QOV', 'AuthScreen', undefined],
  ['somebody else', 'sync/VureridiZEDAZ', undefined, 'AuthScreen', undefined],
])('the start for %s', async (_, key, type, route, APP) => {
  // The tags are one object shared by the whole module, so it is emptied in place.
  for (const name of Object.keys(tags)) delete tags[name];
  localStorage[key] = JSON.stringify({ androidKey: 'demo', partnerId: 'NV0123', datarole: '', type });
  render(<App />);
  await waitFor(() => expect(inFront()).toBe(route));
  // Lets pending work finish and looks again: the first route reached must also be the one that
  // stays.
  await act(async () => {});
  expect(inFront()).toBe(route);
  expect(tags.APP).toBe(APP);
});

// The button is never pressed, so the key must have been stored while it was typed.
test('a key is kept as it is typed, for the next start', async () => {
  const app = render(<App />);
  fireEvent.changeText(await screen.findByTestId('UserCode'), 'abc');
  app.unmount();
  render(<App />);
  expect((await screen.findByTestId('UserCode')).props.value).toBe('abc');
});
