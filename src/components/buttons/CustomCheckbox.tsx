import type { ImageStyle, StyleProp } from 'react-native';

import { Picture } from '@/components/Picture';
import { responsiveWidth } from '@/constants/tokens';

type Props = { checked?: boolean; style?: StyleProp<ImageStyle> };

/** The box in a row that is pressed as a whole. Only an explicit false leaves it empty. */
export const CustomCheckbox = ({ checked, style }: Props) => (
  <Picture name={checked === false ? 'uncheck' : 'checked'} size={responsiveWidth(23)} style={style} />
);
