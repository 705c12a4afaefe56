/*
 * Sets up the shared OwnRequestList for the employee's holiday and Sunday duty, with its own
 * loader, rows and form. The body of an update is the plain `duty.asSent`, with nothing added.
 */
import { getDutyByEmp, type DutyRequestRecord } from '@/api/hr/duties';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { duty, dutyRow } from './kinds';
import { createdRow, rejectionRow } from './OwnRequestCard';
import { OwnRequestList } from './OwnRequestList';

/**
 * The rejection row keeps its label and condition but shows the approver's note and the reason
 * together, such as "note - reason".
 */
const rows: InfoRow<DutyRequestRecord>[] = [
  createdRow,
  dutyRow,
  { ...rejectionRow, value: ({ note_approve, reason_reject_name }) => [note_approve, reason_reject_name].join(' - ') },
];

/** The employee's own duty on holidays and Sundays. */
export default function ApprovedHoliday({ route }: ScreenProps<'ApprovedHoliday'>) {
  return (
    <OwnRequestList
      title="Duyệt trực lễ/CN"
      firstTab={route.params?.tab}
      load={getDutyByEmp}
      employee={useUser('HRM')?.partner_id}
      rows={rows}
      open={(data, mode) => navigate('RegistHoliday', { data, ...mode })}
      update={duty.update}
      bodyOf={duty.asSent}
    />
  );
}
