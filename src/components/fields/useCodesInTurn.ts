import { useContext, useEffect, useEffectEvent, useId, useRef, useState } from 'react';

import { CodesWaitContext } from '@/components/overlay/OverlayHost';
import { useIsInFront } from '@/components/overlay/Overlay';
import { cursorInCodeField } from '@/platform/focus';
import { showWarningMessage } from '@/utils/messages';

type Field = {
  value: string;
  change?: (text: string) => void;
  /** Return has been pressed after a text, which is drawn by now. */
  enter: () => void;
};

/** What has been typed while the field had to wait: whole codes, and what stands in the field since the last of them. */
type Ahead = { codes: string[]; rest: string };

/** The loading layer that a code brings shows some drawings later. */
const betweenCodes = 50;
/** A phone selects the last code so long after its Return. What comes sooner is typed behind that code. */
const untilSelected = 500;

/**
 * For a field that a hardware scanner types into. It goes on while a code is checked, so what it types then is kept, and
 * taken afterwards as if it were typed only then: code by code, each of them whole. A code replaces the last one.
 */
export function useCodesInTurn(isOn: boolean, { value, change, enter }: Field) {
  const id = useId();
  const hasToWait = useContext(CodesWaitContext);
  const isInFront = useIsInFront();
  const [ahead, setAhead] = useState<Ahead>();
  const [isTyped, setTyped] = useState(false);
  const [isSelecting, setSelecting] = useState(false);
  // At once, unlike the states: a scanner is faster than the drawing.
  const held = useRef<Ahead>(undefined);
  const text = useRef<string>(undefined);
  const before = useRef({ code: '', at: 0, prefix: '' });
  const cursor = useRef({ id, isHere: false });
  /** The end of a code is on its way to the screen, which must not see the next one yet. */
  const isEnding = useRef(false);

  const shown = ahead ? ahead.rest : value;
  const codes = ahead?.codes;

  function hold(next?: Ahead) {
    held.current = next;
    setAhead(next);
  }

  /** Without the last code, where that could not be selected in time. */
  function newPartOf(typed: string) {
    const { code, at } = before.current;
    const isBehind = (last: string) => last !== '' && typed.length > last.length && typed.startsWith(last);
    if (text.current === undefined) {
      const isEarly = Date.now() - at < untilSelected;
      before.current.prefix = (isEarly && [shown, code].find(isBehind)) || '';
    }
    if (!isBehind(before.current.prefix)) before.current.prefix = '';
    return typed.slice(before.current.prefix.length);
  }

  /** Not what has been typed since. */
  const select = () => isOn && text.current === undefined && setSelecting(true);

  const goOn = useEffectEvent(() => {
    const { codes: waiting, rest } = held.current!;
    if (waiting.length > 0) {
      change?.(waiting[0]!);
      setTyped(true);
    } else {
      if (rest) change?.(rest);
      else select();
      hold(undefined);
    }
  });
  const isFree = codes && !isTyped && !hasToWait && isInFront;
  useEffect(() => {
    if (!isFree) return;
    const timer = setTimeout(() => goOn(), betweenCodes);
    return () => clearTimeout(timer);
  }, [isFree, codes]);

  const finish = useEffectEvent(() => {
    const { codes: waiting, rest } = held.current!;
    hold({ codes: waiting.slice(1), rest });
    setTyped(false);
    enter();
  });
  useEffect(() => {
    if (isTyped) finish();
  }, [isTyped]);

  // Said once: afterwards the user may put the cursor anywhere.
  useEffect(() => {
    if (isSelecting) setSelecting(false);
  }, [isSelecting]);

  // The record's own code may take the place of the one that was typed.
  useEffect(() => {
    if (isOn && cursor.current.isHere && text.current === undefined) setSelecting(true);
    before.current.at = Date.now();
  }, [isOn, value]);

  useEffect(() => {
    const own = cursor.current;
    return () => {
      cursorInCodeField(own, false);
      const lost = held.current?.codes.join(', ');
      if (lost) showWarningMessage(`Chưa xử lý mã: ${lost}`);
    };
  }, []);

  return {
    shown,
    isWaiting: !!codes?.length,
    selection: isOn && isSelecting && !ahead ? { start: 0, end: shown.length } : undefined,

    /** The screen hears of the end now. */
    end() {
      isEnding.current = false;
      select();
    },

    holds: () => held.current !== undefined,

    follow(isHere: boolean) {
      cursor.current.isHere = isHere;
      if (isOn) cursorInCodeField(cursor.current, isHere);
      if (!isHere && !held.current) text.current = undefined;
    },

    type(typed: string) {
      if (!isOn) return change?.(typed);
      text.current = newPartOf(typed);
      setSelecting(false);
      if (hasToWait || held.current || isEnding.current) hold({ codes: held.current?.codes ?? [], rest: text.current });
      else change?.(text.current);
    },

    /** Answers whether the code has to wait. */
    keep() {
      if (!isOn) return false;
      const code = text.current?.trim();
      before.current = { code: text.current ?? '', at: Date.now(), prefix: '' };
      text.current = undefined;
      if (!hasToWait && !held.current) {
        isEnding.current = true;
        return false;
      }
      const waiting = held.current?.codes ?? [];
      if (code) hold({ codes: waiting.includes(code) ? waiting : [...waiting, code], rest: '' });
      return true;
    },
  };
}
