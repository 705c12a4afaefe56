/*
 * Puts together the screen on which the courier searches and filters the bills of a day.
 * useWorklist loads the bills and holds what is really looked for, in wanted; the state here is
 * what stands in the field and in the filter sheet, and which overlay is open. Typing, scanning,
 * filtering and clearing a chip all end in look. That replaces wanted as a whole, so a caller has
 * to pass on whichever half should stay.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CodeScanner } from '@/components/capture/CodeScanner';
import { IconLabelledInput } from '@/components/fields/IconLabelledInput';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { SearchChip } from '@/components/rows/SearchChip';
import { Screen } from '@/components/screen/Screen';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { ColorPalette } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { localize } from '@/utils/localize';
import { BillList } from './BillList';
import { CountBar } from './CountBar';
import { useWorklist } from './useWorklist';
import { filterFields, filterText, type WorklistFilter } from './worklist';

/** The bills that the courier has to deliver. */
export default function LisBillDelivery() {
  const { bills, now, day, pickDay, wanted, look } = useWorklist();
  const [text, setText] = useState('');
  const [isTyped, setTyped] = useState(false); // since the last search
  const [filter, setFilter] = useState<WorklistFilter>({});
  // One value for both overlays, so the scanner and the filter sheet cannot be open together.
  const [open, setOpen] = useState<'scanner' | 'filter'>();
  const close = () => setOpen(undefined);

  function change(typed: string) {
    setText(typed);
    setTyped(true);
  }

  /** A field that is left as it was does not take away what a reader has found. */
  function search() {
    const code = text.trim();
    // If a reader found KV1 and the empty field is merely left, isTyped is false and wanted is
    // set, so nothing happens. Typing KV1 after a search for KV1 asks for nothing either. Once a
    // return has emptied wanted, text still in the field is searched for again, even if untouched.
    if ((isTyped || !wanted) && code !== (wanted?.code ?? '')) look({ code });
    setTyped(false);
  }

  function read(code: string) {
    look({ code });
    setTyped(false);
  }

  function applyFilter(applied: WorklistFilter) {
    setFilter(applied);
    // Takes the code from the field and not from wanted, so text that was typed but not yet
    // searched for counts as well.
    look({ code: text.trim(), filter: applied });
  }

  function forgetCode() {
    // The field is emptied too, or the next filter would bring the old code back.
    setText('');
    look({ filter: wanted?.filter });
  }

  function forgetFilter() {
    setFilter({});
    // The code comes from wanted here, as one found by a reader does not stand in the field.
    look({ code: wanted?.code });
  }

  // An empty filter gives an empty text, which keeps its chip away.
  const filtered = filterText(wanted?.filter ?? {});

  return (
    <Screen
      header={
        <HeaderStyle1 title={localize('vdtrahang')} actions={[{ icon: 'filter', onPress: () => setOpen('filter') }]} />
      }
      background={ColorPalette.background}
      busy={bills.isLoading}
    >
      <WaitingPhotos />
      <IconLabelledInput
        placeholder="Nhập mã vận đơn"
        autoCapitalize="characters"
        autoCorrect={false}
        returnKeyType="search"
        icon="maximize"
        style={styles.search}
        value={text}
        onChangeText={change}
        onEndEditing={search}
        onPress={() => setOpen('scanner')}
      />
      <CountBar day={day} onDay={pickDay} {...bills.total} />
      {(!!wanted?.code || !!filtered) && (
        <View style={styles.chips}>
          {!!wanted?.code && <SearchChip text={`Tìm kiếm với mã: ${wanted.code}`} onClear={forgetCode} />}
          {!!filtered && <SearchChip text={`Lọc: ${filtered}`} onClear={forgetFilter} />}
        </View>
      )}
      <BillList bills={bills} now={now} />

      <CodeScanner visible={open === 'scanner'} onClose={close} onCode={read} />
      <FilterSheet
        visible={open === 'filter'}
        fields={filterFields}
        filter={filter}
        initial={{}}
        onApply={applyFilter}
        onClose={close}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { margin: 12, marginBottom: 2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 8, paddingHorizontal: 12 },
});
