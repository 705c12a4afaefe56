import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { BagBillLine, ParcelBagRecord } from '@/api/courier/parcelBags';
import { useMake } from '@/components/data/records/make';
import { tellLateChange } from '@/components/data/useVisits';
import { playSound } from '@/platform/sound';
import { inTime } from '@/utils/inTime';
import { localize } from '@/utils/localize';
import { failureText, showFailure, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import type { ParcelBagBrand } from './parcelBag';
import { filledBill } from './records';

/** Puts bills into a bag, typed or read. Requests run side by side, and each ends with its own sound. */
export function useBagFilling(
  service: ParcelBagBrand,
  bag: ParcelBagRecord,
  ofBag: { AndroidKey: string; OLB_BillPackage_ID: Id },
) {
  const { takeOut, loadLines, isExpress } = service;
  const make = useMake(filledBill(service, bag));
  const navigation = useContext(NavigationContext);
  const [text, setText] = useState('');
  const [isReading, setReading] = useState(false);
  const [refusal, setRefusal] = useState('');
  /** How many bills the bag seems to hold: its record may be older than the last bills. */
  const tally = useRef(bag.CountBill ?? 0);
  const running = useRef(new Map<string, Promise<unknown>>());
  const lastRead = useRef('');
  /** The bills that are known to be in the bag. */
  const inside = useRef(new Set<string>());

  const lines = async () => (await loadLines({ olb_billpackage_value: bag.Value })).data ?? [];

  function tellIfLeft() {
    if (!navigation?.isFocused()) tellLateChange();
  }

  async function send(code: string) {
    try {
      await make([{ ...ofBag, BillImp: code, ScanApp: false }]);
      tellIfLeft();
      tally.current += 1;
      inside.current.add(code);
      showSuccessMessage(localize('quetthanhcong'));
      void playSound('success');
    } catch (error) {
      showFailure(error);
      void playSound('error');
      return error;
    }
  }

  /** Answers why the bill is not in the bag; nothing when it is. A code that is on its way is not sent again. */
  function put(code: string) {
    const outcome = running.current.get(code) ?? send(code).finally(() => running.current.delete(code));
    running.current.set(code, outcome);
    return outcome;
  }

  /** Waits for the bills that are on their way, and answers whether all of them are in, by then or already. */
  async function settle() {
    const codes = [...running.current.keys()];
    const failures = await Promise.all(running.current.values());
    return codes.every((code, index) => !failures[index] || inside.current.has(code));
  }

  return {
    text,
    setText,
    isReading,
    refusal,
    lines,
    settle,

    async enter() {
      const code = text.trim();
      // A code that was read stays in the entry row. Leaving it there asks nothing.
      if (!code || (!isExpress && code === lastRead.current && inside.current.has(code))) return;
      const failure = await put(code);
      if (!failure || (isExpress && failure instanceof Refusal)) setText((held) => (held === text ? '' : held));
    },

    async onRead(code: string) {
      if (!isExpress) setText(code);
      if (code === lastRead.current) return;
      lastRead.current = code;
      const failure = await put(code);
      if (failure && isExpress) setRefusal(failureText(failure));
    },

    openReader() {
      if (!inside.current.has(lastRead.current)) lastRead.current = '';
      setReading(true);
    },
    closeReader: () => setReading(false),

    async takeOut({ id, bill }: BagBillLine) {
      lastRead.current = '';
      inside.current.delete(bill);
      await takeOut({ BillPackageValue: bag.Value, OLB_Sealbill_ID: id, DoCode: bill });
      tally.current -= 1;
    },

    async count() {
      await settle();
      return inTime(lines()).then(
        ({ length }) => length,
        () => tally.current,
      );
    },
  };
}

export type BagFilling = ReturnType<typeof useBagFilling>;
