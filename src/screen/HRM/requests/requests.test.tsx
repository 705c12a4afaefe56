/*
 * Checks the rules for parts of days and day types by themselves, then drives the request screens
 * against a sandbox service whose data the tests set and read directly. Many tests cut the line at
 * a chosen moment: a request that never arrived, or one that was carried out but whose answer got
 * lost. They then mend it and check that a second press neither stores a request twice nor claims
 * a change that was not made.
 */
import dayjs from 'dayjs';

import { people } from '@sandbox/cast';
import { requestBy, shifts } from '@sandbox/HRM/records';
import { endApp } from '@test/kept';
import { breakLine, isOf, loseAnswer, loseAnswers, loseRequest, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { createAddTimeKeeping } from '@/api/hr/cardSwipes';
import { createDuty } from '@/api/hr/duties';
import { fetchReasonList } from '@/api/hr/hrRequests';
import { overTimeBonus, updateOt } from '@/api/hr/overtime';
import { tellLateChange } from '@/components/data/useVisits';
import { createShift, updateShift } from '@/api/hr/shifts';
import { ColorPalette } from '@/constants/tokens';
import { commonFailure } from '@/utils/messages';
import { daysBetween, extentOf, partsOf, toggled, type DayPart } from './halfDays';
import { dayTypeOf } from './overtimeDay';
import { ownMode } from './useRequest';

// Today is Wednesday 18 March 2026 in each test. The calendar presses and the refusal of past days
// depend on it, and 15 and 22 March are Sundays.
beforeEach(() => void jest.useFakeTimers({ now: dayjs('2026-03-18T09:00').valueOf() }));
afterEach(() => void jest.useRealTimers());

test.each<[DayPart[], number, number, string?]>([
  [[], 1, 1, undefined],
  [['SA'], 1, 0.5, 'SA'],
  [['SA', 'CH'], 1, 1, 'NN'],
  [['NN', 'NN'], 1, 1, 'NN'],
  [['NN', 'SA'], 1, 0.5, 'CH'],
  [['NN', 'SA', 'CH', 'SA'], 1, 0.5, 'SA'],
  [['SA'], 3, 3, 'NN'],
])('the presses %j on %d days', (presses, days, total, code) =>
  expect(extentOf(presses.reduce(toggled, partsOf()), days)).toEqual({ total, code }),
);

// The time of the first day must not count: from 07:00 on the 2nd to the start of the 4th is only
// one full day, which would give 2 instead of 3.
test('days are counted by the calendar', () => expect(daysBetween('2026-03-02 07:00:00', '2026-03-04')).toBe(3));

// 22 March is both a Sunday and a listed holiday, and the holiday wins. An empty list gives no
// type at all, not an ordinary day.
test.each([
  ['2026-03-18', ['22-03-2026'], 1],
  ['2026-03-15', ['22-03-2026'], 2],
  ['2026-03-22', ['22-03-2026'], 3],
  ['2026-03-22', [], undefined],
])('%s among the holidays %j', (day, holidays, type) => expect(dayTypeOf(day, holidays)).toBe(type));

/**
 * Starts on an ordinary Thursday with X1.5, so a bonus of X2 or none at all cannot be a leftover.
 * Each call builds a new object, which a test may change freely.
 */
const waitingOvertime = () => ({
  ...requestBy(sandbox.data.hr, people.demo, 'P', '2026-03-17'),
  ot_of_date: '2026-03-19',
  hour_start: '17:30',
  hour_end: '19:30',
  reason_id: 31,
  reason_name: 'Xử lý hàng tồn',
  ot_of_bonus: 'X1.5',
});

function openToEdit() {
  const data = waitingOvertime();
  sandbox.data.hr.overtime = [data];
  openScreen('RegistOT', { ...ownMode('edit'), data });
}

test.each([
  ['that day’s bonus', true, 'X2'],
  ['no bonus when the lookup fails', false, undefined],
])('overtime moved to a Sunday goes out with %s', async (_, success, bonus) => {
  const sent: (string | undefined)[] = [];
  // `push` returns the new length, so this notes the bonus that was sent and answers with success
  // in one step.
  sandbox.answer(updateOt, ({ ot_of_bonus }) => ({ success: sent.push(ot_of_bonus) > 0 }));
  // This is a refusal, which is an answer: the bonus becomes undefined and the request still goes
  // out. A broken line, as in the next test, holds the request back.
  if (!success) sandbox.answer(overTimeBonus, () => ({ success }));
  openToEdit();
  await press('Ngày đăng ký OT', 'combobox');
  await press(/, 22 Tháng/);
  await screen.findByDisplayValue(/\d\d:00 - /);
  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
  expect(sent).toEqual([bonus]);
});

test('overtime does not go out without the rate of its day, which is asked for again', async () => {
  const sent: (string | undefined)[] = [];
  sandbox.answer(updateOt, ({ ot_of_bonus }) => ({ success: sent.push(ot_of_bonus) > 0 }));
  const mendLine = breakLine((request) => isOf(overTimeBonus, request) && 'request');
  openToEdit();
  await press('Ngày đăng ký OT', 'combobox');
  await press(/, 22 Tháng/);
  await screen.findByDisplayValue(/\d\d:00 - /);
  await press('Cập nhật');
  // Waits until the attempt has ended. Otherwise the empty list below might only mean that nothing
  // had been sent yet.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(sent).toEqual([]);
  mendLine();
  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
  expect(sent).toEqual(['X2']);
});

// The number is how often the message for an empty field appears after sending an untouched form.
// For duty, these are its type, its day and its part of the day.
test.each([
  ['LeaveNotice', 4],
  ['RegistOT', 4],
  ['RegistHoliday', 3],
  ['SwipeCardDetails', 3],
] as const)('%s marks each of the %d fields that are missing', async (form, missing) => {
  openScreen(form);
  await press('Gửi yêu cầu');
  await screen.findByText(/^Vui lòng nhập đầy đủ thông tin/);
  await waitFor(() => expect(screen.queryAllByText('Không được để trống')).toHaveLength(missing));
});

test('a shift is registered for marked days alone: what is missing is shown, one after the other', async () => {
  sandbox.data.hr.roster = [];
  openScreen('DangkyCaLV');
  await press('Gửi yêu cầu');
  await screen.findByText('Vui lòng chọn ngày cần đăng ký');
  // The same element is kept and its style read twice: red while no day is marked, no longer red
  // once the days are there and only the shift is missing.
  const hint = screen.getByText('Chọn ngày đầu và ngày cuối:');
  expect(hint).toHaveStyle({ color: ColorPalette.error });
  await press(/, 18 Tháng/);
  await press(/, 19 Tháng/);
  await press('Gửi yêu cầu');
  await screen.findByText('Không được để trống');
  expect(hint).not.toHaveStyle({ color: ColorPalette.error });
});

test('a day whose shift did not come is not called one without a shift, and is looked up again', async () => {
  const mendLine = breakLine(({ url }) => url.includes('get-shift-by-date') && 'request');
  sandbox.data.hr.overtime = [waitingOvertime()];
  openScreen('RegistOT', { ...ownMode('edit'), data: sandbox.data.hr.overtime[0] });
  await screen.findByText('Cập nhật');
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  mendLine();
  // The first press reports the failure and the shift is looked up again. Once its hours show, the
  // second press sends the change.
  await press('Cập nhật');
  await screen.findAllByText(commonFailure);
  // A failed lookup leaves no data, and `useShiftOn` speaks of a missing shift only when an answer
  // came without hours.
  expect(screen.queryByText(/có ca làm việc/)).toBeNull();
  await screen.findByDisplayValue(/\d\d:00 - /);
  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
});

test('a request whose cancellation lost its answer no longer waits in the list', async () => {
  sandbox.data.hr.overtime = [waitingOvertime()];
  // The service carries out the cancellation and only its answer is lost, so the list has to show
  // what is stored.
  loseAnswer(updateOt);
  openScreen('ApprovedOT');
  await press('Huỷ');
  await press('Xác nhận');
  await screen.findByText('Không tìm thấy dữ liệu');
  expect(screen.queryByText('Bạn có chắc muốn huỷ?')).toBeNull();
});

test('what was changed after a lost answer goes into the supplement that the day has by then', async () => {
  sandbox.data.hr.supplements = [];
  openScreen('SwipeCardDetails', { item: { moment: '17-03-2026', from_hour: '08:00', to_hour: '17:00' } });
  await pick('Loại đăng ký', 'Quên chấm công');
  // The line stays down after the lost answer, so the form cannot find out at once that the
  // supplement was stored, and shows the common failure.
  const mend = loseAnswer(createAddTimeKeeping, { staysDown: true });
  await press('Gửi yêu cầu');
  await screen.findByText(commonFailure);
  mend();
  await type('Ghi Chú', 'Máy hỏng');
  await press('Gửi yêu cầu');
  await screen.findByText(/đã được ghi nhận: 17\/03\/2026 08:00 - 17:00/);
  await press('Cập nhật');
  await screen.findByText('Gửi yêu cầu thành công');
  // The array must match in length too: the changed note went into the one supplement of that day,
  // and no second one was created.
  expect(sandbox.data.hr.supplements).toMatchObject([{ date: '2026-03-17', note: 'Máy hỏng', status: 'P' }]);
});

test('duty that was changed after a lost answer goes into the stored request', async () => {
  sandbox.data.hr.duties = [];
  openScreen('RegistHoliday');
  await pick('Loại trực', 'Trực Chủ nhật');
  await press('Chọn ngày', 'combobox');
  await press(/, 22 Tháng/);
  await press('Trực buổi chiều', 'checkbox');
  const mend = loseAnswer(createDuty, { staysDown: true });
  await press('Gửi yêu cầu');
  await screen.findByText(commonFailure);
  mend();
  // The afternoon is already stored as `CH`. Ticking the whole day makes the form differ from it,
  // so the form offers to update the stored request instead of creating another.
  await press('Nguyên ngày', 'checkbox');
  await press('Gửi yêu cầu');
  await screen.findByText(/Nhấn "Cập nhật" để sửa yêu cầu đó/);
  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
  expect(sandbox.data.hr.duties).toMatchObject([{ date: '2026-03-22', duty_of_type: 'NN', status: 'P' }]);
  endApp();

  openScreen('RegistHoliday'); // for another day
  // Lets pending work finish first, so that an entry brought back late would still be caught by
  // the checks below.
  await act(async () => {});
  expect(screen.getByRole('button', { name: 'Gửi yêu cầu' })).toBeVisible();
  expect(screen.queryByText('Trực Chủ nhật')).toBeNull();
});

test('while a request is sent, its form shows it and takes no change', async () => {
  // Replaced by the real resolver once the update reaches the sandbox. Until the test calls it,
  // the request stays under way.
  let answer = () => {};
  sandbox.answer(
    updateOt,
    () => new Promise<Response>((end) => (answer = () => end(Response.json({ success: true })))),
  );
  openToEdit();
  await screen.findByDisplayValue(/\d\d:00 - /);
  await press('Cập nhật');
  const button = () => screen.getByRole('button', { name: 'Cập nhật' });
  await waitFor(() => expect(button()).toBeBusy());
  expect(screen.getByRole('combobox', { name: 'Đến giờ' })).toBeDisabled();

  await act(async () => answer());
  await waitFor(() => expect(button()).not.toBeBusy());
  expect(screen.getByRole('combobox', { name: 'Đến giờ' })).toBeEnabled();
});

test.each([
  ['does not offer', false],
  ['may not offer, since its reasons did not come', true],
])('another type of leave drops a reason that it %s', async (_, isCutOff) => {
  openScreen('LeaveNotice');
  await pick('Loại nghỉ phép', 'Nghỉ phép năm');
  await pick('Lý do nghỉ', 'Khám bệnh');
  // The line is cut only after the first reason was picked, so just the reasons for the second
  // type are missing. A reason that cannot be confirmed is dropped as well.
  if (isCutOff) loseAnswers(fetchReasonList);
  await pick('Loại nghỉ phép', 'Nghỉ không lương');
  await waitFor(() => expect(screen.queryByText('Khám bệnh')).toBeNull());
});

test('a waiting request is cancelled from the list', async () => {
  // The sandbox holds this very object, so the cancellation can be read from its status
  // afterwards.
  const request = waitingOvertime();
  sandbox.data.hr.overtime = [request];
  openScreen('ApprovedOT');
  await press('Huỷ');
  await press('Xác nhận');
  await screen.findByText('Không tìm thấy dữ liệu');
  expect(request.status).toBe('D');
});

test('a request is cancelled as it now is, also where its list did not load again', async () => {
  const request = waitingOvertime();
  sandbox.data.hr.overtime = [request];
  openScreen('ApprovedOT');
  await screen.findByRole('button', { name: 'Huỷ' });
  // The reload fails, yet the card from the earlier load stays and can still be cancelled.
  const mendLine = breakLine(() => 'request', silence);
  act(tellLateChange);
  await screen.findByRole('button', { name: 'Thử lại' });
  mendLine();
  // Changed at the service alone. A cancellation built from the card's older copy would carry X1.5
  // and overwrite this value.
  request.ot_of_bonus = '3';
  await press('Huỷ');
  await press('Xác nhận');
  await screen.findByText('Không tìm thấy dữ liệu');
  expect(request).toMatchObject({ status: 'D', ot_of_bonus: '3' });
});

test('a shift is registered for the days that are marked, and changed while it waits', async () => {
  sandbox.data.hr.roster = [];
  openScreen('DangkyCaLV');
  await press(/, 18 Tháng/);
  // Pressing the 18th twice makes it both first and last day. The press on the 17th is refused as
  // past and leaves that mark alone, so one day is registered.
  await press(/, 18 Tháng/);
  await press(/, 17 Tháng/);
  await screen.findByText('Không được chọn ngày quá khứ');
  await pick(/Ca làm việc/, /CA1/);
  await press('Gửi yêu cầu');
  await screen.findByText('18-03-2026');
  await pick(/Ca làm việc/, /CA2/);
  await press('Cập nhật');
  await screen.findByText('CA2');
  expect(sandbox.data.hr.roster).toMatchObject([{ day: '18-03-2026', shift_code: 'CA2', status: 'P' }]);
});

test('a shift that was changed after a lost answer goes into the days that are registered', async () => {
  sandbox.data.hr.roster = [];
  openScreen('DangkyCaLV');
  await press(/, 18 Tháng/);
  await press(/, 19 Tháng/);
  await pick(/Ca làm việc/, /CA1/);
  const mend = loseAnswer(createShift, { staysDown: true });
  await press('Gửi yêu cầu');
  await screen.findByText(commonFailure);
  mend();
  await pick(/Ca làm việc/, /CA2/);
  await press('Gửi yêu cầu');
  await screen.findByText(/đã được ghi nhận: CA1, 18-03-2026.*\s.*để đổi ca của những ngày đó/);
  // Taken before the second sending. The same ids with CA2 afterwards prove that the two rows were
  // changed in place and not registered anew.
  const ids = sandbox.data.hr.roster.map(({ id }) => id);
  await press('Gửi yêu cầu');
  await screen.findByText('Cập nhật ca làm việc thành công');
  expect(sandbox.data.hr.roster).toMatchObject(ids.map((id) => ({ id, shift_code: 'CA2' })));
  // Without this, an empty roster would match an empty list of ids.
  expect(ids).toHaveLength(2);
});

test('duty needs its part of the day', async () => {
  sandbox.data.hr.duties = [];
  openScreen('RegistHoliday');
  await pick('Loại trực', 'Trực Chủ nhật');
  await press('Chọn ngày', 'combobox');
  await press(/, 22 Tháng/);
  await press('Gửi yêu cầu');
  await screen.findByText('Vui lòng nhập đầy đủ thông tin!');
  await press('Trực buổi chiều', 'checkbox');
  await press('Gửi yêu cầu');
  await screen.findByText('Tạo mới thành công');
  // A single half on one day counts as 0.5, as `extentOf` works it out.
  expect(sandbox.data.hr.duties).toMatchObject([
    { type_of_duty_id: 1, date: '2026-03-22', duty_of_type: 'CH', total_day: 0.5, status: 'P' },
  ]);
});

test('a supplement is for the day of its row, with what the service proposes', async () => {
  sandbox.data.hr.supplements = [];
  const reason = { reason_name: 'Quên chấm công', reason_code: 'QCC' };
  // The reason comes with the row, so the form can be sent untouched. The hours run past midnight,
  // and the supplement stays on the day of its row.
  openScreen('SwipeCardDetails', { item: { moment: '04-03-2026', from_hour: '22:00', to_hour: '06:00', reason } });
  await press('Gửi yêu cầu');
  await screen.findByText('Gửi yêu cầu thành công');
  expect(sandbox.data.hr.supplements).toMatchObject([
    { date: '2026-03-04', hour_start: '22:00', hour_end: '06:00', ...reason, status: 'P' },
  ]);
});

test('a shift that was approved after its change got lost is not said to be changed', async () => {
  const day = '18-03-2026';
  sandbox.data.hr.roster = [{ ...shifts[0]!, id: 1, emp_code: people.demo.code, day, status: 'P' }];
  openScreen('DangkyCaLV');
  await screen.findByText(day);
  await pick(/Ca làm việc/, /CA2/);
  // Here the request itself is lost, so the shift is still the old one when it gets approved
  // below.
  const mend = loseRequest(updateShift, { staysDown: true });
  await press('Cập nhật');
  await screen.findByText(commonFailure);
  mend();
  sandbox.data.hr.roster[0]!.status = 'A';
  await press('Cập nhật');
  await screen.findByText(/Chờ duyệt: .* 18-03-2026 → -/);
});
