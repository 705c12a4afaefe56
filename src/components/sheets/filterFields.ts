import type { Options } from '@/components/data/useOptions';
import type { OptionListProps } from './OptionList';

// What a screen says of the fields of its `FilterSheet`.

export type Filter = Record<string, string | string[] | number | null | undefined>;
export type Option = Record<string, unknown>;

type TextField<Key> = { kind: 'text'; label: string; name: Key; keyboardType?: 'numeric' };

type ChoiceField<Key extends string> = {
  kind: 'choice';
  label: string;
  title?: string;
  search?: string;
  searchState?: OptionListProps<Option>['searchState'];
  /** A choice empties that search text, as it must where several fields share one. */
  emptiesSearch?: boolean;
  options: Options<Option>;
  /** What a choice writes, and the field of the option that it comes from. The first one is the text that shows. */
  sets: { [key in Key]?: string };
  /** The fields that a choice empties, as a province does with its district. */
  clears?: Key[];
  /** Whether the fields in `clears` stay when the choice is only taken back. */
  clearsOnPickOnly?: boolean;
};

/** A few choices that are all in sight. A second press takes the choice back. */
type OptionsField<Key> = {
  kind: 'options';
  label: string;
  name: Key;
  options: readonly { text: string; value: string }[];
};

/** "Từ ngày" and "Đến ngày", side by side. They are cleared together, unless either may stand alone. */
type DaysField<Key> = {
  kind: 'days';
  label?: string;
  from: Key;
  to: Key;
  isOpenEnded?: boolean;
  /** A range without its last day shows today in its place. */
  endsToday?: boolean;
  format?: string;
};

type DayField<Key> = { kind: 'day'; label: string; name: Key };

/** The least and the most, side by side. They hold digits. */
type AmountsField<Key> = { kind: 'amounts'; label: string; from: Key; to: Key };

/** Stands above the fields that belong together. */
type Heading = { kind: 'heading'; label: string };

export type FilterField<Key extends string> =
  Heading | TextField<Key> | ChoiceField<Key> | OptionsField<Key> | DayField<Key> | DaysField<Key> | AmountsField<Key>;
