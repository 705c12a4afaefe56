/*
 * Edits the quantity and unit price of one material in a sheet that is open for as long as it is
 * mounted. Changes are kept apart from the material passed in and laid over it for display, so
 * closing discards them. Only a complete draft reaches `onSave`, and closing the sheet after that
 * is up to the owner.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { SideBySide } from '@/components/rows/SideBySide';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { amountField, formatCurrency, numberWithCommas, replaceNonNumericChars } from '@/utils/numbers';
import { ActionButton } from '../shared/ActionButton';
import { amountOfLine, isComplete, type MaterialDraft } from './materials';

type Props = { material: MaterialDraft; onSave: (draft: MaterialDraft) => void; onClose: () => void };

/** How much of a material was used, and at what price. */
export function MaterialSheet({ material, onSave, onClose }: Props) {
  // Holds only the fields touched so far; the others are still read from `material`.
  const [edits, setEdits] = useState<Partial<MaterialDraft>>({});
  const draft = { ...material, ...edits };
  const [marksGaps, setMarksGaps] = useState(false);

  // Tests the draft itself instead of `marksGaps`, because a state update is not visible until the
  // next render. Gaps are marked only after a first attempt to save.
  function onComplete() {
    setMarksGaps(!isComplete(draft));
    if (isComplete(draft)) onSave(draft);
    else showErrorMessage('Vui lòng điền đầy đủ thông tin');
  }

  function changeQuantity(text: string) {
    const qty = replaceNonNumericChars(text);
    // Accepts an empty text, digits, and digits with one point: "12", "12." and "12.5" pass, while
    // "1.2.3" and ".5" leave the former quantity in place. "12." has to pass, or a decimal could
    // not be typed.
    if (/^(\d+\.?\d*)?$/.test(qty)) setEdits({ ...edits, qty });
  }

  // The line amount is worked out from the merged draft on each render, so it follows both inputs.
  // A quantity of 0 is shown as an empty field and is marked as a gap too.
  return (
    <ModalListLocation visible title={draft.repair_supply_name} onClose={onClose}>
      <View style={styles.form}>
        <SideBySide>
          <OutlinedTextField
            label="Số lượng"
            placeholder="Số lượng"
            keyboardType="number-pad"
            value={numberWithCommas(draft.qty || '')}
            onChangeText={changeQuantity}
            isError={marksGaps && !draft.qty}
            textError={localize('khongduocdetrong')}
          />
          <OutlinedTextField label="Đơn vị tính" editable={false} value={draft.unit ?? '-'} />
        </SideBySide>
        <SideBySide>
          <OutlinedTextField
            label="Đơn giá"
            placeholder="Đơn giá"
            {...amountField(draft.unit_price || '', (unit_price) => setEdits({ ...edits, unit_price }))}
          />
          <OutlinedTextField label="Thành tiền" editable={false} value={formatCurrency(amountOfLine(draft))} />
        </SideBySide>
        <OutlinedTextField
          label="Mô tả"
          placeholder="Mô tả"
          numberOfLines={2}
          editable={false}
          value={draft.description ?? ''}
        />
        <View style={styles.buttons}>
          <ActionButton title="Hủy" tone="quiet" onPress={onClose} />
          <ActionButton title="Lưu" onPress={onComplete} />
        </View>
      </View>
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({ form: { gap: 10, padding: 16 }, buttons: { flexDirection: 'row', gap: 10 } });
