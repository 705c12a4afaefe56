/*
 * Keeps the open state that a field and its sheet share: a press on the field sets it, and the
 * `children` function draws the sheet from it, with an `onClose` that clears it.
 */
import { useState, type ReactNode } from 'react';

import { PickerField } from '@/components/fields/PickerField';
import { PressableTextField } from '@/components/fields/PressableTextField';
import type { SelectProps } from '@/components/fields/SelectBase';
import { SelectField } from '@/components/fields/SelectField';

const looks = { outlined: PressableTextField, bordered: SelectField, form: PickerField };

export type SheetFieldProps = Omit<SelectProps, 'onPress'> & { label: string; look?: keyof typeof looks };

type Props = SheetFieldProps & {
  /** The sheet: `{(sheet) => <DaySheet {...sheet} value={day} onPick={setDay} />}`. */
  children: (sheet: { visible: boolean; onClose: () => void }) => ReactNode;
};

/** A field with the sheet that it opens. */
export function SheetField({ look = 'outlined', children, ...field }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const Field = looks[look];

  // `{...field}` comes last, so a placeholder of the caller's own replaces the label, while the
  // type keeps `onPress` out.
  return (
    <>
      <Field placeholder={field.label} onPress={() => setIsOpen(true)} {...field} />
      {children({ visible: isOpen, onClose: () => setIsOpen(false) })}
    </>
  );
}
