/*
 * Makes the screens for writing down a call or a meeting with a lead, both from one form that
 * takes its differences from a `Kind`. With `data` it edits that appointment, without it it
 * creates one. Saving runs from the rules through `bodyOf` to either the stored record's change or
 * the making of a new one, and the screen is left only after success.
 */
import type { Id } from '@/api/client/engine';
import { CheckboxTMS } from '@/components/buttons/CheckboxTMS';
import { DaySheet } from '@/components/calendar/DaySheet';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { FormScreen } from '@/components/screen/FormScreen';
import { SheetField } from '@/components/sheets/SheetField';
import type { ScreenProps } from '@/navigation/params';
import { useUser } from '@/store/users';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { FooterButton } from '../shared/FooterButton';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { incomplete, updated } from '../shared/texts';
import { filled } from './filled';
import {
  bodyOf,
  calls,
  emptyDraft,
  factsOf,
  meetings,
  storedOne,
  type Appointment,
  type Draft,
  type Kind,
} from './kinds';

/**
 * Must be called outside rendering, as it is below: a component created anew on each render would
 * be remounted and lose its input.
 */
const formOf = (kind: Kind) =>
  function AppointmentScreen({ route: { params } }: ScreenProps<Kind['form']>) {
    // The key changes with the lead or the appointment, for example from "5 undefined" to "5 12",
    // so the form starts afresh and does not keep the other one's values.
    return <AppointmentForm key={`${params.id} ${params.data?.id}`} kind={kind} {...params} />;
  };

export const UpdateCallPotentialCustomers = formOf(calls);
export const UpdateMeetPotentialCustomers = formOf(meetings);

/**
 * The date is judged by the text that `dayText` makes of it, not by its raw value.
 */
const rules = { name: filled, description: filled, date_start: (day?: string) => filled(dayText(day)) };

/** A new call or meeting with the lead `id`, or the one in `data`. */
function AppointmentForm({ kind, id, data }: { kind: Kind; id: Id; data?: Appointment }) {
  const user = useUser('CRM');
  // Only a new appointment gets a name for its draft. The name holds both kind and lead, so a call
  // and a meeting with one lead stay apart.
  const { form, field, errorOf, change, isValid, start, renew } = useForm<Draft>(
    data ?? emptyDraft,
    rules,
    data ? undefined : `CRM ${kind.form} with ${id}`,
  );
  const make = useMake(kind.record);
  // `read` fetches the appointment as it is stored now, and `renew` is what puts a version of it
  // into the form.
  const stored = useChange<Draft>({ read: () => storedOne(kind, id, data?.id), show: renew, rows: factsOf(kind) });

  const [save, isSaving] = useAction(async ({ leave }, marks: Partial<Draft>) => {
    if (!isValid()) return showErrorMessage(incomplete);
    // The marks are merged here and not set through `change`, since `form` would still hold the
    // values of this render.
    const draft = { ...form, ...marks };
    const body = (one: Draft) => bodyOf(kind, one, id, user?.user_id);
    // The body is built from the draft that `change` passes in, which need not be the one on the
    // screen.
    if (data) await stored.change(kind.update, (now) => [body(now), data.id], start, draft);
    else await make([body(draft)]);
    // A failed request throws past these two steps and leaves the form open.
    showSuccessMessage(updated);
    leave();
  });

  // Both buttons save the edits; the second also marks the appointment completed in the same
  // request.
  const footer = data ? (
    <>
      <FooterButton text="Lưu chỉnh sửa" look="light" onPress={() => save({})} />
      <FooterButton text="Đã hoàn thành" onPress={() => save({ is_completed: 1 })} />
    </>
  ) : (
    <FooterButton text="Lưu" onPress={() => save({})} />
  );

  // `is_important` is kept as 1 or 0, and anything but 1 counts as unchecked, so the first press
  // on an unset value gives 1.
  return (
    <FormScreen
      header={<HeaderFilterCRM title={data ? kind.titles.edit : kind.titles.create} />}
      busy={isSaving}
      footer={footer}
    >
      <OutlinedTextField label="Tiêu đề" placeholder="Tiêu đề" {...field('name')} />
      <OutlinedTextField label="Nội dung" placeholder="Nội dung" numberOfLines={6} {...field('description')} />
      <SheetField
        label="Thời gian hẹn"
        iconRight="calendar"
        value={dayText(form.date_start, dateFormatDMY)}
        {...errorOf('date_start')}
      >
        {(sheet) => <DaySheet {...sheet} value={form.date_start} onPick={(date_start) => change({ date_start })} />}
      </SheetField>
      {kind.hasPlace && (
        <OutlinedTextField
          label="Địa điểm"
          placeholder="Địa điểm"
          value={form.location}
          onChangeText={(location) => change({ location })}
        />
      )}
      <CheckboxTMS
        label="Quan trọng"
        checked={form.is_important === 1}
        onPress={() => change({ is_important: form.is_important === 1 ? 0 : 1 })}
      />
    </FormScreen>
  );
}
