import { NoAnswer } from '@/utils/refusal';

/** For the `catch` of a request that must not arrive twice: a lost answer is no failure if its work can be found. */
export const unlessStored = (isStored: () => Promise<boolean>) => async (error: unknown) => {
  if (!(error instanceof NoAnswer && (await isStored().catch(() => false)))) throw error;
};
