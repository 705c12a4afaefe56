import { useEffect, useEffectEvent, useState } from 'react';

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

  const [unsure, setUnsure] = useState<typeof bill.record>(); // what could not be asked for anew
  async function ask(code?: string) {
    if (!(await bill.refresh(code))) setUnsure(bill.record);
  }

  const visit = useEffectEvent(() => void ask(given?.docode || given?.sobill));
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) visit();
  }, [isInFront, given]);

  return {
    bill,
    position,
    /** Asks again for a bill that may have been paid since it was found. */
    retry: bill.record && bill.record === unsure && !bill.isLoading ? () => ask() : undefined,
  };
}
