import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';

import { BrandColors, responsiveWidth } from '@/constants/tokens';
import { PressBase, type PressProps } from './PressBase';

type Props = Pick<PressProps, 'onPress' | 'disabled'> & {
  isChecked?: boolean;
  label: string;
  wrapperStyle?: PressProps['style'];
};

const size = responsiveWidth(23);

/** A box alone. Only an explicit false leaves it empty. */
export function CustomCheckbox({ isChecked, wrapperStyle, ...press }: Props) {
  const checked = isChecked !== false;
  return (
    <PressBase {...press} role="checkbox" checked={checked} hitSlop={11} style={[{ width: size }, wrapperStyle]}>
      <CheckMark checked={checked} size={size} />
    </PressBase>
  );
}

export const CheckMark = ({ checked = false, size = 20 }) => (
  <MaterialCommunityIcons
    name={checked ? 'checkbox-marked' : 'checkbox-blank-outline'}
    size={size}
    color={BrandColors.qox}
  />
);
