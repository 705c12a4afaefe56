import { useRef, useState } from 'react';

import {
  CreateProductOrder,
  GetListAddressByAndroidKey,
  GetListProductOrders,
  refusedItems,
  type AddressBookEntry,
  type OrderItemResult,
} from '@/api/courier/shopOrders';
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
async function wasStored({ at, lines }: Try, partnerCode: string) {
  const { Data } = await GetListProductOrders({ partnerCode, fromDate: at - slack, toDate: at + slack, status: '01' });
  return !!Data?.some((order) => isOrderOf(order, lines));
}

/** Places one order for each branch, one after another. A branch that has accepted is never sent to again. */
export function useCheckout(lines: CheckoutLineRecord[], payMethod: PayMethod, onOrdered: () => void) {
  const courier = useCourier();
  const book = useLoad(GetListAddressByAndroidKey, courier && [{ AndroidKey: courier.androidKey }]);
  const [ordered, setOrdered] = useState<string[]>([]);
  const [refused, setRefused] = useState<Record<string, OrderItemResult[]>>({});
  const unanswered = useRef(new Map<string, Try>());

  const [placeOrders, isOrdering] = useAction(async () => {
    const address = defaultOf((await book.settled())?.data);
    if (!courier || !address || !validatephone(address.contactPhone))
      return showErrorMessage(localize('sodienthoaikhongdung'));

    const open = branchesOf(lines).filter((org) => !ordered.includes(org));
    if (open.length === 0 && ordered.length > 0) onOrdered();

    for (const org of open) {
      const own = lines.filter((line) => line.org === org);
      setRefused((before) => ({ ...before, [org]: [] }));
      const earlier = unanswered.current.get(org);
      const isStored = earlier && (await wasStored(earlier, courier.partnerId));
      const at = Date.now();
      try {
        if (!isStored) await CreateProductOrder(orderOf(org, own, payMethod, courier.partnerId, address));
        setOrdered((before) => [...before, org]);
        cart.remove(own.map(({ value }) => value));
        onOrdered();
      } catch (error) {
        showErrorMessage(failureText(error) || commonFailure);
        if (!isDeclined(error)) return void unanswered.current.set(org, { at, lines: own });
        const items = refusedItems(error.reply);
        setRefused((before) => ({ ...before, [org]: items }));
      }
      await pause();
    }
  });

  return {
    address: defaultOf(book.data?.data),
    retryAddress: book.retry,
    isBusy: isOrdering || book.isLoading,
    placeOrders,
    isOrdered: ({ org }: CheckoutLineRecord) => ordered.includes(org),
    refusalOf: ({ org, value }: CheckoutLineRecord) =>
      refused[org]?.find(({ productValue }) => String(productValue) === value),
  };
}
