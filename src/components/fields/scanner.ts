import { useContext, useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';

import { useIsInFront } from '@/components/overlay/Overlay';
import { CodesWaitContext } from '@/components/overlay/OverlayHost';
import { ear, listen } from '@/platform/focus';
import { playSound } from '@/platform/sound';
import { showWarningMessage } from '@/utils/messages';

// What a hardware scanner types goes to the field for codes on the screen in front, wherever the cursor is.

/** A field for codes, with those that it has still to take. */
type Taker = { codes: string[]; wake: () => void };

/** In front is the last one: a dialog may have a field for codes of its own. */
let takers: Taker[] = [];
const watchers = new Set<() => void>();

function setTakers(changed: Taker[]) {
  takers = changed;
  watchers.forEach((tell) => tell());
}

export const takesCodesNow = () => takers.length > 0;

export function onTakers(tell: () => void) {
  watchers.add(tell);
  return () => void watchers.delete(tell);
}

/** A slow phone tells of the field that loses the cursor and of the one that gets it one after the other. */
const untilTold = 100;
let timer: ReturnType<typeof setTimeout>;

/** A field has lost the cursor: it is the scanner's, unless another one gets it. */
export function listenSoon() {
  clearTimeout(timer);
  if (ear.current) timer = setTimeout(listen, untilTold);
}

/** A code has been scanned. One that waits already is not taken twice. */
export function hear(code: string) {
  const taker = takers.at(-1);
  if (!taker || !code.trim() || taker.codes.includes(code.trim())) return;
  taker.codes.push(code.trim());
  taker.wake();
}

/** For a list that is closed by a question: what was scanned while that stood has to go in first, and its user hears so. */
export function codesComeFirst() {
  if (!takers.some(({ codes }) => codes.length > 0)) return false;
  showWarningMessage('Vừa quét thêm mã. Hãy kiểm tra rồi hoàn thành lại.');
  return true;
}

/** The loading layer that a code brings shows some drawings later. */
const betweenCodes = 50;

type Props = { take: (code: string) => void };

/** Part of a field for codes: gives it one after another, each as soon as nothing is loading or lies above the field. */
export function CodesInTurn({ take }: Props) {
  const hasToWait = useContext(CodesWaitContext);
  const isInFront = useIsInFront();
  const [wakes, wake] = useReducer((count: number) => count + 1, 0);
  const [own] = useState<Taker>({ codes: [], wake });
  const hasTaken = useRef(false);
  const last = useRef('');

  useEffect(() => {
    if (!isInFront) return;
    setTakers([...takers, own]);
    return () => setTakers(takers.filter((other) => other !== own));
  }, [isInFront, own]);

  const goOn = useEffectEvent((isNext: boolean) => {
    hasTaken.current = isNext;
    if (isNext) take((last.current = own.codes.shift()!));
    wake();
  });
  useEffect(() => {
    if (hasTaken.current) {
      const timer = setTimeout(() => goOn(false), betweenCodes);
      return () => clearTimeout(timer);
    }
    if (!hasToWait && isInFront && own.codes.length > 0) goOn(true);
  }, [hasToWait, isInFront, own, wakes]);

  useEffect(
    () => () => {
      const rest = own.codes.filter((code) => code !== last.current); // the scanner may have read it twice
      if (rest.length === 0) return;
      showWarningMessage(`Chưa xử lý mã: ${rest.join(', ')}`);
      void playSound('error');
    },
    [own],
  );

  return null;
}
