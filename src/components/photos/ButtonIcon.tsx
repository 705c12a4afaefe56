/*
 * Draws a pressable tile, 44 high, around an optional Feather icon. The tile's own styles come
 * after the caller's `style`, so a height, alignment, radius or background given there has no
 * effect; the background is set through `color`, while width and margins remain the caller's.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase, type PressProps } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { COLORS, SIZES } from '@/constants/tokens';

type Props = Pick<PressProps, 'style' | 'onPress'> & {
  label: string;
  iconname?: ComponentProps<typeof Feather>['name'];
  color?: string;
};

/** A coloured tile with an icon. */
export function ButtonIcon({ iconname, color = COLORS.primary, style, ...press }: Props) {
  return (
    <PressBase {...press} style={[style, styles.tile, { backgroundColor: color }]}>
      {iconname && <Feather name={iconname} size={20} color={COLORS.white} />}
    </PressBase>
  );
}

const styles = StyleSheet.create({
  tile: { height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: SIZES.radius },
});
