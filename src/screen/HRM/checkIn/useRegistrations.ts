import { useState } from 'react';

import type { Changing, Id } from '@/api/client/engine';
import type { HrRequest } from '@/api/hr/hrRequests';
import { rowIn, useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { nowDate } from '@/utils/dateTexts';

export const stamp = 'YYYY-MM-DD HH:mm:ss';

const punchedNow = (isOut: boolean) => ({ [isOut ? 'check_out' : 'check_in']: nowDate(stamp) });

/** Today's overtime or duty. Rows stay when an answer is lost, and go when the service says no. */
export function useRegistrations<Args extends unknown[], Row extends HrRequest & { check_in?: string | null }>(
  load: Parameters<typeof useLoad<Args, { data?: Row[] }>>[0],
  args: NoInfer<Args> | undefined,
  update: Changing<[body: Row, id: Id]>,
  /** Its fields as they are sent. */
  bodyOf?: (registration: Row) => Row,
) {
  const { data, hasNone, isLoading, reload, retry, current } = useLoad(load, args, { silent: true });
  const read = rowIn<Row>(
    async () => (await current())?.data,
    ({ id }) => id,
  );
  const { change } = useChange({ read, rows: [{ label: 'Check in', value: ({ check_in }) => check_in }] });
  const [inDoubt, setInDoubt] = useState<Row>();

  /** Sends the whole registration back, with the time of the punch. A start that was stored without an answer keeps its time. */
  async function punch(registration: Row, isOut: boolean) {
    if (!isOut && inDoubt === registration && (await read(registration))?.check_in !== registration.check_in) return;
    setInDoubt(isOut ? undefined : registration);
    await change(update, (now) => [bodyOf?.(now) ?? now, now.id], registration, punchedNow(isOut) as Partial<Row>);
    setInDoubt(undefined);
  }

  return {
    rows: hasNone ? [] : (data?.data ?? []),
    punch,
    isLoading,
    reload,
    retry,
  };
}
