import { AvatarIcon } from '@/components/icons/AvatarIcon';
import { ExpressAvatarIcon } from '@/components/icons/ExpressAvatarIcon';
import { dataRoleHR } from '@/constants/roles';
import type { RouteName } from '@/constants/ScreenNames';
import { HEALTH_SURVEY_URL } from '@/constants/settings';
import type { SubAppName } from '@/constants/subApps';
import { ticketRoleOf } from '@/constants/tickets';
import { ColorPalette } from '@/constants/tokens';
import { rolesOf, type CourierUserRecord } from '@/store/useCourier';
import type { CrmUserRecord, DriverUserRecord, HrmUserRecord, ScanUserRecord, TicketUserRecord } from '@/store/users';
import { localize } from '@/utils/localize';

/** Leads to a screen or to a page outside of the app; without either it is still to come. */
export type SideMenuEntry = {
  title: string;
  /** Also the name under which a press is counted. */
  type: string;
  screen?: RouteName;
  link?: string;
  /** Only couriers with one of these find it in the menu. */
  roles?: typeof dataRoleHR;
};

type SideMenu = {
  Avatar: typeof AvatarIcon;
  /** Behind the column of sub-apps. */
  columnColour: string;
  countsPresses: boolean;
  showsVersion: boolean;
  /** The name of the user and the line below it, from the record that the sub-app's login has stored. */
  userLines: (user: never) => (string | undefined)[];
  entries: SideMenuEntry[];
};

const usual = {
  Avatar: AvatarIcon,
  columnColour: ColorPalette.Accent_3_4,
  countsPresses: true,
  showsVersion: true,
};

const logout = { title: localize('logout'), type: 'Logout' };
const printer: SideMenuEntry = { title: localize('caidatmayin'), type: 'printer', screen: 'PrinterSetting' };
const employee = { title: 'Thông tin nhân viên', type: 'DetailsEmp' };

const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' - ');

const courierLines = (courier: CourierUserRecord) => [rolesOf(courier)[0]?.partnerName, courier.partnerId];

/** What the side menus do not have in common. */
export const sideMenus: Record<SubAppName, SideMenu> = {
  QOV: {
    ...usual,
    userLines: courierLines,
    entries: [
      { title: localize('thongtinnhanvien'), type: 'EmpInfoQov', screen: 'EmpInfoQov' },
      { title: localize('quanlytaisan'), type: 'AssetManager', screen: 'AssetManager' },
      printer,
      { title: localize('caidatmayanh'), type: 'camera', screen: 'SettingCamera' },
      { title: localize('mokhoaandroid'), type: 'UnlockAndroidKey', screen: 'UnlockAndroidKey', roles: dataRoleHR },
      { title: 'KS khách hàng cũ', type: 'CustomerLeave', screen: 'CustomerLeave' },
      { title: 'KS khách hàng hiện tại', type: 'CustomerNew', screen: 'CustomerNew' },
      { title: 'KS Sức khỏe Tổ chức', type: 'CustomerHealth', link: HEALTH_SURVEY_URL },
      logout,
    ],
  },
  QOX: {
    Avatar: ExpressAvatarIcon,
    columnColour: ColorPalette.Accent_5_4,
    countsPresses: false,
    showsVersion: false,
    userLines: ({ PartnerName, partnerId }: CourierUserRecord) => [PartnerName, partnerId],
    entries: [printer, logout],
  },
  CRM: {
    ...usual,
    userLines: (user: CrmUserRecord) => [joined(user.userCode, user.full_name), user.roleName || 'NV kinh doanh'],
    entries: [employee, logout],
  },
  Ticket: {
    ...usual,
    userLines: (user: TicketUserRecord) => [joined(user.user_erp_code, user.full_name), ticketRoleOf(user.position_id)],
    entries: [logout],
  },
  HRM: {
    ...usual,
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
