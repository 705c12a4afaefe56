import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

import { subApps, type SubApp } from '@/constants/subApps';
import { screens } from './screens';

const Stack = createNativeStackNavigator<Record<string, undefined>>();

export const StackScreen = Stack.Screen;

const all: SubApp[] = Object.values(subApps);
const logins = new Set<string | undefined>(all.map(({ login }) => login));
const drawers = new Set<string>(all.flatMap(({ drawer, stack }) => [drawer, stack]));

const draw = (drawn: typeof screens) => drawn.map((screen) => <Stack.Screen key={screen.name} {...screen} />);

export const loginScreens = draw(screens.filter(({ name }) => logins.has(name)));
const ordinaryScreens = draw(screens.filter(({ name }) => !logins.has(name) && !drawers.has(name)));

/**
 * A stack that can show every screen, since screens of one sub-app are opened from others: they open above the one they
 * were called from, and Back leads there again. The logins and the sub-apps themselves are children of the first stack
 * alone: a reset to one of them then ends everything else.
 */
export function ScreenStack({ home, children }: { home: string; children?: ReactNode }) {
  return (
    <Stack.Navigator initialRouteName={home} screenOptions={{ headerShown: false }}>
      {children}
      {ordinaryScreens}
    </Stack.Navigator>
  );
}
