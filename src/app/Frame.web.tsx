import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ColorPalette, frameWidth } from '@/constants/tokens';

/** What a browser has, as a rule. It is measured once the first screen is there. */
const metrics = {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
};

/** A wide browser window shows the app as a phone does. */
export const Frame = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={metrics} style={styles.window}>
    <View style={styles.phone}>{children}</View>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({
  window: { backgroundColor: ColorPalette.divider },
  phone: {
    flex: 1,
    width: '100%',
    maxWidth: frameWidth(Infinity),
    alignSelf: 'center',
    overflow: 'hidden', // a closed menu lies beside the screen
    backgroundColor: ColorPalette.trueWhite,
  },
});
