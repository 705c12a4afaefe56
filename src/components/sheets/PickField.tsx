import { useState } from 'react';

import { PickerField } from '@/components/fields/PickerField';
import { PressableTextField } from '@/components/fields/PressableTextField';
import type { SelectProps } from '@/components/fields/SelectBase';
import { SelectField } from '@/components/fields/SelectField';
import { OptionList, type OptionListProps } from './OptionList';

const looks = { outlined: PressableTextField, bordered: SelectField, form: PickerField };

type Props<Option> = Omit<OptionListProps<Option>, 'onClose'> &
  Omit<SelectProps, 'onPress'> & { label: string; look?: keyof typeof looks };

/** A field with the list that it chooses from. */
export function PickField<Option>({
  look = 'outlined',
  title,
  options,
  textOf,
  isChosen,
  onPick,
  many,
  search,
  onSearch,
  isLoading,
  empty,
  footer,
  ...field
}: Props<Option>) {
  const [isOpen, setIsOpen] = useState(false);
  const list = {
    title: title ?? field.label,
    options,
    textOf,
    isChosen,
    onPick,
    many,
    search,
    onSearch,
    isLoading,
    empty,
    footer,
  };
  const Field = looks[look];

  return (
    <>
      <Field placeholder={field.label} onPress={() => setIsOpen(true)} {...field} />
      <OptionList visible={isOpen} onClose={() => setIsOpen(false)} {...list} />
    </>
  );
}
