import type { StyleProp, ViewStyle } from 'react-native';

import { Text } from '@/components/text';
import { COLORS, FONTS, SIZES } from '@/constants/tokens';
import { PressBase } from './PressBase';

type Props = {
  title: string;
  onPress?: () => void;
  color?: string;
  textColor?: string;
  radius?: number;
  style?: StyleProp<ViewStyle>;
};

/** A solid button. Its own look wins over `style`. */
export function ButtonV1({
  title,
  onPress,
  color = COLORS.primary,
  textColor = COLORS.white,
  radius = SIZES.radius,
  style,
}: Props) {
  const look: ViewStyle = {
    alignItems: 'center',
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: radius,
    backgroundColor: color,
  };
  return (
    <PressBase style={[style, look]} onPress={onPress}>
      <Text style={[FONTS.h6, { color: textColor }]}>{title}</Text>
    </PressBase>
  );
}
