import { useRef } from 'react';

import { useLookup } from '@/components/data/useLookup';
import { commonFailure } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { FlashMessageInfo, FlashMessageSuccess } from '../shared/feedback';
import { findOrder } from './findOrder';

/** The bill whose stamps are to be printed, by its typed or scanned code. */
export function useBill() {
  const unanswered = useRef(new Set<string>());
  const bill = useLookup(find, { silent: true });

  async function find(code: string) {
    unanswered.current.delete(code);
    try {
      const order = await findOrder(code);
      FlashMessageSuccess('Kiểm tra thành công', '...');
      return order;
    } catch (error) {
      if (!isDeclined(error)) unanswered.current.add(code);
      throw error;
    }
  }

  async function check() {
    if (bill.record) return bill.record;
    if (!bill.code.trim()) return FlashMessageInfo('Vui lòng nhập mã tem kiện đầy đủ !');
    if (bill.code !== bill.code.toUpperCase()) return FlashMessageInfo('Mã tem kiện phải là chữ hoa !');
    return bill.look();
  }

  /** Why the check has found no bill. Silence does not say that there is none. */
  const whyNone = () =>
    unanswered.current.has(bill.code.trim()) ? commonFailure : 'Bill không tồn tại, không thể in !';

  return { ...bill, check, whyNone };
}
