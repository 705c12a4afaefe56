import type { Id } from '@/api/client/engine';
import {
  fetchPosition,
  getDepartmentBlocksHRM,
  getDepartmentsHRM,
  getOffReasonHRM,
  getOrgHRM,
  getSubDepartmentsHRM,
  getTypeContractsHRM,
  getWorkLocationHRM,
} from '@/api/hr/departments';
import { reasonOffWorking } from '@/api/tickets/resignations';
import { useLoad } from '@/components/data/useLoad';
import { localize } from '@/utils/localize';
import type { Leaver } from './request';

export type Picker = {
  label: string;
  placeholder: string;
  /** The fields that take the code and the name of what is picked. */
  fields: [code: keyof Leaver, name: keyof Leaver];
  options?: [code: Id | undefined, name: string | undefined][];
  /** What depends on it, and falls with it. */
  empties?: Leaver;
  isOptional?: boolean;
};

const once = { silent: true, asksOnReturn: false };

/** The lists that place a leaver in the company. Post offices follow the branch, sections and positions the department. */
export function usePickers({ org_id, department_code }: Leaver): Picker[] {
  const branches = useLoad(getOrgHRM, [], once).data?.data;
  const offices = useLoad(getWorkLocationHRM, org_id ? [{ org_code: org_id }] : undefined, once).data?.data;
  const departments = useLoad(getDepartmentsHRM, [], once).data?.data;
  const ofDepartment = { department_id: departments?.find((one) => one.department_code === department_code)?.id };
  const sections = useLoad(getSubDepartmentsHRM, [ofDepartment], once).data?.data;
  const positions = useLoad(fetchPosition, [ofDepartment], once).data?.data;
  const blocks = useLoad(getDepartmentBlocksHRM, [], once).data?.data;
  const contracts = useLoad(getTypeContractsHRM, [], once).data?.data;
  const reasons = useLoad(reasonOffWorking, [], once).data?.data;
  useLoad(getOffReasonHRM, [], once); // a ticket takes the reasons of its own service

  return [
    {
      label: 'Chi nhánh',
      placeholder: 'Chọn chi nhánh',
      fields: ['org_id', 'org_name'],
      options: branches?.map((one) => [one.org_code, one.org_name]),
      empties: { pos_id: '', pos_name: '' },
    },
    {
      label: 'Bưu cục',
      placeholder: 'Chọn bưu cục',
      fields: ['pos_id', 'pos_name'],
      options: offices?.map((one) => [one.work_location_code, one.work_location_name]),
    },
    {
      label: 'Phòng ban',
      placeholder: 'Chọn phòng ban',
      fields: ['department_code', 'department_name'],
      options: departments?.map((one) => [one.department_code, one.department_name]),
      empties: { sub_department_code: '', sub_department_name: '', position_id: '', position_name: '' },
    },
    {
      label: 'Bộ phận',
      placeholder: 'Chọn bộ phận',
      fields: ['sub_department_code', 'sub_department_name'],
      options: sections?.map((one) => [one.sub_department_code, one.sub_department_name]),
    },
    {
      label: 'Khối',
      placeholder: 'Chọn khối',
      fields: ['block_id', 'block_name'],
      options: blocks?.map((one) => [one.id, one.department_block_name]),
      isOptional: true,
    },
    {
      label: 'Chức danh',
      placeholder: 'Chọn chức danh',
      fields: ['position_id', 'position_name'],
      options: positions?.map((one) => [one.position_code ?? one.value, one.position_name ?? one.name]),
    },
    {
      label: 'Loại hợp đồng',
      placeholder: 'Chọn loại hợp đồng',
      fields: ['contract_type', 'contract_name'],
      options: contracts?.map((one) => [one.id, one.contract_type]),
    },
    {
      label: localize('lydonghiviec'),
      placeholder: localize('lydonghiviec'),
      fields: ['reason_type', 'reason_name'],
      options: reasons?.map((one) => [one.id, one.reason_name]),
    },
  ];
}
