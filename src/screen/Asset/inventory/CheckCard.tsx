/*
 * Draws one asset in the list of the yearly check, with its first photo, its facts and a button
 * for its check history. The card holds no state; pressing the facts or the button calls back to
 * the parent.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import type { AssetInventoryRecord } from '@/api/tickets/assets';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { PressBase } from '@/components/buttons/PressBase';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import {
  codeRow,
  dayRows,
  holderRow,
  nameRow,
  photosOf,
  quantityRow,
  statusRow,
  usageRow,
  type AssetRow,
} from '../shared/rows';
import { ASSET_CHECK_STATUS } from '../shared/statuses';

/** A check counts for its year alone. */
function yearlyCheck({ status, employee_check_at }: Pick<AssetInventoryRecord, 'status' | 'employee_check_at'>) {
  const { C, U } = ASSET_CHECK_STATUS;
  // Read at each call, so the cards turn to unchecked with the new year without a new answer from
  // the service.
  const year = dayjs().format('YYYY');
  // Without status C the date does not matter, and the plain text of U is kept without a year.
  if (status !== 'C') return U;
  // In 2025, a check from 2024 with status C still gives the look of U and the text 'Chưa kiêm kê
  // năm 2025'; one from 2025 gives the look of C.
  return dayText(employee_check_at, 'YYYY') === year
    ? { ...C, text: `Đã kiêm kê năm ${year}` }
    : { ...U, text: `Chưa kiêm kê năm ${year}` };
}

const rows: AssetRow[] = [
  nameRow,
  { label: '', value: (asset) => joined(asset.category_name, asset.product_name, asset.brand_name) },
  quantityRow,
  codeRow,
  holderRow,
  ...dayRows,
  usageRow,
  statusRow('Kiểm kê:', yearlyCheck),
];

type Props = { asset: AssetInventoryRecord; onOpen: () => void; onHistory: () => void };

/**
 * The photo stands outside the pressable facts, so touching it does not call onOpen.
 */
export const CheckCard = ({ asset, onOpen, onHistory }: Props) => (
  <Card>
    <View style={styles.row}>
      <View style={styles.photo}>
        <PhotoGrid photos={photosOf(asset.image_urls).slice(0, 1)} size={64} />
      </View>
      <PressBase style={styles.facts} onPress={onOpen}>
        <InfoRows item={asset} rows={rows} />
      </PressBase>
    </View>
    <ButtonCustom title={localize('lichsukiemke')} onPress={onHistory} />
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  photo: { width: 76, marginLeft: -4 },
  facts: { flex: 1, gap: 2 },
});
