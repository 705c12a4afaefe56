import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { loseAnswer } from '@test/line';
import { inFront, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { changePassHRM, changePassword } from '@/api/common/logins';
import { storage } from '@/platform/keyValue';

const email = 'demo@example.com';
const incomplete = 'Vui lòng nhập đầy đủ thông tin!';
const changed = 'Thay đổi mật khẩu thành công';

const [mail, password, newPassword, repeated] = ['Email', 'Mật khẩu', 'Nhập mật khẩu mới', 'Nhập lại mật khẩu mới'];

test.each([
  ['changePassword', { [mail]: email, [password]: 'demo', [newPassword]: 'a b' }, incomplete],
  [
    'changePassword',
    { [mail]: email, [password]: 'demo', [newPassword]: 'a', [repeated]: 'A' },
    'Nhập lại mật khẩu không đúng!',
  ],
  [
    'changePassword',
    { [mail]: email, [password]: 'x', [newPassword]: 'a', [repeated]: 'a' },
    'Tài khoản hoặc mật khẩu không đúng',
  ],
  ['changePassword', { [mail]: email, [password]: 'demo', [newPassword]: 'a', [repeated]: 'a' }, changed],
  ['forgotPassword', {}, 'Vui lòng nhập email'],
  ['forgotPassword', { [mail]: email }, 'Mật khẩu đã được gửi về email của bạn! Vui lòng kiểm tra lại email!'],
  ['ChangePassHRM', { [newPassword]: 'a', [repeated]: 'b' }, incomplete],
  ['ChangePassHRM', { [password]: 'x', [newPassword]: 'a', [repeated]: 'a' }, 'Mật khẩu hiện tại không đúng'],
  ['ChangePassHRM', { [password]: 'demo', [newPassword]: 'a', [repeated]: 'a' }, changed],
] as const)('%s with %j', async (route, typed, text) => {
  openScreen(route);
  const button = await screen.findByText('Cập nhật');
  for (const [label, value] of Object.entries(typed)) fireEvent.changeText(screen.getByLabelText(label), value);
  fireEvent.press(button);

  expect(await screen.findByText(text)).toBeOnTheScreen();
  const isHrChanged = route === 'ChangePassHRM' && text === changed;
  expect(sandbox.data.logins.passwords).toMatchObject({
    Ticket: route === 'changePassword' && text === changed ? 'a' : 'demo',
    HRM: isHrChanged ? 'a' : 'demo',
  });
  if (isHrChanged) await waitFor(() => expect(inFront()).toBe('LoginHRM'));
  expect(!!storage.getString('AuthHRM')).toBe(!isHrChanged);
});

test.each([
  ['changePassword', changePassword, { [mail]: email }],
  ['ChangePassHRM', changePassHRM, {}],
] as const)('%s tells that the change whose answer was lost may hold', async (route, operation, more) => {
  openScreen(route);
  const button = await screen.findByText('Cập nhật');
  const typed = { ...more, [password]: 'demo', [newPassword]: 'a', [repeated]: 'a' };
  for (const [label, value] of Object.entries(typed)) fireEvent.changeText(screen.getByLabelText(label), value);
  loseAnswer(operation);
  fireEvent.press(button);
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');
  fireEvent.press(button);
  await screen.findByText(/không đúng .*hãy thử đăng nhập bằng mật khẩu mới/);
});
