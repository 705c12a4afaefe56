/*
 * A form field that shows a moment as text and opens a sheet to pick another.
 */
import { DateTimeSheet } from '@/components/calendar/DateTimeSheet';
import { SheetField, type SheetFieldProps } from '@/components/sheets/SheetField';
import { dayText } from '@/utils/dateTexts';

type Props = Omit<SheetFieldProps, 'value'> & {
  value?: string | number;
  format?: string;
  minuteStep?: number;
  onPick: (moment: Date) => void;
};

/** A day with its time. */
export function MomentField({ value, format = 'DD-MM-YYYY HH:mm', minuteStep = 15, onPick, ...field }: Props) {
  // The calendar icon stands before the spread, so a caller may replace it; `value` stands after
  // it, so the formatted text always wins.
  return (
    <SheetField iconRight="calendar" {...field} value={dayText(value, format)}>
      {(sheet) => <DateTimeSheet {...sheet} value={value} minuteStep={minuteStep} onPick={onPick} />}
    </SheetField>
  );
}
