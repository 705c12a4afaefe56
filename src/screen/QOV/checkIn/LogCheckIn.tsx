import { checkInOutStatusDay, checkInOutStatusMonth } from '@/api/hr/timekeeping';
import { useFromToday } from '@/components/data/useDay';
import { useLoad } from '@/components/data/useLoad';
import { CheckInCalendar } from '@/features/checkIn/CheckInCalendar';
import { daysOfScans, timesOfScans } from '@/features/checkIn/punches';
import { useCourier } from '@/store/useCourier';
import { nowDate } from '@/utils/dateTexts';

/** A courier's log from the scans themselves: days without any stay plain. */
export default function LogCheckIn() {
  const emp_code = useCourier()?.partnerId;
  const [month, setMonth] = useFromToday(nowDate);
  const [day, setDay] = useFromToday(nowDate);
  const ofMonth = useLoad(checkInOutStatusMonth, emp_code ? [{ emp_code, month }] : undefined, {
    silent: true,
    asksOnReturn: 'toApp',
  });
  const ofDay = useLoad(checkInOutStatusDay, emp_code ? [{ emp_code, day }] : undefined, {
    silent: true,
    asksOnReturn: 'toApp',
  });

  return (
    <CheckInCalendar
      days={daysOfScans(ofMonth.data?.data)}
      day={day}
      times={ofDay.data && timesOfScans(ofDay.data.data)}
      loads={[ofMonth, ofDay]}
      onDay={(pressed) => (pressed === day && emp_code ? ofDay.reload() : setDay(pressed))}
      onMonth={setMonth}
    />
  );
}
