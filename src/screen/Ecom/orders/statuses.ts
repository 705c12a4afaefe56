export const SHOP_ORDER_STATUS = {
  '02': { name: 'Chờ xác nhận', backgroundColor: '#808A94' },
  '03': { name: 'Đã chốt', backgroundColor: '#2F80ED' },
  '04': { name: 'Hoàn thành', backgroundColor: '#38C173' },
  '05': { name: 'Hủy', backgroundColor: '#EB5757' },
};

export const SHOP_ORDER_STATUS_FILTER = [
  { value: '01', label: 'Tất cả' },
  { value: '02', label: 'Chờ xác nhận' },
  { value: '03', label: 'Đã chốt' },
  { value: '04', label: 'Hoàn thành' },
  { value: '05', label: 'Huỷ' },
];
