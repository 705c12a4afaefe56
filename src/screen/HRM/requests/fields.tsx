/*
 * Holds the fields that the request forms share, from pickers and notes to hours, half days and
 * the send button. They keep almost no state: values come in as props and each choice goes back
 * through a callback, so the form that uses them owns the data. Error marks arrive as `isError`
 * and `textError`, the shape that the forms spread from `errorOf`. Where a field can be read only,
 * it shows its value in full or loses its press handler.
 */
import dayjs from 'dayjs';
import { useState, type ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import type { FilePart } from '@/api/client/form';
import type { HrRequest } from '@/api/hr/hrRequests';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { LabelledCheckbox } from '@/components/buttons/LabelledCheckbox';
import { DateTimeSheet } from '@/components/calendar/DateTimeSheet';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { looks } from '@/components/fields/looks';
import { useMark } from '@/components/fields/marks';
import { OutlinedTextField } from '@/components/fields/OutlinedTextField';
import { PressableTextField } from '@/components/fields/PressableTextField';
import type { SelectProps } from '@/components/fields/SelectBase';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { AttachmentRow } from '@/components/rows/Attachment';
import { SideBySide } from '@/components/rows/SideBySide';
import { PickField } from '@/components/sheets/PickField';
import { SheetField } from '@/components/sheets/SheetField';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { dayText } from '@/utils/dateTexts';
import { convertH2M } from '@/utils/durations';
import { showErrorMessage } from '@/utils/messages';
import { storedFile } from '@/utils/storedFile';
import { pickAttachment } from './attachment';
import { halvesOf, toggled, type DayPart } from './halfDays';

/** A field to choose with, whose search stays as typed for as long as the form is open. */
export function SearchPickerSheet<Option>(field: ComponentProps<typeof PickField<Option>>) {
  // The search text lives in this component and not in the sheet, so closing the sheet does not
  // lose it. `numberOfLines` stands before the spread, which lets a caller's own value win.
  return <PickField numberOfLines={linesOf(field)} {...field} searchState={useState('')} />;
}

/** What can only be read is shown whole. */
const linesOf = ({ editable = true }: { editable?: boolean }) => (editable ? 1 : 0);

type ShownProps = Pick<ComponentProps<typeof OutlinedTextField>, 'value' | 'iconRight' | 'style'> & { label: string };

/**
 * `editable` comes after the spread and so cannot be switched on from outside. The label doubles
 * as the placeholder for an empty value.
 */
export const ShownField = (field: ShownProps) => (
  <OutlinedTextField {...field} placeholder={field.label} editable={false} />
);

type NoteProps = { value?: string; editable?: boolean; onChangeText: (note: string) => void };

const note = { label: 'Ghi Chú', placeholder: 'Ghi Chú' };

/** A note that can only be read is as high as its text. */
export const NoteField = ({ value, editable = true, onChangeText }: NoteProps) =>
  editable ? (
    <OutlinedTextField {...note} value={value} onChangeText={onChangeText} />
  ) : (
    <PressableTextField {...note} value={value} editable={false} numberOfLines={0} />
  );

/** Who has the request now, or else who gets the user's. */
export function ApproverField({ request }: { request?: Partial<HrRequest> }) {
  // The user's own first approver decides whether the field appears at all: without that code
  // nothing is drawn, even for a request that names its present approver.
  const { code_level_01, name_level_01 } = useUser('HRM')?.approve_info ?? {};
  if (!code_level_01) return null;
  // A request that is with someone shows that person's code and name. A new one, or a call without
  // a request, shows the first approver of the user.
  const value = request?.current_aprove_code
    ? [request.current_aprove_code, request.current_aprove_name].join(' - ')
    : [code_level_01, name_level_01].join('-');
  return <ShownField label="Người phê duyệt" iconRight="account" value={value} />;
}

export const wide = { alignSelf: 'stretch' } as const;

type Mark = { isError?: boolean; textError?: string };

type DaysProps = {
  days: [first?: string, last?: string];
  marks?: [first: Mark, last: Mark];
  format?: string;
  editable?: boolean;
  onPick: (first: string, last?: string) => void;
};

/**
 * The index `end` is 0 for the first day and 1 for the last, and picks both the value and the
 * mark. Both fields open the same range sheet with both days, so a choice made in either one can
 * set the two together.
 */
export const DayFields = ({ days, marks, format, editable, onPick }: DaysProps) => (
  <SideBySide>
    {['Từ ngày', 'Đến ngày'].map((label, end) => (
      <SheetField
        key={label}
        label={label}
        value={dayText(days[end], format)}
        iconRight="calendar"
        editable={editable}
        {...marks?.[end]}
      >
        {(sheet) => <RangeSheet {...sheet} value={days} onPick={onPick} />}
      </SheetField>
    ))}
  </SideBySide>
);

type Hours = { hour_start?: string; hour_end?: string };
/**
 * `onChange` receives only the hour that was changed, so the caller has to merge it into the hours
 * it holds.
 */
type HoursProps = {
  hours: Hours;
  errorOf: (name: keyof Hours) => Mark;
  editable: boolean;
  onChange: (changed: Hours) => void;
};

/** The first and the last hour of one day: an end before the start is refused. */
export function HourFields({ hours, errorOf, editable, onChange }: HoursProps) {
  // Taken once, when the fields first appear, and used for both sheets. They therefore start at
  // the time the form was opened and not at the hour already chosen.
  const [openedAt] = useState(Date.now);

  // Only the time of the picked moment is kept, as HH:mm. With a start of 08:30 an end of 08:00 is
  // refused with a message and the old end stays, while 08:30 itself is accepted because the
  // comparison is strict. A new start is passed on without being compared, so the caller decides
  // what becomes of the end.
  function pick(name: keyof Hours, moment: Date) {
    const time = dayjs(moment).format('HH:mm');
    if (name === 'hour_end' && convertH2M(time) < convertH2M(hours.hour_start)) {
      return showErrorMessage('Vui lòng chọn thời gian lớn hơn thời gian bắt đầu');
    }
    onChange({ [name]: time });
  }

  const field = (name: keyof Hours, label: string) => (
    <SheetField label={label} value={hours[name]} iconRight="clock-outline" editable={editable} {...errorOf(name)}>
      {(sheet) => (
        <DateTimeSheet {...sheet} mode="time" title="Chọn giờ" value={openedAt} onPick={(at) => pick(name, at)} />
      )}
    </SheetField>
  );

  return (
    <SideBySide>
      {field('hour_start', 'Từ giờ')}
      {field('hour_end', 'Đến giờ')}
    </SideBySide>
  );
}

type HalfDayProps = Mark & {
  morning: string;
  afternoon: string;
  parts: DayPart[];
  editable: boolean;
  onChange: (parts: DayPart[]) => void;
};

/**
 * Shows two halves and the whole day as three checkboxes over one list of parts.
 */
export function HalfDayRows({ morning, afternoon, parts, isError, textError, editable, onChange }: HalfDayProps) {
  const place = useMark(isError);
  // A press hands `toggled` the whole list and reports the list that comes back, so `parts` itself
  // is never changed here. Without a handler the box only displays its state.
  const row = (part: DayPart, label: string, checked: boolean) => (
    <LabelledCheckbox
      label={label}
      checked={checked}
      onPress={editable ? () => onChange(toggled(parts, part)) : undefined}
    />
  );

  // The box for the whole day is ticked by counting the halves that the parts cover, so ticking
  // morning and afternoon one by one ticks it as well.
  return (
    <View ref={place}>
      {row('SA', morning, parts.includes('SA'))}
      {row('CH', afternoon, parts.includes('CH'))}
      {row('NN', 'Nguyên ngày', halvesOf(parts).length === 2)}
      {isError && (
        <Text role="alert" style={styles.error}>
          {textError}
        </Text>
      )}
    </View>
  );
}

const chooseDocument = 'Chọn file đính kèm';

export function DocumentField({ onPick, ...field }: SelectProps & { onPick: (document: FilePart) => void }) {
  // A cancelled or failed pick gives undefined and is dropped, so a document chosen earlier stays
  // in place.
  async function pick() {
    const document = await pickAttachment();
    if (document) onPick(document);
  }
  return <PressableTextField {...field} label={chooseDocument} placeholder={chooseDocument} onPress={pick} />;
}

/**
 * Draws nothing for a request without a file. The stored path becomes a link only when the row is
 * pressed.
 */
export const FileLink = ({ file }: { file?: string }) =>
  file ? (
    <AttachmentRow name="Xem file" onPress={() => navigate('WebviewPage', { link: storedFile(file), title: 'File' })} />
  ) : null;

type SendProps = { isUpdate: boolean; isSending: boolean; onPress: () => void };

/**
 * While sending, a spinner takes the place of the plus sign and the button is marked busy; the
 * title depends on `isUpdate` alone.
 */
export const SendButton = ({ isUpdate, isSending, onPress }: SendProps) => (
  <ButtonRow
    title={isUpdate ? 'Cập nhật' : 'Gửi yêu cầu'}
    color={ColorPalette.kavora}
    style={styles.send}
    textStyle={styles.sendText}
    busy={isSending}
    leftIcon={
      isSending ? (
        <ActivityIndicator color={ColorPalette.black} />
      ) : (
        <MaterialCommunityIcons name="plus" size={20} color={ColorPalette.black} />
      )
    }
    onPress={onPress}
  />
);

/**
 * The error text borrows the look of the outlined fields, so a message under the checkboxes
 * matches those under the other fields.
 */
const styles = StyleSheet.create({
  send: { justifyContent: 'center' },
  sendText: { fontSize: 16, fontWeight: '600' },
  error: { ...looks.outlined.message, color: looks.outlined.error },
});
