import { StackActions, type InitialState } from '@react-navigation/native';

import { isDevelopment, routeToOpen } from '@/constants/development';
import { subApps, type SubAppName } from '@/constants/subApps';
import { routesAfterLogout } from '@/store/logout';
import { parseObject } from '@/utils/json';
import { navigationGoBack, navigationRef } from './ref';
import { stateAt } from './stateAt';

// For a browser's console, and for the measures: `screens.open('FindBill', { barcodes: 'KV1' })`, `screens.back()`.
if (isDevelopment) {
  const open = (name: string, params?: object) => navigationRef.dispatch(StackActions.push(name, params));
  Object.assign(globalThis, { screens: { open, back: navigationGoBack } });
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
