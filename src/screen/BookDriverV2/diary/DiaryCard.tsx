/*
 * Lists a diary entry as a card of labelled rows. The rows are exported on their own and typed on
 * DiaryForm, so they can be drawn outside the card too. They only format what the entry holds:
 * statuses become badges, moments become text, and amounts become currency.
 */
import { StyleSheet, View } from 'react-native';

import type { VehicleDiaryEntry } from '@/api/transport/vehicleDiary';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { Text } from '@/components/text';
import { STATUS_DETAIL_DIARY, STATUS_PAYMENT } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { formatCurrency } from '@/utils/numbers';
import type { DiaryForm } from './diaryForm';

/**
 * diaryRows is declared further down, which works because it is read only when a card renders,
 * after the module has loaded.
 */
export const DiaryCard = ({ entry, onPress }: { entry: VehicleDiaryEntry; onPress: () => void }) => (
  <Card onPress={onPress}>
    <InfoRows item={entry} rows={diaryRows} />
  </Card>
);

/**
 * Shared by the start and end rows so that both moments read alike, to the second.
 */
const moment = 'DD/MM/YYYY HH:mm:ss';

/**
 * A cost of 0, null or unreadable text gives undefined instead of an amount, whereas RoutePay
 * turns a missing price into '0'.
 */
export const diaryRows: InfoRow<DiaryForm>[] = [
  {
    label: 'Xe:',
    value: ({ status, vehicle }) => (
      <View style={styles.line}>
        <StatusBadge statuses={STATUS_DETAIL_DIARY} code={status} />
        <Text style={styles.plate}>{vehicle?.license_plate_short || '-'}</Text>
      </View>
    ),
  },
  { label: 'Ngày bắt đầu:', value: (entry) => dayText(entry.start_at, moment) },
  { label: 'Ngày kết thúc:', value: (entry) => dayText(entry.end_at, moment) },
  { label: 'Tuyến:', value: (entry) => entry.routing_road?.routing_road_name },
  { label: 'Chi phí (Vnđ):', value: ({ cost }) => (Number(cost) ? formatCurrency(cost) : undefined) },
  { label: 'Lương chuyến:', value: (entry) => <RoutePay {...entry} /> },
  {
    label: 'Trạng thái thanh toán:',
    value: (entry) => <StatusBadge statuses={STATUS_PAYMENT} code={entry.payment_status} />,
  },
];

/**
 * Takes the whole entry, since the icon depends on is_routing_road and the amount on the route.
 * The price is shown even when it doesn't count towards pay; only the icon and its spoken label
 * differ.
 */
function RoutePay({ is_routing_road, routing_road }: DiaryForm) {
  // Only the number 1 counts: 0, null, a missing value or the text '1' all show the cross.
  const counts = is_routing_road === 1;
  return (
    <View style={styles.line}>
      <View role="img" aria-label={counts ? 'Có tính lương chuyến' : 'Không tính lương chuyến'}>
        <MaterialCommunityIcons
          name={counts ? 'check-circle' : 'close-circle'}
          size={20}
          color={counts ? ColorPalette.goodDark : ColorPalette.secondaryText}
        />
      </View>
      <Text style={styles.pay}>{Number(routing_road?.price) ? formatCurrency(routing_road?.price) : '0'}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  plate: { fontWeight: '700', color: ColorPalette.black },
  pay: {
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
    fontWeight: '600',
    color: ColorPalette.goodDark,
    backgroundColor: '#DEFFEA',
  },
});
