/*
 * Holds the building blocks that the profile's sections share: the binding of a text input to a
 * profile field, titled cards, and a field that picks from a list. No profile is stored here;
 * values come in as props and edits go out through change or onPick. Only search texts are kept,
 * in a context keyed by label.
 */
import { createContext, use, useState } from 'react';
import type { ReactNode } from 'react';

import type { Id } from '@/api/client/engine';
import { type Options } from '@/components/data/useOptions';
import { Card } from '@/components/rows/Card';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { localize } from '@/utils/localize';
import { removeDiacritics } from '@/utils/texts';
import type { Profile } from './profile';

/** What each card of the profile gets. */
export type Editing = { profile: Profile; change: (changes: Profile) => void; isMarked: boolean };

/**
 * A missing value becomes '' and a number its digits, so the input always has a text to show. The
 * edit goes back as text, whatever type the field held.
 */
export const textField = ({ profile, change }: Editing, name: keyof Profile) => ({
  value: String(profile[name] ?? ''),
  onChangeText: (text: string) => change({ [name]: text }),
});

export const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card style={{ gap: 10 }}>
    <Text role="heading" style={textStyle(16, 'semibold', 600, ColorPalette.qox)}>
      {title}
    </Text>
    {children}
  </Card>
);

export const Subtitle = ({ children }: { children: string }) => (
  <Text style={textStyle(14, 'medium', 600, ColorPalette.title)}>{children}</Text>
);

export type Option = { id: Id; name: string };

type ChoiceProps = {
  label: string;
  placeholder: string;
  /**
   * Compared with the names of the options, not their ids, so two options of one name would both
   * count as chosen.
   */
  value?: string;
  options: Options<Option>;
  onPick: (option: Option) => void;
  required?: boolean;
  isError?: boolean;
};

/**
 * Lower case comes first, so removeDiacritics meets small letters only.
 */
const folded = (text: string) => removeDiacritics(text.toLowerCase());

/**
 * Outside KeptSearches this default applies: the search is '' and typing is not kept.
 */
const Searches = createContext<[Record<string, string>, (texts: Record<string, string>) => void]>([{}, () => {}]);

/** Within it, choices of one label share their search, which stays from one opening to the next. */
export const KeptSearches = ({ children }: { children: ReactNode }) => (
  <Searches value={useState({})}>{children}</Searches>
);

/** A field that chooses from a list. */
export function Choice(field: ChoiceProps) {
  // The setter replaces the whole record, so the other labels' texts are spread back in with each
  // change.
  const [searches, setSearches] = use(Searches);
  const { label, value } = field;

  return (
    <PickField
      {...field}
      look="form"
      textError={localize('khongduocdetrong')}
      search="Tìm kiếm.."
      searchState={[searches[label] ?? '', (text) => setSearches({ ...searches, [label]: text })]}
      searchAs={folded}
      textOf={({ name }) => name}
      isChosen={({ name }) => name === value}
    />
  );
}
