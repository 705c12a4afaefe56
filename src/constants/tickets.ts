import { ColorPalette } from './tokens/ColorPalette';

/** By a code of the ticket service. A code may lack its row. */
type Table<Row> = Record<number | string, Row | undefined>;

/** What a ticket asks for, by the number that the service gives it. */
export const TICKET_KIND = {
  recruitment: 1,
  shopping: 2,
  payment: 3,
  compensation: 7,
  resignation: 9,
  deduction: 10,
  accounts: 11,
} as const;

export const TICKET_TYPE_LIST = [
  { id: TICKET_KIND.recruitment, value: 'Tuyển dụng' },
  { id: TICKET_KIND.shopping, value: 'Mua sắm' },
  { id: TICKET_KIND.payment, value: 'Thanh toán' },
  { id: TICKET_KIND.compensation, value: 'KNĐB' },
  { id: TICKET_KIND.resignation, value: 'Nghỉ việc' },
  { id: TICKET_KIND.deduction, value: 'Giảm trừ VĐ' },
  { id: TICKET_KIND.accounts, value: 'Cấp tài khoản' },
];

export const TICKET_TYPE: Table<{ id: number; name: string }> = Object.fromEntries(
  TICKET_TYPE_LIST.map(({ id, value }) => [id, { id, name: value }]),
);

export const STATUS_TICKET_LIST = [
  { id: 1, value: 'Mới', color: '#1AAF5D' },
  { id: 2, value: 'Chờ duyệt', color: '#F2AE00' },
  { id: 3, value: 'Từ chối', color: '#E94B35' },
  { id: 4, value: 'Hoãn', color: ColorPalette.postponed },
  { id: 5, value: 'Đã hoàn tất', color: ColorPalette.linkBlue },
  { id: 6, value: 'Đã đóng', color: '#95A5A6' },
  { id: 11, value: 'Thanh lý nghỉ việc', color: ColorPalette.attention },
];

export const TICKET_STATUS: Table<{ name: string; color: string }> = Object.fromEntries(
  STATUS_TICKET_LIST.map(({ id, value, color }) => [id, { name: value, color }]),
);

/** The status of a postponed ticket. */
export const PENDING_STATUS = 4;

type Look = { name: string; color: string; backgroundColor: string };

export const STATUS_TASK: Table<Look> = {
  1: { name: 'Mới', color: ColorPalette.good, backgroundColor: '#B6F3CB' },
  2: { name: 'Đang xử lý', color: '#023977', backgroundColor: '#e8f3ff' },
  3: { name: 'Hoàn tất', color: '#40BAFF', backgroundColor: '#cdefff' },
  4: { name: 'Hoãn', color: ColorPalette.postponed, backgroundColor: '#eadcf7' },
  5: { name: 'Chờ duyệt', color: ColorPalette.awaiting, backgroundColor: '#eadcf7' },
  6: { name: 'Hủy', color: ColorPalette.red, backgroundColor: '#eadcf7' },
};

export const STATUS_TASK_LIST = [
  { id: 1, value: 'Mới' },
  { id: 2, value: 'Đang xử lý' },
  { id: 3, value: 'Đã hoàn tất' },
  { id: 4, value: 'Hoãn' },
];

export const PRIORITY_TASK: Table<Look> = {
  L: { name: 'Thấp', color: ColorPalette.approveTicket, backgroundColor: ColorPalette.greenBackgroundTicket },
  M: { name: 'Trung bình', color: '#FFBD12', backgroundColor: ColorPalette.orangeBackgroundTicket },
  H: { name: 'Cao', color: ColorPalette.bad, backgroundColor: ColorPalette.redBackgroundTicket },
};

export const PRIORITY_TASK_LIST = [
  { id: 'H', value: 'Cao' },
  { id: 'M', value: 'Trung bình' },
  { id: 'L', value: 'Thấp' },
];

/** The id is the field by which the service selects the user's tasks. */
export const TASK_TYPE_LIST = [
  { id: null, value: 'Tất cả' },
  { id: 'assignee_code', value: 'Công việc của bản thân' },
  { id: 'assigner_code', value: 'Công việc giao cho NV khác' },
  { id: 'group_id', value: 'Công việc của nhóm' },
];

export const TYPE_TASK_LIST = [
  { id: 0, value: 'Cá nhân' },
  { id: 1, value: 'Nhóm' },
];

export const TASK_TOO_TIME = [
  { id: 1, value: 'Chưa quá hạn xử lý' },
  { id: 2, value: 'Quá hạn xử lý' },
];

export const TICKET_SORT_BY_LIST = [
  { id: 'created_at', value: 'Ngày tạo' },
  { id: 'updated_at', value: 'Ngày cập nhật' },
  { id: 'approve_date', value: 'Ngày duyệt' },
];

export const TICKET_SORT_TYPE_LIST = [
  { id: 'ASC', value: 'Tăng dần' },
  { id: 'DESC', value: 'Giảm dần' },
];

export const DATE_TYPE_TMS = [
  { id: 'created', name: 'Ngày tạo' },
  { id: 'moved', name: 'Ngày di chuyển' },
];

export const STATUS_PAYMENT_LIST = [
  { id: 'O', name: 'Mới' },
  { id: 'C', name: 'Đã xác nhận' },
  { id: 'W', name: 'Chờ thanh toán' },
  { id: 'P', name: 'Đã thanh toán' },
  { id: 'H', name: 'Hủy' },
  { id: 'R', name: 'Từ chối' },
];

export const METHOD_PM: Table<string> = {
  1: 'Tiền mặt',
  2: 'Chuyển khoản',
  3: 'Nhà cung cấp trả sau',
  4: 'Hoàn ứng',
  5: 'Đối trừ công nợ',
};

export const SHOPPING_METHOD: Table<string> = {
  1: 'Cạnh tranh',
  2: 'Chỉ định nhà cung cấp',
  3: 'Nhà cung cấp đã duyệt trước',
  4: 'Chỉ định đơn vị thi công',
  5: 'VNPT hoặc Viettel',
  6: 'Phòng IT thực hiện',
  7: 'Mua tự do',
};

export const EWI_FEE_TYPE: Table<string> = { 1: 'Số lượng sử dụng', 2: 'Trọn gói' };

export const INVOICE_TYPE: Table<string> = { 0: 'Hóa đơn giấy', 1: 'Hóa đơn điện tử' };

const role = (ams_approval_level_id: number, assign_permission: 0 | 1, approval_level: string) => ({
  ams_approval_level_id,
  assign_permission,
  approval_level,
});

/** What a ticket user is called, by the position in the approval of tickets. */
export const TICKET_ROLE: Table<ReturnType<typeof role>> = {
  2: role(2, 1, 'Trưởng phòng Mua sắm'),
  3: role(3, 0, 'Trưởng Phòng Ban - Bộ Phận'),
  4: role(4, 0, 'Giám đốc Chi Nhánh'),
  5: role(5, 1, 'Giám đốc Tài chính'),
  6: role(6, 1, 'Tổng Giám Đốc'),
  7: role(7, 1, 'Ban Điều Hành'),
  8: role(8, 1, 'Giám đốc Công Nghệ'),
  9: role(9, 1, 'Giám đốc Vận Hành'),
  10: role(10, 1, 'Giám đốc Nhân Sự'),
  11: role(11, 0, 'Chuyên Viên Mua Sắm'),
  12: role(12, 0, 'Giám đốc Bộ phận'),
  13: role(13, 1, 'Kế toán trưởng '),
  14: role(14, 1, 'Kế toán chi nhánh'),
  15: role(15, 1, 'Trưởng phòng hạ tầng'),
  16: role(16, 0, 'Phó Giám đốc Chi Nhánh'),
  17: role(17, 0, 'Chuyên viên tuyển dụng'),
  18: role(18, 0, 'Hành chính nhân sự'),
  19: role(19, 1, 'Kế toán thanh toán'),
  20: role(20, 0, 'Giám Đốc Khiếu Nại Đền Bù'),
  21: role(21, 1, 'Giám Đốc Chiến Lược'),
  22: role(22, 1, 'Trưởng phòng nhân sự'),
  23: role(23, 0, 'Nhân viên khiếu nại đền bù'),
  24: role(24, 1, 'Trưởng phòng IT'),
  25: role(25, 1, 'Quản lý chất lượng (QA-QC)'),
};

export const ticketRoleOf = (position?: number | null) =>
  TICKET_ROLE[position ?? 0]?.approval_level ?? 'Người tạo đề nghị';

/** The positions that rules name. */
export const POSITION = {
  chiefAccountant: 13,
  branchAccountant: 14,
  paymentAccountant: 19,
  headOfHr: 22,
  headOfIt: 24,
};

/** Who may change the approvers of a ticket that waits for them. */
export const C_SUIT_LEVEL = [2, 4, 5, 6, 7, 8, 9, 10, 11, 13, 14, 15, 19, 20, 21];

/** What one approver has decided. */
export const WAITING_STATUS = 0;
export const APPROVE_STATUS = 1;
export const PENDING_OR_REJECT_STATUS = 2;

/** Applications in which accounts are asked for. */
export const APP_ERP_ID = 1;
export const APP_CRM_ID = 3;

/** Where pictures are stored, by the kind of ticket. */
export const TICKET_FOLDER_NAME: Table<string> = {
  'asset-inventory': 'asset-inventory',
  0: 'tasks',
  [TICKET_KIND.recruitment]: 'tuyen-dung',
  [TICKET_KIND.shopping]: 'mua-sam',
  [TICKET_KIND.payment]: 'thanh-toan',
  [TICKET_KIND.compensation]: 'kndb',
  [TICKET_KIND.resignation]: 'nghi-viec',
  [TICKET_KIND.deduction]: 'giam-tru-van-don',
  [TICKET_KIND.accounts]: 'cap-tai-khoan',
  99: 'chat',
};

export type ClearingDepartmentId = 'shopping' | 'it' | 'cs' | 'accountant' | 'hr' | 'final';

export type ClearingDepartment = {
  id: ClearingDepartmentId;
  name: string;
  /** Its sections, by their keys in the ticket's values. */
  child: Record<string, { id: string; name?: string }>;
  isHide?: boolean;
};

const department = (
  id: ClearingDepartmentId,
  name: string,
  sections: Record<string, string | undefined>,
): ClearingDepartment => ({
  id,
  name,
  child: Object.fromEntries(Object.entries(sections).map(([key, title]) => [key, { id: key, name: title }])),
});

/** Who settles what with somebody who leaves. */
export const RESIGNATION_TICKET_ROLE: Record<ClearingDepartmentId, ClearingDepartment> = {
  shopping: department('shopping', 'Phòng mua sắm', { shopping: undefined }),
  it: department('it', 'Phòng công nghệ', { it: undefined }),
  cs: department('cs', 'Phòng khiếu nại đền bù', { cs: 'Khiếu nại đền bù' }),
  accountant: department('accountant', 'Phòng tài chính - kế toán', {
    accountant_advance_payment: 'Kí quỹ - Tạm ứng',
    accountant_debt: 'Công nợ',
    accountant_zephra: 'Zephra',
    accountant_bill: 'Vận đơn trắng',
    accountant_cod: 'Thu hộ',
  }),
  hr: department('hr', 'Phòng nhân sự', {
    hr_inssurance: 'Trừ bảo hiểm xã hội',
    hr_truy_thu: 'Truy thu',
    hr_truy_linh: 'Truy lĩnh',
    hr_other: 'Khác',
  }),
  final: { ...department('final', 'Chốt nghỉ việc', { final: 'Giám đốc CN/Trưởng bộ phận' }), isHide: true },
};

export const INVENTORY_ASSET_HANDOVER_STATUS: Table<{ name: string; color: string; bg_color: string }> = {
  A: { name: 'Đã nhận bàn giao', color: ColorPalette.approveTicket, bg_color: ColorPalette.greenBackgroundTicket },
  W: {
    name: 'Chờ trưởng bộ phận duyệt',
    color: ColorPalette.pendingTicket,
    bg_color: ColorPalette.orangeBackgroundTicket,
  },
  P: { name: 'Chờ nhận bàn giao', color: ColorPalette.blue, bg_color: '#d0e3fc' },
  R: { name: 'Từ chối bàn giao', color: ColorPalette.rejectTicket, bg_color: ColorPalette.redBackgroundTicket },
};

/** What somebody promises who resigns. */
export const RESIGNATION_COMMITMENTS = [
  'Trước khi nghỉ tôi hoàn tất bàn giao Thẻ nhân viên, đồng phục, máy tính, các công cụ dụng cụ v.v….đã được cấp phát.',
  'Bàn giao đầy đủ các công việc, đầu mối liên hệ & các tài liệu, biểu mẫu, báo cáo đang phụ trách cho người kế nhiệm hoặc cho người quản lý trực tiếp.',
  'Cam kết bảo mật, chịu trách nhiệm toàn bộ thông tin có liên quan & không giới hạn đối với các trường hợp vi phạm cam kết bảo mật thông tin.',
];
