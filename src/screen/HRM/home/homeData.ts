import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { getEmpShiftByDay } from '@/api/hr/shifts';
import {
  checkInStatus,
  getDataEmpByMonth,
  getNotiCount,
  type MonthlyTimekeepingSummary,
  type WorkShiftRecord,
} from '@/api/hr/timekeeping';
import { Refusal } from '@/utils/refusal';

export type HomeData = {
  /** Today's punches, as dates with times: `null` if there is none, and missing while nobody knows. */
  checkIn?: string | null;
  checkOut?: string | null;
  shift?: WorkShiftRecord;
  summary?: MonthlyTimekeepingSummary;
  /** Minutes worked in the month. */
  totalHours?: number;
  /** Some of it did not come, and is as it was before. */
  isOld?: boolean;
};

/** Without a shift the home has nothing to show but the month's hours. */
export class NoShift extends Refusal {
  constructor(readonly totalHours?: number) {
    super('Bạn chưa được thiết lập ca làm việc, vui lòng liên hệ trưởng bộ phận để gán ca làm việc');
  }
}

const fiveMinutes = 300_000;
let cache = new Map<string, { data: HomeData; timestamp: number }>();

/** What was loaded before, or is still on its way, no longer counts: it only stands in for what does not come. */
export function forgetHome() {
  cache = new Map([...cache].map(([key, { data }]) => [key, { data, timestamp: 0 }]));
}

const orNothing = <Reply>(request: Promise<Reply>) => request.catch(() => undefined);

/** Four questions at once. When all were answered, the answers serve for five minutes. */
async function load(employee_id: Id, empCode: string, date: string): Promise<HomeData> {
  const entries = cache;
  const day = dayjs(date);
  const time = day.format('DD-MM-YYYY');
  const key = `home_data_${employee_id}_${time}`;
  const known = entries.get(key);
  if (known && Date.now() - known.timestamp < fiveMinutes) return known.data;

  const month = { employee_id, month: day.format('MM'), year: day.format('YYYY') };
  const replies = await Promise.all([
    orNothing(checkInStatus(month)),
    orNothing(getDataEmpByMonth(month)),
    orNothing(getEmpShiftByDay({ time }, empCode)),
    orNothing(getNotiCount({ employee_id })),
  ]);
  const [punches, rows, shift] = replies;
  const summary = rows?.data?.[0];
  const punchOf = (end: 'in' | 'out') => punches?.data?.[`day_${day.format('DD')}_${end}`] ?? null;

  const data: HomeData = {
    ...known?.data,
    ...(punches && { checkIn: punchOf('in'), checkOut: punchOf('out') }),
    ...(rows && { summary, totalHours: summary?.total_of_hours ?? 0 }),
    ...(shift && { shift: shift.data }),
    isOld: !punches || !rows || !shift,
  };
  if (shift && !shift.data?.from_hour) throw new NoShift(data.totalHours);

  entries.set(key, { data, timestamp: replies.every(Boolean) ? Date.now() : 0 });
  return data;
}

export const loadHome = Object.assign(load, { address: 'home_data' });

/** To the second, and only once the day is closed. Both ends of the shift lie on the day of the check-in. */
export function punctuality({ checkIn, checkOut, shift }: HomeData) {
  if (!checkIn || !checkOut) return { isLate: false, leftEarly: false };
  const at = (hour: string) => dayjs(`${dayjs(checkIn).format('YYYY-MM-DD')} ${hour}`);
  return {
    isLate: !!shift?.from_hour && dayjs(checkIn).isAfter(at(shift.from_hour), 'second'),
    leftEarly: !!shift?.to_hour && dayjs(checkOut).isBefore(at(shift.to_hour)),
  };
}
