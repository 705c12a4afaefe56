/*
 * Lists what a leaving employee still holds, with one table of rows for assets and one for app
 * accounts. Holdings is generic: the caller passes the items together with the matching rows, and
 * the load tells whether an empty list may be called empty.
 */
import type { AppAccount, HeldAsset } from '@/api/tickets/clearances';
import { RetryButton } from '@/components/buttons/RetryButton';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Tag } from '@/components/rows/Tag';
import { Text } from '@/components/text';
import { INVENTORY_ASSET_HANDOVER_STATUS } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { dateFormatDMY_hm, dayText } from '@/utils/dateTexts';
import { numberWithCommas } from '@/utils/numbers';
import { Block } from '../shared/Block';
import { TicketDetailStyles } from '../shared/TicketDetailStyles';

/**
 * Without a state it returns undefined, so the row gets no tag instead of a broken one.
 */
const badge = (state?: { name: string; color: string; bg_color: string }) =>
  state && <Tag value={state.name} bg={state.bg_color} leftTextStyle={{ color: state.color }} />;

const active = { name: 'Đang hoạt động', color: ColorPalette.goodDark, bg_color: ColorPalette.greenBackgroundTicket };
const closed = { name: 'Ngừng sử dụng', color: ColorPalette.redDiscount, bg_color: ColorPalette.redBackgroundTicket };

export const assetRows: InfoRow<HeldAsset>[] = [
  { label: 'Mã tài sản:', value: (asset) => asset.product_code, isParted: true },
  { label: 'Tên tài sản:', value: (asset) => asset.name },
  { label: 'Số lượng:', value: (asset) => numberWithCommas(asset.total) },
  { label: 'Tình trạng:', value: (asset) => asset.handover_status },
  {
    label: 'Thời gian báo cáo:',
    // A status that has no entry in the table gives no badge. The raw status can still be read in
    // the row above.
    value: (asset) => badge(INVENTORY_ASSET_HANDOVER_STATUS[asset.handover_status ?? '']),
  },
];

/**
 * Only status 'A' reads as active. Any other value, a missing one included, is shown as no longer
 * in use.
 */
export const accountRows: InfoRow<AppAccount>[] = [
  { label: 'Ứng dụng:', value: (account) => account.app_name, isParted: true },
  { label: 'Tình trạng:', value: (account) => badge(account.status === 'A' ? active : closed) },
  { label: 'Thời gian khai báo:', value: (account) => dayText(account.created_at, dateFormatDMY_hm) },
];

type Props<Item> = {
  title: string;
  /**
   * May be missing while nothing has loaded; it is then treated as an empty list.
   */
  items?: Item[];
  rows: InfoRow<Item>[];
  /**
   * A retry function stands for a failed load and takes the place of the empty text. That text
   * needs all three: no retry, loading over, and no items. So during loading the block shows only
   * its title.
   */
  load: { isLoading: boolean; retry?: () => void };
};

/** The assets or the accounts of somebody who leaves. */
export const Holdings = <Item,>({ title, items = [], rows, load }: Props<Item>) => (
  <Block title={title}>
    {items.map((item, index) => (
      <InfoRows key={index} item={item} rows={rows} />
    ))}
    {load.retry ? (
      <RetryButton onPress={load.retry} />
    ) : (
      !load.isLoading && items.length === 0 && <Text style={TicketDetailStyles.text}>Không có dữ liệu</Text>
    )}
  </Block>
);
