/*
 * Shows a dialog whose rows come from one table of labels and actions, and passes the choice on
 * through callbacks. It keeps no state: the caller owns visible and has to turn it off when
 * onClose is called.
 */
import { StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { Sheet } from '@/components/sheets/Sheet';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';

type Props = { visible: boolean; onClose: () => void; onCamera: () => void; onLibrary: () => void };

/** Asks where the photo comes from. */
export function PhotoSource({ visible, onClose, onCamera, onLibrary }: Props) {
  // The labels are also the React keys, so they must differ. A row without an action only closes
  // the dialog, and is drawn in the cancel colour.
  const choices = [
    ['Chụp ảnh mới', onCamera],
    ['Chọn ảnh có sẵn', onLibrary],
    ['Hủy', undefined],
  ] as const;

  return (
    <Sheet visible={visible} level="dialog" place="middle" label="Chọn ảnh" drags={false} onClose={onClose}>
      <Text role="heading" style={styles.question}>
        Chọn ảnh
      </Text>
      {choices.map(([label, act]) => (
        <PressBase
          key={label}
          style={styles.choice}
          onPress={() => {
            // Closing is asked for before the action runs, so the caller hears onClose first and
            // then onCamera or onLibrary.
            onClose();
            act?.();
          }}
        >
          <Text style={[styles.text, !act && styles.cancel]}>{label}</Text>
        </PressBase>
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  question: { ...textStyle(16, 'semibold', 600, ColorPalette.title), padding: 16, textAlign: 'center' },
  choice: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: ColorPalette.blurBorder1,
  },
  text: textStyle(16, 'regular', 500, ColorPalette.info),
  cancel: { color: ColorPalette.blackText },
});
