/*
 * Shows a scrolling column of numbers, three rows high, whose middle row is the chosen one. The
 * host owns the value: a scroll or a press reports a number through `onChange`, and the value that
 * comes back moves the list unless it is there already. The `offset` ref keeps the last known
 * scroll position, by which the effect tells the user's own scrolling from a change made
 * elsewhere.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';

type Props = {
  /** "giờ" or "phút". */
  unit: string;
  /**
   * The numbers stay below this: 60 with a step of 15 gives 00, 15, 30 and 45.
   */
  count: number;
  step?: number;
  value: number;
  onChange: (value: number) => void;
};

const height = 44;

/** Numbers that turn under a band: the one in the band is chosen. A press on another brings it there. */
export function TimeWheel({ unit, count, step = 1, value, onChange }: Props) {
  const list = useRef<ScrollView>(null);
  // No position is known yet. As -1 / 44 rounds to row 0, the first effect scrolls unless row 0 is
  // chosen, where the list begins anyway.
  const offset = useRef(-1);
  // A value between two steps falls to the one before: 37 with a step of 15 gives row 2, shown as
  // 30.
  const chosen = Math.floor(value / step);
  const [start] = useState({ x: 0, y: chosen * height }); // browsers need the effect below for it

  useEffect(() => {
    // During a scroll `turn` has stored the position already, so the rows agree and the list is
    // not pulled from under the finger.
    if (Math.round(offset.current / height) === chosen) return;
    offset.current = chosen * height;
    list.current?.scrollTo({ y: offset.current, animated: false });
  }, [chosen]);

  function turn(y: number) {
    offset.current = y;
    const index = Math.round(y / height);
    // A bounce past either end gives a row that does not exist and is ignored, and the chosen row
    // is not reported again. At y = 100 the row is 2, which with a step of 15 reports 30.
    if (index !== chosen && index >= 0 && index * step < count) onChange(index * step);
  }

  return (
    <View role="radiogroup" aria-label={unit} style={styles.wheel}>
      <View style={styles.band} />
      <ScrollView
        ref={list}
        contentOffset={start}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={height}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => turn(nativeEvent.contentOffset.y)}
        style={snaps}
        contentContainerStyle={styles.numbers}
      >
        {Array.from({ length: Math.ceil(count / step) }, (_, index) => (
          <PressBase
            key={index}
            role="radio"
            checked={index === chosen}
            label={`${index * step} ${unit}`}
            style={[styles.number, snapsHere]}
            onPress={() => onChange(index * step)}
          >
            <Text style={[styles.text, index === chosen && styles.chosen]}>
              {String(index * step).padStart(2, '0')}
            </Text>
          </PressBase>
        ))}
      </ScrollView>
    </View>
  );
}

// Browsers know no `snapToInterval`.
const snaps = { scrollSnapType: 'y mandatory' } as ViewStyle;
const snapsHere = { scrollSnapAlign: 'center' } as ViewStyle;

/**
 * The numbers have one row of padding above and below, without which the first and the last could
 * not reach the band.
 */
const styles = StyleSheet.create({
  wheel: { width: 88, height: 3 * height },
  band: {
    ...StyleSheet.absoluteFill,
    top: height,
    bottom: height,
    borderRadius: 10,
    backgroundColor: ColorPalette.primaryBackground,
  },
  numbers: { paddingVertical: height },
  number: { height, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 18, color: ColorPalette.secondaryText },
  chosen: { fontSize: 22, fontWeight: '600', color: ColorPalette.title },
});
