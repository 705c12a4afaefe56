import { NoAnswer } from '@/utils/refusal';

/**
 * For the `catch` of what neither changes a loaded record, as `useChange` does, nor makes one, as `useMake`: it is no
 * failure if the service turns out to have it.
 */
export const unlessStored = (isStored: () => Promise<boolean>) => async (error: unknown) => {
  if (!(error instanceof NoAnswer && (await isStored().catch(() => false)))) throw error;
};
