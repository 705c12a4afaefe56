import dayjs from 'dayjs';
import { useState } from 'react';

import { GetOrgInfoByID } from '@/api/common/organisations';
import type { DashboardQuery } from '@/api/courier/dashboards';
import { useToday } from '@/components/data/useDay';
import { useOptions } from '@/components/data/useOptions';
import { useCourier } from '@/store/useCourier';
import { monthUpTo } from './figures';

export type Area = { id?: number; name: string };

/** The organisations that the user may look at. */
export function useAreas() {
  const partnerId = useCourier()?.partnerId;
  return useOptions(GetOrgInfoByID, partnerId ? [{ BPartnerValue: partnerId }] : undefined, ({ data }) =>
    data?.map(({ id, value, name }): Area => ({ id, name: `${value}-${name}` })),
  );
}

/** `day` is "YYYY-MM-DD": the month up to it is looked at. */
export type Filter = { day: string; order: string; orgid?: number; orgName?: string };

/** What a screen begins with, and what has been chosen since. */
export function useFilter(first: () => Filter) {
  const empid = useCourier()?.cbPartnerID;
  const start = useToday(first);
  const [chosen, setChosen] = useState<Partial<Filter>>({});
  const filter = { ...start, ...chosen };
  const { day, ...others } = filter;
  const query: DashboardQuery = { ...others, ...monthUpTo(dayjs(day)), empid };

  /** Choosing what is chosen already asks again. */
  function change(changes: Partial<Filter>, reload: () => void) {
    const isSame = Object.entries(changes).every(([name, value]) => filter[name as keyof Filter] === value);
    if (isSame) reload();
    else setChosen((before) => ({ ...before, ...changes }));
  }

  return { filter, query, change };
}
