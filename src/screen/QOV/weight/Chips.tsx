import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { ColorPalette, responsiveWidth, textStyle } from '@/constants/tokens';
import { useDarkTheme } from '@/store';

/** Sums that matter, one beside the other as long as there is room. */
export function Chips({ texts }: { texts: string[] }) {
  const isDark = useDarkTheme();
  return (
    <View style={[styles.chips, isDark && styles.dark]}>
      {texts.map((text) => (
        <Text key={text} style={styles.chip}>
          {text}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 6,
    paddingVertical: 6,
    backgroundColor: ColorPalette.background,
  },
  dark: { backgroundColor: ColorPalette.darkmode },
  chip: {
    ...textStyle(13, 'regular', 500, ColorPalette.primary2),
    overflow: 'hidden',
    paddingVertical: 5,
    paddingHorizontal: responsiveWidth(10),
    borderRadius: 14,
    backgroundColor: ColorPalette.primaryBackground,
  },
});
