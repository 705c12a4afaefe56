import dayjs from 'dayjs';
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { DateTimeSheet } from '@/components/calendar/DateTimeSheet';
import { DaySheet } from '@/components/calendar/DaySheet';
import type { Marks } from '@/components/calendar/MonthCalendar';
import { MonthOverview } from '@/components/calendar/MonthOverview';
import { MonthSheet } from '@/components/calendar/MonthSheet';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { PressableTextField } from '@/components/fields/PressableTextField';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, SpacingsRW } from '@/constants/tokens';

export default function Calendars() {
  const [day, setDay] = useState<string>();
  const [range, setRange] = useState<(string | undefined)[]>([]);
  const [month, setMonth] = useState<string>();
  const [moment, setMoment] = useState<Date>();
  const [time, setTime] = useState<Date>();

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Picker label="Một ngày" value={day && show(day)}>
        {(sheet) => <DaySheet {...sheet} value={day} onPick={setDay} />}
      </Picker>
      <Picker label="Khoảng ngày" value={range.map((one) => (one ? show(one) : '…')).join(' - ')}>
        {(sheet) => <RangeSheet {...sheet} value={range} onPick={(...days) => setRange(days)} />}
      </Picker>
      <Picker label="Tháng" value={month && dayjs(month).format('MM/YYYY')}>
        {(sheet) => <MonthSheet {...sheet} value={month} onPick={setMonth} />}
      </Picker>
      <Picker label="Ngày và giờ, từ bây giờ trở đi" value={moment && dayjs(moment).format('HH:mm DD/MM/YYYY')}>
        {(sheet) => <DateTimeSheet {...sheet} value={moment} min={new Date()} onPick={setMoment} />}
      </Picker>
      <Picker label="Giờ, mỗi 15 phút" value={time && dayjs(time).format('HH:mm')}>
        {(sheet) => (
          <DateTimeSheet {...sheet} title="Chọn giờ" mode="time" minuteStep={15} value={time} onPick={setTime} />
        )}
      </Picker>
      <Attendance />
    </ScrollView>
  );
}

const show = (day: string) => dayjs(day).format('DD/MM/YYYY');

type PickerProps = {
  label: string;
  value?: string;
  children: (sheet: { visible: boolean; onClose: () => void }) => ReactNode;
};

/** A field and the sheet that it opens. */
function Picker({ label, value, children }: PickerProps) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <PressableTextField label={label} value={value} iconRight="calendar" onPress={() => setVisible(true)} />
      {children({ visible, onClose: () => setVisible(false) })}
    </>
  );
}

const states = [
  { text: 'Đã checkout', color: BrandColors.checkinxanh },
  { text: 'Chưa checkout', color: BrandColors.cam },
];

function Attendance() {
  const [day, setDay] = useState(dayjs().format('YYYY-MM-DD'));
  const marks: Marks = {};
  for (let past = 0; past < 40; past++) {
    const { text, color } = states[past % 7 === 3 ? 1 : 0]!;
    marks[dayjs().subtract(past, 'day').format('YYYY-MM-DD')] = { fill: color, text: 'white', label: text };
  }

  return (
    <View style={styles.card}>
      <MonthOverview marks={marks} legend={states} onDay={setDay}>
        <Text style={styles.heading}>{show(day)}</Text>
        <Text>Thời gian check in: {marks[day] ? '07:58:12' : '--:--:--'}</Text>
        <Text>Thời gian check out: {marks[day]?.label === 'Đã checkout' ? '17:31:40' : '--:--:--'}</Text>
      </MonthOverview>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: SpacingsRW.x16, gap: 12, backgroundColor: ColorPalette.background },
  card: { borderRadius: 12, overflow: 'hidden' },
  heading: { fontSize: 17, fontWeight: '600' },
});
