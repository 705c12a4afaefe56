/*
 * Joins the drawers of the sub-apps and the route tables into one lookup from a route's name to a
 * function that gives its screen. `screenOf` calls that function for the name it is asked for, and
 * falls back to `ComingSoon` when there is none.
 */
import dayjs from 'dayjs';
import vi from 'dayjs/locale/vi';
import type { ComponentType } from 'react';

import { EmptyListView } from '@/components/rows/EmptyListView';
import { Screen } from '@/components/screen/Screen';
import { subApps, type SubAppName } from '@/constants/subApps';
import { ComingSoon } from './ComingSoon';
import { routeTables } from './routes';
import { SubAppDrawer } from './SubAppDrawer';

dayjs.locale(vi); // weeks begin on Monday

const subAppNames = Object.keys(subApps) as SubAppName[];
/**
 * Each `Drawer` is made once, here. A new component on every call would make React mount the whole
 * drawer again.
 */
const drawers = subAppNames.map((name) => {
  const Drawer = () => <SubAppDrawer name={name} />;
  return [subApps[name].drawer, () => Drawer] as const;
});

type Load = () => ComponentType<object>;

/** A screen that shows nothing, and can be left, if it is opened without the parameter that it needs. */
function complete(needed: string, load: Load) {
  const Complete = (props: { route: { params?: Record<string, unknown> } }) => {
    const Loaded = load();
    // Only null and undefined count as missing: a parameter of 0 or '' still opens the screen.
    if (props.route.params?.[needed] != null) return <Loaded {...props} />;
    return (
      <Screen>
        <EmptyListView title="Không tìm thấy dữ liệu" isLoading={false} />
      </Screen>
    );
  };
  return () => Complete as ComponentType;
}

/**
 * The tables follow the drawers, so on an equal name the later entry would win. A pair such as
 * `[needed, load]` is wrapped by `complete`, a bare function is taken as it is.
 */
const everyScreen: Partial<Record<string, Load>> = Object.fromEntries([
  ...drawers,
  ...routeTables
    .flatMap((table) => Object.entries(table))
    .map(([name, entry]) => [name, typeof entry === 'function' ? entry : complete(entry[0], entry[1] as Load)]),
]);

/** The screen of a route. */
export const screenOf = (name: string): ComponentType => everyScreen[name]?.() ?? ComingSoon;
