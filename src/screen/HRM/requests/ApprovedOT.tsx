import { getOtByEmp, type OvertimeRequestRecord } from '@/api/hr/overtime';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { dateFormatDMY, dayText } from '@/utils/dateTexts';
import { overtime } from './kinds';
import { createdRow, rejectionRow } from './OwnRequestCard';
import { OwnRequestList } from './OwnRequestList';

const rows: InfoRow<OvertimeRequestRecord>[] = [
  createdRow,
  { label: 'Ngày OT:', value: ({ ot_of_date }) => dayText(ot_of_date, dateFormatDMY) },
  { label: 'Thời gian OT:', value: ({ hour_start, hour_end }) => [hour_start, hour_end].join('-') },
  rejectionRow,
];

/** The employee's own overtime. */
export default function ApprovedOT({ route }: ScreenProps<'ApprovedOT'>) {
  return (
    <OwnRequestList
      title="Duyệt OT"
      firstTab={route.params?.tab}
      load={getOtByEmp}
      employee={useUser('HRM')?.emp_code}
      rows={rows}
      open={(data, mode) => navigate('RegistOT', { data, ...mode })}
      update={overtime.update}
      bodyOf={overtime.asSent}
    />
  );
}
