/*
 * Draws the revenue card of one row: revenue from new customers with its change, then planned and
 * achieved revenue with ratios and the change of the day. The row supplies the raw amounts and
 * trendsOf the derived changes and ratios. Small functions inside the component build the repeated
 * lines, and they share the ink and the help icons that depend on whether the row is the
 * nationwide one. The day goes only into the texts; it selects no figures.
 */
import { StyleSheet, View } from 'react-native';

import type { RevenueRow } from '@/api/courier/dashboards';
import { Feather } from '@/components/icons/Feather';
import { Popover } from '@/components/overlay/Popover';
import { Card } from '@/components/rows/Card';
import { ProgressBar } from '@/components/rows/ProgressBar';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { numberWithDot } from '@/utils/numbers';
import { DashboardStyles, navy } from '../shared/DashboardStyles';
import { changeColour, isNationwide, ratioColour, trendsOf } from './revenue';

/** A branch, or the whole country: that card is dark, and explains its figures. */
export function RevenueCard({ row, day }: { row: RevenueRow; day: string }) {
  const isTotal = isNationwide(row);
  // Light text for the dark background of the total, navy for a branch; each line built below
  // takes it.
  const ink = { color: isTotal ? '#ECECEC' : navy };
  const { newCustomerChange, completion, dayChange, dayRatio } = trendsOf(row);

  // On a branch card this gives false, which React draws as nothing, so callers can pass their
  // explanation in either case.
  const help = (text: string) => isTotal && <Help text={text} />;

  const label = (text: string, explanation?: string) => (
    <View style={[DashboardStyles.inline, DashboardStyles.col]}>
      <Text style={[DashboardStyles.subtitle, ink]}>{text}</Text>
      {explanation && help(explanation)}
    </View>
  );

  // An amount that is missing is shown as 0. Fractions are cut off and not rounded, so 1234.9
  // becomes 1234.
  const amount = (text: string, value = 0, explanation?: string) => (
    <View style={DashboardStyles.row}>
      {label(text, explanation)}
      <Text style={[styles.figure, ink]}>{numberWithDot(Math.trunc(value))}</Text>
    </View>
  );

  // The sign of the value picks the arrow, and 0 points up. Text and colour come from the caller,
  // as the two changes differ in decimals and in the arguments of changeColour.
  const change = (value: number, text: string, color: string, explanation: string) => (
    <View style={[DashboardStyles.inline, styles.change]}>
      {help(explanation)}
      <Feather name={value < 0 ? 'arrow-down-left' : 'arrow-up-right'} size={16} color={color} />
      <Text style={[styles.small, { color }]}>{text}</Text>
    </View>
  );

  // The value is a share in which 1 means the plan is met: 0.8534 is written as 85.34% and fills
  // the bar to the same part, against a total of 1.
  const ratio = (text: string, value: number, explanation: string) => (
    <View style={DashboardStyles.row}>
      {label(text, explanation)}
      <Text style={[styles.small, ink]}>{(value * 100).toFixed(2)}% </Text>
      <View style={styles.bar}>
        <ProgressBar done={value} total={1} label={text} colour={ratioColour(value)} />
      </View>
    </View>
  );

  // The planned amount per day is rounded before amount cuts it, so 1234.6 shows as 1235 there,
  // while the other amounts would show 1234.
  return (
    <Card style={[DashboardStyles.boxcontent, isTotal && styles.total]}>
      <Text role="heading" style={[styles.title, ink]}>
        {!isTotal && <Text style={styles.branch}>Chi nhánh: </Text>}
        {isTotal ? 'Tổng quan' : row.tencn}
      </Text>
      <Text style={[styles.heading, ink]}>Doanh thu khách hàng mới (Tháng {dayText(day, 'MM')})</Text>
      {amount('Thực đạt', row.revenue_new)}
      {change(
        newCustomerChange,
        `${newCustomerChange.toFixed(2)}% so với cùng kỳ`,
        changeColour(newCustomerChange),
        'So sánh với cùng kỳ tháng trước',
      )}
      <Text style={[styles.heading, ink]}>Doanh thu phát sinh</Text>
      {amount('Kế hoạch', row.budget_revenue)}
      {amount('Thực đạt', row.revenue_acc)}
      {ratio('Tỷ lệ hoàn thành:', completion, 'Tỉ lệ doanh thu thực hiện so với kế hoạch')}
      {amount('DTBQ ngày KH:', Math.round(row.budget_perday ?? 0), 'Doanh thu bình quân ngày theo kế hoạch')}
      {amount(`Doanh thu thực hiện (${dayText(day)}):`, row.revenue_d)}
      {change(
        dayChange,
        `${dayChange.toFixed(0)}% So với cùng kỳ`,
        changeColour(dayChange, !isTotal),
        'So sánh với cùng kỳ tuần trước',
      )}
      {ratio('%TH vs KH:', dayRatio, 'Phần trăm doanh thu thực hiện so với kế hoạch')}
    </Card>
  );
}

/**
 * The anchor is 44 wide and high, and the margin of -12 takes 12 off each side, so it fills only
 * 20 of the line, a little more than the icon of 16. Changing one of these sizes means adjusting
 * the other.
 */
const Help = ({ text }: { text: string }) => (
  <View style={styles.help}>
    <Popover
      label={`Giải thích: ${text}`}
      anchor={<Feather name="help-circle" size={16} color={ColorPalette.white} />}
      anchorStyle={styles.anchor}
      style={styles.boxinfo}
    >
      <Text style={DashboardStyles.title}>{text}</Text>
    </Popover>
  </View>
);

const styles = StyleSheet.create({
  total: { backgroundColor: navy },
  title: { fontSize: 18, fontWeight: '600' },
  branch: { fontWeight: '400', color: ColorPalette.Neutral_2_3 },
  heading: { fontSize: 14, fontWeight: '600' },
  figure: { fontSize: 18, fontWeight: '500' },
  small: { fontSize: 13 },
  change: { justifyContent: 'flex-end', marginTop: -4 },
  bar: { width: '26%' },
  // Large enough for a thumb, without spreading the lines.
  help: { margin: -12 },
  anchor: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  boxinfo: { width: 180, padding: 10 },
});
