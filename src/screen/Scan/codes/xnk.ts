import type { Id } from '@/api/client/engine';
import type { XnkCodeRecord, XnkType } from '@/api/courier/warehouseCodes';
import * as icons from '../shared/icons';

/** The kinds of codes. The service names one by its `Type` in a code, and by its `letters` in lists. */
export const XNK_OPERATION_TYPES = [
  { id: 1, Type: '01', letters: 'WIW', title: 'Nhập kho', tab: 'Nhập kho', icon: icons.WarehouseInIcon },
  {
    id: 2,
    Type: '03',
    letters: 'WEW',
    title: 'Xuất kho tới kho',
    tab: 'XK tới kho',
    icon: icons.WarehouseToWarehouseIcon,
  },
  {
    id: 3,
    Type: '05',
    letters: 'WEG',
    title: 'Xuất kho trả hàng',
    tab: 'XK trả hàng',
    icon: icons.WarehouseReturnIcon,
  },
  {
    id: 4,
    Type: '06',
    letters: 'WEB',
    title: 'Xuất kho dịch vụ đối tác',
    tab: 'XK-DV đối tác',
    icon: icons.WarehousePartnerServiceIcon,
  },
  {
    id: 5,
    Type: '02',
    letters: 'UTW',
    title: 'Nhập kho không phát được',
    tab: 'NK không phát được',
    icon: icons.WarehouseUndeliveredInIcon,
  },
] as const;

export const titleOfLetters = (letters?: string) => XNK_OPERATION_TYPES.find((type) => type.letters === letters)?.title;

/** A status that is not listed closes a code without a word. */
export const XNK_STATUS: Partial<Record<string, { isEdit?: true; warning?: string }>> = {
  '': { isEdit: true },
  DRF: { isEdit: true },
  WFL: { isEdit: true },
  CMP: { warning: 'Mã xuất nhập kho: Đã hoàn thành' },
  ERR: { warning: 'Mã xuất nhập kho: Lỗi' },
  ITS: { warning: 'Mã xuất nhập kho: Đang vận chuyển' },
  UPO: { warning: 'Mã xuất nhập kho: Tải lên từ phần mềm XNK' },
};

export type XnkCodeParams = {
  value: string;
  OLB_WH_Operation_ID: Id;
  Type: XnkType;
  IsBillAttach: boolean;
  isEdit: boolean;
  /** The code of the warehouse at which scanned bills must lie. */
  warehouse: string;
};

export const isYes = (flag: unknown) => flag === true || flag === 'Y';

export const paramsOf = (
  value: string,
  record: XnkCodeRecord,
  warehouse = record.WarehouseFrom_value,
): XnkCodeParams => ({
  value,
  OLB_WH_Operation_ID: record.OLB_WH_Operation_ID,
  Type: record.Type,
  IsBillAttach: isYes(record.IsBillAttach),
  isEdit: !!XNK_STATUS[record.Status ?? '']?.isEdit,
  warehouse: warehouse ?? '',
});
