import type { InitialState } from '@react-navigation/native';

import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';

/** A route above the home of a sub-app, as if the user had gone there. A login stands alone. */
export function stateAt(subApp: SubAppName, name?: string | null, params?: object): InitialState {
  const isEntrance = Object.values<SubApp>(subApps).some(({ login, drawer }) => name === login || name === drawer);
  if (name && isEntrance) return { routes: [{ name, params }] };

  const { drawer, stack, home } = subApps[subApp];
  const routes = !name || name === home ? [{ name: home, params }] : [{ name: home }, { name, params }];
  return { routes: [{ name: drawer, state: { routes: [{ name: stack, state: { routes } }] } }] };
}
