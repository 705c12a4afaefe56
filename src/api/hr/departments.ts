import type { Id } from '../client/engine';
import { having, saying, success } from '../client/rules';
import { openHr } from '../client/services';

// How the company is made up, for forms that place an employee in it.

const listed = saying(success);

/** Their `value` is the code. */
type Unit = { value?: string; name?: string };

export const fetchDepartement = openHr<[], { data?: Unit[] }>('fetchDepartement', listed);
export const fetchPosition = openHr<
  [filter?: { department_id?: Id }],
  { data?: (Unit & { position_code?: string; position_name?: string })[] }
>('fetchPosition', listed);
/** The parts of a department, or of all. */
export const fetchSubDepartement = openHr<[departmentCode?: string], { data?: Unit[] }>('fetchSubDepartement');

export const getOrgHRM = openHr<[], { data?: { org_code: string; org_name: string }[] }>('getOrgHRM', listed);
export const getDepartmentBlocksHRM = openHr<[], { data?: { id: Id; department_block_name: string }[] }>(
  'getDepartmentBlocksHRM',
  listed,
);
export const getDepartmentsHRM = openHr<[], { data?: { id: Id; department_code: string; department_name: string }[] }>(
  'getDepartmentsHRM',
  listed,
);
export const getSubDepartmentsHRM = openHr<
  [{ department_id?: Id }],
  { data?: { sub_department_code: string; sub_department_name: string }[] }
>('getSubDepartmentsHRM', listed);
export const getWorkLocationHRM = openHr<
  [{ org_code: string }],
  { data?: { work_location_code: string; work_location_name: string }[] }
>('getWorkLocationHRM', listed);
export const getTypeContractsHRM = openHr<[], { data?: { id: Id; contract_type: string }[] }>(
  'getTypeContractsHRM',
  listed,
);
/** Why somebody leaves the company. */
export const getOffReasonHRM = openHr<[], { data?: { id: Id; reason_name: string }[] }>('getOffReasonHRM', listed);

/** An employee by code: the manager of somebody who leaves. */
export const getQuitEmpHRM = openHr<[{ user_code: string }], { data: { emp_code: string; full_name: string } }>(
  'getQuitEmpHRM',
  having(success, 'data', { emp_code: 'NV01', full_name: 'Lê Thị Hoa' }),
);
