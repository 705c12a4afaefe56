import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ColorPalette, frameWidth } from '@/constants/tokens';

/** A wide browser window shows the app as a phone does. */
export const Frame = ({ children }: { children: ReactNode }) => (
  <View style={styles.window}>
    <View style={styles.phone}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: ColorPalette.divider },
  phone: {
    flex: 1,
    width: '100%',
    maxWidth: frameWidth(Infinity),
    alignSelf: 'center',
    overflow: 'hidden', // a closed menu lies beside the screen
    backgroundColor: ColorPalette.trueWhite,
  },
});
