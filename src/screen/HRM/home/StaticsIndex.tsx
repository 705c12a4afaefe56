/*
 * Shows five figures of a chosen month, with a header button that opens a month picker. Two months
 * are tracked: the one asked for, which drives the request, and the one whose figures are on
 * screen, which moves only when an answer arrives. The inner component exists only while the
 * screen has focus, so its state starts again at each visit.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getDataEmpByMonth, type MonthlyTimekeepingSummary } from '@/api/hr/timekeeping';
import { MonthSheet } from '@/components/calendar/MonthSheet';
import { useLoad } from '@/components/data/useLoad';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { Card } from '@/components/rows/Card';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { FormScreen } from '@/components/screen/FormScreen';
import { Text } from '@/components/text';
import { BrandColors, ColorPalette, textStyle } from '@/constants/tokens';
import { useUser } from '@/store/users';
import { dayText, nowDate } from '@/utils/dateTexts';
import { hoursAndMinutes } from '@/utils/durations';
import { drawings } from './drawings';

/**
 * A month is held as the text of its first day, such as '2026-03-01'. `choose` compares these
 * texts, so the form matters.
 */
const thisMonth = () => nowDate('YYYY-MM-01');

/** Five figures of one month. Each visit begins anew, with the current one. */
export default function StaticsIndex() {
  // Without focus this is `false`, which renders nothing and unmounts `Statistics` with its state.
  return useIsFocused() && <Statistics />;
}

function Statistics() {
  const employee_id = useUser('HRM')?.partner_id;
  // The function itself is passed, so React calls it for the first render alone.
  const [chosen, setChosen] = useState(thisMonth);
  const [isPicking, setIsPicking] = useState(false);
  // '2026-03-01' becomes month '03' and year '2026'.
  const query = { month: dayText(chosen, 'MM'), year: dayText(chosen, 'YYYY') };
  const { data, isLoading, reload, retry } = useLoad(
    getDataEmpByMonth,
    employee_id ? [{ employee_id, ...query }] : undefined,
  );

  // When another month does not come, the figures stay, under their own month.
  const [shown, setShown] = useState({ month: chosen, data });
  // Setting state while rendering makes React render again at once, before the children, so new
  // figures never appear under the old month. The comparison is by identity and fails on the
  // second pass, which ends the loop. If January is refused after March has come, `shown` still
  // holds March and its figures.
  if (data && data !== shown.data) setShown({ month: chosen, data });
  // Only the first row counts; an empty list leaves no summary.
  const summary = shown.data?.data?.[0];

  // Setting the month that is already chosen would change nothing and ask nothing, so that case
  // reloads explicitly.
  const choose = (month: string) => (month === chosen ? reload() : setChosen(month));

  // The order of the branches matters. The retry view is for a failure with no earlier answer to
  // fall back on; figures need a row with an employee; the text about missing data waits for
  // loading to end and names the month it speaks of. Cancelling in the picker goes back to the
  // current month, and asks again if that one is already chosen.
  return (
    <FormScreen
      background={ColorPalette.background}
      busy={isLoading}
      header={
        <HeaderFilterDriver
          middle={<Title />}
          right={<HeaderButton icon="filter" onPress={() => setIsPicking(true)} />}
        />
      }
    >
      {retry && !shown.data ? (
        <NoAnswerView onRetry={retry} />
      ) : summary?.employee_id ? (
        <Figures summary={summary} month={dayText(shown.month, 'MM')} year={dayText(shown.month, 'YYYY')} />
      ) : (
        !isLoading && (
          <Text style={styles.none}>
            {`Dữ liệu nhân viên không tồn tại trong thời gian tháng ${dayText(shown.data ? shown.month : chosen, 'MM-YYYY')}`}
          </Text>
        )
      )}
      <MonthSheet
        visible={isPicking}
        value={chosen}
        onPick={choose}
        onCancel={() => choose(thisMonth())}
        onClose={() => setIsPicking(false)}
      />
    </FormScreen>
  );
}

const Title = () => (
  <View style={styles.title}>
    <Text role="heading" style={styles.name}>
      Thống kê
    </Text>
    <Text style={styles.caption}>{`Cập nhật mới nhất ${nowDate('DD-MM-YYYY')}`}</Text>
  </View>
);

/**
 * The month arrives as two digits and the year as four. Paid leave is titled with the year, the
 * other four with the month.
 */
function Figures({ summary, month, year }: { summary: MonthlyTimekeepingSummary; month: string; year: string }) {
  const { accent_4_2: red, accent_2_1: green, cam: orange, nau: brown } = BrandColors;
  // Each row is icon, colour, title, caption, value. `as const` makes the rows tuples, so each
  // position keeps its own type when taken apart below. The caption is the key and must differ in
  // each row. Hours come as minutes: 6000 reads 100:00.
  const figures = [
    [drawings.late, red, `Tỷ lệ đi trễ (T.${month})`, 'Số ngày trễ', summary.day_of_late],
    [
      drawings.worked,
      green,
      `Thời gian làm việc (T.${month})`,
      'Số giờ làm việc trong tháng',
      hoursAndMinutes(summary.total_of_hours),
    ],
    [
      drawings.overtimeDone,
      orange,
      `Số giờ OT (T.${month}) (giờ)`,
      'Tổng số giờ đã OT',
      hoursAndMinutes(summary.total_of_overtime),
    ],
    [drawings.leave, brown, `Nghỉ có phép ${year}`, 'Số ngày nghỉ có phép', summary.day_of_salary],
    [drawings.leaveUnpaid, red, `Nghỉ không phép (T.${month})`, 'Số ngày nghỉ không phép', summary.day_of_no_salary],
  ] as const;

  return figures.map(([Icon, color, title, caption, value]) => (
    <Card key={caption}>
      <View style={styles.head}>
        <Icon />
        <Text style={[styles.name, { color }]}>{title}</Text>
      </View>
      <Text style={styles.caption}>{caption}</Text>
      <Text style={[styles.value, { color }]}>{value ?? 0}</Text>
    </Card>
  ));
}

/**
 * `name` may shrink, so a long title wraps beside its icon instead of running out of the card.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 1, alignItems: 'center' },
  name: { flexShrink: 1, ...textStyle(16, 'semibold', 600, ColorPalette.black) },
  caption: textStyle(13, 'regular', 400, BrandColors.neutral_2_2),
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  value: { fontSize: 28, lineHeight: 34, fontWeight: '700' },
  none: { ...textStyle(15, 'regular', 400, BrandColors.accent_4_2), textAlign: 'center' },
});
