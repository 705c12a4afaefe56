import scooter from '@/assets/animations/scooter.json';
import ticket from '@/assets/animations/ticket.json';
import truck from '@/assets/animations/truck.json';
import { Picture } from '@/components/Picture';
import {
  CRM_PASSWORD,
  CRM_USERNAME,
  DRIVER_PASSWORD,
  DRIVER_USERNAME,
  HRM_PASSWORD,
  HRM_USERNAME,
  QOV_ANDROID_KEY,
  TICKET_PASSWORD,
  TICKET_USERNAME,
} from '@/constants/storageKeys';
import { subApps, type SubAppName } from '@/constants/subApps';
import { ColorPalette, responsiveHeight } from '@/constants/tokens';
import { storage } from '@/platform/keyValue';
import { Animation } from '@/platform/lottie';
import { localize } from '@/utils/localize';
import type { Login } from './LoginScreen';
import { courierDrawer, isDriverStored, isHrSessionOwn, resumeCourier, tagDriver } from './storedSessions';

const byKey = {
  button: 'Đăng nhập QOV',
  emptyText: 'Vui lòng nhập key trước khi đăng nhập',
};

const byPassword = {
  hasPassword: true,
  button: 'Đăng nhập',
  emptyText: 'Vui lòng nhập đầy đủ thông tin!',
};

const rememberPassword = localize('ghinhomatkhau');

/** The sub-app's drawer, while somebody is logged in there. */
const drawerOf =
  (name: SubAppName, isLoggedIn = () => !!storage.getObject(subApps[name].record)) =>
  () =>
    isLoggedIn() ? subApps[name].drawer : undefined;

export const logins = {
  QOV: {
    subApp: 'QOV',
    ...byKey,
    picture: <Animation source={scooter} size={responsiveHeight(220)} />,
    field: {
      kind: 'courierKey',
      label: 'Mã đăng nhập',
      placeholder: 'Nhập mã đăng nhập',
      edge: { active: ColorPalette.primary },
    },
    remembered: { label: 'Nhớ mã đăng nhập', name: QOV_ANDROID_KEY, asTyped: true },
    foot: 'version',
    arrives: true,
    findSession: courierDrawer,
    resume: resumeCourier,
  },
  Scan: {
    subApp: 'Scan',
    ...byKey,
    picture: <Picture name="appscan" size={responsiveHeight(268)} />,
    field: { kind: 'scanKey', placeholder: localize('nhapmaandroidkey') },
    foot: 'help',
    findSession: drawerOf('Scan'),
  },
  Driver: {
    subApp: 'Driver',
    ...byPassword,
    title: 'Ứng dụng TMS',
    picture: <Animation source={truck} size={responsiveHeight(198)} />,
    field: { kind: 'email', placeholder: 'Email nhân viên' },
    remembered: { label: rememberPassword, name: DRIVER_USERNAME, password: DRIVER_PASSWORD },
    foot: 'help',
    findSession: drawerOf('Driver', isDriverStored),
    resume: tagDriver,
  },
  Ticket: {
    subApp: 'Ticket',
    ...byPassword,
    title: 'Ứng dụng TICKET',
    picture: <Animation source={ticket} size={responsiveHeight(160)} />,
    field: { kind: 'email', placeholder: 'Email' },
    remembered: { label: rememberPassword, name: TICKET_USERNAME, password: TICKET_PASSWORD },
    foot: 'help',
    findSession: drawerOf('Ticket'),
  },
  HRM: {
    subApp: 'HRM',
    ...byPassword,
    title: 'Ứng dụng HRM',
    picture: <Picture name="iconhrm" size={responsiveHeight(198)} />,
    field: { kind: 'user', placeholder: 'Tên tài khoản' },
    remembered: { label: rememberPassword, name: HRM_USERNAME, password: HRM_PASSWORD, asTyped: true },
    foot: 'help',
    findSession: drawerOf('HRM', isHrSessionOwn),
  },
  CRM: {
    subApp: 'CRM',
    ...byPassword,
    picture: <Picture name="iconcrm" size={responsiveHeight(198)} />,
    heading: 'Kavora Logistics',
    field: { kind: 'email', placeholder: 'Email nhân viên' },
    remembered: { label: rememberPassword, name: CRM_USERNAME, password: CRM_PASSWORD },
    findSession: drawerOf('CRM'),
  },
} satisfies Record<string, Login>;
