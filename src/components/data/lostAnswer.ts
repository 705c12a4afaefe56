import { useState } from 'react';

import { NoAnswer, Refusal } from '@/utils/refusal';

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

type Find<Found> = () => Promise<Found | false | undefined>;

/**
 * The same for a phone that was still offline when it looked: from then on, each press looks before it sends. Answers
 * the reply, or in its place what has been found.
 *
 * A screen that sends record after record names each: the doubt is then about that one alone, and ends with it. It is
 * looked for as its first try would have, which knows how things stood before.
 */
export function useSendOnce() {
  const [doubts] = useState(() => new Map<string, Find<unknown>>());

  return async <Reply, Found>(send: () => Promise<Reply>, find: Find<Found>, record?: unknown) => {
    const key = JSON.stringify(record) ?? '';
    const look = (key && (doubts.get(key) as Find<Found> | undefined)) || find;
    const unlessRefused = (error: unknown) => (error instanceof Refusal ? undefined : Promise.reject(error));

    const outcome =
      (doubts.has(key) && (await look().catch(unlessRefused))) ||
      (await send().catch(async (error: unknown) => {
        if (!(error instanceof NoAnswer)) throw error;
        doubts.set(key, look);
        return (await look().catch(() => undefined)) || Promise.reject(error);
      }));
    if (key) doubts.delete(key);
    return outcome as Reply | Exclude<Found, false | undefined>;
  };
}
