/*
 * Writes a new note about one lead: a form with a single text, which the footer button saves under
 * the lead's id from the route. The text goes through `newNote`, the same kind of record that the
 * list of notes is read for, and the screen is left once the note has been made.
 */
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { FormScreen } from '@/components/screen/FormScreen';
import type { ScreenProps } from '@/navigation/params';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { FooterButton } from '../shared/FooterButton';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { incomplete, updated } from '../shared/texts';
import { filled } from './filled';
import { newNote } from './records';

export default function CreateLeadNotePotentialCustomers({ route }: ScreenProps<'CreateLeadNotePotentialCustomers'>) {
  const { id } = route.params;
  // The text has to pass `filled`, so an empty note does not count as valid, while one of blanks
  // does.
  const { form, field, isValid } = useForm({ note: '' }, { note: filled }, `CRM note on ${id}`);
  const make = useMake(newNote);

  const [save, isSaving] = useAction(async ({ leave }) => {
    // An incomplete form stops here with a message, before the request and before `leave`, so the
    // user stays on the form.
    if (!isValid()) return showErrorMessage(incomplete);
    await make([{ note: form.note, lead_id: id }]);
    // Reached after `make` has resolved: if it throws, neither the success message nor `leave`
    // runs.
    showSuccessMessage(updated);
    leave();
  });

  return (
    <FormScreen
      header={<HeaderFilterCRM title="Tạo mới TT khách hàng" />}
      busy={isSaving}
      footer={<FooterButton text="Lưu" onPress={save} />}
    >
      <OutlinedTextField label="Nội dung" placeholder="Nội dung" numberOfLines={6} {...field('note')} />
    </FormScreen>
  );
}
