/*
 * Shows what warehouses send to their destinations, as coloured tiles with totals per service and
 * as a card per destination. Both build the names of the row's fields from a prefix, sl for the
 * number of bills or tl for kilograms, and the name of a service. A service therefore needs its
 * fields under both prefixes.
 */
import { StyleSheet, View } from 'react-native';

import type { WarehouseDestination } from '@/api/courier/dashboards';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { sumOf } from '@/utils/numbers';
import { colors } from '../shared/colors';
import { DashboardStyles } from '../shared/DashboardStyles';
import { formatGoods } from '../shared/figures';
import { Shares } from '../shared/Shares';
import { services, type Layout } from './tabs';

/**
 * The constant types let the compiler check the field names built from these entries, such as
 * sl_cpn and tl_cpn.
 */
const totals = [
  { title: 'Bay', field: 'hoa_toc', color: '#9D6FC5', icon: 'airplane' },
  { title: 'Nội vùng', field: 'noi_vung', color: '#1E88E5', icon: 'map-marker-radius-outline' },
  { title: 'CPN', field: 'cpn', color: '#F36A69', icon: 'truck-outline' },
  { title: 'Tiết kiệm', field: 'tk', color: '#42B4B4', icon: 'piggy-bank-outline' },
  { title: 'MES', field: 'mes', color: '#FF9800', icon: 'package-variant-closed' },
] as const;

/**
 * The sums run over exactly the rows passed in, so a caller that filters its rows gets totals to
 * match.
 */
export const ServiceTotals = ({ rows }: { rows: WarehouseDestination[] }) => (
  <View style={styles.totals}>
    {totals.map(({ title, field, color, icon }) => (
      <View key={field} style={[styles.total, { backgroundColor: color }]}>
        <View style={DashboardStyles.inline}>
          <MaterialCommunityIcons name={icon} size={20} color={colors.Neutral} />
          <Text style={styles.title}>{title}</Text>
        </View>
        <Text style={styles.figure}>Số VĐ: {formatGoods(sumOf(rows, (row) => row[`sl_${field}`]))}</Text>
        <Text style={styles.figure}>SL (Kg): {formatGoods(sumOf(rows, (row) => row[`tl_${field}`]))}</Text>
      </View>
    ))}
  </View>
);

const measures = [
  { prefix: 'sl', total: 'total_bill', title: 'Tổng số Vận đơn: ' },
  { prefix: 'tl', total: 'total_tl', title: 'Tổng sản lượng (Kg): ' },
] as const;

/**
 * A missing code or name becomes empty text, and the dash stays.
 */
export const destinationName = ({ org_code = '', org_name = '' }: WarehouseDestination) => `${org_code} - ${org_name}`;

/**
 * The layout decides which services are listed. For cpn the bills come from sl_cpn and their share
 * from p_sl_cpn, which is read from the row and not worked out here; if it is missing, it counts
 * as 0.
 */
export const DestinationCard = ({ row, type }: { row: WarehouseDestination; type: Layout }) => (
  <Card style={DashboardStyles.boxcontent}>
    <Text role="heading" style={DashboardStyles.heading}>
      {destinationName(row)}
    </Text>
    {measures.map(({ prefix, total, title }) => (
      <View key={prefix}>
        <Text style={DashboardStyles.subtitle}>
          {title}
          <Text style={DashboardStyles.strong}>{formatGoods(row[total])}</Text>
        </Text>
        <Shares
          inTwoColumns
          shares={services[type].map(({ field, detail }) => ({
            color: detail.color,
            value: formatGoods(row[`${prefix}_${field}`]),
            percent: row[`p_${prefix}_${field}`] ?? 0,
          }))}
        />
      </View>
    ))}
  </Card>
);

/**
 * With a basis of 40% two tiles fit on a line and a third wraps. As the tiles grow, the fifth
 * fills the last line alone.
 */
const styles = StyleSheet.create({
  totals: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  total: { flexGrow: 1, flexBasis: '40%', gap: 2, padding: 10, borderRadius: 10 },
  title: { fontSize: 17, fontWeight: '700', color: colors.Neutral },
  figure: { fontSize: 14, fontWeight: '600', color: colors.Neutral },
});
