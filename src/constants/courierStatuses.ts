/** The states of a bag of parcels. */
export const dataStatusPackage = [
  { value: '', label: 'Tất cả' },
  { value: '01', label: 'Mới tạo' },
  { value: '02', label: 'Đã đóng gói' },
];

/** The states of a statement of collected cash. */
export const dataStatusListBill = [
  { id: '00', name: 'Tất cả' },
  { id: '01', name: 'Đã tạo' },
  { id: '02', name: 'Đang chuyển' },
  { id: '03', name: 'Đã xác nhận' },
  { id: '04', name: 'Đã hoàn thành' },
];

/** The states of a handover of documents. */
export const dataStatusListDOC = [
  { id: '00', name: 'Tất cả' },
  { id: '01', name: 'Mới tạo' },
  { id: '02', name: 'Chờ Xử Lý' },
  { id: '03', name: 'Đã Xác Nhận' },
  { id: '04', name: 'Đã Hoàn Thành' },
];

/** The states of a statement of far-delivery fees. */
export const statusTraXa = [
  { value: '', label: 'Tất cả' },
  { value: '01', label: 'Tạo mới' },
  { value: '02', label: 'Chờ xử lý' },
  { value: '03', label: 'Đã xử lý' },
  { value: '04', label: 'Đã đóng' },
  { value: '05', label: 'Đã từ chối' },
  { value: '06', label: 'Đã nhận' },
  { value: '07', label: 'Chờ thanh toán' },
  { value: '08', label: 'Đã hoàn tất' },
  { value: '09', label: 'Từ chối' },
  { value: '10', label: 'Chờ TPVH duyệt' },
];
