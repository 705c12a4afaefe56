/*
 * Shows the report of a courier for a chosen period. The period is the only state here: picking
 * another one passes it to useReport, whose answer feeds the summary, the chart and the services.
 * Each of these blocks has its own loading flag, so one can appear while another still shows its
 * placeholder. The same period goes along when the courier opens the bills behind a count.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { RetryButton } from '@/components/buttons/RetryButton';
import { MyHeader } from '@/components/headers/MyHeader';
import { Feather } from '@/components/icons/Feather';
import { Popover } from '@/components/overlay/Popover';
import { BarChart } from '@/components/rows/BarChart';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { PeriodRow } from '@/features/productivity/PeriodRow';
import { navigate } from '@/navigation/ref';
import { dataFilter, today } from '@/utils/days';
import { localize } from '@/utils/localize';
import { ProductivitySummaryCards } from './ProductivitySummaryCards';
import { Services } from './Services';
import { useReport } from './useReport';

/**
 * The order matters: chartOf puts the deliveries of a day first and the pickups second, and names
 * and colours are matched by position.
 */
const series = [
  { name: 'Trả', color: ColorPalette.qox },
  { name: 'Nhận', color: ColorPalette.orange },
];

/** What a courier has earned and handled in a period. */
export default function ReportProductivitiIndex() {
  // Starts with the first period that dataFilter offers. The function form keeps the list from
  // being built again on each render, and the ! relies on that list not being empty.
  const [period, setPeriod] = useState(() => dataFilter()[0]!);
  const report = useReport(period);
  const { error, loading, chart, services } = report;

  // The quota in points comes from the report, so the text follows the report as it loads.
  const hint = (
    <View>
      <Popover
        label="Năng suất khoán"
        anchorStyle={styles.info}
        style={styles.bubble}
        anchor={<Feather name="info" size={22} color="black" />}
      >
        <Text>{`Tiền lương chỉ hiển thị nếu vượt năng suất khoán, năng suất khoán của bạn là: ${report.points}`}</Text>
      </Popover>
    </View>
  );

  // An error adds a card with a retry button above the blocks and does not hide them. Once loaded,
  // an empty chart or list of services leaves no card behind. An empty end date is sent as today,
  // because the list of bills needs both ends of its period.
  return (
    <Screen header={<MyHeader title={localize('thongkenangsuat')} right={hint} />} background={ColorPalette.background}>
      <ScrollView contentContainerStyle={styles.body}>
        {!!error && (
          <Card>
            <Text style={styles.error}>{error}</Text>
            <RetryButton onPress={report.reload} />
          </Card>
        )}
        <PeriodRow period={period} onPick={setPeriod} />
        {loading.summary ? (
          <Skeleton height={380} />
        ) : (
          <ProductivitySummaryCards
            {...report}
            onBills={(type) =>
              navigate('ListBillGetPay', { type, fromDate: period.fromdate, toDate: period.todate || today() })
            }
          />
        )}
        {loading.chart ? (
          <Skeleton height={300} />
        ) : (
          chart.length > 0 && (
            <Card>
              <BarChart series={series} categories={chart} />
            </Card>
          )
        )}
        {loading.services ? <Skeleton height={200} /> : services.length > 0 && <Services services={services} />}
      </ScrollView>
    </Screen>
  );
}

/**
 * It begins and ends on the same colour, so the endless repeat shows no jump. as const keeps
 * 'infinite' a literal type.
 */
const pulsing = {
  animationName: {
    from: { backgroundColor: ColorPalette.lineView },
    '50%': { backgroundColor: ColorPalette.gray },
    to: { backgroundColor: ColorPalette.lineView },
  },
  animationDuration: 1500,
  animationIterationCount: 'infinite',
} as const;

/** Keeps the place of a block that is loading. */
const Skeleton = ({ height }: { height: number }) => (
  <Animated.View role="progressbar" aria-label={localize('dangtai')} style={[{ height, borderRadius: 8 }, pulsing]} />
);

const styles = StyleSheet.create({
  body: { gap: 10, padding: 12, paddingTop: 4 },
  info: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  bubble: { width: 260, padding: 12 },
  error: { marginBottom: 6, textAlign: 'center', color: ColorPalette.redDiscount },
});
