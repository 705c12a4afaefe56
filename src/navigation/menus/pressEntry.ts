import type { RouteName } from '@/constants/ScreenNames';
import { HEALTH_SURVEY_URL, PARTY_ADMIN_CODES } from '@/constants/settings';
import type { SubAppName } from '@/constants/subApps';
import { navigateFromMenu } from '@/navigation/ref';
import { remoteList } from '@/platform/firebase/remoteList';
import { openLink } from '@/platform/links';
import { showErrorMessage } from '@/utils/messages';

/** Where each type of entry leads. */
const screens: Partial<Record<string, RouteName>> = {
  EmpInfoQov: 'EmpInfoQov',
  AssetManager: 'AssetManager',
  printer: 'PrinterSetting',
  camera: 'SettingCamera',
  UnlockAndroidKey: 'UnlockAndroidKey',
  CustomerLeave: 'CustomerLeave',
  CustomerNew: 'CustomerNew',

  // A menu lists these only while their survey or party is on.
  HappyNess: 'HappyNess',
  Rating360: 'Rating360',
  EnpsEmp: 'EnpsEmp',
  checkin: 'CheckInYEP',
  checkinadmin: 'CheckInYEPAdmin',
};

const partyAdminsOf = (subApp: SubAppName): unknown[] =>
  subApp === 'QOX' ? PARTY_ADMIN_CODES : (remoteList('usercheckin') ?? []);

/** What an entry of a side menu does, but for the logout. */
export function pressEntry(type: string, subApp: SubAppName, partnerId?: string) {
  if (type === 'CustomerHealth') return openLink(HEALTH_SURVEY_URL);
  if (type === 'checkinadmin' && !(partnerId && partyAdminsOf(subApp).includes(partnerId))) {
    return showErrorMessage('Bạn không có quyền truy cập');
  }
  const screen = screens[type];
  return screen ? navigateFromMenu(screen) : showErrorMessage('Tính năng đang được phát triển');
}
