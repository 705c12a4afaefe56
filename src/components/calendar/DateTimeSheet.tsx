/*
 * Lets the user put together a day, a time or both in a sheet. A single moment held by the inner
 * picker feeds both the calendar and the wheels, and each of them replaces its own part of it and
 * keeps the rest. The limits are checked on every render: outside them the note names the limit
 * and confirming is not allowed. The caller hears of the choice only on confirming, first through
 * `onPick` and then `onClose`; cancelling calls `onClose` alone.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import { MonthCalendar } from './MonthCalendar';
import { PickerBody } from './PickerBody';
import { TimeWheel } from './TimeWheel';

/**
 * The keys are also the modes: `PickerProps` takes its `mode` type from them, and the limit text
 * is written in the format of the mode.
 */
const formats = { date: 'DD/MM/YYYY', time: 'HH:mm', datetime: 'HH:mm DD/MM/YYYY' };

type Moment = Date | string | number | null;

type PickerProps = {
  mode?: keyof typeof formats;
  /** Where it opens; the present moment when empty. */
  value?: Moment;
  min?: Moment;
  max?: Moment;
  minuteStep?: number;
  onPick: (date: Date) => void;
  onClose: () => void;
};

type Props = PickerProps & { visible: boolean; title?: string };

/** A day, a time or both, picked with "Đồng ý". */
export function DateTimeSheet({ visible, title = 'Chọn ngày', ...picker }: Props) {
  return (
    <ModalListLocation visible={visible} title={title} scrolls={false} onClose={picker.onClose}>
      <Picker {...picker} />
    </ModalListLocation>
  );
}

function Picker({ mode = 'datetime', value, min, max, minuteStep = 1, onPick, onClose }: PickerProps) {
  // `value` is read once, when the picker mounts; a later change of it does not move the choice.
  // Empty or unreadable values start at the present. The minute is rounded down to a step the
  // wheel offers: with a step of 15, 10:47 gives floor(47 / 15) * 15 = 45, so 10:45, with the
  // seconds dropped.
  const [at, setAt] = useState(() => {
    const start = value && dayjs(value).isValid() ? dayjs(value) : dayjs();
    return start.minute(Math.floor(start.minute() / minuteStep) * minuteStep).startOf('minute');
  });

  const day = at.format('YYYY-MM-DD');
  // Limits are compared in whole days or whole minutes, so a `min` of 10:30:20 still allows 10:30,
  // and in date mode the day of `min` can be chosen whatever its hour.
  const unit = mode === 'date' ? 'day' : 'minute';
  const isEarly = !!min && at.isBefore(min, unit);
  const isLate = !!max && at.isAfter(max, unit);
  const limit =
    (isEarly && `Chọn từ ${dayjs(min).format(formats[mode])}`) ||
    (isLate && `Chọn đến ${dayjs(max).format(formats[mode])}`);

  // With `min` at 10:30:20 and 10:30 chosen, `at` is 10:30:00, which passes the check by minutes
  // but lies before the limit; the caller then gets 10:30:20.
  function confirm() {
    // The limit may lie inside the chosen minute.
    onPick((min && at.isBefore(min) ? dayjs(min) : at).toDate());
    onClose();
  }

  // The calendar gets the limits as days only, so on the first or last day a time out of range can
  // still be turned to; `limit` is what catches it. A pressed day is joined with the hour and
  // minute of `at`, so changing the day keeps the time.
  return (
    <PickerBody
      note={limit || (mode === 'time' ? undefined : at.format(formats[mode]))}
      isAllowed={!limit}
      onConfirm={confirm}
      onCancel={onClose}
    >
      {mode !== 'time' && (
        <MonthCalendar
          openOn={day}
          min={min ? dayjs(min).format('YYYY-MM-DD') : undefined}
          max={max ? dayjs(max).format('YYYY-MM-DD') : undefined}
          marks={{ [day]: { fill: ColorPalette.primary, text: 'white', isChosen: true } }}
          onDay={(chosen) => setAt(dayjs(`${chosen} ${at.format('HH:mm')}`))}
        />
      )}
      {mode !== 'date' && (
        <View style={styles.time}>
          <TimeWheel unit="giờ" count={24} value={at.hour()} onChange={(hour) => setAt(at.hour(hour))} />
          <Text style={styles.colon}>:</Text>
          <TimeWheel
            unit="phút"
            count={60}
            step={minuteStep}
            value={at.minute()}
            onChange={(minute) => setAt(at.minute(minute))}
          />
        </View>
      )}
    </PickerBody>
  );
}

const styles = StyleSheet.create({
  time: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  colon: { fontSize: 22, fontWeight: '600', color: ColorPalette.title },
});
