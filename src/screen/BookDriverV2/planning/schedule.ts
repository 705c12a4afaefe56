import dayjs from 'dayjs';

import type { TripPlace } from '@/api/transport/newTrips';
import type { TripStop } from '@/api/transport/trips';
import type { TripKind } from './tripDraft';

export const lastStopStays = 'Không thể xóa hết tất cả điểm dừng';
export const scheduleHasChanged = 'Lịch trình đã có thay đổi. Vui lòng kiểm tra lại!';

const milliseconds = (time?: string) => (time ? dayjs(time).valueOf() : undefined);

/** A stop of the service as a form holds it. An inner trip keeps its times as they came, too. */
export const placeOf = (stop: TripStop, kind: TripKind): TripPlace => ({
  ...stop,
  ...(kind === 'inner' && { checkin: stop.checkin_expected, checkout: stop.checkout_expected }),
  checkin_expected: milliseconds(stop.checkin_expected),
  checkout_expected: milliseconds(stop.checkout_expected),
});

/** The stops of a route begin without goods. */
export const plannedPlaces = (stops: TripStop[] = [], kind: TripKind) =>
  stops.map((stop): TripPlace => ({ ...placeOf(stop, kind), receive_amt: 0, deliver_amt: 0 }));

const minutesAt = ({ handling_time, operation_time }: TripPlace) => (handling_time ?? 0) + (operation_time ?? 0);

export const durationOf = (stops: TripPlace[]) =>
  Math.max(
    0,
    stops.reduce((sum, stop) => sum + minutesAt(stop), 0),
  );

/** The later stops of a regular trip come so much earlier; those of the others move up in number. */
export function withoutStop<Stop extends TripPlace>(stops: Stop[], removed: Stop, kind: TripKind) {
  const earlier = (time?: number) => time && time - minutesAt(removed) * 60_000;
  const moved = (stop: Stop): Stop =>
    kind === 'regular'
      ? {
          ...stop,
          checkin_expected: earlier(stop.checkin_expected),
          checkout_expected: earlier(stop.checkout_expected),
        }
      : { ...stop, seq_no: stop.seq_no - 1 };

  return stops.filter((stop) => stop !== removed).map((stop) => (stop.seq_no > removed.seq_no ? moved(stop) : stop));
}

export type StopTimes = Pick<TripPlace, 'checkin' | 'checkout' | 'checkin_expected' | 'checkout_expected'>;

export const arrivalAt = (at: Date) => ({ checkin: at.toISOString(), checkin_expected: at.getTime() });
export const departureAt = (at: Date) => ({ checkout: at.toISOString(), checkout_expected: at.getTime() });
export const passingAt = (at: Date) => ({ ...arrivalAt(at), ...departureAt(at) });

/** No stop is passed before its trip starts. */
export const passedAfter = <Times extends StopTimes>(start: Date, times: Times): Times => ({
  ...times,
  ...(times.checkin_expected! < start.getTime() && arrivalAt(start)),
  ...(times.checkout_expected! < start.getTime() && departureAt(start)),
});

/** A vehicle may leave the moment it comes, but not before. */
export function timeFault(times: StopTimes, changes: StopTimes) {
  const { checkin_expected: comes, checkout_expected: leaves } = { ...times, ...changes };
  if (!comes || !leaves || comes <= leaves) return;
  return changes.checkin_expected
    ? 'Thời gian vào trạm khổng thể lớn hơn thời gian rời trạm'
    : 'Thời gian rời trạm phải lớn hơn thời gian vào trạm';
}
