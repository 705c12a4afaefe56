import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenNames } from '@/constants/ScreenNames';
import { subApps, type SubApp } from '@/constants/subApps';
import type { Routes } from './params';
import { screenOf } from './screenOf';

const Stack = createNativeStackNavigator<Record<string, undefined>>();

const all: SubApp[] = Object.values(subApps);
const entrances = new Set<string | undefined>(all.flatMap(({ login, drawer }) => [login, drawer]));
const inDrawers = new Set<string>(all.map(({ stack }) => stack));
// Two routes that nobody else refers to by name.
const names = [...Object.values(ScreenNames), 'MainTabEcom', 'Gallery'].filter((name) => !inDrawers.has(name));

/** Forms that another record does not take over: it opens above the one that is being filled in. */
const recordIn: { [Name in keyof Routes]?: (params?: Routes[Name]) => string } = {
  PinkBillIndex: ({ databill } = {}) => databill?.docode || databill?.sobill || '',
};

const draw = (drawn: string[]) =>
  drawn.map((name) => {
    const recordOf = recordIn[name as keyof Routes] as ((params?: object) => string) | undefined;
    return (
      <Stack.Screen
        key={name}
        name={name}
        getComponent={() => screenOf(name)}
        getId={recordOf && (({ params }) => recordOf(params))}
      />
    );
  });

const entranceScreens = draw(names.filter((name) => entrances.has(name)));
const ordinaryScreens = draw(names.filter((name) => !entrances.has(name)));

/**
 * A stack that can show every screen, since screens of one sub-app are opened from others: they open above the one they
 * were called from, and Back leads there again. The logins and the sub-apps themselves stand in the `first` stack alone:
 * a reset to one of them then ends everything else.
 */
export function ScreenStack({ home, first = false }: { home: string; first?: boolean }) {
  return (
    <Stack.Navigator initialRouteName={home} screenOptions={{ headerShown: false }}>
      {first && entranceScreens}
      {ordinaryScreens}
    </Stack.Navigator>
  );
}
