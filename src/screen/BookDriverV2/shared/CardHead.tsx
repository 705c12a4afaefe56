import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

/** The first line of a card: its title, and a badge or a button at the other end. */
export const CardHead = ({ title, children }: { title?: string; children?: ReactNode }) => (
  <View style={styles.head}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  title: { ...textStyle(15, 'semibold', 600, ColorPalette.black), flexShrink: 1 },
});
