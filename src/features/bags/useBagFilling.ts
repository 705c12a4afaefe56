import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { BagBillLine, ParcelBagRecord } from '@/api/courier/parcelBags';
import {
  forgetScans,
  isUnderWay,
  isVerdict,
  lostScans,
  scanInto,
  scansEnded,
  settleScans,
  type Tell,
} from '@/components/capture/scans';
import { useLostScans } from '@/components/capture/useLostScans';
import { rowIn, useChange } from '@/components/data/useChange';
import { tellLateChange } from '@/components/data/useVisits';
import { playSound } from '@/platform/sound';
import type { Brand } from '@/store/favourites';
import { inTime } from '@/utils/inTime';
import { localize } from '@/utils/localize';
import { failureText, showSuccessMessage } from '@/utils/messages';
import { bagPlace, tellFailure } from './bagPlace';
import { parcelBagBrands } from './parcelBag';
import { idOf } from './records';

/** Puts bills into a bag, typed or read. Requests run side by side, and each ends with its own sound. */
export function useBagFilling(brand: Brand, bag: ParcelBagRecord) {
  const { takeOut, loadLines, isExpress } = parcelBagBrands[brand];
  const navigation = useContext(NavigationContext);
  const [text, setText] = useState('');
  const [isReading, setReading] = useState(false);
  const [refusal, setRefusal] = useState('');
  /** How many bills the bag seems to hold: its record may be older than the last bills. */
  const tally = useRef(bag.CountBill ?? 0);
  const lastRead = useRef('');
  const lastSent = useRef('');
  /** The bills that have gone in since the bag was opened. */
  const inside = useRef(new Set<string>());

  const lines = async () => (await loadLines({ olb_billpackage_value: bag.Value })).data ?? [];
  const { change } = useChange<BagBillLine>({ read: rowIn(lines, ({ id }) => id), isJudged: true });
  const place = bagPlace({ kind: 'bag', brand, id: idOf(bag), value: bag.Value });

  function note(code: string) {
    if (!inside.current.has(code)) tally.current += 1; // more than one may hear of it
    inside.current.add(code);
  }

  const tellLate: Tell = ({ code }, refused) => {
    if (!refused) note(code);
  };
  const lost = useLostScans(place, tellLate);

  /** Answers why the bill is not in the bag; nothing when it is. One that is under way is told of once. */
  async function put(code: string) {
    const isTold = isUnderWay(place, code);
    lastSent.current = code;
    try {
      await scanInto(place, { code });
    } catch (error) {
      const failure = failureText(error);
      const isInHand = isVerdict(error) && lastSent.current === code;
      if (!isTold) tellFailure(isInHand ? failure : `${failure} (${code})`);
      return error;
    }
    if (isTold) return;
    if (!navigation?.isFocused()) tellLateChange();
    note(code);
    showSuccessMessage(localize('quetthanhcong'));
    void playSound('success');
  }

  async function enter() {
    const code = text.trim();
    // A code that was read stays in the entry row. Leaving it there asks nothing.
    if (!code || (!isExpress && code === lastRead.current && inside.current.has(code))) return;
    const failure = await put(code);
    if (isExpress || !isVerdict(failure)) setText((held) => (held === text ? '' : held));
  }

  // Back leaves the screen with the cursor still in the field.
  const enterLast = useEffectEvent(() => {
    if (text.trim() !== lastSent.current) void enter();
  });
  useEffect(() => () => enterLast(), []);

  return {
    text,
    setText,
    isReading,
    refusal,
    lines,
    /** The bills that were scanned and have got no answer yet. */
    lost,
    enter,

    /**
     * For whoever packs the bag: waits for the bills that are on their way, and sends the lost ones again. Answers those
     * that are lost still, or nothing when one has been refused, which its user reads just now.
     */
    async settle() {
      const refused = (await settleScans(place)).filter(({ error }) => isVerdict(error));
      return refused.every(({ code }) => inside.current.has(code)) ? lostScans(place) : undefined;
    },
    /** The bag is packed. */
    end: () => forgetScans(place),

    async onRead(code: string) {
      if (!isExpress) setText(code);
      if (code === lastRead.current) return;
      lastRead.current = code;
      const failure = await put(code);
      if (isExpress && isVerdict(failure)) setRefusal(failure.message);
    },

    openReader() {
      if (!inside.current.has(lastRead.current)) lastRead.current = '';
      setReading(true);
    },
    closeReader: () => setReading(false),

    async takeOut(line: BagBillLine) {
      lastRead.current = '';
      inside.current.delete(line.bill);
      await change(
        takeOut,
        ({ id, bill }) => [{ BillPackageValue: bag.Value, OLB_Sealbill_ID: id, DoCode: bill }],
        line,
      );
      tally.current -= 1;
    },

    async count() {
      await scansEnded(place);
      return inTime(lines()).then(
        ({ length }) => length,
        () => tally.current,
      );
    },
  };
}

export type BagFilling = ReturnType<typeof useBagFilling>;
