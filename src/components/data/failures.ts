import { useEffect } from 'react';

import { showErrorMessage } from '@/utils/messages';

/** Failures that are not heard: none, all, or those that it names. */
export type Silent = boolean | ((error: Error) => boolean);

const inPlace = new WeakSet<Error>();

/** A list tells its failure where its rows stand. A message would read like the failure of what was just done. */
export const tellInPlace = (error: Error) => void inPlace.add(error);

export const isToldInPlace = (error: Error) => inPlace.has(error);

/** Tells in a message what has gone wrong with a load, if it has anything to say. */
export function useFailure(error: Error | null, silent: Silent) {
  const heard = error && !(typeof silent === 'function' ? silent(error) : silent) ? error : undefined;
  useEffect(() => {
    if (heard && !isToldInPlace(heard)) showErrorMessage(heard.message);
  }, [heard]);
}
