/*
 * Shows the bill codes handed over in the route, one card for each. Nothing is fetched here: the
 * codes come from the pressed notice, in the order in which it lists them.
 */
import { FlatList, StyleSheet } from 'react-native';

import { MyHeader } from '@/components/headers/MyHeader';
import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { LabelValueRow } from '@/components/rows/LabelValueRow';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { localize } from '@/utils/localize';

/** The bills that a notice is about. */
export default function DetailsNotQox({ route }: ScreenProps<'DetailsNotQox'>) {
  // The items are plain strings without a key, so FlatList falls back to their index, and a
  // repeated code still gets its own row. A notice without bills passes undefined, which shows the
  // same empty view as an empty list.
  return (
    <Screen header={<MyHeader title="Chi tiết đơn" />} background={ColorPalette.background}>
      <FlatList
        data={route.params?.data}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <Card>
            <LabelValueRow title="Mã vận đơn" value={item} />
          </Card>
        )}
        ListEmptyComponent={<EmptyListView title={localize('khongtimthaydanhsachtuikien')} isLoading={false} />}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ list: { padding: 12, gap: 10 } });
