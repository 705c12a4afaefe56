/*
 * Joins a `SheetField` to an `OptionList`: the field opens and closes the list through the `sheet`
 * props it hands to its child.
 */
import { OptionList, type OptionListProps } from './OptionList';
import { SheetField, type SheetFieldProps } from './SheetField';

/**
 * Without `searchIn`, a search looks into what `textOf` returns, the same text the rows show.
 */
type Props<Option> = Omit<OptionListProps<Option>, 'onClose' | 'searchIn'> & SheetFieldProps;

/** A field with the list that it chooses from. */
export function PickField<Option>({
  title,
  options,
  textOf,
  isChosen,
  onPick,
  many,
  search,
  searchState,
  searchAs,
  onSearch,
  empty,
  footer,
  ...field
}: Props<Option>) {
  const list = { options, textOf, isChosen, onPick, many, empty, footer };
  const searching = { search, searchState, searchAs, onSearch };
  return (
    <SheetField {...field}>
      {(sheet) => <OptionList {...sheet} title={title ?? field.label} {...list} {...searching} />}
    </SheetField>
  );
}
