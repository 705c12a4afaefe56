/*
 * Draws the form of a resignation request from the draft and sends each edit back through
 * `change`, so the form's values live in the draft and not here. The codes of the leaver and the
 * superior are typed, and the end of editing starts the lookup that fills in the person. Each
 * entry of `pickers` becomes one field that writes an id and a name into `leaver`. Letter, at the
 * bottom, adds a picture's path to the draft once the picture has been stored, and keeps for
 * itself just which sheet or picture is open.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonRow } from '@/components/buttons/ButtonRow';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { DaySheet } from '@/components/calendar/DaySheet';
import { useAction } from '@/components/data/useAction';
import { fixed } from '@/components/data/useOptions';
import { ClearableTextField } from '@/components/fields/ClearableTextField';
import type { FieldProps } from '@/components/fields/FieldBase';
import { Feather } from '@/components/icons/Feather';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { ButtonCamera } from '@/components/photos/ButtonCamera';
import { PhotoViewer } from '@/components/photos/PhotoViewer';
import { AttachmentRow } from '@/components/rows/Attachment';
import { Card } from '@/components/rows/Card';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { RESIGNATION_COMMITMENTS } from '@/constants/tickets';
import { ColorPalette, textStyle } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { textOf } from '@/utils/texts';
import { uuid } from '@/utils/uuid';
import { storeTicketPicture } from '../support/storeTicketPicture';
import { requestType } from './draft';
import { addressOf } from './request';
import type { DraftState } from './useDraft';
import type { Picker } from './usePickers';

/**
 * `isMarked` lets missing fields show as errors. `hasFixedLeaver` locks the leaver's code alone:
 * the rest of the form can still be edited.
 */
type Props = DraftState & { pickers: Picker[]; hasFixedLeaver: boolean; isMarked: boolean };

/** Who leaves, when and why. */
export function RequestCard({ draft, change, lookLeaver, lookSuperior, pickers, hasFixedLeaver, isMarked }: Props) {
  const { leaver, promised } = draft;
  // A field is in error only when it is missing and marking is on, so an untouched form can stay
  // without errors. The text goes along in both cases.
  const mark = (isMissing: boolean) => ({ isError: isMarked && isMissing, textError: localize('khongduocdetrong') });
  // Toggling "a" in ["a", "b"] gives ["b"], and toggling "c" gives ["a", "b", "c"]. A commitment
  // must not be in the list twice, because the check before sending compares the list's length
  // with the number of commitments.
  const toggle = (one: string) =>
    change({ promised: promised.includes(one) ? promised.filter((other) => other !== one) : [...promised, one] });

  // The last day is stored at 12 o'clock local time so that its UTC form keeps the calendar day:
  // at UTC+7 noon is 05:00 of the same day, while midnight would be 17:00 of the day before. In a
  // picker's `onPick` the spread order matters: `empties` overwrites what the leaver had, and the
  // picked pair comes last so that it wins. A required field without a code shows as blank even if
  // a name is there.
  return (
    <Card style={styles.card}>
      <PickField
        look="bordered"
        label={localize('loaiyeucau')}
        {...mark(!draft.type)}
        value={draft.type}
        options={fixed([requestType])}
        textOf={(type) => type}
        isChosen={(type) => type === draft.type}
        onPick={(type) => change({ type })}
      />
      <Field
        label="Mã nhân viên nghỉ việc"
        autoCapitalize="characters"
        editable={!hasFixedLeaver}
        value={draft.leaverText}
        onChangeText={(leaverText) => change({ leaverText })}
        onEndEditing={lookLeaver}
      />
      <Field
        label="Nhân viên cấp trên"
        autoCapitalize="characters"
        value={draft.superiorText}
        onChangeText={(superiorText) => change({ superiorText })}
        onEndEditing={lookSuperior}
      />
      <SheetField
        look="bordered"
        label="Ngày làm việc cuối"
        iconRight="calendar"
        value={dayText(draft.lastDay, dateFormatDMY)}
      >
        {(sheet) => (
          <DaySheet
            {...sheet}
            value={draft.lastDay}
            onPick={(day) => change({ lastDay: dayjs(day).hour(12).toISOString() })}
          />
        )}
      </SheetField>
      <Field label="Ngày kết thúc hợp đồng" editable={false} value={dayText(leaver.end_date, dateFormatDMY)} />
      {pickers.map(({ fields: [code, name], empties, isOptional, ...list }) => (
        <PickField
          key={code}
          look="bordered"
          search="Tìm kiếm"
          {...list}
          {...mark(!isOptional && !leaver[code])}
          value={isOptional || leaver[code] ? textOf(leaver[name]) : ''}
          textOf={([, text = '']) => text}
          isChosen={([id]) => textOf(id) === textOf(leaver[code])}
          onPick={([id, text]) => change({ leaver: { ...leaver, ...empties, [code]: id, [name]: text } })}
        />
      ))}
      <Field
        label={localize('motathem')}
        numberOfLines={3}
        value={draft.description}
        onChangeText={(description) => change({ description })}
      />
      {RESIGNATION_COMMITMENTS.map((one) => (
        <LabelledCheckbox
          key={one}
          label={one}
          labelStyle={styles.text}
          checked={promised.includes(one)}
          onPress={() => toggle(one)}
        />
      ))}
      <Letter draft={draft} change={change} />
    </Card>
  );
}

/**
 * The label serves as placeholder unless the caller gives one, as `field` is spread last. It
 * stands outside RequestCard to stay the same component between renders; made anew inside, its
 * input would be remounted with each change and lose focus.
 */
const Field = (field: FieldProps) => <ClearableTextField placeholder={field.label} style={styles.field} {...field} />;

/**
 * Pictures are opened and removed by their place in the list, not by path, so removing one of two
 * equal paths leaves the other.
 */
function Letter({ draft: { files }, change }: Pick<DraftState, 'draft' | 'change'>) {
  const [isChoosing, setChoosing] = useState(false);
  // Undefined means that no picture is open. Place 0 is the first picture, so this has to be
  // compared with undefined and not tested for truth.
  const [opened, setOpened] = useState<number>();

  // If storing fails, the two lines after it are not reached: the draft gets no path and the sheet
  // stays open for another try.
  const [upload, isUploading] = useAction(async (_, photo: Photo) => {
    // Each upload passes a new id, also when the same photo is chosen again.
    const path = await storeTicketPicture(photo, uuid());
    // The function form reads the draft as it is after the wait. The `files` of this render could
    // by then be out of date, and would bring back a picture removed during the upload.
    change((draft) => ({ files: [...draft.files, path] }));
    setChoosing(false);
  });

  // The viewer is mounted only while a picture is open, so each opening begins with its own
  // `start`. It gets full addresses, whereas the rows and the draft hold bare paths.
  return (
    <>
      <View style={styles.row}>
        <Text style={styles.title}>Đính kèm đơn nghỉ việc</Text>
        <ButtonRow
          title="Upload"
          color={ColorPalette.background}
          style={styles.upload}
          leftIcon={<Feather name="plus" size={18} color={ColorPalette.black} />}
          onPress={() => setChoosing(true)}
        />
      </View>
      {files.map((path, index) => (
        <AttachmentRow
          key={index}
          name={path}
          onPress={() => setOpened(index)}
          onRemove={() => change({ files: files.filter((_, place) => place !== index) })}
        />
      ))}
      <ModalListLocation
        visible={isChoosing}
        title="Đính kèm đơn nghỉ việc"
        style={styles.sources}
        onClose={() => setChoosing(false)}
      >
        <ButtonCamera includeBase64={false} setImageUrl={upload} />
      </ModalListLocation>
      {opened !== undefined && (
        <PhotoViewer photos={files.map(addressOf)} start={opened} onClose={() => setOpened(undefined)} />
      )}
      <LoadingOverlay isLoading={isUploading} />
    </>
  );
}

/**
 * The title takes the width that is left, and the upload button does not grow beyond its basis of
 * 100.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  field: { width: '100%' },
  text: { paddingLeft: 10, fontSize: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, ...textStyle(15, 'medium', 500, ColorPalette.black) },
  upload: { flexGrow: 0, flexBasis: 100 },
  sources: { alignItems: 'center', paddingBottom: 32 },
});
