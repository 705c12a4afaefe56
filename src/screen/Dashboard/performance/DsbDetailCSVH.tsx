/*
 * Shows the operating indicators as a list of cards, one for each entry of a fixed table that maps
 * a title to fields of the service's rows. useOpsData supplies the rows, the last day and the
 * state of the request; overall reduces the rows to one figure per field, and periodLabels names
 * the periods. Until there are rows to show, a spinner or the error with a retry button takes the
 * whole screen.
 */
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';

import type { OpsRow } from '@/api/courier/dashboards';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { IconPress } from '@/components/buttons/IconPress';
import { useNow } from '@/components/data/useNow';
import { Header } from '@/components/headers/Header';
import { Feather } from '@/components/icons/Feather';
import { Appear } from '@/components/motion';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { colors } from '../shared/colors';
import { DashboardStyles } from '../shared/DashboardStyles';
import { MetricCard } from './MetricCard';
import { periodLabels } from './plans';
import { overall, useOpsData } from './useOpsData';

/** The figures of the day, the month and the year, as far as the service has them. It has no plans. */
const indicators: Record<string, (keyof OpsRow)[]> = {
  'Đơn giá bình quân (Kg)': ['avr_price'],
  'SLVĐ chưa phát tồn > 2 ngày': ['import_total'],
  'Nợ chứng từ': ['debtdocument_total'],
  'Tỷ lệ trả hàng tại chi nhánh': ['delivery_rate'],
  'Doanh thu KH mới': ['new_customer_rev', 'new_customer_rev_m', 'new_customer_rev'],
  'Số lượng KH mới': ['new_customer', 'new_customer_m', 'new_customer'],
};

export default function DsbDetailCSVH() {
  const { rows, lastDay, loading, error, refetch } = useOpsData();
  const now = useNow();

  // Tested before the error, so when both are set the spinner is what shows.
  if (loading) {
    return (
      <View style={styles.middle}>
        <ActivityIndicator size="large" color={colors.primary} aria-label="Đang tải" />
      </View>
    );
  }

  // The error is itself the text on the screen, and an empty one would count as no error.
  if (error) {
    return (
      <View style={styles.middle}>
        <Text style={DashboardStyles.title}>{error}</Text>
        <ButtonCustom title="Thử lại" color={colors.primary} textStyle={styles.retry} onPress={refetch} />
      </View>
    );
  }

  return (
    <Screen header={<Header title="Chỉ số vận hành" />} background={ColorPalette.background}>
      <View style={[DashboardStyles.inline, styles.bar]}>
        <Text style={[DashboardStyles.title, DashboardStyles.col]}>Ngày xem {dayText(now)}</Text>
        <IconPress label="Chọn ngày">
          <Feather name="calendar" size={20} color={colors.gray} />
        </IconPress>
        <IconPress label="Chọn khu vực">
          <Feather name="map-pin" size={20} color={colors.gray} />
        </IconPress>
      </View>
      <ScrollView tabIndex={0} contentContainerStyle={DashboardStyles.page}>
        {Object.entries(indicators).map(([title, fields]) => (
          <Appear key={title} by="settling" lasting={300}>
            <MetricCard
              title={title}
              kind="indicator"
              data={periodLabels(lastDay).map((label, index) => ({
                label,
                actual: fields[index] ? overall(rows, fields[index]) : 0,
                target: 0,
              }))}
            />
          </Appear>
        ))}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, backgroundColor: colors.neutral },
  retry: { color: colors.secondary },
  bar: { paddingLeft: 12, paddingRight: 4, backgroundColor: colors.neutral },
});
