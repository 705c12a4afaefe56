import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '@/components/text';
import { COLORS, FONTS, SIZES } from '@/constants/tokens';
import { PressBase } from './PressBase';

type Props = { title: string; onPress?: () => void; color?: string; style?: StyleProp<ViewStyle> };

/** A solid button. Its own look wins over `style`. */
export function ButtonV1({ title, onPress, color = COLORS.primary, style }: Props) {
  return (
    <PressBase style={[style, styles.button, { backgroundColor: color }]} onPress={onPress}>
      <Text style={styles.title}>{title}</Text>
    </PressBase>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', paddingHorizontal: 18, paddingVertical: 12, borderRadius: SIZES.radius },
  title: { ...FONTS.h6, color: COLORS.white },
});
