import dayjs from 'dayjs';
import { useState } from 'react';

import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { dayOf } from '@/utils/days';
import { MonthGrid } from './MonthGrid';
import { PickerBody } from './PickerBody';

type PickerProps = {
  /** Any day of the chosen month; this month when empty. */
  value?: Date | string;
  /** With the first day of the month, "YYYY-MM-DD". */
  onPick: (month: string) => void;
  onClose: () => void;
};

type Props = PickerProps & { visible: boolean; title?: string };

export function MonthSheet({ visible, title = 'Chọn tháng', ...picker }: Props) {
  return (
    <ModalListLocation visible={visible} title={title} scrolls={false} onClose={picker.onClose}>
      <Picker {...picker} />
    </ModalListLocation>
  );
}

function Picker({ value, onPick, onClose }: PickerProps) {
  const [month, setMonth] = useState(() => dayjs(dayOf(value)).startOf('month'));

  function confirm() {
    onPick(month.format('YYYY-MM-DD'));
    onClose();
  }

  return (
    <PickerBody onConfirm={confirm} onCancel={onClose}>
      <MonthGrid month={month} onMonth={setMonth} />
    </PickerBody>
  );
}
