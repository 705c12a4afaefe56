import dayjs from 'dayjs';

import { deliveryPages } from '@/api/courier/deliveries';
import { useLoad } from '@/components/data/useLoad';
import { useCourier } from '@/store/useCourier';
import { askTwice } from '@/utils/refusal';
import type { GivenBill } from './useBillAtDoor';

const find = Object.assign(
  async (androidKey: string, code: string): Promise<GivenBill> => {
    const mabill = code.toUpperCase();
    const todate = dayjs().endOf('day').valueOf();
    const { items } = await askTwice(() => deliveryPages({ androidKey, todate, wanted: { mabill } }, 1));
    return items.find(({ docode, sobill }) => [docode, sobill].includes(mabill)) ?? {};
  },
  { address: deliveryPages.address },
);

/** A bill as the worklist has it: what is found by its code does not tell whether it is delivered in part. */
export function useListed(code?: string, given?: GivenBill): GivenBill {
  const courier = useCourier();
  const isKnown = given?.isdeliveryApart === 'Y'; // a list may be older than the request for it
  const { data } = useLoad(find, courier && code && !isKnown ? [courier.androidKey, code] : undefined, {
    silent: true,
    asksOnReturn: false,
  });
  return { ...given, ...data };
}
