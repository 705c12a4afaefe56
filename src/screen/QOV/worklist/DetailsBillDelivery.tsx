/*
 * Lists the bills that come with the route params; the screen loads no list of its own, so a
 * change elsewhere does not reach these cards. A press on a card puts its bill into local state,
 * which mounts BillSheet, and closing the sheet empties that state again. If the params carry
 * barcodes, a chip above the list shows them. Clearing the chip hides just the chip and leaves the
 * bills as they are.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import type { DeliveryWorkItem } from '@/api/courier/deliveries';
import { PressBase } from '@/components/buttons/PressBase';
import { MyHeader } from '@/components/headers/MyHeader';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { InfoRows } from '@/components/rows/InfoRows';
import { SearchChip } from '@/components/rows/SearchChip';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { localize } from '@/utils/localize';
import { BillMarks } from './BillMarks';
import { detailRows } from './billRows';
import { BillSheet } from './BillSheet';
import { DeliveryListStyles as common } from './DeliveryListStyles';

/** Some bills of the worklist, mostly those of one receiver, as they were when the screen was opened. */
export default function DetailsBillDelivery({ route: { params } }: ScreenProps<'DetailsBillDelivery'>) {
  // Without params the screen still opens, with an empty list, no receiver and no chip.
  const { data = [], title = '', barcodes = '' } = params ?? {};
  const [bill, setBill] = useState<DeliveryWorkItem>();
  // Holds the params object whose chip was cleared, not a plain yes or no. New params are another
  // object, so their barcodes show again without a reset.
  const [clearedFrom, clearFrom] = useState<object>();
  // Compares by identity. Without params both sides are undefined, and the result is '' either
  // way.
  const code = clearedFrom === params ? '' : barcodes;

  return (
    <Screen header={<MyHeader middle={<Title receiver={title} />} />} background={ColorPalette.white}>
      {code !== '' && (
        <View style={styles.search}>
          <SearchChip text={`Tìm kiếm với mã: ${code}`} onClear={() => clearFrom(params)} />
        </View>
      )}
      <FlatList
        data={data}
        keyExtractor={(_, index) => String(index)}
        ItemSeparatorComponent={HorizontalSeparator}
        renderItem={({ item }) => <Bill bill={item} onPress={() => setBill(item)} />}
      />
      {bill && <BillSheet bill={bill} onClose={() => setBill(undefined)} />}
    </Screen>
  );
}

const Title = ({ receiver }: { receiver: string }) => (
  <View style={styles.title}>
    <Text role="heading" style={FONTS.h6}>
      Danh sách vận đơn trả hàng
    </Text>
    <Text numberOfLines={1}>{receiver}</Text>
  </View>
);

/**
 * BillMarks gets no onIssues here, so the number of issues is a plain pill and not a button of its
 * own inside the card.
 */
const Bill = ({ bill, onPress }: { bill: DeliveryWorkItem; onPress: () => void }) => (
  <PressBase style={styles.bill} onPress={onPress}>
    <View style={common.row}>
      <Text style={common.code}>{localize('sodo')}:</Text>
      <View style={common.value}>
        <BillMarks bill={bill} />
        <Text style={common.code}>{bill.docode}</Text>
      </View>
    </View>
    <InfoRows item={bill} rows={detailRows} missing="" />
  </PressBase>
);

const styles = StyleSheet.create({
  title: { flex: 1, alignItems: 'center' },
  search: { alignItems: 'flex-end', padding: 8 },
  bill: { gap: 4, padding: 12, backgroundColor: ColorPalette.background },
});
