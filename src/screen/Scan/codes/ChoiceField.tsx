/*
 * Shows a required field that opens a list to choose one option from. With a sheet title the
 * options come in a plain sheet, without one on a page that filters them by a search. Both get
 * their visibility and closing from ScanSelect, and hand the chosen option to the caller, who
 * keeps it and passes it back as chosen.
 */
import { useDeferredValue, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { PressBase } from '@/components/buttons/PressBase';
import { type Options } from '@/components/data/useOptions';
import { ModalWithSearch } from '@/components/sheets/ModalWithSearch';
import { OptionList } from '@/components/sheets/OptionList';
import { OptionsState } from '@/components/sheets/OptionsState';
import { BrandColors } from '@/constants/tokens';
import { WarehouseIcon } from '../shared/icons';
import { ScanSelect, type OpenSheet } from '../shared/ScanInput';
import { ScanText } from '../shared/ScanText';
import type { Named } from './codeForms';

/**
 * An option is marked by identity, not by id, so `chosen` has to be the very object found in
 * `options`. `matches` has an effect on the search page alone; the sheet has no search.
 */
type Choice<Option> = {
  options: Options<Option>;
  chosen?: Option;
  onPick: (option: Option) => void;
  matches?: (option: Option, search: string) => boolean;
};

type Props<Option> = Choice<Option> & {
  label: string;
  placeholder?: string;
  /** What stands for the chosen one, if not its name. */
  shown?: string | number;
  /** The title of the sheet to choose in. Without one there is a page with a search. */
  sheet?: string;
};

export function ChoiceField<Option extends Named>(props: Props<Option>) {
  const { label, placeholder = 'Chọn kho', shown, sheet, ...choice } = props;
  // `shown` wins over the name even when it is 0, since ?? passes over null and undefined only. A
  // vehicle with assetID 7 reads "7", and with nothing chosen the value is '', which leaves room
  // for the placeholder.
  const value = String(shown ?? choice.chosen?.name ?? '');

  return (
    <ScanSelect required label={label} placeholder={placeholder} icon={WarehouseIcon} value={value}>
      {(open) =>
        sheet ? (
          <OptionList
            {...open}
            title={sheet}
            options={choice.options}
            textOf={({ name }) => name}
            isChosen={(option) => option === choice.chosen}
            onPick={choice.onPick}
          />
        ) : (
          <SearchPage {...open} {...choice} />
        )
      }
    </ScanSelect>
  );
}

/**
 * Case counts here: "kho" does not find "Kho A". A field that needs a looser search passes its own
 * `matches`. An option that comes without a name is treated as having an empty one, so the filter
 * does not throw.
 */
const byName = ({ name = '' }: Named, search: string) => name.includes(search);

/** The search stays after a choice, and goes when the page is left without one. */
function SearchPage<Option extends Named>(props: OpenSheet & Choice<Option>) {
  const { visible, onClose, options, chosen, onPick, matches = byName } = props;
  const [search, setSearch] = useState('');
  const wanted = useDeferredValue(search); // the letters show at once, the rows when there is time
  // Nothing is filtered while the page is hidden. The footer judges emptiness by these rows, so a
  // search that finds nothing counts as empty even when options are loaded.
  const rows = visible ? options.items.filter((option) => matches(option, wanted)) : [];

  // Runs when the modal closes itself, that is, without a pick.
  function leave() {
    setSearch('');
    onClose();
  }

  // Calls onClose directly, because going through leave would empty the search.
  function pick(option: Option) {
    onPick(option);
    onClose();
  }

  return (
    <ModalWithSearch
      modalVisible={visible}
      setModalVisible={leave}
      search={search}
      setSearch={setSearch}
      scrolls={false}
      Content={
        <FlatList
          data={rows}
          keyExtractor={(_, index) => String(index)}
          keyboardShouldPersistTaps="handled"
          initialNumToRender={15}
          renderItem={({ item }) => (
            <PressBase role="radio" checked={item === chosen} style={styles.row} onPress={() => pick(item)}>
              <ScanText>{item.name}</ScanText>
            </PressBase>
          )}
          ListFooterComponent={<OptionsState options={options} isEmpty={rows.length === 0} />}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    justifyContent: 'center',
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: BrandColors.divider,
  },
});
