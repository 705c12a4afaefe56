import { useEffect, useEffectEvent } from 'react';

import { fetchDetailsPink, type DeliveryWorkItem } from '@/api/courier/deliveries';
import { useLookup } from '@/components/data/useLookup';
import { useIsInFront } from '@/components/overlay/Overlay';
import { usePosition } from '@/features/delivery/usePosition';
import { uniqueId } from '@/platform/device';
import { Refusal } from '@/utils/refusal';

export type GivenBill = Pick<DeliveryWorkItem, 'docode' | 'sobill'>;

/** The bill that is given, typed or read, and where the courier stands. Both are asked anew with every visit. */
export function useBillAtDoor(androidKey: string, given?: GivenBill) {
  const bill = useLookup(async (code, isRead) => {
    try {
      return await fetchDetailsPink({ Bill: code, androidKey, imKey: await uniqueId() });
    } catch (error) {
      const isTyped = !given && !isRead;
      if (!isTyped || !(error instanceof Refusal) || error.reply.IsImport !== false) throw error;
      throw new Refusal('Vận đơn chưa nhập liệu, vui lòng nhập liệu rồi thử lại!', error.reply);
    }
  });
  const position = usePosition();

  const visit = useEffectEvent(() => void bill.refresh(given?.docode || given?.sobill));
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) visit();
  }, [isInFront, given]);

  return { bill, position };
}
