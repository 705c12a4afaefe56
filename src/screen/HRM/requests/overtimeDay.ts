import dayjs from 'dayjs';
import { useEffect } from 'react';

import { getHolidays, overTimeBonus } from '@/api/hr/overtime';
import { getEmpShiftByDay } from '@/api/hr/shifts';
import { useLoad } from '@/components/data/useLoad';
import { useUser } from '@/store/users';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { showErrorMessage } from '@/utils/messages';
import { noneIfRefused } from '@/utils/refusal';
import { NoShift } from '../home/homeData';

/** An ordinary day is 1, a Sunday 2, a public holiday 3. Without the holidays nobody can tell. */
export function dayTypeOf(day?: string, holidays?: string[]) {
  if (!day || !holidays?.length) return undefined;
  if (holidays.includes(dayText(day, dateFormatDMY))) return 3;
  return dayjs(day).day() === 0 ? 2 : 1;
}

/** The shift that an employee works on a day. Where there is none, that is said. */
export function useShiftOn(day?: string, empCode?: string) {
  const { data, isLoading, reload, retry } = useLoad(
    getEmpShiftByDay,
    day && empCode ? [{ time: dayText(day, dateFormatDMY) }, empCode] : undefined,
    { asksOnReturn: false },
  );
  const hasNone = !!data && !data.data?.from_hour && !isLoading;
  useEffect(() => {
    if (hasNone) showErrorMessage(new NoShift().message);
  }, [hasNone, day]);

  return { ...data?.data, isLoading, reload, retry };
}

/**
 * Looks up what overtime pays on a day. The function that it gives waits for that day's answer, and asks again for one
 * that did not come: without it, a holiday would be paid as any day.
 */
export function useBonusOn(day?: string) {
  const user = useUser('HRM');
  const queryOf = (type_ot_id: 1 | 2 | 3) => ({
    department_id: user?.department_id,
    sub_department_id: user?.sub_department_id,
    type_ot_id,
  });

  const holidays = useLoad(getHolidays, user && []);
  const askedType = dayTypeOf(day, holidays.data?.data);
  const bonus = useLoad(overTimeBonus, askedType && [queryOf(askedType)], { asksOnReturn: false });

  return async () => {
    const type = dayTypeOf(day, (await holidays.ensure().catch(noneIfRefused))?.data);
    if (!type) return undefined;
    const asked = type === askedType ? bonus.ensure() : overTimeBonus(queryOf(type));
    const reply = await asked.catch(noneIfRefused);
    return reply && (reply.data?.bonus_name ?? 'X1');
  };
}
