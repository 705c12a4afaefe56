/*
 * Draws SelectBase in the outlined look, handing on an edge only when `outlineColor` is given.
 */
import { SelectBase, type SelectProps } from './SelectBase';

type Props = SelectProps & { outlineColor?: string };

/** An OutlinedTextField to look at. */
export function PressableTextField({ outlineColor, ...field }: Props) {
  return <SelectBase look="outlined" edge={outlineColor ? { rest: outlineColor } : undefined} {...field} />;
}
