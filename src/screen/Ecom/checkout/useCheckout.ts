import { useState } from 'react';

import {
  CreateProductOrder,
  GetListAddressByAndroidKey,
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
import { branchesOf, orderOf, type CheckoutLineRecord, type PayMethod } from './order';

const pause = () => new Promise((resolve) => setTimeout(resolve, 1000));
const defaultOf = (entries?: AddressBookEntry[]) => entries?.find(({ addressDefault }) => addressDefault === 'Y');

/** Places one order for each branch, one after another. A branch that has accepted is never sent to again. */
export function useCheckout(lines: CheckoutLineRecord[], payMethod: PayMethod, onOrdered: () => void) {
  const courier = useCourier();
  const book = useLoad(GetListAddressByAndroidKey, courier && [{ AndroidKey: courier.androidKey }]);
  const [ordered, setOrdered] = useState<string[]>([]);
  const [refused, setRefused] = useState<Record<string, OrderItemResult[]>>({});

  const [placeOrders, isOrdering] = useAction(async () => {
    const address = defaultOf((await book.settled())?.data);
    if (!courier || !address || !validatephone(address.contactPhone))
      return showErrorMessage(localize('sodienthoaikhongdung'));

    const open = branchesOf(lines).filter((org) => !ordered.includes(org));
    if (open.length === 0 && ordered.length > 0) onOrdered();

    for (const org of open) {
      const own = lines.filter((line) => line.org === org);
      setRefused((before) => ({ ...before, [org]: [] }));
      try {
        await CreateProductOrder(orderOf(org, own, payMethod, courier.partnerId, address));
        setOrdered((before) => [...before, org]);
        cart.remove(own.map(({ value }) => value));
        onOrdered();
      } catch (error) {
        showErrorMessage(failureText(error) || commonFailure);
        if (!isDeclined(error)) return;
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
