import ticket from '@/assets/animations/ticket.json';
import truck from '@/assets/animations/truck.json';
import { BackButton } from '@/components/headers/BackButton';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { Picture } from '@/components/Picture';
import {
  CRM_PASSWORD,
  CRM_REMEMBERED_FOR,
  CRM_USERNAME,
  DRIVER_PASSWORD,
  DRIVER_REMEMBERED_FOR,
  DRIVER_USERNAME,
  HRM_PASSWORD,
  HRM_REMEMBERED_FOR,
  HRM_USERNAME,
  TICKET_PASSWORD,
  TICKET_REMEMBERED_FOR,
  TICKET_USERNAME,
} from '@/constants/storageKeys';
import { subApps } from '@/constants/subApps';
import { responsiveHeight } from '@/constants/tokens';
import { Animation } from '@/platform/lottie';
import { localize } from '@/utils/localize';
import { withHelp } from './help';
import { byKey } from './LoginIndex';
import type { Login } from './LoginScreen';
import { isDriverStored, isOwnSession, tagDriver, type GuestApp } from './storedSessions';

const byPassword: Pick<Login, 'passwordField' | 'button' | 'emptyText'> = {
  passwordField: { kind: 'password', placeholder: localize('matkhau') },
  button: 'Đăng nhập',
  emptyText: 'Vui lòng nhập đầy đủ thông tin!',
};

const headed = (title: string): Login['header'] =>
  function Header(onBack) {
    return <HeaderFilterDriver title={title} left={<BackButton onPress={onBack} />} />;
  };

const rememberPassword = localize('ghinhomatkhau');

/** The sub-app's drawer, while somebody is logged in there. */
const drawerOf =
  (name: GuestApp, isComplete = () => true) =>
  () =>
    isOwnSession(name) && isComplete() ? subApps[name].drawer : undefined;

export const logins = {
  Scan: {
    subApp: 'Scan',
    ...byKey,
    picture: <Picture name="appscan" size={responsiveHeight(268)} />,
    field: { kind: 'scanKey', placeholder: localize('nhapmaandroidkey') },
    ...withHelp,
    findSession: drawerOf('Scan'),
  },
  Driver: {
    subApp: 'Driver',
    ...byPassword,
    header: headed('Ứng dụng TMS'),
    picture: <Animation source={truck} size={responsiveHeight(198)} />,
    field: { kind: 'email', placeholder: 'Email nhân viên' },
    remembered: {
      label: rememberPassword,
      name: DRIVER_USERNAME,
      password: DRIVER_PASSWORD,
      courier: DRIVER_REMEMBERED_FOR,
    },
    ...withHelp,
    findSession: drawerOf('Driver', isDriverStored),
    resume: tagDriver,
  },
  Ticket: {
    subApp: 'Ticket',
    ...byPassword,
    header: headed('Ứng dụng TICKET'),
    picture: <Animation source={ticket} size={responsiveHeight(160)} />,
    field: { kind: 'email', placeholder: 'Email' },
    remembered: {
      label: rememberPassword,
      name: TICKET_USERNAME,
      password: TICKET_PASSWORD,
      courier: TICKET_REMEMBERED_FOR,
    },
    ...withHelp,
    findSession: drawerOf('Ticket'),
  },
  HRM: {
    subApp: 'HRM',
    ...byPassword,
    header: headed('Ứng dụng HRM'),
    picture: <Picture name="iconhrm" size={responsiveHeight(198)} />,
    field: { kind: 'user', placeholder: 'Tên tài khoản' },
    remembered: {
      label: rememberPassword,
      name: HRM_USERNAME,
      password: HRM_PASSWORD,
      courier: HRM_REMEMBERED_FOR,
      isEmployeeCode: true,
      asTyped: true,
    },
    ...withHelp,
    findSession: drawerOf('HRM'),
  },
  CRM: {
    subApp: 'CRM',
    ...byPassword,
    picture: <Picture name="iconcrm" size={responsiveHeight(198)} />,
    heading: 'Kavora Logistics',
    field: { kind: 'email', placeholder: 'Email nhân viên' },
    remembered: {
      label: rememberPassword,
      name: CRM_USERNAME,
      password: CRM_PASSWORD,
      courier: CRM_REMEMBERED_FOR,
    },
    findSession: drawerOf('CRM'),
  },
} satisfies Record<string, Login>;
