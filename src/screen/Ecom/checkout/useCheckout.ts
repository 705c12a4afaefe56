import { useIsMutating, useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import {
  GetListAddressByAndroidKey,
  refusedItems,
  type AddressBookEntry,
  type OrderItemResult,
} from '@/api/courier/shopOrders';
import { queries } from '@/components/data/queries';
import { StoredEarlier, useMake } from '@/components/data/records/make';
import { useAction } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { useCourier } from '@/store/useCourier';
import { localize } from '@/utils/localize';
import { commonFailure, failureText, showErrorMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { validatephone } from '@/utils/validators';
import { cart } from '../cart/cart';
import {
  branchesOf,
  newOrder,
  orderOf,
  productsIn,
  type CheckoutLineRecord,
  type Order,
  type PayMethod,
} from './order';

const pause = () => new Promise((resolve) => setTimeout(resolve, 1000));
const defaultOf = (entries?: AddressBookEntry[]) => entries?.find(({ addressDefault }) => addressDefault === 'Y');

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
  const make = useMake(newOrder);

  // What was ordered shows as it was sent, also if it was lowered meanwhile.
  const lines = wanted.map((line) => ordered.find(({ value }) => value === line.value) ?? line);
  const isOrdered = (line: CheckoutLineRecord) => ordered.includes(line);

  async function place(org: string, partnerId: string, address: AddressBookEntry) {
    const own = lines.filter((line) => line.org === org);
    setRefused((before) => ({ ...before, [org]: [] }));
    await make([orderOf(org, own, payMethod, partnerId, address)]);
    setOrdered((before) => [...before, ...own]);
    cart.remove(own.map(({ value }) => value));
    onOrdered();
  }

  async function placeAll() {
    const entries = await book.current().catch(() => undefined);
    if (courier && !entries) return showErrorMessage('Chưa tải được địa chỉ nhận hàng. Vui lòng thử lại.');
    const address = defaultOf(entries?.data);
    if (!courier || !address || !validatephone(address.contactPhone))
      return showErrorMessage(localize('sodienthoaikhongdung'));

    const open = branchesOf(lines.filter((line) => !isOrdered(line)));
    if (open.length === 0 && ordered.length > 0) onOrdered();

    for (const org of open) {
      try {
        await place(org, courier.partnerId, address);
      } catch (error) {
        showErrorMessage(failureText(error) || commonFailure);
        if (error instanceof StoredEarlier) cart.remove(productsIn(error.args as [Order]));
        if (!isDeclined(error)) return;
        const results = refusedItems(error.reply);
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
