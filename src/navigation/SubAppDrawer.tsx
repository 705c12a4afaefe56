import { createDrawerNavigator } from '@react-navigation/drawer';
import { getFocusedRouteNameFromRoute, StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { ROZER_MENU } from '@/constants/storageKeys';
import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';
import { frameWidth, responsiveWidth } from '@/constants/tokens';
import { MenuLock } from '@/features/session/menuLock';
import { storage, useStoredObject } from '@/platform/keyValue';
import { showErrorMessage } from '@/utils/messages';
import { menus } from './menus';
import { onceStarted } from './ref';
import { ScreenStack } from './ScreenStack';

const Drawer = createDrawerNavigator<Record<string, undefined>>();

/** A sub-app: its menu, and a stack of screens that begins with its home. Without a session its login takes its place. */
export function SubAppDrawer({ name }: { name: SubAppName }) {
  const { stack, home, login, record, signedOutText }: SubApp = subApps[name];
  const { width } = useWindowDimensions();
  const navigation = useNavigation();
  const [user] = useStoredObject(record);
  const [isLocked, setIsLocked] = useState(false);
  const missing = user ? undefined : login;

  // Asked only on coming to the front: whoever logs out there needs no explanation, nor who comes back from the login
  // that a logout has put above.
  const [isEntered] = useState(navigation.isFocused);
  useFocusEffect(
    useCallback(() => {
      if (isEntered && signedOutText && !storage.getString(record)) onceStarted(() => showErrorMessage(signedOutText));
    }, [isEntered, record, signedOutText]),
  );

  useFocusEffect(
    useCallback(() => {
      if (!missing) return;
      if (name === 'QOV') storage.delete(ROZER_MENU); // the home of a courier who is gone
      navigation.dispatch(StackActions.replace(missing));
    }, [navigation, name, missing]),
  );

  if (missing) return null;

  const Menu = menus[name];

  return (
    <Drawer.Navigator
      drawerContent={() => <Menu />}
      screenOptions={{
        headerShown: false,
        overlayAccessibilityLabel: 'Đóng menu',
        drawerStyle: { width: frameWidth(width) - responsiveWidth(48) },
      }}
    >
      <Drawer.Screen
        name={stack}
        // On every other screen a swipe from the edge means "back".
        options={({ route }) => ({ swipeEnabled: !isLocked && (getFocusedRouteNameFromRoute(route) ?? home) === home })}
      >
        {() => (
          <MenuLock value={setIsLocked}>
            <ScreenStack home={home} />
          </MenuLock>
        )}
      </Drawer.Screen>
    </Drawer.Navigator>
  );
}
