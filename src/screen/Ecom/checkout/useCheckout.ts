import { useIsMutating, useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import {
  CreateProductOrder,
  GetListAddressByAndroidKey,
  GetListProductOrders,
  refusedItems,
  type AddressBookEntry,
  type OrderItemResult,
} from '@/api/courier/shopOrders';
import { useSendOnce } from '@/components/data/lostAnswer';
import { queries } from '@/components/data/queries';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { commonFailure, failureText, showErrorMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { validatephone } from '@/utils/validators';
import { cart } from '../cart/cart';
import { branchesOf, isOrderOf, orderOf, type CheckoutLineRecord, type PayMethod } from './order';

const pause = () => new Promise((resolve) => setTimeout(resolve, 1000));
const defaultOf = (entries?: AddressBookEntry[]) => entries?.find(({ addressDefault }) => addressDefault === 'Y');

/** By how much the service's clock may differ from the phone's. */
const slack = 5 * 60_000;

type Try = { at: number; lines: CheckoutLineRecord[] };

/** Whether an order that got no answer stands in the user's list all the same. */
async function wasStored(tried: Try | undefined, partnerCode: string) {
  if (!tried) return false;
  const { at, lines } = tried;
  return GetListProductOrders({ partnerCode, fromDate: at - slack, toDate: at + slack, status: '01' }).then(
    ({ Data }) => !!Data?.some((order) => isOrderOf(order, lines)),
    (error: unknown) => (isDeclined(error) ? false : Promise.reject(error)), // a refused list is an empty one
  );
}

const ordering = { mutationKey: ['shopOrders'], networkMode: 'always', gcTime: 1000 } as const;

/** Orders go on when the user leaves the checkout. Until they end, the cart may hold lines that are about to go. */
export const useIsOrdering = () => useIsMutating(ordering, queries) > 0;

/** Places one order for each branch, one after another. A branch that has accepted is never sent to again. */
export function useCheckout(items: CheckoutLineRecord[], payMethod: PayMethod, onOrdered: () => void) {
  const courier = useCourier();
  const book = useLoad(GetListAddressByAndroidKey, courier && [{ AndroidKey: courier.androidKey }]);
  const [wanted, setWanted] = useState(items);
  const [ordered, setOrdered] = useState<CheckoutLineRecord[]>([]);
  const [refused, setRefused] = useState<Record<string, OrderItemResult[]>>({});
  const lastTries = useRef(new Map<string, Try>());
  const sendOnce = useSendOnce();

  // What was ordered shows as it was sent, also if it was lowered while the answer was in doubt.
  const lines = wanted.map((line) => ordered.find(({ value }) => value === line.value) ?? line);
  const isOrdered = (line: CheckoutLineRecord) => ordered.includes(line);

  async function place(org: string, partnerId: string, address: AddressBookEntry) {
    const own = lines.filter((line) => line.org === org);
    setRefused((before) => ({ ...before, [org]: [] }));
    await sendOnce(
      () => {
        lastTries.current.set(org, { at: Date.now(), lines: own });
        return CreateProductOrder(orderOf(org, own, payMethod, partnerId, address));
      },
      () => wasStored(lastTries.current.get(org), partnerId),
    );
    const sent = lastTries.current.get(org)!.lines;
    setOrdered((before) => [...before, ...sent]);
    cart.remove(sent.map(({ value }) => value));
    onOrdered();
  }

  async function placeAll() {
    const address = defaultOf((await book.current().catch(() => undefined))?.data);
    if (!courier || !address || !validatephone(address.contactPhone))
      return showErrorMessage(localize('sodienthoaikhongdung'));

    const open = branchesOf(lines.filter((line) => !isOrdered(line)));
    if (open.length === 0 && ordered.length > 0) onOrdered();

    for (const org of open) {
      try {
        await place(org, courier.partnerId, address);
      } catch (error) {
        showErrorMessage(failureText(error) || commonFailure);
        if (!isDeclined(error)) return;
        const results = refusedItems(error.reply);
        lastTries.current.delete(org);
        setRefused((before) => ({ ...before, [org]: results }));
      }
      await pause();
    }
  }

  const { mutateAsync } = useMutation({ ...ordering, mutationFn: placeAll }, queries);
  const [placeOrders, isOrdering] = useAction(() => mutateAsync());

  return {
    lines,
    lower: ({ value, qty }: CheckoutLineRecord) =>
      setWanted(
        wanted.map((line) => (line.value === value ? { ...line, qty: String(Math.max(1, Number(qty) - 1)) } : line)),
      ),
    address: defaultOf(book.data?.data),
    retryAddress: book.retry,
    isBusy: isOrdering || book.isLoading,
    placeOrders,
    isOrdered,
    refusalOf: ({ org, value }: CheckoutLineRecord) =>
      refused[org]?.find(({ productValue }) => String(productValue) === value),
  };
}
