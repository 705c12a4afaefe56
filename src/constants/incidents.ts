/** Kinds of operations incidents. */
export const SUCO_VANHANH = [
  { value: 'CS01', name: 'Sự cố nhận hàng' },
  { value: 'CS02', name: 'Sự cố trả hàng' },
  { value: 'CS03', name: 'Chuyển hoàn' },
  { value: 'CS04', name: 'Thái độ/ nghiệp vụ nhân viên' },
  { value: 'CS05', name: 'Sự cố COD' },
  { value: 'CS06', name: 'Sự cố kết nối' },
];

/** The states of an operations incident. */
export const STATUS_VANHANH = [
  { key: 1, value: 'CS01', title: 'Mới tạo' },
  { key: 2, value: 'CS02', title: 'Xử lý hoàn tất' },
  { key: 3, value: 'CS03', title: 'Hủy bởi CS' },
  { key: 4, value: 'CS04', title: 'Từ chối với OPS' },
  { key: 5, value: 'CS05', title: 'Đang xử lý' },
  { key: 6, value: 'CS06', title: 'Đã đóng' },
  { key: 7, value: 'CS07', title: 'OPS không xử lý' },
];

/** The states of a customer-service ticket. */
export const STATUS_CFG = [
  { status_id: 1, name: 'Mới', color: '#00A3FF' },
  { status_id: 2, name: 'Đang xử lý', color: '#8C6C1F' },
  { status_id: 3, name: 'Hoàn tất', color: '#38C173' },
  { status_id: 4, name: 'Hoãn', color: '#E46463' },
  { status_id: 5, name: 'Chờ duyệt', color: '#FBB243' },
  { status_id: 6, name: 'Hủy', color: '#EB5757' },
];

/**
 * Listed from lowest to highest, and the position is the only thing that carries this order. The
 * codes themselves do not sort by urgency: alphabetically they run H, L, M, which would put the
 * highest first and the middle one last. Code that compares priorities should therefore go by
 * index, where L is 0, M is 1 and H is 2, so new entries belong at their rank.
 */
export const PRIORITY = [
  { value: 'L', name: 'Thấp' },
  { value: 'M', name: 'Trung bình' },
  { value: 'H', name: 'Cao' },
];
