import { createShift, fetchShiftMonth, type ShiftRegistration } from '@/api/hr/shifts';
import { recordKind } from '@/components/data/records/kinds';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { dayOfDMY } from '@/utils/days';
import { isSameId } from '@/utils/ids';
import { spanOf } from './shiftMonth';

type Registration = Parameters<typeof createShift.carryOut>[0];

/** What is registered for these days, and can still be changed. */
export async function waitingOn([first, last]: Registration['time'], employee: Partial<Registration>) {
  const { data } = await fetchShiftMonth({ ...employee, time0: spanOf(first).time0, time1: spanOf(last).time1 });
  const isAmong = (day = '') => day >= first.slice(0, 10) && day <= last.slice(0, 10);
  const registered = data?.[0]?.shift_data ?? [];
  return registered.filter(({ day, status }) => status === HRM_REQUEST_STATUS.pending && isAmong(dayOfDMY(day)));
}

/** Which of these registrations still wait, as they are now. */
export async function stillWaiting(seen: ShiftRegistration[], employee: Partial<Registration>) {
  const days = seen.map(({ day }) => dayOfDMY(day) ?? '').sort();
  const waiting = await waitingOn([days[0]!, days.at(-1)!], employee);
  return waiting.filter(({ id }) => seen.some((one) => isSameId(one.id, id)));
}

/** A shift for some days. They are stored together, so the first one tells of all. */
export const newShift = recordKind(
  { name: 'shift', subApp: 'HRM', make: createShift, wish: ({ time: [first] }) => first },
  async ({ time: [first], emp_code, emp_name, employee_id, department_id, sub_department_id }) => {
    const employee = { emp_code, emp_name, employee_id, department_id, sub_department_id };
    const { data } = await fetchShiftMonth({ ...spanOf(first), ...employee });
    return data?.[0]?.shift_data?.filter(({ day }) => dayOfDMY(day) === first.slice(0, 10));
  },
  {
    newBy: 'list',
    shown: ({ shift_code }) => ({ shift_code }),
    tell: ({ day, shift_code }) => [shift_code, day].join(', '),
  },
);
