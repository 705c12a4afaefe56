/*
 * Sends the checkout's lines as one order per branch and remembers what became of each. A press
 * runs `placeAll` as a mutation, which checks the address and then calls `place` for one branch at
 * a time. `wanted` holds what the user asks for, `ordered` what has been placed and `marks` why a
 * branch refused; the lines on the screen are `wanted` with the placed ones laid over. Lines
 * already placed are left out of later presses, so a press after a partial failure sends only the
 * rest.
 */
import { useIsMutating, useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import {
  GetListAddressByAndroidKey,
  refusedItems,
  type AddressBookEntry,
  type ShopOrderRecord,
} from '@/api/courier/shopOrders';
import { ListProductItemCart } from '@/api/courier/shopProducts';
import { queries } from '@/components/data/queries';
import { StoredEarlier, useMake } from '@/components/data/records/make';
import { isSameValue } from '@/components/data/records/sameValues';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useLoad } from '@/components/data/useLoad';
import { useCourier } from '@/store/useCourier';
import { dayText } from '@/utils/dateTexts';
import { localize } from '@/utils/localize';
import { commonFailure, failureText, showErrorMessage, showWarningMessage } from '@/utils/messages';
import { amountOf, numberWithCommas } from '@/utils/numbers';
import { isDeclined, type Refusal } from '@/utils/refusal';
import { validatephone } from '@/utils/validators';
import { cart } from '../cart/cart';
import {
  branchesOf,
  linesIn,
  newOrder,
  orderOf,
  productsIn,
  totalOf,
  type CheckoutLineRecord,
  type Order,
  type PayMethod,
} from './order';

const pause = () => new Promise((resolve) => setTimeout(resolve, 1000));
const defaultOf = (entries?: AddressBookEntry[]) => entries?.find(({ addressDefault }) => addressDefault === 'Y');

/**
 * The shared key is what lets `useIsOrdering` find a running order from another screen. With
 * `networkMode` "always" the library starts the request even when it believes the phone is
 * offline, instead of holding it back to send later.
 */
const ordering = { mutationKey: ['shopOrders'], networkMode: 'always', gcTime: 1000 } as const;

/** Orders go on when the user leaves the checkout. Until they end, the cart may hold lines that are about to go. */
export const useIsOrdering = () => useIsMutating(ordering, queries) > 0;

/** Why products were not ordered, by their codes. */
const marksFor = ({ reply }: Refusal): Record<string, string> =>
  Object.fromEntries(
    refusedItems(reply).map(({ productValue, quantity }) => [
      productValue,
      `Vượt quá số lượng tối đa, số lượng tối đa được phép đặt là: ${quantity}`,
    ]),
  );

/**
 * Keeps the order and number of `lines`. A newer line replaces the whole old one with the same
 * `value`, and one without a counterpart is dropped: A and B with a newer B and C give A and the
 * newer B.
 */
const laidOver = (lines: CheckoutLineRecord[], newer: CheckoutLineRecord[]) =>
  lines.map((line) => newer.find(({ value }) => value === line.value) ?? line);

/** A price may change while the checkout is open. */
async function pricedAnew(lines: CheckoutLineRecord[]) {
  const { Data } = await ListProductItemCart({ data: lines.map(({ value }) => value) });
  return lines.map((line) => {
    const price = amountOf(Data?.listdata?.find(({ value }) => value === line.value)?.giathanhly);
    return price > 0 ? { ...line, price } : line; // the order itself says what is no longer sold
  });
}

const placed = 'Đã đặt hàng';

/** Whoever has placed an order without knowing has bought its products: another press must not buy them again. */
function placedEarlier(error: unknown, now: Order) {
  // Other errors are thrown on to the loop in `placeAll`, which shows them.
  if (!(error instanceof StoredEarlier)) throw error;
  const [order] = error.args as [Order];
  const row = error.row as ShopOrderRecord | undefined; // its own answer names none
  const says = `${placed} lúc ${dayText(error.at, 'HH:mm DD/MM')}${row ? ` (${row.orderValue})` : ''}`;
  // Compares the stored order with the one just pressed. If 2 of a product were stored and 1 is
  // wanted now, the orders differ but the products match, so the user is told that the change was
  // not applied.
  if (isSameValue(order, now)) showWarningMessage(says);
  else if (isSameValue(productsIn([order]), productsIn([now])))
    showWarningMessage(`${says}. Thay đổi sau đó chưa được áp dụng.`);
  else showWarningMessage(error.message);
  // The earlier order is returned, not `now`, so that the lines show the quantities that were
  // really sent.
  return { order, says, isNew: false };
}

/**
 * Places one order for each branch, one after another. A branch that has accepted is never sent to again. Success does
 * not cover the word that an earlier order has arrived, nor what was not ordered.
 */
export function useCheckout(
  items: CheckoutLineRecord[],
  payMethod: PayMethod,
  showSuccess: (isShown: boolean) => void,
) {
  const courier = useCourier();
  const book = useLoad(GetListAddressByAndroidKey, courier && [{ AndroidKey: courier.androidKey }]);
  const [wanted, setWanted] = useState(items);
  const [ordered, setOrdered] = useState<{ line: CheckoutLineRecord; says: string }[]>([]);
  const [marks, setMarks] = useState<Record<string, Record<string, string>>>({});
  const make = useMake(newOrder);

  // What was ordered shows as it was sent, also if it was lowered meanwhile.
  const lines = laidOver(
    wanted,
    ordered.map(({ line }) => line),
  );

  // `read` fetches the prices, and `show` writes them into `wanted` for the lines that were read,
  // leaving the other branches as they are. The row shows the total of the whole checkout, not of
  // one branch.
  const prices = useChange<CheckoutLineRecord[]>({
    read: pricedAnew,
    show: (priced) => setWanted((all) => laidOver(all, priced)),
    rows: [{ label: 'Tổng tiền', value: (priced) => numberWithCommas(totalOf(laidOver(lines, priced))) }],
  });

  const shown = defaultOf(book.data?.data);
  // Compares by identity. `lines` holds the very objects kept in `ordered`, so a copied line would
  // count as not ordered.
  const orderedText = (line: CheckoutLineRecord) => ordered.find((one) => one.line === line)?.says;

  async function place(org: string, partnerId: string, address: AddressBookEntry) {
    // Only the branch's open lines are sent. Its old marks are cleared first, as they speak of an
    // earlier try.
    const own = lines.filter((line) => line.org === org && !orderedText(line));
    setMarks((before) => ({ ...before, [org]: {} }));
    const orderFor = (priced: CheckoutLineRecord[]) => orderOf(org, priced, payMethod, partnerId, address);
    const now = orderFor(own);
    const { order, says, isNew } = await prices
      .make(make, own, (priced) => [orderFor(priced)])
      .then(
        () => ({ order: now, says: placed, isNew: true }),
        (error: unknown) => placedEarlier(error, now),
      );
    // Only lines that the order really holds are recorded. A product added since an earlier order
    // stays open and can be sent with the next press.
    setOrdered((before) => [...before, ...linesIn(order, own).map((line) => ({ line, says }))]);
    cart.remove(productsIn([order]));
    return isNew;
  }

  async function placeAll() {
    const entries = await book.ensure().catch(() => undefined);
    if (courier && !entries) return showErrorMessage('Chưa tải được địa chỉ nhận hàng. Vui lòng thử lại.');
    const address = defaultOf(entries?.data);
    // The address is loaded again at the press. If it differs from the one on the screen, nothing
    // is sent until the user has seen the new one and pressed again.
    if (address && !isSameValue(address, shown))
      return showWarningMessage('Vui lòng kiểm tra địa chỉ nhận hàng, rồi nhấn lại.');
    if (!courier || !address || !validatephone(address.contactPhone))
      return showErrorMessage(localize('sodienthoaikhongdung'));

    const open = branchesOf(lines.filter((line) => !orderedText(line)));
    if (open.length === 0 && ordered.length > 0) showSuccess(true);

    // Once a refusal or an earlier order has been reported, the sheet stays closed for the rest of
    // the run. If the first branch accepts, the second refuses and the third accepts, the sheet
    // opens, closes and stays closed.
    let isTold = false;
    for (const org of open) {
      try {
        const isNew = await place(org, courier.partnerId, address);
        if (!isNew) isTold = true;
        showSuccess(!isTold);
      } catch (error) {
        isTold = true;
        showSuccess(false);
        showErrorMessage(failureText(error) || commonFailure);
        // A refusal concerns this branch alone, so the next one still gets its turn. After any
        // other error it is unclear what arrived, and the remaining branches are not sent to.
        if (!isDeclined(error)) return;
        const found = marksFor(error);
        setMarks((before) => ({ ...before, [org]: found }));
      }
      await pause();
    }
  }

  // The client must be the one that `useIsOrdering` asks, or the running order would not be
  // counted there.
  const { mutateAsync } = useMutation({ ...ordering, mutationFn: placeAll }, queries);
  const [placeOrders, isOrdering] = useAction(() => mutateAsync());

  return {
    lines,
    // Stops at 1: "3" becomes "2", and "1" stays "1". The quantity remains a string, as the order
    // sends it.
    lower: ({ value, qty }: CheckoutLineRecord) =>
      setWanted(
        wanted.map((line) => (line.value === value ? { ...line, qty: String(Math.max(1, Number(qty) - 1)) } : line)),
      ),
    address: shown,
    retryAddress: book.retry,
    isBusy: isOrdering || book.isLoading,
    placeOrders,
    orderedText,
    markOf: ({ org, value }: CheckoutLineRecord) => marks[org]?.[value],
  };
}
