import { NavigationContext } from '@react-navigation/native';
import { useContext, useLayoutEffect, useRef, useState } from 'react';

import { isTooEarly, tellEnd } from '@/components/buttons/meant';
import { tellStart } from '@/components/buttons/started';
import { useIsInFront } from '@/components/overlay/Overlay';
import { navigationGoBack } from '@/navigation/ref';
import { commonFailure, failureText, showFailure } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { useFormReturn } from './useKeptForm';
import { tellLateChange, tellRefusal } from './useVisits';

export type Follow = {
  /** Goes back, or does what is given, if the screen is still in front then. Nothing can be pressed again before. */
  leave: (go?: () => void, delay?: number) => void;
};

type Run<Args extends unknown[]> = (follow: Follow, ...args: Args) => Promise<void>;

/**
 * Something that a press sends, decides or removes. It runs once at a time, however often it is pressed, and shows its
 * own failure; the screen keeps what was entered. When it ends after its screen has been left, what is in front by then
 * loads anew.
 */
export const useAction = <Args extends unknown[]>(run: Run<Args>) => usePress(run, isTooEarly);

/** The same for what a press only asks, in order to show, choose or open something: nothing ever holds it up. */
export const useAsk = <Args extends unknown[]>(run: Run<Args>) => usePress(run, () => false);

function usePress<Args extends unknown[]>(run: Run<Args>, isHeld: () => boolean) {
  const navigation = useContext(NavigationContext);
  const isInFront = useIsInFront();
  const front = useRef(isInFront);
  useLayoutEffect(() => {
    front.current = isInFront;
    return () => void (front.current = false); // a screen that has gone is not drawn again
  }, [isInFront]);
  const isBusy = useRef(false); // at once, unlike the state
  const [isRunning, setIsRunning] = useState(false);
  const isBehind = () => !!navigation && !navigation.isFocused();
  const hasLeft = useRef(false);
  const returnForm = useFormReturn();

  async function start(...args: Args) {
    // Its button can still be seen and pressed until the next screen is drawn.
    if (isBusy.current || (hasLeft.current && isBehind()) || isHeld()) return;
    const ended = act(...args);
    tellStart(ended);
    await ended;
  }

  async function act(...args: Args) {
    isBusy.current = true;
    setIsRunning(true);
    let leaves = false;

    const free = () => {
      hasLeft.current = isBehind();
      isBusy.current = false;
      setIsRunning(false);
    };
    const leave: Follow['leave'] = (go = navigationGoBack, delay = 0) => {
      leaves = true;
      setTimeout(() => {
        if (front.current) go();
        free();
      }, delay);
    };

    try {
      await run({ leave }, ...args);
      tellEnd();
    } catch (error) {
      returnForm();
      showFailure(error);
      if (failureText(error) !== commonFailure) tellEnd(); // the next press may agree to what is said now
      if (error instanceof Refusal) tellRefusal();
    }
    // An action may open another screen by itself, and one in a sheet may close that.
    if (!front.current && isBehind()) tellLateChange();
    if (!leaves) free();
  }

  return [start, isRunning] as const;
}
