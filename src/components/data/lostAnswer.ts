import { useState } from 'react';

import { NoAnswer, noneIfRefused } from '@/utils/refusal';

// A change whose answer is lost may be stored all the same. Three ways to deal with that, the lightest first.

/** For the `catch` of a change that may be repeated: its record is loaded anew before the failure is told. */
export const reloadIfLost = (reload: () => unknown) => async (error: unknown) => {
  if (error instanceof NoAnswer) await reload();
  throw error;
};

/** Asks the service for the work of a request. `recognise.ts` helps to tell it from its like. */
type Find<Found> = () => Promise<Found | false | undefined>;

async function findOrFail<Found>(find: Find<Found>, error: unknown) {
  const found = error instanceof NoAnswer && (await find().catch(() => undefined));
  if (!found) throw error;
  return found;
}

/** For the `catch` of a request that something must follow: a lost answer is no failure if its work can be found. */
export const unlessStored = (isStored: Find<boolean>) => async (error: unknown) => {
  await findOrFail(isStored, error);
};

/**
 * For a request that must not arrive twice. It is looked for when its answer is lost and, as the phone may still have
 * been offline then, before each further try. Answers the reply, or in its place what has been found.
 *
 * Without `record` the doubt lasts as long as the screen, and each try brings its own `find`. A screen that sends record
 * after record names each: the doubt is then about that one alone and ends with it, and the `find` of the try that was
 * lost is kept, since it knows how things stood before.
 */
export function useSendOnce() {
  const [doubts] = useState(() => new Map<string, Find<unknown>>());

  return async <Reply, Found>(send: () => Promise<Reply>, find: Find<Found>, record?: unknown) => {
    const name = JSON.stringify(record) ?? '';
    const look = (name && (doubts.get(name) as Find<Found> | undefined)) || find;

    async function sendOrFind() {
      try {
        return await send();
      } catch (error) {
        if (error instanceof NoAnswer) doubts.set(name, look);
        return findOrFail(look, error);
      }
    }

    // While this look gets no answer either, nothing is sent.
    const earlier = doubts.has(name) && (await look().catch(noneIfRefused));
    const outcome = earlier || (await sendOrFind());
    if (name) doubts.delete(name);
    return outcome as Reply | Exclude<Found, false | undefined>;
  };
}
