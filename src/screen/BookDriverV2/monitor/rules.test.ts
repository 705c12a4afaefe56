/*
 * Checks the pure rules behind the monitor: reading DSS answers, finding the next warehouse and
 * turning a range into times.
 */
import dayjs from 'dayjs';

import { isReversed, windowOf } from './historyRange';
import { dssTime, fromDss, nextWarehouse } from './partners';

// 1750000000000 is 15:06:40 in UTC, so the expected 22:06:40 needs a local zone of +7. An offset
// within the text changes nothing.
test.each([
  ['/Date(1750000000000)/', '2025-06-15 22:06:40'],
  ['/Date(1750000000000+0700)/', '2025-06-15 22:06:40'],
  ['/2025-03-04T10:00:00/', '2025-03-04 10:00:00'],
  ['/soon/', ''],
  ['Date(0)', undefined],
  [undefined, undefined],
])('the time %s of DSS is %s', (T, time) => expect(dssTime(T)).toBe(time));

test.each([
  ['Dừng', 2, 0],
  ['Đỗ', 2, 0],
  [45, 0, 45],
])('the speed %s of DSS', (V, CarStatus, Speed) => expect(fromDss({ V })).toMatchObject({ CarStatus, Speed }));

/**
 * The code repeats the sequence number, so the result tells which stop was taken.
 */
const stop = (seq_no: number, checkin_time?: string) => ({
  seq_no,
  checkin_time,
  warehouses: { warehouse_code: `K${seq_no}`, warehouse_name: 'Kho' },
});

// Stop 2 must come before 10, which a comparison as text would reverse.
test.each([
  [[stop(10), stop(1, 'done'), stop(2)], 'K2 - Kho'],
  [[stop(1, 'done')], '-'],
  [[{ warehouses: null, warehouse_name: 'Nhà khách' }], 'Nhà khách'],
])('the next warehouse, case %#', (details, text) => expect(nextWarehouse({ transport: [{ details }] })).toBe(text));

// Ends left over from "Khác" do not count with another preset, as the third row shows.
test.each([
  [{ value: 8 }, ['05 02:00:30', '05 10:00:30']],
  [{ value: 1 }, ['04 00:00:00', '04 23:59:59']],
  [{ value: 2, start_at: 1 }, ['05 00:00:00', '05 23:59:59']],
  [{ start_at: 1, end_at: 2 }, 'Vui lòng chọn khoảng thời gian'],
  [{ value: 3, end_at: 2 }, 'Vui lòng chọn từ ngày'],
  [{ value: 3, start_at: 1 }, 'Vui lòng chọn đến ngày'],
])('the window of %j', (range, expected) => {
  const window = windowOf(range, dayjs('2025-03-05 10:00:30'));
  expect(typeof window === 'string' ? window : window.map((time) => time.format('DD HH:mm:ss'))).toEqual(expected);
});

// Against a start of 5, an end of 4 is reversed; 5 and a missing end are not.
test('a range may end when it begins, and no earlier', () => {
  expect([4, 5, undefined].map((end_at) => isReversed({ start_at: 5, end_at }))).toEqual([true, false, false]);
});
