/*
 * Plays the asset screens as a user would, against a sandbox that holds the server's records:
 * declaring, handing over, accepting, refusing and checking. Most tests are about what happens
 * when a request fails, loses its answer or finds the data changed. They spoil one request first,
 * press through the screen, and then look at the messages, at the requests that were sent or at
 * the sandbox's own records.
 */
import { endApp } from '@test/kept';
import { breakAfter, loseAnswer, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, pressBack, type } from '@test/user';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { fetchOneUserErp } from '@/api/courier/staff';
import { postInventory } from '@/api/tickets/assetDeclarations';
import { acceptInventoryHandOver, postInventoryHandOver, refuseInventoryHandOver } from '@/api/tickets/assetHandovers';
import { fetchListInventoryAccept } from '@/api/tickets/assets';
import { readDraft } from '@/platform/outbox/drafts';
import { moneyText } from '@/screen/Asset/inventory/ValidatedInput';
import { commonFailure } from '@/utils/messages';
import { amountError } from './handOver/BatchSheet';

// The limit itself passes and one more does not. `00` consists of digits but amounts to zero, so
// it fails like an empty field.
test.each([
  ['12', true],
  ['13', false],
  ['', false],
  ['00', false],
  ['-1', false],
  ['1.5', false],
])('"%s" of a stock of 12 passes: %s', (amount, passes) => expect(!amountError(amount, '12')).toBe(passes));

// Two kinds of bad input differ here: `12a` empties the field, while twelve digits give undefined,
// which is no text at all. A fraction is rounded, so 1.6 becomes 2.
test.each([
  ['1234567', '1,234,567'],
  ['1.6', '2'],
  ['12a', ''],
  ['123456789012', undefined],
])('typing %s into a money field gives %s', (typed, text) => expect(moneyText(typed)).toBe(text));

/**
 * Leaves a declaration of three equal assets ready to be sent. The first press on send comes
 * before there is a photo and must only bring up the demand for one, so callers start with no
 * request made.
 */
async function fillInThree() {
  openScreen('CreateAsset');
  await type('Tên tài sản', 'Bàn làm việc');
  await pick('Chọn danh mục', 'Nội thất');
  await type('Giá trị tài sản', '850.000');
  await type('VAT', '10');
  await pick('Đối tác', 'Công ty May An Phú');
  await type('Số lượng', '3');
  await press('Gửi');
  await screen.findByText('Vui lòng chụp ảnh trước khi gửi');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xoá ảnh 1' });
}

test('of three declarations only the one that failed is sent again', async () => {
  const asked: number[] = [];
  // `push` returns the new length, so the comparison with 2 picks out the second request to fail.
  // The first round asks three times and the second round once, which makes the four equal values
  // expected at the end.
  sandbox.answer(postInventory, ({ value_asset }) =>
    asked.push(value_asset) === 2
      ? { success: false, message: 'Hết mã tài sản' }
      : { success: true, data: { id: asked.length } },
  );
  await fillInThree();
  await press('Gửi');
  await screen.findByText('Hết mã tài sản');
  await press('Gửi');
  await screen.findByText('Thành công');
  expect(asked).toEqual([850_000, 850_000, 850_000, 850_000]);
});

test('three declarations that turned out to be stored are not found again', async () => {
  await fillInThree();
  // The declarations reach the server, but the screen is told of a failure. After the restart it
  // has only the kept draft to go by, and sending that again must end in the notice that they are
  // already recorded, with the draft gone.
  const mend = breakAfter(postInventory);
  await press('Gửi');
  await screen.findByText(commonFailure);
  endApp();
  mend();

  openScreen('CreateAsset');
  await screen.findByDisplayValue('Bàn làm việc');
  await press('Gửi');
  await screen.findByText(/đã được ghi nhận: Bàn làm việc/);
  endApp();
  expect(await readDraft('QOV asset')).toBeUndefined();
});

test('somebody whom the ERP does not know finds the empty fields marked', async () => {
  sandbox.reply(fetchOneUserErp, { success: false });
  openScreen('CreateAsset');
  await screen.findAllByText('Không được để trống');
});

test('an amount of a batch goes once, to the person whose code is shown', async () => {
  const sent = jest.fn();
  sandbox.listen(postInventoryHandOver, sent);
  openScreen('HandOverAsset', { tab: 1 });
  await press('Bàn giao');
  await fill('Nhập mã lô', 'LO0022');
  await type('Số lượng cần bàn giao', '5');
  await press('Bàn giao');
  await fill('Mã nhân viên nhận bàn giao', 'NV0124');
  await screen.findByText(/Phạm Minh Tuấn/);
  // Replaces the code after the first name has been shown. The next press may only look up the new
  // name; the one after it sends.
  await type('Mã nhân viên nhận bàn giao', 'NV0141');
  await type('Mã trưởng bộ phận', 'NV0456');
  await press('Bàn giao');
  await screen.findByText(/Bùi Văn Khoa/);
  expect(sent).not.toHaveBeenCalled(); // nobody has seen that name yet
  await press('Bàn giao');
  await screen.findByText('Bàn giao tài sản thành công');
  // One more press after the success must send nothing: `toMatchObject` also compares the length
  // of an array, so a second call would fail the test.
  await press('Bàn giao');
  expect(sent.mock.calls).toMatchObject([
    [{ r_emp_code: 'NV0141', r_emp_name: 'Bùi Văn Khoa', batch_code: 'LO0022', amount: '5', asset_inventory_id: [] }],
  ]);

  await pressBack();
  await screen.findByText('7'); // what is left, in the sheet
});

test('a batch that is gone after its hand-over is news only to who asks for it again', async () => {
  openScreen('HandOverAsset', { tab: 1 });
  await press('Bàn giao');
  await fill('Nhập mã lô', 'LO0022');
  // The whole stock, so the batch can no longer be found once the user returns to the sheet.
  await type('Số lượng cần bàn giao', '12');
  await press('Bàn giao');
  await fill('Mã nhân viên nhận bàn giao', 'NV0141');
  await fill('Mã trưởng bộ phận', 'NV0456');
  await screen.findByText(/Bùi Văn Khoa/);
  await press('Bàn giao');
  await screen.findByText('Bàn giao tài sản thành công');
  await pressBack();
  await waitFor(() => expect(screen.queryByText('Số lượng tồn:')).toBeNull());
  expect(screen.queryByText(/Không tìm thấy lô/i)).toBeNull();
  // Now the user asks, so the same refusal that was kept quiet on the return has to be told.
  await press('Xác nhận');
  await screen.findByText(/Không tìm thấy lô/i);
});

test('an asset that could not be accepted stays chosen, alone', async () => {
  // Only 107 is accepted. `getByRole` throws when several boxes are checked, so the last line
  // proves that 108 is the one asset still chosen.
  sandbox.answer(acceptInventoryHandOver, ({ id }) => ({ success: id === 107 }));
  openScreen('AcceptHandOverAsset');
  await screen.findByText('TS00107');
  await press('Chọn tất cả');
  await press('Xác nhận bàn giao');
  await press('Đồng ý');
  await screen.findByText(/^Có lỗi xảy ra/);
  await waitFor(() => expect(screen.getByRole('checkbox', { checked: true })).toHaveAccessibleName(/TS00108/));
});

test('a further page that does not come leaves what was chosen to be answered', async () => {
  const offered = sandbox.data.assets.assets.find(({ id }) => id === 107)!;
  // The total of 40 makes the list expect more than the one asset it has, so reaching the end asks
  // for a further page, which never answers well.
  sandbox.answer(fetchListInventoryAccept, ({ page }) =>
    page ? silence() : { success: true, total: 40, data: [offered] },
  );
  openScreen('AcceptHandOverAsset');
  await press(/TS00107/, 'checkbox');
  fireEvent(screen.getByText('TS00107'), 'endReached');
  await screen.findByRole('button', { name: 'Thử lại' });
  await press('Xác nhận bàn giao');
  await press('Đồng ý');
  await screen.findByText('Thành công');
});

test('an asset that a further page repeats can be accepted', async () => {
  const [offered, other] = [107, 108].map((wanted) => sandbox.data.assets.assets.find(({ id }) => id === wanted)!);
  // Asset 107 comes on both pages, as happens when rows shift between two requests. It must still
  // count as one chosen asset.
  sandbox.answer(fetchListInventoryAccept, ({ page }) => ({
    success: true,
    total: 40,
    data: page ? [offered!, other!] : [offered!],
  }));
  openScreen('AcceptHandOverAsset');
  await press(/TS00107/, 'checkbox');
  fireEvent(screen.getByText('TS00107'), 'endReached');
  await screen.findByText('TS00108');
  await press('Xác nhận bàn giao');
  await press('Đồng ý');
  await screen.findByText('Thành công');
});

test('what was accepted without an answer is not refused unseen', async () => {
  const refused = jest.fn();
  sandbox.listen(refuseInventoryHandOver, refused);
  openScreen('AcceptHandOverAsset');
  await press(/TS00107/, 'checkbox');
  const mend = loseAnswer(acceptInventoryHandOver, { staysDown: true });
  await press('Xác nhận bàn giao');
  await press('Đồng ý');
  await screen.findByText(commonFailure);
  // The line is mended only after the screen has come to rest, so the row of 107 is still there,
  // and chosen, when the refusal is tried. `chosen` then reads the list anew, misses 107 and stops
  // before any request.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  mend();
  await press('Từ chối');
  await type('Lý do từ chối', 'Máy hỏng');
  await press('Từ chối');
  await screen.findByText(/^Danh sách đã thay đổi/);
  expect(refused).not.toHaveBeenCalled();
  await waitFor(() => expect(screen.queryByText('TS00107')).toBeNull());
});

test('a second check begins with what the first one has stored', async () => {
  // This is the sandbox's own record and not a copy, so the test can wait on it until the note has
  // been stored.
  const asset = sandbox.data.assets.assets.find(({ id }) => id === 102)!;
  openScreen('ControlAsset');
  await fill('Tìm kiếm', asset.employee_id!);
  await press(new RegExp(asset.product_code!));
  await type('Ghi chú', 'Đã thay pin');
  await press('Xác nhận');
  await screen.findByText('Thành công');
  await waitFor(() => expect(asset.note).toBe('Đã thay pin'));

  await fill('Tìm kiếm', asset.employee_id!);
  await press(new RegExp(asset.product_code!));
  await screen.findByDisplayValue('Đã thay pin');
});
