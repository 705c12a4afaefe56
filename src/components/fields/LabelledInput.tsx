import { FieldBase, type FieldProps } from './FieldBase';

/** An error without a text does not show here. */
export function LabelledInput({ isError, ...field }: FieldProps) {
  return <FieldBase look="form" isError={isError && !!field.textError} {...field} />;
}
