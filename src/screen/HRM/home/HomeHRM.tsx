/*
 * Shows the month's hours in a band, today's card below it, then shortcuts and four counters.
 * `loadHome` brings everything as one record for an employee and a day. When it fails with
 * `NoShift`, the error itself carries the hours and the text to show; other errors get a general
 * text. The shortcuts and counters wait for the month's summary, and leaving the screen marks the
 * kept data as outdated.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { MonthlyTimekeepingSummary } from '@/api/hr/timekeeping';
import { PressBase } from '@/components/buttons/PressBase';
import { figureOf, MissingFigures } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import { useNow } from '@/components/data/useNow';
import { CountTile } from '@/components/rows/CountTile';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { hoursAndMinutes } from '@/utils/durations';
import { showErrorMessage } from '@/utils/messages';
import { DateCard } from './DateCard';
import { drawings } from './drawings';
import { FunctionTile, halfWidth, TileGrid } from './FunctionTile';
import { HeaderWithPeopleInfoDriver } from './HeaderWithPeopleInfoDriver';
import { forgetHome, loadHome, NoShift } from './homeData';

/** The employee's day and month at a glance. */
export default function HomeHRM() {
  const { partner_id, emp_code = '' } = useUser('HRM') ?? {};
  // The day, the span and the month in the titles all derive from this one moment, so they cannot
  // disagree around midnight.
  const now = dayjs(useNow());
  const day = now.format('YYYY-MM-DD');
  // Until an employee is known there are no arguments, and so nothing to ask for. The day is one
  // of them, so a new date makes a different request.
  const home = useLoad(loadHome, partner_id ? [partner_id, emp_code, day] : undefined, { silent: true });
  const { data = {}, error } = home;
  // Only `NoShift` has a text meant for the employee; what other errors say is not shown.
  const failure = error && (error instanceof NoShift ? error.message : 'Có lỗi xảy ra khi tải dữ liệu');
  // `loadHome` throws `NoShift` instead of returning data, so in that case the hours can be had
  // from the error alone. They are minutes: 605 is shown as 10:05.
  const totalHours = error instanceof NoShift ? error.totalHours : data.totalHours;
  // In March 2026 this gives '01/03 - 31/03'.
  const span = [now.startOf('month'), now.endOf('month')].map((end) => end.format('DD/MM')).join(' - ');

  // `error` is listed besides its text so that a second failure with the same words is announced
  // again.
  useEffect(() => showErrorMessage(failure ?? ''), [error, failure]);
  // The arrow returns `forgetHome` without calling it, which makes it the cleanup: it runs once,
  // on unmount. The next visit then asks again, with the old data still at hand for whatever does
  // not come.
  useEffect(() => forgetHome, []);

  // Both the offer to ask again and the failure text wait until loading has ended, so neither
  // stands there during a new attempt.
  return (
    <Screen header={<HeaderWithPeopleInfoDriver buttons={['chat']} />} background={ColorPalette.background}>
      <ScrollView tabIndex={0}>
        <View style={styles.band}>
          <Text style={styles.caption}>{`Số giờ làm tích lũy (${span})`}</Text>
          <Text style={styles.hours}>{figureOf(totalHours, hoursAndMinutes)}</Text>
        </View>
        <View style={styles.body}>
          <DateCard day={day} data={data} />
          <MissingFigures loads={[{ askAgain: data.isOld && !home.isLoading ? home.reload : undefined }]} />
          {data.summary && <Shortcuts />}
          {data.summary && <Counters summary={data.summary} month={now.format('MM')} />}
          {!!failure && !home.isLoading && <Text style={styles.failure}>{failure}</Text>}
        </View>
      </ScrollView>
    </Screen>
  );
}

function Shortcuts() {
  // `FunctionIndex` is reached through the navigator around this screen, the two forms through the
  // app-wide `navigate`.
  const tabs = useNavigation<NavigationProp<{ FunctionIndex: object }>>();

  return (
    <View>
      <View style={styles.row}>
        <Text role="heading" style={styles.heading}>
          Chức năng
        </Text>
        <PressBase style={styles.row} onPress={() => tabs.navigate('FunctionIndex', {})}>
          <Text style={styles.link}>{'Xem thêm >'}</Text>
        </PressBase>
      </View>
      <TileGrid>
        <FunctionTile
          title="Đăng ký OT"
          caption="Đăng ký làm thêm"
          icon={drawings.overtime}
          onPress={() => navigate('RegistOT', {})}
        />
        <FunctionTile
          title="Báo nghỉ"
          caption="Thông báo nghỉ phép"
          icon={drawings.leave}
          onPress={() => navigate('LeaveNotice', {})}
        />
      </TileGrid>
    </View>
  );
}

function Counters({ summary, month }: { summary: MonthlyTimekeepingSummary; month: string }) {
  // Titles serve as React keys and must differ. Overtime comes in minutes and is formatted first;
  // the other counts are shown as they come, with 0 for a missing one.
  const counters = [
    { title: `Số ngày trễ (T.${month})`, Icon: drawings.late, count: summary.day_of_late },
    { title: `Số giờ OT (T.${month})`, Icon: drawings.overtime, count: hoursAndMinutes(summary.total_of_overtime) },
    { title: 'Nghỉ có phép', Icon: drawings.leave, count: summary.day_of_salary },
    { title: `Nghỉ không phép (T.${month})`, Icon: drawings.leaveUnpaid, count: summary.day_of_no_salary },
  ];

  return (
    <>
      <Text role="heading" style={styles.heading}>
        Thống kê sơ bộ
      </Text>
      <TileGrid>
        {counters.map(({ title, Icon, count }) => (
          <CountTile key={title} title={title} icon={<Icon size={40} />} count={count ?? 0} style={halfWidth} />
        ))}
      </TileGrid>
    </>
  );
}

/**
 * The body's margin of -65 pulls the date card up over the band, whose bottom padding of 60 keeps
 * the hours clear of it.
 */
const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    paddingTop: 20,
    paddingBottom: 60,
    borderBottomLeftRadius: 50,
    borderBottomRightRadius: 50,
    backgroundColor: BrandColors.qox,
  },
  caption: textStyle(15, 'regular', 400, ColorPalette.white),
  hours: { fontSize: 60, lineHeight: 76, fontWeight: '700', color: ColorPalette.white },
  body: { gap: 12, marginTop: -65, padding: 15 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  heading: textStyle(16, 'semibold', 600, ColorPalette.black),
  link: textStyle(14, 'regular', 400, BrandColors.link),
  failure: { ...textStyle(14, 'regular', 400, BrandColors.red), textAlign: 'center' },
});
