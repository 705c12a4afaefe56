import dayjs from 'dayjs';

import { timeAt } from '@/api/client/clock';
import type { Id } from '@/api/client/engine';
import {
  getTransportTripProblem,
  updateTransportTripProblem,
  type TripProblemRecord,
} from '@/api/transport/tripProblems';
import { unlessStored } from '@/components/data/lostAnswer';
import { navigate } from '@/navigation/ref';
import { momentOf } from '@/utils/dateTexts';
import { isSameId } from '@/utils/ids';
import { inTime } from '@/utils/inTime';
import { showSuccessMessage } from '@/utils/messages';

/** A trip inside one area has a screen of its own. */
export const openTrip = (id: Id, routingType?: string) =>
  navigate(routingType === 'ND' ? 'DetailTripInner' : 'DetailTrip', { id });

export const openProblemOf = (problems?: TripProblemRecord[]) => problems?.find(({ status }) => status === 'O');

/** A problem may be reported on one phone and ended on another, whose clocks differ. */
export const problemTime = () => timeAt('baseUrlAPITMSQOVV2');

/** Ends what has held a trip up, now. Whatever has been ended on another phone keeps its time. */
export async function endProblem({ id, start_at }: TripProblemRecord, transport_trip_id: Id) {
  const now = dayjs(problemTime());
  async function isEnded() {
    const open = (await getTransportTripProblem({ transport_trip_id, status: 'O' })).data?.data;
    return !!open && !open.some((one) => isSameId(one.id, id));
  }
  if (!(await inTime(isEnded(), 3000).catch(() => false))) {
    const ending = updateTransportTripProblem(id, {
      status: 'C',
      end_at: now.valueOf(),
      total_time: Math.max((start_at && now.diff(momentOf(start_at), 'minute')) || 0, 0),
    });
    await ending.catch(unlessStored(isEnded));
  }
  showSuccessMessage('Kết thúc sự cố thành công');
}
