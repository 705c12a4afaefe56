/*
 * Lists the warehouse codes of the signed-in employee's history and leads to their details. The
 * route params hold a filter, which is completed with defaults and turned into the query. The
 * filter screen gets the current filter and navigates back here with new params, which triggers a
 * reload even if their values are the same. Each card opens the detail screen, and a button over
 * it copies the code.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { getListHistoryWH_QOV, type XnkHistory } from '@/api/courier/warehouseCodes';
import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { PagedList } from '@/components/data/PagedList';
import { useToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { copyText } from '@/platform/clipboard';
import { useUser } from '@/store/users';
import { dateFormatDMY_hms24h, dayText } from '@/utils/dateTexts';
import { titleOfLetters } from '../codes/xnk';
import { ifRefused, telling, warn } from '../shared/feedback';
import { HistoryCopyIcon, HistoryFilterIcon } from '../shared/icons';
import { ScanScreen } from '../shared/ScanScreen';
import { ScanText } from '../shared/ScanText';
import { filterOf, historyQuery } from './historyFilter';

const loadHistory = telling(getListHistoryWH_QOV, ifRefused(warn));

/**
 * A warehouse without a name gets no row, so a code that only receives goods shows no sender.
 */
const rows: InfoRow<XnkHistory>[] = [
  { label: 'Kho nhận:', value: (code) => code.olb_warehouseto_name, when: (code) => code.olb_warehouseto_name },
  { label: 'Kho gửi:', value: (code) => code.olb_warehousefrom_name, when: (code) => code.olb_warehousefrom_name },
  { label: 'Ngày tạo:', value: (code) => dayText(code.operate_time, dateFormatDMY_hms24h) },
];

/** The codes that the employee has worked on. */
export default function CompletedHistory({ route: { params } }: ScreenProps<'CompletedHistory'>) {
  const employee = useUser('Scan')?.partner_id;
  const filter = useToday(() => filterOf(params));
  // Until the employee is known there are no arguments and nothing is asked.
  const history = useLoad(loadHistory, employee ? [historyQuery(filter, employee)] : undefined, {
    silent: true,
    asksOnReturn: 'toApp',
  });

  // A filter that comes back unchanged asks anew, too.
  const reload = useEffectEvent(() => employee && history.reload());
  // Compares params by identity: the filter screen sends a new object each time, so equal values
  // still count as a change. On a first opening without params nothing is reloaded, as `useLoad`
  // already asks.
  useEffect(() => {
    if (params) reload();
  }, [params]);

  return (
    <ScanScreen
      title="Lịch sử xuất nhập kho"
      right={
        <IconPress label="Lọc" onPress={() => navigate('FilterHistoryQOV', filter)}>
          <HistoryFilterIcon />
        </IconPress>
      }
    >
      <PagedList
        list={{ ...history, items: history.data?.Data ?? [] }}
        empty="Trống"
        renderItem={(code) => <HistoryCard code={code} />}
      />
    </ScanScreen>
  );
}

/** The code lies over the card, not in it: it is a button of its own. */
function HistoryCard({ code }: { code: XnkHistory }) {
  // The fallback gives the labels, the route and the clipboard a string in any case.
  const { value = '' } = code;
  return (
    <View>
      <Card label={`Chi tiết ${value}`} onPress={() => navigate('ListingHistoryQOV', { value })}>
        <ScanText style={styles.type}>{titleOfLetters(code.operation_type)}</ScanText>
        <InfoRows item={code} rows={rows} />
      </Card>
      <PressBase label={`Sao chép ${value}`} style={styles.code} onPress={() => copyText(value)}>
        <ScanText style={styles.value}>{value}</ScanText>
        <HistoryCopyIcon />
      </PressBase>
    </View>
  );
}

/**
 * Type and code share the top line of the card. The type keeps to 54% at the right and the code to
 * at most 44% from the left, so long texts do not run into each other. The minimum height of the
 * type holds that line open when its letters have no title.
 */
const styles = StyleSheet.create({
  type: { width: '54%', minHeight: 24, alignSelf: 'flex-end', textAlign: 'right', fontWeight: '500' },
  code: {
    position: 'absolute',
    left: 12,
    maxWidth: '44%',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  value: { flexShrink: 1, fontWeight: '700' },
});
