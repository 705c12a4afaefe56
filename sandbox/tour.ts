import type { SubAppName } from '../src/constants/subApps';
import type { Routes } from '../src/navigation/params';
import type { Sandbox } from '.';
import { tour as Asset } from './Asset/tour';
import { tour as BookDriverV2 } from './BookDriverV2/tour';
import { tour as CRM } from './CRM/tour';
import { tour as Dashboard } from './Dashboard/tour';
import { tour as Ecom } from './Ecom/tour';
import { tour as HRM } from './HRM/tour';
import { demoUser, type Who } from './logins/demo';
import { tour as Login } from './logins/tour';
import { tour as QOV } from './QOV/tour';
import { tour as QOX } from './QOX/tour';
import { tour as Scan } from './Scan/tour';
import { tour as Ticket } from './Ticket/tour';

type Row<Params> = {
  /** What the route is opened with, or how to find that in the sandbox's data. */
  params?: Params | ((data: Sandbox['data']) => Params);
  /** Of a tab bar: the tab. */
  tab?: string;
  /** Who looks at it, if not the sub-app's demo user. Nobody is logged in to a login. */
  as?: Who | 'nobody';
  /** Tells several rows of one route apart. */
  label?: string;
};

/** How each screen of a sub-app is shown: one row, or several. */
export type Tour = { [Name in keyof Routes]?: Row<Routes[Name]> | Row<Routes[Name]>[] };

/** Each folder's table, and the sub-app in which its screens open. */
const tables: Record<string, [Tour, SubAppName]> = {
  Login: [Login, 'QOV'],
  Asset: [Asset, 'QOV'],
  BookDriverV2: [BookDriverV2, 'Driver'],
  CRM: [CRM, 'CRM'],
  Dashboard: [Dashboard, 'QOV'],
  Ecom: [Ecom, 'Ecom'],
  HRM: [HRM, 'HRM'],
  QOV: [QOV, 'QOV'],
  QOX: [QOX, 'QOX'],
  Scan: [Scan, 'Scan'],
  Ticket: [Ticket, 'Ticket'],
};

/** Every screen of the app, with what it takes to open it. */
export const tour = Object.entries(tables).flatMap(([folder, [table, subApp]]) =>
  Object.entries(table as Record<string, Row<object> | Row<object>[]>).flatMap(([route, rows]) =>
    [rows].flat().map(({ params, tab, as = demoUser(subApp), label = tab }) => ({
      folder,
      subApp,
      route,
      name: label ? `${route}-${label}` : route,
      as,
      paramsIn: (data: Sandbox['data']): object | undefined =>
        tab ? { screen: tab } : typeof params === 'function' ? params(data) : params,
    })),
  ),
);

export type Stop = (typeof tour)[number];

/** The address that opens a stop in a browser. */
export function addressOf({ subApp, route, paramsIn }: Stop, data: Sandbox['data']) {
  const params = paramsIn(data);
  return `/?${new URLSearchParams({ in: subApp, open: route, ...(params && { params: JSON.stringify(params) }) })}`;
}
