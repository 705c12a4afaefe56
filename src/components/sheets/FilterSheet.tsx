import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { ColorPalette, SpacingsRW } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';
import { FilterFieldView } from './FilterFieldView';
import type { Filter, FilterField } from './filterFields';
import { ModalListLocation } from './ModalListLocation';

export type FilterSheetProps<F extends Filter> = {
  visible: boolean;
  title?: string;
  fields: FilterField<keyof F & string>[];
  filter: F;
  onApply: (filter: F) => void;
  onClose: () => void;
  applyText?: string;
  /** The button is dark, not yellow. */
  isDark?: boolean;
  /** What "Đặt lại" goes back to. Without it there is no such button. */
  initial?: F;
  /** What is wrong with the choices, said in place of applying them. */
  check?: (draft: F) => string | undefined;
  /** For lists that depend on another choice. */
  onChange?: (draft: F) => void;
};

/** The filter of a list. Its fields count together, once they are applied; closing the sheet drops the changes. */
export function FilterSheet<F extends Filter>({ visible, ...sheet }: FilterSheetProps<F>) {
  return visible ? <OpenSheet {...sheet} /> : null;
}

function OpenSheet<F extends Filter>({
  title = 'Bộ lọc',
  fields,
  filter,
  onApply,
  onClose,
  applyText = 'Lọc',
  isDark,
  initial,
  check,
  onChange,
}: Omit<FilterSheetProps<F>, 'visible'>) {
  const [draft, setDraft] = useState(filter);

  function replace(changed: F) {
    setDraft(changed);
    onChange?.(changed);
  }

  function apply() {
    const fault = check?.(draft);
    if (fault) return showErrorMessage(fault);
    onApply(draft);
    onClose();
  }

  return (
    <ModalListLocation visible title={title} onClose={onClose} scrolls={false}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {fields.map((field, index) => (
          <FilterFieldView key={index} field={field} draft={draft} change={(part) => replace({ ...draft, ...part })} />
        ))}
      </ScrollView>
      <View style={[styles.row, styles.buttons]}>
        {initial && (
          <ButtonCustom title="Đặt lại" type="ghost" style={styles.button} onPress={() => replace(initial)} />
        )}
        <ButtonCustom
          title={applyText}
          color={isDark ? ColorPalette.ink : ColorPalette.yellow1}
          textStyle={{ color: isDark ? ColorPalette.white : ColorPalette.black }}
          style={styles.button}
          onPress={apply}
        />
      </View>
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  content: { gap: 10, paddingTop: 8, paddingHorizontal: SpacingsRW.x16, paddingBottom: 4 },
  buttons: { paddingTop: 8, paddingHorizontal: SpacingsRW.x16, paddingBottom: 16 },
  row: { flexDirection: 'row', gap: 10 },
  button: { flex: 1, minHeight: 48, borderRadius: 11 },
});
