import { isSameValue } from '@/components/data/records/sameValues';
import { useChange } from '@/components/data/useChange';
import { localize } from '@/utils/localize';
import { showWarningMessage } from '@/utils/messages';
import { formatCurrency } from '@/utils/numbers';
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

const pricedBy = ['CODAmt', 'receiveCityCode', 'receiveDistrictCode'] as const;

/** For an order that was priced as it is `held`. */
export function warnOfPrice(held: Order, corrections: Corrections) {
  if (pricedBy.some((name) => name in corrections && !isSameValue(corrections[name], held[name])))
    showWarningMessage('Cước có thể đã thay đổi. Hãy quay lại để tính giá lại.');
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
