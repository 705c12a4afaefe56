/*
 * Draws the tabs of a code with their counts, and below them the rows of the active tab as
 * numbered cards.
 */
import { StyleSheet, View } from 'react-native';

import { PagedList } from '@/components/data/PagedList';
import { Card } from '@/components/rows/Card';
import { TabsWithCounts } from '@/components/rows/TabsWithCounts';
import { ScanText } from '../shared/ScanText';
import type { ScannedTab } from './scannedItems';

type Props = {
  tabs: ScannedTab[];
  active: number;
  onChange: (index: number) => void;
  load: { isLoading: boolean; reload: () => void; retry?: () => void };
  empty?: string;
};

/** What a code holds. */
export function ScannedTabs({ tabs, active, onChange, load, empty }: Props) {
  // Rows that are not there give an undefined count, which is not the same as 0 for a tab known to
  // be empty.
  const counted = tabs.map(({ name, rows }) => ({ name, count: rows?.length }));
  return (
    <>
      <TabsWithCounts wraps look="chips" tabs={counted} active={active} onChange={onChange} />
      <PagedList
        list={{ ...load, items: tabs[active]?.rows ?? [], start: String(active) }}
        empty={empty}
        renderItem={(row, index) => <ScanListRow id={index + 1} row={row} />}
      />
    </>
  );
}

function ScanListRow({ id, row }: { id: number; row: NonNullable<ScannedTab['rows']>[0] }) {
  const { description, description_error: error } = row;
  // A description wins over an error. Of an error only the part before the first colon is shown:
  // "Sai kho: KV1" becomes "Lỗi: Sai kho". With neither, the second line is left out.
  const detail = description ? `Miêu tả: ${description}` : error && `Lỗi: ${error.split(':')[0]}`;

  return (
    <Card style={styles.row}>
      <ScanText style={styles.id}>{id}</ScanText>
      <View style={styles.texts}>
        <ScanText>Mã: {row.bill || row.pack_number || row.bill_error}</ScanText>
        {!!detail && <ScanText>{detail}</ScanText>}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  id: { minWidth: 24, fontWeight: '700' },
  texts: { flex: 1 },
});
