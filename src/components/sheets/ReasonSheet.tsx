import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { ColorPalette, SpacingsRW } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';
import { ModalListLocation } from './ModalListLocation';
import { useOnce } from './useOnce';

const colors = { red: ColorPalette.bad, coral: ColorPalette.badSoft, green: ColorPalette.good, dark: ColorPalette.ink };

type Props = {
  visible: boolean;
  onClose: () => void;
  title: string;
  /** Names the field for the reason. */
  label: string;
  reason: string;
  setReason: (reason: string) => void;
  /** Said in place of confirming while the reason is empty. Without it, none is needed. */
  missing?: string;
  confirmText?: string;
  /** Puts a button that closes the sheet beside the other. */
  cancelText?: string;
  /** Colours the button that confirms, and makes its text white. */
  color?: keyof typeof colors;
  /** The sheet stays until its screen clears `visible`. */
  onConfirm: () => unknown;
  /** Above the field, for instance a PickField with the usual reasons. */
  children?: ReactNode;
};

/** Asks why something is refused or called off. */
export function ReasonSheet({
  label,
  reason,
  setReason,
  missing,
  confirmText = 'Hoàn tất',
  cancelText,
  color,
  onConfirm,
  children,
  ...sheet
}: Props) {
  const once = useOnce(onConfirm, sheet.visible);
  const confirm = () => (missing && !reason.trim() ? showErrorMessage(missing) : once());
  const ink = colors[color ?? 'dark'];

  return (
    <ModalListLocation {...sheet} style={styles.content}>
      {children}
      <OutlinedTextField label={label} placeholder={label} numberOfLines={5} value={reason} onChangeText={setReason} />
      <View style={styles.buttons}>
        {!!cancelText && (
          <PrimaryButton
            title={cancelText}
            style={[styles.button, styles.cancel, { borderColor: ink }]}
            textStyle={{ color: ink }}
            onPress={sheet.onClose}
          />
        )}
        <PrimaryButton
          title={confirmText}
          style={[styles.button, color && { backgroundColor: colors[color] }]}
          textStyle={color && styles.onColour}
          onPress={confirm}
        />
      </View>
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingTop: 8, paddingHorizontal: SpacingsRW.x16, paddingBottom: 24 },
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1, width: 'auto', marginTop: 0 },
  cancel: { borderWidth: 1, backgroundColor: 'white' },
  onColour: { color: 'white' },
});
