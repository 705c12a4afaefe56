/*
 * Asks for warehouse stock figures for one tab and one stretch of time, and lists them as cards
 * that lead to a warehouse's destinations. The question is the one state held here: the request,
 * the marked tab and chip, the list's start and the legend are derived from it. Presses on tabs
 * and chips go through choose and a retry through askAgain, and both work the dates out anew,
 * because a question holds fixed timestamps. A card hands its warehouse's destinations on as route
 * params.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { getDashBoardWarehouse, type WarehouseRow } from '@/api/courier/dashboards';
import { PressBase } from '@/components/buttons/PressBase';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { Header } from '@/components/headers/Header';
import { Feather } from '@/components/icons/Feather';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { TabsWithCounts } from '@/components/rows/TabsWithCounts';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { colors } from '../shared/colors';
import { DashboardStyles } from '../shared/DashboardStyles';
import { formatGoods } from '../shared/figures';
import { Dot, Legend } from '../shared/Shares';
import { useDaily, useFigures } from '../shared/useFigures';
import { cardRecordOf, questionOf, services, tabs, type Layout, type Tab } from './tabs';

/**
 * Here bucket is an index into tab.buckets, and fromDate and toDate are epoch milliseconds fixed
 * when the question was made.
 */
type Question = ReturnType<typeof questionOf>;

/** The tab and the bucket that were chosen, as they are to be asked for now. */
const askedNow = (last?: Question) =>
  last ? questionOf(dayjs(), last.tab, last.tab.buckets[last.bucket]!.label) : questionOf(dayjs(), tabs[2]);

/**
 * The courier's partner ID goes into the request beside the dates, so it is part of what is asked.
 * The layout number of the tab decides both the legend and the split on the cards.
 */
export default function DsbVanhanh() {
  const bpartnerID = useCourier()?.cbPartnerID;
  // Without an earlier question askedNow takes tabs[2], whose first label 'D' is found at index 4,
  // after the four past buckets.
  const [question, setQuestion] = useDaily(askedNow);
  // What is left in span is just fromDate and toDate, so the request gets neither the tab object
  // nor the bucket index.
  const { tab, bucket, ...span } = question;
  const { items, isLoading, retry } = listOf(
    useFigures(getDashBoardWarehouse, [{ ...span, typeDb: tab.typeDb, bpartnerID }]),
  );

  // Without a label questionOf falls back on the tab's first bucket, so pressing the open tab
  // returns it to that bucket.
  function choose(next: Tab, label?: string) {
    const chosen = questionOf(dayjs(), next, label);
    // The ends are compared by day, not by millisecond: '-6 giờ' ends at the present moment, and
    // an exact comparison would ask again at every press. 'D-1' pressed twice on the 10th ends on
    // the 9th both times and changes nothing; pressed after midnight it ends on the 10th and is
    // asked anew.
    const isOfToday = dayjs(chosen.toDate).isSame(span.toDate, 'day');
    if (next !== tab || chosen.bucket !== bucket || !isOfToday) setQuestion(chosen);
  }

  /** A bucket is counted from now, and midnight may have passed since the failure. */
  function askAgain() {
    // Buckets of whole days give the same span until midnight, so the same request is repeated.
    // '24 giờ' asked at 10:15 and at 10:40 also ends at 10:59:59 the next day both times. '-24
    // giờ' moves with the clock, so it becomes a new question.
    const newest = askedNow(question);
    if (newest.fromDate === span.fromDate && newest.toDate === span.toDate) retry?.();
    else setQuestion(newest);
  }

  // Tabs are marked by identity, which works because questionOf returns the very object from tabs.
  // The list gets a retry only when the load offers one. Keying the chips by tab name mounts them
  // afresh for another tab, since an index means another bucket there.
  return (
    <Screen
      header={<Header title="Vận hành - Tồn kho" background={colors.Primary} />}
      background={ColorPalette.background}
    >
      <View role="tablist" style={styles.tabs}>
        {tabs.map((one) => (
          <PressBase
            key={one.name}
            role="tab"
            selected={one === tab}
            style={[styles.tab, one === tab && styles.chosenTab]}
            onPress={() => choose(one)}
          >
            <Text style={[styles.tabText, one === tab && styles.chosenText]}>{one.name}</Text>
          </PressBase>
        ))}
      </View>
      <PagedList
        list={{ items, isLoading, retry: retry && askAgain, start: `${tab.name} ${bucket}` }}
        initialNumToRender={4}
        windowSize={5}
        renderItem={(row) => <WarehouseCard row={row} type={tab.type} />}
      />
      <View style={styles.footer}>
        <Legend style={styles.legend} inTwoColumns={tab.type === 1} entries={services[tab.type]} />
        <TabsWithCounts
          key={tab.name}
          look="chips"
          tabs={tab.buckets.map(({ label }) => ({ name: label }))}
          active={bucket}
          onChange={(index) => choose(tab, tab.buckets[index]!.label)}
        />
      </View>
    </Screen>
  );
}

/**
 * The prefix and a service's field together name a figure of the row: 'sl' and 'hoa_toc' give
 * sl_hoa_toc. The totals are read from the row under their own names, not added up from the
 * services. The literal types let the compiler check these joined names.
 */
const measures = [
  { prefix: 'sl', total: 'total_bill', title: 'Vận đơn', icon: 'package-variant-closed' },
  { prefix: 'tl', total: 'total_tl', title: 'Sản lượng (Kg)', icon: 'scale' },
] as const;

/**
 * Each measure becomes a column that repeats the services of the layout, so layout 2 reads sl_cpn
 * on the left and tl_cpn on the right. A field added to services must therefore exist on the row
 * under both prefixes.
 */
function WarehouseCard({ row, type }: { row: WarehouseRow; type: Layout }) {
  // The same record fills the heading and the route params, with an empty string or list where the
  // row has no value.
  const data = cardRecordOf(row);

  return (
    <Card style={DashboardStyles.boxcontent} onPress={() => navigate('DsbVanhanhDetails', { type, data })}>
      <View style={DashboardStyles.inline}>
        <View style={DashboardStyles.col}>
          <Text style={DashboardStyles.heading}>{data.warehouseId}</Text>
          <Text numberOfLines={1} style={DashboardStyles.subtitle}>
            {data.warehouseName}
          </Text>
        </View>
        <Text style={DashboardStyles.subtitle}>Chi tiết</Text>
        <Feather name="chevron-right" size={16} color={colors.Gray} />
      </View>
      <View style={styles.columns}>
        {measures.map(({ prefix, total, title, icon }, index) => (
          <View key={prefix} style={[styles.column, index > 0 && styles.second]}>
            <View style={DashboardStyles.inline}>
              <MaterialCommunityIcons name={icon} size={18} color={colors.Primary} />
              <Text style={DashboardStyles.subtitle}>{title}</Text>
            </View>
            <Text style={styles.total}>{formatGoods(row[total])}</Text>
            {services[type].map(({ field, label, color }) => (
              <View key={field} style={DashboardStyles.inline}>
                <Dot color={color} />
                <Text numberOfLines={1} style={[DashboardStyles.note, DashboardStyles.col]}>
                  {label}
                </Text>
                <Text style={styles.figure}>{formatGoods(row[`${prefix}_${field}`])}</Text>
              </View>
            ))}
          </View>
        ))}
      </View>
    </Card>
  );
}

/**
 * Unchosen tabs have a transparent border of the same width, so choosing one recolours it without
 * moving its text.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', backgroundColor: colors.Neutral },
  tab: { flex: 1, minHeight: 52, justifyContent: 'center', borderBottomWidth: 3, borderBottomColor: 'transparent' },
  chosenTab: { borderBottomColor: colors.Primary },
  tabText: { fontSize: 13, textAlign: 'center', color: colors.Gray },
  chosenText: { fontWeight: '600', color: colors.Secondary },
  footer: { gap: 8, paddingVertical: 8, backgroundColor: colors.Neutral },
  legend: { justifyContent: 'space-evenly', paddingHorizontal: 12 },
  columns: { flexDirection: 'row', gap: 8 },
  column: { flex: 1, gap: 4 },
  second: { paddingLeft: 8, borderLeftWidth: 1, borderLeftColor: colors.LightGray },
  total: { fontSize: 20, fontWeight: '700', color: colors.Secondary },
  figure: { fontSize: 12, fontWeight: '600', color: colors.Secondary },
});
