import dayjs from 'dayjs';
import { useState } from 'react';

import type { Changing, Id } from '@/api/client/engine';
import type { HrRequest } from '@/api/hr/hrRequests';
import type { Load } from '@/components/data/queries';
import { rowIn, useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { nowDate } from '@/utils/dateTexts';
import { noneIfRefused } from '@/utils/refusal';

export const stamp = 'YYYY-MM-DD HH:mm:ss';

const punchedNow = (isOut: boolean) => ({ [isOut ? 'check_out' : 'check_in']: nowDate(stamp) });

type Registration = HrRequest & { check_in?: string | null; check_out?: string | null };

/** How a day's registrations load, with those that were begun the day before and have not ended: they go on after midnight. */
export function ofDay<Query, Row extends Registration>(
  list: Load<[Query, empCode: string], { data?: Row[] }>,
  queryOf: (day: string) => Query,
) {
  async function load(day: string, empCode: string) {
    const ask = async (one: string) => (await list(queryOf(one), empCode).catch(noneIfRefused))?.data ?? [];
    const [before, data] = await Promise.all([ask(dayjs(day).subtract(1, 'day').format('YYYY-MM-DD')), ask(day)]);
    const goesOn = ({ id, check_in, check_out }: Row) => check_in && !check_out && !data.some((one) => one.id === id);
    return { data: [...data, ...before.filter(goesOn)] };
  }
  return Object.assign(load, { address: list.address });
}

/** Today's overtime or duty. Rows stay when an answer is lost, and go when the service says no. */
export function useRegistrations<Args extends unknown[], Row extends Registration>(
  load: Load<Args, { data?: Row[] }>,
  args: NoInfer<Args> | undefined,
  update: Changing<[body: Row, id: Id]>,
  /** Its fields as they are sent. */
  bodyOf?: (registration: Row) => Row,
) {
  const { data, isLoading, reload, retry, current } = useLoad(load, args, { silent: true });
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
    rows: data?.data ?? [],
    punch,
    isLoading,
    reload,
    retry,
  };
}
