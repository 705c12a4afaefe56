// Codes and states of the transport service. The same letter means different states in different tables.

/** Rows of a page in the lists of the transport app. */
export const LIMIT_PER_PAGE = 20;

/** Holds nothing: the transport login is stored under the keys of `storageKeys`. */
export const TMS_USER_DATA_KEY = 'DatauserTms';

/** The `roleCode` of a transport user. */
export const TMS_ROLE_CODES = {
  admin: 'A',
  fleetManager: 'R001',
  driver: 'R002',
  supportDriver: 'R003',
  coordinator: 'R004',
  warehouse: 'R005',
  supervisor: 'R008',
} as const;

export const STATUS_ACTIVE_DRIVER = [
  { id: 'A', value: 'Hoạt động' },
  { id: 'D', value: 'Ngưng hoạt động' },
];

/** The choices of the driver list's filter. */
export const STATUS_DRIVER = [
  { id: 'D', name: 'Chưa có chuyển' },
  { id: 'C', name: 'Đã có chuyến' },
  { id: 'A', name: 'Đang vận chuyển' },
  { id: 'N', name: 'Chưa có xe' },
];

/** Which of a maintenance ticket's days a range is about. */
export const DATE_TYPE_MANTAINCE_DRIVER = [
  { id: 'created', value: 'Ngày tạo' },
  { id: 'repair', value: 'Ngày trả' },
  { id: 'payment', value: 'Ngày nhận' },
];

export const MANTAINCE_STATUS_DRIVER_LIST = [
  { id: 'O', value: 'Mới' },
  { id: 'R', value: 'Đã tiếp nhận' },
  { id: 'H', value: 'Hủy' },
  { id: 'E', value: 'Từ chối' },
  { id: 'C', value: 'Đã chốt' },
];

export const PAYMENT_STATUS_DRIVER = [
  { id: 'W', value: 'Chờ thanh toán' },
  { id: 'P', value: 'Đã thanh toán' },
  { id: 'R', value: 'Từ chối' },
];

/** The states of an incurred booking. Here `value` holds the code. */
export const STATUS_BOOKING_DRAFT = [
  { name: 'Chờ xác nhận', value: 'O' },
  { name: 'Đã xác nhận', value: 'C' },
  { name: 'Từ chối', value: 'R' },
  { name: 'Huỷ', value: 'D' },
  { name: 'Chờ lấy hàng', value: 'W' },
  { name: 'Đã lấy hàng', value: 'S' },
  { name: 'Xe không lấy hàng', value: 'N' },
];

/** How long something is expected to take, in minutes. */
export const ARRAY_TIME = [
  { value: 30, name: '30 phút' },
  { value: 60, name: '1 tiếng' },
  { value: 90, name: '1 tiếng 30 phút' },
  { value: 120, name: '2 tiếng' },
  { value: 150, name: '2 tiếng 30 phút' },
  { value: 180, name: '3 tiếng' },
  { value: 210, name: '3 tiếng 30 phút' },
  { value: 240, name: '4 tiếng' },
  { value: 270, name: '4 tiếng 30 phút' },
  { value: 300, name: '5 tiếng' },
];

/** The state of a maintenance ticket. */
export const MANTAINCE_STATUS = {
  O: { id: 'O', value: 'Chờ bảo dưỡng', backgroundColor: '#1E1E1E' },
  P: { id: 'P', value: 'Đang bảo dưỡng', backgroundColor: '#0D99FF' },
  R: { id: 'R', value: 'Đã bảo dưỡng', backgroundColor: '#C19600' },
  H: { id: 'H', value: 'Hủy', backgroundColor: '#F26022' },
  E: { id: 'E', value: 'Chờ chỉnh sửa', backgroundColor: '#AAAE00' },
  C: { id: 'C', value: 'Đã phê duyệt', backgroundColor: '#149CAE' },
};

/** The payment of a maintenance ticket. */
export const PAYMENT_STATUS_MAINTANCE = {
  W: { id: 'W', value: 'Chờ thanh toán', backgroundColor: '#9747FF' },
  P: { id: 'P', value: 'Đã thanh toán', backgroundColor: '#82BF00' },
  R: { id: 'R', value: 'Từ chối', backgroundColor: '#FF2F00' },
};

type Status = { name: string; backgroundColor: string };

const asList = (statuses: Record<string, Status>) =>
  Object.entries(statuses).map(([id, status]) => ({ id, ...status }));

/** The payment of a vehicle diary entry. */
export const STATUS_PAYMENT = {
  W: { name: 'Chờ thanh toán', backgroundColor: '#F2994A' },
  P: { name: 'Đã thanh toán', backgroundColor: '#3CAEA4' },
  R: { name: 'Từ chối', backgroundColor: '#891B1A' },
};
export const ARRAY_STATUS_PAYMENT = asList(STATUS_PAYMENT);

/** The state of a vehicle diary entry. */
export const STATUS_DETAIL_DIARY = {
  O: { name: 'Mới', backgroundColor: '#001529' },
  R: { name: 'Đã xác nhận', backgroundColor: '#2F80ED' },
  C: { name: 'Đã chốt', backgroundColor: '#3CAEA4' },
  H: { name: 'Đã Hủy', backgroundColor: '#EB5757' },
  E: { name: 'Đã từ chối', backgroundColor: '#891B1A' },
};
export const ARRAY_STATUS_DETAIL_DIARY = asList(STATUS_DETAIL_DIARY);

/** Each entry of these tables holds its own name too. */
function entries<Name extends string, Row, Entry>(rows: Record<Name, Row>, entry: (name: Name, row: Row) => Entry) {
  const made = (Object.keys(rows) as Name[]).map((name) => [name, entry(name, rows[name])]);
  return Object.fromEntries(made) as Record<Name, Entry>;
}

/** The lists of values that the service sends in one reply, each found by its `key`. */
export const KEY_ENUM = entries(
  {
    VehicleManufacrureEnum: ['vehicle', 'Hãng sản xuất'],
    VehicleServiceEnum: ['vehicle', 'Dịch vụ'],
    VehicleSourceEnum: ['vehicle', 'Xuất xứ'],
    VehicleColorEnum: ['vehicle', 'Màu sắc'],
    VehicleTransmissionEnum: ['vehicle', 'Loại hộp số'],
    VehicleWheelDriveEnum: ['vehicle', 'Hệ dẫn động'],
    VehicleFuelEnum: ['vehicle', 'Loại nhiên liệu'],
    VehicleFuelProviderEnum: ['vehicle', 'Hệ thống cung cấp nhiêu liệu'],
    VehicleCylinderCapacityEnum: ['vehicle', 'Dung tích xi lanh'],
    StatusDefault: ['status', 'Trạng thái mặc định'],
    StatusVehicle: ['status', 'Trạng thái xe'],
    StatusVehicleDriver: ['status', 'Trạng thái tài xế'],
    StatusTrip: ['status', 'Trạng thái chuyến'],
    StatusVehicleDiary: ['status', 'Trạng thái nhật ký xe'],
    StatusPaymentVehicleDiary: ['status', 'Trạng thái thanh toán nhật ký xe'],
    StatusVehicleMaintenance: ['status', 'Trạng thái bảo trì bảo dưỡng'],
    StatusBooking: ['status', 'Trạng thái báo tải'],
    StatusPlace: ['status', 'Trạng thái trạm dừng'],
    VehiclePartnerGpsEnum: ['status', 'Đối tác GPS'],
  },
  (key, [type, description]) => ({ description, key, type }),
);

/** The rights of a transport user, each with what is shown to a user who lacks it. */
export const FEATURES = entries(
  {
    FLEET_MANAGEMENT__VEHICLE_DIARY__VIEWS: ['Danh sách nhật ký xe', 'Không tìm thấy danh sách nhật ký xe'],
    FLEET_MANAGEMENT__VEHICLE_DIARY__OVER__VIEWS: ['Tổng qua nhật ký xe', 'Không thể xem tổng quan nhật ký xe'],
    FLEET_MANAGEMENT__VEHICLE_DIARY__ORG__VIEWS: ['Danh sách chi nhánh', 'Không tìm thấy danh sách chi nhánh'],
    FLEET_MANAGEMENT__VEHICLE_DIARY__VEHICLE__VIEWS: ['Danh sách xe', 'Không tìm thấy danh sách xe'],
    TRANSPORT_MANAGEMENT__ROUTE__VIEWS: ['Danh sách tuyến đường', 'Không tìm thấy danh sách tuyến đường'],
    FLEET_MANAGEMENT__VEHICLE_DIARY__VIEW_DETAIL: ['Chi tiết nhật ký xe', 'Không tìm thấy chi tiết nhật ký xe'],
    FLEET_MANAGEMENT__VEHICLE_DIARY__UPDATE: ['Cập nhật nhật ký xe', 'Không thể cập nhật nhật ký xe'],
    FLEET_MANAGEMENT__VEHICLE_DIARY__CREATE: ['Tạo nhật ký xe', 'Không thể tạo nhật ký xe'],
    FLEET_MANAGEMENT__VEHICLE__VIEWS: ['Danh sách xe', 'Không tìm thấy danh sách xe'],
    FLEET_MANAGEMENT__VEHICLE__CREATE: ['Tạo xe', 'Không thể tạo xe'],
    FLEET_MANAGEMENT__VEHICLE__VIEW_DETAIL: ['Chi tiết xe', 'Không tìm thấy chi tiết xe'],
    FLEET_MANAGEMENT__VEHICLE__UPDATE: ['Cập nhật chi tiết xe', 'Không thể cập nhật chi tiết xe'],
    FLEET_MANAGEMENT__VEHICLE__DRIVER_IN_VEHICLE__CREATE: [
      'Chỉnh sửa tài xế trong xe',
      'Không thể cập nhật tài xế trong xe',
    ],
    FLEET_MANAGEMENT__DRIVER__VIEWS: ['Danh sách tài xế', 'Không tìm thấy danh sách tài xế'],
    FLEET_MANAGEMENT__D__DRIVER__CREATE: ['Tạo mới tài xế', 'Không thể tạo mới tài xế'],
    FLEET_MANAGEMENT__DRIVER__UPDATE: ['Chỉnh sửa tài xế', 'Không thể chỉnh sửa tài xế'],
    FLEET_MANAGEMENT__DRIVER__VIEW_DETAIL: ['Chi tiết tài xế', 'Không tìm thấy chi tiết tài xế'],
    FLEET_MANAGEMENT__MAINTENANCES__VIEWS: ['Danh sách bảo trì/bảo dưỡng', 'Không có quyền truy cập chức năng này.'],
    FLEET_MANAGEMENT__MAINTENANCES__VIEW_DETAIL: [
      'Chi tiết bảo trì/bảo dưỡng',
      'Không có quyền truy cậpchi tiết phiếu bảo trì bảo dưỡng.',
    ],
    FLEET_MANAGEMENT__MAINTENANCES__CREATE: ['Tạo phiếu bảo trì/bảo dưỡng'],
    FLEET_MANAGEMENT__MAINTENANCES__UPDATE: ['Cập nhật phiếu bảo trì/bảo dưỡng'],
    FLEET_MANAGEMENT__MAINTENANCES__MATERIAL__CREATE: ['Tạo vật tư bảo trì/bảo dưỡng'],
    FLEET_MANAGEMENT__MAINTENANCES__MATERIAL__UPDATE: ['Cập nhật vật tư bảo trì/bảo dưỡng'],
  },
  (function_code, [desc, message_errors]) => ({ desc, function_code, message_errors }),
);
