/*
 * Writes an email to a lead and sends it with its attachments. Sender and receiver are filled in
 * beforehand and cannot be edited; the rest is typed or photographed. The attachments live in the
 * form beside the texts, while the open sheet and the enlarged picture are state of the screen
 * alone.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { FilePart } from '@/api/client/form';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { PhotoViewer } from '@/components/photos/PhotoViewer';
import { AttachmentRow } from '@/components/rows/Attachment';
import { FormScreen } from '@/components/screen/FormScreen';
import { ModalBottom } from '@/components/sheets/ModalBottom';
import type { ScreenProps } from '@/navigation/params';
import type { Photo } from '@/platform/images';
import { useUser } from '@/store/users';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { Heading } from '../shared/Block';
import { FooterButton } from '../shared/FooterButton';
import { HeaderFilterCRM } from '../shared/HeaderFilterCRM';
import { incomplete } from '../shared/texts';
import { filled } from './filled';
import { newEmail } from './records';

/** Nobody can type an address here. */
const addressed = (to?: string) =>
  to ? undefined : 'Khách hàng chưa có email. Vui lòng thêm email ở mục "Chỉnh sửa" của khách hàng trước.';

/**
 * The receiver has a rule of its own because the usual complaint about an empty field would not
 * tell the user where to add the address.
 */
const rules = { name: filled, from_addr: filled, to_addrs: addressed, description: filled };

export default function CreateEmailPotentialCustomers({ route }: ScreenProps<'CreateEmailPotentialCustomers'>) {
  const { id } = route.params;
  const user = useUser('CRM');
  // The starting values come from the signed-in user and the route. The draft's name includes the
  // lead's id, so a text begun for one lead does not turn up in an email to another.
  const { form, change, field, isValid } = useForm(
    {
      name: '',
      from_addr: user?.email ?? '',
      to_addrs: route.params.email ?? '',
      description: '',
      files: [] as FilePart[],
    },
    rules,
    `CRM email to ${id}`,
  );
  const [isAttaching, setAttaching] = useState(false);
  // Holds the address of the attachment being viewed; undefined means that the viewer is closed.
  const [picture, setPicture] = useState<string>();
  const make = useMake(newEmail);

  // Renames `fileName` to the `name` a file part needs. The list is extended from the form's
  // latest state, so a photo added in the meantime is not lost.
  function attach({ uri, fileName, type }: Photo) {
    change(({ files }) => ({ files: [...files, { uri, name: fileName, type }] }));
    setAttaching(false);
  }

  // Failed rules stop before anything is sent. The lead is joined to the form's values only here,
  // and a failed request leaves the screen open with the text still in it.
  const [send, isSending] = useAction(async ({ leave }) => {
    if (!isValid()) return showErrorMessage(incomplete);
    await make([{ ...form, parent_type: 'Leads', parent_id: id }]);
    showSuccessMessage('Gửi mail thành công');
    leave();
  });

  // Attachments are removed by object identity, so of two with the same name only the pressed one
  // goes. The receiver field is marked as wrong from the start when it is empty, without waiting
  // for an attempt to send.
  return (
    <FormScreen
      header={<HeaderFilterCRM title="Gửi Email" />}
      busy={isSending}
      footer={
        <>
          <FooterButton text="Thêm file đính kèm" look="light" onPress={() => setAttaching(true)} />
          <FooterButton text="Gửi" onPress={send} />
        </>
      }
    >
      <OutlinedTextField label="Tiêu đề" placeholder="Tiêu đề" {...field('name')} />
      <OutlinedTextField label="Người gửi" editable={false} {...field('from_addr')} />
      <OutlinedTextField label="Người nhận" editable={false} {...field('to_addrs')} isError={!form.to_addrs} />
      <OutlinedTextField label="Nội dung" placeholder="Nội dung" numberOfLines={6} {...field('description')} />

      <Heading>File đính kèm</Heading>
      {form.files.map((file, index) => (
        <AttachmentRow
          key={index}
          name={file.name}
          onPress={() => setPicture(file.uri)}
          onRemove={() => change(({ files }) => ({ files: files.filter((other) => other !== file) }))}
        />
      ))}

      <ModalBottom
        visible={isAttaching}
        label="Thêm file đính kèm"
        style={styles.sheet}
        onClose={() => setAttaching(false)}
      >
        <ButtonCamera includeBase64={false} setImageUrl={attach} />
      </ModalBottom>
      {!!picture && <PhotoViewer photos={[picture]} onClose={() => setPicture(undefined)} />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ sheet: { alignItems: 'center' } });
