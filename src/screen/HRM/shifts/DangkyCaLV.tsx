/*
 * Shows the user's registered shifts of a month, changes the shift of a day that still waits, and
 * registers a range of further days. Both calendars turn the same month and both shift fields
 * share one choice. The two buttons go through `save`, which sends nothing without a shift and
 * reloads the month whatever the outcome. When a registration's answer was lost, `registered`
 * remembers its range, so that sending the same range again first looks for days to change instead
 * of registering them twice.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { fetchShiftMonth, getShift, updateShift, type ShiftDefinition, type ShiftRegistration } from '@/api/hr/shifts';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { RetryButton } from '@/components/buttons/RetryButton';
import { RangeCalendar } from '@/components/calendar/RangeCalendar';
import { changeStored, useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useOptions } from '@/components/data/useOptions';
import { useMark } from '@/components/fields/marks';
import { HorizontalSeparator } from '@/components/rows/HorizontalSeparator';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { FormScreen } from '@/components/screen/FormScreen';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { useUser } from '@/store/users';
import { nowDate } from '@/utils/dateTexts';
import { showErrorMessage, showSuccessMessage } from '@/utils/messages';
import { required } from '@/utils/rules';
import { ApproverField, ShownField } from '../requests/fields';
import { requesterOf } from '../requests/useRequest';
import { newShift, stillWaiting, waitingOn } from './records';
import { ShiftCalendar } from './ShiftCalendar';
import { hoursOf, marksOf, registrationOn, stateOf, useShownMonth, type TurnedTo } from './shiftMonth';

type Reply = { message?: string };

/** Days that wait for an answer, and the shift that is chosen for them now. */
type Waiting = { days: ShiftRegistration[]; shift_code?: string };

/** An employee's shifts of a month, above the calendar on which further days are registered. */
export default function DangkyCaLV() {
  const user = useUser('HRM');
  // Read once, so that a screen left open past midnight keeps the day and month it began with.
  const [openedOn] = useState(() => nowDate());
  const [day, setDay] = useState(openedOn);
  const [range, setRange] = useState<[start?: string, end?: string]>([]);
  const [picked, setPicked] = useState<ShiftDefinition>();
  // Which input the last attempt found empty. Filling the input does not reset this, so the places
  // that show the error also check that the value is still missing.
  const [missing, setMissing] = useState<'days' | 'shift'>();
  const month = useShownMonth(openedOn);
  /** The days that were registered under a lost answer, before another shift was chosen for them. */
  const [registered, setRegistered] = useState<string>();

  const employee = {
    ...requesterOf(user),
    department_id: user?.department_id,
    sub_department_id: user?.sub_department_id,
  };
  const loaded = useLoad(fetchShiftMonth, user && [{ ...month.span, ...employee }], { silent: true });
  const shifts = useOptions(getShift, [], ({ data }) => data);
  const record = loaded.data?.data?.[0];
  const registration = registrationOn(record, day);
  // One choice serves both fields. Until the user makes it, it is the shift of the day that is shown.
  const shift = picked ?? shifts.items.find(({ shift_code }) => shift_code === registration?.shift_code);

  // Pressing a registered day drops the user's pick, so the field shows that day's own shift.
  // Pressing a free day turns the shown shift into the pick: after looking at a day with shift S1,
  // a press on a free day leaves S1 chosen for the new registration.
  function showDay(pressed: string) {
    setPicked(registrationOn(record, pressed) ? undefined : shift);
    setDay(pressed);
  }

  // The shift is pinned before the month turns. Without this, a shift that came from the shown
  // registration would vanish from the field as soon as the other month's record replaces this
  // one.
  function turn(to: TurnedTo) {
    setPicked(shift);
    month.turn(to);
  }

  const make = useMake(newShift);
  const { change } = useChange<Waiting>({
    read: async ({ days }) => ({ days: await stillWaiting(days, employee) }),
    // One pair of id and shift code for each day. The status needs no place here, because `read`
    // already leaves out days that no longer wait.
    restsOn: ({ days }) => days.map(({ id, shift_code }) => [id, shift_code]),
    rows: waitingRows,
    // `every` is true for an empty list, so the length is checked first. Otherwise a change would
    // count as stored when none of its days waits any more.
    isStored: ({ days }, { shift_code }) => days.length > 0 && days.every((one) => one.shift_code === shift_code),
  });
  // Serves the update button with one day and `register` with all days found waiting. The body is
  // built from `now` rather than from `days`, and each registration is sent whole with only its
  // `shift_id` replaced.
  const changeShift = (days: ShiftRegistration[], { id: shift_id, shift_code }: ShiftDefinition) =>
    change(updateShift, (now) => [now.days.map((one) => ({ ...one, shift_id }))], { days }, { shift_code });
  // The work of both buttons, which differ only in `send`. The check for a shift comes first, so
  // `send` can rely on getting one.
  const [save, isSaving] = useAction(async (_, send: (shift: ShiftDefinition) => Promise<Reply | undefined>) => {
    if (!shift) {
      setMissing('shift');
      return showErrorMessage('Vui lòng chọn ca làm việc');
    }
    const reload = () => void loaded.reload(); // also after a lost answer: the days may be registered
    // `finally` passes a failure on after starting the reload, so the success message below is
    // reached only when `send` succeeded. The reload is not waited for.
    const reply = await send(shift).finally(reload);
    showSuccessMessage(reply?.message ?? 'Thành công');
  });

  // Checks the range before `save` checks the shift, so with both missing the user is told about
  // the days first.
  function register() {
    const [start, end] = range;
    if (!start || !end) {
      setMissing('days');
      return showErrorMessage('Vui lòng chọn ngày cần đăng ký');
    }
    const time: [string, string] = [`${start} 00:00:00`, `${end} 00:00:00`];
    // Both ends in one text, as a key for the range. Two arrays with equal contents would not be
    // equal under `===`, but their joined texts are.
    const days = time.join();
    // Handed to the `catch` below. It compares the range of the request that was sent with the one
    // chosen now, and only if they match does it note the range, which sends the next press down
    // the path that looks for waiting days.
    const offerChange = changeStored((_, [sent]: Parameters<typeof newShift.make.carryOut>) => {
      const isForTheseDays = sent.time.join() === days;
      if (isForTheseDays) setRegistered(days);
      return isForTheseDays;
    }, 'Nhấn "Gửi yêu cầu" để đổi ca của những ngày đó.');

    void save(async (chosen) => {
      const { id, shift_code } = chosen;
      // The server is asked only for a range noted before. If nothing waits there, for example
      // because the days have been decided since, the list is empty and a normal registration
      // follows.
      const waiting = registered === days ? await waitingOn(time, employee) : [];
      if (waiting.length > 0) return changeShift(waiting, chosen);
      const approver = { apporved_by: user?.leader_of_direct_id };
      const made = make([{ ...approver, ...employee, shift_code, shift_id: id, time }]);
      return (await made.catch(offerChange)).reply;
    });
  }

  // Placed twice below, under a waiting day and above the send button. Both places show and set
  // the same `shift`, so a pick in one appears in the other.
  const shiftField = (
    <PickField
      look="bordered"
      editable={!isSaving}
      label="Ca làm việc chính thức:"
      title="Chọn ca làm việc"
      placeholder="Chọn ca làm việc"
      iconRight="clock-outline"
      value={shift && labelOf(shift)}
      isError={missing === 'shift' && !shift}
      textError={required(shift)}
      options={shifts}
      textOf={labelOf}
      isChosen={({ id }) => id === shift?.id}
      onPick={setPicked}
    />
  );
  // Shared by both calendars, so that days already registered are also marked where the new range
  // is chosen.
  const marks = marksOf(record);

  return (
    <FormScreen title="Đăng ký ca làm việc">
      <ShiftCalendar title={month.title} shown={month.span.time0} marks={marks} onDay={showDay} onMonthChange={turn}>
        {registration && (
          <>
            <Registration registration={registration} />
            {registration.status === HRM_REQUEST_STATUS.pending && (
              <>
                {shiftField}
                <PrimaryButton
                  title="Cập nhật"
                  isLoading={isSaving}
                  style={styles.button}
                  onPress={() => save((chosen) => changeShift([registration], chosen))}
                />
              </>
            )}
          </>
        )}
      </ShiftCalendar>
      {loaded.retry && <RetryButton onPress={loaded.retry} />}
      <HorizontalSeparator />
      <DaysHeading isError={missing === 'days' && !range[1]} />
      <RangeCalendar
        shown={month.span.time0}
        range={range}
        markedDates={marks}
        theme={{ markColor: 'black', markTextColor: 'white' }}
        onMonthChange={turn}
        onSuccess={(start, end) => {
          // This compares texts, which follows the calendar because days are written year first.
          // Today itself is allowed. While something is being sent, a new range is ignored, so the
          // one on screen stays the one that was sent.
          if (start < nowDate()) showErrorMessage('Không được chọn ngày quá khứ');
          else if (!isSaving) setRange([start, end]);
        }}
      />
      {shiftField}
      <ApproverField />
      <PrimaryButton title="Gửi yêu cầu" isLoading={isSaving} style={styles.button} onPress={register} />
    </FormScreen>
  );
}

/**
 * Carries the error for a missing range, because the calendar below gets no error of its own. The
 * mark disappears once the range has an end.
 */
function DaysHeading({ isError }: { isError: boolean }) {
  const place = useMark(isError);
  return (
    <View ref={place}>
      <Text role="heading" style={styles.heading}>
        Đăng ký ca mới
      </Text>
      <Text style={[styles.hint, isError && { color: ColorPalette.error }]}>Chọn ngày đầu và ngày cuối:</Text>
    </View>
  );
}

const labelOf = (shift: ShiftDefinition) => `${shift.shift_code} (${hoursOf(shift)})`;

const waitingRows: InfoRow<Waiting>[] = [
  { label: 'Chờ duyệt', value: ({ days }) => days.map(({ shift_code, day }) => `${shift_code} ${day}`).join(', ') },
];

const rows: InfoRow<ShiftRegistration>[] = [
  { label: 'Ca làm việc: ', value: ({ shift_code }) => shift_code },
  { label: 'Ca làm việc chính thức:', value: hoursOf },
  { label: 'Trạng thái:', value: (one) => stateOf(one).text, style: (one) => ({ color: stateOf(one).color }) },
];

/**
 * The approver is left out while there is no name. `join` turns a missing code into empty text,
 * where a template would print "undefined".
 */
function Registration({ registration }: { registration: ShiftRegistration }) {
  const { day, current_aprove_code: code, current_aprove_name: name } = registration;
  return (
    <>
      <Text style={styles.day}>{day}</Text>
      <InfoRows item={registration} rows={rows} />
      {!!name && <ShownField label="Người phê duyệt" iconRight="account" value={[code, name].join('-')} />}
    </>
  );
}

const styles = StyleSheet.create({
  day: { fontSize: 15, fontWeight: '600' },
  heading: textStyle(17, 'semibold', 600, ColorPalette.black),
  hint: textStyle(14, 'regular', 400, ColorPalette.secondaryText),
  button: { width: '100%', marginTop: 6 },
});
