/*
 * Draws the design tokens themselves, each beside its name: text styles, spacings, shadows and
 * colours. Most lists come from Object.entries over the token objects, so a token added there
 * appears here without a change. The shadow names and the two textStyle samples are written out by
 * hand.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '@/components/text';
import { BrandColors, ColorPalette, COLORS, FONTS, SpacingsRW, textStyle } from '@/constants/tokens';
import { GlobalStyles } from '@/constants/tokens/GlobalStyles';
import { Section } from './Section';

/**
 * other is a nested table, not a colour, so it would break a swatch that expects one; it is split
 * off and gets its own section.
 */
const { other, ...palette } = ColorPalette;
const tables = { ColorPalette: palette, 'ColorPalette.other': other, BrandColors, COLORS };

/**
 * The quoted keys are printed as labels, so each must be kept in step with the call beside it.
 */
const texts = {
  ...FONTS,
  'textStyle(14, "regular", 400)': textStyle(14, 'regular', 400),
  'textStyle(16, "medium", 600)': textStyle(16, 'medium', 600),
};

/**
 * as const keeps the literal names, which lets GlobalStyles[name] type-check; a plain string[]
 * would not.
 */
const shadows = ['shadow', 'shadow2', 'shadow4', 'shadow8'] as const;

export default function Colours() {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Section title="Chữ">
        {Object.entries(texts).map(([name, style]) => (
          <View key={name}>
            <Text style={styles.name}>{name}</Text>
            <Text style={style}>Đường Nguyễn Thị Minh Khai, phường Đa Kao</Text>
          </View>
        ))}
      </Section>

      <Section title="Khoảng cách">
        {Object.entries(SpacingsRW).map(([name, size]) => (
          <View key={name} style={styles.entry}>
            <Text style={styles.size}>{name}</Text>
            <View style={[styles.bar, { width: size }]} />
          </View>
        ))}
      </Section>

      <Section title="Đổ bóng">
        <View style={styles.shadows}>
          {shadows.map((name) => (
            <View key={name} style={[styles.raised, GlobalStyles[name]]}>
              <Text style={styles.name}>{name}</Text>
            </View>
          ))}
        </View>
      </Section>

      {Object.entries(tables).map(([table, colours]) => (
        <Section key={table} title={table}>
          {Object.entries(colours).map(([name, colour]) => (
            <View key={name} style={styles.entry}>
              <View style={[styles.colour, { backgroundColor: colour }]} />
              <Text style={styles.colourName}>{name}</Text>
              <Text style={styles.name}>{colour}</Text>
            </View>
          ))}
        </Section>
      ))}
    </ScrollView>
  );
}

/**
 * The border around colour keeps a white swatch visible on the white page. raised needs its
 * background, because Android draws no elevation shadow for a view without one.
 */
const styles = StyleSheet.create({
  page: { padding: 16, gap: 24, backgroundColor: ColorPalette.trueWhite },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { fontSize: 11, color: ColorPalette.secondaryText },
  size: { width: 32, fontSize: 12 },
  bar: { height: 12, backgroundColor: ColorPalette.kavora },
  shadows: { flexDirection: 'row', justifyContent: 'space-between' },
  raised: { padding: 16, borderRadius: 8, backgroundColor: ColorPalette.trueWhite },
  colour: { width: 44, height: 28, borderRadius: 4, borderWidth: 1, borderColor: ColorPalette.gray },
  colourName: { flex: 1, fontSize: 13 },
});
