import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { SideBySide } from '@/components/rows/SideBySide';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { formatCurrency, numberWithCommas, replaceNonNumericChars } from '@/utils/numbers';
import { ActionButton } from '../shared/ActionButton';
import { amountOfLine, isComplete, type MaterialDraft } from './materials';

type Props = { material: MaterialDraft; onSave: (draft: MaterialDraft) => void; onClose: () => void };

/** How much of a material was used, and at what price. */
export function MaterialSheet({ material, onSave, onClose }: Props) {
  const [draft, setDraft] = useState(material);
  const [marksGaps, setMarksGaps] = useState(false);

  function onComplete() {
    setMarksGaps(!isComplete(draft));
    if (isComplete(draft)) onSave(draft);
    else showErrorMessage('Vui lòng điền đầy đủ thông tin');
  }

  const number = (name: 'qty' | 'unit_price', label: string) => ({
    label,
    placeholder: label,
    keyboardType: 'number-pad' as const,
    value: numberWithCommas(draft[name] || ''),
    onChangeText(text: string) {
      const typed = replaceNonNumericChars(text);
      if (/^(\d+\.?\d*)?$/.test(typed)) setDraft({ ...draft, [name]: typed });
    },
  });

  return (
    <ModalListLocation visible title={draft.repair_supply_name} onClose={onClose}>
      <View style={styles.form}>
        <SideBySide>
          <OutlinedTextField
            {...number('qty', 'Số lượng')}
            isError={marksGaps && !draft.qty}
            textError={localize('khongduocdetrong')}
          />
          <OutlinedTextField label="Đơn vị tính" editable={false} value={draft.unit ?? '-'} />
        </SideBySide>
        <SideBySide>
          <OutlinedTextField {...number('unit_price', 'Đơn giá')} />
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
