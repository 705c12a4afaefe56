import dayjs from 'dayjs';
import { useState } from 'react';

import { useNow } from '@/components/data/useNow';
import { dateFormatYMD, dayText } from '@/utils/dateTexts';
import { dayEnd } from '@/utils/days';

export const monthBounds = (day?: string) => ({
  fromDate: dayjs(day).startOf('month').format(dateFormatYMD),
  toDate: dayjs(day).endOf('month').format(dateFormatYMD),
});

export const dayBounds = (day: string) => ({ fromDate: `${day} 00:00:00`, toDate: dayEnd(day) });

export const monthText = (day: string) => `Tháng ${dayText(day, 'MM/YYYY')}`;

/** Tabs for the last three months or days, and a day of the chosen one. They begin at the present. */
export function usePeriodTabs(unit: 'month' | 'day') {
  const [active, setActive] = useState(2);
  const now = useNow();
  const days = [2, 1, 0].map((back) => dayjs(now).subtract(back, unit).format(dateFormatYMD));
  const names = days.map((day) => ({ name: unit === 'month' ? monthText(day) : dayText(day) }));
  return { day: days[active]!, tabs: { tabs: names, active, onChange: setActive } };
}
