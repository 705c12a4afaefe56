import type { ReactNode } from 'react';
import { Dimensions, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { ColorPalette, frameWidth } from '@/constants/tokens';

/** A browser is measured only once the first screen is there. */
const metrics = initialWindowMetrics ?? {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
};

/** What surrounds the whole app. A wide browser window shows it as a phone does. */
export const Frame = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics} style={styles.window}>
    <GestureHandlerRootView style={styles.phone}>
      <KeyboardProvider>{children}</KeyboardProvider>
    </GestureHandlerRootView>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({
  window: { backgroundColor: ColorPalette.divider },
  phone: {
    flex: 1,
    width: '100%',
    maxWidth: frameWidth(100_000),
    alignSelf: 'center',
    overflow: 'hidden', // a closed menu lies beside the screen
    backgroundColor: ColorPalette.trueWhite,
  },
});
