/*
 * Sets up the shared OwnRequestList for the employee's overtime. This loader is given `emp_code`,
 * unlike the leave and duty lists, which use `partner_id`, so the two must not be swapped.
 */
import { getOtByEmp } from '@/api/hr/overtime';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { overtime } from './kinds';
import { createdRow, rejectionRow } from './OwnRequestCard';
import { OwnRequestList } from './OwnRequestList';

/** The employee's own overtime. */
export default function ApprovedOT({ route }: ScreenProps<'ApprovedOT'>) {
  return (
    <OwnRequestList
      title="Duyệt OT"
      firstTab={route.params?.tab}
      load={getOtByEmp}
      employee={useUser('HRM')?.emp_code}
      rows={[createdRow, ...overtime.facts, rejectionRow]}
      open={(data, mode) => navigate('RegistOT', { data, ...mode })}
      update={overtime.update}
      bodyOf={overtime.asSent}
    />
  );
}
