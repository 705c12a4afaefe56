import type { ImageStyle, StyleProp } from 'react-native';

import { Picture } from '@/components/Picture';
import { responsiveWidth } from '@/constants/tokens';

type Props = { isChecked?: boolean; wrapperStyle?: StyleProp<ImageStyle> };

/** The box in a row that is pressed as a whole. Only an explicit false leaves it empty. */
export const CustomCheckbox = ({ isChecked, wrapperStyle }: Props) => (
  <Picture name={isChecked === false ? 'uncheck' : 'checked'} size={responsiveWidth(23)} style={wrapperStyle} />
);
