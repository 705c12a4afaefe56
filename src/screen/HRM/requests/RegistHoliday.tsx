/*
 * Registers a day of duty: its type, its date and which halves of the day it covers. `useRequest`
 * holds the fields, and the ticked halves lie beside them until they are turned into a total and a
 * code on each render. `RequestForm` asks `check` first and then lays the result of `bodyOf` over
 * the fields, so the derived values reach the request only when it is sent.
 */
import { DaySheet } from '@/components/calendar/DaySheet';
import { fixed } from '@/components/data/useOptions';
import { useForm } from '@/components/fields/useForm';
import { SheetField } from '@/components/sheets/SheetField';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { TYPE_OF_DUTY } from '@/constants/settings';
import type { ScreenProps } from '@/navigation/params';
import { dayText } from '@/utils/dateTexts';
import { dayOf } from '@/utils/days';
import { required } from '@/utils/rules';
import { ApproverField, FileLink, HalfDayRows, NoteField, SearchPickerSheet } from './fields';
import { extentOf, halvesOf, partsOf } from './halfDays';
import { duty, withTypeName } from './kinds';
import { incomplete, RequestForm } from './RequestForm';
import { requesterOf, useRequest } from './useRequest';

export default function RegistHoliday({ route: { params } }: ScreenProps<'RegistHoliday'>) {
  // The picker shows `type_of_duty_name`, so a request that is passed in goes through
  // `withTypeName` before it is held. A new request has no data, and that step is skipped.
  const request = useRequest('duty', { ...params, data: params?.data && withTypeName(params.data) });
  const { form, change, beside, changeBeside, editable, user } = request;
  // The user's own ticks win over the stored code. An empty list is still a choice, since `??`
  // passes over only null and undefined, so clearing both halves does not bring the stored ones
  // back.
  const parts = beside.parts ?? partsOf(request.stored?.duty_of_type);
  // The total and the code come from the same parts in one call, so they cannot disagree in what
  // is sent.
  const { total, code } = extentOf(parts);
  // Ticking a half changes `parts` and leaves `form.duty_of_type` alone, so that rule has to judge
  // the parts instead of the field's own value.
  const { errorOf, isValid } = useForm(
    form,
    { type_of_duty_id: required, date: required, duty_of_type: () => required(halvesOf(parts)) },
    request.state,
  );

  // The name and the id of the type are set and cleared together, because the name is what the
  // field shows and the id is what the rule checks. Whatever status the held request had, it goes
  // out as pending.
  return (
    <RequestForm
      kind={duty}
      request={request}
      check={() => (isValid() ? undefined : incomplete)}
      bodyOf={() => ({
        ...requesterOf(user),
        date: dayOf(form.date),
        status: HRM_REQUEST_STATUS.pending,
        total_day: total,
        duty_of_type: code,
      })}
    >
      <SearchPickerSheet
        label="Loại trực"
        placeholder="Chọn loại trực"
        title="Chọn Loại nghỉ phép"
        search="Tìm kiếm loại nghỉ phép"
        editable={editable}
        value={form.type_of_duty_name}
        {...errorOf('type_of_duty_id')}
        options={fixed(TYPE_OF_DUTY)}
        textOf={({ name }) => name}
        isChosen={({ value }) => value === form.type_of_duty_id}
        onPick={({ name, value }) => change({ type_of_duty_name: name, type_of_duty_id: value })}
        onClear={() => change({ type_of_duty_name: '', type_of_duty_id: undefined })}
      />
      <SheetField
        label="Chọn ngày"
        iconRight="calendar"
        editable={editable}
        value={dayText(form.date)}
        {...errorOf('date')}
      >
        {(sheet) => <DaySheet {...sheet} value={form.date} onPick={(date) => change({ date })} />}
      </SheetField>
      <HalfDayRows
        morning="Trực buổi sáng"
        afternoon="Trực buổi chiều"
        parts={parts}
        {...errorOf('duty_of_type')}
        editable={editable}
        onChange={(chosen) => changeBeside({ parts: chosen })}
      />
      <ApproverField request={form} />
      <FileLink file={form.file} />
      <NoteField value={form.note} editable={editable} onChangeText={(note) => change({ note })} />
    </RequestForm>
  );
}
