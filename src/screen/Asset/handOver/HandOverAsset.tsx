/*
 * Shows what the signed-in employee holds on two tabs, single assets and batches, and leads on to
 * handing over and to accepting. The partner code from the courier store drives both lists and the
 * right to hand over. The first footer button acts on the active tab: it opens the selection
 * screen for single assets, or a sheet over this screen for batches. The lists below build their
 * cards from the shared row definitions and press on into the detail screen or the clipboard.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { assetPages, fetchInventoryLo, type AssetBatchRecord } from '@/api/tickets/assets';
import { PressBase } from '@/components/buttons/PressBase';
import { listOf } from '@/components/data/listOf';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { usePagedList } from '@/components/data/usePagedList';
import { Feather } from '@/components/icons/Feather';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { useAssetDeclarers } from '@/features/assetRights/useAssetDeclarers';
import { useOnceTrue } from '@/features/assetRights/useAssetRights';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { copyText } from '@/platform/clipboard';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { showErrorMessage } from '@/utils/messages';
import { AssetButton } from '../shared/AssetButton';
import {
  checkRow,
  codeRow,
  dayRows,
  factRows,
  handOverRows,
  nameRow,
  renderImgList,
  stockRow,
  usageRow,
} from '../shared/rows';
import { BatchSheet } from './BatchSheet';

/**
 * The order matters: index 0 stands for single assets and index 1 for batches wherever the tab is
 * compared.
 */
const tabs = [{ name: 'Tài sản lẻ' }, { name: 'Tài sản lô' }];
const empty = 'Không có dữ liệu';

/** The user's own assets and batches. Everybody may receive some; not everybody may hand them over. */
export default function HandOverAsset({ route }: ScreenProps<'HandOverAsset'>) {
  // Empty while no courier is known. Neither list is mounted then, so no list is asked for with an
  // empty holder.
  const code = useCourier()?.partnerId ?? '';
  const declarers = useAssetDeclarers();
  // The right needs a known code that is also among the declarers. The button stays visible
  // without it, and handOver answers with a message.
  const mayHandOver = useOnceTrue(!!code && declarers.includes(code));
  // Exactly 1 opens the batches; a missing or different parameter falls back to single assets. It
  // is read as initial state, so a later change of the parameter does not move the tab.
  const [tab, setTab] = useState(route.params?.tab === 1 ? 1 : 0);
  const [isSearching, setSearching] = useState(false);

  function handOver() {
    if (!mayHandOver) showErrorMessage('Bạn không có quyền vào chức năng này!');
    else if (tab === 0) navigate('SelectHandOverAsset');
    else setSearching(true);
  }

  const footer = (
    <>
      <AssetButton text={localize('bangiao')} colour={ColorPalette.background} onPress={handOver} />
      <AssetButton text={localize('xacnhanbangia')} onPress={() => navigate('AcceptHandOverAsset')} />
    </>
  );

  return (
    <Screen
      title={localize('bangiaotaisan')}
      background={ColorPalette.background}
      footer={footer}
      footerBackground={ColorPalette.dark}
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={setTab}>
        {!!code && (tab === 0 ? <Assets holder={code} /> : <Batches holder={code} />)}
      </SwipeTabs>
      <BatchSheet visible={isSearching} holder={code} onClose={() => setSearching(false)} />
    </Screen>
  );
}

/**
 * The same for each asset, so it is built once, unlike batchRows.
 */
const assetRows = [codeRow, nameRow, ...factRows, ...handOverRows('Tình trạng bàn giao:')];

/**
 * The pictures lie outside the pressable part, so a press on them does not open the asset. With
 * action 'show' the detail screen is read-only and has no send button.
 */
const Assets = ({ holder }: { holder: string }) => (
  <PagedList
    list={usePagedList(assetPages, { employeeId: holder, asset_type: 2, is_active: 'Y' }, { silent: true })}
    empty={empty}
    renderItem={(asset) => (
      <Card>
        <PressBase style={styles.facts} onPress={() => navigate('CreateAsset', { data: asset, action: 'show' })}>
          <InfoRows item={asset} rows={assetRows} />
        </PressBase>
        {renderImgList(asset.image_urls)}
      </Card>
    )}
  />
);

/**
 * A function, because the features differ from batch to batch. A feature 'Size' with option 'L'
 * becomes a row 'Size:' showing L, between the name and the stock; a batch without features adds
 * no such row.
 */
const batchRows = ({ features, batch_code }: AssetBatchRecord): InfoRow<AssetBatchRecord>[] => [
  nameRow,
  ...(features ?? []).map(({ feature_name = '', option_name }) => ({
    label: `${feature_name}:`,
    value: () => option_name,
  })),
  stockRow,
  {
    label: 'Mã lô:',
    // Returns an element instead of text so that the code can be pressed to copy it. The promise
    // of the copy is deliberately not awaited.
    value: () => (
      <PressBase
        label={`Sao chép ${batch_code}`}
        hitSlop={12}
        style={styles.code}
        onPress={() => void copyText(batch_code, 'Copy thành công')}
      >
        <Text>{batch_code}</Text>
        <Feather name="copy" size={15} color={ColorPalette.qox} />
      </PressBase>
    ),
  },
  ...dayRows,
  usageRow,
  checkRow,
  ...handOverRows('Bàn giao:'),
];

/**
 * Batches come through useLoad rather than page by page, so listOf turns the result into the shape
 * that PagedList takes.
 */
const Batches = ({ holder }: { holder: string }) => (
  <PagedList
    list={listOf(useLoad(fetchInventoryLo, [{ employee_id: holder, in_stock: true }], { silent: true }))}
    empty={empty}
    renderItem={(batch) => (
      <Card>
        <InfoRows item={batch} rows={batchRows(batch)} />
        {renderImgList(batch.image_urls)}
      </Card>
    )}
  />
);

const styles = StyleSheet.create({
  facts: { gap: 4 },
  code: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 24 },
});
