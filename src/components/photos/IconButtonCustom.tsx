import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase, type PressProps } from '@/components/buttons/PressBase';
import { BrandColors } from '@/constants/tokens';

type Props = Pick<PressProps, 'onPress'> & {
  label: string;
  icon?: ReactNode;
  containerStyle?: PressProps['style'];
};

/** A small box with an icon. */
export function IconButtonCustom({ icon, containerStyle, ...press }: Props) {
  return (
    <PressBase {...press} hitSlop={11} style={[styles.box, containerStyle]}>
      {icon}
    </PressBase>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', padding: 8, borderRadius: 9, backgroundColor: BrandColors.white },
});
