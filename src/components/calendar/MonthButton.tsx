/*
 * A button that opens the month sheet and keeps only whether that sheet is open. The month itself
 * belongs to the caller: it goes in as `month`, and a confirmed choice comes back through
 * `onPick`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { MonthSheet } from '@/components/calendar/MonthSheet';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';

/**
 * `text` is what the button shows and `month` is where the sheet starts; neither is derived from
 * the other, so the caller changes both together.
 */
type Props = { month: string; text: string; icon?: 'calendar' | 'menu-down'; onPick: (month: string) => void };

/** The month that a block of figures tells of. A press chooses another. */
export function MonthButton({ month, text, icon = 'menu-down', onPick }: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <PressBase style={styles.button} onPress={() => setOpen(true)}>
        <Text>{text}</Text>
        <MaterialCommunityIcons name={icon} size={22} />
      </PressBase>
      <MonthSheet visible={isOpen} value={month} onPick={onPick} onClose={() => setOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({ button: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 } });
