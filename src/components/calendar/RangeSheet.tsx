import { useEffect, useRef } from 'react';

import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { RangeCalendar, type RangeCalendarProps } from './RangeCalendar';

type PickerProps = {
  value?: RangeCalendarProps['initialRange'];
  onPick: RangeCalendarProps['onSuccess'];
  onClose: () => void;
  theme?: RangeCalendarProps['theme'];
  /** Milliseconds, long enough for the range to be seen before the sheet goes. */
  closesAfter?: number;
};

type Props = PickerProps & { visible: boolean };

/** The first and the last day. It closes by itself once both are picked. */
export function RangeSheet({ visible, ...picker }: Props) {
  return (
    <ModalListLocation visible={visible} title="Chọn thời gian" onClose={picker.onClose}>
      <Picker {...picker} />
    </ModalListLocation>
  );
}

function Picker({ value, onPick, onClose, theme, closesAfter = 500 }: PickerProps) {
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  function pick(start: string, end?: string) {
    clearTimeout(closing.current);
    if (end) closing.current = setTimeout(onClose, closesAfter);
    onPick(start, end);
  }

  return <RangeCalendar initialRange={value} theme={theme} onSuccess={pick} />;
}
