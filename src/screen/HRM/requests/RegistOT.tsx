/*
 * Registers overtime on a day for which the employee has a working shift. The chosen day drives
 * two lookups: the shift, which decides whether the day is accepted, and the bonus, which is asked
 * for only while the body is being built. `check` turns a failed validation into one message, and
 * `RequestForm` sends what `bodyOf` lays over the fields.
 */
import { fetchReasonList } from '@/api/hr/hrRequests';
import { DaySheet } from '@/components/calendar/DaySheet';
import { useOptions } from '@/components/data/useOptions';
import { useForm } from '@/components/fields/useForm';
import { SheetField } from '@/components/sheets/SheetField';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import type { ScreenProps } from '@/navigation/params';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { dayOf } from '@/utils/days';
import { convertH2M } from '@/utils/durations';
import { localize } from '@/utils/localize';
import { commonFailure } from '@/utils/messages';
import { required } from '@/utils/rules';
import { ApproverField, DocumentField, FileLink, HourFields, NoteField, SearchPickerSheet, ShownField } from './fields';
import { overtime } from './kinds';
import { useBonusOn, useShiftOn } from './overtimeDay';
import { incomplete, RequestForm } from './RequestForm';
import { approverOf, requesterOf, useRequest } from './useRequest';

/**
 * Said when the lookup has ended without a failure and the day still lacks a start or an end of
 * shift.
 */
const noShift = 'Vui lòng chọn ngày có ca làm việc!';

export default function RegistOT({ route }: ScreenProps<'RegistOT'>) {
  const request = useRequest('overtime', route.params);
  const { form, stored, change, editable, user } = request;
  const { hour_start, hour_end } = form;

  // The day is normalised once and then used for the lookups, the comparison with a picked day and
  // the body, so all of them speak of the same value.
  const day = dayOf(form.ot_of_date);
  // The shift is that of the employee on the stored request, so someone else who opens it does not
  // see their own. `||` also passes over an empty code and then takes the user's.
  const shift = useShiftOn(day, stored?.emp_code || user?.emp_code);
  const bonusOfDay = useBonusOn(day);
  const reasons = useOptions(fetchReasonList, [{ reason_type: 'over_time', status: 'A' }], ({ data }) => data, {
    warns: true,
  });

  // Both hours are needed; an empty string counts as missing.
  const hasShift = shift.from_hour && shift.to_hour;
  // Says why there is no answer yet: the loading text while the lookup runs, or the common failure
  // when it can be retried. Otherwise it is undefined, and the next line falls back to `noShift`.
  const unanswered = shift.isLoading ? localize('dangtai') : shift.retry && commonFailure;
  const lacksShift = hasShift ? undefined : (unanswered ?? noShift);
  const { errorOf, isValid } = useForm(
    form,
    {
      // A missing day is reported first. A day that has been chosen still fails while its shift is
      // loading, could not be fetched or does not exist.
      ot_of_date: () => required(day) ?? lacksShift,
      hour_start: required,
      hour_end: required,
      // The id alone is not enough: if either the id or the name is empty, an empty value reaches
      // `required` and the field fails.
      reason_id: (id, { reason_name }) => required(id && reason_name),
    },
    request.state,
  );

  // A failed check also starts the shift lookup again if it can be retried, so a later press may
  // pass. When all five values are filled in, the shift is the only thing left to blame and its
  // message is given; otherwise the general one is.
  function check() {
    if (isValid()) return undefined;
    shift.retry?.();
    return [day, hour_start, hour_end, form.reason_id, form.reason_name].every(Boolean) ? lacksShift : incomplete;
  }

  // The approver's fields are added only to a new request; a changed one keeps those that are in
  // the form. The stored bonus is kept as long as the day is the same, even a bonus of 0, because
  // `??` passes over only null and undefined. With another day, or none stored, the bonus is
  // awaited from the lookup.
  async function bodyOf() {
    const { id, name } = approverOf(user);
    const ownBonus = day === dayOf(stored?.ot_of_date) ? stored?.ot_of_bonus : undefined; // its rule may have changed since
    return {
      ...requesterOf(user),
      ...(!stored && { apporved_by: id, apporved_by_name: name, leader_of_direct_id: id }),
      ot_of_date: day,
      ot_of_bonus: ownBonus ?? (await bonusOfDay()),
      status: HRM_REQUEST_STATUS.pending,
    };
  }

  // Picking the day that is already chosen would change nothing in the form, so it reloads the
  // shift instead. A new start later than the end empties the end: moving the start to 19:00 with
  // an end of 18:00 leaves the end to be chosen again. The minutes are the plain difference, so
  // 17:30 to 19:00 shows 90 and equal hours show 0.
  return (
    <RequestForm kind={overtime} request={request} busy={shift.isLoading} check={check} bodyOf={bodyOf}>
      <SheetField
        label="Ngày đăng ký OT"
        iconRight="calendar"
        editable={editable}
        value={dayText(day, dateFormatDMY)}
        {...errorOf('ot_of_date')}
        onClear={() => change({ ot_of_date: '' })}
      >
        {(sheet) => (
          <DaySheet
            {...sheet}
            value={day}
            onPick={(picked) => (picked === day ? shift.reload() : change({ ot_of_date: picked }))}
          />
        )}
      </SheetField>
      <ShownField label="Ca làm việc chính thức" value={[shift.from_hour, shift.to_hour].join(' - ')} />
      <HourFields
        hours={form}
        errorOf={errorOf}
        editable={editable}
        onChange={(hours) =>
          change(convertH2M(hours.hour_start) > convertH2M(hour_end) ? { ...hours, hour_end: '' } : hours)
        }
      />
      <ShownField
        label="Thời gian OT (phút)"
        value={hour_start && hour_end ? String(convertH2M(hour_end) - convertH2M(hour_start)) : ''}
      />
      <ApproverField request={form} />
      <SearchPickerSheet
        label="Lý do tăng ca"
        search="Tìm kiếm lý do tăng ca"
        editable={editable}
        value={form.reason_name}
        {...errorOf('reason_id')}
        options={reasons}
        textOf={({ reason_name }) => reason_name}
        isChosen={({ id }) => id === form.reason_id}
        onPick={({ id, reason_name, reason_code }) => change({ reason_id: id, reason_name, reason_code })}
        onClear={() => change({ reason_id: '', reason_name: '', reason_code: '' })}
      />
      <DocumentField
        value={request.beside.document?.name}
        editable={editable}
        onPick={(document) => request.changeBeside({ document })}
      />
      <FileLink file={form.file} />
      <NoteField value={form.note} editable={editable} onChangeText={(note) => change({ note })} />
    </RequestForm>
  );
}
