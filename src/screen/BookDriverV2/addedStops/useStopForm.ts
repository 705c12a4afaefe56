import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { rowsIn } from '@/api/transport/lists';
import { getWarehouses, getWarehouseTypes } from '@/api/transport/roads';
import { useOptions } from '@/components/data/useOptions';
import type { IncurredStopForm } from './stopDraft';

/** The form of an added stop with its lists. It outlasts its sheet. */
export function useStopForm() {
  const [form, setForm] = useState<IncurredStopForm>({});
  const [isTried, setTried] = useState(false);
  const [query, setQuery] = useState<{ org_code?: string; warehouse_type?: Id; isAll: true }>();
  const types = useOptions(getWarehouseTypes, [{ key: 'WarehouseTypeEnum' }], ({ data }) => data);
  const warehouses = useOptions(getWarehouses, query && [query], rowsIn);
  const change = (changes: IncurredStopForm) => setForm((current) => ({ ...current, ...changes }));

  return {
    form,
    change,
    isTried,
    setTried,
    types,
    warehouses,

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
