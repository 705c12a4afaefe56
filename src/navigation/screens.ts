/*
 * Merges the route tables of all groups into one list of `{ name, getComponent }`. The names come
 * from `ScreenNames` as well as from the tables, and a name without a screen gets `ComingSoon`.
 * Building the list calls none of the screen functions; that is left to whoever calls
 * `getComponent`.
 */
import type { ComponentType } from 'react';

import { isDevelopment } from '@/constants/development';
import { ComingSoon } from './ComingSoon';
import type { Routes } from './params';
import { AssetScreens } from './routes/Asset';
import { CRMScreens } from './routes/CRM';
import { CommonScreens, DevelopmentScreens } from './routes/Common';
import { DashboardScreens } from './routes/Dashboard';
import { DriverScreens } from './routes/Driver';
import { EcomScreens } from './routes/Ecom';
import { HRMScreens } from './routes/HRM';
import { QOVScreens } from './routes/QOV';
import { QOXScreens } from './routes/QOX';
import { ScanScreens } from './routes/Scan';
import { TicketScreens } from './routes/Ticket';
import { ScreenNames } from '@/constants/ScreenNames';

/** The screens of some routes, each behind a function: its code runs when it is first opened. */
export type Screens = { [Name in keyof Routes]?: () => ComponentType<{ route: { params: Routes[Name] } }> };

/**
 * A later table replaces an earlier entry of the same name without warning. Spreading undefined
 * adds nothing, which leaves the development table out elsewhere. The cast gives up the params
 * types so that the list can look entries up by plain string.
 */
const built = {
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
} as Record<string, () => ComponentType>;

/** Every route's screen. */
const names = new Set([...Object.values(ScreenNames), ...Object.keys(built)]);
/**
 * With A and B in `ScreenNames` and B and C in the tables, the list is A, B, C: B appears once,
 * and A shows `ComingSoon`.
 */
export const screens = [...names].map((name) => ({ name, getComponent: built[name] ?? (() => ComingSoon) }));
