/*
 * Shows one bill in a sheet with a text field for each figure that can be corrected. The fields
 * start from the line's present figures, are checked by a rule of their own, and reach onSave as
 * texts once isValid agrees. Closing after a save is left to the caller.
 */
import { View } from 'react-native';

import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { localize } from '@/utils/localize';
import { amountField, type Amount } from '@/utils/numbers';
import { positive, required } from '@/utils/rules';
import { whole } from './figures';
import { ActionButton, Fact } from './parts';
import { StatementScreenStyles as shared } from './StatementScreenStyles';

/** A figure of a line that can be corrected. `name` is its field in the line. */
export type LineField<Name extends string> = { name: Name; label: string; placeholder?: string; isCount?: boolean };

type Props<Name extends string> = {
  title: string;
  bill: string;
  /**
   * Names must be unique, as they key both the form and the rendered fields. The first field takes
   * the focus.
   */
  fields: LineField<Name>[];
  line: Partial<Record<Name, Amount>>;
  /**
   * A count may arrive with spaces around it, since countRule trims only for its test.
   */
  onSave: (texts: Record<Name, string>) => void;
  onClose: () => void;
};

/** A count is a whole number from 1. Its field takes what is typed: without its point, "0.5" would become 5. */
export const countRule = (text: string) => required(text) ?? positive(/^\d+$/.test(text.trim()) ? text : 0);

export function LineSheet<Name extends string>({ title, bill, fields, line, onSave, onClose }: Props<Name>) {
  // Start values and rules are both built from fields, so each input has one of each under the
  // same name.
  const { form, change, errorOf, isValid } = useForm<Record<string, string>>(
    Object.fromEntries(fields.map(({ name }) => [name, String(whole(line[name]))])),
    Object.fromEntries(fields.map(({ name, isCount }) => [name, isCount ? countRule : required])),
  );

  // For a count, the later spread replaces the value and handler from amountField, so "0.5" stays
  // as typed, fails the digits test and is judged as 0.
  return (
    <ModalListLocation visible title={title} style={shared.sheet} onClose={onClose}>
      <Fact label="Số vận đơn" value={bill} />
      {fields.map(({ name, label, placeholder = label, isCount }, index) => (
        <OutlinedTextField
          key={name}
          label={label}
          placeholder={placeholder}
          autoFocus={index === 0}
          {...amountField(form[name], (digits) => change({ [name]: digits }))}
          {...(isCount && { value: form[name], onChangeText: (text: string) => change({ [name]: text }) })}
          {...errorOf(name)}
        />
      ))}
      <View style={shared.buttons}>
        <ActionButton title={localize('capnhat')} onPress={() => isValid() && onSave(form as Record<Name, string>)} />
      </View>
    </ModalListLocation>
  );
}
