/*
 * Draws the card of a pickup where the courier picks the kind of goods, sets the return of
 * documents and another fee, and reads the rest of the order. Edits go through `change` and
 * `field` into the draft, while the rows and addresses read straight from the order and so don't
 * follow those edits. Fields, quantities and sizes come from the caller as ready nodes. The route
 * and two of the row lists are exported and accept an order of which only parts are known.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { Picture } from '@/components/Picture';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { SwitchRow } from '@/components/rows/SwitchRow';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { FieldRow, WholeField } from '@/features/pricing/NumberFields';
import { showErrorMessage } from '@/utils/messages';
import { numberWithCommas } from '@/utils/numbers';
import { destinationOf, originOf, type DraftForm, type GoodsKind, type PickupOrder } from './draft';
import { TitledCard } from './TitledCard';

/**
 * Being a Record over `GoodsKind`, it fails to compile when a kind is added without a title. The
 * same keys name the pictures on the tiles.
 */
const titles: Record<GoodsKind, string> = { hanghoa: 'Hàng hóa', chungtu: 'Chứng từ', sinhpham: 'Sinh phẩm' };

/** The only service that takes biological samples. */
const fastest = { code: '11', name: 'Hỏa tốc' };

type Props = {
  order: PickupOrder;
  draft: DraftForm;
  /**
   * Drawn in this order. Each kind is also a React key, so it may stand here only once.
   */
  tiles: GoodsKind[];
  /** The brand's own fields. */
  fields: ReactNode;
  /** Counts, weights and sizes, where they can still be changed. */
  quantities?: ReactNode;
  /** More about the sizes of a priced order. */
  sizes?: ReactNode;
};

export function GoodsCard({ order, draft: { form, change, field }, tiles, fields, quantities, sizes }: Props) {
  // Service '11' lets 'sinhpham' through; '10' or a missing Service refuses it. The other two
  // kinds pass with any service.
  const isRefused = (goods: GoodsKind) => goods === 'sinhpham' && order.Service !== fastest.code;
  // A refused tile is dimmed but still takes presses, so that the courier is told the reason; the
  // draft keeps the kind it had.
  const choose = (goods: GoodsKind) =>
    isRefused(goods) ? showErrorMessage('Chỉ áp dụng với đơn có dịch vụ Hoả Tốc') : change({ goods });

  return (
    <TitledCard title="Thông tin hàng hoá">
      <View role="radiogroup" aria-label="Loại hàng" style={styles.row}>
        {tiles.map((goods) => (
          <PressBase
            key={goods}
            role="radio"
            checked={goods === form.goods}
            style={[styles.tile, goods === form.goods && styles.chosen, isRefused(goods) && styles.refused]}
            onPress={() => choose(goods)}
          >
            <Picture name={goods} size={36} />
            <Text style={styles.title}>{titles[goods]}</Text>
          </PressBase>
        ))}
      </View>
      <SwitchRow
        label="Chuyển hoàn hoá đơn"
        isOn={form.returnsDocuments}
        onChange={(returnsDocuments) => change({ returnsDocuments })}
      />
      <FieldRow>
        <WholeField label="Nhập phí khác" {...field('otherFee')} />
      </FieldRow>
      {fields}
      <InfoRows item={order} rows={serviceRows} />
      {quantities ?? <InfoRows item={order} rows={quantityRows} />}
      {sizes}
      <InfoRows item={order} rows={wishRows} />
      <RoutePoints order={order} />
    </TitledCard>
  );
}

/** From where and to where. */
export function RoutePoints({ order }: { order: Partial<PickupOrder> }) {
  // `as const` keeps the icon names as literal types instead of widening them to string.
  const points = [
    { label: 'Từ:', icon: 'home', address: originOf(order) },
    { label: 'Đến:', icon: 'map-pin', address: destinationOf(order) },
  ] as const;

  // Returns a bare array, so whatever encloses it sets the space between the two rows; in the card
  // above that is the gap of `TitledCard`.
  return points.map(({ label, icon, address }) => (
    <View key={label} style={styles.row}>
      <View style={styles.disc}>
        <Feather name={icon} size={20} color={ColorPalette.black} />
      </View>
      <View style={styles.address}>
        <Text style={styles.label}>{label}</Text>
        <Text>{address}</Text>
      </View>
    </View>
  ));
}

export const serviceRows: InfoRow<Partial<PickupOrder>>[] = [
  {
    label: 'Dịch vụ:',
    value: ({ serviceName }) => serviceName,
    // Goes by the name, not by the code that `isRefused` compares, so a service spelled otherwise
    // loses the colour. Other names yield false, which adds no style.
    style: ({ serviceName }) => serviceName === fastest.name && { color: ColorPalette.error },
  },
  { label: 'HTTT:', value: ({ payMethodName }) => payMethodName },
];

/**
 * Stands in when the caller gives no `quantities`. An order without a price has a null
 * `resultCal`, and `?.` then leaves the converted weight undefined instead of throwing.
 */
export const quantityRows: InfoRow<Partial<PickupOrder>>[] = [
  { label: 'Số kiện:', value: ({ PackageNo }) => PackageNo },
  { label: 'Trọng lượng(kg):', value: ({ Weight }) => Weight },
  { label: 'Số lượng kiểm đếm:', value: ({ ItemQty }) => ItemQty },
  { label: 'Trọng lượng quy đổi (kg):', value: ({ resultCal }) => resultCal?.PriceWeight },
];

/**
 * A missing or empty CargoValue is formatted as 0.
 */
const wishRows: InfoRow<PickupOrder>[] = [
  { label: 'Yêu cầu khi giao:', value: ({ Note }) => Note },
  { label: 'Giá trị hàng hoá:', value: ({ CargoValue }) => numberWithCommas(CargoValue || 0) },
];

/**
 * The disc's radius of 23 is half its side of 46, which makes it a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: 4,
    padding: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ColorPalette.borderDCE0E4,
  },
  chosen: { borderColor: ColorPalette.yellow1, backgroundColor: ColorPalette.yellow1 },
  refused: { opacity: 0.6 },
  title: { fontSize: 12, color: ColorPalette.black },
  disc: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: ColorPalette.Accent_3_4,
  },
  address: { flex: 1 },
  label: { color: ColorPalette.Neutral_2_3 },
});
