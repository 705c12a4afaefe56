/*
 * Drives the approval screens as a manager against a sandbox and checks what is sent and what the
 * screen or the records hold afterwards. A test seeds records or sets an answer, opens a screen
 * and presses its buttons by their texts. Many of them lose a request, an answer or a reload, or
 * change a record midway, because a decision may only cover what the manager has seen.
 */
import dayjs from 'dayjs';

import { people } from '@sandbox/cast';
import { requestBy } from '@sandbox/HRM/records';
import { breakLine, isOf, loseAfter, loseAnswer, loseRequest, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { approveCheckin, approveWorkingMonth, getListApproveCheckin, getWorkingEmpByMonth } from '@/api/hr/attendance';
import { getAddTimeKeppingByMonth } from '@/api/hr/cardSwipes';
import { getOTMonth, updateOverTime } from '@/api/hr/overtime';
import { approveShift, fetchShiftMonth } from '@/api/hr/shifts';
import { changedMeanwhile } from '@/components/data/useChange';
import { tellLateChange } from '@/components/data/useVisits';
import { commonFailure } from '@/utils/messages';

// The clock starts in March 2026, so lists open on that month and the seeded March records fall
// into it.
beforeEach(() => void jest.useFakeTimers({ now: dayjs('2026-03-18T09:00').valueOf() }));
// Keeps the fake clock of one test from leaking into whatever runs next.
afterEach(() => void jest.useRealTimers());

/**
 * Seeds two waiting requests, id 1 for NV0123 and id 2 for NV0124, and ticks the second one first,
 * so that the order of choosing differs from that of the list. The returned array goes on filling
 * as bodies arrive, so a test can read it at its end.
 */
async function chooseTwo() {
  const { hr } = sandbox.data;
  const day = '2026-03-20';
  hr.overtime = [people.demo, people.courier].map((one, id) => ({
    ...requestBy(hr, one, 'P', day),
    id: id + 1,
    ot_of_date: day,
  }));
  const sent: unknown[] = [];
  // push returns the new length, which is above 0, so this records the body and reports success in
  // one go.
  sandbox.answer(updateOverTime, (body) => ({ success: sent.push(body) > 0 }));
  openScreen('DuyetOT', {}, { as: 'manager' });
  await press(/NV0124/, 'checkbox');
  await press(/NV0123/, 'checkbox');
  return sent;
}

test('requests are approved in the order in which they were chosen', async () => {
  const sent = await chooseTwo();
  // The first press opens the question and the second answers it; both buttons bear the same text.
  await press('Xác nhận');
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  expect(sent).toEqual([{ ids: '(2,1)', employee_ids: ['124,123'], status: 'A' }]);
});

test('what was approved under a lost answer no longer waits', async () => {
  await chooseTwo();
  // The decision takes effect in the records, but no answer comes back. The screen can learn of it
  // only by loading the list again, which is now empty.
  sandbox.answer(updateOverTime, () => {
    sandbox.data.hr.overtime = [];
    return silence();
  });
  await press('Xác nhận');
  await press('Xác nhận');
  await waitFor(() => expect(screen.queryByRole('checkbox')).toBeNull());
  // The question must close as well, since nothing is left that it could be about.
  expect(screen.queryByText('Bạn có chắc muốn xác nhận?')).toBeNull();
});

test('overtime that was lengthened after a lost approval is not said to be approved', async () => {
  await chooseTwo();
  await press('Xác nhận');
  // The request is lost before it takes effect, and with staysDown the line for this operation
  // stays broken until mend is called.
  const mend = loseRequest(updateOverTime, { staysDown: true });
  await press('Xác nhận');
  await screen.findByText(commonFailure);
  mend();
  // The hours may change only after the work under way has ended, or it could already meet the new
  // ones.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  for (const request of sandbox.data.hr.overtime) request.hour_end = '23:00';
  // A single press repeats the failed decision. It has to find the longer hours and name the
  // change, not report success.
  await press('Xác nhận');
  await screen.findByText(new RegExp(changedMeanwhile));
  expect(screen.queryByText('Cập nhật thành công')).toBeNull();
});

test('a rejection needs its reason', async () => {
  const sent = await chooseTwo();
  await press('Từ chối');
  // No reason is chosen yet, so this may only bring up the message. That nothing went out shows at
  // the end, where sent holds exactly one body.
  await press('Hoàn tất');
  await screen.findByText('Vui lòng chọn lý do từ chối');
  await pick('Chọn lý do từ chối OT', 'Không cần thiết');
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  // employee_ids is empty although two employees were chosen, as decisionOf wants it for a
  // rejection.
  expect(sent).toMatchObject([{ ids: '(2,1)', employee_ids: [], status: 'R', reason_reject_id: 41, note_approve: '' }]);
});

test('a month that does not load leaves nothing to decide', async () => {
  await chooseTwo();
  // Set after the two requests of March were ticked, so only later loads fail. The choice must not
  // outlive the change of month: confirming then asks for employees to be chosen.
  sandbox.answer(getOTMonth, () => ({ success: false }));
  await press('Chọn ngày');
  await press('Tháng 2 2026');
  await press('Đồng ý');
  await press('Xác nhận');
  await screen.findByText('Vui lòng chọn nhân viên cần thực hiện');
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('rejecting the list of shifts leaves approved days alone', async () => {
  // Makes day 1 approved on 20 March and day 2 waiting on 21 March. The list counts just the
  // waiting one, hence '1 ngày', and only that one may turn to 'R'.
  const roster = ['A', 'P'].map((status, id) => ({ id: id + 1, status, emp_code: 'NV0123', day: `2${id}-03-2026` }));
  sandbox.data.hr.roster = roster;
  openScreen('ApproveShift', {}, { as: 'manager' });
  await screen.findByText('1 ngày');
  await press('Từ chối');
  await press('Hoàn tất');
  await waitFor(() => expect(roster.map(({ status }) => status)).toEqual(['A', 'R']));
});

test('what was decided goes, also when the list does not come again', async () => {
  await chooseTwo();
  // Unticks NV0123 again, so the decision is about NV0124 alone.
  await press(/NV0123/, 'checkbox');
  // The decision itself gets through; the load of the list that follows it is lost.
  loseAfter(updateOverTime, getOTMonth);
  await press('Xác nhận');
  await press('Xác nhận');
  await screen.findByText('Thử lại');
  // The decided request must leave the list that is still on the screen, while the undecided one
  // stays.
  expect(screen.queryByRole('checkbox', { name: /NV0124/ })).toBeNull();
  expect(screen.getByRole('checkbox', { name: /NV0123/ })).toBeOnTheScreen();
});

test('a request that was changed while the phone lay there is not approved unseen', async () => {
  const sent = await chooseTwo();
  // After an hour the loaded list is old, so the decision has to look at the requests again before
  // it goes out.
  jest.setSystemTime(dayjs().add(1, 'hour').valueOf());
  sandbox.data.hr.overtime[0]!.hour_end = '23:30';
  await press('Xác nhận');
  await press('Xác nhận');
  // The message names the employee with the old and the new hours, and the row then shows the new
  // ones as well.
  await screen.findByText(/NV0123.*: .* → .*23:30/);
  await screen.findByRole('checkbox', { name: /23:30/ });
  // Two presses have gone by and nothing was sent. Only the next two, made with the change in
  // view, send the one body.
  expect(sent).toEqual([]);
  await press('Xác nhận');
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  expect(sent).toHaveLength(1);
});

test('a manager reads a request as it now is, also when the phone lay there', async () => {
  await chooseTwo();
  jest.setSystemTime(dayjs().add(1, 'hour').valueOf());
  // Written after the list was loaded, so the note appears only if opening the details fetches the
  // request instead of reusing the listed row.
  for (const request of sandbox.data.hr.overtime) request.note = 'Thêm hai giờ';
  await press(/^Xem chi tiết/, 'link');
  await screen.findByText('Thêm hai giờ');
});

test('a request that was changed while its details lay open is not approved unseen', async () => {
  const sent = await chooseTwo();
  await press(/^Xem chi tiết/, 'link');
  await screen.findByRole('heading', { name: 'Đăng ký OT' });
  await press('Xác nhận');
  // The question is already open when the hours change, so it is the answer to it that must be
  // held back.
  jest.setSystemTime(dayjs().add(1, 'hour').valueOf());
  for (const request of sandbox.data.hr.overtime) request.hour_end = '23:30';
  await press('Xác nhận');
  // The change is told by the name of the fact, and the details then show the new hour too.
  await screen.findByText(/Thời gian OT: .* → .*23:30/);
  await screen.findByText('23:30');
  expect(sent).toEqual([]);
  await press('Xác nhận');
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  expect(sent).toHaveLength(1);
});

test('a duty that nobody has changed is approved from its details, however long they were read', async () => {
  const { hr } = sandbox.data;
  hr.duties = [{ ...requestBy(hr, people.demo, 'P', '2026-03-20'), date: '2026-03-20', type_of_duty_id: 1 }];
  openScreen('ApproveHolidayEMP', {}, { as: 'manager' });
  await press(/^Xem chi tiết/, 'link');
  await screen.findByRole('heading', { name: 'Đăng ký trực lễ/CN' });
  await press('Xác nhận');
  // Age alone is no change: the hour that passed must not cost the manager a second confirmation.
  jest.setSystemTime(dayjs().add(1, 'hour').valueOf());
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
});

test('supplements whose list got lost at the decision are there to decide as soon as it has come', async () => {
  const { hr } = sandbox.data;
  hr.supplements = [{ ...requestBy(hr, people.demo, 'P', '2026-03-17'), date: '2026-03-17' }];
  openScreen('ApproveAddTimeKeeping', {}, { as: 'manager' });
  await press(/NV0123/, 'checkbox');
  // Makes the loaded list old, so that the decision loads it again and runs into the loss below.
  jest.setSystemTime(dayjs().add(1, 'hour').valueOf());
  await press('Xác nhận');
  // Without staysDown only the next load is lost, so the retry gets through.
  loseRequest(getAddTimeKeppingByMonth);
  await press('Xác nhận');
  await press('Thử lại');
  await screen.findByRole('checkbox', { name: /NV0123/ });
  // Nothing is ticked again before this press: the choice must have survived the lost load.
  await press('Xác nhận');
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
});

test('shifts that came while the manager was asked are not approved with the others', async () => {
  const roster = [{ id: 1, status: 'P', emp_code: 'NV0123', day: '21-03-2026' }];
  sandbox.data.hr.roster = roster;
  openScreen('ApproveShift', {}, { as: 'manager' });
  await screen.findByText('1 ngày');
  await press('Xác nhận');
  // Added while the question is open, so the manager was asked about day 1 only.
  roster.push({ id: 2, status: 'P', emp_code: 'NV0123', day: '22-03-2026' });
  const reloads = jest.fn();
  // Counts the loads, which proves that the list really came again before the question is
  // answered.
  sandbox.listen(fetchShiftMonth, reloads);
  act(tellLateChange);
  await waitFor(() => expect(reloads).toHaveBeenCalled());
  // Gives the new list a second to reach the screen, so the answer is given with day 2 already
  // loaded.
  await act(() => jest.advanceTimersByTimeAsync(1000));
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  expect(roster.map(({ status }) => status)).toEqual(['A', 'P']);
});

test('a manager reads a request as it now is, also when its list did not load again', async () => {
  await chooseTwo();
  // Breaks only the load of the month's list. The details must therefore not depend on the last
  // load of the list having worked.
  const mendLine = breakLine((request) => isOf(getOTMonth, request) && 'request', silence);
  act(tellLateChange);
  await screen.findByRole('button', { name: 'Thử lại' });
  mendLine();
  for (const request of sandbox.data.hr.overtime) request.note = 'Thêm hai giờ';
  await press(/^Xem chi tiết/, 'link');
  await screen.findByText('Thêm hai giờ');
});

test('a shift that was rejected while the list did not load is not approved with the others', async () => {
  // Days 1 and 2 fall on 21 and 22 March.
  const roster = [1, 2].map((id) => ({ id, status: 'P', emp_code: 'NV0123', day: `2${id}-03-2026` }));
  sandbox.data.hr.roster = roster;
  const sent: unknown[] = [];
  sandbox.listen(approveShift, ({ ids }) => void sent.push(ids));
  openScreen('ApproveShift', {}, { as: 'manager' });
  await screen.findByText('2 ngày');
  const mendLine = breakLine((request) => isOf(fetchShiftMonth, request) && 'request', silence);
  act(tellLateChange);
  await screen.findByRole('button', { name: 'Thử lại' });
  // The list cannot load at this moment, so the screen still counts both days as waiting.
  roster[0]!.status = 'R';

  await press('Xác nhận');
  await press('Xác nhận');
  await screen.findByText(commonFailure);
  mendLine();
  // With the line mended, the repeated decision finds that day 1 is no longer waiting. It reports
  // this and the count drops from 2 to 1.
  await press('Xác nhận');
  await screen.findByText(new RegExp(changedMeanwhile));
  await screen.findByText('1 ngày');
  await press('Xác nhận');
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  // One request in all, with id 2 alone. Neither the failed try nor the one that met the change
  // may have sent anything.
  expect(sent).toEqual([[2]]);
});

test('a day that was rejected under a lost answer is not approved with the rest of its month', async () => {
  const roster = [1, 2].map((id) => ({ id, status: 'P', emp_code: 'NV0123', day: `2${id}-03-2026` }));
  sandbox.data.hr.roster = roster;
  openScreen('ApproveShift', {}, { as: 'manager' });
  await press(/2 ngày/);
  await press(/, 21 Tháng 3.*Chờ duyệt/);
  await press('Từ chối');
  // Here the answer is lost and not the request: day 1 is rejected in the records, while the phone
  // knows only of a failure.
  const mendLine = loseAnswer(approveShift, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  await press('Quay lại');
  mendLine();
  const sent: unknown[] = [];
  // Listening starts after the rejection, so sent holds approvals only.
  sandbox.listen(approveShift, ({ ids }) => void sent.push(ids));
  await press('Duyệt tất cả');
  // The first press on approving all reports that day 1 went from waiting to rejected. The second
  // approves what is left, which is day 2.
  await screen.findByText(/21-03-2026: .*Chờ duyệt → .*Từ chối/);
  await press('Duyệt tất cả');
  await waitFor(() => expect(roster.map(({ status }) => status)).toEqual(['R', 'A']));
  expect(sent).toEqual([[2]]);
});

test('a day whose approval got lost is approved by the next press, though another was decided about since', async () => {
  const roster = [1, 2].map((id) => ({ id, status: 'P', emp_code: 'NV0123', day: `2${id}-03-2026` }));
  sandbox.data.hr.roster = roster;
  openScreen('ApproveShift', {}, { as: 'manager' });
  await press(/2 ngày/);
  await press(/, 21 Tháng 3.*Chờ duyệt/);
  // The approval of day 1 is lost on its way, so that day still waits in the records.
  loseRequest(approveShift);
  await press('Duyệt');
  await screen.findByText(commonFailure);
  // Day 2 changes between the two tries. The lost decision was about day 1 alone, so the next
  // press must go through without a word about day 2.
  roster[1]!.status = 'R';
  await press('Duyệt');
  await waitFor(() => expect(roster.map(({ status }) => status)).toEqual(['A', 'R']));
});

test('of a month of attendance the days that were seen are approved, also if people check in meanwhile', async () => {
  const entry = { id: 1, ids: '11,12', employee_id: 7, emp_code: 'NV01', lastCheckin: '2026-03-17 08:00' };
  // Answers with a copy, so a later change to entry reaches the screen only through another load.
  sandbox.answer(getWorkingEmpByMonth, () => ({ success: true, data: [{ ...entry }] }));
  openScreen('DuyetTheoThang', {}, { as: 'manager' });
  const sent: unknown[] = [];
  sandbox.answer(approveWorkingMonth, ({ ids }) => ({ success: sent.push(ids) > 0 }));
  await press(/NV01/, 'checkbox');
  await press('Xác nhận');
  loseRequest(approveWorkingMonth);
  await press('Xác nhận');
  await screen.findByText(commonFailure);
  // Another check-in adds day 13 and moves the last check-in between the two tries. The decision
  // must neither take in day 13 nor be held up by it.
  Object.assign(entry, { ids: '11,12,13', lastCheckin: '2026-03-18 08:00' });
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  // Holds just the successful try, with the days that were on the list when the employee was
  // ticked.
  expect(sent).toEqual(['(11,12)']);
});

test('after a decision on one day the list of shifts is still that of its month', async () => {
  // The days lie in April, away from the month in which the screen opens.
  const roster = ['01', '02'].map((day, id) => ({
    id: id + 1,
    status: 'P',
    emp_code: 'NV0123',
    day: `${day}-04-2026`,
  }));
  sandbox.data.hr.roster = roster;
  openScreen('ApproveShift', {}, { as: 'manager' });
  await press('Chọn ngày');
  await press('Tháng 4 2026');
  await press('Đồng ý');
  await press(/2 ngày/);
  await screen.findByText('Thời gian làm việc:');
  await screen.findByRole('button', { name: /, 2 Tháng 4.*Chờ duyệt/ });
  await press('Duyệt');
  // Back in the list, one day of April still waits. Had the list returned to March, there would be
  // no day to count.
  await screen.findByText('1 ngày');
  expect(roster.map(({ status }) => status)).toEqual(['A', 'P']);
});

test('a month of attendance goes out with the minutes of all its days', async () => {
  // 480 + 465 minutes and a day without hours, which counts as 0, make the 945 expected below.
  const days = ['08:00', '07:45', undefined].map((total_of_hours) => ({ total_of_hours }));
  const data = [
    { id: 1, ids: '11,12', employee_id: 7, emp_code: 'NV01', unapproved_date: 2, late: 1, data_children: days },
    { id: 2, ids: '21', employee_id: 9, emp_code: 'NV02', unapproved_date: 1, late: 0 },
  ];
  const sent: unknown[] = [];
  sandbox.reply(getWorkingEmpByMonth, { success: true, data });
  sandbox.answer(approveWorkingMonth, (body) => ({ success: sent.push(body) > 0 }));
  openScreen('DuyetTheoThang', {}, { as: 'manager' });
  // NV02 is ticked first, so its values lead in every list of the body.
  await press(/NV02/, 'checkbox');
  await press(/NV01/, 'checkbox');
  await press('Xác nhận');
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  // Three day ids stand beside two employees, as ids names days. NV02 came without data_children,
  // so its minutes are null and not 0.
  expect(sent).toEqual([
    {
      status: 'A',
      ids: '(21,11,12)',
      month: '03',
      year: '2026',
      employee_ids: '(9,7)',
      unapproved_date: [1, 2],
      late: [0, 1],
      total_of_hours: [null, 945],
    },
  ]);
});

test('check-ins are decided under the day that is shown', async () => {
  const sent: unknown[] = [];
  // Puts the queried day into emp_code, so a checkbox named 2026-03-09 shows that the list was
  // loaded for the day that was picked.
  sandbox.answer(getListApproveCheckin, ({ check_in }) => ({
    success: true,
    data: [{ ids: 5, employee_id: 7, emp_code: check_in, total_of_hours: '08:30', ontime: 1, lateday: 0 }],
  }));
  sandbox.answer(approveCheckin, (body) => ({ success: sent.push(body) > 0 }));
  openScreen('DuyetNgayCong', {}, { as: 'manager' });
  await press('Chọn ngày');
  // The comma and the space before the 9 keep the 19th and the 29th from matching.
  await press(/, 9 Tháng/);
  await press(/2026-03-09/, 'checkbox');
  await press('Từ chối');
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  // The date holds only the day of the month, and '08:30' goes out as 510 minutes.
  expect(sent).toEqual([
    {
      ids: '(5)',
      status: 'R',
      date: ['09'],
      employee_ids: '(7)',
      total_of_hours: [510],
      total_of_working: [1],
      day_of_late: [0],
    },
  ]);
});
