import { useState } from 'react';

import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { showErrorMessage } from '@/utils/messages';
import { ActionButton } from '../shared/ActionButton';
import { FormSheet } from './FormSheet';

type Props = {
  title: string;
  label: string;
  /** Said in place of confirming while the reason is empty. Blanks are a reason. */
  missing?: string;
  confirmText: string;
  onConfirm: (reason: string) => void;
  onClose: () => void;
};

/** Why a driver passes a stop by, or leaves goods behind. The reason lasts as long as the sheet. */
export function RefusalSheet({ title, label, missing, confirmText, onConfirm, onClose }: Props) {
  const [reason, setReason] = useState('');
  const confirm = () => (missing && !reason ? showErrorMessage(missing) : onConfirm(reason));

  return (
    <FormSheet
      visible
      title={title}
      onClose={onClose}
      buttons={
        <>
          <ActionButton title="Hủy" tone="quiet" onPress={onClose} />
          <ActionButton title={confirmText} tone="danger" onPress={confirm} />
        </>
      }
    >
      <OutlinedTextField label={label} placeholder={label} numberOfLines={8} value={reason} onChangeText={setReason} />
    </FormSheet>
  );
}
