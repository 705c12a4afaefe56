import { useRef } from 'react';

import { getTransportTripsByID, type TripStop } from '@/api/transport/trips';
import type { AddedStop } from '@/api/transport/tripStops';
import { useSendOnce } from '@/components/data/lostAnswer';

/** Adds a stop once. A trip that has one more stop ahead at that place has taken it, even if it did not say so. */
export function useAddStop(stops: TripStop[]) {
  const sendOnce = useSendOnce();
  const atFirstTry = useRef<TripStop[]>(undefined); // a reload after a lost answer may bring the stop itself

  return async <Stop extends AddedStop>(create: (stop: Stop) => Promise<unknown>, stop: NoInfer<Stop>) => {
    const before = atFirstTry.current ?? stops;
    atFirstTry.current = before;
    const countIn = (list: TripStop[] = []) =>
      list.filter((one) => !one.checkin_time && Number(one.warehouse_id ?? 0) === Number(stop.warehouse_id)).length;
    await sendOnce(
      () => create(stop),
      async () => countIn((await getTransportTripsByID(stop.transport_trip_id)).data.details) > countIn(before),
    );
    atFirstTry.current = undefined;
  };
}
