/*
 * Searches assets by employee or by asset code, typed or scanned, and opens a found one for its
 * check. What is being entered (mode and text) is kept apart from the search that was last asked,
 * and the list follows the latter alone. Text field and scanner both end in find. Opening a card
 * leads to the check form, while its history button shows the log in a sheet.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/api/client/engine';
import {
  assetPagesOfCode,
  assetPagesOfEmployee,
  fetchListCheckLog,
  type AssetCheckLogEntry,
} from '@/api/tickets/assets';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { CodeScanner } from '@/components/capture/CodeScanner';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { useOpenFresh } from '@/components/data/useOpenFresh';
import { fixed } from '@/components/data/useOptions';
import { usePagedList } from '@/components/data/usePagedList';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { PickField } from '@/components/sheets/PickField';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { dayText } from '@/utils/dateTexts';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import { CheckCard } from './CheckCard';
import { ValidatedInput } from './ValidatedInput';

/**
 * The keys double as the stored mode: 1 searches by employee, 2 by asset code.
 */
const modes = { 1: 'Mã nhân viên', 2: 'Mã tài sản' };
type Search = { mode: keyof typeof modes; value: string };

/**
 * Picks the endpoint by the mode inside the search, not by the picker, so later pages stay with
 * the question that was asked. Object.assign gives this function the address property that a plain
 * arrow function would lack; both modes share the one of assetPagesOfCode.
 */
const found = Object.assign(
  ({ mode, value }: Search, page: number) =>
    mode === 1 ? assetPagesOfEmployee({ employeeId: value }, page) : assetPagesOfCode({ product_code: value }, page),
  { address: assetPagesOfCode.address },
);

/** Finds the assets to check: those of an employee, or those with a code. */
export default function ControlAsset() {
  const [mode, setMode] = useState<Search['mode']>(1);
  const [text, setText] = useState('');
  // Undefined means that nothing has been asked yet, which is different from a search without
  // results.
  const [search, setSearch] = useState<Search>();
  const [isReading, setReading] = useState(false);
  const [logOf, setLogOf] = useState<Id>();
  const list = usePagedList(found, search, { silent: true, keepsRows: false });
  // Navigates with the data that useOpenFresh hands back, not with the row that was pressed.
  const [open, isOpening] = useOpenFresh(
    list.current,
    ({ id }) => id,
    (data) => navigate('CreateAsset', { data, action: 'control' }),
  );
  // Forgets the search whenever the screen gains focus, so rows from before a check are not shown
  // after coming back; the typed text and the mode stay. The empty dependency list keeps the
  // callback the same between renders. Without it the effect would run again after setSearch and
  // wipe the new search at once.
  useFocusEffect(useCallback(() => setSearch(undefined), []));

  // Takes the text as an argument because a scanned code arrives directly and is not written into
  // the text field. Blank input is ignored and leaves the current list standing.
  function find(given: string) {
    const value = given.trim();
    if (!value) return;
    // Asking the same again reloads the list: ' AB12 ' after 'AB12' is trimmed to the same value.
    // The same text under the other mode is a new search.
    if (mode === search?.mode && value === search.value) list.reload();
    else setSearch({ mode, value });
  }

  // Before a search, the list is replaced by an empty one and gets no text for emptiness, so 'not
  // found' cannot appear too early. The log is tested against undefined, so that a falsy id would
  // still open it.
  return (
    <Screen title={localize('kiemketaisan')} background={ColorPalette.background} busy={isOpening}>
      <View style={styles.search}>
        <PickField
          look="bordered"
          label={localize('loctheo')}
          title={localize('chon')}
          value={modes[mode]}
          options={fixed([1, 2] as const)}
          textOf={(one) => modes[one]}
          isChosen={(one) => one === mode}
          onPick={setMode}
        />
        <View style={styles.row}>
          <ValidatedInput
            takesCodes
            placeholder="Tìm kiếm"
            autoCapitalize="characters"
            returnKeyType="search"
            style={styles.wide}
            value={text}
            onChangeText={setText}
            onEndEditing={() => find(text)}
          />
          <ButtonRow
            title={localize('quet')}
            color={ColorPalette.black}
            style={styles.scan}
            textStyle={styles.scanText}
            leftIcon={<MaterialCommunityIcons name="barcode-scan" size={24} color={ColorPalette.kavora} />}
            onPress={() => setReading(true)}
          />
        </View>
      </View>
      <PagedList
        list={search ? list : { items: [], isLoading: false }}
        empty={search && 'Không tìm thấy tài sản'}
        renderItem={(asset) => (
          <CheckCard asset={asset} onOpen={() => open(asset)} onHistory={() => setLogOf(asset.id)} />
        )}
      />
      <CodeScanner visible={isReading} onClose={() => setReading(false)} onCode={find} />
      {logOf !== undefined && <CheckLog id={logOf} onClose={() => setLogOf(undefined)} />}
    </Screen>
  );
}

const logRows: InfoRow<AssetCheckLogEntry>[] = [
  { label: 'Hành động:', value: (entry) => entry.action },
  { label: 'Thời gian:', value: (entry) => dayText(entry.created_at) },
  { label: 'Nhân viên kiểm kê:', value: (entry) => joined(entry.employee_id, entry.employee_name) },
];

/**
 * Mounted only while an id is set, so the log is loaded when the sheet opens and dropped when it
 * closes.
 */
function CheckLog({ id, onClose }: { id: Id; onClose: () => void }) {
  const log = useLoad(fetchListCheckLog, [id], { silent: true });

  return (
    <ModalListLocation visible title={localize('chon')} height="70%" scrolls={false} onClose={onClose}>
      <PagedList
        list={listOf(log)}
        empty="Không có dữ liệu"
        renderItem={(entry) => (
          <Card>
            <InfoRows item={entry} rows={logRows} missing="" />
          </Card>
        )}
      />
    </ModalListLocation>
  );
}

/**
 * The input takes the width that is left, while the scan button keeps to its basis of 100.
 */
const styles = StyleSheet.create({
  search: { gap: 8, padding: 12, backgroundColor: ColorPalette.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  wide: { flex: 1 },
  scan: { flexGrow: 0, flexBasis: 100, justifyContent: 'center' },
  scanText: { fontWeight: '600', color: ColorPalette.kavora },
});
