/*
 * Wraps an icon in a small white pressable box. The caller's `style` comes last, so it can replace
 * the padding, radius or background.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase, type PressProps } from '@/components/buttons/PressBase';
import { BrandColors } from '@/constants/tokens';

type Props = Pick<PressProps, 'onPress' | 'style'> & {
  label: string;
  icon?: ReactNode;
};

/** A small box with an icon. */
export function IconButtonCustom({ icon, style, ...press }: Props) {
  // The touch area reaches 11 beyond each edge: a box 22 wide can be pressed across 44.
  return (
    <PressBase {...press} hitSlop={11} style={[styles.box, style]}>
      {icon}
    </PressBase>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', padding: 8, borderRadius: 9, backgroundColor: BrandColors.white },
});
