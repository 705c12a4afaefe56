/*
 * Lets the user choose a period by two fields, each of which opens a calendar in a sheet. The days
 * live with the parent: a confirmed day goes up through `onPick` to `onChange` as a whole new
 * pair, and comes back down as props. `startOf` turns such a day into the milliseconds at which it
 * begins, in local time.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MonthCalendar } from '@/components/calendar/MonthCalendar';
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { BrandColors } from '@/constants/tokens';
import { dateFormatDMY, dayText, nowDate, start7Day } from '@/utils/dateTexts';
import { ScanButton } from './ScanButton';
import { ScanSelect } from './ScanInput';

export type Days = { fromDate: string; toDate: string };

/**
 * A function, so that the week is counted from the day of the call and not from when the module
 * was loaded.
 */
export const lastWeek = (): Days => ({ fromDate: start7Day(), toDate: nowDate() });

/** The service takes a day as the moment that it begins, the last day too. */
export const startOf = (day: string) => dayjs(day).startOf('day').valueOf();

/** A first and a last day, neither of which can pass the other. */
export function DayRange({ days, onChange }: { days: Days; onChange: (days: Days) => void }) {
  // Each day is the other's limit: with 3 to 9 May chosen, the first calendar ends at the 9th and
  // the second begins at the 3rd.
  const { fromDate, toDate } = days;
  return (
    <View style={styles.row}>
      <DayField label="Từ ngày" value={fromDate} max={toDate} onPick={(day) => onChange({ fromDate: day, toDate })} />
      <DayField label="Đến ngày" value={toDate} min={fromDate} onPick={(day) => onChange({ fromDate, toDate: day })} />
    </View>
  );
}

type DayProps = { label: string; value: string; min?: string; max?: string; onPick: (day: string) => void };

/**
 * The sheet is mounted only while it is visible, so each opening starts from the current value and
 * a choice that was not confirmed is forgotten.
 */
const DayField = (day: DayProps) => (
  <ScanSelect
    label={day.label}
    placeholder="Chọn ngày"
    value={dayText(day.value, dateFormatDMY)}
    iconRight="calendar-blank-outline"
    style={styles.field}
  >
    {({ visible, onClose }) => visible && <ModalDateTime {...day} onClose={onClose} />}
  </ScanSelect>
);

function ModalDateTime({ label, value, min, max, onPick, onClose }: DayProps & { onClose: () => void }) {
  // The day that is marked but not confirmed yet; today if the field is empty.
  const [day, setDay] = useState(value || nowDate());
  // Holds a single key, so choosing another day takes the mark off the one before.
  const marks = { [day]: { fill: BrandColors.yellow, text: BrandColors.neutral_2_1, isChosen: true } };

  // The only way by which a choice reaches the parent; closing the sheet otherwise leaves the
  // period as it was.
  function confirm() {
    onClose();
    onPick(day);
  }

  return (
    <ModalListLocation visible title={label} onClose={onClose}>
      <MonthCalendar openOn={value} min={min} max={max} marks={marks} onDay={setDay} />
      <ScanButton title="Xác nhận" style={styles.confirm} onPress={confirm} />
    </ModalListLocation>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  field: { flex: 1 },
  confirm: { margin: 16, marginTop: 16 },
});
