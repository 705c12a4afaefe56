import { useChange } from '@/components/data/useChange';
import { localize } from '@/utils/localize';
import { formatCurrency } from '@/utils/numbers';
import { destinationOf, type PickupOrder } from './draft';

/** What a shop may still correct while the courier is at the sender's door. */
export const correctedOf = (order: Partial<PickupOrder>) => ({
  CODAmt: order.CODAmt,
  Receive: order.Receive,
  ReceiveAddress: order.ReceiveAddress,
  ReceiveContactTel: order.ReceiveContactTel,
  receiveCityCode: order.receiveCityCode,
  receiveCity: order.receiveCity,
  receiveDistrictCode: order.receiveDistrictCode,
  receiveDistrictName: order.receiveDistrictName,
  receiveWardCode: order.receiveWardCode,
  receiveWard: order.receiveWard,
});

const rows: [label: string, value: (order: Partial<PickupOrder>) => string | undefined][] = [
  [localize('tiencod'), ({ CODAmt }) => formatCurrency(CODAmt)],
  [localize('nguoinhan'), ({ Receive }) => Receive],
  [localize('phone'), ({ ReceiveContactTel }) => ReceiveContactTel],
  [localize('diachi'), destinationOf],
];

/** Looks for such corrections before a pickup is confirmed: its label and its form would hold the old ones. */
export const useCorrections = <Order extends object>(
  read: () => Promise<Order>,
  asShown: (order: Order) => Partial<PickupOrder>,
  show: (now: Order) => void,
) =>
  useChange<Order>({
    read,
    show,
    restsOn: (order) => correctedOf(asShown(order)),
    rows: rows.map(([label, value]) => ({ label, value: (order) => value(asShown(order)) })),
    isUrgent: true,
  });
