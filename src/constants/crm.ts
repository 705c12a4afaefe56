const waitingForCode = { value: 'IsSync', description: 'Chờ cấp mã' };
const waitingForApproval = { value: 'Waiting', description: 'Chờ duyệt' };

/** By an account's `deleted`. */
const STATUS_COMPANY = {
  0: { name: 'Đang sử dụng', color: '#1A90FF', bg: '#B8E6FF' },
  1: { name: 'Đã xóa', color: '#F0F0F0', bg: '#595959' },
  2: { name: 'Hủy mã', color: '#FA551E', bg: '#FFF1E5' },
  4: { name: 'Hạn chế nhập liệu', color: '#531DAA', bg: '#EFDBFF' },
  5: { name: 'Đang điều chỉnh', color: '#FA8B14', bg: '#FFE6B8' },
  6: { name: 'Đang khôi phục mã', color: '#FF724D', bg: '#F4CA64' },
};

export const CRM_CONSTANTS = {
  /** What leads are filtered by. No lead is "IsSync": that word finds those that are "Waiting" and have a `url`. */
  leadStatusList: [
    { value: 'New', description: 'Mới' },
    { value: 'In Process', description: 'Đang liên hệ' },
    waitingForCode,
    waitingForApproval,
    { value: 'CustomerReject', description: 'Khách hàng từ chối' },
  ],
  leadStatusWaitingList: [waitingForCode, waitingForApproval],
  typeLead: [
    { value: 1, name: 'Ưu tiên thấp' },
    { value: 2, name: 'Ưu tiên trung bình' },
    { value: 3, name: 'Ưu tiên cao' },
  ],
  STATUS_COMPANY,
  STATUS_FILTER_COMPANY: Object.entries(STATUS_COMPANY).map(([id, { name }]) => ({ name, id })),
};

/** The roles of the sales organisation, each with its rank. */
export const CRM_ROLE_CODES: Record<string, number> = {
  'Super Admin': 3,
  CEO: 3,
  GDM: 3,
  GDCN: 2,
  LAD: 2,
  'TPKD/Trưởng khu vực': 1,
  TPKD_DA: 1,
  TPKD: 1,
  Sales: 0,
};
