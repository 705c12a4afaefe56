import { NoAnswer } from '@/utils/refusal';

// For the `catch` of an update: it may be stored although its answer was lost, and does no harm when it is repeated.
// What makes a record goes through `records`.

/** The record is loaded anew before the failure is told. */
export const reloadIfLost = (reload: () => unknown) => async (error: unknown) => {
  if (error instanceof NoAnswer) await reload();
  throw error;
};

/** For an update that something must follow: it is no failure if the service turns out to have it. */
export const unlessStored = (isStored: () => Promise<boolean>) => async (error: unknown) => {
  if (!(error instanceof NoAnswer && (await isStored().catch(() => false)))) throw error;
};
