/*
 * Draws what stands above the vehicle list: a summary of the fleet's size, tiles for the due dates
 * and the heading of the list. The totals come from the caller and pass through `figureOf` and
 * `numberWithCommas` on their way to the summary. The component keeps no state and loads nothing
 * itself.
 */
import { StyleSheet, View } from 'react-native';

import { figureOf } from '@/components/data/figures';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { numberWithCommas } from '@/utils/numbers';
import { CardHead } from '../shared/CardHead';
import { SumaryDriver } from '../shared/SumaryDriver';

/** The service does not count what is due yet. */
const sampleDueCounts = { 'Xe đến hạn đăng kiểm': 0, 'Xe đến hạn bỏ dưỡng': 0, 'Xe đến hạn bảo hiểm': 0 };

/**
 * Every total is optional, so `numberWithCommas` can be handed undefined even when the counts are
 * there.
 */
type Counts = { total_vehicle?: number; total_own?: number; total_rent?: number };

/**
 * `figureOf` gets the counts and a reader separately because the counts may be undefined, and the
 * readers, which destructure their argument, would throw on that.
 */
export const FleetOverview = ({ counts }: { counts?: Counts }) => (
  <View style={styles.head}>
    <SumaryDriver
      topValue="Tổng quan đội xe"
      icon={<MaterialCommunityIcons name="truck" size={20} />}
      datavalue={[
        { label: 'Tổng số xe:', value: figureOf(counts, ({ total_vehicle }) => numberWithCommas(total_vehicle)) },
        { label: 'Xe công ty:', value: figureOf(counts, ({ total_own }) => numberWithCommas(total_own)) },
        { label: 'Xe ngoài:', value: figureOf(counts, ({ total_rent }) => numberWithCommas(total_rent)) },
      ]}
    >
      <View style={styles.tiles}>
        {Object.entries(sampleDueCounts).map(([title, count]) => (
          <View key={title} style={styles.tile}>
            <Text style={styles.count}>{count}</Text>
            <Text style={styles.title}>{title}</Text>
          </View>
        ))}
      </View>
    </SumaryDriver>
    <CardHead title="Danh sách xe" />
  </View>
);

/**
 * `flex: 1` on each tile gives the tiles equal widths, however long their titles are.
 */
const styles = StyleSheet.create({
  head: { gap: 12 },
  tiles: { flexDirection: 'row', gap: 8, marginTop: 4 },
  tile: { flex: 1, alignItems: 'center', padding: 8, borderRadius: 8, backgroundColor: ColorPalette.Neutral_2_2 },
  count: textStyle(18, 'semibold', 700, ColorPalette.kavora),
  title: { ...textStyle(12, 'regular', 400, ColorPalette.white), textAlign: 'center' },
});
