/*
 * Shows a notice in a dialog `Sheet`, or a question when `modalType` is `confirm`, optionally with
 * a field for a reason. The screen holds `visible` and the text of the reason; this component only
 * reports presses and typing. Backing out closes through `onClose`, while confirming calls
 * `onConfirm` alone and leaves closing to the screen.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { Sheet } from './Sheet';
import { useOnce } from './useOnce';

type Props = {
  visible?: boolean;
  onClose: () => void;
  /** Follows `onClose` when the back button was pressed. */
  onBackPress?: () => void;
  /** The sheet stays until its screen clears `visible`. */
  onConfirm?: () => unknown;
  title?: string;
  /** Stands out beneath the title. */
  subject?: string;
  iconName?: ComponentProps<typeof MaterialCommunityIcons>['name'];
  iconColor?: string;
  /** Without it, the back button stands alone. */
  modalType?: 'confirm';
  backText?: string;
  confirmText?: string;
  /**
   * Fills the confirming button, navy if missing, and also tints the border and text of the back
   * button while a confirmation is asked for.
   */
  confirmButtonColor?: string;
  confirmTextColor?: string;
  /** Asks for a reason, too. */
  isReject?: boolean;
  reasonLabel?: string;
  /**
   * Held by the screen and shown only with `isReject`. `onConfirm` is not handed the text, and an
   * empty reason does not hold it back, so the screen does any checking.
   */
  textInput?: string;
  onChangeText?: (reason: string) => void;
};

const navy = ColorPalette.Neutral_2_1;

/** Asks before something is done that matters. */
export function ModalNoti({
  visible,
  onClose,
  onBackPress,
  onConfirm,
  title,
  subject,
  iconName,
  iconColor = navy,
  modalType,
  backText = 'Quay lại',
  confirmText = 'Xác nhận',
  confirmButtonColor,
  confirmTextColor = ColorPalette.kavora,
  isReject,
  reasonLabel,
  textInput,
  onChangeText,
}: Props) {
  const confirm = useOnce(onConfirm, visible);
  const asks = modalType === 'confirm';
  // Left undefined for a plain notice, even if a colour is passed: the back button's border then
  // falls back to navy and its text to the default colour.
  const accent = asks ? confirmButtonColor : undefined;

  // Only the button runs this. The sheet is given plain `onClose`, so closing it another way does
  // not run `onBackPress`.
  function back() {
    onClose();
    onBackPress?.();
  }

  return (
    <Sheet visible={visible} level="dialog" label={title} onClose={onClose} style={styles.content}>
      {iconName && <MaterialCommunityIcons name={iconName} size={100} color={iconColor} />}
      <Text style={styles.title}>{title}</Text>
      {!!subject && <Text style={[styles.title, styles.subject]}>{subject}</Text>}
      {isReject && (
        <OutlinedTextField
          label={reasonLabel ?? 'Lý do '}
          placeholder={reasonLabel ?? 'Nhập lý do '}
          value={textInput}
          onChangeText={onChangeText}
          style={styles.reason}
        />
      )}
      <View style={styles.buttons}>
        <PressBase style={[styles.button, styles.back, { borderColor: accent ?? navy }]} onPress={back}>
          <Text style={[styles.label, { color: accent }]}>{backText}</Text>
        </PressBase>
        {asks && (
          <PressBase style={[styles.button, { backgroundColor: confirmButtonColor ?? navy }]} onPress={confirm}>
            <Text style={[styles.label, { color: confirmTextColor }]}>{confirmText}</Text>
          </PressBase>
        )}
      </View>
    </Sheet>
  );
}

/**
 * `content` centres its children at their own width, so `reason` and `buttons` stretch themselves
 * to fill the row. The `marginTop` of `subject` overrides the `marginVertical` it takes from
 * `title`, leaving the title's 10 as the only gap between them.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 20, paddingVertical: 30 },
  title: { marginVertical: 10, fontSize: 16, textAlign: 'center', color: 'black' },
  subject: { marginTop: 0, fontWeight: '600' },
  reason: { alignSelf: 'stretch', marginBottom: 10 },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', marginTop: 10 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginHorizontal: 5,
    paddingVertical: 8,
    borderRadius: 8,
  },
  back: { borderWidth: 0.5 },
  label: { fontSize: 15, textAlign: 'center' },
});
