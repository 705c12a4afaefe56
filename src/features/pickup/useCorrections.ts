import type { PriceQuote } from '@/api/courier/prices';
import { isSameValue } from '@/components/data/records/sameValues';
import { useChange } from '@/components/data/useChange';
import { localize } from '@/utils/localize';
import { showWarningMessage } from '@/utils/messages';
import { formatCurrency, wholeOf, type Amount } from '@/utils/numbers';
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

/**
 * The sender pays no price that was reckoned before a correction: answers whether that of an order still holds. If not,
 * it is asked for anew, and shown first.
 */
export async function isPriceOf<Question extends Asked>(
  order: Order,
  asked: Question,
  ask: (question: Question) => Promise<PriceQuote>,
) {
  const question = {
    ...asked,
    CODAmt: wholeOf(order.CODAmt),
    ReceiverProvince: textOf(order.receiveCityCode),
    ReceiverDistrict: textOf(order.receiveDistrictCode),
  };
  if (isSameValue(question, asked)) return true;
  const { ControlAmt } = await ask(question);
  showWarningMessage(`Đã tính lại tổng cước: ${formatCurrency(ControlAmt)}. Bấm "Xác nhận" để gửi.`);
  return false;
}

const rows: [label: string, value: (order: Order) => string | undefined][] = [
  [localize('tiencod'), ({ CODAmt }) => formatCurrency(CODAmt)],
  [localize('nguoinhan'), ({ Receive }) => Receive],
  [localize('phone'), ({ ReceiveContactTel }) => ReceiveContactTel],
  [localize('diachi'), destinationOf],
];

/** Looks for such corrections before a pickup is confirmed: its label and its form would hold the old ones. */
export const useCorrections = <Ordered extends object>(
  read: () => Promise<Ordered>,
  asShown: (ordered: Ordered) => Order,
  show: (now: Ordered, corrections: Corrections) => void,
) =>
  useChange<Ordered>({
    read,
    show: (now, shown) => show(now, correctionsOf(asShown(shown), asShown(now))),
    restsOn: (ordered) => partsOf(asShown(ordered)),
    rows: rows.map(([label, value]) => ({ label, value: (ordered) => value(asShown(ordered)) })),
    isUrgent: true,
  });
