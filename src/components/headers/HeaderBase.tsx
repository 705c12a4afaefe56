import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from '@/components/text';
import { ColorPalette, COLORS, FONTS, GlobalStyleSheet, responsiveHeight, textStyle } from '@/constants/tokens';
import { useDarkTheme } from '@/store';

type Look = { bar: ViewStyle; title: TextStyle; darkBar?: ViewStyle; darkTitle?: TextStyle };

const dark = { backgroundColor: ColorPalette.darkmode };
const blackTitle = textStyle(16, 'medium', 600, ColorPalette.black);

const looks = {
  light: {
    bar: { backgroundColor: ColorPalette.Primary_Color_2_3 },
    title: textStyle(17, 'semibold', 600, ColorPalette.blackText),
    darkBar: dark,
  },
  white: {
    bar: { backgroundColor: ColorPalette.white },
    title: blackTitle,
    darkBar: dark,
    darkTitle: { color: ColorPalette.white },
  },
  yellow: { bar: { backgroundColor: ColorPalette.yellow1 }, title: blackTitle },
  card: { bar: { ...GlobalStyleSheet.shadow, zIndex: 1, backgroundColor: COLORS.card }, title: FONTS.h6 },
} satisfies Record<string, Look>;

type Props = {
  look: keyof typeof looks;
  title?: string;
  /** Stands in place of the title. */
  middle?: ReactNode;
  left?: ReactNode;
  right?: ReactNode;
  /** The title follows the left part, in place of standing between both. */
  isTitleLeft?: boolean;
  /** The height of the title's row. */
  height?: number;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** What stands below the row of the title. */
  children?: ReactNode;
};

/** The bar at the top of a screen. Its colour reaches behind the phone's own status bar. */
export function HeaderBase({ title, middle, left, right, isTitleLeft, style, titleStyle, children, ...props }: Props) {
  const look: Look = looks[props.look];
  const height = props.height ?? responsiveHeight(54);
  const isDark = useDarkTheme();
  const { top } = useSafeAreaInsets();

  return (
    <View style={[look.bar, isDark && look.darkBar, style, { paddingTop: top }]}>
      <View style={[styles.row, { minHeight: height }]}>
        {left}
        {middle ?? (
          <Text
            role="heading"
            numberOfLines={Platform.OS === 'web' ? 2 : 1} // a browser cannot shrink it to fit
            adjustsFontSizeToFit
            style={[styles.title, isTitleLeft && styles.left, look.title, isDark && look.darkTitle, titleStyle]}
          >
            {title}
          </Text>
        )}
        {right}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Icons have room of their own around them.
    paddingHorizontal: 6,
  },
  title: {
    flexShrink: 1,
    paddingHorizontal: 6,
    marginVertical: 4, // as padding, it would show a slice of a third line in a browser
    textAlign: 'center',
    ...(Platform.OS === 'web' && ({ textWrap: 'balance' } as TextStyle)),
  },
  left: { flex: 1, textAlign: 'left' },
});
