import type { PictureKey } from '@/assets/ImageAssets';
import {
  APPSCAN_OWNER,
  APPSCAN_USER_DATA_KEY,
  COURIER_COPY_KEY,
  COURIER_MENU_COPY_KEY,
  CRM_AUTH,
  CRM_MENU,
  CRM_OWNER,
  CRM_USER_DATA_KEY,
  DRIVER_AUTH,
  DRIVER_FEATURES,
  DRIVER_MENU,
  DRIVER_OWNER,
  DRIVER_TOKEN_KEY,
  DRIVER_USER_DATA_KEY,
  HRM_AUTH,
  HRM_OWNER,
  HRM_USER_DATA_KEY,
  HRM_UUID,
  KEYTTS,
  QOV_ROLE_ACTIVE,
  ROZER_MENU,
  ROZER_USER_DATA_KEY,
  TICKET_OWNER,
  TICKET_TOKEN_KEY,
  TICKET_USER_DATA_KEY,
} from './storageKeys';
import type { RouteName } from './ScreenNames';

/** The tab bar on which the staff shop opens is the one route without an entry in the table. */
type HomeRoute = RouteName | 'MainTabEcom';

export type SubApp = {
  /** Its number in the lists of sub-apps. The two courier brands share one. */
  type: number;
  label: string;
  icon: PictureKey;
  /** The staff shop has none: couriers enter it with their own login. */
  login?: RouteName;
  drawer: RouteName;
  /** The drawer's one route, which holds the screens. */
  stack: RouteName;
  /** The screen on which it opens. */
  home: HomeRoute;
  /** Somebody is signed in while this record is stored. */
  record: string;
  /** The courier whom that session serves, where it is not the courier's own. */
  owner?: string;
  /** A refused request with one of these statuses ends the session. */
  expiry?: { statuses: readonly number[]; deletes: readonly string[] };
  /** A logout deletes, restarts the app if it says so, and ends on the second route with the first one beneath it. */
  logout: { deletes: readonly string[]; restarts: boolean; routes: readonly [beneath: RouteName, login: RouteName] };
};

const courier = {
  type: 1,
  label: 'App Zudo nhận',
  icon: 'iconrarevivi',
  login: 'AuthScreen',
  record: ROZER_USER_DATA_KEY,
  logout: {
    deletes: [ROZER_USER_DATA_KEY, ROZER_MENU, QOV_ROLE_ACTIVE, COURIER_COPY_KEY, COURIER_MENU_COPY_KEY, KEYTTS],
    restarts: true,
    routes: ['DrawerNavigation', 'AuthScreen'],
  },
} as const;

export const subApps = {
  QOV: { ...courier, drawer: 'DrawerNavigation', stack: 'MainStack', home: 'MainTabQov' },
  QOX: { ...courier, drawer: 'DrawerNavigationQox', stack: 'MainStackQox', home: 'MainTabQOX' },
  CRM: {
    type: 2,
    label: 'App CRM',
    icon: 'iconcrm',
    login: 'LoginCRM',
    drawer: 'DrawerCRMNavigation',
    stack: 'MainStack',
    home: 'HomeCRM',
    record: CRM_USER_DATA_KEY,
    owner: CRM_OWNER,
    expiry: { statuses: [401, 403, 408], deletes: [CRM_AUTH, CRM_USER_DATA_KEY, CRM_OWNER] },
    logout: {
      deletes: [CRM_USER_DATA_KEY, CRM_AUTH, CRM_MENU, CRM_OWNER],
      restarts: true,
      routes: ['DrawerCRMNavigation', 'LoginCRM'],
    },
  },
  Ticket: {
    type: 3,
    label: 'App Ticket',
    icon: 'iconticket',
    login: 'LoginTicket',
    drawer: 'DrawerTicketNavigation',
    stack: 'MainStack',
    home: 'MainTabTicket',
    record: TICKET_USER_DATA_KEY,
    owner: TICKET_OWNER,
    expiry: { statuses: [401, 403], deletes: [TICKET_TOKEN_KEY, TICKET_USER_DATA_KEY, TICKET_OWNER] },
    logout: {
      deletes: [TICKET_USER_DATA_KEY, TICKET_TOKEN_KEY, TICKET_OWNER],
      restarts: true,
      routes: ['DrawerTicketNavigation', 'LoginTicket'],
    },
  },
  HRM: {
    type: 4,
    label: 'App HRM',
    icon: 'iconhrm',
    login: 'LoginHRM',
    drawer: 'DrawerHRMNavigation',
    stack: 'MainStack',
    home: 'MainTabHRM',
    record: HRM_USER_DATA_KEY,
    owner: HRM_OWNER,
    expiry: { statuses: [401, 403, 408], deletes: [HRM_AUTH, HRM_UUID, HRM_USER_DATA_KEY, HRM_OWNER] },
    logout: {
      deletes: [HRM_USER_DATA_KEY, HRM_AUTH, HRM_UUID, HRM_OWNER],
      restarts: false,
      routes: ['DrawerHRMNavigation', 'LoginHRM'],
    },
  },
  Driver: {
    type: 5,
    label: 'App Book tải',
    icon: 'booktai',
    login: 'LoginDriverV2',
    drawer: 'DrawerDriverV2Navigation',
    stack: 'MainStack',
    home: 'MainTabDriver',
    record: DRIVER_USER_DATA_KEY,
    owner: DRIVER_OWNER,
    expiry: { statuses: [401, 403, 408], deletes: [DRIVER_AUTH, DRIVER_USER_DATA_KEY, DRIVER_OWNER] },
    logout: {
      deletes: [DRIVER_USER_DATA_KEY, DRIVER_AUTH, DRIVER_FEATURES, DRIVER_MENU, DRIVER_TOKEN_KEY, DRIVER_OWNER],
      restarts: true,
      routes: ['DrawerDriverV2Navigation', 'LoginDriverV2'],
    },
  },
  Ecom: {
    type: 6,
    label: 'App thanh lý',
    icon: 'iconthanhly',
    drawer: 'DrawerEcomNavigation',
    stack: 'MainStack',
    home: 'MainTabEcom',
    record: COURIER_COPY_KEY,
    logout: courier.logout,
  },
  Scan: {
    type: 7,
    label: 'App Scan',
    icon: 'appscan',
    login: 'LoginScanIndex',
    drawer: 'DrawerScanNavigation',
    stack: 'MainStack',
    home: 'HomeScan',
    record: APPSCAN_USER_DATA_KEY,
    owner: APPSCAN_OWNER,
    logout: {
      deletes: [APPSCAN_USER_DATA_KEY, APPSCAN_OWNER],
      restarts: false,
      routes: ['DrawerScanNavigation', 'LoginScanIndex'],
    },
  },
} as const satisfies Record<string, SubApp>;

export type SubAppName = keyof typeof subApps;

/** One sub-app in a list that opens it. Without a `screen` it is still to come there. */
export type SubAppItem = { type: number; label: string; icon: PictureKey; screen?: RouteName };

const items = (names: SubAppName[], toCome?: SubAppName): SubAppItem[] =>
  names.map((name) => {
    const { type, label, icon, login, drawer }: SubApp = subApps[name];
    return { type, label, icon, screen: name === toCome ? undefined : (login ?? drawer) };
  });

const all: SubAppName[] = ['QOV', 'CRM', 'Ticket', 'HRM', 'Driver', 'Ecom', 'Scan'];

const APP_LIST = items(all, 'HRM');

/** The column of sub-apps in each drawer. */
export const subAppColumns: Record<SubAppName, SubAppItem[]> = {
  QOV: items(all.filter((name) => name !== 'CRM')),
  QOX: items(['QOV', 'CRM', 'Ticket', 'HRM']),
  CRM: APP_LIST,
  Ticket: APP_LIST,
  HRM: items(all, 'CRM'),
  Driver: APP_LIST,
  Ecom: APP_LIST,
  Scan: APP_LIST,
};

/** The list behind the floating button of the logins. */
export const switcherList = items(['QOV', 'Scan', 'Ticket', 'Driver', 'Ecom']);
