/*
 * Gives the order status codes their Vietnamese names and badge colours, and the filter its
 * choices; '01' means all orders there, so it has no entry among the statuses.
 */
import { ColorPalette } from '@/constants/tokens';

export const SHOP_ORDER_STATUS = {
  '02': { name: 'Chờ xác nhận', backgroundColor: ColorPalette.Neutral_2_3 },
  '03': { name: 'Đã chốt', backgroundColor: ColorPalette.linkBlue },
  '04': { name: 'Hoàn thành', backgroundColor: ColorPalette.good },
  '05': { name: 'Hủy', backgroundColor: ColorPalette.red },
};

export const SHOP_ORDER_STATUS_FILTER = [
  { value: '01', label: 'Tất cả' },
  { value: '02', label: 'Chờ xác nhận' },
  { value: '03', label: 'Đã chốt' },
  { value: '04', label: 'Hoàn thành' },
  { value: '05', label: 'Huỷ' },
];
