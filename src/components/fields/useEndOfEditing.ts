import { useEffect, useEffectEvent, useRef, useState } from 'react';

/**
 * Leaving a field ends its editing, once: some platforms report Return, some the loss of the cursor, most of them both.
 * A scanner's last letter and its Return arrive together, so the end is told after the whole text has been drawn.
 */
export function useEndOfEditing(onEndEditing?: () => void) {
  const isEditing = useRef(false);
  const [ends, setEnds] = useState(0);
  const tell = useEffectEvent(() => onEndEditing?.());

  useEffect(() => {
    if (ends > 0) tell();
  }, [ends]);

  return {
    begin() {
      isEditing.current = true;
    },
    end() {
      if (isEditing.current) setEnds((count) => count + 1);
      isEditing.current = false;
    },
  };
}
