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

type Load<Name extends keyof Routes> = () => ComponentType<ScreenProps<Name>>;

type Needed<Params> = { [Key in keyof Params]-?: undefined extends Params[Key] ? never : Key }[keyof Params];

/**
 * The screens of some routes, each behind a function: its code runs when it is first opened. One that can show nothing
 * without its parameters names one that tells whether they are there: the menu of a service opens routes without any.
 */
export type Screens = {
  [Name in keyof Routes]?: undefined extends Routes[Name]
    ? Load<Name>
    : readonly [needed: Needed<Routes[Name]>, load: Load<Name>];
};
