/*
 * Holds the fixed lists that forms choose from and answers the requests for them. The lists are
 * built once when the module loads, and the handlers only read them. answerMasterData ties each
 * list to its API function; vehicle types can be narrowed to one group, while the constants come
 * either as all enumerations together or as one bare list. Several ids are more than labels, since
 * the code that moves trips on and reports positions compares against the same letters and codes.
 */
import { getConstants, getOrgs, getRepairPartnerAPI, type EnumItem } from '../../src/api/transport/masterData';
import { getVehicleGroupAPI, getVehicleTypeAPI } from '../../src/api/transport/vehicles';
import {
  ARRAY_STATUS_DETAIL_DIARY,
  ARRAY_STATUS_PAYMENT,
  MANTAINCE_STATUS,
  STATUS_DRIVER,
  type KEY_ENUM,
} from '../../src/constants/fleet';
import { branches } from '../cast';
import type { Answers } from '../frame';
import { fits, rowsOf } from './replies';

export const orgs = branches.map(({ code, name }) => ({ value: code, name }));

/**
 * The ids are what vehicle_group_id in vehicleTypes points at, so a group that is renumbered needs
 * its types changed with it.
 */
export const vehicleGroups = [
  { id: 1, group_code: 'XT', group_name: 'Xe tải' },
  { id: 2, group_code: 'VG10', group_name: 'Đầu kéo' },
  { id: 3, group_code: 'RM', group_name: 'Romooc' },
];

/**
 * The payload is in kilograms and need not match the name exactly: the 1-ton truck carries 990,
 * the 1.9-ton one 1900.
 */
export const vehicleTypes = [
  { id: 1, vehicle_group_id: 1, type_name: 'Xe tải 1 tấn', payload: 990 },
  { id: 2, vehicle_group_id: 1, type_name: 'Xe tải 1,9 tấn', payload: 1900 },
  { id: 3, vehicle_group_id: 1, type_name: 'Xe tải 5 tấn', payload: 5000 },
  { id: 4, vehicle_group_id: 1, type_name: 'Xe tải 8 tấn', payload: 8000 },
  { id: 5, vehicle_group_id: 2, type_name: 'Đầu kéo 15 tấn', payload: 15_000 },
  { id: 6, vehicle_group_id: 3, type_name: 'Romooc 40 feet', payload: 30_000 },
];

export const repairPartners = [
  'Gara Thành Phát',
  'Trung tâm dịch vụ ô tô An Sương',
  'Lốp xe Minh Long',
  'Điện lạnh ô tô Bắc Hà',
].map((name, n) => ({ id: n + 1, repair_partner_code: `GR0${n + 1}`, repair_partner_name: name }));

/**
 * The ids drive the course of a trip: the first step at a stop turns "I" into "A", and finishing
 * the last stop sets "F". A changed letter here would no longer match those checks.
 */
export const tripStatuses = [
  { id: 'O', name: 'Mới tạo', color: '#40505F' },
  { id: 'I', name: 'Chờ khởi hành', color: '#B45309' },
  { id: 'A', name: 'Đang vận chuyển', color: '#1D63D1' },
  { id: 'F', name: 'Đã kết thúc', color: '#0F766E' },
  { id: 'C', name: 'Hoàn thành', color: '#15803D' },
  { id: 'H', name: 'Đã hủy', color: '#C62828' },
];

export const warehouseTypes = [
  { id: 1, name: 'Kho trung chuyển' },
  { id: 2, name: 'Kho giao nhận' },
];

/**
 * Ids follow the position, from 1, so a name put in the middle shifts the ids of all behind it.
 */
const numbered = (...names: string[]) => names.map((name, n) => ({ id: n + 1, name }));
/**
 * Here the id is the key itself and stays a text, so reordering changes nothing but the order
 * shown.
 */
const coded = (names: Record<string, string>) => Object.entries(names).map(([id, name]) => ({ id, name }));

/**
 * The satisfies clause makes the compiler demand a list for every key of KEY_ENUM and refuse keys
 * beyond those, while the precise type of each list is kept.
 */
export const enums = {
  VehicleManufacrureEnum: numbered('Isuzu', 'Hino', 'Hyundai', 'Thaco'),
  VehicleServiceEnum: numbered('Xe nhà', 'Xe thuê'),
  VehicleSourceEnum: numbered('Việt Nam', 'Nhật Bản', 'Hàn Quốc'),
  VehicleColorEnum: numbered('Trắng', 'Vàng', 'Xanh dương', 'Bạc'),
  VehicleTransmissionEnum: numbered('Số sàn', 'Số tự động'),
  VehicleWheelDriveEnum: numbered('4x2', '6x2', '6x4'),
  VehicleFuelEnum: numbered('Dầu diesel', 'Xăng', 'Điện'),
  VehicleFuelProviderEnum: numbered('Phun dầu điện tử', 'Bơm cơ'),
  VehicleCylinderCapacityEnum: numbered('2.5', '3.0', '5.2', '7.7'),
  VehiclePartnerGpsEnum: coded({ EUP: 'EUP', DSS: 'DSS' }),
  StatusDefault: coded({ A: 'Hoạt động', D: 'Ngưng hoạt động' }),
  StatusVehicle: coded({ D: 'Chưa có chuyến', C: 'Đã có chuyến', A: 'Đang vận chuyển' }),
  StatusVehicleDriver: STATUS_DRIVER,
  StatusTrip: tripStatuses,
  StatusVehicleDiary: ARRAY_STATUS_DETAIL_DIARY,
  StatusPaymentVehicleDiary: ARRAY_STATUS_PAYMENT,
  StatusVehicleMaintenance: Object.values(MANTAINCE_STATUS).map(({ id, value }) => ({ id, name: value })),
  StatusBooking: [
    { id: 'O', name: 'Chờ xếp chuyến', color: '#B45309' },
    { id: 'C', name: 'Đã xếp chuyến', color: '#15803D' },
    { id: 'H', name: 'Đã hủy', color: '#C62828' },
  ],
  StatusPlace: numbered('Chưa đến', 'Đang đến', 'Đã đến', 'Đã đi'),
} satisfies Record<keyof typeof KEY_ENUM, EnumItem[]>;

export function answerMasterData({ answer }: Answers) {
  answer(getOrgs, () => ({ success: true, data: orgs }));

  // Asked for one enumeration, the kinds of warehouses, it sends the values alone.
  answer(getConstants, (query) =>
    Response.json({
      success: true,
      data: 'key' in query ? warehouseTypes : Object.entries(enums).map(([key, data]) => ({ key, data })),
    }),
  );

  answer(getRepairPartnerAPI, () => rowsOf(repairPartners));
  answer(getVehicleGroupAPI, () => rowsOf(vehicleGroups));
  // Without a group all six types pass; with vehicle_group_id 1, sent as text or number, the four
  // trucks remain.
  answer(getVehicleTypeAPI, ({ vehicle_group_id }) =>
    rowsOf(vehicleTypes.filter((type) => fits(type.vehicle_group_id, vehicle_group_id))),
  );
}
