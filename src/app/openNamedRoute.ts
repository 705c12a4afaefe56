/*
 * Navigates to the route named in routeToOpen once navigation has started, and does nothing
 * without a name.
 */
import { CommonActions } from '@react-navigation/native';

import { routeToOpen } from '@/constants/development';
import { navigationRef, onceStarted } from '@/navigation/ref';
import { parseObject } from '@/utils/json';

/** Opens the route that the address names. */
export function openNamedRoute() {
  const { name, params } = routeToOpen;
  if (name) onceStarted(() => navigationRef.dispatch(CommonActions.navigate(name, parseObject(params))));
}
