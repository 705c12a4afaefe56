/*
 * Mounts the root navigation container with its theme, linking and status bar, and inside it the
 * outermost stack. That stack begins at AuthScreen unless the initial state names other routes.
 */
import { DefaultTheme, NavigationContainer, type InitialState } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StatusBar, StyleSheet, View } from 'react-native';

import { BrandColors, COLORS } from '@/constants/tokens';
import { beginning } from './beginning';
import { linking } from './linking';
import { navigationRef } from './ref';
import { ScreenStack } from './ScreenStack';

/**
 * The defaults are spread first, so colours that are not named here keep their default values.
 */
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

export function MainNavigation({ start }: { start?: InitialState }) {
  // The initialiser runs for the first render, so later renders neither call beginning again nor
  // take up a changed start. A given start wins; beginning is called only when it is null or
  // undefined.
  const [initialState] = useState(() => start ?? beginning());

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
        <ScreenStack first home="AuthScreen" />
      </NavigationContainer>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: BrandColors.background },
  fallback: { flex: 1 },
});
