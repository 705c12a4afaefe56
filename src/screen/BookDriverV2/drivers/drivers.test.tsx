/*
 * Tests the driver list and the driver form through what a user sees and presses, with the sandbox
 * answering in place of the service. The list tests cover the status switch, the filter and the
 * rights. The form tests cover whose data is sent: employee, role and licence have to belong
 * together. Most tests start from the sandbox's own records and then look at either the screen,
 * the stored users or the captured request.
 */
import { people } from '@sandbox/cast';
import { testKept } from '@test/kept';
import { loseRequest } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, pressBack, type } from '@test/user';
import { act, screen } from '@testing-library/react-native';
import { createDriverV2API, getDriverListAPI, getUserDriverAPI, updateDriverV2API } from '@/api/transport/drivers';
import { DRIVER_FEATURES } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { commonFailure } from '@/utils/messages';

/**
 * Read anew at each call, so an assertion after a request sees what the sandbox holds by then.
 */
const users = () => sandbox.data.transport.users;
const licencePhoto = 'Xem ảnh Ảnh mặt sau GPLX';

/**
 * Needs an open driver form. It waits until the photo is there before going back, so the sheet is
 * not closed while the picture is still being taken over.
 */
async function takeLicence() {
  await press('Đổi ảnh');
  await press('Chọn ảnh');
  await screen.findByLabelText(licencePhoto, { includeHiddenElements: true }); // beneath the sheet
  pressBack();
}

testKept({
  'changes to a driver': {
    open: () => openScreen('AddDriverV2', { id: people.driver.id }),
    // Both a photo and a role are changed, so the shared checks cover the two kinds of entry
    // together.
    fill: async () => {
      await takeLicence();
      await pick('Vai trò', 'Điều phối vận tải');
    },
    send: () => press('Hoàn tất'),
    success: 'Cập nhật thành công',
    isKept: true,
  },
});

/**
 * The pattern matches the start of the label that DriverListCard builds from 'Hoạt động: ' and the
 * driver's name.
 */
const demoSwitch = { name: /Hoạt động: NV0123/ };

test('a switch moves only when the service has agreed', async () => {
  // A refusal comes first: the message must appear and the switch must still be on. The second
  // answer agrees, and only then may it turn off.
  sandbox.reply(updateDriverV2API, { success: false, message: 'Tài xế đang có chuyến' });
  openScreen('DriverList');
  await press(demoSwitch.name, 'switch');
  await screen.findByText('Tài xế đang có chuyến');
  expect(screen.getByRole('switch', demoSwitch)).toBeChecked();

  sandbox.reply(updateDriverV2API, { success: true, data: {} });
  await press(demoSwitch.name, 'switch');
  await screen.findByRole('switch', { ...demoSwitch, checked: false });
});

test('a driver who was switched off by mistake is not said to be active again when that request got lost', async () => {
  openScreen('DriverList');
  await press(demoSwitch.name, 'switch');
  await screen.findByRole('switch', { ...demoSwitch, checked: false });
  // The first switch has gone through, so the driver is off when this request gets lost. Both the
  // stored status and the switch must then stay off, 'D' and unchecked, instead of falling back to
  // the status the row was loaded with.
  loseRequest(updateDriverV2API);
  await press(demoSwitch.name, 'switch');
  await screen.findByText(commonFailure);
  expect(users()[0]!.status).toBe('D');
  expect(screen.getByRole('switch', demoSwitch)).not.toBeChecked();
});

test('the filter counts at "Lọc", and sends codes alone', async () => {
  const asked: object[] = [];
  // The total tells the requests apart: the first gives 1233 + 1, shown as '1,234', and the second
  // '1,235'. Waiting for these texts therefore waits for the right answer.
  sandbox.answer(getDriverListAPI, (query) => {
    asked.push(query);
    return { success: true, data: { page: { total: 1233 + asked.length } } };
  });
  openScreen('DriverList');
  await screen.findByText('1,234');
  await press('Lọc');
  await pick('Trạng thái tài xế', 'Chưa có xe');
  await press('Lọc');
  await screen.findByText('1,235');
  // The exact comparison proves two things: picking a value sends no request of its own, and the
  // display name in status_filter is never sent.
  expect(asked).toEqual([
    { page: '1', limit: '20' },
    { page: '1', limit: '20', driver_status: 'N' },
  ]);
});

test('who may only look cannot switch, open or add', async () => {
  openScreen('DriverList');
  // The rights are cut down while the list is already open, so the screen has to follow the
  // change. act lets React finish the resulting updates before the next press.
  act(() => storage.set(DRIVER_FEATURES, JSON.stringify(['FLEET_MANAGEMENT__DRIVER__VIEWS'])));
  await press(demoSwitch.name, 'switch');
  await screen.findByText('Không thể chỉnh sửa tài xế');
  await press('Chi tiết');
  await screen.findByText('Không tìm thấy chi tiết tài xế');
  expect(screen.queryByText('Thêm tài xế')).toBeNull();
});

test('the employee whose code is shown becomes a driver, not one who was looked up before', async () => {
  const { accountant, courier } = people;
  openScreen('AddDriverV2', {});
  await fill('Mã nhân viên', accountant.code);
  await screen.findByDisplayValue(accountant.name);
  await pick('Vai trò', 'Tài xế');

  // A known employee and a role are already in the form when the code is changed to an unknown
  // one. Completing must look at the code now shown and report it, not send the accountant found
  // earlier.
  await type('Mã nhân viên', 'NV9999');
  await press('Hoàn tất');
  await screen.findByText('Không tìm thấy nhân viên');

  await fill('Mã nhân viên', courier.code);
  // The role is picked again because it does not carry over to the next employee.
  await pick('Vai trò', 'Tài xế');
  await press('Hoàn tất');
  await screen.findByText('Thành công');
  // The new driver stands first in the sandbox. The demo user in second place shows that exactly
  // one was added, so the failed attempt created nobody.
  expect(users()[0]).toMatchObject({ role_id: 1, profile: { user_code: courier.code, full_name: courier.name } });
  expect(users()[1]!.id).toBe(people.demo.id);
});

test('an employee gets neither the licence nor the role that was entered for another one', async () => {
  const { accountant, courier } = people;
  const sent = jest.fn((_: object) => ({ success: true, data: {} }));
  sandbox.answer(createDriverV2API, sent);
  openScreen('AddDriverV2', {});
  // The photo stays with the first employee looked up; the change to the second must drop it along
  // with the role.
  await takeLicence(); // before any code: it belongs to the first employee
  await fill('Mã nhân viên', accountant.code);
  await screen.findByDisplayValue(accountant.name);
  await pick('Vai trò', 'Tài xế');

  await fill('Mã nhân viên', courier.code);
  await screen.findByDisplayValue(courier.name);
  expect(screen.queryByLabelText(licencePhoto)).toBeNull();
  await press('Hoàn tất');
  // With the role gone, a required value is lacking and nothing may be sent. The request that
  // follows the second pick must carry the courier's code and no files at all.
  expect(sent).not.toHaveBeenCalled();
  await pick('Vai trò', 'Tài xế');
  await press('Hoàn tất');
  await screen.findByText('Thành công');
  expect(sent.mock.calls[0]![0]).toMatchObject({ user_code: courier.code });
  expect(sent.mock.calls[0]![0]).not.toHaveProperty('files');
});

test('a lookup that fails empties the code', async () => {
  // The service itself answers with status 503 here, and its message is shown. The emptied code
  // leaves no unverified employee in the form.
  sandbox.answer(getUserDriverAPI, () => Response.json({ message: 'ERP đang bảo trì' }, { status: 503 }));
  openScreen('AddDriverV2', {});
  await fill('Mã nhân viên', 'NV0124');
  await screen.findByText('ERP đang bảo trì');
  expect(screen.getByLabelText('Mã nhân viên')).toHaveDisplayValue('');
});

test('of a licence only the new side is sent', async () => {
  const sent = jest.fn((_: object) => ({ success: true, data: {} }));
  sandbox.answer(updateDriverV2API, sent);
  openScreen('AddDriverV2', { id: people.driver.id });
  await screen.findByDisplayValue(people.driver.name);
  // Takes the last stored picture away from the driver, then has the form start anew so that it
  // reads the shortened record. The back of the licence is then free for a new photo.
  sandbox.data.transport.users[1]!.img!.pop();
  await press('Làm mới');
  await screen.findByText('Ảnh mặt sau GPLX');
  await takeLicence();
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  // files is a single object named for the back, so the front that was already stored is not sent
  // again. The untouched role still goes along, as the text '1'.
  expect(sent.mock.calls[0]![0]).toMatchObject({ role_id: '1', files: { name: '_DRIVER_LICENSE_BACK.jpg' } });
});
