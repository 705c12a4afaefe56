import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { frameWidth } from '@/constants/tokens';

/** A wide browser window shows the app as a phone does. */
export const Frame = ({ children }: { children: ReactNode }) => <View style={styles.phone}>{children}</View>;

const styles = StyleSheet.create({
  phone: { flex: 1, width: '100%', maxWidth: frameWidth(Infinity), alignSelf: 'center' },
});
