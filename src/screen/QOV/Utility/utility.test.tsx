/*
 * Opens whole screens against the sandbox service and works them as a user would. The tests set
 * the sandbox's answers where they need their own, press and type by visible label, and then check
 * both what the screen shows and what was sent. They cover the phone book, the happiness survey,
 * the camera setting and the employee's profile.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { voteHappyNess } from '@/api/courier/surveys';
import { createHookHRM, getEmpByCode } from '@/api/hr/employees';
import { fetchEmpHrm, fetchOrgHrm, fetchPostHrm } from '@/api/hr/phoneBook';
import { EXPRESS_CAMERA_KEY, ROZER_TYPE_CAMERA } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';

// The restart is replaced by a mock that can be counted, as a real one would end the test; the
// rest of expo stays as it is.
jest.mock('expo', () => ({ ...jest.requireActual<object>('expo'), reloadAppAsync: jest.fn() }));
jest.mock('expo-updates', () => ({ isEnabled: false }));

test('the phone book searches a post office, which falls with its branch', async () => {
  const branch = (org_code: string) => ({ id: org_code, org_code, org_name: `Chi nhánh ${org_code}` });
  sandbox.reply(fetchOrgHrm, { success: true, data: ['A', 'B', 'DT'].map(branch) });
  sandbox.reply(fetchPostHrm, { success: true, data: [{ id: 7, post_name: 'Gò Vấp' }] });
  // This employee has no phone, so the text for a missing number shows that the card has been
  // drawn.
  sandbox.reply(fetchEmpHrm, { success: true, data: [{ full_name: 'Lê Lan' }] });
  const asked = jest.fn();
  sandbox.listen(fetchEmpHrm, asked);
  openScreen('PhoneBook');

  await press(/Chi nhánh/, 'combobox');
  await screen.findByText('Chi nhánh B');
  // DT is in the answer of the service, so its absence comes from the filter of the screen.
  expect(screen.queryByText('Chi nhánh DT')).toBeNull();
  await press('Chi nhánh A', 'radio');
  await pick(/Bưu cục/, 'Gò Vấp');
  await press('Tìm kiếm');
  await screen.findByText('Không có SĐT');

  // From here on the search fails. The card of the former search has to go as well, and not stay
  // under the new branch.
  sandbox.answer(fetchEmpHrm, () => new Response('', { status: 502 }));
  await pick(/Chi nhánh/, 'Chi nhánh B');
  await press('Tìm kiếm');
  await screen.findByText('Có lỗi xảy ra khi tìm kiếm');
  expect(screen.queryByText('Lê Lan')).toBeNull();
  // The second question names no post office, though 'Gò Vấp' had been picked: it went when branch
  // B was chosen.
  expect(asked.mock.calls.flat()).toEqual([
    { org_code: 'A', cur_emp_code: 'NV0123', post_office_id: 7 },
    { org_code: 'B', cur_emp_code: 'NV0123' },
  ]);
});

test('a vote needs a mark in each choice, and goes out with the department of its voter', async () => {
  const voted = jest.fn();
  sandbox.listen(voteHappyNess, voted);
  openScreen('HappyNess');
  // Both marks belong to the same multiple choice, so the question on satisfaction is still open
  // and the vote is refused.
  await press('Thu nhập', 'radio');
  await press('Đồng nghiệp', 'radio');
  await press('Tiếp tục');
  await screen.findByText('Vui lòng chọn đầy đủ câu hỏi');

  // In a single choice the second press moves the mark, which is why the first answer is expected
  // as false.
  await press('Rất hài lòng', 'radio');
  await press('Hài lòng', 'radio');
  await type('Ý kiến của bạn', 'Áo mưa');
  await press('Tiếp tục');
  await screen.findByText('Thành công');
  // An undefined value becomes an empty object, which matches whatever is there. It stands for an
  // answer of the multiple choice that nobody pressed and that goes back as it came.
  const answers = (...values: unknown[]) => ({
    answerList: values.map((value) => (value === undefined ? {} : { value })),
  });
  expect(voted.mock.calls.flat()).toMatchObject([
    {
      employeeId: 'NV0123',
      departmentName: 'Phòng Vận hành',
      subjectId: 3,
      data: [answers(false, true, false), answers(true, true, undefined), answers('Áo mưa')],
    },
  ]);
});

test('a camera mode acts at once, and is kept with a restart once that is agreed to', async () => {
  const { reloadAppAsync } = jest.requireMock<typeof import('expo')>('expo');
  const stored = () => [ROZER_TYPE_CAMERA, EXPRESS_CAMERA_KEY].map((key) => storage.getString(key));
  openScreen('SettingCamera');
  await press(/Fix lỗi/, 'radio');
  await press('Áp dụng');
  await press('Hủy');
  // After the refusal the first key already holds the new mode, while the second is still unset;
  // it follows with the consent to a restart.
  expect(stored()).toEqual(['2', undefined]);

  await press('Áp dụng');
  await press('Đồng ý');
  await waitFor(() => expect(reloadAppAsync).toHaveBeenCalledTimes(1));
  expect(stored()).toEqual(['2', '2']);
});

test('a profile goes back with the fields that nobody touched as they came, also after a failure', async () => {
  // An object, two nulls and a number where text is usual: a form that rewrote the fields it holds
  // would change these.
  const untouched = { bank: { id: 7 }, date_of_birth: null, emergency_phone_02: null, identity_card: 790900001234 };
  const data = {
    ...untouched,
    full_name: 'Lê Lan',
    phone: '0901234567',
    date_of_identity_card: '2021-06-22',
    place_of_identity_card: 'Cục',
    is_lock_update: 'N',
  };
  sandbox.answer(getEmpByCode, () => Response.json({ success: true, data }));
  // The first save fails, so the second has to send the same body again from what the form still
  // holds.
  sandbox.answer(createHookHRM, () => new Response('', { status: 502 }));
  const sent = jest.fn();
  sandbox.listen(createHookHRM, sent);
  openScreen('EmpInfoQov');
  await screen.findByRole('button', { name: 'Cập nhật' });
  await type(/Điểm CIC/, '7.10');
  await press('Cập nhật');
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');

  sandbox.reply(createHookHRM, { success: true, message: 'Đã lưu' });
  await press('Cập nhật');
  await screen.findByText('Đã lưu');
  // The typed '7.10' goes out without its point.
  const body = { ...untouched, cic_point: '710' };
  expect(sent.mock.calls.flat()).toMatchObject([body, body]);
});

test('another district lacks its ward, which is marked', async () => {
  openScreen('EmpInfoQov');
  await press('Trùng với địa chỉ thường trú', 'switch');
  // The new district leaves the address without a ward, and the update then marks the empty field
  // instead of going through.
  await pick('Quận/huyện', 'Quận 3');
  await press('Cập nhật');
  expect(await screen.findByText('Không được để trống')).toBeVisible();
  await pick('Phường/xã', 'Phường 1');
  // The mark goes as soon as a ward is picked, without another press on the update button.
  expect(screen.queryByText('Không được để trống')).toBeNull();
});

test('a profile that HR has locked can only be read', async () => {
  // The file of this person is the locked one, so its fields and pickers are disabled and the
  // buttons to save or change photos are absent.
  openScreen('EmpInfoQov', undefined, { as: 'director' });
  expect(await screen.findByLabelText('Số CCCD')).toBeDisabled();
  for (const choice of screen.getAllByRole('combobox')) expect(choice).toBeDisabled();
  expect(screen.queryByRole('button', { name: /Cập nhật|Thêm ảnh|Xoá ảnh/ })).toBeNull();
});
