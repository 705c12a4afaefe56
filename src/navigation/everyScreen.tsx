import dayjs from 'dayjs';
import vi from 'dayjs/locale/vi';
import type { ComponentType } from 'react';

import { isDevelopment } from '@/constants/development';
import { subApps, type SubAppName } from '@/constants/subApps';
import { ComingSoon } from './ComingSoon';
import type { Routes } from './params';
import { AssetScreens } from './routes/Asset';
import { CRMScreens } from './routes/CRM';
import { CommonScreens, DevelopmentScreens } from './routes/Common';
import { DashboardScreens } from './routes/Dashboard';
import { DriverScreens } from './routes/Driver';
import { EcomScreens } from './routes/Ecom';
import { HRMScreens } from './routes/HRM';
import { LoginScreens } from './routes/Logins';
import { QOVScreens } from './routes/QOV';
import { QOXScreens } from './routes/QOX';
import { ScanScreens } from './routes/Scan';
import { TicketScreens } from './routes/Ticket';
import { SubAppDrawer } from './SubAppDrawer';

dayjs.locale(vi); // weeks begin on Monday

/** The screens of some routes, each behind a function: its code runs when it is first opened. */
export type Screens = { [Name in keyof Routes]?: () => ComponentType<{ route: { params: Routes[Name] } }> };

const subAppNames = Object.keys(subApps) as SubAppName[];
const drawers = subAppNames.map((name) => {
  const Drawer = () => <SubAppDrawer name={name} />;
  return [subApps[name].drawer, () => Drawer] as const;
});

const everyScreen = {
  ...LoginScreens,
  ...Object.fromEntries(drawers),
  ...CommonScreens,
  ...QOVScreens,
  ...QOXScreens,
  ...AssetScreens,
  ...CRMScreens,
  ...DashboardScreens,
  ...DriverScreens,
  ...EcomScreens,
  ...HRMScreens,
  ...ScanScreens,
  ...TicketScreens,
  ...(isDevelopment ? DevelopmentScreens : undefined),
} as Partial<Record<string, () => ComponentType>>;

/** The screen of a route. */
export const screenOf = (name: string): ComponentType => everyScreen[name]?.() ?? ComingSoon;
