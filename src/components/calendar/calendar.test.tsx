/*
 * Tests the calendar pickers as a user meets them, by roles and Vietnamese labels, and checks what
 * they report to their hosts. The clock is faked and stands at 14:37:20 on 14 April 2025, so
 * "today", the month that opens and the closing delays are the same on each run. Time moves only
 * when a test advances it. Sheets are rendered inside `OverlayHost`, while bare calendars need no
 * wrapper.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { OverlayHost } from '@/components/overlay/OverlayHost';
import { dataFilter, type Period } from '@/utils/days';
import { DateTimeSheet } from './DateTimeSheet';
import { DayCalendarPicker } from './DayCalendarPicker';
import { MonthCalendar } from './MonthCalendar';
import { MonthSheet } from './MonthSheet';
import { PeriodSheet } from './PeriodSheet';
import { RangeCalendar } from './RangeCalendar';
import { RangeSheet } from './RangeSheet';

// Monday, 14 April 2025
beforeEach(() => void jest.useFakeTimers({ now: new Date(2025, 3, 14, 14, 37, 20) }));
afterEach(() => void jest.useRealTimers());

const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Presses the confirm button, then lets timers that are due within 100 ms run before the test
 * looks at the result.
 */
function confirm() {
  press('Đồng ý');
  act(() => jest.advanceTimersByTime(100));
}
/**
 * The labels of the chosen days in the month on view. The query gives an empty list where none is
 * chosen, so a test can expect that too.
 */
const chosenDays = () => screen.queryAllByRole('button', { selected: true }).map((day) => day.props.accessibilityLabel);

// Without a value today is marked, while an unreadable text marks nothing. 1 May is not marked
// either, since the calendar stays on April.
test.each([
  ['nothing', undefined, ['Thứ 2, 14 Tháng 4 2025, Hôm nay']],
  ['a day', '2025-04-20', ['Chủ Nhật, 20 Tháng 4 2025']],
  ['a text that is no date', 'hôm qua', []],
  ['a day of another month', '2025-05-01', []],
])('the day picker opens on this month, with %s chosen', (_, chosen, marked) => {
  // The mock never changes `dateChoose`, so the marks must stay as they were after the press: the
  // picker shows what its host holds.
  const pick = jest.fn();
  render(<DayCalendarPicker dateChoose={chosen} setDateChoose={pick} />);
  expect(chosenDays()).toEqual(marked);
  press(/Thứ 3, 1 Tháng 4/);
  expect(pick).toHaveBeenCalledWith('2025-04-01');
  expect(chosenDays()).toEqual(marked);
});

test('a week begins on Sunday', () => {
  render(<MonthCalendar />);
  const texts = screen.getAllByText(/^(CN|Th \d|\d+)$/, { includeHiddenElements: true });
  // Seven weekday headings come first, so index 7 is the first day cell. 1 April 2025 is a
  // Tuesday, and its week begins on Sunday, 30 March.
  expect([texts[0], texts[7]].map((text) => text?.props.children)).toEqual(['CN', 30]);
});

test('the months are turned one by one or chosen from a year', () => {
  const onMonthChange = jest.fn();
  render(<MonthCalendar onMonthChange={onMonthChange} />);
  press('Tháng sau');
  press('Tháng 5 2025, chọn tháng khác');
  press('Năm trước');
  press('Tháng 12 2024');
  // Two calls are expected for four presses: opening the choice of months and going back a year
  // report nothing by themselves.
  expect(onMonthChange.mock.calls).toEqual([[{ month: 5, year: 2025 }], [{ month: 12, year: 2024 }]]);
  expect(screen.getByRole('button', { name: 'Thứ 3, 31 Tháng 12 2024' })).toBeOnTheScreen();
});

test('a range is picked in either order, and the next press begins anew', () => {
  const onSuccess = jest.fn();
  // This range ended more than a year before the faked today, so the calendar opens on April 2025
  // instead. It is also complete, so the first press starts a new range.
  render(<RangeCalendar initialRange={['2022-06-01', '2022-07-10']} onSuccess={onSuccess} />);
  press(/ 16 Tháng 4/);
  press(/ 14 Tháng 4/);
  // The 14th, 15th and 16th: the day between the two presses is chosen as well.
  expect(chosenDays()).toHaveLength(3);
  press(/ 20 Tháng 4/);
  expect(onSuccess.mock.calls).toEqual([
    ['2025-04-16', undefined],
    ['2025-04-14', '2025-04-16'],
    ['2025-04-20', undefined],
  ]);
});

test('a range of this year is shown', () => {
  // The times of day are cut off. The calendar opens on the month of the last day, February, so
  // the two January days are not among the chosen ones on view.
  render(<RangeCalendar initialRange={['2025-01-30 00:00:00', '2025-02-02 23:59:59']} onSuccess={jest.fn()} />);
  expect(chosenDays()).toEqual(['Thứ 7, 1 Tháng 2 2025', 'Chủ Nhật, 2 Tháng 2 2025']);
});

test('the range sheet closes a moment after both days are picked, unless the user goes on', () => {
  const onClose = jest.fn();
  render(<RangeSheet visible onPick={jest.fn()} onClose={onClose} />, { wrapper: OverlayHost });
  press(/ 14 Tháng 4/);
  press(/ 16 Tháng 4/);
  // 400 ms fall short of the 500 ms after which the sheet closes. The press on the 20th clears
  // that timer and begins a new range, so even another second closes nothing until the 21st
  // completes it.
  jest.advanceTimersByTime(400);
  press(/ 20 Tháng 4/);
  jest.advanceTimersByTime(1000);
  expect(onClose).not.toHaveBeenCalled();
  press(/ 21 Tháng 4/);
  jest.advanceTimersByTime(500);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('other days than the common periods are picked on a calendar', () => {
  // The fourth entry of the common periods, which the sheet below is expected to show as "Tháng
  // này".
  const [thisMonth] = dataFilter().slice(3);
  const picked: Period[] = [];
  // Holds the period and the visibility as a screen would, so each pick returns to the sheet as
  // its new value.
  function Filter() {
    const [isOpen, setIsOpen] = useState(true);
    const [period, setPeriod] = useState(thisMonth!);
    const pick = (next: Period) => {
      picked.push(next);
      setPeriod(next);
    };
    return <PeriodSheet visible={isOpen} value={period} onPick={pick} onClose={() => setIsOpen(false)} />;
  }
  render(<Filter />, { wrapper: OverlayHost });
  expect(screen.getByRole('radio', { name: 'Tháng này' })).toBeChecked();

  fireEvent.press(screen.getByRole('radio', { name: 'Thời gian khác' }));
  press(/ 3 Tháng 4/);
  press(/ 1 Tháng 4/);
  // Choosing "Thời gian khác" changes only the value to "7" and keeps the dates of the month. The
  // first day then comes with an empty `todate`, and the second press completes the range, put in
  // order although the 3rd was pressed before the 1st.
  expect(picked).toEqual([
    { ...thisMonth, value: '7' },
    { value: '7', label: '03/04/2025', fromdate: '2025-04-03 00:00:01', todate: '' },
    {
      value: '7',
      label: '01/04/2025-03/04/2025',
      fromdate: '2025-04-01 00:00:01',
      todate: '2025-04-03 23:59:59',
    },
  ]);
  // Closing sets state in `Filter`, so the timer has to run inside `act`.
  act(() => jest.advanceTimersByTime(500));
  expect(screen.queryByRole('button')).toBeNull();
});

test('a month counts once it is confirmed', () => {
  const onPick = jest.fn();
  render(<MonthSheet visible value="2025-04-14" onPick={onPick} onClose={jest.fn()} />, { wrapper: OverlayHost });
  press('Tháng 2 2025');
  expect(onPick).not.toHaveBeenCalled();
  confirm();
  // A month is reported as its first day, whatever day the value had.
  expect(onPick).toHaveBeenCalledWith('2025-02-01');
});

describe('the date and time picker', () => {
  const open = (props: Partial<React.ComponentProps<typeof DateTimeSheet>>) => {
    const onPick = jest.fn();
    render(<DateTimeSheet visible onPick={onPick} onClose={jest.fn()} {...props} />, { wrapper: OverlayHost });
    return onPick;
  };
  const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));

  test('joins a day with a time', () => {
    const onPick = open({ value: new Date(2025, 0, 31, 8, 5) });
    // The sheet opens on January, the month of its value, so this day can be pressed without
    // turning months.
    press(/ 1 Tháng 1/);
    choose('17 giờ');
    choose('45 phút');
    confirm();
    expect(onPick).toHaveBeenCalledWith(new Date(2025, 0, 1, 17, 45));
  });

  test('opens on now, at the step before', () => {
    const onPick = open({ mode: 'time', minuteStep: 15 });
    confirm();
    // 14:37 falls back to the quarter before it, and the seconds are dropped.
    expect(onPick).toHaveBeenCalledWith(new Date(2025, 3, 14, 14, 30));
  });

  test('takes nothing before its limit', () => {
    // The limit is 14:37:20. One minute earlier is refused with a note and a confirm press that
    // does nothing, while 14:37 is accepted and must equal the limit, seconds included.
    const min = new Date();
    const onPick = open({ min });
    expect(screen.getByRole('button', { name: / 13 Tháng 4/ })).toBeDisabled();
    choose('14 giờ');
    choose('36 phút');
    expect(screen.getByText('Chọn từ 14:37 14/04/2025')).toBeOnTheScreen();
    confirm();
    expect(onPick).not.toHaveBeenCalled();
    choose('37 phút');
    confirm();
    expect(onPick).toHaveBeenCalledWith(min);
  });
});
