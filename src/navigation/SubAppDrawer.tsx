import { createDrawerNavigator } from '@react-navigation/drawer';
import { useWindowDimensions } from 'react-native';

import { subApps, type SubAppName } from '@/constants/subApps';
import { frameWidth, responsiveWidth } from '@/constants/tokens';
import { menus } from './menus';
import { ScreenStack } from './ScreenStack';

const Drawer = createDrawerNavigator<Record<string, undefined>>();

/** A sub-app: its menu, and a stack of screens that begins with its home. */
export function SubAppDrawer({ name }: { name: SubAppName }) {
  const { stack, home } = subApps[name];
  const { width } = useWindowDimensions();
  const Menu = menus[name];

  return (
    <Drawer.Navigator
      drawerContent={() => <Menu />}
      screenOptions={{ headerShown: false, drawerStyle: { width: frameWidth(width) - responsiveWidth(48) } }}
    >
      <Drawer.Screen name={stack}>{() => <ScreenStack home={home} />}</Drawer.Screen>
    </Drawer.Navigator>
  );
}
