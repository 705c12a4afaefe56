/*
 * Shows one job record in full, grouped by workplace, department, position and dates. The record
 * arrives whole in the route parameters from SeniorityIndex, so nothing is loaded here and the
 * screen has no busy or retry state. FactGroups pairs it with the `groups` table.
 */
import type { EmpWorkingRecord } from '@/api/hr/employees';
import { FormScreen } from '@/components/screen/FormScreen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { dayText } from '@/utils/dateTexts';
import { FactGroups, type Groups } from './FactGroups';

export default function SeniorityDetails({ route }: ScreenProps<'SeniorityDetails'>) {
  return (
    <FormScreen title="Thâm niên" background={ColorPalette.background}>
      <FactGroups item={route.params.data} groups={groups} />
    </FormScreen>
  );
}

/**
 * The order written here is the order on screen. Dates go through dayText while names are passed
 * as they come, and an absent name is left to FactGroups, which asks for an empty text in its
 * place.
 */
const groups: Groups<EmpWorkingRecord> = {
  'Nơi công tác': [
    { label: 'Công ty:', value: (job) => job.company_name },
    { label: 'Chi nhánh:', value: (job) => job.org_name },
    { label: 'Nơi làm việc:', value: (job) => job.post_office_name },
  ],
  'Phòng ban': [
    { label: 'Phòng ban:', value: (job) => job.department_name },
    { label: 'Bộ phận:', value: (job) => job.sub_department_name },
    { label: 'Tổ nhóm:', value: (job) => job.group_name },
  ],
  'Chức danh': [
    { label: 'Chức danh:', value: (job) => job.position_name },
    { label: 'Loại nhân viên:', value: (job) => job.emp_type_name },
    { label: 'Cấp trên:', value: (job) => job.leader_of_direct },
  ],
  'Thời gian - Hợp đồng': [
    { label: 'Ngày vào làm:', value: (job) => dayText(job.date_of_entry) },
    { label: 'Ngày hiệu lực QĐ:', value: (job) => dayText(job.date_of_main_entry) },
    { label: 'Loại HĐ:', value: (job) => job.contract_type_name },
  ],
};
