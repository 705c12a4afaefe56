import { ActivityIndicator, StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { Text } from '@/components/text';
import { BrandColors, ColorPalette, deviceWidth, responsiveHeight, responsiveWidth } from '@/constants/tokens';
import { PressBase, type PressProps } from './PressBase';

type Props = Pick<PressProps, 'onPress' | 'style' | 'testID'> & {
  title: string;
  isLoading?: boolean;
  textstyle?: StyleProp<TextStyle>;
};

/** The wide button of forms and sheets. */
export function PrimaryButton({ title, isLoading, textstyle, style, ...press }: Props) {
  const titleStyle = [styles.title, textstyle];

  return (
    <PressBase {...press} busy={isLoading} style={[styles.button, style]}>
      {isLoading && <ActivityIndicator color={StyleSheet.flatten(titleStyle).color} />}
      <Text style={titleStyle}>{title}</Text>
    </PressBase>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
    width: deviceWidth() - 30,
    minHeight: 44,
    marginTop: 18,
    paddingVertical: responsiveHeight(15),
    paddingHorizontal: 8,
    borderRadius: responsiveWidth(10),
    backgroundColor: BrandColors.qox,
    boxShadow: '0 5px 10px rgba(0, 0, 0, 0.2)',
  },
  title: { flexShrink: 1, fontSize: 17, fontWeight: '500', textAlign: 'center', color: ColorPalette.kavora },
});
