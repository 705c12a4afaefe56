/*
 * Runs the form that creates a warehouse code. The tab of the route selects a kind, which decides
 * the fields, the checks and the request body. Entries live in two places: the form state, and the
 * lookup that holds the receiver as typed and as found. On creating, both are joined and checked,
 * then sent; the new number appears in a dialog from which the code can be opened at once.
 */
import { useState } from 'react';

import { getDetailsPartner_QOV } from '@/api/courier/warehouseCodes';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { HeaderBar } from '@/components/headers/HeaderBar';
import type { ScreenProps } from '@/navigation/params';
import { leaveFocus } from '@/platform/focus';
import { useUser } from '@/store/users';
import { isDeclined, Refusal } from '@/utils/refusal';
import { FlashMessageError, FlashMessageInfo, telling, warn, warnInText } from '../shared/feedback';
import { PersonInputIcon } from '../shared/icons';
import { ScanButton } from '../shared/ScanButton';
import { ScanInput, ValidityMark } from '../shared/ScanInput';
import { ScanForm } from '../shared/ScanScreen';
import { ModalSuccess } from '../shared/sheets';
import { CodeFields } from './CodeFields';
import { codeForms, formCreateCodeWarehouse, noReceiver, problemOf, undeliverable, type Entries } from './codeForms';
import { useChoices } from './useChoices';
import { newCode } from './newCode';
import { useOpenCode } from './useOpenCode';

/**
 * Gives either a record with an id or an error, so whoever holds a record may rely on its id.
 */
async function askForEmployee(BPartnerValue: string) {
  const { Data } = await getDetailsPartner_QOV({ BPartnerValue });
  if (!Data.id) throw new Refusal('', Data); // a friendly reply may hold nobody
  return Data;
}

/**
 * The wrapper is a plain function, so it is given the address of the API function it calls. A
 * declined lookup gets a fixed message about the employee; other errors go to the general warning.
 */
const findEmployee = telling(Object.assign(askForEmployee, { address: getDetailsPartner_QOV.address }), (error) =>
  isDeclined(error) ? FlashMessageError('Cảnh báo', 'Nhân viên không tồn tại !') : warn(error),
);

/** Creates a code of one kind, and offers to scan into it at once. */
export default function ItemCreateCodeWarehouseQOV({ route }: ScreenProps<'ItemCreateCodeWarehouseQOV'>) {
  // An unknown tab, such as 9, gives undefined. The screen then draws the fields of
  // `undeliverable` without a title, and create returns at once. Tab 5 is `undeliverable` by right
  // and does create.
  const known = codeForms[route.params.tab];
  const kind = known ?? undeliverable;
  const me = useUser('Scan')?.partnerValue ?? '';
  const [form, setForm] = useState(formCreateCodeWarehouse);
  const [created, setCreated] = useState<{ value: string; warehouse: string }>();
  const choices = useChoices(kind, form.own);
  const receiver = useLookup(findEmployee, { silent: true });
  const make = useMake(newCode);
  const [open, isOpening] = useOpenCode();

  const [create, isCreating] = useAction(async () => {
    if (!known) return;
    leaveFocus();
    // `me` is '' without a logged-in Scan user, and `receiver` is undefined until a lookup has
    // found somebody.
    const entries: Entries = { ...form, me, receiverCode: receiver.code, receiver: receiver.record };
    const problem = problemOf(kind, entries, choices.trips.items);
    // A code was typed but no record is there, for example because the button was pressed before
    // the lookup ran. Unless the service has already declined that code, it is looked up now. Even
    // when somebody is found nothing is created yet: the name has just appeared, and the user has
    // to confirm it with a second press.
    if (problem === noReceiver && !isDeclined(receiver.error)) {
      if (await receiver.look()) FlashMessageInfo('Kiểm tra tên nhân viên nhận, rồi bấm lại.');
      return;
    }
    if (problem) return FlashMessageInfo(problem);
    const warehouse = kind === undeliverable ? '' : (form.own?.value ?? '');
    try {
      // The cast holds for the entries in `kind.needs`, which problemOf has just checked. Others
      // may still be undefined, such as `trip` for kind 1, so a body must not count on an entry
      // its kind does not need.
      const { id } = await make([kind.body(entries as Required<Entries>)]);
      setCreated({ value: String(id), warehouse });
      // Cleared after success alone; when the request fails the entries stay for another try. The
      // receiver is not part of the form and is cleared on its own.
      setForm(formCreateCodeWarehouse);
      receiver.clear();
    } catch (error) {
      warnInText(error);
    }
  });

  /** The number stays in sight until the service has answered. */
  async function openCreated() {
    if (created && (await open(created.value, created.warehouse))) setCreated(undefined);
  }

  return (
    <ScanForm
      header={<HeaderBar title={known?.title} />}
      footer={<ScanButton inRow title="Tạo mã" onPress={create} />}
      busy={isCreating || isOpening || receiver.isLoading || (kind.waitsForLists && choices.isLoading)}
    >
      <CodeFields
        kind={kind}
        form={form}
        change={(changes) => setForm((current) => ({ ...current, ...changes }))}
        choices={choices}
        receiver={<ReceiverField {...receiver} />}
      />
      {choices.retry && <ScanButton look="navyOutline" title="Thử lại" onPress={choices.retry} />}
      <ModalSuccess
        visible={!!created}
        title="Tạo mã thành công"
        value={created?.value}
        titleLeft="Tiếp tục tạo mã"
        titleRight="XNK ngay"
        onClose={() => setCreated(undefined)}
        onPressRight={openCreated}
      />
    </ScanForm>
  );
}

type Receiver = ReturnType<typeof useLookup<{ value: string; name?: string }>>;

/**
 * Shows the typed code until a record is found, then both parts, so "NV01" becomes "NV01-An".
 * Focus selects the whole text, so that typing replaces the joined form instead of adding to it.
 * Input is trimmed as it is typed, and the lookup waits until editing ends. The mark is left out
 * while the code is empty.
 */
function ReceiverField({ code, record, type, look }: Receiver) {
  return (
    <ScanInput
      required
      label="Nhân viên nhận"
      placeholder="Nhập mã nhân viên"
      icon={PersonInputIcon}
      autoCorrect={false}
      selectTextOnFocus
      value={record ? [record.value, record.name].join('-') : code}
      trailing={!!code && <ValidityMark isValid={!!record} />}
      onChangeText={(text) => type(text.trim())}
      onEndEditing={() => look()}
    />
  );
}
