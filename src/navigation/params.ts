import type { ComponentType } from 'react';

import type { RouteName } from '@/constants/ScreenNames';

/** What routes take. Each table in `routes/` adds its own. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface RouteParams {}

/** Every route and what it takes. One that names no parameters takes none. */
export type Routes = {
  [Name in RouteName | keyof RouteParams]: Name extends keyof RouteParams ? RouteParams[Name] : object | undefined;
};

/** `({ route }: ScreenProps<'DetailTrip'>) => ...`; a route that may be opened without parameters has none then. */
export type ScreenProps<Name extends keyof Routes> = { route: { params: Routes[Name] } };

/** The screens of some routes, each behind a function: its code runs when it is first opened. */
export type Screens = { [Name in keyof Routes]?: () => ComponentType<ScreenProps<Name>> };
