import { StyleSheet, View } from 'react-native';

import { IconEmptyBox } from '@/components/icons/IconEmptyBox';
import { Text } from '@/components/text';
import { ColorPalette, responsiveHeight, textStyle } from '@/constants/tokens';
import { useDarkTheme } from '@/store';

type Props = { title?: string; width: number };

export function EmptyState({ title, width }: Props) {
  const dark = useDarkTheme();

  return (
    <View style={[styles.box, { width }]}>
      <IconEmptyBox />
      <Text style={[styles.title, dark && styles.darkTitle]}>{title}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Centred, a box as wide as the phone stands right in a list with room at its sides too.
  box: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: responsiveHeight(20),
  },
  title: { textAlign: 'center', ...textStyle(14, 'medium', 500, ColorPalette.black) },
  darkTitle: { color: ColorPalette.white },
});
