import { useState } from 'react';

import { fixed } from '@/components/data/useOptions';
import { OptionList } from '@/components/sheets/OptionList';
import { dataFilter, otherPeriod, pickedPeriod, type Period } from '@/utils/days';
import { RangeSheet } from './RangeSheet';

type Props = {
  visible: boolean;
  value: Period;
  /** After each pick. While only the first day of a range is picked, `todate` is empty. */
  onPick: (period: Period) => void;
  onClose: () => void;
  /** How long the calendar stays after the last pick, in milliseconds. */
  closesAfter?: number;
};

/** The common periods; "Thời gian khác" keeps the one that holds until days are picked on a calendar. */
export function PeriodSheet({ visible, value, onPick, onClose, closesAfter }: Props) {
  const [isPickingDays, setIsPickingDays] = useState(false);

  function pick(period: Period) {
    const isOther = period.value === otherPeriod.value;
    onPick(isOther ? { ...value, value: otherPeriod.value } : period);
    setIsPickingDays(isOther);
  }

  return (
    <>
      <OptionList
        visible={visible}
        title="Lọc theo thời gian"
        options={fixed(dataFilter())}
        textOf={({ label }) => label}
        isChosen={(period) => period.value === value.value}
        onPick={pick}
        onClose={onClose}
      />
      <RangeSheet
        visible={isPickingDays}
        closesAfter={closesAfter}
        value={[value.fromdate, value.todate]}
        onPick={(start, end) => onPick(pickedPeriod(start, end))}
        onClose={() => setIsPickingDays(false)}
      />
    </>
  );
}
