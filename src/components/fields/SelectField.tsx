/*
 * Gives SelectBase the bordered look of the light or dark theme.
 */
import { useDarkTheme } from '@/store';
import { SelectBase, type SelectProps } from './SelectBase';

export function SelectField(props: SelectProps) {
  return <SelectBase look={useDarkTheme() ? 'borderedDark' : 'bordered'} {...props} />;
}
