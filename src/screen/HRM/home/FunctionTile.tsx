/*
 * Provides a pressable tile and the wrapping grid that holds it. Their sizes depend on each other:
 * the grid sets the gap, and the tile's width leaves room for it.
 */
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/components/rows/Card';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

type Props = { title: string; caption?: string; icon: ComponentType; onPress: () => void };

/**
 * `icon` is renamed because JSX takes a lower-case tag for a built-in element, not for a
 * component.
 */
export const FunctionTile = ({ title, caption, icon: Icon, onPress }: Props) => (
  <Card style={halfWidth} onPress={onPress}>
    <Icon />
    <Text numberOfLines={2} style={styles.title}>
      {title}
    </Text>
    {caption && <Text style={styles.caption}>{caption}</Text>}
  </Card>
);

/** Two tiles to a row. */
export const TileGrid = ({ children }: { children: ReactNode }) => <View style={styles.grid}>{children}</View>;

/**
 * Two tiles ask for 80% and grow to fill the rest, while a third would need 120% and wraps. A
 * basis of 50% would leave no room for the gap of 12. A tile alone in the last row grows to the
 * full width.
 */
export const halfWidth = { flexGrow: 1, flexBasis: '40%', borderRadius: 11 } as const;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  title: textStyle(14, 'regular', 400, ColorPalette.black),
  caption: textStyle(12, 'regular', 400, ColorPalette.secondaryText),
});
