/*
 * Shows an asset that is to be bought: its figures, who receives it, and buttons for its longer
 * texts. One state, `opened`, holds what is on show, either an entry of `texts` or the word
 * 'receivers', so two sheets can never be open at once. `CountLink` is exported for other counts
 * that may still be zero.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ShoppingItemLine } from '@/api/tickets/ticketValues';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import { Tag } from '@/components/rows/Tag';
import { Text } from '@/components/text';
import { SHOPPING_METHOD } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { formatCurrency, numberWithCommas } from '@/utils/numbers';
import { joined } from '@/utils/joined';
import { TextButton, ValueLink } from './links';
import { TextSheet } from './TextSheet';
import { TicketDetailStyles } from './TicketDetailStyles';

/**
 * Typed for the basic line, yet usable beside `moreRows` of a wider asset: a function that takes
 * the basic line also takes one with more fields.
 */
const assetRows: InfoRow<ShoppingItemLine>[] = [
  { label: 'Giá (VNĐ):', value: (asset) => formatCurrency(asset.sp_price) },
  { label: 'Số lượng:', value: (asset) => numberWithCommas(asset.sp_quantity) },
  { label: 'Số lượng tồn:', value: (asset) => numberWithCommas(asset.sp_slt) },
  { label: 'Hình thức mua:', value: (asset) => SHOPPING_METHOD[asset.sp_method ?? ''] },
];

/**
 * `as const` keeps each `field` a literal, which lets `asset[opened.field]` be checked as a real
 * key of the line. A further text needs only an entry here, as the buttons and the sheet both read
 * from this list.
 */
const texts = [
  { title: 'Thông số kỹ thuật', field: 'sp_device_detail' },
  { title: 'Mục đích mua sắm', field: 'sp_purpose' },
  { title: 'Ghi chú', field: 'sp_note' },
] as const;

/**
 * `Asset` is generic so that the rows a caller adds can read fields that the basic line does not
 * have.
 */
type Props<Asset> = { asset: Asset; moreRows?: InfoRow<Asset>[] };

/** An asset to be bought, as its own ticket and the payment for it show it. */
export function AssetCard<Asset extends ShoppingItemLine>({ asset, moreRows = [] }: Props<Asset>) {
  // Undefined means that no sheet is open, and `close` returns to that. The whole entry is kept,
  // not its index, so the sheet has its title and field at hand.
  const [opened, setOpened] = useState<(typeof texts)[number] | 'receivers'>();
  // A missing list counts as empty, so `CountLink` gets 0 and shows "Chưa thanh toán" instead of a
  // link. With three receivers it shows "Xem chi tiết (3)".
  const receivers = asset.sp_receiver_list ?? [];
  const close = () => setOpened(undefined);

  // A sheet is mounted only while it is open. The receivers are checked first, which leaves just
  // an entry of `texts` or undefined for the other branch, so `opened.title` can be read there.
  return (
    <>
      <InfoRows item={asset} rows={[...assetRows, ...moreRows]} />
      <RowContent
        leftValue="Người nhận bàn giao"
        rightComponent={
          <CountLink text="Xem chi tiết" count={receivers.length} onPress={() => setOpened('receivers')} />
        }
      />
      <View>
        {texts.map((text) => (
          <TextButton key={text.field} text={text.title} onPress={() => setOpened(text)} />
        ))}
      </View>
      {opened === 'receivers' ? (
        <TextSheet title="Người nhận bàn giao" onClose={close}>
          {receivers.map(({ user_erp_code, full_name, sp_receiver_quantity }, index) => (
            <View key={index} style={[TicketDetailStyles.row, styles.receiver]}>
              <Text style={[TicketDetailStyles.text, TicketDetailStyles.wide]}>{joined(user_erp_code, full_name)}</Text>
              <Text style={TicketDetailStyles.text}>SL: {sp_receiver_quantity}</Text>
            </View>
          ))}
        </TextSheet>
      ) : (
        opened && <TextSheet title={opened.title} text={asset[opened.field]} onClose={close} />
      )}
    </>
  );
}

/** Opens the payments or the receivers of an asset. It has neither before it is paid. */
export const CountLink = ({ text, count, onPress }: { text: string; count: number; onPress: () => void }) =>
  count > 0 ? (
    <ValueLink text={`${text} (${count})`} onPress={onPress} />
  ) : (
    <Tag value="Chưa thanh toán" bg={ColorPalette.orangeBackgroundTicket} leftTextStyle={styles.unpaid} />
  );

/**
 * `unpaid` is used by `CountLink` above. That works although it is defined further down, because
 * the style is read when the component renders, after the module has loaded.
 */
const styles = StyleSheet.create({
  receiver: { padding: 12, borderRadius: 8, backgroundColor: ColorPalette.gray },
  unpaid: { fontSize: 12, color: ColorPalette.pendingTicket },
});
