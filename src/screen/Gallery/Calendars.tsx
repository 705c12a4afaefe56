/*
 * Shows the date pickers in their sheets and the month calendars with marked days. Each SheetField
 * prints a value from local state and passes the sheet's props to its child function, which
 * spreads them into a picker along with the value and its setter; a pick thus returns through
 * state to the field's text. Attendance and Shifts hold their own state and build their marks from
 * today's date on each render. Marks are looked up by YYYY-MM-DD text, so the keys must keep that
 * format.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { DateTimeSheet } from '@/components/calendar/DateTimeSheet';
import { DaySheet } from '@/components/calendar/DaySheet';
import type { Marks } from '@/components/calendar/MonthCalendar';
import { MonthOverview } from '@/components/calendar/MonthOverview';
import { MonthSheet } from '@/components/calendar/MonthSheet';
import { PeriodSheet } from '@/components/calendar/PeriodSheet';
import { RangeCalendar } from '@/components/calendar/RangeCalendar';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, SpacingsRW } from '@/constants/tokens';
import { dataFilter } from '@/utils/days';

export default function Calendars() {
  const [day, setDay] = useState<string>();
  // Empty until the first pick. An end that is undefined prints as dots, so a range with only its
  // first day set reads like "01/05/2026 - ...".
  const [range, setRange] = useState<(string | undefined)[]>([]);
  // Takes the fourth preset as the start value. The list must have at least four entries, because
  // period.label and period.fromdate are read without a check.
  const [period, setPeriod] = useState(dataFilter()[3]!);
  const [month, setMonth] = useState<string>();
  // The three DateTimeSheet values are Date objects, while the day, range and month pickers work
  // with strings; textOf accepts both.
  const [issued, setIssued] = useState<Date>();
  const [appointment, setAppointment] = useState<Date>();
  const [time, setTime] = useState<Date>();

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SheetField iconRight="calendar" label="Một ngày" value={textOf(day)} onClear={() => setDay(undefined)}>
        {(sheet) => <DaySheet {...sheet} value={day} onPick={setDay} />}
      </SheetField>
      <SheetField iconRight="calendar" label="Khoảng ngày" value={range.map((one) => textOf(one) || '...').join(' - ')}>
        {(sheet) => <RangeSheet {...sheet} value={range} onPick={(...days) => setRange(days)} />}
      </SheetField>
      <SheetField
        iconRight="calendar"
        look="bordered"
        label="Khoảng thời gian có sẵn"
        value={period.label}
        infoText={`${period.fromdate} → ${period.todate}`}
      >
        {(sheet) => <PeriodSheet {...sheet} value={period} onPick={setPeriod} />}
      </SheetField>
      <SheetField iconRight="calendar" label="Tháng" value={textOf(month, 'MM/YYYY')}>
        {(sheet) => <MonthSheet {...sheet} value={month} onPick={setMonth} />}
      </SheetField>
      <SheetField iconRight="calendar" look="form" label="Ngày cấp CCCD, không sau hôm nay" value={textOf(issued)}>
        {(sheet) => <DateTimeSheet {...sheet} mode="date" value={issued} max={new Date()} onPick={setIssued} />}
      </SheetField>
      <SheetField
        iconRight="calendar"
        label="Ngày và giờ, từ bây giờ trở đi"
        value={textOf(appointment, 'HH:mm DD/MM/YYYY')}
      >
        {(sheet) => <DateTimeSheet {...sheet} value={appointment} min={new Date()} onPick={setAppointment} />}
      </SheetField>
      <SheetField iconRight="calendar" label="Giờ, mỗi 15 phút" value={textOf(time, 'HH:mm')}>
        {(sheet) => (
          <DateTimeSheet {...sheet} title="Chọn giờ" mode="time" minuteStep={15} value={time} onPick={setTime} />
        )}
      </SheetField>
      <Attendance />
      <Shifts />
    </ScrollView>
  );
}

/**
 * The check for a missing date is needed because dayjs(undefined) means now: without it, an unset
 * field would show today's date instead of staying empty.
 */
const textOf = (date?: Date | string, format = 'DD/MM/YYYY') => (date ? dayjs(date).format(format) : '');

const { checkinxanh, cam } = BrandColors;
/**
 * Attendance picks from this list by position and also passes it on as the legend. The first text
 * is compared again when the check-out time is drawn, so change both together.
 */
const attendance = [
  { text: 'Đã checkout', color: checkinxanh },
  { text: 'Chưa checkout', color: cam },
];

/**
 * Counts back from today, so a negative number lies ahead: dayBefore(-1) is tomorrow.
 */
const dayBefore = (days: number) => dayjs().subtract(days, 'day').format('YYYY-MM-DD');

function Attendance() {
  // Today has offset 0, which gets the first attendance state, so the panel opens with both times
  // filled in. A day without a mark shows dashes for both.
  const [day, setDay] = useState(dayBefore(0));
  const marks: Marks = {};
  for (let days = 0; days < 40; days++) {
    // One day in seven lacks a check-out: offsets 3, 10, 17, 24, 31 and 38 of the 40 take entry 1,
    // the others entry 0.
    const { text, color } = attendance[days % 7 === 3 ? 1 : 0]!;
    marks[dayBefore(days)] = { fill: color, text: 'white', label: text };
  }

  return (
    <View style={styles.card}>
      <MonthOverview marks={marks} legend={attendance} onDay={setDay}>
        <Text style={styles.heading}>{textOf(day)}</Text>
        <Text>Thời gian check in: {marks[day] ? '07:58:12' : '--:--:--'}</Text>
        <Text>Thời gian check out: {marks[day]?.label === 'Đã checkout' ? '17:31:40' : '--:--:--'}</Text>
      </MonthOverview>
    </View>
  );
}

const shifts = [
  { text: 'Đã duyệt', color: ColorPalette.good },
  { text: 'Chờ duyệt', color: ColorPalette.attention },
  { text: 'Từ chối', color: ColorPalette.bad },
];

/** A month and a range calendar with the same marks. */
function Shifts() {
  const [range, setRange] = useState<(string | undefined)[]>([]);
  const marks: Marks = {};
  // Runs from 12 days ahead (-12) to 5 days ago, which gives 18 marked days around today.
  for (let days = -12; days < 6; days++) {
    // Math.abs keeps the index in range, since -4 % 3 is -1 in JavaScript and would find no entry
    // to destructure. With it, -4 gives 4 % 3 = 1, the second state.
    const { text, color } = shifts[Math.abs(days) % 3]!;
    marks[dayBefore(days)] = { bar: color, label: text };
  }

  return (
    <View style={styles.card}>
      <MonthOverview marks={marks} legend={shifts} />
      <RangeCalendar
        markedDates={marks}
        theme={{ markColor: 'black', markTextColor: 'white' }}
        onSuccess={(...days) => setRange(days)}
      />
      <Text style={styles.note}>{range.map((day) => textOf(day)).join(' - ') || 'Chọn ngày cần đăng ký'}</Text>
    </View>
  );
}

/**
 * overflow hidden in card cuts the calendars off at the rounded corners; otherwise their square
 * backgrounds could cover them.
 */
const styles = StyleSheet.create({
  page: { padding: SpacingsRW.x16, gap: 12, backgroundColor: ColorPalette.background },
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: ColorPalette.white },
  note: { padding: 12, textAlign: 'center' },
  heading: { fontSize: 17, fontWeight: '600' },
});
