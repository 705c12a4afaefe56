/*
 * Works out what the shift screens need from a month's record, such as the colours of days, the
 * ids that wait and the registration of a day. A missing record counts as an empty month, so the
 * screens can call these functions before anything has loaded. Stored days pass through `dayOfDMY`
 * before they are compared with the calendar's year-first days. The only state is the month turned
 * to, in `useShownMonth`.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import type { EmployeeShiftMonth, ShiftRegistration } from '@/api/hr/shifts';
import type { Marks } from '@/components/calendar/MonthCalendar';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { ColorPalette } from '@/constants/tokens';
import { monthAndYear } from '@/utils/dateTexts';
import { dayOfDMY } from '@/utils/days';

export const nonePending = 'Không có ca làm việc chờ duyệt';

const rejected = { text: 'Từ chối', color: ColorPalette.bad };

export const shiftStates: Record<string, { text: string; color: string }> = {
  A: { text: 'Đã duyệt', color: ColorPalette.good },
  P: { text: 'Chờ duyệt', color: ColorPalette.attention },
  R: rejected,
};

/**
 * A missing or unknown status falls back to the rejected look, so callers always get a text and a
 * colour.
 */
export const stateOf = ({ status = '' }: ShiftRegistration) => shiftStates[status] ?? rejected;

/** The colours of a month's days. Where a day has two registrations, the later one counts here. */
export const marksOf = (record?: EmployeeShiftMonth): Marks =>
  Object.fromEntries(
    (record?.shift_data ?? []).map((one) => [dayOfDMY(one.day), { bar: stateOf(one).color, label: stateOf(one).text }]),
  );

/**
 * Where a day has two registrations, `find` gives the earlier one in the list.
 */
export const registrationOn = (record: EmployeeShiftMonth | undefined, day: string) =>
  record?.shift_data?.find((one) => dayOfDMY(one.day) === day);

export const pendingIds = (record?: EmployeeShiftMonth) =>
  (record?.shift_data ?? []).filter(({ status }) => status === HRM_REQUEST_STATUS.pending).map(({ id }) => id);

export const hoursOf = ({ from_hour, to_hour }: { from_hour?: string; to_hour?: string }) =>
  [from_hour, to_hour].join(' - ');

/** The first and the last day of a day's month. */
export const spanOf = (day: string) => ({
  time0: dayjs(day).format('YYYY-MM-01'),
  time1: dayjs(day).endOf('month').format('YYYY-MM-DD'),
});

export type TurnedTo = { month: number; year: number };

/**
 * The padding keeps the text in the form of the other days: month 6 of 2024 gives "2024-06-01",
 * not "2024-6-01".
 */
export const firstDayOf = ({ month, year }: TurnedTo) => `${year}-${String(month).padStart(2, '0')}-01`;

/** The month of a screen's calendars. Its number has two digits until they are turned. */
export function useShownMonth(openOn: string) {
  // Undefined until the first turn, and until then the month comes from `openOn`.
  const [turned, turn] = useState<TurnedTo>();
  const { month, year } = turned ?? monthAndYear(openOn);
  const span = spanOf(turned ? firstDayOf(turned) : openOn);
  return { span, number: String(month), title: `Tháng ${month}/${year}`, turn };
}
