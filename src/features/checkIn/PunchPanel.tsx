/*
 * Shows a round clock with today's date and shift, then the day's times, a retry button when there
 * is something to retry, the punch buttons and the way to the history. What it shows comes from
 * the `workDay` prop, and presses are passed on to the caller. Weekday, date and clock are made
 * from the same `now`, so they change together at midnight.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { RetryButton } from '@/components/buttons/RetryButton';
import { ChevronRightIcon } from '@/components/icons/ChevronRightIcon';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { weekdayText } from '@/utils/dateTexts';
import { PunchButtons } from './PunchButtons';
import { TimeRows } from './TimeRows';
import type { WorkDay } from './useWorkDay';

/**
 * `onPunch` goes to `PunchButtons` as it is, so its argument is true for check-out.
 */
type Props = { workDay: WorkDay; onPunch: (isOut: boolean) => void; onHistory: () => void };

/** The clock with today's shift, the day's times, and the buttons that record them. */
export function PunchPanel({ workDay: { now, shift, times, retry }, onPunch, onHistory }: Props) {
  // Without a shift the hours read " - ", because `join` turns undefined into empty text. Check-in
  // closes once the times hold one; while `times` is undefined it stays open. `isOutEarly` is not
  // passed, so check-out is not grey on this panel.
  return (
    <>
      <View style={styles.ring}>
        <Text style={styles.line}>Khung giờ làm hôm nay</Text>
        <Text style={styles.line}>{`${weekdayText(now)}, ${dayjs(now).format('DD/MM/YYYY')}`}</Text>
        <Text style={styles.shift}>{[shift?.from_hour, shift?.to_hour].join(' - ')}</Text>
        <Text role="timer" style={styles.clock}>
          {dayjs(now).format('HH:mm:ss')}
        </Text>
      </View>
      {times && <TimeRows {...times} />}
      {retry && <RetryButton onPress={retry} />}
      <PunchButtons isInClosed={times?.checkIn !== undefined} onPunch={onPunch} />
      <PressBase style={styles.history} onPress={onHistory}>
        <Text style={styles.historyText}>Xem lịch sử</Text>
        <ChevronRightIcon fill={ColorPalette.black} />
      </PressBase>
    </>
  );
}

/**
 * The radius of 116 is half of 232, which makes the ring a circle; change the three sizes
 * together. `tabular-nums` gives the digits one width, so the centred clock does not shift as the
 * seconds pass.
 */
const styles = StyleSheet.create({
  ring: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    width: 232,
    height: 232,
    borderRadius: 116,
    borderWidth: 8,
    borderColor: BrandColors.yellow,
  },
  line: textStyle(13, 'regular', 400, ColorPalette.black),
  shift: textStyle(15, 'semibold', 600, BrandColors.qox),
  clock: { fontSize: 34, lineHeight: 44, fontWeight: '700', fontVariant: ['tabular-nums'], color: ColorPalette.black },
  history: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    borderRadius: 11,
    backgroundColor: BrandColors.yellow,
  },
  historyText: textStyle(15, 'semibold', 600, ColorPalette.black),
});
