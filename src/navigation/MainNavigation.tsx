import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StatusBar, StyleSheet, View } from 'react-native';

import { subApps, type SubAppName } from '@/constants/subApps';
import { BrandColors, COLORS } from '@/constants/tokens';
import { routesAfterLogout } from '@/store/logout';
import { linking } from './linking';
import { navigationRef } from './ref';
import { loginScreens, ScreenStack, StackScreen } from './ScreenStack';
import { SubAppDrawer } from './SubAppDrawer';

const theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    background: COLORS.background,
    card: COLORS.card,
    text: COLORS.text,
    title: COLORS.title,
    disable: COLORS.disable,
    borderColor: COLORS.border,
    placeholder: COLORS.placeholder,
  },
};

const names = Object.keys(subApps) as SubAppName[];

export function MainNavigation() {
  const [initialState] = useState(stateAfterLogout);

  return (
    <View style={styles.frame}>
      <StatusBar translucent barStyle="dark-content" />
      <NavigationContainer
        ref={navigationRef}
        linking={linking}
        initialState={initialState}
        theme={theme}
        fallback={<ActivityIndicator style={styles.fallback} size="large" color="blue" />}
        onUnhandledAction={() => {}} // a route that nobody knows leaves everything as it is
      >
        <ScreenStack home="AuthScreen">
          {loginScreens}
          {names.map((name) => (
            <StackScreen key={name} name={subApps[name].drawer}>
              {() => <SubAppDrawer name={name} />}
            </StackScreen>
          ))}
        </ScreenStack>
      </NavigationContainer>
    </View>
  );
}

function stateAfterLogout() {
  const routes = routesAfterLogout()?.map((name) => ({ name }));
  return routes && { routes };
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: BrandColors.background },
  fallback: { flex: 1 },
});
