/*
 * Enters one stop of a booking in a sheet, either a warehouse or a customer's address, with
 * kilometres, expected time and weights. The choice between the two weights is kept in the outer
 * component, the rest in `Fields`. There `entered` is what was stored and `form` is what is shown
 * and sent, worked out from it on each render; all fields write through `change`. Adding passes
 * the form through `placeOf`, and only a complete place reaches `onAdd`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Id } from '@/api/client/engine';
import { RadioRow } from '@/components/buttons/RadioRow';
import { SendsForm } from '@/components/fields/marks';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { useUser } from '@/store/users';
import { showErrorMessage } from '@/utils/messages';
import { numberWithCommasChange } from '@/utils/numbers';
import { ActionButton } from '../shared/ActionButton';
import { BranchField } from '../shared/BranchField';
import { BranchWarehouseField } from '../shared/BranchWarehouseField';
import { CardHead } from '../shared/CardHead';
import { warehouseLabel } from '../shared/loads';
import { MomentField } from '../shared/MomentField';
import { half, Line } from '../shared/Section';
import { AddressFields } from './AddressFields';
import { noAddress, noWarehouse, placeOf, withOneWeight, type PlaceForm, type PlaceKind } from './enteredPlace';

/**
 * `drops` holds the blanks for the other kind: choosing the warehouse empties the address fields
 * and the other way round, so a stop doesn't carry remains of both.
 */
const kinds = [
  { kind: 'warehouse', label: 'Kho Kavora', drops: noAddress },
  { kind: 'address', label: 'Kho khách hàng', drops: noWarehouse },
] as const;

/**
 * The field names are keys of the form, and the type `Weight` is derived from them, so another
 * entry here widens that type as well.
 */
const weights = [
  { field: 'weight_pickup', choice: 'Nhận hàng:', label: 'Nhận hàng' },
  { field: 'weight_ship', choice: 'Trả hàng', label: 'Trả hàng' },
] as const;

type Weight = (typeof weights)[number]['field'];
type Props = { originId?: Id; onAdd: (place: PlaceForm) => void; onClose: () => void };

/** Enters a stop of a booking. Whether goods are taken or brought stays for the next stop, unless this one is given up. */
export function PlaceSheet({ visible, originId, onAdd, onClose }: Props & { visible: boolean }) {
  const [weight, setWeight] = useState<Weight>('weight_pickup');

  // Runs when the sheet itself is closed. Adding a stop calls `onClose` directly and so keeps the
  // chosen weight.
  function giveUp() {
    setWeight('weight_pickup');
    onClose();
  }

  return (
    <ModalListLocation visible={visible} title="Kho báo tải" onClose={giveUp} style={styles.form}>
      <Fields {...{ originId, onAdd, onClose, weight, setWeight }} />
    </ModalListLocation>
  );
}

function Fields({
  originId,
  onAdd,
  onClose,
  weight,
  setWeight,
}: Props & { weight: Weight; setWeight: (weight: Weight) => void }) {
  // Without a driver the branch simply starts out undefined.
  const { org_code, org_name } = useUser('Driver') ?? {};
  const [kind, setKind] = useState<PlaceKind>('warehouse');
  const [showsErrors, setShowsErrors] = useState(false);
  // Given as a function so that it runs once; the expected time starts at the moment when the
  // fields are first drawn.
  const [entered, setEntered] = useState<PlaceForm>(() => ({
    ...noWarehouse,
    org_code,
    org_name,
    expected_at: Date.now(),
    expected_km: 0,
    weight_pickup: 0,
    weight_ship: 0,
  }));
  const [listedBranch, setListedBranch] = useState(org_code); // its warehouses stay on offer when its field is emptied
  // The first check matters when there is no origin: without it, a missing origin and a missing
  // warehouse could count as equal.
  const isOrigin = !!originId && entered.to_wh_id === originId;
  // The origin keeps both weights and both fields stay editable. Any other stop goes through
  // `withOneWeight` with the chosen one, and only that field can be edited.
  const form = isOrigin ? entered : withOneWeight(entered, weight);
  // Builds on the `form` of this render and not on the latest state. Two calls in one handler
  // would both start from the same form and the second would undo the first, so put all parts into
  // one call.
  const change = (part: Partial<PlaceForm>) => setEntered({ ...form, ...part });

  // The form holds numbers and the field shows them as plain text: 1500 stands there as "1500",
  // and what is typed is turned back into a number.
  const numberField = (field: Weight | 'expected_km') => ({
    keyboardType: 'number-pad' as const,
    value: String(form[field]),
    onChangeText: (text: string) => change({ [field]: Number(numberWithCommasChange(text)) }),
  });

  function addWhIncurred() {
    const place = placeOf(form, kind);
    // Set both ways, so the marks also go away once the place is complete.
    setShowsErrors(!place);
    if (!place) return showErrorMessage('Vui lòng nhập đầy đủ thông tin');
    onAdd(place);
    onClose();
  }

  return (
    <>
      <CardHead title="Điểm nhận - trả hàng" />
      <Line>
        {kinds.map((one) => (
          <RadioRow
            key={one.kind}
            label={one.label}
            style={half}
            checked={kind === one.kind}
            onPress={() => {
              // The kind and the blanks belong together: the kind decides which fields are drawn
              // and what `placeOf` is asked for.
              setKind(one.kind);
              change(one.drops);
            }}
          />
        ))}
      </Line>
      {kind === 'address' ? (
        <AddressFields form={form} change={change} showsErrors={showsErrors} />
      ) : (
        <>
          <BranchField
            org={form.org_code ? { value: form.org_code, name: form.org_name ?? '' } : undefined}
            onPick={({ value, name }) => {
              // The offered warehouses follow the picked branch, and the chosen warehouse is
              // emptied because it came from the former one. Clearing the branch touches neither.
              setListedBranch(value);
              change({ org_code: value, org_name: name, ...noWarehouse });
            }}
            onClear={() => change({ org_code: '', org_name: '' })}
          />
          <BranchWarehouseField
            label="Kho"
            title="Chọn kho báo tải"
            org_code={listedBranch}
            value={form.wh_to_name}
            chosenId={form.to_wh_id}
            onPick={(one) =>
              change({ to_wh_id: one.id, to_wh_name: one.warehouse_name, wh_to_name: warehouseLabel(one) })
            }
            onClear={() => change(noWarehouse)}
            isError={showsErrors && !form.to_wh_id}
          />
        </>
      )}
      <Line>
        <OutlinedTextField
          label="Số km phát sinh"
          style={styles.distance}
          isError={showsErrors && !form.expected_km}
          {...numberField('expected_km')}
        />
        <MomentField
          label="TG dự kiến có hàng"
          style={styles.time}
          numberOfLines={2}
          minuteStep={5}
          value={form.expected_at}
          onPick={(at) => change({ expected_at: at.getTime() })}
        />
      </Line>
      <CardHead title="Khối lượng hàng (Kg)" />
      {weights.map(({ field, choice, label }) => (
        <Line key={field}>
          {isOrigin ? (
            <Text style={half}>{choice}</Text>
          ) : (
            <RadioRow
              label={choice}
              style={half}
              checked={weight === field}
              onPress={() => {
                // `weight` keeps its old value until the next render, so the new field is passed
                // to `withOneWeight` directly. `change` would not do here, as it only merges parts
                // into the form.
                setWeight(field);
                setEntered(withOneWeight(form, field));
              }}
            />
          )}
          <OutlinedTextField
            label={label}
            style={half}
            editable={isOrigin || weight === field}
            {...numberField(field)}
          />
        </Line>
      ))}
      <SendsForm>
        <Line>
          <ActionButton title="Thêm điểm dừng" icon="plus" onPress={addWhIncurred} />
        </Line>
      </SendsForm>
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10, paddingHorizontal: 16, paddingBottom: 16 },
  distance: { flex: 2 },
  time: { flex: 3 },
});
