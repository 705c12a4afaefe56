/*
 * Drives the load report form against the sandbox through cases in which the form and the stored
 * reports part ways: refused or failed answers, lost requests, and reports that others made
 * meanwhile. Apart from the list test, each one uses `choose` to open the form and fill in
 * warehouse, vehicle group and route. It then types amounts, sends, and compares the stored
 * reports with what the screen told.
 */
import { loseAnswer, loseRequest } from '@test/line';
import { act, screen, waitFor } from '@testing-library/react-native';

import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press } from '@test/user';
import {
  checkTransportBooking,
  createTransportBookings,
  getTransportBookings,
  updateTransportBookingAPI,
} from '@/api/transport/loadReports';
import { changedMeanwhile } from '@/components/data/useChange';
import { navigate } from '@/navigation/ref';
import { commonFailure } from '@/utils/messages';

/**
 * `vehicleGroup` is the position of the radio button in the sheet, not an id. In these tests 0
 * with the route to Biên Hòa meets a report that is open, while 1 with the route to Cần Thơ meets
 * none.
 */
async function choose(vehicleGroup: number, road: string) {
  openScreen('UpdateWaitingBook', {}, { as: 'storekeeper' });
  await screen.findByText('Liên tỉnh miền Nam');
  await pick('Kho báo tải', 'Kho Tân Bình');
  await press('Nhóm xe', 'combobox');
  // The options may still be loading, and the `getAllByRole` below throws at once instead of
  // waiting.
  await screen.findAllByRole('radio');
  await press(screen.getAllByRole('radio')[vehicleGroup]!.props.accessibilityLabel, 'radio');
  await pick('Tuyến', road);
}

test('a list whose reload is refused keeps its rows', async () => {
  openScreen('WaitingBookManagement', {}, { as: 'storekeeper' });
  await screen.findAllByText('Kho Tân Bình');
  // Set after the first load has succeeded, so that the refusal meets the reload on coming back.
  sandbox.reply(getTransportBookings, { success: false, message: 'Hệ thống bận' });
  await act(async () => navigate('WaitingBookDetial', { id: 1 }));
  await press('Quay lại');
  await screen.findByText('Hệ thống bận');
  expect(screen.getAllByText('Kho Tân Bình').length).toBeGreaterThan(0);
  // The text for an empty list would claim that there are no reports when only the reload was
  // refused.
  expect(screen.queryByText('Không tìm thấy kho báo tải')).toBeNull();
});

test('a new report holds the warehouses after its origin, and the form stays for the next', async () => {
  await choose(1, 'Tân Bình - Tân An - Cần Thơ');
  await screen.findByText('Kho Cần Thơ');
  // The dot parts the thousands: '1.234' is stored as 1234, not as a fraction.
  await fill('Kho Cần Thơ', '1.234');
  await press('Hoàn tất');

  await screen.findByText('Tạo mới thành công');
  // The route has three places but the report two lines: the origin Tân Bình is left out, and Tân
  // An, where nothing was typed, goes in with 0.
  expect(sandbox.data.transport.loadReports[0]).toMatchObject({
    type: 1,
    wh_from_code: 'KTB',
    lines: [{ remain_amt: 0 }, { remain_amt: 1234 }],
  });
  // The lines vanish with the route, so the next report needs a new choice of route before amounts
  // can be typed.
  await waitFor(() => expect(screen.queryByText('Kho Cần Thơ')).toBeNull());
});

test('an open report is taken up, and nothing is saved into it for a route whose check failed', async () => {
  // Kept as a string because a save could change the same objects in place, and comparing them
  // with themselves would show nothing.
  const before = JSON.stringify(sandbox.data.transport.loadReports);
  await choose(0, 'Tân Bình - Sóng Thần - Biên Hòa');
  await screen.findByText('Cập nhật báo tải');

  // With the check failing, the new route has no lines. Those of the route before must not be
  // saved in their stead, so pressing the button leads back to the retry button.
  sandbox.answer(checkTransportBooking, () => new Response(null, { status: 502 }));
  await pick('Tuyến', 'Tân Bình - Tân An - Cần Thơ');
  await screen.findByRole('button', { name: 'Thử lại' });
  await press('Hoàn tất');
  await screen.findByRole('button', { name: 'Thử lại' });

  expect(JSON.stringify(sandbox.data.transport.loadReports)).toBe(before);
  expect(currentRoute()?.name).toBe('UpdateWaitingBook');
});

test('once the line is back, one press saves what it had lost', async () => {
  await choose(0, 'Tân Bình - Sóng Thần - Biên Hòa');
  await fill('Kho Biên Hòa', '777');
  // `staysDown` keeps the line down until `reconnect` is called. The typed 777 has to outlast the
  // failure, as it is not entered again.
  const reconnect = loseRequest(updateTransportBookingAPI, { staysDown: true });
  await press('Cập nhật');
  await screen.findByRole('alert');
  reconnect();

  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
  // Biên Hòa is the last place of the route, hence the last line of the report.
  expect(sandbox.data.transport.loadReports[0]!.lines.at(-1)).toMatchObject({ remain_amt: 777 });
});

test.each([
  ['meanwhile', false],
  ['since a try that got lost', true],
])('a report that a colleague has made for the same choice %s is taken up, with what was typed', async (_, isRetry) => {
  const { loadReports } = sandbox.data.transport;
  const road = 'Tân Bình - Tân An - Cần Thơ';
  await choose(1, road);
  await fill('Kho Cần Thơ', '200');
  await press('Hoàn tất');
  await screen.findByText('Tạo mới thành công');
  // Taken out of the store so that the form's next check finds no open report. Put back further
  // down, it looks as if a colleague had just made it.
  const colleagues = loadReports.shift()!;

  await pick('Tuyến', road);
  await fill('Kho Cần Thơ', '500');
  // Here a first try has failed before the colleague's report appears, and that report must not
  // pass for the result of the lost try.
  if (isRetry) {
    loseRequest(createTransportBookings);
    await press('Hoàn tất');
    await screen.findByText(commonFailure);
  }
  loadReports.unshift(colleagues);
  const count = loadReports.length;
  await press('Hoàn tất');
  // The form had loaded this line with 0 and the store now holds 200; the user is shown this
  // change before anything is saved.
  await screen.findByText(new RegExp(`${changedMeanwhile}[^]*Kho Cần Thơ: 0 kg → 200 kg`));
  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
  // No second report came into being, and the typed 500 replaces the colleague's 200 instead of
  // being added to it.
  expect(loadReports).toHaveLength(count);
  expect(colleagues.lines).toMatchObject([{ remain_amt: 0 }, { remain_amt: 500 }]);
});

test('a special report that the check names is left alone', async () => {
  const { loadReports } = sandbox.data.transport;
  const special = loadReports.find(({ type }) => type === 2)!;
  const before = JSON.stringify(special);
  // The check names a report of type 2, which `findLines` passes over in favour of the places of
  // the route. The form therefore stays on making a new report.
  sandbox.reply(checkTransportBooking, { success: true, data: special });
  await choose(1, 'Tân Bình - Tân An - Cần Thơ');
  await fill('Kho Cần Thơ', '500');
  await press('Hoàn tất');

  await screen.findByText('Tạo mới thành công');
  expect(JSON.stringify(special)).toBe(before);
});

test('a special report whose hour has passed since it was chosen is not made', async () => {
  const count = sandbox.data.transport.loadReports.length;
  // Holds `Date.now` at today's midnight, so that 23:00 lies ahead at whatever hour the test runs.
  const now = jest.spyOn(Date, 'now').mockReturnValue(new Date().setHours(0, 0, 0, 0));
  await choose(1, 'Tân Bình - Tân An - Cần Thơ');
  await press('Báo tải đặc biệt', 'checkbox');
  await press('Thời gian hết hiệu lực', 'combobox');
  await press('23 giờ', 'radio');
  await press('Đồng ý');
  await fill('Kho Cần Thơ', '500');
  // Hour 24 is the next midnight, an hour past the chosen expiry. The time is compared again on
  // sending, not just when it is picked.
  now.mockReturnValue(new Date().setHours(24, 0, 0, 0));
  await press('Hoàn tất');
  await screen.findByText('Vui lòng chọn thời gian lớn hơn thời gian hiện tại');
  now.mockRestore();
  expect(sandbox.data.transport.loadReports).toHaveLength(count);
});

test('a report that was stored under a lost answer is taken up, with what was typed since', async () => {
  const { loadReports } = sandbox.data.transport;
  const count = loadReports.length;
  await choose(1, 'Tân Bình - Tân An - Cần Thơ');
  await fill('Kho Cần Thơ', '500');
  // Unlike a lost request, this one reaches the store: the report with 500 exists although the
  // form saw a failure.
  const reconnect = loseAnswer(createTransportBookings, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  reconnect();

  await fill('Kho Cần Thơ', '600');
  await press('Hoàn tất');
  // The message names the 500 kg that were stored, not the 600 typed since, so the user can tell
  // which report is meant.
  await screen.findByText(/đã được ghi nhận: Kho Tân Bình, .*, 500 kg/);
  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
  // One more than before, not two: the second press updated the report that the first had made.
  expect(loadReports).toHaveLength(count + 1);
  expect(loadReports[0]!.lines).toMatchObject([{ remain_amt: 0 }, { remain_amt: 600 }]);
});
