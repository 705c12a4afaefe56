/*
 * Renders the card with the date on one side and the shift hours and two punches on the other. Its
 * content comes in through `day` and `data`; `punctuality` judges the punches, and its two answers
 * decide which time turns red. The one thing the card looks up itself is whether its screen is in
 * front, which drives the entrance animation.
 */
import { useIsFocused } from '@react-navigation/native';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Appear } from '@/components/motion';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { noTime } from '@/features/checkIn/punches';
import { dayText, weekdayText } from '@/utils/dateTexts';
import { punctuality, type HomeData } from './homeData';

/** Today: its shift, and when the employee came and went. */
export function DateCard({ day, data }: { day: string; data: HomeData }) {
  // Both stay false until both punches exist: a check-in at 09:00 for a shift from 08:00 keeps its
  // normal colour until there is a check-out.
  const { isLate, leftEarly } = punctuality(data);
  const isInFront = useIsFocused();
  // Three outcomes: '2026-03-18 08:00:01' reads '08:00:01', `null` (known to be absent) reads
  // `noTime`, and `undefined` in old data (nobody knows) reads '-'. The strict `=== undefined`
  // keeps the last two apart. Before the first load `isOld` is not set either, so `noTime` stands
  // there.
  const clock = (time?: string | null) =>
    dayText(time, 'HH:mm:ss') || (data.isOld && time === undefined ? '-' : noTime);

  // The key changes with the focus, so React mounts the card afresh whenever the screen comes to
  // the front or leaves it. `by` is given just in the first case, so the card grows on arrival and
  // not on leaving.
  return (
    <Appear key={String(isInFront)} by={isInFront ? 'growing' : undefined} lasting={600}>
      <Card style={styles.card}>
        <View style={styles.date}>
          <Text style={styles.text}>{`Tháng ${dayText(day, 'MM/YYYY')}`}</Text>
          <Text style={styles.number}>{dayjs(day).date()}</Text>
          <Text style={styles.text}>{weekdayText(day)}</Text>
        </View>
        <View style={styles.facts}>
          <View style={styles.kind}>
            <View style={styles.dot} />
            <Text style={styles.text}>Ngày làm việc</Text>
          </View>
          <View style={styles.row}>
            <Text style={styles.text}>Giờ làm việc:</Text>
            <Text style={styles.text}>{[data.shift?.from_hour, data.shift?.to_hour].join(' - ')}</Text>
          </View>
          <Punch label="Check-in: " time={clock(data.checkIn)} isOff={isLate} />
          <Punch label="Check-out: " time={clock(data.checkOut)} isOff={leftEarly} />
        </View>
      </Card>
    </Appear>
  );
}

/**
 * `accessible` joins label and time into one element, so a screen reader speaks them together.
 */
const Punch = ({ label, time, isOff }: { label: string; time: string; isOff: boolean }) => (
  <View accessible style={styles.row}>
    <Text style={styles.text}>{label}</Text>
    <Text style={[styles.time, isOff && styles.off]}>{time}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 130, borderRadius: 11 },
  date: { alignItems: 'center', paddingRight: 12, borderRightWidth: 1, borderColor: BrandColors.neutral_2_4 },
  number: { fontSize: 48, lineHeight: 58, fontWeight: '700', color: ColorPalette.black },
  facts: { flex: 1, gap: 4 },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: BrandColors.checkinxanh },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  text: textStyle(13, 'regular', 400, ColorPalette.black),
  time: textStyle(14, 'semibold', 600, BrandColors.checkinxanh),
  off: { color: BrandColors.red },
});
