import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { SpacingsRW } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';
import { ModalListLocation } from './ModalListLocation';
import { useOnce } from './useOnce';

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
  /** Makes the button red. */
  isDanger?: boolean;
  /** Makes it green. */
  isGreen?: boolean;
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
  isDanger,
  isGreen,
  onConfirm,
  children,
  ...sheet
}: Props) {
  const once = useOnce(onConfirm);
  const confirm = () => (missing && !reason.trim() ? showErrorMessage(missing) : once());

  return (
    <ModalListLocation {...sheet} style={styles.content}>
      {children}
      <OutlinedTextField label={label} placeholder={label} numberOfLines={5} value={reason} onChangeText={setReason} />
      <PrimaryButton
        title={confirmText}
        style={[styles.button, isDanger && styles.danger, isGreen && styles.green]}
        textstyle={(isDanger || isGreen) && styles.onColour}
        onPress={confirm}
      />
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingTop: 8, paddingHorizontal: SpacingsRW.x16, paddingBottom: 24 },
  button: { width: '100%', marginTop: 0 },
  danger: { backgroundColor: '#DC3030' },
  green: { backgroundColor: '#38C173' },
  onColour: { color: 'white' },
});
