import { createDrawerNavigator } from '@react-navigation/drawer';
import { getFocusedRouteNameFromRoute, StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { queries } from '@/components/data/queries';
import { ROZER_MENU } from '@/constants/storageKeys';
import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';
import { frameWidth, responsiveWidth } from '@/constants/tokens';
import { MenuLock } from '@/features/session/menuLock';
import { storage, useStored } from '@/platform/keyValue';
import { userOf } from '@/platform/outbox/entries';
import { sayThatSessionIsOver } from '@/utils/messages';
import { menus } from './menus';
import { Paused } from './Paused';
import { onceStarted } from './ref';
import { ScreenStack } from './ScreenStack';

const Drawer = createDrawerNavigator<Record<string, undefined>>();

/**
 * A sub-app: its menu, and a stack of screens that begins with its home. Without a session its login comes first. What is
 * open waits beneath it when the service has ended the session, for the same user alone.
 */
export function SubAppDrawer({ name }: { name: SubAppName }) {
  const { width } = useWindowDimensions();
  const [isLocked, setIsLocked] = useState(false);
  const access = useAccess(name);
  if (access === 'none') return null;

  const { stack, home } = subApps[name];
  const Menu = menus[name];

  return (
    <Paused isPaused={access === 'later'}>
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
          options={({ route }) => ({
            swipeEnabled: !isLocked && (getFocusedRouteNameFromRoute(route) ?? home) === home,
          })}
        >
          {() => (
            <MenuLock value={setIsLocked}>
              <ScreenStack home={home} />
            </MenuLock>
          )}
        </Drawer.Screen>
      </Drawer.Navigator>
    </Paused>
  );
}

/** Whether the sub-app's screens may be seen. While they may not, its login takes the front, or it begins anew. */
function useAccess(name: SubAppName) {
  const { drawer, login, expiry }: SubApp = subApps[name];
  const navigation = useNavigation();
  const user = useStored(() => userOf(name));
  const [first, setFirst] = useState(user); // whose screens are open
  if (first === undefined && user !== undefined) setFirst(user);
  const isOpen = first !== undefined;
  const missing = user === undefined ? login : undefined;
  const isAnothers = !!login && isOpen && !missing && user !== first;

  // Who comes back from the login that a logout has put above needs no explanation.
  const [isEntered] = useState(navigation.isFocused);
  const hasAsked = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (isAnothers) {
        queries.removeQueries({ type: 'inactive' }); // the answers to the last user
        navigation.dispatch(StackActions.replace(drawer));
      }
      if (!missing) return void (hasAsked.current = false);
      if (name === 'QOV') storage.delete(ROZER_MENU); // the home of a courier who is gone

      // Who comes back from the login as nobody has given up what was open.
      const waits = isOpen && !hasAsked.current;
      hasAsked.current = true;
      if (expiry && (waits || (isEntered && !isOpen))) onceStarted(sayThatSessionIsOver);
      navigation.dispatch(waits ? StackActions.push(missing) : StackActions.replace(missing));
    }, [navigation, name, drawer, expiry, missing, isOpen, isAnothers, isEntered]),
  );

  if (isAnothers || (missing && !isOpen)) return 'none';
  return missing ? 'later' : 'now';
}
