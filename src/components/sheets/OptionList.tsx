import { useDeferredValue, useState, type ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { CheckMark } from '@/components/buttons/CheckMark';
import { PressBase } from '@/components/buttons/PressBase';
import type { Options } from '@/components/data/useOptions';
import { SearchBox } from '@/components/fields/SearchBox';
import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { Text } from '@/components/text';
import { ColorPalette, responsiveFont, SpacingsRW } from '@/constants/tokens';
import { searchable } from '@/utils/texts';
import { ModalListLocation } from './ModalListLocation';
import { OptionsState } from './OptionsState';

export type OptionListProps<Option> = {
  title?: string;
  options: Options<Option>;
  /** What a row shows, and what a search looks into. */
  textOf: (option: Option) => string;
  /** What a search looks into instead. A row without such a text is always listed. */
  searchIn?: (option: Option) => string | undefined;
  /** How both texts are read when they are compared. Without it, capitals and accents do not count. */
  searchAs?: (text: string) => string;
  isChosen: (option: Option) => boolean;
  onPick: (option: Option) => void;
  onClose: () => void;
  /** Several may be chosen: each press adds one or takes it away, and the list stays open. */
  many?: boolean;
  /** A press leads on to a further list, and closes nothing. */
  staysOpen?: boolean;
  /** The hint of the search box. Without it there is none. */
  search?: string;
  /** The screen's own `useState('')`, for a search that lasts beyond this opening. */
  searchState?: [text: string, setText: (text: string) => void];
  /** The service searches, and `options` are what it found. */
  onSearch?: (text: string) => void;
  /** The user has ended typing into the search box. */
  onEndSearch?: () => void;
  empty?: string;
  /** Stays above the rows. */
  header?: ReactNode;
  /** Stays below the rows. */
  footer?: ReactNode;
};

/** A sheet to choose from. One press chooses and closes. */
export function OptionList<Option>({ visible, ...list }: OptionListProps<Option> & { visible: boolean }) {
  return visible ? <OpenList {...list} /> : null;
}

function OpenList<Option>({
  title,
  options,
  textOf,
  searchIn = textOf,
  searchAs = searchable,
  isChosen,
  onPick,
  onClose,
  many,
  staysOpen = many,
  search,
  searchState,
  onSearch,
  onEndSearch,
  empty,
  header,
  footer,
}: OptionListProps<Option>) {
  const ownSearch = useState('');
  const [text, setText] = searchState ?? ownSearch;
  const wanted = searchAs(useDeferredValue(text)); // long lists follow when there is time, the letters at once
  const matches = (words?: string) => words === undefined || searchAs(words).includes(wanted);
  const shown = onSearch || !wanted ? options.items : options.items.filter((option) => matches(searchIn(option)));

  function changeSearch(newText: string) {
    setText(newText);
    onSearch?.(newText);
  }

  function pick(option: Option) {
    onPick(option);
    if (!staysOpen) onClose();
  }

  return (
    <ModalListLocation
      visible
      title={title}
      onClose={onClose}
      scrolls={false}
      // A list that a search shortens keeps its height, so that nothing moves under the thumb.
      height={search && (onSearch || onEndSearch || options.items.length > 8) ? '80%' : undefined}
      SearchComponent={
        search && <SearchBox value={text} setValue={changeSearch} placeholder={search} onEndEditing={onEndSearch} />
      }
    >
      {header && <View style={styles.header}>{header}</View>}
      <FlatList
        data={shown}
        keyExtractor={(_, index) => String(index)}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={15}
        role={many ? 'list' : 'radiogroup'}
        aria-label={title}
        ItemSeparatorComponent={Separator}
        ListFooterComponent={<OptionsState options={options} isEmpty={shown.length === 0} empty={empty} />}
        renderItem={({ item }) => (
          <View role={many ? 'listitem' : undefined}>
            <Row text={textOf(item)} isChosen={isChosen(item)} many={many} onPress={() => pick(item)} />
          </View>
        )}
      />
      {footer && <View style={styles.footer}>{footer}</View>}
    </ModalListLocation>
  );
}

type RowProps = { text: string; isChosen: boolean; many?: boolean; onPress: () => void };

function Row({ text, isChosen, many, onPress }: RowProps) {
  return (
    <PressBase role={many ? 'checkbox' : 'radio'} label={text} checked={isChosen} style={styles.row} onPress={onPress}>
      <Text style={styles.text}>{text}</Text>
      {many ? <CheckMark checked={isChosen} size={24} /> : isChosen ? <IconRadioOn /> : <IconRadioOff />}
    </PressBase>
  );
}

const Separator = () => <View style={styles.separator} />;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingVertical: 10,
    paddingHorizontal: SpacingsRW.x16,
  },
  text: { flex: 1, fontSize: responsiveFont(15), color: ColorPalette.black },
  separator: { height: 1, marginHorizontal: SpacingsRW.x16, backgroundColor: ColorPalette.divider },
  header: { paddingHorizontal: SpacingsRW.x16 },
  footer: { padding: SpacingsRW.x16, paddingTop: 8 },
});
