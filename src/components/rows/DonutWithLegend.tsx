/*
 * Draws a donut with its total in the hole and a legend of the slices beside or below it. Slices
 * without a positive value are kept from the donut but stay in the legend. The caller holds the
 * selection: presses report a slice's name through `onSelect`, and the name that comes back in
 * `selected` marks the slice.
 */
import { StyleSheet, View } from 'react-native';
import { PieChart } from 'react-native-gifted-charts/dist/PieChart';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette, deviceWidth } from '@/constants/tokens';
import { face } from '@/platform/fonts';

type Slice = {
  /**
   * Also identifies the slice for selection, so it should be unique: of two alike the legend marks
   * both, the donut raises the first.
   */
  name: string;
  value: number;
  color: string;
  /**
   * Written in white on the slice itself, and nothing when left out.
   */
  text?: string;
  /** What the legend prints in place of the value. */
  figure?: number | string;
};

type Props = {
  slices: Slice[];
  /** The large figure in the hole, and what it counts. */
  total: string;
  unit?: string;
  /** The legend stands beside the donut, unless the donut is "above" it. */
  look?: keyof typeof widths;
  /** The selected slice stands out, and a press on another selects that. */
  raises?: boolean;
  selected?: string;
  /**
   * Makes the legend's entries buttons, with or without `raises`; the donut itself answers presses
   * only with `raises`.
   */
  onSelect?: (name: string) => void;
};

/** The donut's width as a part of the screen's. */
const widths = { small: 0.4, large: 0.48, above: 0.56 };

export function DonutWithLegend({ slices, total, unit, look = 'small', raises, selected, onSelect }: Props) {
  // On a screen 400 wide, "small" gives a donut of 160 and "above" one of 224.
  const size = deviceWidth() * widths[look];
  const isAbove = look === 'above';

  return (
    <View style={isAbove ? styles.column : styles.row}>
      <View style={[styles.donut, { width: size, height: size }]}>
        <Donut size={size} slices={slices.filter(({ value }) => value > 0)} {...{ raises, selected, onSelect }} />
        {/* The hole is as large as ever. */}
        <Text maxFontSizeMultiplier={1} style={styles.total}>
          {total}
        </Text>
        {unit && (
          <Text maxFontSizeMultiplier={1} style={styles.unit}>
            {unit}
          </Text>
        )}
      </View>
      <View style={!isAbove && styles.legend}>
        {slices.map(({ name, value, color, figure = value }, index) => (
          <PressBase
            key={index}
            role={onSelect ? 'button' : 'none'}
            onPress={onSelect && (() => onSelect(name))}
            style={[styles.entry, isAbove && !onSelect && styles.line]}
          >
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text style={[styles.name, name === selected && styles.selected]}>
              {name}:{!isAbove && ` ${figure}`}
            </Text>
            {isAbove && <Text style={styles.selected}>{figure}</Text>}
          </PressBase>
        ))}
      </View>
    </View>
  );
}

/**
 * One full ring for when no slice is left to draw. A press on it finds no slice at its index and
 * selects nothing.
 */
const greyRing = [{ value: 1, color: ColorPalette.gray }];

/** The chart sets a text down by its first letter. */
const centred = ({ value, color, text = '' }: Slice) => ({
  value,
  color,
  text,
  shiftTextX: 6 - 3.5 * text.length,
  shiftTextY: 4,
});

type DonutProps = Pick<Props, 'slices' | 'raises' | 'selected' | 'onSelect'> & { size: number };

/**
 * Gets the slices already filtered, so the chart's indexes count in that shorter list, not in the
 * legend's. A selected slice with value 0 isn't in it, which gives -1 and raises none.
 */
function Donut({ size, slices, raises, selected, onSelect }: DonutProps) {
  // A raised slice grows outward by this much, so the radius gives it up beforehand to stay within
  // the box: at size 160 it is 80 - 5 = 75.
  const rise = raises ? 5 : 0;
  return (
    <View style={StyleSheet.absoluteFill}>
      <PieChart
        donut
        data={slices.length > 0 ? slices.map(centred) : greyRing}
        radius={size / 2 - rise}
        innerRadius={size * 0.26}
        sectionAutoFocus={raises}
        extraRadius={rise}
        focusedPieIndex={raises ? slices.findIndex(({ name }) => name === selected) : -1}
        onPress={raises ? (_: unknown, index: number) => slices[index] && onSelect?.(slices[index].name) : undefined}
        showText
        labelsPosition="outward"
        font={face}
        textColor={ColorPalette.white}
        textSize={12}
      />
    </View>
  );
}

/**
 * `line` comes after `entry` where both apply, so legend lines that can't be pressed shrink from
 * 44 to 28 high.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  column: { gap: 8 },
  line: { minHeight: 28 },
  donut: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  total: { fontSize: 20, fontWeight: '700', color: ColorPalette.black },
  unit: { fontSize: 12, color: ColorPalette.secondaryText },
  legend: { flex: 1 },
  entry: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  name: { flex: 1, fontSize: 13, color: ColorPalette.secondaryText },
  selected: { fontWeight: '700', color: ColorPalette.black },
});
