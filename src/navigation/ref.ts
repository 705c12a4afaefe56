import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  StackActions,
  TabActions,
  type NavigationState,
} from '@react-navigation/native';

import { subApps, type SubApp } from '@/constants/subApps';
import type { Routes } from './params';

/** The navigation container, from its first drawing on. Everything below does nothing before that. */
export const navigationRef = createNavigationContainerRef<Routes>();

/** Another one stands for each screen that is opened, also of one route. */
export const screenInFront = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

type Open = <Name extends keyof Routes>(
  ...args: undefined extends Routes[Name] ? [name: Name, params?: Routes[Name]] : [name: Name, params: Routes[Name]]
) => void;

const dispatch = (action: Parameters<typeof navigationRef.dispatch>[0]) => {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
};

/** For a `dispatch` that finds nothing to change. */
const stay = (state: NavigationState) => CommonActions.reset(state);

/** Runs when the app has started: by then a stored session has opened its sub-app. */
export function onceStarted(open: () => void) {
  if (navigationRef.isReady()) return void setTimeout(open);
  const stop = navigationRef.addListener('ready', () => {
    stop();
    setTimeout(open);
  });
}

/** Opens a route. One that is already in the stack comes forward, with the new parameters. */
export const navigate: Open = (...[name, params]) => dispatch(CommonActions.navigate(name, params, { pop: true }));

/** Opens a route for a call from outside: what its user is doing stays open beneath. */
export const openAbove: Open = (...[name, params]) => dispatch(CommonActions.navigate(name, params));

/** Puts a route in the place of the one in front. */
export const replace: Open = (...[name, params]) => dispatch(StackActions.replace(name, params));

const loginOf = new Map(Object.values<SubApp>(subApps).map(({ drawer, login }) => [drawer as string, login]));

/** Returns to a sub-app beneath. One above it that waits for its login, perhaps with a form, changes places with it. */
export function returnTo(state: NavigationState, place: number, above: NavigationState['routes']) {
  const waits = above.some(({ name }, at) => loginOf.has(name) && above[at + 1]?.name === loginOf.get(name));
  if (!waits) return StackActions.pop(state.routes.length - 1 - place);
  const routes = [...state.routes.slice(0, place), ...above, state.routes[place]!];
  return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as NavigationState);
}

/**
 * Opens a sub-app in the place of its login: `navigation.dispatch(enter(drawer))`. One that is open beneath comes
 * forward, so that none stands in the stack twice.
 */
export const enter = (drawer: keyof Routes) => (state: NavigationState) => {
  const place = state.routes.findIndex(({ name }) => name === drawer);
  return place < 0 ? StackActions.replace(drawer) : returnTo(state, place, state.routes.slice(place + 1, -1));
};

export function navigationGoBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Opens a route and ends the screen in front: Back does not lead to it again. */
export const leaveFor: Open = (...[name, params]) => {
  navigationGoBack();
  dispatch(CommonActions.navigate(name, params, { pop: true }));
};

/** Opens a route, or returns to it, and ends the screens of a finished task wherever they stand. */
export const finishFor = <Name extends keyof Routes>(
  finished: readonly (keyof Routes)[],
  name: Name,
  params?: Routes[Name],
) =>
  dispatch((state) => {
    const kept = state.routes.filter((route) => !finished.includes(route.name as keyof Routes));
    const place = kept.findIndex((route) => route.name === name);
    const routes =
      place < 0 ? [...kept, { name, params }] : [...kept.slice(0, place), { ...kept[place], name, params }];
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as NavigationState);
  });

/** Ends a route that has done its work, in front or beneath, if it still stands there for the same record. */
export const endRoute = <Name extends keyof Routes>(name: Name, isMeant: (params: Routes[Name]) => boolean) =>
  dispatch((state) => {
    const routes = state.routes.filter((route) => route.name !== name || !isMeant(route.params as Routes[Name]));
    if (routes.length === state.routes.length) return stay(state);
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as NavigationState);
  });

/** Back to the first screen of the sub-app. */
export const popToTop = () => dispatch(StackActions.popToTop());

/** What a house in a header does: back to the first screen of the sub-app, and to its first tab. */
export function goHome() {
  popToTop();
  dispatch((state) => (state.type === 'tab' ? TabActions.jumpTo(state.routeNames[0]!) : stay(state)));
}

/** The menu of the sub-app in front. */
export const openDrawer = () => dispatch(DrawerActions.openDrawer());

/** Opens a route from that menu, which closes first: done at once, the two would leave a browser without its way back. */
export const navigateFromMenu = (name: keyof Routes) => {
  dispatch(DrawerActions.closeDrawer());
  setTimeout(() => dispatch(CommonActions.navigate(name, {}, { pop: true })));
};

/** Leaves nothing but this route, which then stands there twice. */
export const reset = (name: keyof Routes) => resetTo(name, name);

/** Leaves nothing but these two routes, the second one in front. */
export const resetTo = (beneath: keyof Routes, name: keyof Routes) =>
  dispatch(CommonActions.reset({ index: 1, routes: [{ name: beneath }, { name, params: {} }] }));
