/*
 * Describes requests as records, tying the call that makes one to the lists in which it later
 * turns up. `useRequest` hands the result to `useMake`. The key is read as `request_key` both from
 * the reply and from a listed row, so the two can be matched.
 */
import { recordKind } from '@/components/data/records/kinds';
import type { Brand } from '@/store/favourites';
import { partialDeliveryBrands } from './brands';

const statuses = ['P', 'A', 'R'] as const;

/** What is asked of a sender, who may have answered by now. */
export const newRequest = (brand: Brand) => {
  const { send, pages } = partialDeliveryBrands[brand];
  return recordKind(
    {
      name: `partialDelivery${brand}`,
      subApp: brand,
      make: send,
      about: ({ do_code }) => do_code,
      idIn: ({ data }) => data?.request_key,
    },
    async ({ employee_request }) => {
      // The service is asked once per status, in parallel, and for the first page alone. If one of
      // the three calls fails, the whole listing fails.
      const lists = await Promise.all(statuses.map((status) => pages({ employee_request, status }, 1)));
      return lists.flatMap(({ items }) => items);
    },
    {
      newBy: ({ created_at }) => created_at,
      keyOf: ({ request_key }) => request_key,
      shown: ({ do_code, cod_request, description }) => ({ do_code, cod_request, description }),
      tell: ({ description }) => description ?? '',
    },
  );
};
