/*
 * Frames a list of bills with a search field, a code scanner, a line with the total, and the
 * caller's footer and sheets. The list and the search belong to the caller; this screen changes
 * the search first and then reloads the list. Typed and read codes meet in `look`, while a pull on
 * the list goes through `refresh`.
 */
import { useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CodeScanner } from '@/components/capture/CodeScanner';
import { FoldableList } from '@/components/data/FoldableList';
import { usePagedList } from '@/components/data/usePagedList';
import { ScanTextInput } from '@/components/fields/ScanTextInput';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { MyHeader } from '@/components/headers/MyHeader';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { WaitingPhotos } from '@/features/billPhotos/WaitingPhotos';
import { localize } from '@/utils/localize';
import type { BillSearch } from './useBillSearch';

type Props<Bill> = Pick<
  ComponentProps<typeof FoldableList<Bill>>,
  'sectionOf' | 'keyOf' | 'renderHeader' | 'renderItem'
> & {
  title: string;
  list: ReturnType<typeof usePagedList<never, Bill>>;
  search: BillSearch;
  /** A code that is read goes into the search field. */
  showsRead?: boolean;
  /** What else a pull on the list loads anew. */
  onRefresh?: () => void;
  /** What can be done with the chosen bills. */
  footer?: ReactNode;
  busy?: boolean;
  /** The sheets. */
  children: ReactNode;
};

/** The frame of the express courier's lists: bills under their customers, found by a typed or read code. */
export function BillListScreen<Bill>({
  title,
  list,
  search,
  showsRead,
  onRefresh,
  footer,
  busy,
  children,
  ...rows
}: Props<Bill>) {
  const [isReading, setReading] = useState(false);
  // `text` is what stands in the field, `wanted` what the list is searched for; the two differ
  // while the courier types.
  const { text, change, wanted } = search;

  function look(code: string, isBrief?: boolean) {
    search.look({ code, isBrief });
    // Runs on every search, so entering the same code again loads the list anew.
    list.reload();
  }

  function read(code: string) {
    // A read code does not pass through the field, so it has to be put there. Otherwise it appears
    // only in the line with the total.
    if (showsRead) change(code);
    look(code, true);
  }

  function refresh() {
    // A pull ends the search before the list is reloaded, so it brings back the bills without a
    // code.
    search.showAll(true);
    list.reload();
    onRefresh?.();
  }

  // The total falls back in steps: with none given, 12 loaded bills show 12; with no bills it is
  // "-" during loading or after an error, and 0 otherwise. `reload` is set after `...list`, so a
  // pull runs the whole `refresh`.
  return (
    <Screen header={<MyHeader title={title} />} footer={footer} busy={busy}>
      <WaitingPhotos />
      <ScanTextInput
        placeholder={localize('nhapmado')}
        returnKeyType="search"
        value={text}
        onChangeText={change}
        onEndEditing={() => look(text.trim())}
        onPress={() => setReading(true)}
      />
      <View style={styles.summary}>
        <Text style={styles.total}>
          Tổng đơn: {list.total ?? (list.items.length || (list.isLoading || list.error ? '-' : 0))}
          {!!wanted.code && ` · Mã: ${wanted.code}`}
        </Text>
        {!!wanted.code && <HeaderButton icon="x" size={18} onPress={() => search.showAll()} />}
      </View>
      <FoldableList {...rows} list={{ ...list, reload: refresh }} empty={localize('khongtimthayvandon')} />
      <CodeScanner visible={isReading} onClose={() => setReading(false)} onCode={read} />
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, minHeight: 36, marginBottom: -6 },
  total: { flex: 1, fontWeight: '600', color: ColorPalette.black },
});
