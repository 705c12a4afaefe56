import { useEffect, useEffectEvent, useRef, useState } from 'react';

/**
 * Leaving a field ends its editing, once: some platforms report Return, some the loss of the cursor, most of them both.
 * A scanner's last letter and its Return arrive together, so the end is told after the whole text has been drawn,
 * in a sheet, too, which is drawn after its screen.
 */
export function useEndOfEditing(onEndEditing?: () => void, onSubmit?: () => void) {
  const isEditing = useRef(false);
  const [end, setEnd] = useState<{ isReturn: boolean }>();
  const [drawn, setDrawn] = useState(end);
  const tell = useEffectEvent(() => {
    if (drawn?.isReturn) onSubmit?.();
    onEndEditing?.();
  });

  useEffect(() => setDrawn(end), [end]);
  useEffect(() => {
    if (drawn) tell();
  }, [drawn]);

  return {
    begin() {
      isEditing.current = true;
    },
    /** Something else stands there by now. */
    forget() {
      isEditing.current = false;
    },
    leave() {
      if (isEditing.current) setEnd({ isReturn: false });
      isEditing.current = false;
    },
    /** Asks once more for what has not been found. */
    enter() {
      isEditing.current = false;
      setEnd({ isReturn: true });
    },
  };
}
