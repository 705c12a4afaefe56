/*
 * Gives the shared month log its loader and arguments, which stay undefined until the HRM user's
 * `uuid` is known.
 */
import { getDataLogCheckin } from '@/api/hr/timekeeping';
import { MonthLog } from '@/features/checkIn/MonthLog';
import { useUser } from '@/store/users';

export default function LogCheckInV2() {
  const { uuid, date_of_entry } = useUser('HRM') ?? {};

  return (
    <MonthLog<Parameters<typeof getDataLogCheckin>>
      load={getDataLogCheckin}
      argsOf={(month) => (uuid ? [{ ...month, date_of_entry }, uuid] : undefined)}
    />
  );
}
