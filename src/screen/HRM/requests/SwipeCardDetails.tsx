/*
 * Edits and sends the supplement to one day's card swipes, either as a new request or as a change
 * to an existing one. `child` decides which: it starts from the route, and it is replaced when a
 * newer row is read or when a creation turns out to have been stored earlier. The fields are
 * derived from it through `fieldsOf`, and `send` adds the date, the approver and, for a change,
 * the pending status.
 */
import { useState } from 'react';

import { getAddTimeKepping, updateAddTimeKeepingId, type AddTimekeepingRecord } from '@/api/hr/cardSwipes';
import { fetchReasonList } from '@/api/hr/hrRequests';
import { StoredEarlier, useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useOptions } from '@/components/data/useOptions';
import { useForm } from '@/components/fields/useForm';
import { SideBySide } from '@/components/rows/SideBySide';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import type { ScreenProps } from '@/navigation/params';
import { navigationGoBack } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { dayOf, dayOfDMY } from '@/utils/days';
import { isSameId } from '@/utils/ids';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { required } from '@/utils/rules';
import { ApproverField, HourFields, NoteField, SendButton, ShownField } from './fields';
import { approverRow } from './kinds';
import { newSupplement } from './records';
import { approverOf } from './useRequest';

/**
 * The id is no part of the fields, because a new supplement is made from them directly; a change
 * takes its id from the row that was read.
 */
type Form = Omit<AddTimekeepingRecord, 'id'>;

/**
 * The two statuses in which a supplement can still be changed.
 */
const { pending, rejected } = HRM_REQUEST_STATUS;

/** Asks for the hours of a day. A rejected request can be mended and sent again. */
export default function SwipeCardDetails({ route }: ScreenProps<'SwipeCardDetails'>) {
  // `item` is the day and `child` the supplement. The list of the employee's own supplements
  // passes only the latter, so anything read from `item` may be missing.
  const { item, action } = route.params ?? {};
  // State and not just the parameter, since a row learnt of later has to take over: from then on a
  // press changes that row instead of making another.
  const [child, setChild] = useState(route.params?.child);
  const user = useUser('HRM');
  const reasons = useOptions(fetchReasonList, [{ reason_type: 'add_timekeeping', status: 'A' }], ({ data }) => data, {
    warns: true,
  });
  // An existing supplement fills the fields. Otherwise they start from the hours of the day, and
  // the day's `reason` is spread last, so any hours it carries win over those. Only a new
  // supplement gets a name as third argument, and it contains the day's `moment` so that two days
  // do not share one.
  const { form, change, errorOf, isValid, renew } = useForm(
    fieldsOf(child ?? { hour_start: item?.from_hour, hour_end: item?.to_hour, ...item?.reason }),
    { reason_name: required, hour_start: required, hour_end: required },
    route.params?.child ? undefined : `HRM supplement for ${item?.moment}`,
  );

  // A supplement in any other status, an approved one for instance, can only be read.
  const isOpen = child?.status === pending || child?.status === rejected;
  // No status means that nothing has been sent yet, so the fields are open. An approver cannot
  // edit even a supplement that is still open.
  const editable = !child?.status || (isOpen && action !== 'approve');
  // The supplement's own date comes first; the day's `moment`, written day first, is used only
  // when there is none.
  const date = dayOf(child?.date) ?? dayOfDMY(item?.moment);

  const make = useMake(newSupplement);
  const stored = useChange<AddTimekeepingRecord>({
    // Searches the employee's supplements by id within the statuses where the row may be: a
    // pending one among the pending, a rejected one among both. A row in neither place gives
    // undefined.
    async read({ id, status }) {
      // A rejected request waits for a decision again once it has been sent anew.
      const statuses = status === rejected ? [rejected, pending] : [pending];
      // The lists are fetched side by side, and one failed request fails the whole read. An answer
      // without data counts as an empty list.
      const lists = await Promise.all(
        statuses.map((one) => getAddTimeKepping({ status: one }, user?.partner_id ?? '')),
      );
      return lists.flatMap(({ data = [] }) => data).find((one) => isSameId(one.id, id));
    },
    restsOn: ({ status, current_aprove_code }) => [status, current_aprove_code],
    rows: [approverRow],
    // The row and the fields are replaced together, so the status that decides on editing belongs
    // to the values on the screen.
    show(now) {
      setChild(now);
      renew(fieldsOf(now));
    },
  });
  // An invalid form stops here with a message and nothing is sent.
  const [send, isSending] = useAction(async ({ leave }) => {
    if (!isValid()) return showErrorMessage('Vui lòng nhập đầy đủ thông tin');

    const { code, name } = approverOf(user);
    // The date and the approver are laid over the fields, and the approver is taken from the
    // user's current data each time, also when an existing supplement is changed.
    const body = { ...form, date, apporved_by: code, apporved_by_name: name };
    // The change rests on the row as just read, with its date normalised, and sets the status to
    // pending, which puts a rejected supplement back up for a decision. Without a `child` a new
    // one is made.
    if (child && (isOpen || action === 'edit'))
      await stored.change(updateAddTimeKeepingId, (now) => [{ ...now, date: dayOf(now.date) }, now.id], child, {
        ...body,
        status: pending,
      });
    else
      await make([body]).catch((error: unknown) => {
        if (error instanceof StoredEarlier) setChild(error.row as AddTimekeepingRecord); // the next press changes it
        throw error;
      });
    // Reached only when the request went through: the handler above throws the error again after
    // noting the stored row, so a failed creation neither reports success nor leaves the screen.
    showSuccessMessage('Gửi yêu cầu thành công');
    leave(navigationGoBack, 1000);
  });

  // The button follows `isOpen`, so a rejected supplement offers an update and a new one a first
  // sending. The actual check-in and check-out are shown only outside the edit and approve modes.
  return (
    <FormScreen
      title="Bổ sung quẹt thẻ"
      busy={isSending}
      footer={editable && <SendButton isUpdate={isOpen} isSending={isSending} onPress={send} />}
    >
      <ShownField label="Ngày" value={dayText(date, dateFormatDMY)} />
      {action !== 'edit' && action !== 'approve' && (
        <SideBySide>
          <ShownField label="Giờ bắt đầu thực tế" value={dayText(item?.checkIn, 'HH:mm') || 'Chưa check in'} />
          <ShownField label="Giờ kết thúc thực tế" value={dayText(item?.checkOut, 'HH:mm') || 'Chưa check out'} />
        </SideBySide>
      )}
      <PickField
        label="Loại đăng ký"
        iconRight="close-circle"
        editable={editable}
        value={form.reason_name}
        {...errorOf('reason_name')}
        options={reasons}
        textOf={({ reason_name }) => reason_name}
        isChosen={({ id }) => id === form.reason_id}
        onPick={({ id, reason_name, reason_code }) => change({ reason_id: id, reason_name, reason_code })}
      />
      <HourFields hours={form} errorOf={errorOf} editable={editable} onChange={change} />
      <ApproverField />
      {editable ? (
        <NoteField value={form.note} onChangeText={(note) => change({ note })} />
      ) : (
        <Text>Ghi chú: {form.note}</Text>
      )}
    </FormScreen>
  );
}

/** A reason gets its id only when it is picked. */
function fieldsOf({ hour_start = '', hour_end = '', reason_name = '', reason_code = '', note = '' }: Form): Form {
  // Only these five fields are copied, so the status, date and approver of a stored row stay out
  // of the form and are added on sending. A missing value becomes an empty string, but null passes
  // through, since defaults apply to undefined alone.
  return { hour_start, hour_end, reason_name, reason_code, note };
}
