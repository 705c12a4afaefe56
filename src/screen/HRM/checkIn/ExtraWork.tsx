/*
 * Draws a card for one overtime or one duty registration, with its recorded times and its punch
 * buttons. The cards keep no state: a press is handed to `onPunch`, and new times appear when the
 * owner passes a newer registration.
 */
import { StyleSheet } from 'react-native';

import type { DutyRequestRecord } from '@/api/hr/duties';
import type { OvertimeRequestRecord } from '@/api/hr/overtime';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { PunchButtons } from '@/features/checkIn/PunchButtons';
import { TimeRow } from '@/features/checkIn/TimeRows';
import { dayText, nowDate } from '@/utils/dateTexts';

/** One of yesterday says so: today's may have the same hours. */
const punchText = (time?: string | null) =>
  dayText(time, dayText(time) === nowDate('DD/MM/YYYY') ? 'HH:mm:ss' : 'HH:mm:ss DD/MM');

/**
 * `isOut` is true for a check-out and false for a check-in.
 */
type OnPunch = { onPunch: (isOut: boolean) => void };

/**
 * The registered hours are shown as they come, while the punches go through `punchText`: after
 * midnight, a start at 20:00 on 18 March reads '20:00:00 18/03'.
 */
export const OvertimeBlock = ({ overtime, onPunch }: OnPunch & { overtime: OvertimeRequestRecord }) => (
  <Card>
    <Text role="heading" style={styles.heading}>
      Bạn có đăng ký OT trong ngày:
    </Text>
    <TimeRow label="Từ giờ:" time={overtime.hour_start} />
    <TimeRow label="Đến giờ:" time={overtime.hour_end} />
    <TimeRow label="Thời gian check in OT:" time={punchText(overtime.check_in)} />
    <TimeRow label="Thời gian check out OT:" time={punchText(overtime.check_out)} />
    <PunchButtons kind="OT" onPunch={onPunch} />
  </Card>
);

/**
 * `isOutEarly` holds as long as `check_in` is null, undefined or empty.
 */
export const DutyBlock = ({ duty, onPunch }: OnPunch & { duty: DutyRequestRecord }) => (
  <Card>
    <Text role="heading" style={styles.heading}>
      Bạn có đăng ký trực trong ngày:
    </Text>
    <TimeRow label="Thời gian check in trực:" time={punchText(duty.check_in)} />
    <TimeRow label="Thời gian check out trực:" time={punchText(duty.check_out)} />
    <PunchButtons kind="Trực" isOutEarly={!duty.check_in} onPunch={onPunch} />
  </Card>
);

const styles = StyleSheet.create({
  heading: textStyle(15, 'semibold', 600, ColorPalette.black),
});
