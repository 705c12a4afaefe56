import dayjs from 'dayjs';

import { people } from '@sandbox/cast';
import { requestBy } from '@sandbox/HRM/records';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getOTMonth, updateOverTime } from '@/api/hr/overtime';

beforeEach(() => void jest.useFakeTimers({ now: dayjs('2026-03-18T09:00').valueOf() }));
afterEach(() => void jest.useRealTimers());

async function chooseTwo() {
  const { hr } = sandbox.data;
  const day = '2026-03-20';
  hr.overtime = [people.demo, people.courier].map((one, id) => ({
    ...requestBy(hr, one, 'P', day),
    id: id + 1,
    ot_of_date: day,
  }));
  const sent: unknown[] = [];
  sandbox.answer(updateOverTime, (body) => ({ success: sent.push(body) > 0 }));
  openScreen('DuyetOT', {}, { as: 'manager' });
  await press(/NV0124/, 'checkbox');
  await press(/NV0123/, 'checkbox');
  return sent;
}

test('requests are approved in the order in which they were chosen', async () => {
  const sent = await chooseTwo();
  await press('Xác nhận');
  await press('Xác nhận');
  await screen.findByText('Cập nhật thành công');
  expect(sent).toEqual([{ ids: '(2,1)', employee_ids: ['124,123'], status: 'A' }]);
});

test('a rejection needs its reason', async () => {
  const sent = await chooseTwo();
  await press('Từ chối');
  await press('Hoàn tất');
  await screen.findByText('Vui lòng chọn lý do từ chối');
  await pick('Chọn lý do từ chối OT', 'Không cần thiết');
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  expect(sent).toMatchObject([{ ids: '(2,1)', employee_ids: [], status: 'R', reason_reject_id: 41, note_approve: '' }]);
});

test('a month that does not load leaves nothing to decide', async () => {
  await chooseTwo();
  sandbox.answer(getOTMonth, () => ({ success: false }));
  await press('Chọn ngày');
  await press('Tháng 2 2026');
  await press('Đồng ý');
  await press('Xác nhận');
  await screen.findByText('Vui lòng chọn nhân viên cần thực hiện');
  expect(screen.queryByRole('checkbox')).toBeNull();
});

test('rejecting the list of shifts leaves approved days alone', async () => {
  const roster = ['A', 'P'].map((status, id) => ({ id: id + 1, status, emp_code: 'NV0123', day: `2${id}-03-2026` }));
  sandbox.data.hr.roster = roster;
  openScreen('ApproveShift', {}, { as: 'manager' });
  await screen.findByText('1 ngày');
  await press('Từ chối');
  await press('Hoàn tất');
  await waitFor(() => expect(roster.map(({ status }) => status)).toEqual(['A', 'R']));
});
