import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

/** One part of a page, closed by a line. */
export const Block = ({ title, children }: { title?: string; children?: ReactNode }) => (
  <View style={styles.block}>
    {!!title && <Heading>{title}</Heading>}
    {children}
  </View>
);

/**
 * Takes a plain string only, and carries the heading role so that screen readers announce it as
 * one.
 */
export const Heading = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.title}>
    {children}
  </Text>
);

/** A text, or in grey what is said without one. */
export const Paragraph = ({ text, missing }: { text?: string; missing?: string }) => (
  <Text style={[styles.text, !text && styles.missing]}>{text || missing}</Text>
);

const styles = StyleSheet.create({
  block: { gap: 6, padding: 15, borderBottomWidth: 1, borderColor: ColorPalette.divider },
  title: textStyle(16, 'semibold', 600, ColorPalette.Neutral_2_1),
  text: textStyle(14, 'regular', 400, ColorPalette.black),
  missing: { color: '#A6A6A6' },
});
