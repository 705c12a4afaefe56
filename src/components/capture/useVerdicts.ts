import { useRef } from 'react';

import { failureText, showErrorMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';

/**
 * For a list that is built code by code. `take` looks a code up, and throws why it is not taken. Lookups may overlap. A
 * code that got no answer has no verdict: it is looked up again before the list counts as complete.
 */
export function useVerdicts(take: (code: string, isRead: boolean) => Promise<unknown>) {
  const open = useRef(new Map<string, boolean>());
  const running = useRef(new Map<string, Promise<boolean>>());

  async function judge(code: string, isRead: boolean) {
    try {
      await take(code, isRead);
      open.current.delete(code);
      return true;
    } catch (error) {
      if (error instanceof Refusal) open.current.delete(code);
      const why = failureText(error);
      showErrorMessage(why && `${why} (${code})`); // others may be in hand by now
      return false;
    }
  }

  /** Answers whether the code has been taken. One that is being looked up is not asked for twice. */
  function look(code: string, isRead: boolean) {
    const verdict = running.current.get(code) ?? judge(code, isRead).finally(() => running.current.delete(code));
    open.current.set(code, isRead);
    running.current.set(code, verdict);
    return verdict;
  }

  async function settled() {
    let areTaken;
    do {
      open.current.forEach((isRead, code) => void look(code, isRead));
      areTaken = (await Promise.all(running.current.values())).every(Boolean);
    } while (areTaken && running.current.size > 0);
    return areTaken;
  }

  return {
    look,
    /** The user has taken the code back. */
    drop: (code: string) => void open.current.delete(code),
    isOpen: (code: string) => open.current.has(code),
    /** A code without a verdict. */
    unsettled: () => [...open.current.keys()][0],

    /** Answers whether all codes have a verdict, and none has been refused meanwhile: its message comes alone. */
    settled,
  };
}
