/*
 * Wraps the shared lookup so that a found bill is announced, and adds a check that tests the code
 * before asking for it.
 */
import { useLookup } from '@/components/data/useLookup';
import { FlashMessageInfo, FlashMessageSuccess } from '../shared/feedback';
import { findOrder } from './findOrder';

async function find(code: string) {
  // A refusal or failure is thrown from here, so the success message appears only for a bill that
  // was found.
  const order = await findOrder(code);
  FlashMessageSuccess('Kiểm tra thành công', '...');
  return order;
}

/** The bill whose stamps are to be printed, by its typed or scanned code. */
export function useBill() {
  const bill = useLookup(find, { silent: true });

  async function check() {
    // With a record at hand there is no request and no second message.
    if (bill.record) return bill.record;
    if (!bill.code.trim()) return FlashMessageInfo('Vui lòng nhập mã tem kiện đầy đủ !');
    if (bill.code !== bill.code.toUpperCase()) return FlashMessageInfo('Mã tem kiện phải là chữ hoa !');
    return bill.look();
  }

  return { ...bill, check };
}
