import type { PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import type { Brand } from '@/store/favourites';
import { partialDeliveryBrands } from './brands';

/** The request for a bill to which the sender has agreed, and which the courier is still to complete. */
export async function findApproved(
  brand: Brand,
  employee_request: string,
  code: string,
  page = 1,
): Promise<PartialDeliveryRequest | undefined> {
  const { items, isLast } = await partialDeliveryBrands[brand].pages({ employee_request, status: 'A' }, page);
  const found = items.find(({ do_code, is_sync_erp }) => do_code === code && is_sync_erp === 'N');
  return found ?? (isLast ? undefined : findApproved(brand, employee_request, code, page + 1));
}
