import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { scanPinkBillQR } from '@/api/courier/deliveries';
import { useVerdicts } from '@/components/capture/useVerdicts';
import { useChange } from '@/components/data/useChange';
import { useKeptForm } from '@/components/data/useKeptForm';
import { useRunning } from '@/components/data/useRunning';
import { findOut } from '@/features/billPhotos/billSteps';
import type { Photo } from '@/platform/images';
import { playSound } from '@/platform/sound';
import { useCourier } from '@/store/useCourier';
import { showSuccessMessage, showWarningMessage } from '@/utils/messages';
import { formatCurrency } from '@/utils/numbers';
import { askTwice, Refusal } from '@/utils/refusal';
import { dueOf, failAloud, isListed, needsSecondCode, renewed, type MultiBillItem } from './manyBills';

const nobody = { receiver: '', photo: undefined as Photo | undefined };
const none = { items: [] as MultiBillItem[], readCodes: [] as string[], ...nobody };

/** The bills that are delivered together, the newest first. Each is looked up by the code that is typed or read. */
export function useManyBills() {
  const courier = useCourier();
  const [list, setList] = useKeptForm('QOV several deliveries', none);
  const newest = useRef(list); // at once, unlike the state: answers may arrive together
  const [isLoading, during] = useRunning();
  const [code, setCode] = useState('');
  const lastRead = useRef(''); // stays in the field
  const refused = useRef('');

  function set(changes: Partial<typeof none>) {
    newest.current = { ...newest.current, ...changes };
    setList(changes);
  }

  function change(next: (items: MultiBillItem[]) => MultiBillItem[]) {
    set({ items: next(newest.current.items) });
    const read = lastRead.current;
    lastRead.current = '';
    if (read) setCode((latest) => (latest.trim() === read ? '' : latest)); // it would be listed once more
  }

  /** Of bills with one photo some are delivered: it stays with the others, and does not show what is added. */
  function keepPhoto({ items: sent, photo }: typeof none) {
    const isSent = ({ bill }: MultiBillItem) => sent.some((item) => item.bill === bill);
    change((items) => items.map((item) => (isSent(item) ? { ...item, imagedata: item.imagedata ?? photo } : item)));
    if (newest.current.photo === photo) set({ photo: undefined });
  }

  /** Their answer may have been lost before the app ended: the next receiver does not pay for them. */
  const dropDelivered = useEffectEvent(async (found: typeof none) => {
    const findings = await Promise.all(found.items.map(({ bill }) => findOut('delivery', bill, false)));
    const done = findings.filter(({ isDone }) => isDone).map(({ bill }) => bill);
    if (done.length === 0) return;
    change((items) => items.filter(({ bill }) => !done.includes(bill)));
    keepPhoto(found);
    if (done.length === found.items.length && newest.current.receiver === found.receiver) set({ receiver: '' });
    showWarningMessage(`Đã giao: ${done.join(', ')}`);
  });

  useLayoutEffect(() => {
    const isFound = newest.current.items !== list.items; // the phone has kept them
    newest.current = list;
    if (isFound) void dropDelivered(list);
  }, [list]);

  function write(text: string) {
    if (text.trim() !== lastRead.current) lastRead.current = '';
    refused.current = '';
    if (!text || text === code.slice(0, -1)) verdicts.drop(code.trim()); // corrected by hand
    setCode(text);
  }

  const read = (Bill: string) => scanPinkBillQR({ Bill, androidKey: courier?.androidKey ?? '' });

  async function find(bill: string, isRead: boolean) {
    const found = await read(bill);
    const item = { ...found, bill, found };
    if (isListed(newest.current.items, item)) throw new Refusal('Vận đơn đã được quét');
    change((items) => [item, ...items]);
    if (!isRead) setCode((latest) => (latest.trim() === bill ? '' : latest));
    void playSound('success');
  }

  const { decide } = useChange<MultiBillItem[]>({
    read: (shown) =>
      Promise.all(
        shown.map(async (item) => renewed(item, await askTwice(() => read(item.bill)).catch(() => item.found))),
      ),
    show: (now) => change(() => now),
    rows: list.items.map(({ bill }, place) => ({
      label: `Cần thu ${bill}`,
      value: (all) => formatCurrency(dueOf(all[place]!).all),
    })),
    isUrgent: true,
  });

  const verdicts = useVerdicts((bill, isRead) => during(find(bill, isRead).catch(failAloud)));

  async function take(given: string, isRead: boolean) {
    const text = given.trim();
    if (!text || text === lastRead.current) return;

    const { items, readCodes } = newest.current;
    if (items.some((item) => item.QRDinhTinh === text && needsSecondCode(item, readCodes))) {
      set({ readCodes: [...readCodes, text] });
      setCode('');
      void playSound('success');
      return showSuccessMessage('Quét thành công');
    }
    if (!(await verdicts.look(text, isRead))) refused.current = verdicts.isOpen(text) ? '' : text;
    else if (isRead) lastRead.current = text;
  }

  return {
    ...list,
    /** Says who gets them, with the photo that they share. */
    enter: (changes: Partial<typeof nobody>) => set(changes),
    /** Takes a step that rests on their amounts. */
    decide,
    lookup: { code, change: write, look: take },
    isLoading,
    /** Adds a bill whose receiver is known. */
    async add(bill: string, ReceiverName?: string) {
      if (!(await verdicts.look(bill, true))) return;
      change((items) => items.map((item) => (item.bill === bill ? { ...item, ReceiverName } : item)));
    },
    remove: (removed: MultiBillItem) => change((items) => items.filter(({ bill }) => bill !== removed.bill)),

    /**
     * The list with the code that still stands in its field. Nothing when one was refused just now, or has no verdict:
     * that one is looked up again next time, unless the field is emptied.
     */
    async settled() {
      const isNew = code.trim() !== refused.current;
      if (isNew) await take(code, false);
      const isComplete = await verdicts.settled();
      const unsettled = verdicts.unsettled();
      if (unsettled) setCode(unsettled);
      if (!isComplete || (isNew && refused.current === code.trim())) return undefined;
      return newest.current;
    },
    update: (bill: string, changes: Partial<MultiBillItem>) =>
      change((items) => items.map((item) => (item.bill === bill ? { ...item, ...changes } : item))),
    /** Goes on with those that are `left` of a delivery. */
    goOn(left: MultiBillItem[]) {
      const sent = newest.current;
      change(() => left);
      if (left.length < sent.items.length) keepPhoto(sent);
    },
  };
}
