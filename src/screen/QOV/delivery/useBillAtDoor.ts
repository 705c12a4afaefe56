import { useEffect, useEffectEvent, useState } from 'react';

import { fetchDetailsPink, type DeliveryWorkItem, type PinkBillRecord } from '@/api/courier/deliveries';
import { useChange } from '@/components/data/useChange';
import { useLookup } from '@/components/data/useLookup';
import { useIsInFront } from '@/components/overlay/Overlay';
import { usePosition } from '@/features/delivery/usePosition';
import { uniqueId } from '@/platform/device';
import { localize } from '@/utils/localize';
import { formatCurrency } from '@/utils/numbers';
import { Refusal } from '@/utils/refusal';
import { amountDue } from './delivery';

export type GivenBill = Pick<DeliveryWorkItem, 'docode' | 'sobill' | 'isdeliveryApart'>;

/** The bill that is given, typed or read, and where the courier stands. Both are asked anew with every visit. */
export function useBillAtDoor(androidKey: string, given?: GivenBill) {
  const read = async (Bill: string) => fetchDetailsPink({ Bill, androidKey, imKey: await uniqueId() });
  const bill = useLookup(async (code, isRead) => {
    try {
      return await read(code);
    } catch (error) {
      const isTyped = !given && !isRead;
      if (!isTyped || !(error instanceof Refusal) || error.reply.IsImport !== false) throw error;
      throw new Refusal('Vận đơn chưa nhập liệu, vui lòng nhập liệu rồi thử lại!', error.reply);
    }
  });
  const position = usePosition();

  const [unsure, setUnsure] = useState<typeof bill.record>(); // what could not be asked for anew
  async function ask(code?: string) {
    if (!(await bill.reload(code))) setUnsure(bill.record);
  }

  const visit = useEffectEvent(() => void ask(given?.docode || given?.sobill));
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) visit();
  }, [isInFront, given]);

  // The shop may lower the amount, or the receiver pay it, while the courier is on the way up.
  const { decide } = useChange<PinkBillRecord>({
    read: () => read(bill.code.trim()),
    show: bill.renew,
    rows: [
      { label: localize('cod'), value: ({ CODAmt }) => formatCurrency(CODAmt) },
      { label: 'Cần thu', value: (one) => formatCurrency(amountDue(one)) },
    ],
    isUrgent: true,
  });

  return {
    bill,
    /** Takes a step that rests on the bill's amounts. */
    decide,
    position,
    /** Asks again for a bill that may have been paid since it was found. */
    retry: bill.record && bill.record === unsure && !bill.isLoading ? () => ask() : undefined,
  };
}
