/*
 * Lays out the figures of a productivity report as a grid of cards, a list of fines and two
 * buttons. The amounts are read from summary and debt through one helper, the bill counts from
 * counts, and the three records may be absent independently of one another. The arrays decide
 * order and wording, so a new figure needs an entry there and no new markup. Pressing a count
 * passes its type to the parent, which does the navigating.
 */
import { StyleSheet, View } from 'react-native';

import { figureOf } from '@/components/data/figures';
import { Feather } from '@/components/icons/Feather';
import { ICONS } from '@/components/icons/ICONS';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, COLORS, textStyle } from '@/constants/tokens';
import { formatCurrency, type Amount } from '@/utils/numbers';
import { wageAfterQuota } from './figures';
import type { Report } from './useReport';

type Props = Pick<Report, 'summary' | 'debt' | 'counts'> & { onBills: (type: 'PIC' | 'DEL') => void };

/** Wage, quotas and debt; fines; and the counts that lead to their bills. */
export function ProductivitySummaryCards({ summary, debt, counts, onBills }: Props) {
  // Two cases of nothing are kept apart: a missing record is left to figureOf, while a known
  // record without the amount shows as 0. The comma in <Record,> is needed in a .tsx file, where a
  // bare <Record> would be read as JSX. Record here is a type parameter and hides TypeScript's
  // utility type of that name.
  const money = <Record,>(record: Record | undefined, read: (record: Record) => Amount | undefined) =>
    figureOf(record, (known) => formatCurrency(read(known) ?? 0));
  // The second card takes the quota ContractNoNew off the wage, not ContractNo: 200000 with a
  // quota of 150000 shows 50000, and 100000 shows 0. Titles serve as keys, so they must differ. An
  // entry without Icon or tint gets the defaults set where the cards are drawn.
  const cards = [
    {
      title: 'NS trước khoán',
      figure: money(summary, ({ TotalAmt }) => TotalAmt),
      Icon: ICONS.wallet2,
      tint: COLORS.warning,
    },
    {
      title: 'Lương NS thực tế',
      figure: money(summary, ({ TotalAmt, ContractNoNew }) => wageAfterQuota(TotalAmt, ContractNoNew)),
      tint: COLORS.success,
    },
    { title: 'Khoán theo tháng', figure: money(summary, ({ ContractNo }) => ContractNo) },
    { title: 'Khoán ngày công', figure: money(summary, ({ ContractNoNew }) => ContractNoNew) },
    { title: 'Công nợ hiện tại', figure: money(debt, ({ total_amt }) => total_amt) },
    { title: 'Hạn mức công nợ', figure: money(debt, ({ han_muc }) => han_muc) },
  ];
  const fines = [
    { label: 'Tổng tiền vi phạm:', figure: money(summary, ({ Total_Sub }) => Total_Sub), colour: ColorPalette.error },
    {
      label: 'Liên hồng:',
      figure: money(summary, ({ Total_Sub_LH }) => Total_Sub_LH),
      colour: ColorPalette.other.pink,
    },
    { label: 'Chứng từ:', figure: money(summary, ({ Total_Sub_CT }) => Total_Sub_CT), colour: ColorPalette.other.blue },
  ];
  // as const keeps the types as the literals PIC and DEL; as plain strings onBills would not
  // accept them.
  const buttons = [
    { type: 'PIC', title: 'Đơn nhận', count: figureOf(counts, ({ Totalnhan }) => Totalnhan ?? 0) },
    { type: 'DEL', title: 'Đơn trả', count: figureOf(counts, ({ Totaltra }) => Totaltra ?? 0) },
  ] as const;

  return (
    <>
      <View style={styles.grid}>
        {cards.map(({ title, figure, Icon = ICONS.chart, tint = COLORS.info }) => (
          <Card key={title} style={styles.half}>
            <View style={styles.row}>
              <Icon size={16} color={tint} />
              <Text style={styles.label}>{title}</Text>
            </View>
            <Text style={styles.figure}>{figure}</Text>
          </Card>
        ))}
      </View>
      <Card>
        <View style={styles.row}>
          <Feather name="alert-triangle" size={18} color={ColorPalette.warning} />
          <Text role="heading" style={styles.strong}>
            Tiền vi phạm chụp ảnh vận đơn
          </Text>
        </View>
        {fines.map(({ label, figure, colour }) => (
          <View key={label} style={styles.row}>
            <View style={[styles.dot, { backgroundColor: colour }]} />
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.strong}>{figure}</Text>
          </View>
        ))}
      </Card>
      <View style={styles.grid}>
        {buttons.map(({ type, title, count }) => (
          <Card key={type} style={[styles.half, styles.row, styles.button]} onPress={() => onBills(type)}>
            <Text style={[styles.strong, styles.capitals]}>{title}</Text>
            <Text style={styles.figure}>{count}</Text>
            <Feather name="chevron-right" size={18} color={ColorPalette.title} />
          </Card>
        ))}
      </View>
    </>
  );
}

/**
 * A basis of 40% puts two cards in a row: two take 80% and grow into the rest, a third would need
 * 120% and wraps. Where styles are combined the later one wins, so button narrows the gap of row
 * from 6 to 3, and capitals sets the size of strong to 13.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  half: { flexGrow: 1, flexBasis: '40%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { ...textStyle(13, 'regular', 400, ColorPalette.secondaryText), flex: 1 },
  strong: textStyle(14, 'medium', 600, ColorPalette.title),
  figure: textStyle(17, 'semibold', 600, ColorPalette.title),
  dot: { width: 8, height: 8, marginHorizontal: 5, borderRadius: 4 },
  // Thousands of bills fit beside the title on a narrow phone.
  button: { gap: 3, minHeight: 48, paddingHorizontal: 8, backgroundColor: ColorPalette.kavora },
  capitals: { flex: 1, fontSize: 13, textTransform: 'uppercase' },
});
