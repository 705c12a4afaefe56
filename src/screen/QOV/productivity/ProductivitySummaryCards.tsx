import { StyleSheet, View } from 'react-native';

import { Feather } from '@/components/icons/Feather';
import { ICONS } from '@/components/icons/ICONS';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, COLORS, textStyle } from '@/constants/tokens';
import { formatCurrency } from '@/utils/numbers';
import { wageAfterQuota } from './figures';
import type { Report } from './useReport';

type Props = Pick<Report, 'summary' | 'debt' | 'counts'> & { onBills: (type: 'PIC' | 'DEL') => void };

/** Wage, quotas and debt; fines; and the counts that lead to their bills. */
export function ProductivitySummaryCards({ summary, debt, counts, onBills }: Props) {
  const cards = [
    { title: 'NS trước khoán', amount: summary.TotalAmt, Icon: ICONS.wallet2, tint: COLORS.warning },
    {
      title: 'Lương NS thực tế',
      amount: wageAfterQuota(summary.TotalAmt, summary.ContractNoNew),
      tint: COLORS.success,
    },
    { title: 'Khoán theo tháng', amount: summary.ContractNo },
    { title: 'Khoán ngày công', amount: summary.ContractNoNew },
    { title: 'Công nợ hiện tại', amount: debt?.total_amt },
    { title: 'Hạn mức công nợ', amount: debt?.han_muc },
  ];
  const fines = [
    { label: 'Tổng tiền vi phạm:', amount: summary.Total_Sub, colour: ColorPalette.error },
    { label: 'Liên hồng:', amount: summary.Total_Sub_LH, colour: ColorPalette.other.pink },
    { label: 'Chứng từ:', amount: summary.Total_Sub_CT, colour: ColorPalette.other.blue },
  ];
  const buttons = [
    { type: 'PIC', title: 'Đơn nhận', count: counts?.Totalnhan },
    { type: 'DEL', title: 'Đơn trả', count: counts?.Totaltra },
  ] as const;

  return (
    <>
      <View style={styles.grid}>
        {cards.map(({ title, amount, Icon = ICONS.chart, tint = COLORS.info }) => (
          <Card key={title} style={styles.half}>
            <View style={styles.row}>
              <Icon size={16} color={tint} />
              <Text style={styles.label}>{title}</Text>
            </View>
            <Text style={styles.figure}>{formatCurrency(amount ?? 0)}</Text>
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
        {fines.map(({ label, amount, colour }) => (
          <View key={label} style={styles.row}>
            <View style={[styles.dot, { backgroundColor: colour }]} />
            <Text style={styles.label}>{label}</Text>
            <Text style={styles.strong}>{formatCurrency(amount ?? 0)}</Text>
          </View>
        ))}
      </Card>
      <View style={styles.grid}>
        {buttons.map(({ type, title, count = 0 }) => (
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

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  half: { flexGrow: 1, flexBasis: '40%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { ...textStyle(13, 'regular', 400, ColorPalette.secondaryText), flex: 1 },
  strong: textStyle(14, 'medium', 600, ColorPalette.title),
  figure: textStyle(17, 'semibold', 600, ColorPalette.title),
  dot: { width: 8, height: 8, marginHorizontal: 5, borderRadius: 4 },
  button: { minHeight: 48, backgroundColor: ColorPalette.kavora },
  capitals: { flex: 1, textTransform: 'uppercase' },
});
