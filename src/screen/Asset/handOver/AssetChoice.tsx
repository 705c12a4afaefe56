/*
 * Lets the user choose among listed assets and guards that choice against a list that changes.
 * `useAssetChoice` holds the selection for the screen, which passes it back to `AssetChoice` to be
 * shown and toggled. Before acting on it the screen calls `chosen`, which reads the list anew and
 * gives the assets back only if each of them is still in it.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AssetInventoryRecord } from '@/api/tickets/assets';
import { PressBase } from '@/components/buttons/PressBase';
import { PagedList } from '@/components/data/PagedList';
import type { usePagedList } from '@/components/data/usePagedList';
import { useSelection } from '@/components/data/useSelection';
import { IconRadioOff } from '@/components/icons/IconRadioOff';
import { IconRadioOn } from '@/components/icons/IconRadioOn';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import { showWarningMessage } from '@/utils/messages';
import { codeRow, factRows, handOverRows, nameRow, renderImgList, type AssetRow } from '../shared/rows';

type List = ReturnType<typeof usePagedList<unknown, AssetInventoryRecord>>;

/** Which of the listed assets are to change hands. */
export function useAssetChoice(list: List) {
  const selection = useSelection(list.items, ({ id }) => id);

  /** What is chosen, for a press. Nothing when some of it has changed hands meanwhile: the user is to see that first. */
  async function chosen() {
    const listed = await list.current();
    // If the list could not be read, `listed` is undefined and no asset passes, so a failed
    // reading counts as a change. With 107 and 108 chosen and only 108 still listed, one is left
    // of two: the user is warned and the caller gets undefined. An empty choice gives an empty
    // array and no warning.
    const assets = selection.inOrderChosen.filter(({ id }) => listed?.some((one) => one.id === id));
    if (assets.length === selection.inOrderChosen.length) return assets;
    showWarningMessage('Danh sách đã thay đổi. Kiểm tra tài sản đã chọn, rồi bấm lại.');
    return undefined;
  }

  return { selection, chosen };
}

type Props = Pick<ReturnType<typeof useAssetChoice>, 'selection'> & { list: List };

/** Assets to choose from, for those who give and those who receive. "All" are those that have been loaded. */
export function AssetChoice({ list, selection }: Props) {
  const [tookAll, setTookAll] = useState(false);
  // Runs during rendering, so the button never shows "deselect" with nothing selected, for
  // instance after the last asset was unticked by hand. The update makes the condition false,
  // which keeps it from looping.
  if (tookAll && selection.selected.length === 0) setTookAll(false);

  // What was chosen on a later page does not come back chosen after the list has begun anew.
  const keepListed = useEffectEvent(() => selection.choose(selection.inOrderChosen));
  // Only a new load may trigger this. The effect event reads the latest selection without
  // depending on it; as a dependency, the selection would cause a write after each toggle.
  useEffect(() => keepListed(), [list.loadedAt]);

  function toggleAll() {
    // Goes by `tookAll` and not by what is selected: after a few assets were ticked by hand, the
    // first press still takes all that are loaded. Pages that arrive later do not join the choice,
    // and the next press clears it. On an empty list `tookAll` turns true and is set back in the
    // next render.
    selection.choose(tookAll ? [] : list.items);
    setTookAll(!tookAll);
  }

  return (
    <>
      <View style={styles.header}>
        <Text style={styles.title}>{localize('chonthietbicanbangiao')}</Text>
        <PressBase style={styles.all} onPress={toggleAll}>
          <Text style={textStyle(14, 'medium', 500, tookAll ? ColorPalette.red : ColorPalette.Primary_Color_1_1)}>
            {tookAll ? localize('bochon') : 'Chọn tất cả'}
          </Text>
        </PressBase>
      </View>
      <PagedList
        list={list}
        empty="Không tìm thấy sản phẩm bàn giao"
        renderItem={(item) => (
          <AssetHandOverCard item={item} isChosen={selection.isSelected(item)} onPress={() => selection.toggle(item)} />
        )}
      />
    </>
  );
}

const rows: AssetRow[] = [
  codeRow,
  nameRow,
  { label: 'NV sở hữu:', value: (asset) => joined(asset.employee_id, asset.employee_name) },
  {
    label: 'NV nhận bàn giao:',
    value: (asset) => joined(asset.r_emp_code, asset.r_emp_name),
    // The receiver matters only while a hand-over is open or was refused: `P`, `W` and `R` show
    // the row, while an empty status and `A` leave it out.
    when: ({ handover_status }) => handover_status && handover_status !== 'A',
  },
  ...factRows,
  ...handOverRows('Tình trạng bàn giao:', (item) => joined(item.r_manager_code, item.r_manager)),
];

type CardProps = { item: AssetInventoryRecord; isChosen: boolean; onPress: () => void };

/**
 * The checkbox is named after the code and the name, which is how it is told apart from the others
 * by a screen reader and in the tests. The pictures lie outside it, so pressing them does not
 * toggle the choice.
 */
const AssetHandOverCard = ({ item, isChosen, onPress }: CardProps) => (
  <Card>
    <PressBase
      role="checkbox"
      label={joined(item.product_code, item.name)}
      checked={isChosen}
      style={styles.facts}
      onPress={onPress}
    >
      <RowContent leftValue="Bàn giao:" rightComponent={isChosen ? <IconRadioOn /> : <IconRadioOff />} />
      <InfoRows item={item} rows={rows} />
    </PressBase>
    {!!item.image_urls?.length && renderImgList(item.image_urls)}
  </Card>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 15, backgroundColor: ColorPalette.white },
  title: { flex: 1, ...textStyle(14, 'medium', 500, ColorPalette.primaryText) },
  all: { justifyContent: 'center', minHeight: 48, paddingHorizontal: 15 },
  facts: { gap: 4 },
});
