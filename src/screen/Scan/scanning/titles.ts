import type { XnkType } from '@/api/courier/warehouseCodes';

/** What the screens of a code are called: while it is open, once it is closed, and at the camera. */
export const titles: Partial<Record<XnkType, Record<'open' | 'closed' | 'camera', string>>> = {
  '01': { open: 'Nhập mã nhập kho', closed: 'Danh sách mã nhập kho', camera: 'Quét mã xuất nhập kho' },
  '03': {
    open: 'Nhập mã xuất kho tới kho',
    closed: 'Danh sách mã xuất kho tới kho',
    camera: 'Quét mã xuất kho tới kho',
  },
  '05': {
    open: 'Nhập mã xuất kho trả hàng',
    closed: 'Danh sách mã xuất kho trả hàng',
    camera: 'Quét mã xuất kho trả hàng',
  },
  '06': {
    open: 'Nhập mã xuất kho dịch vụ đối tác',
    closed: 'Danh sách mã xuất kho dịch vụ đối tác',
    camera: 'Quét mã xuất kho dịch vụ đối tác',
  },
  '02': {
    open: 'Nhập mã nhập kho không phát được',
    closed: 'Danh sách mã nhập kho không phát được',
    camera: 'Quét mã nhập kho không phát được',
  },
};
