import { useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { BarChart as Bars } from 'react-native-gifted-charts/dist/BarChart';

import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { numberWithCommasDot } from '@/utils/numbers';

type Series = { name: string; color: string };

/** What stands on the lower axis, such as a day, with a value for each series. None is below 0. */
type Category = { label: string; values: number[] };

type Props = {
  series: Series[];
  categories: Category[];
};

const wide = { barWidth: 24, leastGap: 20 };
/** So that a month shows more than a few of its days at once. */
const narrow = { barWidth: 14, leastGap: 12 };
const withinGroup = 2;
const letterWidth = 8;
/** In a browser the chart leaves the room before its first bar twice. */
const indents = Platform.OS === 'web' ? 2 : 1;

/**
 * Bars in groups under a legend, each with its value. They share the width; when they are many they are narrower and
 * scroll sideways, from the last ones back.
 */
export function BarChart({ series, categories }: Props) {
  const [room, setRoom] = useState(0);
  const scroll = useRef<ScrollView>(null);
  const widthIn = (look: typeof wide) => series.length * (look.barWidth + withinGroup) - withinGroup;
  const look = categories.length * (widthIn(wide) + wide.leastGap) > room ? narrow : wide;
  const { barWidth, leastGap } = look;
  const groupWidth = widthIn(look);
  // A label breaks between its words only.
  const longestWord = Math.max(...categories.flatMap(({ label }) => label.split(/\s/).map((word) => word.length)));
  const step = Math.max(groupWidth + leastGap, longestWord * letterWidth, room / Math.max(1, categories.length));
  const gap = step - groupWidth;

  const bars = categories.flatMap(({ values }) =>
    series.map(({ color }, index) => ({
      value: values[index] ?? 0,
      frontColor: color,
      spacing: index === series.length - 1 ? gap : withinGroup,
      topLabelComponent: () => (
        <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.value, { minWidth: 2 * barWidth }]}>
          {numberWithCommasDot(values[index] ?? 0)}
        </Text>
      ),
    })),
  );
  const inWords = categories.map(
    ({ label, values }) =>
      `${label}: ${series.map(({ name }, n) => `${name} ${numberWithCommasDot(values[n] ?? 0)}`).join(', ')}`,
  );

  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}>
      <View style={styles.legend}>
        {series.map(({ name, color }) => (
          <View key={name} style={styles.entry}>
            <View style={[styles.swatch, { backgroundColor: color }]} />
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
      </View>
      <ScrollView
        ref={scroll}
        horizontal
        tabIndex={0}
        onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: false })}
      >
        <View
          accessible
          role="img"
          aria-label={inWords.join('; ')}
          style={[styles.plot, { width: step * categories.length }]}
        >
          <Bars
            data={bars}
            height={220}
            width={step * categories.length}
            maxValue={1.1 * Math.max(1, ...bars.map(({ value }) => value))} // leaves room for the figure on top
            barWidth={barWidth}
            barBorderTopLeftRadius={3}
            barBorderTopRightRadius={3}
            initialSpacing={gap / 2 / indents}
            endSpacing={0}
            noOfSections={4}
            hideYAxisText
            yAxisLabelWidth={0}
            yAxisThickness={0}
            xAxisLabelsHeight={0}
            xAxisColor={ColorPalette.borderColor}
            rulesColor={ColorPalette.divider}
            disableScroll
            disablePress
          />
          <View style={styles.labels}>
            {categories.map(({ label }, index) => (
              <Text key={index} maxFontSizeMultiplier={1} style={[styles.label, { width: step }]}>
                {label}
              </Text>
            ))}
          </View>
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 16, paddingVertical: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: { width: 12, height: 12, borderRadius: 3 },
  name: { fontSize: 13, color: ColorPalette.secondaryText },
  plot: { overflow: 'hidden' },
  value: { fontSize: 11, textAlign: 'center', color: ColorPalette.black },
  labels: { flexDirection: 'row' },
  label: { fontSize: 12, textAlign: 'center', color: ColorPalette.secondaryText },
});
