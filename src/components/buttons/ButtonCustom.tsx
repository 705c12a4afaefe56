import type { ReactElement } from 'react';
import { Image, StyleSheet, View, type ImageSourcePropType, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, GlobalStyles, responsiveHeight, responsiveWidth, textStyle } from '@/constants/tokens';
import { PressBase, type PressProps } from './PressBase';

export type ButtonType = 'primary' | 'secondary' | 'ghost' | 'textAction' | 'others';
export type ButtonSize = 'small' | 'medium' | 'large';

type Icon =
  | { iconType?: ''; icon?: undefined }
  | { iconType: 'image'; icon: ImageSourcePropType }
  | { iconType: 'svg'; icon: ReactElement };

type Props = Icon &
  Pick<PressProps, 'onPress' | 'disabled'> & {
    text?: string;
    /** Names a button that has no text. */
    label?: string;
    type?: ButtonType;
    size?: ButtonSize;
    primaryColor?: string;
    tintColor?: string;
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
  label = text,
  type = 'primary',
  size = 'medium',
  icon,
  iconType,
  primaryColor = primary,
  tintColor = primary,
  disabled,
  containerStyle,
  textStyleCustom,
  onPress,
}: Props) {
  const look = looks(primaryColor)[type];

  return (
    <PressBase
      wait={100}
      label={label}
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
      {!!iconType && (
        <View style={[styles.icon, !!text && styles.iconBesideText]}>
          {iconType === 'image' ? (
            <Image source={icon} resizeMode="contain" tintColor={tintColor} style={GlobalStyles.img} />
          ) : (
            icon
          )}
        </View>
      )}
      {!!text && <Text style={[styles.text, { color: disabled ? white : look.text }, textStyleCustom]}>{text}</Text>}
    </PressBase>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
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
  icon: { width: responsiveWidth(24), height: responsiveWidth(24) },
  iconBesideText: { marginRight: 4 },
  text: { ...textStyle(17, 'semibold', 600), flexShrink: 1, textAlign: 'center' },
});
