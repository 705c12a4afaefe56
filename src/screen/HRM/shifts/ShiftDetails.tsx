/*
 * Shows one employee's shifts of a month and lets a manager approve or reject the chosen day or
 * all waiting days. An approval goes straight to `decide`, while a rejection first waits in
 * `toReject` for the note from the sheet. Both are then sent through `change`, together with the
 * month as the manager saw it. After a success the screen leaves for the list, with the span of
 * the shown month.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Id } from '@/api/client/engine';
import { approveShift, fetchShiftMonth, type ShiftRegistration } from '@/api/hr/shifts';
import { ButtonCustom } from '@/components/buttons/ButtonCustom';
import { RetryButton } from '@/components/buttons/RetryButton';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { SideBySide } from '@/components/rows/SideBySide';
import { FormScreen } from '@/components/screen/FormScreen';
import { BrandColors, ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { nowDate } from '@/utils/dateTexts';
import { dayOf } from '@/utils/days';
import { commonFailure, showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { RejectNoteSheet } from '../decisions/sheets';
import { wide } from '../requests/fields';
import { ShiftCalendar } from './ShiftCalendar';
import {
  firstDayOf,
  hoursOf,
  marksOf,
  nonePending,
  pendingIds,
  registrationOn,
  shiftStates,
  spanOf,
  stateOf,
  useShownMonth,
} from './shiftMonth';

/**
 * The employee is left out because `decide` adds the one from the route itself, so its callers
 * need not name one.
 */
type Decision = Omit<Parameters<(typeof approveShift)['carryOut']>[0], 'employee_id'>;

/** One employee's shifts of a month, decided day by day or all at once. */
export default function ShiftDetails({ route }: ScreenProps<'ShiftDetails'>) {
  const { emp_code, department_id, sub_department_id, employee_id, time0, time1 } = route.params.data;
  // Managers can look at their own month, but the four decision buttons are hidden from them.
  const isOwn = String(useUser('HRM')?.partner_id) === String(employee_id);
  const [openedOn] = useState(() => todayOr(route.params.date ?? nowDate()));
  const [day, setDay] = useState(openedOn);
  // What the open sheet is about, with the data as it was when the sheet opened. A reload behind
  // the sheet therefore does not alter what the decision is compared with. Undefined means that
  // the sheet is closed.
  const [toReject, setToReject] = useState<{ ids: Id[]; seen?: typeof data }>();
  const { span, ...month } = useShownMonth(openedOn);

  // The bounds that the list was given hold for its month alone.
  const isListMonth = span.time0 === spanOf(openedOn).time0;
  // In the month the screen opened on, the list's bounds are used, and one that yields no day is
  // replaced by the month's own first or last day. Any other month takes its full span.
  const bounds = isListMonth ? { time0: dayOf(time0) ?? span.time0, time1: dayOf(time1) ?? span.time1 } : span;
  const { data, isLoading, retry, current } = useLoad(
    fetchShiftMonth,
    [{ ...bounds, emp_code, department_id, sub_department_id, employee_id, month: month.number, type: 'approve' }],
    { silent: true },
  );
  const record = data?.data?.[0];
  const registration = registrationOn(record, day);
  // Empty on a day without a registration, so its two buttons end in a message instead of a
  // request.
  const ofDay = registration ? [registration.id] : [];
  const pending = pendingIds(record);
  // After a failed load without data nobody knows whether something waits, so the message tells of
  // the failure rather than claiming that nothing is pending.
  const whyNone = retry && !data ? commonFailure : nonePending;

  const { change } = useChange<{ ids: Id[]; month: typeof data }>({
    read: async ({ ids }) => ({ ids, month: await current() }),
    // The employee's other days may have been decided about, or chosen anew.
    rows: (record?.shift_data ?? []).map(({ id, day: label = '' }) => ({
      label,
      // Days outside the decision give `false` whatever happens to them, so only changes to the
      // days being decided show in these rows.
      value: ({ ids, month: now }) =>
        ids.includes(id) && whatIsAsked(now?.data?.[0]?.shift_data?.find((one) => one.id === id)),
    })),
    // True once none of the chosen days waits, whichever way each was decided. With three ids, a
    // single one still pending makes it false.
    isDecided: ({ ids, month: now }) => !pendingIds(now?.data?.[0]).some((id) => ids.includes(id)),
  });
  // Approvals leave out `seen` and take the data on screen, while rejections pass what the sheet
  // kept. Without either, nothing is sent.
  const [decide, isDeciding] = useAction(async ({ leave }, decision: Decision, seen = data) => {
    if (!seen) return;
    const body = { ...decision, employee_id: [employee_id] };
    const reply = await change(approveShift, () => [body], { ids: decision.ids, month: seen }).catch(
      (error: unknown) => {
        // A declined decision closes the sheet, while after another failure it stays open, so the
        // rejection can be sent again. The error is thrown on in both cases, which skips the
        // success message and the way back to the list.
        if (isDeclined(error)) setToReject(undefined);
        throw error;
      },
    );
    showSuccessMessage(reply ? reply.message : 'Cập nhật thành công');
    setToReject(undefined);
    leave(() => navigate('ApproveShift', span));
  });
  const approve = (ids: Id[]) => (ids.length > 0 ? decide({ status: 'A', ids, ...span }) : showErrorMessage(whyNone));
  const reject = (ids: Id[]) =>
    ids.length > 0 && pending.length > 0 ? setToReject({ ids, seen: data }) : showErrorMessage(whyNone);

  return (
    <FormScreen title="Duyệt ca làm việc" busy={isLoading || isDeciding}>
      <ShiftCalendar
        title={month.title}
        shown={span.time0}
        marks={{ ...marksOf(record), [day]: { fill: BrandColors.qox, text: 'white', isChosen: true } }}
        onDay={setDay}
        onMonthChange={(to) => {
          // The chosen day moves along with the month, to today in the present month and to the
          // first day elsewhere. Otherwise it would stay behind in a month that is no longer
          // loaded.
          month.turn(to);
          setDay(todayOr(firstDayOf(to)));
        }}
      >
        <InfoRows item={registration} rows={rows} missing="" />
      </ShiftCalendar>
      {retry && <RetryButton onPress={retry} />}
      {!isOwn && (
        <>
          <SideBySide>
            <ButtonCustom title="Từ chối" {...rejects} style={wide} onPress={() => reject(ofDay)} />
            <ButtonCustom title="Duyệt" {...approves} style={wide} onPress={() => approve(ofDay)} />
          </SideBySide>
          <ButtonCustom title="Duyệt tất cả" style={wide} {...approves} onPress={() => approve(pending)} />
          <ButtonCustom title="Từ chối tất cả" style={wide} {...rejects} onPress={() => reject(pending)} />
        </>
      )}
      <RejectNoteSheet
        visible={!!toReject}
        label="Lý do từ chối"
        onClose={() => setToReject(undefined)}
        onReject={(note_approve) =>
          toReject && decide({ status: 'R', ids: toReject.ids, time0: day, time1: day, note_approve }, toReject.seen)
        }
      />
    </FormScreen>
  );
}

/** Today if it lies in that day's month, else the month's first day. */
const todayOr = (day: string) => (spanOf(day).time0 === spanOf(nowDate()).time0 ? nowDate() : spanOf(day).time0);

/**
 * Joins shift code and state, for example "S1 Chờ duyệt", so a change of either one alters the
 * text. A registration that is gone gives undefined.
 */
const whatIsAsked = (one?: ShiftRegistration) => one && `${one.shift_code ?? ''} ${stateOf(one).text}`;

const rows: InfoRow<ShiftRegistration | undefined>[] = [
  { label: 'Ca đăng ký: ', value: (one) => one?.shift_code },
  { label: 'Thời gian làm việc:', value: (one) => one && hoursOf(one) },
  {
    label: 'Trạng thái:',
    // Looks the state up directly because `one` is undefined on a free day, which `stateOf` cannot
    // destructure.
    value: (one) => shiftStates[one?.status ?? '']?.text,
    style: (one) => one && { color: stateOf(one).color },
  },
];

const styles = StyleSheet.create({ dark: { color: ColorPalette.Neutral_2_1 } });

/**
 * Spread into the buttons, so that deciding one day and deciding all days look alike.
 */
const approves = { color: ColorPalette.kavora, textStyle: styles.dark };
const rejects = { color: ColorPalette.Neutral_2_2 };
