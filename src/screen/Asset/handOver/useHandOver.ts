import { useRef } from 'react';

import { allPages } from '@/api/client/pages';
import { postInventoryHandOver, type AssetHandOverRequest } from '@/api/tickets/assetHandovers';
import { fetchInventoryLo, freeAssetPages } from '@/api/tickets/assets';
import { useSendOnce } from '@/components/data/lostAnswer';
import { amountOf } from '@/utils/numbers';

/**
 * Hands over once, and answers with the request that was stored: after a lost answer that may be an earlier one, to
 * another receiver. It was stored if the assets are no longer free, or the batch has that much less than its `stock`.
 */
export function useHandOver(holder: string, stock = 0) {
  const sendOnce = useSendOnce();
  const sent = useRef<AssetHandOverRequest>(undefined);

  async function hasGone({ asset_inventory_id, batch_code, amount }: AssetHandOverRequest) {
    if (batch_code) {
      const { data = [] } = await fetchInventoryLo({ employee_id: holder, in_stock: true });
      const batch = data.find((one) => one.batch_code.toUpperCase() === batch_code.toUpperCase());
      return amountOf(batch?.stock_amount) <= stock - amountOf(amount);
    }
    const filter = { employeeId: holder, asset_type: 2, status: 'C', is_not_handedover: true } as const;
    return !(await allPages(freeAssetPages, filter)).some(({ id }) => asset_inventory_id.includes(id));
  }

  return async (request: AssetHandOverRequest) => {
    await sendOnce(
      () => postInventoryHandOver((sent.current = request)),
      () => hasGone(request),
    );
    return sent.current ?? request;
  };
}
