/*
 * Gathers a support request in one form, stores its pictures and then sends it with their paths.
 * The fields write into the form through change, and a picked kind goes through withKind, after
 * which a group is shown if the form has one. Sending checks the form first, uploads the pictures
 * next and creates the request last, because its body needs the paths. A failure on the way leaves
 * the screen open with the form as it is.
 */
import { DaySheet } from '@/components/calendar/DaySheet';
import { useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { fixed } from '@/components/data/useOptions';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { useForm } from '@/components/fields/useForm';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { PhotoGrid } from '@/components/photos/PhotoGrid';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { PRIORITY } from '@/constants/incidents';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { navigationGoBack } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { dayEnd } from '@/utils/days';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { ErpUserField } from './ErpUserField';
import { newRequest } from './records';
import { nameOf, RequestTypeField, useRequestTypes } from './RequestTypeField';
import { emptyRequest, requestBody, rules, withKind } from './supportRequest';
import { storeTicketPicture } from './storeTicketPicture';
import { YellowButton } from './YellowButton';

/** A courier asks the support for something. It becomes a task of the ticket service. */
export default function CreateTicketCS() {
  const partnerId = useCourier()?.partnerId ?? '';
  // Loaded here and handed down, so the field that picks the kind works on a list owned by the
  // screen.
  const types = useRequestTypes();
  const { form, change, field, errorOf, isValid } = useForm(emptyRequest, rules, 'QOV support request');

  const make = useMake(newRequest);
  const [_handleCreateRef, isSending] = useAction(async ({ leave }) => {
    // The return ends the action before anything is uploaded, so an incomplete form costs no
    // request.
    if (!isValid()) return showErrorMessage('Vui lòng nhập đầy đủ thông tin');
    const paths: string[] = [];
    // One picture after the other, so the paths come out in the order in which the pictures stand
    // in the form.
    for (const picture of form.pictures) {
      // A picture that already has a path is not uploaded again. If the third of three fails, the
      // first two keep their paths and the next try uploads only the third.
      const path = picture.path ?? (await storeTicketPicture(picture, 'tasks'));
      // The path is written into the form at once, so it survives a later failure. The updater
      // works on the current pictures and finds this one by its uri, since the list may have
      // changed during the upload.
      change(({ pictures }) => ({
        pictures: pictures.map((one) => (one.uri === picture.uri ? { ...one, path } : one)),
      }));
      // Collected separately because form is the state from when the action began and does not
      // show the paths set above.
      paths.push(path);
    }
    // make can finish without a reply; the default then supplies the message.
    const { reply = { message: 'Thành công' } } = await make([requestBody(form, partnerId, paths)]);
    showSuccessMessage(reply.message);
    // Reached only when make has not thrown, so a failed request does not close the form.
    leave(navigationGoBack, 1000);
  });

  return (
    <FormScreen
      title="Tạo yêu cầu hỗ trợ"
      busy={isSending}
      footer={<YellowButton title="Gửi yêu cầu" onPress={() => _handleCreateRef()} />}
    >
      <OutlinedTextField label="Tiêu đề" {...field('title')} />
      <RequestTypeField
        label="Loại yêu cầu"
        {...errorOf('request_typeChild')}
        types={types}
        value={nameOf(form.request_typeChild)}
        kindId={form.request_typeChild?.id}
        onKind={(kind) => change(withKind(kind))}
      />
      {form.group && <OutlinedTextField label="Nhóm xử lý" editable={false} value={form.group.name} />}
      <ErpUserField label="Nhân viên xử lý" {...errorOf('emp')} user={form.emp} onPick={(emp) => change({ emp })} />
      <ErpUserField
        label="Người kiểm duyệt"
        user={form.reporter}
        onPick={(reporter) => change({ reporter })}
        onClear={() => change({ reporter: undefined })}
      />
      <PickField
        label="Độ ưu tiên"
        {...errorOf('priority')}
        value={PRIORITY.find(({ value }) => value === form.priority)?.name}
        options={fixed(PRIORITY)}
        textOf={({ name }) => name}
        isChosen={({ value }) => value === form.priority}
        onPick={({ value }) => change({ priority: value })}
      />
      <SheetField label="Hạn xử lý" iconRight="calendar" {...errorOf('due_date_at')} value={dayText(form.due_date_at)}>
        {(sheet) => (
          <DaySheet
            {...sheet}
            value={form.due_date_at || undefined}
            onPick={(day) => change({ due_date_at: dayEnd(day) })}
          />
        )}
      </SheetField>
      <OutlinedTextField label="Mô tả" numberOfLines={4} {...field('description')} />
      <Text style={textStyle(15, 'medium', 500, ColorPalette.black)}>Đính kèm</Text>
      <ButtonCamera
        includeBase64={false}
        setImageUrl={(picture) => change(({ pictures }) => ({ pictures: [...pictures, picture] }))}
      />
      <PhotoGrid
        photos={form.pictures.map(({ uri }) => uri)}
        size={100}
        onRemove={(index) => change(({ pictures }) => ({ pictures: pictures.filter((_, place) => place !== index) }))}
      />
    </FormScreen>
  );
}
