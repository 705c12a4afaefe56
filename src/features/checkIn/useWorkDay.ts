import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { checkInOutStatusDay, getInOutShift } from '@/api/hr/timekeeping';
import { useLoad } from '@/components/data/useLoad';
import { useNow } from '@/components/data/useNow';
import { Refusal } from '@/utils/refusal';
import { timesOfScans } from './punches';

/** The clock, and today's shift and punches of an employee. At midnight the new day is loaded. */
export function useWorkDay(empCode: Id | undefined) {
  const now = useNow(1000);
  const day = dayjs(now).format('YYYY-MM-DD');
  const question = empCode ? { emp_code: empCode, day } : undefined;
  const scans = useLoad(checkInOutStatusDay, question && [question], { silent: true });
  const shift = useLoad(getInOutShift, question && [question], { silent: true });

  return {
    now,
    day,
    shift: shift.data?.data,
    /** Missing once they did not come: nobody knows then whether there are any. */
    times: scans.retry && !scans.data ? undefined : timesOfScans(scans.data?.data),
    isLoading: scans.isLoading || shift.isLoading,
    /** Set while the punches are unknown for lack of an answer. */
    retry: scans.retry,
    reload() {
      scans.reload();
      shift.reload();
    },
  };
}

export type WorkDay = ReturnType<typeof useWorkDay>;

/** Loads the day again after a punch, also when its answer was lost: it may have counted. */
export async function thenLookUp(punch: Promise<unknown>, reload: () => void) {
  try {
    await punch;
  } catch (error) {
    if (!(error instanceof Refusal)) reload();
    throw error;
  }
  reload();
}
