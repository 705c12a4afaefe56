/*
 * Lists actions as full rows in a bottom sheet and leaves the sheet's visibility to its owner.
 */
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

export type MenuEntry = { text: string; onPress: () => void };

type Props = { visible: boolean; title: string; entries: MenuEntry[]; onClose: () => void };

/** Things to do, one below the other. An entry that is done with the sheet closes it. */
export function MenuSheet({ entries, ...sheet }: Props) {
  // The title, visibility and `onClose` pass straight to the sheet. The index is the key because
  // texts may repeat, for instance when they are titles read from stored data. A press runs only
  // the entry's own `onPress`, so an entry that opens something else can leave the sheet open.
  return (
    <ModalListLocation {...sheet} style={styles.content}>
      {entries.map(({ text, onPress }, index) => (
        <PressBase key={index} style={styles.entry} onPress={onPress}>
          <Text style={styles.text}>{text}</Text>
        </PressBase>
      ))}
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  content: { minHeight: 160, paddingHorizontal: 16, paddingBottom: 24 },
  entry: { minHeight: 50, justifyContent: 'center', borderBottomWidth: 1, borderColor: ColorPalette.divider },
  text: textStyle(15, 'regular', 400, ColorPalette.Neutral_2_1),
});
