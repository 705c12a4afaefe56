import { scanDOBILL, type DeliveryOrderRecord } from '@/api/courier/bills';
import { useAsk } from '@/components/data/useAction';
import { useLookup } from '@/components/data/useLookup';
import { PAY } from '@/features/pricing/shipment';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { isOnline, unpricedOf } from './order';

export const openConfirmation = (order: DeliveryOrderRecord, params = unpricedOf(order)) =>
  navigate(isOnline(order) ? 'DoOnlineBill' : 'DoBillDuAn', params);

/** Leads on with an order that was found by its code. What is paid at a door is priced first. */
function openOrder(order: DeliveryOrderRecord) {
  const isPaidAtDoor = order.PayMethodCode === PAY.bySender || order.PayMethodCode === PAY.byReceiver;
  if (isPaidAtDoor) navigate('CalculatorIndex', { screen: 'BillOnline', databill: order, type: 'new' });
  else openConfirmation(order);
}

/** Looks an order up and opens the screen that takes it over, unless another code or screen has come meanwhile. */
export function useOrderByCode() {
  const androidKey = useCourier()?.androidKey;
  // The mark in front makes a question of an empty code, too.
  const lookup = useLookup((marked) => scanDOBILL({ Bill: marked.slice(1), androidKey }));
  const [open, isOpening] = useAsk(async ({ leave }, order: DeliveryOrderRecord) => leave(() => openOrder(order)));

  async function fetchDO(code: string) {
    const order = await lookup.reload(`#${code.trim()}`);
    if (order) await open(order);
  }

  return [fetchDO, lookup.isLoading || isOpening] as const;
}
