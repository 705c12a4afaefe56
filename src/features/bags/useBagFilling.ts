import { useRef, useState } from 'react';

import { playSound } from '@/platform/sound';
import { localize } from '@/utils/localize';
import { failureText, showFailure, showSuccessMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import type { ParcelBagBrand } from './parcelBag';

/** Puts bills into a bag, typed or read. Requests run side by side, and each ends with its own sound. */
export function useBagFilling(
  { putIn, isExpress }: ParcelBagBrand,
  ofBag: { AndroidKey: string; OLB_BillPackage_ID: number },
) {
  const [text, setText] = useState('');
  const [isReading, setReading] = useState(false);
  const [refusal, setRefusal] = useState('');
  /** How many more bills the bag holds than when the screen opened. */
  const [added, setAdded] = useState(0);
  const lastRead = useRef<{ code: string; isIn?: boolean }>(undefined);

  /** Answers why the bill is not in the bag; nothing when it is. */
  async function put(code: string) {
    try {
      await putIn({ ...ofBag, BillImp: code, ScanApp: false });
      setAdded((count) => count + 1);
      showSuccessMessage(localize('quetthanhcong'));
      void playSound('success');
    } catch (error) {
      showFailure(error);
      void playSound('error');
      return error;
    }
  }

  return {
    text,
    setText,
    isReading,
    refusal,
    added,

    async enter() {
      const code = text.trim();
      if (!code) return;
      const failure = await put(code);
      if (!failure || (isExpress && failure instanceof Refusal)) setText((held) => (held === text ? '' : held));
    },

    async onRead(code: string) {
      if (!isExpress) setText(code);
      if (code === lastRead.current?.code) return;
      const read = { code, isIn: false };
      lastRead.current = read;
      const failure = await put(code);
      read.isIn = !failure;
      if (failure && isExpress) setRefusal(failureText(failure));
    },

    openReader() {
      if (!lastRead.current?.isIn) lastRead.current = undefined;
      setReading(true);
    },
    closeReader: () => setReading(false),

    onTakenOut() {
      lastRead.current = undefined;
      setAdded((count) => count - 1);
    },
  };
}
