import { getDataLogCheckinV2 } from '@/api/hr/timekeeping';
import { MonthLog } from '@/features/checkIn/MonthLog';
import { useCourier } from '@/store/useCourier';

export default function LogCheckInV3() {
  const emp_code = useCourier()?.partnerId;

  return (
    <MonthLog<Parameters<typeof getDataLogCheckinV2>>
      load={getDataLogCheckinV2}
      argsOf={(month) => (emp_code ? [{ ...month, emp_code, date_of_entry: '2024-01-01' }, 0] : undefined)}
    />
  );
}
