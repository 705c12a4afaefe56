import { createContext, useContext, useEffect, useRef, type ReactNode, type RefObject } from 'react';
import type { View } from 'react-native';

import { PressContext } from '@/components/buttons/started';

type Place = RefObject<View | null>;

/** Knows the fields of a form that are marked as missing or wrong. */
export type Marks = {
  /** Answers how to take the mark away. `isNew` is one that came while its field was on the screen. */
  add: (place: Place, isNew: boolean) => () => void;
  /** Brings the first one into sight, also one that was there before. */
  showAll: () => void;
};

export const MarksContext = createContext<Marks | undefined>(undefined);

/** Answers the ref of a field's outermost view, which is brought into sight when it is marked. */
export function useMark(isMarked = false) {
  const place = useRef<View>(null);
  const marks = useContext(MarksContext);
  const wasThere = useRef(false);

  useEffect(() => {
    const isNew = wasThere.current;
    wasThere.current = true;
    return isMarked ? marks?.add(place, isNew) : undefined;
  }, [marks, isMarked]);

  return place;
}

/** Around the buttons that send a form: each press may be a try, which shows what is still marked. */
export function SendsForm({ children }: { children: ReactNode }) {
  const carryOut = useContext(PressContext);
  const marks = useContext(MarksContext);

  function press(action: () => void) {
    carryOut(action);
    marks?.showAll();
  }

  return <PressContext value={press}>{children}</PressContext>;
}
