/*
 * Draws a small figure or text on a coloured ground, laid over the top right corner of whatever
 * contains it.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

/** A red figure in the corner of a header's button. */
export const CountBadge = ({ children }: { children: string | number }) => <Text style={styles.badge}>{children}</Text>;

/**
 * The radius is half of lineHeight and minWidth, so one digit stands in a circle and a longer text
 * in a pill.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: 20,
    paddingHorizontal: 4,
    overflow: 'hidden',
    borderRadius: 10,
    fontSize: 11,
    lineHeight: 20,
    fontWeight: '600',
    textAlign: 'center',
    color: ColorPalette.white,
    backgroundColor: ColorPalette.bad,
  },
});
