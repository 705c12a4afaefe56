import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { Text } from '@/components/text';
import { COLORS, FONTS, SIZES } from '@/constants/tokens';
import { PressBase, type PressProps } from './PressBase';

type Props = Pick<PressProps, 'onPress'> & {
  title: string;
  /** One colour in place of the gradient. */
  color?: string;
  textColor?: string;
  btnSm?: boolean;
  btnRounded?: boolean;
  stylebtn?: PressProps['style'];
};

/** The green button of the courier's screens. */
export function CustomButton({ title, color, textColor = COLORS.white, btnSm, btnRounded, stylebtn, onPress }: Props) {
  return (
    <PressBase
      onPress={onPress}
      style={[styles.button, { backgroundColor: color }, stylebtn, btnSm && styles.small, btnRounded && styles.rounded]}
    >
      {!color && (
        <LinearGradient
          colors={[COLORS.primary, '#2ED2A5']}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Text style={[styles.title, { color: textColor }]}>{title}</Text>
    </PressBase>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    padding: 8,
    borderRadius: SIZES.radius,
  },
  small: { height: 'auto', minHeight: 44 },
  rounded: { borderRadius: 30 },
  title: { ...FONTS.h6, ...FONTS.fontMedium, textAlign: 'center' },
});
