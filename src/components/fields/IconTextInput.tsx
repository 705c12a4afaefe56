/*
 * Puts FieldBase into the card look, without capitals or corrections, nearly as wide as the
 * screen. The caller's other props come last and win over these defaults, while `style` is merged
 * with the width and margin.
 */
import type { ReactNode } from 'react';

import { deviceWidth, responsiveWidth } from '@/constants/tokens';
import { FieldBase, type FieldProps } from './FieldBase';
import type { FrameProps } from './Frame';

type Props = FieldProps & {
  icon?: ReactNode;
  secure?: boolean;
  edge?: FrameProps['edge'];
};

/** The fields of the logins. */
export function IconTextInput({ icon, style, ...field }: Props) {
  return (
    <FieldBase
      look="card"
      autoCapitalize="none"
      autoCorrect={false}
      leading={icon}
      style={[{ width: deviceWidth() - responsiveWidth(30), marginTop: responsiveWidth(10) }, style]}
      {...field}
    />
  );
}
