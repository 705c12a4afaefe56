import { scanDOBILL, type DeliveryOrderRecord } from '@/api/courier/bills';
import { useAction } from '@/components/data/useAction';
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

/** Looks an order up and opens the screen that takes it over, unless the courier has gone elsewhere meanwhile. */
export function useOrderByCode() {
  const androidKey = useCourier()?.androidKey;

  return useAction(async ({ leave }, code: string) => {
    const order = await scanDOBILL({ Bill: code.trim(), androidKey });
    leave(() => openOrder(order));
  });
}
