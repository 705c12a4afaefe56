import { NoAnswer } from '@/utils/refusal';

/**
 * For the `catch` of a request whose outcome neither `useChange` nor `useMake` can tell: it is no failure if the service
 * turns out to have it.
 */
export const unlessStored = (isStored: () => Promise<boolean>) => async (error: unknown) => {
  if (!(error instanceof NoAnswer && (await isStored().catch(() => false)))) throw error;
};
