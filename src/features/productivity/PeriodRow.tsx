/*
 * Shows the label of the chosen period as a pressable row and opens a sheet to pick another. The
 * pick goes straight to the owner through onPick, and comes back as the period prop.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { PeriodSheet } from '@/components/calendar/PeriodSheet';
import { Feather } from '@/components/icons/Feather';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { Period } from '@/utils/days';

/** The period of a report, and the way to another. */
export function PeriodRow({ period, onPick }: { period: Period; onPick: (period: Period) => void }) {
  // Whether the sheet is open is all that is kept here. The label changes once the owner passes a
  // new period, so an owner that ignores onPick leaves the row as it was.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <PressBase style={styles.row} onPress={() => setOpen(true)}>
        <Feather name="calendar" size={18} color={ColorPalette.qox} />
        <Text style={styles.label}>{period.label}</Text>
        <Feather name="chevron-down" size={20} color={ColorPalette.qox} />
      </PressBase>
      <PeriodSheet visible={isOpen} value={period} onPick={onPick} onClose={() => setOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  label: { ...textStyle(15, 'medium', 600, ColorPalette.title), flex: 1 },
});
