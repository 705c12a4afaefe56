/*
 * Shows one stored weight control, which arrives whole in the route's parameters, beside the bill
 * it belongs to, which is loaded here by its docode. The status of the record decides whether the
 * upper card lists the measured figures or those of the bill. The packages, their totals and their
 * photos come from the record in both cases, so they do not wait for the bill. Until the bill is
 * there, its figures are undefined and `Figures` prints a dash for them.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { scanDOBILL } from '@/api/courier/bills';
import type { WeightControlPacket } from '@/api/courier/weightControl';
import { RetryButton } from '@/components/buttons/RetryButton';
import { useLoad } from '@/components/data/useLoad';
import { ClearableTextField } from '@/components/fields/ClearableTextField';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { Card } from '@/components/rows/Card';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette, FONTS } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { Chips } from './Chips';
import { Figures, type Figure } from './Figures';
import { sumOfMeasures, totalTexts } from './measuring';

/** One control of a bill, as the service keeps it. */
export default function DetailsCorectWeight({ route }: ScreenProps<'DetailsCorectWeight'>) {
  const { data: record } = route.params;
  const courier = useCourier();
  // The androidKey comes from the courier, so there are no arguments to load with until a courier
  // is known. A record without a docode asks with an empty text.
  const {
    data: bill,
    isLoading,
    retry,
  } = useLoad(scanDOBILL, courier && [{ Bill: record.docode ?? '', androidKey: courier.androidKey }], {
    asksOnReturn: 'toApp',
  });
  // Any other status, a missing one included, takes the branch that shows the bill's figures.
  const isDone = record.controlStatus === '02';
  const packets = record.listpacket ?? [];

  // The service name comes from the bill in both branches, since only the bill supplies it here. A
  // done record with weight 99 gives "TLượng(kg): 99", while one in state '03' shows the bill's
  // packageWeight under the same label. The bill calls its length `length`, so it is handed to
  // `sizesOf` as `longg`. `Figures` uses labels as keys, so each label may occur only once in a
  // list.
  const figures: Figure[] = isDone
    ? [['Dịch vụ', bill?.Service], ['TLượng(kg)', record.weight], ['TLQĐ', record.dimensionWeight], ...sizesOf(record)]
    : [
        ['Dịch vụ', bill?.Service],
        ['Số kiện', bill?.noPacks],
        ['TLượng(kg)', bill?.packageWeight],
        ['TLQĐ', bill?.dimWeight],
        ['TLQĐ (system)', bill?.volumWeight],
        ...sizesOf({ ...bill, longg: bill?.length }),
      ];

  // The sticky index must point at the chips with the totals. ScrollView counts the children that
  // remain once `false` is dropped: field 0, card 1, then the totals at 2, or at 3 when the chips
  // with the deviations come before them. A child added above the totals has to change both
  // numbers. The totals add up each packet's figures as they stand: one packet of weight '12,5'
  // and count 2 gives 12.50, not 25.00.
  return (
    <Screen
      header={<HeaderBar title="Chi tiết cân đúng, ghi đủ" />}
      background={ColorPalette.background}
      busy={isLoading}
    >
      <ScrollView stickyHeaderIndices={[isDone ? 3 : 2]} contentContainerStyle={styles.page}>
        <ClearableTextField
          label={`${localize('mavandon')}:`}
          placeholder={localize('mavandon')}
          editable={false}
          value={record.docode}
          style={styles.code}
        />
        <Card>
          <Text style={styles.title}>Thông tin vận đơn </Text>
          <Figures figures={figures} />
          {retry && <RetryButton onPress={retry} />}
        </Card>
        {isDone && (
          <Chips
            texts={[
              `TL quy đổi lệch (kg): ${sumOfMeasures([record.dimensionKg]).toFixed(2)}`,
              `TL nhập vào lệch (kg): ${sumOfMeasures([record.devianKg]).toFixed(2)}`,
              `Số kiện lệch: ${record.devianPacket ?? 0}`,
            ]}
          />
        )}
        <Chips
          texts={totalTexts({
            converted: sumOfMeasures(packets.map(({ dimensionWeight }) => dimensionWeight)),
            weight: sumOfMeasures(packets.map(({ packageWeight }) => packageWeight)),
            packages: sumOfMeasures(packets.map(({ packageCount }) => packageCount)),
          })}
        />
        {packets.map((packet, index) => (
          <Packet key={index} packet={packet} />
        ))}
        {packets.length === 0 && <EmptyListView title={localize('khongtimthayvandon')} isLoading={false} />}
      </ScrollView>
    </Screen>
  );
}

/**
 * One kind of packages with its sizes, weights and a row of photos that scrolls sideways. A packet
 * without listImg gets an empty grid.
 */
function Packet({ packet }: { packet: WeightControlPacket }) {
  return (
    <Card>
      <Text style={styles.title}>{packet.packetName}</Text>
      <Figures
        figures={[
          ...sizesOf(packet),
          ['Số kiện', packet.packageCount],
          ['TL cân lại', packet.packageWeight],
          ['TLQĐ (kg)', packet.dimensionWeight],
        ]}
      />
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <PhotoGrid size={84} photos={packet.listImg?.map(({ imgLink }) => imgLink) ?? []} />
      </ScrollView>
    </Card>
  );
}

/**
 * Sizes that are missing stay undefined, so they appear as a dash and not as 0. Packets and the
 * bill share this function, which keeps labels and order alike in both.
 */
const sizesOf = ({ longg, wide, high }: Pick<WeightControlPacket, 'longg' | 'wide' | 'high'>): Figure[] => [
  [`${localize('dai')}(cm)`, longg],
  [`${localize('rong')}(cm)`, wide],
  [`${localize('cao')}(cm)`, high],
];

const styles = StyleSheet.create({
  page: { gap: 10, padding: 12 },
  code: { width: '100%' },
  title: { ...FONTS.h6, marginBottom: 4 },
});
