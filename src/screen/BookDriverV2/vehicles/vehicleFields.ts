/*
 * Describes the vehicle form as data: titled boxes hold lines, and a line is either a subtitle or
 * the fields that stand side by side. Small builders make the kinds of field that recur. The names
 * are keys of `VehicleForm`, so renaming one here means renaming it in the rules of `vehicleForm`
 * as well.
 */
import { KEY_ENUM } from '@/constants/fleet';
import { sizeFields } from './vehicleForm';

/**
 * `grouped` suits amounts, typed like 7.000 for 7000, while a year is `plain`. The plate has no
 * `digits`, being text.
 */
export type TypedField = { label: string; name: string; digits?: 'plain' | 'grouped' };

/**
 * The presence of `from` is what tells a choice from a typed field.
 */
export type ChoiceField = {
  label: string;
  title: string;
  search?: string;
  from: 'orgs' | 'groups' | 'types' | 'drivers' | (typeof KEY_ENUM)[keyof typeof KEY_ENUM];
  /** Where the name of what is chosen goes, and where its id. */
  name: string;
  /**
   * Left out where the chosen name is itself the value, as with `fuel`.
   */
  id?: string;
};

/** A text is a subtitle, a list the fields of one line. */
type Line = string | (TypedField | ChoiceField)[];

/**
 * Such a choice has neither a search nor an id: the chosen text goes straight into `name`.
 */
const value = (label: string, title: string, name: string, key: keyof typeof KEY_ENUM): ChoiceField => ({
  label,
  title,
  name,
  from: KEY_ENUM[key],
});
const amount = (label: string, name: string): TypedField => ({ label, name, digits: 'grouped' });
/**
 * Pairs labels and names by position, so "base" gives Dài with `base_length`, Rộng with
 * `base_width` and Cao with `base_high`. Reordering either list alone would put measures under the
 * wrong label.
 */
const size = (kind: 'base' | 'body') =>
  ['Dài', 'Rộng', 'Cao'].map((label, place) => amount(label, sizeFields(kind)[place]!));
/**
 * The role becomes part of both keys: "main" gives `main_driver_name` and `main_driver_id`, which
 * `formOf` fills from the crew.
 */
const driver = (label: string, role: string): ChoiceField => ({
  label,
  title: 'Chọn tài xế',
  search: 'Tìm kiếm tài xế',
  from: 'drivers',
  name: `${role}_driver_name`,
  id: `${role}_driver_id`,
});

/**
 * Here the id is a code, and it is `org_code`, not the name, that the form requires.
 */
const branch: ChoiceField = {
  label: 'Chi nhánh',
  title: 'Chọn chi nhánh',
  search: 'Tìm kiếm chi nhánh',
  from: 'orgs',
  name: 'org_name',
  id: 'org_code',
};
/**
 * The name is only for display: a form with a `group_name` but no `group_id` still counts as
 * incomplete.
 */
const group: ChoiceField = {
  label: 'Nhóm xe',
  title: 'Chọn nhóm xe',
  search: 'Tìm kiếm nhóm xe',
  from: 'groups',
  name: 'group_name',
  id: 'group_id',
};
/**
 * For a stored vehicle `formOf` takes `type_name` from the nested `type`, whereas `type_id` comes
 * from the vehicle itself.
 */
const type: ChoiceField = {
  label: 'Loại xe',
  title: 'Chọn loại xe',
  search: 'Tìm kiếm loại xe',
  from: 'types',
  name: 'type_name',
  id: 'type_id',
};

/** The boxes of the vehicle form, by their titles. */
export const vehicleFields: Record<string, Line[]> = {
  'Thông tin cơ bản': [
    [branch], // its names are too long for half a line
    [{ label: 'Biển số xe', name: 'license_plate_short' }],
    [
      value('Dịch vụ', 'Chọn dịch vụ', 'service_type', 'VehicleServiceEnum'),
      value('Hãng SX', 'Chọn hãng SX', 'manufacturer', 'VehicleManufacrureEnum'),
    ],
    [value('Xuất xứ', 'Chọn xuất xứ', 'origin', 'VehicleSourceEnum'), group],
    [type, { label: 'Năm SX', name: 'make_year', digits: 'plain' }],
    [
      value('Màu sắc', 'Chọn màu sắc', 'color', 'VehicleColorEnum'),
      { ...value('Đối tác GPS', '', 'partner_gps', 'VehiclePartnerGpsEnum'), id: 'gps_code' },
    ],
  ],
  'Kích thước xe': ['Kích thước tổng thể (Cm)', size('base'), 'Kích thước thùng xe (Cm)', size('body')],
  'Thông số động cơ': [
    [
      value('Loại hộp số', 'Chọn loại hộp số', 'transmission', 'VehicleTransmissionEnum'),
      value('Hệ dẫn động', 'Chọn hệ dẫn động', 'wheel_drive', 'VehicleWheelDriveEnum'),
    ],
    [value('Loại nhiên liệu', 'Chọn loại nhiên liệu', 'fuel', 'VehicleFuelEnum')],
    [value('Dung tích xi lanh (Cm3)', 'Chọn du tích xi lanh', 'cylinder_capacity', 'VehicleCylinderCapacityEnum')],
    [
      value(
        'Hệ thống cung cấp nhiên liệu',
        'Chọn hệ thống cung cấp nhiên liệu',
        'fuel_provider_sys',
        'VehicleFuelProviderEnum',
      ),
    ],
  ],
  'Tải trọng': [
    [amount('Khối lượng xe (Kg)', 'real_weight')],
    [amount('KL chuyên chở (Kg)', 'weight')],
    [amount('Dung tích bình xăng (Lít)', 'fuel_capacity')],
  ],
  'Tài xế': [[driver('Tài xế chính', 'main')], [driver('Tài xế phụ', 'support')]],
};
