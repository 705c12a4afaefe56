import { useRef } from 'react';

import type { PriceQuote } from '@/api/courier/prices';
import { isSameValue } from '@/components/data/records/sameValues';
import { useChange } from '@/components/data/useChange';
import { inTime } from '@/utils/inTime';
import { localize } from '@/utils/localize';
import { formatCurrency, wholeOf, type Amount } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { textOf } from '@/utils/texts';
import { destinationOf, type PickupOrder } from './draft';

type Order = Partial<PickupOrder>;
type Corrections = Omit<Order, 'billcode' | 'resultCal'>;

/** What a shop may still correct while the courier is at the sender's door. An address is corrected as a whole. */
const partsOf = (order: Order): Corrections[] => [
  { CODAmt: order.CODAmt },
  { Receive: order.Receive },
  { ReceiveContactTel: order.ReceiveContactTel },
  {
    ReceiveAddress: order.ReceiveAddress,
    receiveCityCode: order.receiveCityCode,
    receiveCity: order.receiveCity,
    receiveDistrictCode: order.receiveDistrictCode,
    receiveDistrictName: order.receiveDistrictName,
    receiveWardCode: order.receiveWardCode,
    receiveWard: order.receiveWard,
  },
];

/** What the courier has changed while pricing the order stays, where the shop has corrected nothing. */
function correctionsOf(before: Order, now: Order): Corrections {
  const known = partsOf(before);
  return Object.assign({}, ...partsOf(now).filter((part, place) => !isSameValue(part, known[place])));
}

/** What a shop's corrections change of the question with which an order was priced. */
type Asked = { CODAmt: Amount; ReceiverProvince: string; ReceiverDistrict: string };

const questionOf = <Question extends Asked>(order: Order, asked: Question) => ({
  ...asked,
  CODAmt: wholeOf(order.CODAmt),
  ReceiverProvince: textOf(order.receiveCityCode),
  ReceiverDistrict: textOf(order.receiveDistrictCode),
});

const rows: [label: string, value: (order: Order) => string | undefined][] = [
  [localize('tiencod'), ({ CODAmt }) => formatCurrency(CODAmt)],
  [localize('nguoinhan'), ({ Receive }) => Receive],
  [localize('phone'), ({ ReceiveContactTel }) => ReceiveContactTel],
  [localize('diachi'), destinationOf],
];

type Pickup<Ordered, Question> = {
  /** The order as the form has it. */
  order: Order;
  /** The order as the shop had it when it was shown. */
  ordered: Ordered;
  read: () => Promise<Ordered>;
  asShown: (ordered: Ordered) => Order;
  show: (now: Ordered, corrections: Corrections) => void;
  /** What its price was asked with, if that counts. */
  asked?: Question;
  price: (question: Question) => Promise<PriceQuote>;
  showPrice: (quote: PriceQuote, asked: Question) => void;
};

/**
 * Looks for such corrections before a pickup is confirmed: its label and its form would hold the old ones. The sender
 * pays no price that was reckoned before them: the new one is told with them.
 */
export function useCorrections<Ordered extends object, Question extends Asked>(pickup: Pickup<Ordered, Question>) {
  const { order, ordered, read, asShown, show, asked, price, showPrice } = pickup;
  const corrected = useRef<Order>(undefined);
  const { decide } = useChange<Ordered>({
    read,
    show(now, shown) {
      const corrections = correctionsOf(asShown(shown), asShown(now));
      corrected.current = { ...order, ...corrections };
      show(now, corrections);
    },
    rows: rows.map(([label, value]) => ({ label, value: (one) => value(asShown(one)) })),
    isUrgent: true,
  });

  /** Shows the new price, and answers it in words, if the old one no longer holds. */
  async function priceAnew(now: Order, patience?: number) {
    const question = asked && questionOf(now, asked);
    if (!question || isSameValue(question, asked)) return undefined;
    const quote = await inTime(price(question), patience);
    showPrice(quote, question);
    return `Đã tính lại tổng cước: ${formatCurrency(quote.ControlAmt)}`;
  }

  return async function confirmOnce<Outcome>(step: () => Promise<Outcome>) {
    const late = await priceAnew(order); // it did not come with the corrections
    if (late) throw new Refusal(`${late}. Bấm "Xác nhận" để gửi.`);
    corrected.current = undefined;
    try {
      return await decide(ordered, step);
    } catch (error) {
      const news = corrected.current && (await priceAnew(corrected.current, 5_000).catch(() => undefined));
      throw news ? new Refusal(`${(error as Refusal).message}\n${news}`) : error;
    }
  };
}
