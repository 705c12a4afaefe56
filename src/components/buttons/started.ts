import { createContext } from 'react';

// A sheet takes no press while something runs that began in it. So it carries out the presses of its buttons, and hears
// during each of them of every `useAction` that starts.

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

/** How the buttons beneath carry out their presses: at once, unless what surrounds them has a say. */
export const PressContext = createContext((press: () => void) => press());
