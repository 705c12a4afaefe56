/*
 * Runs the list of refused photos together with its sheet, from opening a photo to the record that
 * reaches the service. `start` installs answers that log each call, opens the screen and returns
 * those logs with switches for failure, so a test can tell what was stored from what was accepted.
 * One test leaves `start` out and works on the sandbox's own photos, because there the list itself
 * has to shrink.
 */
import { loseAnswer } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { photoStore } from '@/api/common/uploads';
import { AddImgStandard, getImgQCReject } from '@/api/courier/rejectedPhotos';
import { DRAFTS_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';

/**
 * The two records differ in type: '400' is stored as 'lien-hong', any other type as 'chung-tu'.
 * Only this one has a DO code.
 */
const signed = { bill: 'KV1', docode: 'DO1', typecode: '400', imgurl: 'bill/KV1.jpg', note_qc: 'Ảnh mờ' };
const paper = { bill: 'KV2', typecode: 'doc', imgurl: 'bill/KV2.jpg', note_qc: 'Ảnh tối' };

/**
 * The answers are set before the screen opens, since its first load already uses them. The arrays
 * are returned by reference and keep filling while the test runs.
 */
function start() {
  const stored: string[] = [];
  const handled: unknown[] = [];
  // While this is false the photo store answers without a path, which the sheet must treat as a
  // failure.
  let isOnline = false;
  const refusals: string[] = [];
  sandbox.answer(getImgQCReject, ({ bill }) => ({
    success: true,
    data: [signed, paper].filter((photo) => !bill || photo.bill === bill),
  }));
  sandbox.answer(photoStore, ({ object, object_id }) => {
    // Logged before the outcome is decided, so failed attempts count as well.
    stored.push(`${object} ${object_id}`);
    return isOnline ? { data: ['bill/new.jpg'] as [string] } : {};
  });
  sandbox.answer(AddImgStandard, ({ Bill, UrlImg, Handling, Reason }) => {
    // Each refusal is used up by one call, and the call after it goes through. A refused call
    // returns before the push, so `handled` holds accepted records only.
    const ReturnMessage = refusals.pop();
    if (ReturnMessage) return { ReturnCode: '1', ReturnMessage };
    handled.push([Bill, UrlImg, Handling, Reason]);
    return { ReturnCode: '200' };
  });
  openScreen('ImageNotCorrect');
  const user = userEvent.setup();
  return {
    user,
    stored,
    handled,
    refusals,
    goOnline: () => (isOnline = true),
    press: (name: string | RegExp) => user.press(screen.getByRole('button', { name })),
  };
}

test('a photo is taken again; what could not be stored, and that alone, is sent once more', async () => {
  const { press, stored, handled, refusals, goOnline } = start();
  await screen.findByText('KV1');
  await press(/KV1/);
  await press('Xác nhận');
  expect(await screen.findByText('Vui lòng chụp/chọn ảnh thay thế')).toBeVisible();

  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xoá ảnh 1' });
  await press('Xác nhận');
  expect(await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.')).toBeVisible();
  // Without a stored photo no record may go out.
  expect(handled).toEqual([]);

  goOnline();
  refusals.push('Hệ thống bận');
  await press('Xác nhận');
  expect(await screen.findByText('Hệ thống bận')).toBeVisible();
  await press('Xác nhận');
  expect(await screen.findByText('Cập nhật thành công')).toBeVisible();
  // Three confirmations with a photo, but two uploads: the first failed, the second gave a path,
  // and the third reused that path after the record had been refused.
  expect(stored).toEqual(['lien-hong KV1', 'lien-hong KV1']);
  expect(handled).toEqual([['KV1', 'bill/new.jpg', '2', '']]);
  expect(screen.queryByText('Chi tiết')).toBeNull();
});

test('a photo that was taken again without a signal is found again where it belongs, until it is stored', async () => {
  const { goOnline } = start();
  await press(/KV1/);
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xoá ảnh 1' });
  await press('Xác nhận');
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');
  await press('Quay lại');
  goOnline();

  await press(/KV2/);
  await press('Xác nhận');
  // The photo kept for KV1 must not turn up in the sheet of KV2, which still asks for one.
  await screen.findByText('Vui lòng chụp/chọn ảnh thay thế');
  await press('Quay lại');
  await press(/KV1/);
  await screen.findByRole('button', { name: 'Xoá ảnh 1' });
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  // The draft is gone only now that the photo is stored and its record accepted.
  expect(storage.getString(DRAFTS_KEY)).toBe('[]');
});

test('a photo is not taken again, for a reason', async () => {
  const { user, press, handled } = start();
  await screen.findByText('KV2');
  await press(/KV2/);
  await user.press(screen.getByRole('combobox', { name: 'Chọn thao tác' }));
  await user.press(screen.getByRole('radio', { name: 'Không bổ sung ảnh' }));
  await press('Xác nhận');
  expect(await screen.findByText('Vui lòng nhập lý do không bổ sung ảnh')).toBeVisible();

  await user.type(screen.getByLabelText('Lý do không bổ sung ảnh'), 'Khách giữ (bản gốc)!');
  await press('Xác nhận');
  // The brackets and the exclamation mark are taken out while typing. Without a replacement the
  // image path is empty and the handling is '1'.
  await waitFor(() => expect(handled).toEqual([['KV2', '', '1', 'Khách giữ bản gốc']]));
});

test('a photo that is stored under a lost answer is no failure', async () => {
  const { rejectedPhotos } = sandbox.data.courier;
  // Read up front, because the record is expected to leave the list before the last check needs
  // its bill code.
  const { bill } = rejectedPhotos[0]!;
  openScreen('ImageNotCorrect');
  await press(new RegExp(bill));
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xoá ảnh 1' });
  // The record arrives but its answer does not, so success has to be found out by looking at the
  // list again.
  loseAnswer(AddImgStandard);
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  await waitFor(() => expect(screen.queryByText(bill)).toBeNull());
});

test('the list follows the bill code that is typed', async () => {
  const { user, press } = start();
  await screen.findByText('KV1');
  await press('Lọc');
  // The blanks are part of the test: the sandbox compares bill codes exactly, so an untrimmed code
  // would find nothing.
  await user.type(screen.getByLabelText('Mã vận đơn'), ' KV2 ');
  await press('Lọc');
  await waitFor(() => expect(screen.queryByText('KV1')).toBeNull());
  expect(screen.getByText('KV2')).toBeVisible();
});
