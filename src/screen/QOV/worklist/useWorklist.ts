import { useFocusEffect } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useCallback, useState } from 'react';

import { deliveryPages } from '@/api/courier/deliveries';
import { useNow } from '@/components/data/useNow';
import { withoutTaken } from '@/features/billPhotos/taken';
import { useCourier } from '@/store/useCourier';
import { useAllPages } from './useAllPages';
import { queryOf, type WorklistFilter } from './worklist';

/** What is looked for in the list: a code, a filter, or both. */
type Wanted = { code?: string; filter?: WorklistFilter };

/** The bills to deliver: all of a day, or what was last looked for among them. */
export function useWorklist() {
  const courier = useCourier();
  const now = useNow();
  const [pickedDay, pickDay] = useState<string>();
  const [wanted, look] = useState<Wanted>();

  // Whoever comes back sees the whole list.
  useFocusEffect(useCallback(() => look(undefined), []));

  const day = pickedDay ?? dayjs(now).format('YYYY-MM-DD');
  const loaded = useAllPages(
    deliveryPages,
    courier && {
      androidKey: courier.androidKey,
      todate: dayjs(day).endOf('day').valueOf(),
      wanted: wanted && { mabill: wanted.code || undefined, ...(wanted.filter && queryOf(wanted.filter)) },
    },
  );

  const bills = withoutTaken('delivery', loaded, ({ docode, sobill }) => [docode, sobill]);

  // What is looked for anew leaves nothing of before in view.
  const items = wanted && bills.isLoading ? [] : bills.items;

  // The counts are those of the day, whatever is looked for: a search without an answer leaves them.
  const [counted, setCounted] = useState({ day, total: bills.total });
  if (bills.total && !bills.isLoading && bills.total !== counted.total) setCounted({ day, total: bills.total });
  const total = bills.total ?? (bills.retry && counted.day === day ? counted.total : undefined);

  return { bills: { ...bills, items, total }, now, day, pickDay, wanted, look };
}

export type Worklist = ReturnType<typeof useWorklist>;
