import { useRef, useState } from 'react';

import { scanPinkBillQR } from '@/api/courier/deliveries';
import { playSound } from '@/platform/sound';
import { useCourier } from '@/store/useCourier';
import { showFailure, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { isListed, needsSecondCode, type MultiBillItem } from './manyBills';

/** The bills that are delivered together, the newest first. Each is looked up by the code that is typed or read. */
export function useManyBills() {
  const courier = useCourier();
  const [items, setItems] = useState<MultiBillItem[]>([]);
  const newest = useRef(items); // at once, unlike the state: answers may arrive together
  const [readCodes, setReadCodes] = useState<string[]>([]);
  const asked = useRef(new Set<string>());
  const [isLoading, setLoading] = useState(false);
  const [code, setCode] = useState('');
  const lastRead = useRef(''); // stays in the field

  function change(next: (items: MultiBillItem[]) => MultiBillItem[]) {
    newest.current = next(newest.current);
    setItems(newest.current);
    lastRead.current = '';
  }

  function write(text: string) {
    if (text.trim() !== lastRead.current) lastRead.current = '';
    setCode(text);
  }

  /** Answers whether the bill has come into the list. */
  async function add(bill: string) {
    if (asked.current.has(bill)) return false;
    asked.current.add(bill);
    setLoading(true);
    try {
      const record = await scanPinkBillQR({
        Bill: bill,
        androidKey: courier?.androidKey ?? '',
      });
      const item = { ...record, bill };
      if (isListed(newest.current, item)) throw new Refusal('Vận đơn đã được quét', {});
      change((items) => [item, ...items]);
      void playSound('success');
      return true;
    } catch (error) {
      void playSound('error');
      showFailure(error);
      return false;
    } finally {
      asked.current.delete(bill);
      setLoading(asked.current.size > 0);
    }
  }

  async function take(given: string, isRead: boolean) {
    const text = given.trim();
    if (!text || text === lastRead.current) return;

    if (newest.current.some((item) => item.QRDinhTinh === text && needsSecondCode(item, readCodes))) {
      setReadCodes((codes) => [...codes, text]);
      setCode('');
      void playSound('success');
      return showSuccessMessage('Quét thành công');
    }
    if (!(await add(text))) return;
    if (isRead) lastRead.current = text;
    else setCode((latest) => (latest.trim() === text ? '' : latest));
  }

  return {
    items,
    readCodes,
    lookup: { code, change: write, look: take },
    isLoading,
    add,
    update: (bill: string, changes: Partial<MultiBillItem>) =>
      change((items) => items.map((item) => (item.bill === bill ? { ...item, ...changes } : item))),
    replace: (items: MultiBillItem[]) => change(() => items),
  };
}
