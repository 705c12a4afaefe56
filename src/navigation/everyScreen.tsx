import dayjs from 'dayjs';
import vi from 'dayjs/locale/vi';
import type { ComponentType } from 'react';

import { subApps, type SubAppName } from '@/constants/subApps';
import { ComingSoon } from './ComingSoon';
import { routeTables } from './routes';
import { SubAppDrawer } from './SubAppDrawer';

dayjs.locale(vi); // weeks begin on Monday

const subAppNames = Object.keys(subApps) as SubAppName[];
const drawers = subAppNames.map((name) => {
  const Drawer = () => <SubAppDrawer name={name} />;
  return [subApps[name].drawer, () => Drawer] as const;
});

const everyScreen: Partial<Record<string, () => ComponentType>> = Object.assign(
  Object.fromEntries(drawers),
  ...routeTables,
);

/** The screen of a route. */
export const screenOf = (name: string): ComponentType => everyScreen[name]?.() ?? ComingSoon;
