import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';

import { CodesWaitContext } from '@/components/overlay/OverlayHost';
import { useIsInFront } from '@/components/overlay/Overlay';
import { cursorInCodeField } from '@/platform/focus';
import { showWarningMessage } from '@/utils/messages';
import { useReplacedCode } from './useReplacedCode';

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

/**
 * For a field that a hardware scanner types into. It goes on while a code is checked, so what it types then is kept, and
 * taken afterwards as if it were typed only then: code by code, each of them whole.
 */
export function useCodesInTurn(isOn: boolean, { value, change, enter }: Field) {
  const hasToWait = useContext(CodesWaitContext);
  const isInFront = useIsInFront();
  const replaced = useReplacedCode(isOn, value);
  const cursor = useRef({});
  const [ahead, setAhead] = useState<Ahead>();
  const held = useRef<Ahead>(undefined); // at once, unlike the state: a scanner is faster than the drawing
  const [isTyped, setTyped] = useState(false);
  /** The end of a code is on its way to the screen, which must not see the next one yet. */
  const isEnding = useRef(false);

  const shown = ahead ? ahead.rest : value;
  const codes = ahead?.codes;

  function hold(next?: Ahead) {
    held.current = next;
    setAhead(next);
  }

  // Each code that waits is first typed, as it were, and then entered, once it has been drawn.
  const goOn = useEffectEvent(() => {
    const { codes: waiting, rest } = held.current!;
    if (waiting.length > 0) {
      change?.(waiting[0]!);
      setTyped(true);
    } else {
      if (rest) change?.(rest);
      else replaced.select();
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
    selection: isOn && replaced.isSelecting && !ahead ? { start: 0, end: shown.length } : undefined,

    /** The screen hears of the end now. */
    end() {
      isEnding.current = false;
      replaced.select();
    },

    holds: () => held.current !== undefined,

    follow(isHere: boolean) {
      replaced.follow(isHere);
      if (isOn) cursorInCodeField(cursor.current, isHere);
      if (!isHere && !held.current) replaced.forget();
    },

    type(typed: string) {
      if (!isOn) return change?.(typed);
      const rest = replaced.type(typed, shown);
      if (hasToWait || held.current || isEnding.current) hold({ codes: held.current?.codes ?? [], rest });
      else change?.(rest);
    },

    /** Answers whether the code has to wait. */
    keep() {
      if (!isOn) return false;
      const code = replaced.end();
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
