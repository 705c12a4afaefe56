/*
 * Defines label and value rows for showing assets and batches, as single rows and as ready lists.
 * Each row reads its value from the item it is given, so the same constant serves many cards.
 * Status rows get their text and colour through `statusIn`, and some rows carry a `when` condition
 * that depends on the item.
 */
import type { AssetBatchRecord, AssetInventoryRecord } from '@/api/tickets/assets';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import type { InfoRow } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import { baseUrls } from '@/constants/settings';
import { dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';
import { ASSET_CHECK_STATUS, ASSET_HANDOVER_STATUS, ASSET_USAGE_STATUS, statusIn, type AssetStatus } from './statuses';

// The rows that the cards of assets and batches are put together from.

type Held = AssetInventoryRecord | AssetBatchRecord;
export type AssetRow = InfoRow<AssetInventoryRecord>;

/**
 * Text and colour come from the same `statusOf`, so they cannot disagree.
 */
export const statusRow = (label: string, statusOf: (item: Held) => AssetStatus): InfoRow<Held> => ({
  label,
  value: (item) => statusOf(item).text,
  style: (item) => ({ color: statusOf(item).color }),
});

export const codeRow: AssetRow = { label: 'Mã tài sản:', value: (asset) => asset.product_code };
export const holderRow: AssetRow = {
  label: 'Nhân viên đang giữ:',
  value: (asset) => joined(asset.employee_id, asset.employee_name),
};
export const quantityRow: AssetRow = { label: 'Số lượng:', value: (asset) => asset.quantily };
export const nameRow: InfoRow<Held> = { label: 'Tên tài sản:', value: (item) => item.name };
export const typeRow: InfoRow<Held> = { label: 'Loại tài sản:', value: (item) => item.product_name };
export const stockRow: InfoRow<AssetBatchRecord> = { label: 'Số lượng tồn:', value: (batch) => batch.stock_amount };
/**
 * A missing or unknown code falls to the last entry of the table, here "Hỏng"; for `checkRow` that
 * is "Chưa kiểm kê".
 */
export const usageRow = statusRow('Tình trạng:', (item) => statusIn(ASSET_USAGE_STATUS, item.usage_status));
export const checkRow = statusRow('Kiểm kê:', (item) => statusIn(ASSET_CHECK_STATUS, item.status));

const declaredRow: InfoRow<Held> = { label: 'Ngày khai báo:', value: (item) => dayText(item.created_at) };
const checkedRow: InfoRow<Held> = { label: 'Ngày kiểm kê:', value: (item) => dayText(item.employee_check_at) };
/**
 * The copy adds the condition without touching `checkedRow`, which `factRows` uses with no
 * condition.
 */
export const dayRows: InfoRow<Held>[] = [declaredRow, { ...checkedRow, when: (item) => item.status === 'C' }];

export const factRows: AssetRow[] = [
  { label: 'Danh mục:', value: (asset) => asset.category_name },
  typeRow,
  { label: 'Thương hiệu:', value: (asset) => asset.brand_name },
  quantityRow,
  declaredRow,
  checkedRow,
  usageRow,
  checkRow,
];

/**
 * Filtering first avoids a stray hyphen: a name alone gives just the name, and neither gives an
 * empty text.
 */
const nameThenCode = (item: Held) => [item.r_manager, item.r_manager_code].filter(Boolean).join('-');

/**
 * `managerOf` lets a caller word the manager differently. The manager row belongs to status "W"
 * and the reason to "R".
 */
export const handOverRows = (label: string, managerOf = nameThenCode): InfoRow<Held>[] => [
  {
    ...statusRow(label, (item) => statusIn(ASSET_HANDOVER_STATUS, item.handover_status)),
    // Needed because `statusIn` would turn an absent code into the table's last entry, "Chờ duyệt
    // bàn giao", for an item with no handover at all.
    when: (item) => item.handover_status,
  },
  { label: 'Trưởng bộ phận:', value: managerOf, when: (item) => item.handover_status === 'W' },
  { label: 'Lý do:', value: (item) => item.reason_refusal_handover, when: (item) => item.handover_status === 'R' },
];

/**
 * An absent list gives an empty array, so callers can map over the result.
 */
export const photosOf = (list: Held['image_urls']) => list?.map(({ URL }) => baseUrls.baseUrlCDN + URL) ?? [];

export const renderImgList = (list: Held['image_urls']) => (
  <>
    <RowContent leftValue="Hình ảnh:" />
    <PhotoGrid photos={photosOf(list)} size={90} />
  </>
);
