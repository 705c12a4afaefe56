import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Text as SvgText } from 'react-native-svg';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette, deviceWidth } from '@/constants/tokens';
import { face } from '@/platform/fonts';

export type Slice = {
  name: string;
  value: number;
  color: string;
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
  selected?: string;
  onSelect?: (name: string) => void;
};

/** Of the screen's. */
const widths = { small: 0.4, large: 0.48, above: 0.56 };

export function DonutWithLegend({ slices, total, unit, look = 'small', selected, onSelect }: Props) {
  const size = deviceWidth() * widths[look];
  const isAbove = look === 'above';

  return (
    <View style={isAbove ? styles.column : styles.row}>
      <View style={[styles.donut, { width: size, height: size }]}>
        <Donut size={size} slices={slices.filter(({ value }) => value > 0)} />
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

/** Without slices it is a grey ring. */
function Donut({ size, slices }: { size: number; slices: Slice[] }) {
  const thickness = size * 0.22;
  const radius = (size - thickness) / 2;
  const around = 2 * Math.PI * radius;
  const sum = slices.reduce((total, { value }) => total + value, 0) || 1;

  return (
    <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
      {slices.length === 0 && (
        <Circle cx={size / 2} cy={size / 2} r={radius} fill="none" stroke="#e0e0e0" strokeWidth={thickness} />
      )}
      {slices.map(({ value, color, text }, index) => {
        const share = value / sum;
        const start = slices.slice(0, index).reduce((total, before) => total + before.value, 0) / sum;
        const middle = 2 * Math.PI * (start + share / 2);
        return [
          <Circle
            key={index}
            cx={size / 2}
            cy={size / 2}
            r={radius}
            fill="none"
            stroke={color}
            strokeWidth={thickness}
            strokeDasharray={[share * around, around]}
            transform={`rotate(${360 * start - 90} ${size / 2} ${size / 2})`}
          />,
          <SvgText
            key={`${index} text`}
            x={size / 2 + radius * Math.sin(middle)}
            y={size / 2 - radius * Math.cos(middle) + 4}
            fill={ColorPalette.white}
            fontFamily={face}
            fontSize={12}
            textAnchor="middle"
          >
            {text}
          </SvgText>,
        ];
      })}
    </Svg>
  );
}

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
