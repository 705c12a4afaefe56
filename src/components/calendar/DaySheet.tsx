/*
 * Wraps the day calendar in a sheet and closes it as soon as a day is pressed, with no step to
 * confirm.
 */
import { ModalListLocation } from '@/components/sheets/ModalListLocation';
import { DayCalendarPicker } from './DayCalendarPicker';

type Props = {
  visible: boolean;
  value?: Date | string;
  onPick: (day: string) => void;
  onClose: () => void;
};

/** One day, picked with one press. */
export function DaySheet({ visible, value, onPick, onClose }: Props) {
  // The day is handed over before the sheet is told to close.
  function pick(day: string) {
    onPick(day);
    onClose();
  }

  return (
    <ModalListLocation visible={visible} title="Chọn thời gian" onClose={onClose}>
      <DayCalendarPicker dateChoose={value} setDateChoose={pick} />
    </ModalListLocation>
  );
}
