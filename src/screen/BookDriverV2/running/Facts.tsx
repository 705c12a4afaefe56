/*
 * Lays out labelled values of a trip side by side, and builds the time entries for a stop. The
 * helpers turn a stop into plain facts, and the component draws any facts given to it, so times,
 * loads and numbers share one look.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TripStop } from '@/api/transport/trips';
import { PressBase } from '@/components/buttons/PressBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { timeColour, timeText } from '../shared/stops';

/**
 * The colour falls back to black, and each note takes a line of its own below the value.
 */
export type Fact = { label: string; value: ReactNode; colour?: string; notes?: string[] };

/** When the vehicle came to a stop or left it, above when it should have. */
export function timeFact(label: string, stop: TripStop | undefined, moment: 'checkin' | 'checkout') {
  // The name of the moment forms both keys: 'checkin' reads checkin_time and checkin_expected.
  // Without a stop both are undefined.
  const [actual, planned] = [stop?.[`${moment}_time`], stop?.[`${moment}_expected`]];
  // The actual time is the value and the planned one its only note. Both go into the colour, so it
  // can depend on how they compare.
  return { label, value: timeText(actual), colour: timeColour(actual, planned), notes: [timeText(planned)] };
}

export const stopTimes = (stop: TripStop) => [
  timeFact('Giờ vào', stop, 'checkin'),
  timeFact('Giờ ra', stop, 'checkout'),
];

/** Two facts side by side. With `onPress` they can be edited. */
export function Facts({ facts, onPress }: { facts: Fact[]; onPress?: () => void }) {
  // The label is also the React key, so two facts in one row must not share a label.
  const cells = facts.map(({ label, value, colour = ColorPalette.black, notes }) => (
    <View key={label} style={styles.cell}>
      <Text style={styles.label}>{label}</Text>
      <Text style={[styles.value, { color: colour }]}>{value}</Text>
      {notes?.map((note, index) => (
        <Text key={index} style={styles.note}>
          {note}
        </Text>
      ))}
    </View>
  ));

  // Without a handler the row is a plain view, with no pencil and nothing to press.
  if (!onPress) return <View style={styles.row}>{cells}</View>;
  return (
    <PressBase label="Cập nhật ODO và SEAL" style={styles.row} onPress={onPress}>
      {cells}
      <MaterialCommunityIcons name="pencil-outline" size={20} color={ColorPalette.black} style={styles.pencil} />
    </PressBase>
  );
}

/** Kilograms taken on, and put down. */
export const Loads = ({ on, off }: { on: string; off: string }) => (
  <>
    <MaterialCommunityIcons name="arrow-up-bold" size={15} color={ColorPalette.goodDeep} />
    {on}
    {'   '}
    <MaterialCommunityIcons name="arrow-down-bold" size={15} color="#B45309" />
    {off}
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  cell: { flex: 1 },
  label: textStyle(13, 'regular', 400, ColorPalette.secondaryText),
  value: textStyle(14, 'semibold', 600, ColorPalette.black),
  note: textStyle(13, 'regular', 400, ColorPalette.black),
  pencil: { position: 'absolute', right: 0, top: 10 },
});
