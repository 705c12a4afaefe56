import { useRef } from 'react';

import { NoAnswer } from '@/utils/refusal';

/**
 * For the `catch` of a change. One whose answer is lost may be stored all the same, so its record is loaded before the
 * failure is told and anything is tried again.
 */
export const reloadIfLost = (reload: () => unknown) => async (error: unknown) => {
  if (error instanceof NoAnswer) await reload();
  throw error;
};

/** For the `catch` of a request that must not arrive twice: a lost answer is no failure if its work can be found. */
export const unlessStored = (isStored: () => Promise<boolean>) => async (error: unknown) => {
  if (!(error instanceof NoAnswer && (await isStored().catch(() => false)))) throw error;
};

/** The same for a phone that was still offline when it looked: from then on, each press looks before it sends. */
export function useSendOnce() {
  const isInDoubt = useRef(false);

  return async (send: () => Promise<unknown>, isStored: () => Promise<boolean>) => {
    if (isInDoubt.current && (await isStored())) return;
    await send().catch((error: unknown) => {
      if (error instanceof NoAnswer) isInDoubt.current = true;
      return unlessStored(isStored)(error);
    });
  };
}
