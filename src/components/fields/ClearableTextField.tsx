import type { ReactNode } from 'react';

import { IconClearInput } from '@/components/icons/IconClearInput';
import { deviceWidth } from '@/constants/tokens';
import { useDarkTheme } from '@/store';
import { FieldBase, type FieldProps } from './FieldBase';

type Props = FieldProps & {
  clearable?: boolean;
  icon?: ReactNode;
  iconRight?: ReactNode;
};

/** As wide as half the screen: two of them stand side by side, unless `style` says otherwise. */
export function ClearableTextField({ clearable, icon, iconRight, style, ...field }: Props) {
  return (
    <FieldBase
      look={useDarkTheme() ? 'borderedDark' : 'bordered'}
      clearMark={clearable && <IconClearInput />}
      leading={icon}
      trailing={iconRight}
      style={[{ width: deviceWidth() / 2 - 15 }, style]}
      {...field}
    />
  );
}
