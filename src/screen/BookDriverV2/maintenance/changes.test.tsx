/*
 * Checks that edits to stored tickets and material lines reach the sandbox, and that they get
 * along with changes made by others in the meantime. The table gives `testChanges` the steps and
 * expected values for each case. The two tests below it alter the sandbox behind an open screen
 * and then trigger a save.
 */
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { updateMaintenancesAPI, updateRepaireRuleDetailAPI } from '@/api/transport/maintenances';

/**
 * Looks the ticket up anew on each call, so an assertion after a save reads the current record.
 */
const ticket = (id: number) => sandbox.data.transport.tickets.find((one) => one.id === id)!;

testChanges({
  ticket: {
    change: updateMaintenancesAPI,
    stored: () => ticket(4),
    open: () => {
      // The awaited heading appears only once the ticket has arrived, so the edit cannot start on
      // an empty form.
      openScreen('DetailedMaintenance', { id: 4 });
      return screen.findByText('Yêu cầu chỉnh sửa');
    },
    edit: () => type('Diễn giải', 'Phanh kêu'),
    send: () => press('Chỉnh sửa'),
    success: 'Thành công',
    becomes: { desc: 'Phanh kêu', status: 'R' },
    elsewhere: { km_number: '52000' },
    same: { desc: 'Thay dầu' },
    standing: { status: 'P' },
  },
  'total of a ticket that goes on': {
    change: updateMaintenancesAPI,
    // The same ticket, but without an edit step: it is sent on just as it was opened.
    stored: () => ticket(4),
    open: () => {
      openScreen('DetailedMaintenance', { id: 4 });
      return screen.findByText('Yêu cầu chỉnh sửa');
    },
    send: () => press('Chỉnh sửa'),
    success: 'Thành công',
    becomes: { status: 'R' },
    standing: { lines: [] },
  },
  'line of material': {
    change: updateRepaireRuleDetailAPI,
    stored: () => ticket(2).lines[0]!,
    open: () => {
      // Opening ends with the press that brings up the sheet for this line, where the price is
      // then typed.
      openScreen('AddCategoryMaintenance', { maintenance_id: 2, repair_rule_id: 2, status: 'P' });
      return press('Sửa Má phanh trước');
    },
    // The point groups thousands here: "900.000" is expected to be stored as 900,000.
    edit: () => type('Đơn giá', '900.000'),
    send: () => press('Lưu'),
    success: 'Thành công',
    becomes: { unit_price: 900_000 },
    elsewhere: { qty: 4 },
    same: { unit_price: 950_000 },
  },
});

test('a new bill does not take the place of one that the office has added meanwhile', async () => {
  openScreen('DetailedMaintenance', { id: 2 });
  await press('Thêm ảnh');
  await press('Chọn ảnh');
  // Waits until the picked photo shows in the strip, and so is part of the draft, before the
  // office adds its own.
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  // Takes number 1 after the screen has loaded the ticket, so the draft knows nothing of it.
  ticket(2).imgs!.push({ object_type: 'MAINTENANCE_BILL_1', image_url: '/office.jpg' });
  await press('Sửa Thay má phanh');
  await screen.findAllByText('Má phanh trước');
  // `slice(1)` skips the image the ticket had from the start. The office's bill must keep number 1
  // and the new photo must come after it as number 2.
  await waitFor(() =>
    expect(ticket(2).imgs!.slice(1)).toMatchObject([
      { object_type: 'MAINTENANCE_BILL_1', image_url: '/office.jpg' },
      { object_type: 'MAINTENANCE_BILL_2' },
    ]),
  );
});

test('material that a colleague has added stops nobody who has only described the repair', async () => {
  openScreen('DetailedMaintenance', { id: 2 });
  await screen.findByRole('button', { name: 'Sửa Thay má phanh' });
  await type('Diễn giải', 'Phanh kêu');
  // Changes a line in the sandbox while the screen still holds the old quantity; the description
  // must be saved all the same.
  ticket(2).lines[0]!.qty = 9;
  await press('Sửa Thay má phanh');
  await waitFor(() => expect(ticket(2).desc).toBe('Phanh kêu'));
});
