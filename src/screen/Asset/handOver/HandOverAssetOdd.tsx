/*
 * Collects the receiver, the approving manager and the giver's own unit, then posts the handover.
 * The route's type decides between single assets and a batch, and with it the record kind, the
 * extra fields and whether the choice is read again from the service. Sending runs in a fixed
 * order: look up both employees, check for gaps, make the handover with the chosen ids, then lock
 * the form.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { allPages } from '@/api/client/pages';
import { fetchDepartement, fetchPosition } from '@/api/hr/departments';
import { freeAssetPages } from '@/api/tickets/assets';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useOfCode } from '@/components/data/useOfCode';
import { useOptions } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { RowContent } from '@/components/rows/RowContent';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { EmployeeField } from '@/features/employee/EmployeeField';
import { inErp, useEmployee, type Employee } from '@/features/employee/useEmployee';
import type { Routes, ScreenProps } from '@/navigation/params';
import { isSameId } from '@/utils/ids';
import { joined } from '@/utils/joined';
import { localize } from '@/utils/localize';
import { showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { AssetButton } from '../shared/AssetButton';
import { useOwnProfile } from '../shared/useOwnProfile';
import { freeAssetsOf, useHandOver } from './useHandOver';

/**
 * An entry without a name is dropped, since flatMap flattens the empty array away. Without data
 * the result is undefined, not an empty list.
 */
const namesIn = ({ data }: { data?: { name?: string }[] }) => data?.flatMap(({ name }) => name ?? []);

/** Whoever typed it in small letters: its owner looks for what is meant for them by the code of their login. */
const codeOf = ({ code }: Employee) => code.trim().toUpperCase();

/** Names who receives the chosen assets, or an amount of a batch, and who approves that. */
export default function HandOverAssetOdd({ route: { params } }: ScreenProps<'HandOverAssetOdd'>) {
  // Different parameters give a different key and so a new Form. Otherwise the ids, the typed text
  // and the lock of a finished handover would carry over into the next one.
  return <Form key={JSON.stringify(params)} {...params} />;
}

function Form({ type, data, batch_code, amount }: Routes['HandOverAssetOdd']) {
  const { code, profile, isUnknown } = useOwnProfile();
  // Whatever is not 'odd' counts as a batch.
  const isBatch = type !== 'odd';
  const handOver = useHandOver(isBatch);
  // Starts with the ids from the route and is replaced through show below. The quantity on screen
  // and the ids that are sent both come from here.
  const [ids, setIds] = useState(data);
  const assets = useChange<Id[]>({
    async read(chosen) {
      if (isBatch) return chosen; // the service knows its stock
      // Goes through the whole list of free assets, because an id missing from a partial list
      // would be taken for no longer free.
      const free = await allPages(freeAssetPages, freeAssetsOf(code));
      // Keeps what was chosen and is still free: with 1, 2 and 3 chosen and 1, 3 and 9 free, 1 and
      // 3 are left.
      const left = chosen.filter((id) => free.some((asset) => isSameId(asset.id, id)));
      // Returns undefined instead of an empty list when nothing of the choice remains, so no
      // handover is built without assets.
      return left.length > 0 ? left : undefined;
    },
    rows: [{ label: 'Số lượng', value: (now) => now.length }],
    show: setIds,
  });
  const receiver = useEmployee(inErp);
  const manager = useEmployee(inErp);
  const departments = useOptions(fetchDepartement, [], namesIn);
  const positions = useOptions(fetchPosition, [], namesIn);
  const { form, change, field } = useForm({ department: '', position: '', reason: '', representative: '' }, {});
  // Tied to the trimmed code of the receiver, because a position picked for one person says
  // nothing about another.
  const picked = useOfCode(receiver.code.trim(), { position: '' });
  // Has three states: undefined before the first try, true after a try with gaps, false after a
  // complete one. While it is undefined, isRefused decides whether gaps are marked.
  const [isTried, setTried] = useState<boolean>();
  const [isDone, setDone] = useState(false);
  // An empty text from the profile counts as missing as well, hence || and not ??. The unit helper
  // below decides the same way, so what is sent matches what is shown.
  const departments_name = profile?.sub_department_name || form.department;
  const position_name = profile?.position_name || form.position;

  const [send, isSending] = useAction(async () => {
    // Both lookups run side by side. Their results, to and head, supply the names in the body, so
    // sending does not depend on a field having lost focus first.
    const [to, head] = await Promise.all([receiver.look(), manager.look()]);
    const r_position = to?.position_name || picked.position;
    const isComplete = departments_name && position_name && r_position && to && head;
    setTried(!isComplete);
    if (!isComplete) return;
    // These records belong to the render in which sending began. If a name was not on screen by
    // then, the user is asked to check it and press again, even when the lookup has just
    // succeeded.
    if (!receiver.record || !manager.record)
      return showWarningMessage('Kiểm tra tên người nhận và trưởng bộ phận, rồi bấm lại.');

    // The body takes its ids from the argument and not from the state, so it follows a list that
    // read has shortened. For a single asset, spreading false adds nothing; a batch adds its code,
    // amount and branch representative.
    await assets.make(handOver, ids, (asset_inventory_id) => [
      {
        asset_inventory_id,
        departments_name,
        position_name,
        r_emp_code: codeOf(receiver),
        r_emp_name: to.full_name,
        r_org: to.org_name,
        r_post: to.post_name,
        r_departments: to.sub_department_name ?? '',
        r_position,
        r_manager_code: codeOf(manager),
        r_manager: head.full_name,
        reason_handover: form.reason,
        ...(isBatch && { batch_code, amount, branch_handedover: form.representative }),
      },
    ]);
    // The screen stays open after success. This disables the button and the fields, so the same
    // handover cannot be pressed through again.
    setDone(true);
    showSuccessMessage('Bàn giao tài sản thành công');
  });

  // Marks the gaps before the first try when the own profile is unknown or one of the unit lists
  // was refused, since the user then has to fill in more by hand.
  const isRefused = isUnknown || [departments, positions].some(({ error }) => error instanceof Refusal);
  const missing = { isError: isTried ?? isRefused, textError: localize('khongduocdetrong') };

  /** What the ERP knows is shown. What it lacks is picked. */
  const unit = (
    label: string,
    known: string | undefined,
    value: string,
    units: typeof departments,
    onPick: (name: string) => void,
  ) =>
    known ? (
      <RowContent leftValue={`${label}:`} rightValue={known} />
    ) : (
      <PickField
        label={label}
        search="Tìm kiếm"
        {...(!value && missing)}
        value={value}
        editable={!isDone}
        options={units}
        textOf={(name) => name}
        isChosen={(name) => name === value}
        onPick={onPick}
      />
    );

  const person = (label: string, employee: Employee) => (
    <EmployeeField label={label} employee={employee} editable={!isDone} {...(!employee.code.trim() && missing)} />
  );

  return (
    <FormScreen
      title={localize('bangiaotaisan')}
      busy={isSending}
      footer={<AssetButton text={localize('bangiao')} disabled={isDone} onPress={() => send()} />}
    >
      {isBatch && <RowContent leftValue="Mã lô:" rightValue={batch_code} />}
      <RowContent leftValue="Số lượng:" rightValue={isBatch ? amount : ids.length} />
      <RowContent leftValue="Người bàn giao:" rightValue={joined(code, profile?.full_name)} />
      {unit('Bộ phận', profile?.sub_department_name, form.department, departments, (department) =>
        change({ department }),
      )}
      {unit('Chức danh', profile?.position_name, form.position, positions, (position) => change({ position }))}
      {person('Mã nhân viên nhận bàn giao', receiver)}
      {receiver.record && (
        <>
          <RowContent leftValue="Đơn vị:" rightValue={joined(receiver.record.post_name, receiver.record.org_name)} />
          {unit('Chức danh người nhận', receiver.record.position_name, picked.position, positions, (position) =>
            picked.change({ position }),
          )}
        </>
      )}
      {person('Mã trưởng bộ phận', manager)}
      {isBatch && (
        <OutlinedTextField label="Người đại diện chi nhánh" editable={!isDone} {...field('representative')} />
      )}
      <OutlinedTextField label="Lý do bàn giao" numberOfLines={3} editable={!isDone} {...field('reason')} />
    </FormScreen>
  );
}
