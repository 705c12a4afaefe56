/*
 * Loads the lists from which a leaver's place, contract and reason are chosen, and brings them all
 * into one shape. Three of the requests are built from the draft's org_id and department_code, so
 * a new draft changes what they ask for. Each entry then ties a pair of draft fields to [code,
 * name] options. The hook writes nothing to the draft itself: fields and empties only tell its
 * caller what to set.
 */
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
import { type Options, useOptions } from '@/components/data/useOptions';
import { localize } from '@/utils/localize';
import type { Leaver } from './draft';

/**
 * Code first, then name, in the same order as Picker.fields, so that the two pair up by position.
 */
type Option = [code: Id | undefined, name: string | undefined];

export type Picker = {
  label: string;
  placeholder: string;
  /** The fields that take the code and the name of what is picked. */
  fields: [code: keyof Leaver, name: keyof Leaver];
  options: Options<Option>;
  /** What depends on it, and falls with it. */
  empties?: Leaver;
  isOptional?: boolean;
};

/**
 * Only items is replaced; whatever else useOptions returned is carried along. The result is an
 * object with the single key options, ready to be spread into a Picker.
 */
const offered = <Row>(rows: Options<Row>, optionOf: (row: Row) => Option) => ({
  options: { ...rows, items: rows.items.map(optionOf) },
});

/**
 * Takes the rows out of an answer's data, and gives undefined when the answer has none.
 */
const listIn = <Row>({ data }: { data?: Row[] }) => data;

/** The lists that place a leaver in the company. Post offices follow the branch, sections and positions the department. */
export function usePickers({ org_id, department_code }: Leaver): Picker[] {
  const branches = useOptions(getOrgHRM, [], listIn);
  // Before a branch is chosen the arguments are undefined, not the empty list that stands for a
  // request without parameters.
  const offices = useOptions(getWorkLocationHRM, org_id ? [{ org_code: org_id }] : undefined, listIn);
  const departments = useOptions(getDepartmentsHRM, [], listIn);
  // The draft keeps the department's code, but the two requests below go by its id, so the loaded
  // rows translate it: with { id: 7, department_code: 'KT' }, 'KT' gives { department_id: 7 }.
  // Until a row matches, department_id is undefined.
  const ofDepartment = {
    department_id: departments.items.find((one) => one.department_code === department_code)?.id,
  };
  const sections = useOptions(getSubDepartmentsHRM, [ofDepartment], listIn);
  const positions = useOptions(fetchPosition, [ofDepartment], listIn);
  const blocks = useOptions(getDepartmentBlocksHRM, [], listIn);
  const contracts = useOptions(getTypeContractsHRM, [], listIn);
  const reasons = useOptions(reasonOffWorking, [], listIn);
  useLoad(getOffReasonHRM, [], { silent: true, asksOnReturn: false }); // a ticket takes the reasons of its own service

  // Positions may carry either pair of names; value and name step in only where position_code or
  // position_name is null or undefined. A contract's id goes into the draft's contract_type, while
  // the row's own contract_type is its name.
  return [
    {
      label: 'Chi nhánh',
      placeholder: 'Chọn chi nhánh',
      fields: ['org_id', 'org_name'],
      ...offered(branches, (one) => [one.org_code, one.org_name]),
      empties: { pos_id: '', pos_name: '' },
    },
    {
      label: 'Bưu cục',
      placeholder: 'Chọn bưu cục',
      fields: ['pos_id', 'pos_name'],
      ...offered(offices, (one) => [one.work_location_code, one.work_location_name]),
    },
    {
      label: 'Phòng ban',
      placeholder: 'Chọn phòng ban',
      fields: ['department_code', 'department_name'],
      ...offered(departments, (one) => [one.department_code, one.department_name]),
      empties: { sub_department_code: '', sub_department_name: '', position_id: '', position_name: '' },
    },
    {
      label: 'Bộ phận',
      placeholder: 'Chọn bộ phận',
      fields: ['sub_department_code', 'sub_department_name'],
      ...offered(sections, (one) => [one.sub_department_code, one.sub_department_name]),
    },
    {
      label: 'Khối',
      placeholder: 'Chọn khối',
      fields: ['block_id', 'block_name'],
      ...offered(blocks, (one) => [one.id, one.department_block_name]),
      isOptional: true,
    },
    {
      label: 'Chức danh',
      placeholder: 'Chọn chức danh',
      fields: ['position_id', 'position_name'],
      ...offered(positions, (one) => [one.position_code ?? one.value, one.position_name ?? one.name]),
    },
    {
      label: 'Loại hợp đồng',
      placeholder: 'Chọn loại hợp đồng',
      fields: ['contract_type', 'contract_name'],
      ...offered(contracts, (one) => [one.id, one.contract_type]),
    },
    {
      label: localize('lydonghiviec'),
      placeholder: localize('lydonghiviec'),
      fields: ['reason_type', 'reason_name'],
      ...offered(reasons, (one) => [one.id, one.reason_name]),
    },
  ];
}
