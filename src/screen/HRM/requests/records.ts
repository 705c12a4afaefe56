import { createAddTimeKeeping, getAddTimeKepping } from '@/api/hr/cardSwipes';
import { createDuty, getDutyByEmp } from '@/api/hr/duties';
import type { HrRequest } from '@/api/hr/hrRequests';
import { createLeaves, getLeaveList } from '@/api/hr/leaves';
import { createOt, getOtByEmp } from '@/api/hr/overtime';
import { recordKind } from '@/components/data/records/kinds';
import { HRM_REQUEST_STATUS } from '@/constants/hr';
import { storedUser } from '@/store/users';
import { dayText } from '@/utils/dateTexts';

// What an employee asks for. It is looked for among the requests that wait.

const status = HRM_REQUEST_STATUS.pending;
const newBy = ({ created_at }: HrRequest) => created_at;

export const newLeave = recordKind(
  { name: 'leave', subApp: 'HRM', make: createLeaves },
  async ({ employee_id = '' }) => (await getLeaveList({ status }, employee_id)).data,
  {
    newBy,
    shown: ({ start_at, end_at, type_of_leave_id, reason_leaves_info_id, leave_of_type, emp_code_replace }) => ({
      start_at: dayText(start_at, 'YYYY-MM-DD'),
      end_at: dayText(end_at, 'YYYY-MM-DD'),
      type_of_leave_id,
      reason_leaves_info_id,
      leave_of_type,
      emp_code_replace,
    }),
    tell: ({ start_at, end_at }) => `${dayText(start_at)} - ${dayText(end_at)}`,
  },
);

export const newOvertime = recordKind(
  { name: 'overtime', subApp: 'HRM', make: createOt },
  async ({ emp_code = '' }) => (await getOtByEmp({ status }, emp_code)).data,
  {
    newBy,
    shown: ({ ot_of_date, hour_start, hour_end, reason_id }) => ({ ot_of_date, hour_start, hour_end, reason_id }),
    tell: ({ ot_of_date, hour_start, hour_end }) => `${dayText(ot_of_date)} ${hour_start} - ${hour_end}`,
  },
);

export const newDuty = recordKind(
  { name: 'duty', subApp: 'HRM', make: createDuty },
  async ({ emp_code = '' }) => (await getDutyByEmp({ status }, emp_code)).data,
  {
    newBy,
    shown: ({ type_of_duty_id, date, duty_of_type }) => ({ type_of_duty_id, date, duty_of_type }),
    tell: ({ date }) => dayText(date),
  },
);

export const newSupplement = recordKind(
  { name: 'supplement', subApp: 'HRM', make: createAddTimeKeeping, about: ({ date }) => date },
  async () => (await getAddTimeKepping({ status }, storedUser('HRM')?.partner_id ?? '')).data,
  {
    newBy,
    shown: ({ date, hour_start, hour_end, reason_code, note }) => ({ date, hour_start, hour_end, reason_code, note }),
    tell: ({ date, hour_start, hour_end }) => `${dayText(date)} ${hour_start} - ${hour_end}`,
  },
);
