import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { fetchInfoPartner, UnlockUserKey } from '@/api/courier/staff';

test('leaving the code field finds the employee; only the button unlocks their key', async () => {
  const user = userEvent.setup();
  const asked: string[] = [];
  sandbox.answer(fetchInfoPartner, ({ BPartnerValue }) => {
    asked.push(`find ${BPartnerValue}`);
    return BPartnerValue === 'NV1' ? { ReturnCode: 200, Data: { van: 'Trần Quốc Toàn' } } : { ReturnCode: '1' };
  });
  sandbox.answer(UnlockUserKey, ({ empCode }) => {
    asked.push(`unlock ${empCode}`);
    return { ErrorCode: '200', AndroidKey: 'KVR-1' };
  });

  openScreen('UnlockAndroidKey');
  const field = await screen.findByLabelText('Nhập mã nhân viên');
  const press = () => user.press(screen.getByRole('button', { name: 'Mở khoá' }));

  await press();
  expect(await screen.findByText('vui lòng nhập androidkey')).toBeVisible();

  await user.type(field, 'NV1'); // ends with leaving the field
  expect(await screen.findByText('Tên nhân viên: Trần Quốc Toàn')).toBeVisible();
  fireEvent(field, 'focus');
  fireEvent(field, 'blur');
  expect(asked).toEqual(['find NV1']);

  await press();
  expect(await screen.findByText('AndroidKey: KVR-1')).toBeVisible();

  fireEvent.changeText(field, 'NV');
  fireEvent.changeText(field, 'NV1');
  expect(screen.queryByText(/KVR-1|Trần/)).toBeNull();
  await press();
  await screen.findByText('Tên nhân viên: Trần Quốc Toàn');

  await user.type(field, '2');
  expect(await screen.findByText('Không tìm thấy nhân viên')).toBeVisible();
  expect(screen.queryByText(/KVR-1|Trần/)).toBeNull();
  expect(asked).toEqual(['find NV1', 'unlock NV1', 'find NV1', 'find NV12']);
});

test.each([
  ['VerificationCode', 'XT-DEMO-4821'],
  ['FshopBarcode', 'FS-DEMO-907316'],
] as const)('on %s the courier shows the code that the service has issued', async (route, code) => {
  openScreen(route);
  expect(await screen.findByText(code)).toBeVisible();
});

test.each([
  ['https://example.com/quy-trinh', true],
  ['file:///data/data/app/databases/kv', false],
  [undefined, false],
])('of %s as a web page, that it is shown is %s', async (link, isShown) => {
  openScreen('WebviewPage', { link, title: 'File' });
  expect(await screen.findByText('File')).toBeVisible();
  expect(screen.queryByText('Không mở được trang này') === null).toBe(isShown);
});
