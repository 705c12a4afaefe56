import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, responsiveHeight, textStyle } from '@/constants/tokens';
import { GlobalStyles } from '@/constants/tokens/GlobalStyles';
import { PressBase, type PressProps } from './PressBase';

type Props = Pick<PressProps, 'onPress' | 'disabled'> & {
  text?: string;
  type?: keyof ReturnType<typeof looks>;
  size?: 'small' | 'medium' | 'large';
  primaryColor?: string;
  containerStyle?: PressProps['style'];
  textStyleCustom?: StyleProp<TextStyle>;
};

const { white, neutral, grayBackground, primaryBackground, primary } = ColorPalette;

const looks = (accent: string) => ({
  primary: { fill: accent, border: accent, text: white },
  secondary: { fill: white, border: accent, text: accent },
  ghost: { fill: white, border: neutral, text: neutral },
  textAction: { fill: ColorPalette.whiteOpacityx00, border: undefined, text: accent },
  others: { fill: primaryBackground, border: undefined, text: accent },
});

export function ButtonCustom({
  text,
  type = 'primary',
  size = 'medium',
  primaryColor = primary,
  disabled,
  containerStyle,
  textStyleCustom,
  onPress,
}: Props) {
  const look = looks(primaryColor)[type];

  return (
    <PressBase
      wait={100}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.button,
        styles[size],
        { backgroundColor: look.fill },
        !!look.border && [GlobalStyles.shadow, { borderWidth: 1, borderColor: look.border }],
        disabled && styles.disabled,
        containerStyle,
      ]}
    >
      <Text style={[styles.text, { color: disabled ? white : look.text }, textStyleCustom]}>{text}</Text>
    </PressBase>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    minWidth: 44,
    minHeight: 44,
    borderRadius: responsiveHeight(8),
  },
  small: { padding: 6 },
  medium: { paddingVertical: 8, paddingHorizontal: 12 },
  large: { padding: 12 },
  disabled: { backgroundColor: grayBackground, borderColor: grayBackground },
  text: { ...textStyle(17, 'semibold', 600), textAlign: 'center' },
});
