import type { PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import { useAsk } from '@/components/data/useAction';
import type { Brand } from '@/store/favourites';
import { useCourier } from '@/store/useCourier';
import { inTime } from '@/utils/inTime';
import { askTwice } from '@/utils/refusal';
import { partialDeliveryBrands } from './brands';

/** The request for a bill to which the sender has agreed, and which the courier is still to complete. */
async function findAgreed(
  brand: Brand,
  employee_request: string,
  code: string,
  page = 1,
): Promise<PartialDeliveryRequest | undefined> {
  const { items, isLast } = await partialDeliveryBrands[brand].pages({ employee_request, status: 'A' }, page);
  const found = items.find(({ do_code, is_sync_erp }) => do_code === code && (is_sync_erp || 'N') === 'N');
  return found ?? (isLast ? undefined : findAgreed(brand, employee_request, code, page + 1));
}

/**
 * Once the sender has agreed to a partial delivery, another amount is due. Its request knows that: it opens in place of
 * what would `otherwise`, and the sheet that led there closes.
 */
export function useAgreed(brand: Brand, onClose: () => void) {
  const courier = useCourier();
  return useAsk(async ({ leave }, code: string, otherwise: () => void) => {
    const answer = inTime(askTwice(() => findAgreed(brand, courier?.partnerId ?? '', code)));
    const agreed = await answer.catch(() => undefined);
    if (!agreed) return leave(otherwise);
    leave(() => {
      onClose();
      partialDeliveryBrands[brand].open(agreed);
    });
  });
}
