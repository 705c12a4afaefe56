import { useContext, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { CodesWaitContext } from '@/components/overlay/OverlayHost';
import { useIsInFront } from '@/components/overlay/Overlay';
import { cursorInCodeField, type CodeField } from '@/platform/focus';
import { playSound } from '@/platform/sound';
import { showWarningMessage } from '@/utils/messages';
import { useReplacedCode } from './useReplacedCode';

type Field = {
  value: string;
  change?: (text: string) => void;
  /** Return has been pressed after a text, which is drawn by now. */
  enter: () => void;
  /** The field is left, whether or not the cursor stays. */
  leave: () => void;
};

/** What has been typed while the field had to wait: whole codes, and what stands in the field since the last of them. */
type Ahead = { codes: string[]; rest: string };

/** Fields with codes that wait. */
const waitingFields = new Set<object>();

/** For a list that is closed by a question: what was scanned while that stood has to go in first, and its user hears so. */
export function codesComeFirst() {
  if (waitingFields.size === 0) return false;
  showWarningMessage('Vừa quét thêm mã. Hãy kiểm tra rồi hoàn thành lại.');
  return true;
}

/** The loading layer that a code brings shows some drawings later. */
const betweenCodes = 50;

/**
 * For a field that a hardware scanner types into. It goes on while a code is checked, so what it types then is kept, and
 * taken afterwards as if it were typed only then: code by code, each of them whole.
 */
export function useCodesInTurn(isOn: boolean, { value, change, enter, leave }: Field) {
  const hasToWait = useContext(CodesWaitContext);
  const isInFront = useIsInFront();
  const replaced = useReplacedCode(isOn, value);
  const field = useRef<CodeField>({ leave, hear: () => {} });
  const [ahead, setAhead] = useState<Ahead>();
  const held = useRef<Ahead>(undefined); // at once, unlike the state: a scanner is faster than the drawing
  const [isTyped, setTyped] = useState(false);
  /** The end of a code is on its way to the screen, which must not see the next one yet. */
  const isEnding = useRef(false);

  const shown = ahead ? ahead.rest : value;
  const codes = ahead?.codes;

  function hold(next?: Ahead) {
    held.current = next;
    if (next?.codes.length) waitingFields.add(field);
    else waitingFields.delete(field);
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
    const own = field.current;
    return () => {
      cursorInCodeField(own, false);
      waitingFields.delete(field);
      const lost = held.current?.codes.join(', ');
      if (!lost) return;
      showWarningMessage(`Chưa xử lý mã: ${lost}`);
      void playSound('error');
    };
  }, []);

  function type(typed: string) {
    if (!isOn) return change?.(typed);
    const rest = replaced.type(typed, shown);
    if (hasToWait || held.current || isEnding.current) hold({ codes: held.current?.codes ?? [], rest });
    else change?.(rest);
  }

  /** Answers whether the code has to wait. */
  function keep() {
    if (!isOn) return false;
    const code = replaced.end();
    if (!hasToWait && !held.current) {
      isEnding.current = true;
      return false;
    }
    const waiting = held.current?.codes ?? [];
    if (code) hold({ codes: waiting.includes(code) ? waiting : [...waiting, code], rest: '' });
    return true;
  }

  useLayoutEffect(() => {
    field.current.leave = leave;
    field.current.hear = (key) => (key === 'Enter' ? void keep() : type((held.current?.rest ?? '') + key));
  });

  return {
    shown,
    isWaiting: !!codes?.length,
    selection: isOn && replaced.isSelecting && !ahead ? { start: 0, end: shown.length } : undefined,

    /** The screen hears of the end now. */
    end() {
      isEnding.current = false;
      replaced.select();
    },

    /** Answers whether the editing ends with that: codes that wait are still to come. */
    leave() {
      if (held.current) return false;
      replaced.forget();
      return true;
    },

    follow(isHere: boolean) {
      replaced.follow(isHere);
      if (isOn) cursorInCodeField(field.current, isHere);
    },

    type,
    keep,
  };
}
