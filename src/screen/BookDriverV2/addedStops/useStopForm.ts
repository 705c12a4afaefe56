import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { rowsIn } from '@/api/transport/lists';
import { getWarehouses, getWarehouseTypes } from '@/api/transport/roads';
import { getTransportTripsByID, type TripStop } from '@/api/transport/trips';
import type { AddedStop } from '@/api/transport/tripStops';
import { useMake } from '@/components/data/records/make';
import { useOptions } from '@/components/data/useOptions';
import { inTime } from '@/utils/inTime';
import { Refusal } from '@/utils/refusal';
import { isRunning } from '../running/stopButtons';
import type { addedBy } from './records';
import { stopsToFollow, type IncurredStopForm } from './stopDraft';

/** The form of an added stop with its lists. It outlasts its sheet. */
export function useStopForm() {
  const [form, setForm] = useState<IncurredStopForm>({});
  const [followed, setFollowed] = useState<TripStop>();
  const [isTried, setTried] = useState(false);
  const [query, setQuery] = useState<{ org_code?: string; warehouse_type?: Id; isAll: true }>();
  const types = useOptions(getWarehouseTypes, [{ key: 'WarehouseTypeEnum' }], ({ data }) => data);
  const warehouses = useOptions(getWarehouses, query && [query], rowsIn);
  const change = (changes: IncurredStopForm) => setForm((current) => ({ ...current, ...changes }));

  return {
    form,
    change,
    followed,
    isTried,
    setTried,
    types,
    warehouses,

    /** The new stop goes behind this one. */
    follow(before: TripStop, changes: IncurredStopForm) {
      setFollowed(before);
      change(changes);
    },

    /** Another branch or kind offers other warehouses. */
    narrow(changes: IncurredStopForm) {
      const { org_code, warehouse_type_id } = { ...form, ...changes };
      change({ ...changes, ...noWarehouse });
      setQuery({ org_code: org_code || undefined, warehouse_type: warehouse_type_id || undefined, isAll: true });
    },

    reset() {
      setForm({});
      setTried(false);
      setQuery(undefined);
    },
  };
}

export const noWarehouse = { warehouse_id: '', warehouse_name: '', warehouse_name_temp: undefined };

export type StopForm = ReturnType<typeof useStopForm>;

/**
 * Adds a stop to a trip on which others work, too. The one that it follows may have another number by now; and once the
 * vehicle has reached the next one, or its end, nobody would come to the new one any more.
 */
export function useAddStop<Stop extends AddedStop>(kind: ReturnType<typeof addedBy<Stop>>, { followed }: StopForm) {
  const make = useMake(kind);

  async function inPlace(stop: Stop): Promise<[Stop]> {
    const trip = await inTime(getTransportTripsByID(stop.transport_trip_id), 5_000).catch(() => undefined);
    if (!trip) return [stop]; // on the road it goes all the same
    if (!isRunning(trip.data)) throw new Refusal('Chuyến xe đã kết thúc, không còn thêm được điểm dừng!');
    if (!followed || !stop.seq_no_after) return [stop];
    const before = stopsToFollow(trip.data.details ?? []).find(({ id }) => id === followed.id);
    if (before) return [{ ...stop, seq_no_after: before.seq_no }];
    throw new Refusal(`Không còn thêm được điểm dừng sau ${followed.warehouse_name}. Vui lòng chọn lại vị trí!`);
  }

  return (stop: Stop) => make([stop], { renew: () => inPlace(stop) });
}
