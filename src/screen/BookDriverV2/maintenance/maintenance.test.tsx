/*
 * Tests the maintenance tickets on two levels. The first tests, and the one on date ranges, call
 * the plain functions of `ticketForm` and `ticketFilter` with small tables of input. The others
 * open a whole screen, act on it as a user would, and then look at the screen or at
 * `sandbox.data.transport.tickets`, where ticket n stands at index n - 1. Several make an answer
 * fail or get lost, to check that what was entered is neither dropped nor sent twice.
 */
import { loseAnswer } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { endApp, testKept } from '@test/kept';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { updateMaintenancesAPI, updateRepaireRuleDetailAPI } from '@/api/transport/maintenances';
import { DRIVER_FEATURES } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { queryOf } from './ticketFilter';
import { faultOf, newTicket, transformOutput } from './ticketForm';

const photo = (name: string) => ({ uri: `file:///${name}.png`, fileName: `${name}.png`, type: 'image/png' });
/**
 * The number at the end of `object_type` is what `transformOutput` counts on from.
 */
const bills = (...numbers: number[]) => numbers.map((n) => ({ object_type: `MAINTENANCE_BILL_${n}`, image_url: '/a' }));
/**
 * Hidden progress bars count too, so a spinner behind a sheet still holds the test back.
 */
const idle = () => waitFor(() => expect(screen.queryByRole('progressbar', { includeHiddenElements: true })).toBeNull());

// Numbering goes on from the highest bill that stays. With 1 and 3 stored, the new ones become 4
// and 5; with 2 removed from 1 and 2, the highest left is 1, so 2 is used again.
test.each([
  [[1, 3], [], ['_maintenance_bill_4.png', '_maintenance_bill_5.png']],
  [[1, 2], ['MAINTENANCE_BILL_2'], ['_maintenance_bill_2.png', '_maintenance_bill_3.png']],
])('new bills follow the stored %j less %j', (stored, delete_files, names) => {
  const body = transformOutput({ imgs: bills(...stored), delete_files, newBills: [photo('b'), photo('a')] });
  expect(body.files?.map(({ name }) => name)).toEqual(names);
  // An empty list gives no `delete_files` at all, which equals the missing first element here.
  expect(body.delete_files).toBe(delete_files[0]);
});

// Only days are compared: sent at 15:00 and returned at 08:00 on one day passes, while 00:00
// against 23:59 of the evening before fails. A bill marked for removal no longer counts as a bill,
// and status E asks for none.
test.each([
  [{ repair_at: '2026-03-02T15:00', payment_at: '2026-03-02T08:00' }, undefined],
  [{ repair_at: '2026-03-02T00:00', payment_at: '2026-03-01T23:59' }, 'Ngày trả phải lớn hơn hoặc bằng ngày gửi'],
  [{ status: 'P', imgs: bills(1), delete_files: ['MAINTENANCE_BILL_1'] }, 'Vui lòng tải ảnh hóa đơn'],
  [{ status: 'E' }, undefined],
])('the fault of %j is %s', (form, fault) => expect(faultOf(form)).toBe(fault));

// Ids start at 1, so the expected 2 is the second driver. A lone driver is taken only when marked
// as main, the second of two unmarked ones is taken, and three drivers give nobody, even with a
// main one among them.
test.each([
  [[1], 1],
  [[0], undefined],
  [[1, 0], 1],
  [[0, 0], 2],
  [[1, 0, 0], undefined],
])('of the drivers %j a new ticket takes %s', (marks, id) => {
  const users = marks.map((is_main, n) => ({ id: n + 1, Driver: { is_main } }));
  expect(newTicket({ vehicle_id: 1, users }).user_id).toBe(id);
});

// The features are emptied after the screen has opened, so it has to react to the change while it
// is shown.
test('without the right to see tickets the list names that, and no figures', async () => {
  openScreen('MaintenanceList');
  act(() => storage.set(DRIVER_FEATURES, '[]'));
  await screen.findAllByText('Không có quyền truy cập chức năng này.');
  expect(screen.queryByText('Tổng phiếu:')).toBeNull();
});

// `toEqual` passes over keys that are undefined, so the missing `repair_to` and the unused filters
// need no mention. The start is local midnight; months count from 0 in `Date`.
test('a range without an end sends its start alone', () =>
  expect(queryOf({ date_type: 'repair', from_date: '2026-03-02' })).toEqual({ repair_from: +new Date(2026, 2, 2) }));

// A rule that the ticket already has is answered with a message, and only the second choice adds
// an item. Adding reloads the ticket, which must leave the typed text alone. Opening the item then
// saves that text, with the status still P.
test('what was typed outlives a new item, and is stored before the materials open', async () => {
  openScreen('DetailedMaintenance', { id: 2 });
  await screen.findByText('Thay má phanh');
  await type('Diễn giải', 'Phanh kêu');
  await press('Thêm hạng mục bảo trì');
  await press('Thay má phanh', 'radio');
  await screen.findByText('Danh mục đã tồn tại');
  await press('Thay lốp', 'radio');
  await screen.findByRole('button', { name: 'Sửa Thay lốp' });
  // The reload after the new item has to end before the next press.
  await idle();
  await press('Sửa Thay lốp');
  await screen.findByText('Chưa có vật tư');
  expect(sandbox.data.transport.tickets[1]).toMatchObject({ desc: 'Phanh kêu', status: 'P' });
});

// Every update is refused here, so the materials can only appear if opening them sends none.
test('the materials of a closed ticket open without a save, and cannot be changed', async () => {
  sandbox.reply(updateMaintenancesAPI, { success: false, message: 'Không' });
  openScreen('DetailedMaintenance', { id: 3 });
  await press('Xem Thay lốp');
  await screen.findByText('Lốp 8.25R16');
  expect(screen.queryByRole('button', { name: /^Sửa/ })).toBeNull();
  expect(screen.queryByRole('combobox', { name: 'Vật tư' })).toBeNull();
});

// The price is 850,000: 3 of them make the new `amount` of 2,550,000, while `unitPrice` carries
// the 1,700,000 that the stored 2 came to.
test('a changed line tells what it came to before, and stays open when refused', async () => {
  let sent: object | undefined;
  // The comma expression keeps the body for the check below and then answers with the refusal.
  sandbox.answer(updateRepaireRuleDetailAPI, (body) => ((sent = body), { success: false, message: 'Hết hàng' }));
  openScreen('AddCategoryMaintenance', { maintenance_id: 2, repair_rule_id: 2, status: 'P' });
  await press('Sửa Má phanh trước');
  await type('Số lượng', '3');
  await press('Lưu');
  await screen.findByText('Hết hàng');
  expect(sent).toMatchObject({ qty: 3, amount: 2_550_000, unitPrice: 1_700_000, repair_supplie_id: 2 });
  expect(screen.getByDisplayValue('3')).toBeTruthy();
});

// The photo reaches the ticket though its answer is lost. After the retry it must be recognised
// among the stored bills and leave the edits, or it would stand there as a second picture. The
// second save then shows that the count of images stays at 2.
test('a bill that was stored under a lost answer is neither shown nor sent again', async () => {
  openScreen('DetailedMaintenance', { id: 2 });
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  const mend = loseAnswer(updateMaintenancesAPI, { staysDown: true });
  await press('Sửa Thay má phanh');
  await screen.findAllByText(/Có lỗi xảy ra/);
  mend();
  await press('Thử lại');
  await idle();
  expect(screen.queryByRole('button', { name: 'Xem ảnh 2' })).toBeNull();
  await press('Sửa Thay má phanh');
  await screen.findAllByText('Má phanh trước');
  expect(sandbox.data.transport.tickets[1]!.imgs).toHaveLength(2);
});

testKept({
  'bill of a ticket': {
    open: () => openScreen('DetailedMaintenance', { id: 2 }),
    // Ticket 2 has status P, which `gapsOf` and `faultOf` let go on only with a return date and a
    // bill, so both are filled in beside the text.
    fill: async () => {
      await press('Ngày trả', 'combobox');
      await press('Đồng ý');
      // The date sheet has to be gone before the typing starts.
      await waitFor(() => expect(screen.queryByText('Đồng ý')).toBeNull());
      await type('Diễn giải', 'Phanh kêu');
      await press('Thêm ảnh');
      await press('Chọn ảnh');
      await screen.findByRole('button', { name: 'Xoá ảnh 1' });
    },
    isKept: () => screen.findByLabelText('Diễn giải'),
    send: () => press('Đã bảo dưỡng'),
    success: 'Thành công',
  },
});

// `unanswered` in `useTicket` is plain component state and ends with the app, so here the bill has
// to be recognised without it.
test('a bill that was stored while the app ended is not offered again', async () => {
  openScreen('DetailedMaintenance', { id: 2 });
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  const mend = loseAnswer(updateMaintenancesAPI, { staysDown: true });
  await press('Sửa Thay má phanh');
  await screen.findAllByText(/Có lỗi xảy ra/);
  endApp();
  mend();
  openScreen('DetailedMaintenance', { id: 2 });
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await idle();
  // Lets pending work finish, so that a second picture arriving late would be seen by the check
  // below.
  await act(async () => {});
  expect(screen.queryByRole('button', { name: 'Xem ảnh 2' })).toBeNull();
});

// The removal exists only in the edits. Once the stored status is C the ticket has no step,
// `useTicket` leaves the edits out, and the bill comes back into view.
test('a ticket that a colleague has closed shows its own bills, whatever was changed here', async () => {
  openScreen('DetailedMaintenance', { id: 4 });
  await press('Xoá ảnh 1');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Xem ảnh 1' })).toBeNull());
  Object.assign(sandbox.data.transport.tickets[3]!, { status: 'C', payment_status: 'W' });
  await press('Chỉnh sửa');
  await screen.findByText(/Đã phê duyệt/);
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
});

// The first press on the filter button opens the sheet and the second applies it. The row pressed
// afterwards must lead to its own ticket, id 8.
test('the list follows a filter once it is applied', async () => {
  openScreen('MaintenanceList');
  await screen.findByText('BD002401');
  await press('Lọc');
  await pick('Trạng thái phiếu', 'Hủy');
  await press('Lọc');
  await waitFor(() => expect(screen.queryByText('BD002401')).toBeNull());
  await press(/BD002408/);
  await waitFor(() => expect(currentRoute()?.params).toEqual({ id: 8 }));
});
