import { SelectBase, type SelectProps } from './SelectBase';

/** An error without a text does not show here. */
export function PickerField({ isError, ...field }: SelectProps) {
  return <SelectBase look="form" isError={isError && !!field.textError} {...field} />;
}
