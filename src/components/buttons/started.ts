import { createContext } from 'react';

type Listener = (ended: Promise<unknown>) => void;

let listener: Listener | undefined;

/** Does what a press does, and tells of each action that this starts. */
export function hearStarts(hear: Listener, press: () => void) {
  const outer = listener;
  listener = hear;
  try {
    press();
  } finally {
    listener = outer;
  }
}

/** Told by every action in the moment of its start. */
export const tellStart: Listener = (ended) => listener?.(ended);

/** How presses are carried out. A sheet takes no more of them while an action runs that began in it. */
export const PressContext = createContext((press: () => void) => press());
