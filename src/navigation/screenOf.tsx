import type { ComponentType } from 'react';

import { ComingSoon } from './ComingSoon';
import { everyScreen } from './everyScreen';
import { LoginScreens } from './routes/Logins';

const screens = () => ({ ...everyScreen, ...LoginScreens }) as typeof everyScreen;

/** The screen of a route. Its code runs when it is first opened. */
export const screenOf = (name: string): ComponentType => screens()[name]?.() ?? ComingSoon;
