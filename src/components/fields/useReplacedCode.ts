import { useEffect, useRef, useState } from 'react';

/** How long after Return a phone takes to select the last code. What is typed sooner lands behind that code. */
const untilSelected = 500;

const isBehind = (code: string, text: string) => code !== '' && text.length > code.length && text.startsWith(code);

/**
 * What is typed after a Return takes the place of the last code: that is selected, or cut off here where a scanner was
 * faster.
 */
export function useReplacedCode(isOn: boolean, value: string) {
  const [isSelecting, setSelecting] = useState(false);
  const text = useRef<string>(undefined); // since the last Return, if there has been any
  const last = useRef({ code: '', at: 0, isSelected: true });
  const cutOff = useRef('');
  const hasCursor = useRef(false);

  // Said once: afterwards the user may put the cursor anywhere.
  useEffect(() => {
    if (!isSelecting) return;
    last.current = { ...last.current, at: Date.now(), isSelected: true };
    setSelecting(false);
  }, [isSelecting]);

  // The record's own code may take the place of the one that was typed.
  useEffect(() => {
    if (isOn && hasCursor.current && text.current === undefined) setSelecting(true);
    last.current.at = Date.now();
  }, [isOn, value]);

  return {
    isSelecting,

    /** Selects the last code, unless something has been typed since. */
    select() {
      if (isOn && text.current === undefined) setSelecting(true);
    },

    /** Answers what is new in the field, which showed `before`. */
    type(typed: string, before: string) {
      if (text.current === undefined) {
        // A busy phone may draw the selection later than `untilSelected`.
        const isEarly = !last.current.isSelected || Date.now() - last.current.at < untilSelected;
        cutOff.current = (isEarly && [before, last.current.code].find((code) => isBehind(code, typed))) || '';
      }
      if (!isBehind(cutOff.current, typed)) cutOff.current = '';
      text.current = typed.slice(cutOff.current.length);
      setSelecting(false);
      return text.current;
    },

    /** Return has been pressed. Answers the new code, if there is one. */
    end() {
      const code = text.current ?? '';
      last.current = { code, at: Date.now(), isSelected: false };
      cutOff.current = '';
      text.current = undefined;
      return code.trim();
    },

    follow(isHere: boolean) {
      hasCursor.current = isHere;
    },

    forget() {
      text.current = undefined;
    },
  };
}
