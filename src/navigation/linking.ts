import {
  CommonActions,
  findFocusedRoute,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';

import type { Routes } from './params';
import { navigationRef } from './ref';

/** The links that open the app. Any other opens nothing. */
export const linking: LinkingOptions<Routes> = {
  prefixes: ['apporvi://app'],
  config: {
    initialRouteName: 'DrawerEcomNavigation',
    screens: { DrawerEcomNavigation: 'ecom', ProductEcom: 'productecom/:value' },
  },

  /** A link that comes while the app runs: Back leads through the shop to what the user was doing. */
  getActionFromState(state) {
    const root = navigationRef.getRootState();
    const routes = [...(root?.routes ?? []), ...state.routes] as PartialState<NavigationState>['routes'];
    return { ...CommonActions.reset({ routes, index: routes.length - 1 }), target: root?.key };
  },

  /** A browser shows the screen's name alone: what it was opened with may be personal. */
  getPathFromState: (state) => `/${findFocusedRoute(state)?.name ?? ''}`,
};
