/*
 * Holds, for each sub-app, the looks, user lines and entries that `SideMenu` draws. Shared looks
 * and entries are defined once and spread or listed where they apply. An entry's `type` ties it to
 * what a press does, so a new one needs a matching case in `pressEntry` as well.
 */
import { AvatarIcon } from '@/components/icons/AvatarIcon';
import { ExpressAvatarIcon } from '@/components/icons/ExpressAvatarIcon';
import { dataRoleHR } from '@/constants/roles';
import type { SubAppName } from '@/constants/subApps';
import { ticketRoleOf } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { rolesOf, type CourierUserRecord } from '@/store/useCourier';
import type { CrmUserRecord, DriverUserRecord, HrmUserRecord, ScanUserRecord, TicketUserRecord } from '@/store/users';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';

export type SideMenuEntry = {
  /**
   * Also the React key of the entry, so it must differ from the others in the same menu.
   */
  title: string;
  /** Says what a press does (`pressEntry`), and is the name under which it is counted. */
  type: string;
  /** Only couriers with one of these find it in the menu. */
  roles?: typeof dataRoleHR;
};

type SideMenu = {
  Avatar: typeof AvatarIcon;
  /** Behind the column of sub-apps. */
  columnColour: string;
  /**
   * Whether presses are reported through `trackingEventAll`, the logout among them.
   */
  countsPresses: boolean;
  showsVersion: boolean;
  /** The name of the user and the line below it, from the record that the sub-app's login has stored. */
  userLines: (user: never) => (string | undefined)[];
  /**
   * Shown in this order, after those whose `roles` the courier lacks are left out.
   */
  entries: SideMenuEntry[];
};

/**
 * Spread first in a menu, so that a field written after it would win. QOX does without it, as it
 * differs in all four.
 */
const usual = {
  Avatar: AvatarIcon,
  columnColour: ColorPalette.Accent_3_4,
  countsPresses: true,
  showsVersion: true,
};

/**
 * `localize` runs once, when this module is loaded, so the title does not change afterwards.
 */
const logout = { title: localize('logout'), type: 'Logout' };
const printer: SideMenuEntry = { title: localize('caidatmayin'), type: 'printer' };
const employee = { title: 'Thông tin nhân viên', type: 'DetailsEmp' };

/**
 * Only the first role record gives the name: Lan before An makes 'Lan'. Without any record the
 * name is undefined and its line stays empty.
 */
const courierLines = (courier: CourierUserRecord) => [rolesOf(courier)[0]?.partnerName, courier.partnerId];

/** What the side menus do not have in common. */
export const sideMenus: Record<SubAppName, SideMenu> = {
  QOV: {
    ...usual,
    userLines: courierLines,
    entries: [
      { title: localize('thongtinnhanvien'), type: 'EmpInfoQov' },
      { title: localize('quanlytaisan'), type: 'AssetManager' },
      printer,
      { title: localize('caidatmayanh'), type: 'camera' },
      { title: localize('mokhoaandroid'), type: 'UnlockAndroidKey', roles: dataRoleHR },
      { title: 'KS khách hàng cũ', type: 'CustomerLeave' },
      { title: 'KS khách hàng hiện tại', type: 'CustomerNew' },
      { title: 'KS Sức khỏe Tổ chức', type: 'CustomerHealth' },
      logout,
    ],
  },
  QOX: {
    Avatar: ExpressAvatarIcon,
    columnColour: ColorPalette.Accent_5_4,
    countsPresses: false,
    showsVersion: false,
    // Here the name comes from the record itself, so it is there even when `datarole` is empty.
    userLines: ({ PartnerName, partnerId }: CourierUserRecord) => [PartnerName, partnerId],
    entries: [printer, logout],
  },
  CRM: {
    ...usual,
    // `||` and not `??`, so that an empty `roleName` also gets the default. Code 0012 and Lan make
    // '0012 - Lan'.
    userLines: (user: CrmUserRecord) => [joined(user.userCode, user.full_name), user.roleName || 'NV kinh doanh'],
    entries: [employee, logout],
  },
  Ticket: {
    ...usual,
    // The second line follows from the position: 6 gives 'Tổng Giám Đốc', 1 gives 'Người tạo đề
    // nghị'.
    userLines: (user: TicketUserRecord) => [joined(user.user_erp_code, user.full_name), ticketRoleOf(user.position_id)],
    entries: [logout],
  },
  HRM: {
    ...usual,
    // The default keeps a missing name from being printed as 'undefined'. There is no second line.
    userLines: ({ full_name = '' }: HrmUserRecord) => [` ${full_name}`],
    entries: [logout],
  },
  Driver: {
    ...usual,
    userLines: (user: DriverUserRecord) => [joined(user.userCode, user.full_name), user.roleName || 'Tài xế'],
    entries: [employee, logout],
  },
  Ecom: { ...usual, userLines: courierLines, entries: [logout] },
  Scan: { ...usual, userLines: ({ partner_name }: ScanUserRecord) => [partner_name], entries: [logout] },
};
