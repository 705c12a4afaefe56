/*
 * Draws a searchable list of bills, while the bills themselves and their loading belong to the
 * caller. Typed text and scanned codes meet in search, which keeps the code for the chip and hands
 * it to onSearch. Clearing the chip takes the same path with an empty code.
 */
import { useRef, useState } from 'react';
import type { ReactElement } from 'react';

import { CodeScanner } from '@/components/capture/CodeScanner';
import { PagedList } from '@/components/data/PagedList';
import { HeaderFilter } from '@/components/headers/HeaderFilter';
import { SearchChip } from '@/components/rows/SearchChip';
import { Screen } from '@/components/screen/Screen';

type Props<Bill> = {
  title?: string;
  bills?: Bill[];
  load: { isLoading: boolean; retry?: () => void };
  busy?: boolean;
  /** A code has been typed or scanned. An empty one stands for all bills. */
  onSearch: (code: string) => void;
  /** Emptying the search bar is a search, too. */
  searchesOnClear?: boolean;
  renderBill: (bill: Bill) => ReactElement;
};

/** The bills behind a figure, with a search bar and a reader that stays open. */
export function BillList<Bill>({
  title = 'Danh sách vận đơn',
  bills = [],
  load,
  busy,
  onSearch,
  searchesOnClear,
  renderBill,
}: Props<Bill>) {
  const [hasSearchBar, showSearchBar] = useState(false);
  const [isScanning, setScanning] = useState(false);
  // A ref, since nothing that is drawn depends on the unfinished text: a keystroke causes no
  // render here, and the end of editing still reads the latest value.
  const typed = useRef('');
  // The code last searched for, not the one being typed. The chip and the start of the paged list
  // follow it.
  const [shown, setShown] = useState('');

  function search(code: string) {
    setShown(code);
    onSearch(code);
  }

  // Without searchesOnClear, emptying the bar changes the ref alone; the chip and the earlier
  // search stay until editing ends or the search is pressed.
  function type(text: string) {
    typed.current = text;
    if (!text && searchesOnClear) search('');
  }

  return (
    <Screen
      busy={busy}
      header={
        <HeaderFilter
          title={title}
          haveSearchBar={hasSearchBar}
          onPressSearch={() => showSearchBar(!hasSearchBar)}
          onPressScan={() => setScanning(true)}
          onChangeValue={type}
          onEndEditing={() => search(typed.current)}
          onSearch={() => search(typed.current)}
        />
      }
    >
      {!!shown && <SearchChip isAlone text={`Vận đơn: ${shown}`} onClear={() => search('')} />}
      <PagedList
        list={{ items: bills, isLoading: load.isLoading, retry: load.retry, start: shown }}
        renderItem={renderBill}
      />
      <CodeScanner
        readsOn
        fixed="sheet"
        visible={isScanning}
        title="Quét vận đơn"
        onCode={search}
        onClose={() => setScanning(false)}
      />
    </Screen>
  );
}
