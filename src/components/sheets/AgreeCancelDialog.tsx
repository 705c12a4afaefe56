/*
 * Puts a question with two answers in a `Sheet` in the middle of the screen and reports which
 * button was pressed. The screen owns `visible`: either answer is handed to it as `false`, so a
 * `useState` setter can serve directly as the callback, and nothing here hides the dialog.
 * Refusing runs `onClose` and agreeing runs `onConfirm`, never both for one press.
 */
import { StyleSheet, View } from 'react-native';

import { IconPress } from '@/components/buttons/IconPress';
import { PressBase } from '@/components/buttons/PressBase';
import { Feather } from '@/components/icons/Feather';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { Sheet } from './Sheet';
import { useOnce } from './useOnce';

type Props = {
  visible: boolean;
  /** Called with false when the user says no. */
  onClose: (isShown: false) => void;
  /** The dialog stays until its screen closes it. */
  onConfirm: (isShown: false) => unknown;
  title: string;
  text: string;
  backText?: string;
  confirmText?: string;
  /** Only its buttons close it. */
  needsAnswer?: boolean;
};

/** Asks in the middle of the screen. */
export function AgreeCancelDialog({
  visible,
  onClose,
  onConfirm,
  title,
  text,
  backText = 'Huỷ',
  confirmText = 'Đồng ý',
  needsAnswer,
}: Props) {
  // Shared by the back button, the cross and the sheet itself, so each way of refusing reports the
  // same `false`.
  const close = () => onClose(false);
  // Goes through `useOnce` together with `visible`, unlike `close`, because confirming starts the
  // screen's own work while the dialog is still up.
  const confirm = useOnce(() => onConfirm(false), visible);

  // With `needsAnswer` the sheet gets no `onClose` and the cross is not drawn, yet the back button
  // still calls `close`: the user can refuse, but only by pressing a button.
  return (
    <Sheet
      visible={visible}
      onClose={needsAnswer ? undefined : close}
      level="dialog"
      place="middle"
      label={title}
      drags={false}
      style={styles.content}
    >
      <View style={styles.header}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {!needsAnswer && (
          <IconPress label="Đóng" style={styles.close} onPress={close}>
            <Feather name="x" size={20} color={ColorPalette.secondaryText} />
          </IconPress>
        )}
      </View>
      <Text style={styles.question}>{text}</Text>
      <View style={styles.buttons}>
        <PressBase style={[styles.button, styles.cancel]} onPress={close}>
          <Text style={styles.label}>{backText}</Text>
        </PressBase>
        <PressBase style={[styles.button, styles.agree]} onPress={confirm}>
          <Text style={[styles.label, styles.agreeLabel]}>{confirmText}</Text>
        </PressBase>
      </View>
    </Sheet>
  );
}

/**
 * `title` may shrink, so a long one wraps instead of pushing the cross out of the row.
 */
const styles = StyleSheet.create({
  content: { padding: 16 },
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1, fontSize: 18, fontWeight: '700', color: ColorPalette.title },
  close: { marginRight: -12 },
  question: { marginTop: 4, marginBottom: 20, fontSize: 15, lineHeight: 22, color: ColorPalette.blackText },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
  button: { alignItems: 'center', justifyContent: 'center', minWidth: 96, minHeight: 44, borderRadius: 4 },
  cancel: { borderWidth: 1, borderColor: ColorPalette.blurBorder1 },
  agree: { backgroundColor: '#B91C1C' },
  label: { paddingHorizontal: 16, fontSize: 15, fontWeight: '500', color: ColorPalette.blackText },
  agreeLabel: { color: 'white' },
});
