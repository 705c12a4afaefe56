/*
 * Shows a courier's counts, efficiency and money for a chosen period, starting with this month.
 * One question, built from courier and period, goes to two loads: the first fills the counts and
 * sums, the second the efficiency ring. Pressing a figure opens ListBillQox with the same range
 * plus the fields that single out its bills. CountUp and ProductivityEfficiencyCard draw a value
 * that may still be undefined.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { getProductivityQOX, getTotalbillQox } from '@/api/courier/expressProductivity';
import { PressBase } from '@/components/buttons/PressBase';
import { figureOf, MissingFigures } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import { MyHeader } from '@/components/headers/MyHeader';
import { useFirstSecond } from '@/components/motion/useFirstSecond';
import { Picture } from '@/components/Picture';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { PeriodRow } from '@/features/productivity/PeriodRow';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { thisMonth, today } from '@/utils/days';
import { localize } from '@/utils/localize';
import { amountOf, numberWithCommasDot, numberWithDot } from '@/utils/numbers';
import { questionOf } from './question';

/**
 * The field names the figure to show, while loaidon travels to the list to pick the matching
 * bills.
 */
const counts = [
  { title: 'Số đơn nhận', field: 'slnhan', loaidon: 'N' },
  { title: 'Số đơn trả', field: 'sltra', loaidon: 'T' },
] as const;

/**
 * All but title and field is passed on to the list as it stands. For 'ALL' both debt flags are 0,
 * and the list itself leaves out the bills without money.
 */
const money = [
  { title: 'Tiền COD', field: 'tongtiencod', get_type: 'COD', debt_codamt: 1, debt_zph: 0 },
  { title: 'Tiền Zefra', field: 'tongtienzephra', get_type: 'ZPH', debt_codamt: 0, debt_zph: 1 },
  { title: 'Tổng tiền', field: 'tongtien', get_type: 'ALL', debt_codamt: 0, debt_zph: 0 },
] as const;

/** What an express courier has handled and collected in a period. Each figure leads to its bills. */
export default function ReportProductivitiIndexQOX() {
  const datauser = useCourier();
  const [period, setPeriod] = useState(() => thisMonth());
  // A period without an end runs up to today. The question and the navigation both use this range,
  // so a list covers the same days as the figure that led to it.
  const range = { startDate: period.fromdate, endDate: period.todate || today(), datauser };
  const question = questionOf(datauser, range.startDate, range.endDate);
  const figures = useLoad(getProductivityQOX, question && [question], { silent: true, asksOnReturn: 'toApp' });
  const totals = useLoad(getTotalbillQox, question && [question], { silent: true, asksOnReturn: 'toApp' });
  // Stays undefined until an answer is there. An answer without a record becomes {}, so its
  // figures read 0 instead of unknown.
  const own = figures.data && (figures.data.data?.[0] ?? {});

  return (
    <Screen header={<MyHeader title={localize('thongkenangsuat')} />} background={ColorPalette.background}>
      <ScrollView contentContainerStyle={styles.body}>
        <MissingFigures loads={[figures, totals]} />
        <Card>
          <PeriodRow period={period} onPick={setPeriod} />
          <View style={styles.row}>
            {counts.map(({ title, field, loaidon }, index) => (
              <PressBase
                key={field}
                style={[styles.count, index > 0 && styles.parted]}
                onPress={() => navigate('ListBillQox', { ...range, loaidon })}
              >
                <Text style={styles.caption}>{title}</Text>
                <CountUp value={own && (own[field] ?? 0)} />
              </PressBase>
            ))}
          </View>
        </Card>
        <ProductivityEfficiencyCard
          percent={totals.data && (amountOf(totals.data.data?.total_billComplete?.[0]?.hieusuat) || 0)}
        />
        <Card>
          {money.map(({ title, field, ...kind }) => (
            <PressBase key={field} style={styles.row} onPress={() => navigate('ListBillQox', { ...range, ...kind })}>
              <Picture name="money" size={32} />
              <Text style={[styles.caption, styles.wide]}>{title}</Text>
              <Text style={styles.amount}>
                {figureOf(own, (record) => numberWithDot((amountOf(record[field]) || 0).toFixed(0)))}{' '}
                <Text style={styles.unit}>vnđ</Text>
              </Text>
            </PressBase>
          ))}
        </Card>
      </ScrollView>
    </Screen>
  );
}

/**
 * Multiplies the count by the share from useFirstSecond and rounds it: at a share of 0.5 a count
 * of 41 shows as 21. An undefined value is left to figureOf.
 */
function CountUp({ value }: { value?: number }) {
  const share = useFirstSecond(value);
  return <Text style={styles.large}>{figureOf(value, (count) => numberWithCommasDot(Math.round(count * share)))}</Text>;
}

const radius = 64;
/**
 * The circumference, about 402, which is the length that stands for 100 percent.
 */
const round = 2 * Math.PI * radius;
/**
 * The stroke lies half outside the radius, so the ring reaches 64 + 6 = 70 from the centre at 75
 * and fits the 150 square.
 */
const ring = { cx: 75, cy: 75, r: radius, strokeWidth: 12, fill: 'none' };

/**
 * Draws the percentage as one dash on a full grey ring: 25 percent gives a dash of about 100.5.
 * The gap is a whole circumference long, so no second dash appears. The rotation by -90 degrees
 * moves the start from the right to the top. An unknown or negative percent draws no arc, but the
 * text shows a negative value as it is.
 */
function ProductivityEfficiencyCard({ percent }: { percent?: number }) {
  return (
    <Card>
      <Text role="heading" style={styles.amount}>
        Hiệu suất
      </Text>
      <View style={styles.ring}>
        <Svg width={150} height={150} style={StyleSheet.absoluteFill}>
          <Circle {...ring} stroke={ColorPalette.divider} />
          <Circle
            {...ring}
            stroke={ColorPalette.qox}
            strokeDasharray={[(round * Math.max(percent ?? 0, 0)) / 100, round]}
            transform="rotate(-90 75 75)"
          />
        </Svg>
        <Text style={styles.large}>{figureOf(percent, (known) => `${known ? known.toFixed(2) : 0}%`)}</Text>
        <Text style={styles.caption}>Hiệu suất</Text>
      </View>
    </Card>
  );
}

/**
 * The ring's box has the size of the drawing that fills it, which puts the centred texts in the
 * middle of the circle.
 */
const styles = StyleSheet.create({
  body: { gap: 10, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 52 },
  wide: { flex: 1 },
  count: { flex: 1, alignItems: 'center', paddingVertical: 6 },
  parted: { borderLeftWidth: 1, borderColor: ColorPalette.borderColor },
  caption: textStyle(14, 'regular', 400, ColorPalette.secondaryText),
  large: textStyle(22, 'semibold', 600, ColorPalette.qox),
  amount: textStyle(16, 'semibold', 600, ColorPalette.title),
  unit: textStyle(11, 'regular', 400, ColorPalette.secondaryText),
  ring: { alignSelf: 'center', width: 150, height: 150, alignItems: 'center', justifyContent: 'center' },
});
