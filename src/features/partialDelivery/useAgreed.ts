import { useState } from 'react';

import { getListApartBill, type PartialDeliveryRequest } from '@/api/courier/partialDeliveries';
import { tellNews } from '@/components/buttons/meant';
import { useLoad } from '@/components/data/useLoad';
import type { Brand } from '@/store/favourites';
import { useCourier } from '@/store/useCourier';
import { inTime } from '@/utils/inTime';
import { formatCurrency } from '@/utils/numbers';
import { askTwice } from '@/utils/refusal';
import { partialDeliveryBrands } from './brands';

/** The request for a bill to which the sender has agreed, and which the courier is still to complete. */
async function findAgreed(
  brand: Brand,
  employee_request: string,
  code: string,
  page = 1,
): Promise<PartialDeliveryRequest | null> {
  const { pages } = partialDeliveryBrands[brand];
  const { items, isLast } = await askTwice(() => pages({ employee_request, status: 'A' }, page));
  const found = items.find(({ do_code, is_sync_erp }) => do_code === code && (is_sync_erp || 'N') === 'N');
  if (found) tellNews(); // its question may open under a thumb
  return found ?? (isLast ? null : findAgreed(brand, employee_request, code, page + 1));
}

const loadAgreed = Object.assign((...question: Parameters<typeof findAgreed>) => inTime(findAgreed(...question)), {
  address: getListApartBill.address,
});

/** A bill as the worklists show it: each brand has its own mark for a partial delivery. */
export type ListedBill = { docode?: string; isdeliveryApart?: string; gh1p?: string };

/**
 * Once the sender has agreed to a partial delivery, another amount is due. The courier hears of it in a `question`, as
 * soon as it is known, and says what is delivered. A part has a screen of its own, which opens after `onPart`.
 */
export function useAgreed(brand: Brand, { docode = '', isdeliveryApart, gh1p }: ListedBill, onPart: () => void) {
  const courier = useCourier();
  const [whole, setWhole] = useState<string>(); // the bill of which the receiver takes everything after all
  const mayBePart = docode !== whole && [isdeliveryApart, gh1p].includes('Y');
  const load = useLoad(loadAgreed, courier && mayBePart ? [brand, courier.partnerId, docode] : undefined, {
    silent: true,
  });
  const agreed = load.data;

  return {
    /** For a step that rests on the amounts: whether the question comes in its place. */
    isAsked: async () => !!(await load.current().catch(() => undefined)),
    question: {
      visible: !!agreed,
      needsAnswer: true,
      title: `Giao một phần ${docode}?`,
      text: `Người gửi đã đồng ý. Tiền thu hộ mới là ${formatCurrency(agreed?.cod_request)}.`,
      backText: 'Giao một phần',
      onClose() {
        onPart();
        if (agreed) partialDeliveryBrands[brand].open(agreed);
      },
      confirmText: 'Giao toàn bộ',
      onConfirm: () => setWhole(docode),
    },
  };
}
