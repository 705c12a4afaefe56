/*
 * Form to file, change or view a leave request. useRequest holds the state in two parts: `form`
 * with the request's own fields, and `beside` with choices that need working out before sending,
 * such as the half days, the type's code and a new document. Options, the day total and the valid
 * reason are derived from these at each render, and RequestForm takes the check and the computed
 * part of the body.
 */
import { fetchReasonList, type HrmReason } from '@/api/hr/hrRequests';
import { fetchTypeList, getListEmpReplace } from '@/api/hr/leaves';
import { useOptions } from '@/components/data/useOptions';
import { useForm } from '@/components/fields/useForm';
import type { ScreenProps } from '@/navigation/params';
import { dayOf } from '@/utils/days';
import { required } from '@/utils/rules';
import {
  ApproverField,
  DayFields,
  DocumentField,
  FileLink,
  HalfDayRows,
  NoteField,
  SearchPickerSheet,
  ShownField,
} from './fields';
import { daysBetween, extentOf, partsOf } from './halfDays';
import { leave } from './kinds';
import { incomplete, RequestForm } from './RequestForm';
import { approverOf, requesterOf, useRequest } from './useRequest';

export default function LeaveNotice({ route }: ScreenProps<'LeaveNotice'>) {
  const request = useRequest('leave', route.params);
  const { form, change, beside, changeBeside, editable, user } = request;
  // The user's choice comes first; until one is made, the half days are read back from the stored
  // request's `leave_of_type`.
  const parts = beside.parts ?? partsOf(request.stored?.leave_of_type);

  // Decides which reasons are offered. Clearing the type field empties only the form, so this
  // code, and the list of reasons with it, stays until another type is picked.
  const typeCode = beside.typeCode ?? request.stored?.type_of_leave_code;
  const types = useOptions(fetchTypeList, [], ({ data }) => data, { warns: true });
  // Reasons belong to a leave type, so there are no arguments to load them with until a type is
  // known.
  const reasons = useOptions(
    fetchReasonList,
    typeCode ? [{ reason_type: 'leave', status: 'A', sub_reason_type: typeCode }] : undefined,
    ({ data }) => data,
    { warns: true },
  );
  // The choice of replacements depends on the user's department and own id, and waits for the user
  // to be known.
  const colleagues = useOptions(
    getListEmpReplace,
    user && [{ department_id: user.department_id, id: user.partner_id! }],
    ({ data }) => data,
    { warns: true },
  );

  // After the type is changed, a reason missing from the new type's list no longer counts. A
  // stored request whose type was not changed keeps its reason even if the list lacks it.
  const isOfOtherType = beside.typeCode && !reasons.items.some(({ id }) => id === form.reason_leaves_info_id);
  // The outdated reason is masked, not erased from the form, so going back to its type brings it
  // back. Field and validation must both read `reason`; with `form` there, a reason of the former
  // type would pass.
  const reason = isOfOtherType ? reasonFields() : form;
  const days = daysBetween(form.start_at, form.end_at);
  // The total and the code come from the same days and half days, so what is shown and what is
  // sent agree. The half-day rows are offered up to a total of one day.
  const { total, code } = extentOf(parts, days);

  const { errorOf, isValid } = useForm(
    form,
    {
      // An id alone is not enough: the name must be there too, since it is what the field shows.
      type_of_leave_id: (id, { type_of_leave_name }) => required(id && type_of_leave_name),
      start_at: required,
      end_at: required,
      // All three parts of the reason are needed, yet the error is kept under the id, the key its
      // field asks for.
      reason_leaves_info_id: () =>
        required(reason.reason_leaves_info_id && reason.reason_leaves_info_code && reason.reason_leaves_info_name),
    },
    request.state,
  );
  const approver = approverOf(user);

  // The body is worked out when asked for, from the values of the current render. Changing the
  // type makes the form busy until its reasons are in, because only then is it known whether the
  // chosen one still holds; loading the reasons of an untouched stored type does not.
  return (
    <RequestForm
      kind={leave}
      request={request}
      busy={!!beside.typeCode && reasons.isLoading}
      check={() => (isValid() ? undefined : incomplete)}
      bodyOf={() => ({
        ...requesterOf(user),
        start_at: dayOf(form.start_at),
        end_at: dayOf(form.end_at),
        apporved_by_name: approver.name,
        leader_of_direct_id: approver.id,
        leader_of_direct_code: approver.code,
        total_day: total,
        leave_of_type: code,
      })}
    >
      <SearchPickerSheet
        label="Loại nghỉ phép"
        placeholder="Chọn loại nghỉ phép"
        title="Chọn Loại nghỉ phép"
        search="Tìm kiếm loại nghỉ phép"
        editable={editable}
        value={form.type_of_leave_name}
        {...errorOf('type_of_leave_id')}
        options={types}
        textOf={(type) => type.type_of_leave_name}
        isChosen={({ id }) => id === form.type_of_leave_id}
        onPick={({ id, type_of_leave_name, type_of_leave_code }) => {
          change({ type_of_leave_id: id, type_of_leave_name, type_of_leave_code });
          // Picking the same type again leaves `beside` alone, so the reason is not tested against
          // the list without need.
          if (type_of_leave_code !== typeCode) changeBeside({ typeCode: type_of_leave_code });
        }}
        onClear={() => change({ type_of_leave_id: '', type_of_leave_name: '', type_of_leave_code: '' })}
      />
      <DayFields
        days={[form.start_at, form.end_at]}
        marks={[errorOf('start_at'), errorOf('end_at')]}
        editable={editable}
        onPick={(start_at, end_at) => change({ start_at, end_at })}
      />
      {total <= 1 && (
        <HalfDayRows
          morning="Nghỉ buổi sáng"
          afternoon="Nghỉ buổi chiều"
          parts={parts}
          editable={editable}
          onChange={(chosen) => changeBeside({ parts: chosen })}
        />
      )}
      <ShownField label="Tổng số ngày nghỉ" iconRight="calendar" value={days === undefined ? '' : String(total)} />
      <SearchPickerSheet
        label="Lý do nghỉ"
        placeholder="Chọn lý do nghỉ"
        search="Tìm kiếm lý do nghỉ phép"
        editable={editable}
        value={reason.reason_leaves_info_name}
        {...errorOf('reason_leaves_info_id')}
        options={reasons}
        textOf={({ reason_name }) => reason_name}
        isChosen={({ id }) => id === reason.reason_leaves_info_id}
        onPick={(picked) => change(reasonFields(picked))}
        onClear={() => change(reasonFields())}
      />
      <SearchPickerSheet
        label="Người thay thế"
        search="Tìm kiếm người thay thế"
        editable={editable}
        value={form.emp_name_replace}
        options={colleagues}
        textOf={({ full_name }) => full_name}
        isChosen={({ emp_code }) => emp_code === form.emp_code_replace}
        onPick={({ full_name, emp_code }) => change({ emp_name_replace: full_name, emp_code_replace: emp_code })}
        onClear={() => change({ emp_name_replace: '', emp_code_replace: '' })}
      />
      <ApproverField request={form} />
      <DocumentField
        value={beside.document?.name}
        editable={editable}
        onPick={(document) => changeBeside({ document })}
        onClear={() => changeBeside({ document: undefined })}
      />
      <FileLink file={form.file} />
      <NoteField value={form.note_reason} editable={editable} onChangeText={(note_reason) => change({ note_reason })} />
    </RequestForm>
  );
}

/**
 * Maps a picked reason to the form's field names. Called with nothing it gives three empty
 * strings, which serve both to clear the field and to mask an outdated reason.
 */
const reasonFields = (reason?: HrmReason) => ({
  reason_leaves_info_id: reason?.id ?? '',
  reason_leaves_info_name: reason?.reason_name ?? '',
  reason_leaves_info_code: reason?.reason_code ?? '',
});
