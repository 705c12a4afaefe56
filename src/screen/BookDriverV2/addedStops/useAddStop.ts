import { getTransportTripsByID, type TripStop } from '@/api/transport/trips';
import type { AddedStop } from '@/api/transport/tripStops';
import { useSendOnce } from '@/components/data/lostAnswer';

/** Adds a stop once. A trip that has one more stop ahead at that place has taken it, even if it did not say so. */
export function useAddStop(stops: TripStop[]) {
  const sendOnce = useSendOnce();

  return async <Stop extends AddedStop>(create: (stop: Stop) => Promise<unknown>, stop: NoInfer<Stop>) => {
    const countIn = (list: TripStop[] = []) =>
      list.filter((one) => !one.checkin_time && Number(one.warehouse_id ?? 0) === Number(stop.warehouse_id)).length;
    await sendOnce(
      () => create(stop),
      async () => countIn((await getTransportTripsByID(stop.transport_trip_id)).data.details) > countIn(stops),
      [stop.warehouse_id, stop.warehouse_name], // all customers have the id 0
    );
  };
}
