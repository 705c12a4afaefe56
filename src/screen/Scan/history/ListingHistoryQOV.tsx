/*
 * Shows the items scanned into one code, in tabs, with a search over what was loaded. The code
 * comes from the route and is the only thing asked of the service. Searching sends no request: it
 * passes a text to `tabsOf`, which builds the tabs from the same data.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { View } from 'react-native';

import { getListScannedWarehouse_QOV } from '@/api/courier/warehouseScans';
import { IconPress } from '@/components/buttons/IconPress';
import { useLoad } from '@/components/data/useLoad';
import type { ScreenProps } from '@/navigation/params';
import { FlashMessageError, getMessage, ifRefused, telling } from '../shared/feedback';
import { ScanSearchIcon } from '../shared/icons';
import { ScanScreen } from '../shared/ScanScreen';
import { InputModal } from '../shared/sheets';
import { tabsOf } from '../scanning/scannedItems';
import { ScannedTabs } from '../scanning/ScannedTabs';

/**
 * The reply's own error text comes first, and the general message fills in when that yields
 * nothing.
 */
const loadItems = telling(
  getListScannedWarehouse_QOV,
  ifRefused(({ reply, message }) => FlashMessageError('Cảnh báo', getMessage(reply.errorMessage) || message)),
);

/** What was scanned into a code. */
export default function ListingHistoryQOV({ route }: ScreenProps<'ListingHistoryQOV'>) {
  const list = useLoad(loadItems, [{ OLBWHOperationValue: route.params.value }], { silent: true });
  const [tab, setTab] = useState(0);
  const [isSearching, setSearching] = useState(false);
  // `typed` is the draft in the dialog and `search` the text in force, so the tabs stay as they
  // are while someone types.
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState('');
  // Each return to the screen shows the full list again. Without `useCallback` the effect would
  // run after every render and wipe a search just set.
  useFocusEffect(useCallback(() => setSearch(''), []));

  // Goes back to the first tab, so that the result is not read from whichever tab was open.
  function find() {
    setSearch(typed);
    setTab(0);
    setSearching(false);
  }

  return (
    <ScanScreen
      title="Chi tiết"
      right={
        <IconPress label="Tìm kiếm" onPress={() => setSearching(true)}>
          <ScanSearchIcon />
        </IconPress>
      }
    >
      <View style={{ flex: 1, paddingTop: 12 }}>
        <ScannedTabs tabs={tabsOf(list.data, search)} active={tab} onChange={setTab} load={list} empty="Trống" />
      </View>
      <InputModal
        autoFocus
        visible={isSearching}
        placeholder="Nhập mã"
        titleButton="Tìm kiếm"
        value={typed}
        onChangeText={(text) => setTyped(text.trim())}
        onClose={() => setSearching(false)}
        onPress={find}
      />
    </ScanScreen>
  );
}
