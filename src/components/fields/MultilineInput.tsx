/*
 * Gives LabelledInput six lines unless told otherwise, which makes FieldBase multiline.
 */
import type { FieldProps } from './FieldBase';
import { LabelledInput } from './LabelledInput';

export function MultilineInput({ numberOfLines = 6, ...field }: FieldProps) {
  return <LabelledInput numberOfLines={numberOfLines} {...field} />;
}
