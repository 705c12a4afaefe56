import { useState, type ReactNode } from 'react';

import { PickerField } from '@/components/fields/PickerField';
import { PressableTextField } from '@/components/fields/PressableTextField';
import type { SelectProps } from '@/components/fields/SelectBase';
import { SelectField } from '@/components/fields/SelectField';

const looks = { outlined: PressableTextField, bordered: SelectField, form: PickerField };

type Props = Omit<SelectProps, 'onPress'> & {
  label: string;
  look?: keyof typeof looks;
  /** The sheet that picks: `{(sheet) => <DaySheet {...sheet} value={day} onPick={setDay} />}`. */
  children: (sheet: { visible: boolean; onClose: () => void }) => ReactNode;
};

/** A field with the calendar that it opens. */
export function DateField({ look = 'outlined', children, ...field }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const Field = looks[look];

  return (
    <>
      <Field placeholder={field.label} iconRight="calendar" onPress={() => setIsOpen(true)} {...field} />
      {children({ visible: isOpen, onClose: () => setIsOpen(false) })}
    </>
  );
}
