import { createShift, fetchShiftMonth } from '@/api/hr/shifts';
import { recordKind } from '@/components/data/records/kinds';
import { dayOfDMY } from '@/utils/days';
import { spanOf } from './shiftMonth';

/** A shift for some days. They are stored together, so the first one tells of all. */
export const newShift = recordKind(
  { name: 'shift', subApp: 'HRM', make: createShift },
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
