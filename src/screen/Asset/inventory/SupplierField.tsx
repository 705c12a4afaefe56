/*
 * Lets the user pick the supplier of an asset from a loaded list, or enter a new one in a sheet
 * opened from the list's footer. The parent owns the choice: a pick goes up through `onPick` and
 * comes back as `chosen`. The new supplier's values stay in this component until they are sent.
 * After a successful send the list is reloaded, so that the new entry can then be picked like the
 * others.
 */
import { useState } from 'react';

import { addSupplier, fetchSupplier } from '@/api/tickets/assetDeclarations';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { recordKind } from '@/components/data/records/kinds';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { PickField } from '@/components/sheets/PickField';
import { ColorPalette } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { required } from '@/utils/rules';
import { FormSheet } from '../shared/FormSheet';
import type { AssetForm } from './declaration';

/**
 * Pairs a form key, which is also the key sent, with the localize key of its label. The order here
 * is the order of the inputs, and `as const` keeps the names literal for the type of `each`.
 */
const fields = [
  ['supplier', 'tendoitac'],
  ['contact_name', 'tenlienhedoitac'],
  ['phone', 'sdtdoitac'],
  ['email', 'emaildoitac'],
  ['address', 'diachidoitac'],
  ['tax_code', 'mstdoitac'],
] as const;

/**
 * Gives all form keys the same value: `each('')` makes the blank form and `each(required)` its
 * rules. The cast restores the key names that Object.fromEntries loses.
 */
const each = <Value,>(value: Value) =>
  Object.fromEntries(fields.map(([name]) => [name, value])) as Record<(typeof fields)[number][0], Value>;

export const newSupplier = recordKind(
  { name: 'assetSupplier', subApp: 'QOV', make: addSupplier },
  async () => (await fetchSupplier()).data,
  { newBy: 'list', shown: ({ supplier }) => ({ supplier }), tell: ({ supplier }) => supplier },
);

type Chosen = Pick<AssetForm, 'supplier_id' | 'supplier_name'>;
type Props = {
  chosen: Chosen;
  editable: boolean;
  isError: boolean;
  textError?: string;
  onPick: (chosen: Chosen) => void;
};

/** Who has supplied an asset. One that the list lacks can be added. */
export function SupplierField({ chosen, onPick, ...frame }: Props) {
  const suppliers = useOptions(fetchSupplier, [], ({ data }) => data);
  const [isAdding, setAdding] = useState(false);
  const { form, field, isValid } = useForm(each(''), each(required));
  const make = useMake(newSupplier);

  // The steps after `make` run only if it resolves. When it throws, the sheet stays open with what
  // was typed.
  const [add, isSending] = useAction(async () => {
    if (!isValid()) return;
    const { reply } = await make([{ company_id: 1, status: 'A', ...form }]);
    // `||` rather than `??`, so an empty message also gets the fallback text.
    showSuccessMessage(reply?.message || 'Thành công');
    setAdding(false);
    suppliers.reload();
  });

  return (
    <>
      <PickField
        {...frame}
        label={localize('doitac')}
        search="Tìm kiếm"
        value={chosen.supplier_name}
        options={suppliers}
        textOf={({ supplier }) => supplier}
        isChosen={({ id }) => id === chosen.supplier_id}
        onPick={({ id, supplier }) => onPick({ supplier_id: id, supplier_name: supplier })}
        footer={
          <ButtonCustom title="Đối tác mới" type="secondary" color={ColorPalette.qox} onPress={() => setAdding(true)} />
        }
      />
      <FormSheet
        visible={isAdding}
        title="Đối tác mới"
        button={{ text: localize('themdoitac'), colour: ColorPalette.primary, onPress: () => add() }}
        onClose={() => setAdding(false)}
      >
        {fields.map(([name, label]) => (
          <OutlinedTextField
            key={name}
            label={localize(label)}
            placeholder={localize(label)}
            autoFocus={name === 'supplier'}
            keyboardType={name === 'phone' ? 'number-pad' : undefined}
            {...field(name)}
          />
        ))}
      </FormSheet>
      <LoadingOverlay isLoading={isSending} />
    </>
  );
}
