import { StackActions, type InitialState } from '@react-navigation/native';

import { isDevelopment, routeToOpen } from '@/constants/development';
import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';
import { routesAfterLogout } from '@/store/logout';
import { parseObject } from '@/utils/json';
import { navigationGoBack, navigationRef } from './ref';

// For a browser's console, and for the measures: `screens.open('FindBill', { barcodes: 'KV1' })`, `screens.back()`.
if (isDevelopment) {
  const open = (name: string, params?: object) => navigationRef.dispatch(StackActions.push(name, params));
  Object.assign(globalThis, { screens: { open, back: navigationGoBack } });
}

/** A route above the home of a sub-app, as if the user had gone there. A login stands alone. */
export function stateAt(subApp: SubAppName, name?: string | null, params?: object): InitialState {
  const isEntrance = Object.values<SubApp>(subApps).some(({ login, drawer }) => name === login || name === drawer);
  if (name && isEntrance) return { routes: [{ name, params }] };

  const { drawer, stack, home } = subApps[subApp];
  const routes = !name || name === home ? [{ name: home, params }] : [{ name: home }, { name, params }];
  return { routes: [{ name: drawer, state: { routes: [{ name: stack, state: { routes } }] } }] };
}

/** Where the app begins if not with the couriers' login: where a logout has left it, or where the address says. */
export function beginning(): InitialState | undefined {
  const routes = routesAfterLogout()?.map((name) => ({ name }));
  if (routes) return { routes };

  const { subApp, name, params } = routeToOpen;
  if (!subApp && !name) return undefined;
  if (name === 'Gallery' && !subApp) return { routes: [{ name, params: parseObject(params) }] }; // needs no login
  return stateAt(subApp && subApp in subApps ? (subApp as SubAppName) : 'QOV', name, parseObject(params));
}
