/*
 * Shows two amount fields for one bill and hands the corrected numbers back. Between opening and
 * saving the amounts are strings of digits in the form, filled from the item when the sheet
 * mounts. Saving validates them, turns them into numbers, calls onSave and then onClose.
 */
import { StyleSheet } from 'react-native';

import { CustomButton } from '@/components/buttons/CustomButton';
import { LabelledInput } from '@/components/fields/LabelledInput';
import { useForm } from '@/components/fields/useForm';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { SpacingsRW } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { amountField, amountOf, type Amount } from '@/utils/numbers';
import { required } from '@/utils/rules';
import type { MultiBillItem } from './manyBills';

type Props = {
  item: MultiBillItem;
  onSave: (amounts: Pick<MultiBillItem, 'ZephraAmt' | 'CODAmt'>) => void;
  onClose: () => void;
};

const fields = [
  { name: 'ZephraAmt', label: localize('tienzephra') },
  { name: 'CODAmt', label: 'Tiền thu hộ' },
] as const;

/**
 * Rounds, since the fields take digits without a fraction, and the `|| 0` turns NaN into 0. An
 * amount read as 1500.6 starts as '1501', one that is no number as '0'.
 */
const wholeAmount = (amount?: Amount) => String(Math.round(amountOf(amount)) || 0);

/** Corrects what is to be collected for a bill. */
export function CorrectionSheet({ item, onSave, onClose }: Props) {
  const { form, errorOf, change, isValid } = useForm(
    { ZephraAmt: wholeAmount(item.ZephraAmt), CODAmt: wholeAmount(item.CODAmt) },
    { ZephraAmt: required, CODAmt: required },
  );

  function save() {
    // Both amounts are required. If one is empty the sheet stays open, and neither callback runs.
    if (!isValid()) return;
    onSave({ ZephraAmt: Number(form.ZephraAmt), CODAmt: Number(form.CODAmt) });
    onClose();
  }

  return (
    <ModalListLocation visible title={`Sửa tiền ${item.bill}`} style={styles.form} onClose={onClose}>
      {fields.map(({ name, label }) => (
        <LabelledInput
          key={name}
          label={label}
          {...amountField(form[name], (digits) => change({ [name]: digits }))}
          {...errorOf(name)}
        />
      ))}
      <CustomButton title={localize('capnhat')} onPress={save} />
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  form: { gap: 6, padding: SpacingsRW.x16 },
});
