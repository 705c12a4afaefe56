import { useState } from 'react';

import { createLeadNoteById } from '@/api/crm/leadActivities';
import { useSendOnce } from '@/components/data/lostAnswer';
import { useAction } from '@/components/data/useAction';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { HeaderFilterCRM } from '@/components/headers/HeaderFilterCRM';
import { FormScreen } from '@/components/screen/FormScreen';
import type { ScreenProps } from '@/navigation/params';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { FooterButton } from '../shared/FooterButton';
import { incomplete, updated } from '../shared/texts';
import { filled } from './filled';
import { hasNote } from './stored';

export default function CreateLeadNotePotentialCustomers({ route }: ScreenProps<'CreateLeadNotePotentialCustomers'>) {
  const { form, field, isValid } = useForm({ note: '' }, { note: filled });
  const [opened] = useState(Date.now);
  const sendOnce = useSendOnce();

  const [save, isSaving] = useAction(async ({ leave }) => {
    if (!isValid()) return showErrorMessage(incomplete);
    const { id } = route.params;
    await sendOnce(
      () => createLeadNoteById({ note: form.note, lead_id: id }),
      () => hasNote(id, form.note, opened),
    );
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
