/*
 * Shows the materials of one repair item with their total, and lets users with the rights add,
 * change or remove them. A supply picked from the catalogue and a stored line both go into the
 * `material` state and open the same sheet; `save` then tells the two apart and makes a line or
 * changes one. After each successful save or removal the list is loaded again, so the cards and
 * the total come from the stored lines.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { rowsIn } from '@/api/transport/lists';
import {
  deleteRepaireRuleDetailAPI,
  getRepaireMaterialAPI,
  getRepaireRuleDetailAPI,
  updateRepaireRuleDetailAPI,
} from '@/api/transport/maintenances';
import { PagedList } from '@/components/data/PagedList';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useOptions } from '@/components/data/useOptions';
import { PressableTextField } from '@/components/fields/PressableTextField';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { OptionList } from '@/components/sheets/OptionList';
import { FEATURES } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { useRights } from '@/store/useRights';
import { localize } from '@/utils/localize';
import { showSuccessMessage } from '@/utils/messages';
import { formatCurrency, numberWithCommas } from '@/utils/numbers';
import { navy } from '../shared/ActionButton';
import { CardButton } from '../shared/CardButton';
import { CardHead } from '../shared/CardHead';
import { bodyOf, draftOf, lineOf, type Line, type MaterialDraft } from './materials';
import { MaterialSheet } from './MaterialSheet';
import { RemovalQuestion, Total } from './parts';
import { newMaterial } from './records';
import { stepOf } from './ticketForm';

/** The materials of one repair item. Each change is stored at once. */
export default function AddCategoryMaintenance({ route }: ScreenProps<'AddCategoryMaintenance'>) {
  const { maintenance_id, repair_rule_id, status, repair_rule_name = 'Hạng mục' } = route.params;
  const { has } = useRights();
  // The right alone is not enough: when `stepOf` gives nothing for the status, neither adding nor
  // changing is offered.
  const canAdd = !!stepOf(status) && has(FEATURES.FLEET_MANAGEMENT__MAINTENANCES__MATERIAL__CREATE);
  const canChange = !!stepOf(status) && has(FEATURES.FLEET_MANAGEMENT__MAINTENANCES__MATERIAL__UPDATE);
  const item = { maintenance_id, repair_rule_id };
  const stored = useLoad(getRepaireRuleDetailAPI, [item]);
  const catalogue = useOptions(getRepaireMaterialAPI, [{ status: 'A' }], rowsIn, { warns: true });
  // Empty until the first answer is there, so an empty array alone does not mean that the item has
  // no materials.
  const lines = stored.data?.data?.map(lineOf) ?? [];

  const [isPicking, setPicking] = useState(false);
  const [search, setSearch] = useState('');
  /** What the sheet has begun with: beneath it the lines may load anew. */
  const [material, setMaterial] = useState<MaterialDraft | Line>();
  // The line whose removal is being asked about; while it is set, the question is visible.
  const [doomed, setDoomed] = useState<Line>();

  const create = useMake(newMaterial);
  const changes = useChange<Line>({
    // Looks the line up by id in the list as it is now. The result is undefined when somebody else
    // has removed it meanwhile.
    read: async ({ id }) => (await stored.current())?.data?.map(lineOf).find((line) => line.id === id),
    rows,
    // Puts the current line into whichever of the sheet and the question is open. The `&&` keeps
    // the other closed, since its state is undefined.
    show(now) {
      setMaterial(material && now);
      setDoomed(doomed && now);
    },
  });
  const [save, isSaving] = useAction(async (_, draft: MaterialDraft) => {
    // `unitPrice` is what the line came to before.
    const bodyFor = (line: Line) => ({ ...bodyOf(line, maintenance_id), id: line.id, unitPrice: line.unitPrice });
    // Only a stored line has `unitPrice`; a draft from the catalogue lacks it and goes to the
    // other branch.
    if (material && 'unitPrice' in material) {
      // Quantity and price are all that is taken from the draft. The rest of the body is built
      // from `now`, so the sheet's older copy does not overwrite it.
      const { qty, unit_price } = draft;
      await changes.change(updateRepaireRuleDetailAPI, (now) => [now.id, bodyFor(now)], material, { qty, unit_price });
    } else {
      // The item's id goes by another name in this body: `repair_rule_id` is sent as
      // `maint_repair_rule_id`.
      const body = { ...bodyOf(draft, maintenance_id), maint_repair_rule_id: repair_rule_id };
      // `known` hands over the lines that were loaded before this try. The error is thrown again
      // after the reload; swallowed here, it would let the code below report success.
      await create([body], { known: stored.fresh?.data }).catch(async (error: unknown) => {
        await stored.reload(); // an earlier try may have changed the list
        throw error;
      });
    }
    // Reached only when the service has accepted the change. After a failure the sheet and the
    // picker stay open, and what was entered is not lost. Success is told before the reload, as
    // the line is stored by then whatever becomes of the reload.
    setMaterial(undefined);
    setPicking(false);
    showSuccessMessage('Thành công');
    await stored.reload();
  });

  const [remove, isRemoving] = useAction(async (_, line: Line) => {
    // Works on the line as it was just read, not on the copy that the card showed. The question
    // closes only after this has succeeded, so a failed removal can be confirmed again.
    await changes.change(deleteRepaireRuleDetailAPI, (now) => [now.id, now], line);
    setDoomed(undefined);
    showSuccessMessage('Xóa thành công');
    await stored.reload();
  });

  // The search text lives in this component and would outlast the picker; without clearing it, the
  // next opening would show a narrowed catalogue.
  function closePicker() {
    setPicking(false);
    setSearch('');
  }

  // The footer gets no total until the lines have loaded, so that a 0 is not shown for an unknown
  // sum; lines of 200,000 and 50,000 then give 250,000. The picker stays open beneath the material
  // sheet: closing the sheet without saving leads back to the catalogue, while a successful save
  // closes both.
  return (
    <Screen
      title={repair_rule_name}
      busy={isSaving || isRemoving || catalogue.isLoading}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={<Total of={stored.data && { amount: lines.reduce((sum, line) => sum + line.unitPrice, 0) }} />}
    >
      {canAdd && (
        <View style={styles.band}>
          <PressableTextField label="Vật tư" placeholder="Vật tư" onPress={() => setPicking(true)} />
        </View>
      )}
      <PagedList
        list={{ ...stored, items: lines }}
        empty="Chưa có vật tư"
        renderItem={(line) => (
          <Card>
            <CardHead title={line.repair_supply_name}>
              {canChange && (
                <View style={styles.buttons}>
                  <CardButton
                    kind="edit"
                    color={ColorPalette.linkBlue}
                    of={line.repair_supply_name}
                    onPress={() => setMaterial(line)}
                  />
                  <CardButton kind="remove" of={line.repair_supply_name} onPress={() => setDoomed(line)} />
                </View>
              )}
            </CardHead>
            <InfoRows item={line} rows={rows} />
          </Card>
        )}
      />
      <OptionList
        visible={isPicking}
        staysOpen
        title={localize('danhsach')}
        search="Tìm kiếm"
        searchState={[search, setSearch]}
        options={catalogue}
        textOf={(supply) => supply.repair_supply_name ?? ''}
        searchIn={(supply) => supply.repair_supply_name || undefined}
        isChosen={({ id }) => id === material?.material_id}
        onPick={(supply) => setMaterial(draftOf(supply))}
        onClose={closePicker}
      />
      {material && <MaterialSheet material={material} onSave={save} onClose={() => setMaterial(undefined)} />}
      <RemovalQuestion
        title="Bạn có chắc muốn xóa vật tư này?"
        visible={!!doomed}
        onClose={() => setDoomed(undefined)}
        onConfirm={() => doomed && remove(doomed)}
      />
    </Screen>
  );
}

/**
 * Mind the two similar names: `unit_price` is the price of one unit, `unitPrice` the amount of the
 * whole line, which the footer adds up. A quantity or unit price of 0 is turned into an empty text
 * and so shows as blank, not as 0. The component above reads these rows only when it renders,
 * after the module has been evaluated, so they can stand below it.
 */
const rows: InfoRow<Line>[] = [
  { label: 'Số lượng:', value: (line) => numberWithCommas(line.qty || ''), missing: '' },
  { label: 'Đơn vị tính:', value: (line) => line.unit },
  { label: 'Đơn giá:', value: (line) => numberWithCommas(line.unit_price || ''), missing: '' },
  { label: 'Thành tiền:', value: (line) => formatCurrency(line.unitPrice) },
  { label: 'Mô tả:', value: (line) => line.description, isParted: true, isLong: true },
];

const styles = StyleSheet.create({
  band: { padding: 12, backgroundColor: ColorPalette.white },
  buttons: { flexDirection: 'row' },
});
