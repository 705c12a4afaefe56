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
  /** Called when the sheet closes without a choice. */
  onCancel?: () => void;
};

type Props = PickerProps & { visible: boolean };

export function MonthSheet({ visible, ...picker }: Props) {
  function cancel() {
    picker.onCancel?.();
    picker.onClose();
  }

  return (
    <ModalListLocation visible={visible} title="Chọn tháng" scrolls={false} onClose={cancel}>
      <Picker {...picker} onCancel={cancel} />
    </ModalListLocation>
  );
}

function Picker({ value, onPick, onClose, onCancel }: Required<Pick<PickerProps, 'onCancel'>> & PickerProps) {
  const [month, setMonth] = useState(() => dayjs(dayOf(value)).startOf('month'));

  function confirm() {
    onPick(month.format('YYYY-MM-DD'));
    onClose();
  }

  return (
    <PickerBody onConfirm={confirm} onCancel={onCancel}>
      <MonthGrid month={month} onMonth={setMonth} />
    </PickerBody>
  );
}
