/*
 * Describes five HR writes to the shared `testChanges`: a leave, a supplement, a waiting shift,
 * the start of overtime and a working day. Each entry names its API operation, opens the screen
 * that performs it, optionally edits a field, and presses the button that sends. `stored` looks up
 * the sandbox record concerned, and `becomes` holds the fields expected of it. Except for the
 * working day, `open` puts its own record in the sandbox before the screen opens, so that the
 * screen finds it there.
 */
import dayjs from 'dayjs';

import { people, type Person } from '@sandbox/cast';
import { leaveTypes, requestBy, shifts } from '@sandbox/HRM/records';
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { approveCheckin } from '@/api/hr/attendance';
import { updateAddTimeKeepingId } from '@/api/hr/cardSwipes';
import { updateLeaves } from '@/api/hr/leaves';
import { updateOtEmpCode } from '@/api/hr/overtime';
import { updateShift } from '@/api/hr/shifts';
import { ownMode } from './requests/useRequest';

/**
 * Taken once, when the module loads, and shared by the seeded records, the lookup of the working
 * day and the pattern expected of `check_in`.
 */
const today = dayjs().format('YYYY-MM-DD');
const request = (status = 'P', person: Person = people.demo) => requestBy(sandbox.data.hr, person, status, today);
/** A request that goes on to the next manager. */
const passedOn = { current_aprove_code: 'NV0007', current_aprove_name: 'Lê Thị Hương' };

testChanges({
  leave: {
    change: updateLeaves,
    // A function, because `open` puts a new array in place: the record must be looked up after
    // that.
    stored: () => sandbox.data.hr.leaves[0]!,
    open: async () => {
      // The type's `id` is split off, because `kind` is spread after the request below and would
      // put this id over the one of the record.
      const { id, ...kind } = leaveTypes.paid;
      const reason = { reason_leaves_info_id: 11, reason_leaves_info_code: 'GD', reason_leaves_info_name: 'Việc nhà' };
      const days = { start_at: today, end_at: today, total_day: 1, leave_of_type: 'NN' };
      const data = { ...request(), type_of_leave_id: id, ...kind, ...reason, ...days };
      sandbox.data.hr.leaves = [data];
      // The screen gets a copy, so that a field changed later in the stored record does not change
      // what the screen was opened with.
      openScreen('LeaveNotice', { ...ownMode('edit'), data: { ...data } });
      await screen.findByText('Việc nhà');
    },
    edit: () => type('Ghi Chú', 'Đi khám'),
    send: () => press('Cập nhật'),
    success: 'Cập nhật thành công',
    becomes: { note_reason: 'Đi khám', status: 'P' },
    elsewhere: { emp_code_replace: 'NV0124', emp_name_replace: 'Phạm Minh Tuấn' },
    same: { note_reason: 'Về quê' },
    standing: passedOn,
  },
  supplement: {
    change: updateAddTimeKeepingId,
    stored: () => sandbox.data.hr.supplements[0]!,
    open: async () => {
      const reason = { reason_id: 51, reason_code: 'QCC', reason_name: 'Quên chấm công' };
      const child = { ...request(), ...reason, date: today, hour_start: '08:00', hour_end: '17:00' };
      sandbox.data.hr.supplements = [child];
      openScreen('SwipeCardDetails', { action: 'edit', child: { ...child } });
      await screen.findByText('Quên chấm công');
    },
    edit: () => type('Ghi Chú', 'Hết pin'),
    send: () => press('Cập nhật'),
    success: 'Gửi yêu cầu thành công',
    becomes: { note: 'Hết pin' },
    same: { note: 'Quên thẻ' },
    standing: passedOn,
  },
  'shift that waits': {
    change: updateShift,
    stored: () => sandbox.data.hr.roster[0]!,
    open: async () => {
      // The roster is seeded with days as DD-MM-YYYY, unlike the YYYY-MM-DD of `today`.
      const day = dayjs().format('DD-MM-YYYY');
      sandbox.data.hr.roster = [{ ...shifts[0]!, id: 1, emp_code: people.demo.code, day, status: 'P' }];
      openScreen('DangkyCaLV');
      await screen.findByText('Chờ duyệt');
    },
    edit: () => pick(/Ca làm việc/, /CA2/),
    send: () => press('Cập nhật'),
    success: /thành công/i,
    becomes: { shift_code: 'CA2' },
    standing: { status: 'A' },
  },
  'start of overtime': {
    change: updateOtEmpCode,
    stored: () => sandbox.data.hr.overtime[0]!,
    open: async () => {
      sandbox.data.hr.overtime = [{ ...request('A'), ot_of_date: today, hour_start: '17:30', hour_end: '19:30' }];
      openScreen('MainTabHRM', { screen: 'CheckinV2' });
      await screen.findByText('17:30');
    },
    // There is no `edit`, because the press itself is the change: it stamps `check_in`. A punch of
    // today is shown without its date, so `success` is a bare clock time.
    send: () => press('Check in OT'),
    success: /^\d\d:\d\d:\d\d$/,
    becomes: { check_in: expect.stringMatching(today) },
    elsewhere: { hour_end: '21:00' },
  },
  'working day': {
    change: approveCheckin,
    // Found by employee and day, since `open` seeds nothing here and relies on punches that the
    // sandbox already holds.
    stored: () => sandbox.data.hr.punches.find(({ code, day }) => code === people.accountant.code && day === today)!,
    open: async () => {
      openScreen('DuyetNgayCong');
      await press(new RegExp(people.accountant.code), 'checkbox');
      // This press still belongs to the opening; `send` presses a button with the same label once
      // more.
      await press('Xác nhận');
    },
    send: () => press('Xác nhận'),
    success: 'Cập nhật thành công',
    becomes: {},
    elsewhere: { time: '06:30:00' },
  },
});
