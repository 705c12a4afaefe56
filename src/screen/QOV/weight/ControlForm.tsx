import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import type { DeliveryOrderRecord } from '@/api/courier/bills';
import { CodeField } from '@/components/capture/CodeField';
import { Popover } from '@/components/overlay/Popover';
import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { Text } from '@/components/text';
import { ColorPalette, FONTS, SpacingsRW, textStyle } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { localize } from '@/utils/localize';
import { BoxLineCard } from './BoxLineCard';
import { Chips } from './Chips';
import { Figures } from './Figures';
import { MeasuresCard } from './MeasuresCard';
import { totalsOf, totalTexts } from './measuring';
import type { WeightControl } from './useWeightControl';

/** Finds a bill, shows what it declares, and takes what is measured, kind of package by kind of package. */
export function ControlForm({ control }: { control: WeightControl }) {
  const { bill, lines } = control;

  return (
    <>
      <WaitingPhotos />
      <CodeField lookup={bill} />
      <KeyboardAwareScrollView
        bottomOffset={24}
        keyboardShouldPersistTaps="handled"
        stickyHeaderIndices={[2]} // the sums
        contentContainerStyle={styles.page}
      >
        <BillCard bill={bill.record} />
        {bill.record && <MeasuresCard control={control} />}
        {bill.record && <Chips texts={totalTexts(totalsOf(lines))} />}
        {bill.record &&
          lines.map((line, index) => (
            <BoxLineCard key={line.id} line={line} title={`Thùng loại ${index + 1}`} control={control} />
          ))}
        {bill.record && lines.length === 0 && (
          <EmptyListView title={localize('khongtimthayvandon')} isLoading={false} />
        )}
      </KeyboardAwareScrollView>
    </>
  );
}

function BillCard({ bill }: { bill?: DeliveryOrderRecord }) {
  return (
    <Card>
      <Text style={styles.title}>Thông tin vận đơn</Text>
      <Figures
        figures={[
          ['Dịch vụ', bill?.Service],
          ['Số kiện', bill?.noPacks],
          ['Trọng lượng(kg)', bill?.packageWeight],
          ['TLQĐ', bill?.dimWeight],
          ['TLQĐ (system)', bill?.volumWeight],
        ]}
      />
      <View style={styles.sizes}>
        <Text style={styles.label}>Kích thước hàng hoá</Text>
        <View>
          <Popover anchor={<Text style={styles.link}>{localize('xemchitiet')}</Text>} anchorStyle={styles.anchor}>
            <View style={styles.parcels}>
              <ParcelRow size="Dài x Rộng x Cao" count="Số kiện" />
              {bill?.parcels?.map(({ long, wide, high, qty }, index) => (
                <ParcelRow key={index} size={[long, wide, high].map((size) => size || 0).join(' x ')} count={qty} />
              ))}
            </View>
          </Popover>
        </View>
      </View>
    </Card>
  );
}

function ParcelRow({ size, count }: { size: string; count: string | number }) {
  return (
    <View style={styles.parcel}>
      <Text style={styles.label}>{size}</Text>
      <Text style={styles.label}>{count}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10, padding: 12 },
  title: { ...FONTS.h6, marginBottom: 4 },
  sizes: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: textStyle(14, 'regular', 400, ColorPalette.blackText2),
  anchor: { minHeight: 44, justifyContent: 'center' },
  link: { ...textStyle(14, 'regular', 500, ColorPalette.info), textDecorationLine: 'underline' },
  parcels: { width: 240, gap: 10, padding: SpacingsRW.x16 },
  parcel: { flexDirection: 'row', justifyContent: 'space-between', gap: 24 },
});
