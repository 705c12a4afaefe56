import { useSyncExternalStore } from 'react';

type EverythingElse = typeof import('./everythingElse');

let arrived: EverythingElse | undefined;
const listeners = new Set<() => void>();

/** What the first screen does without: `const { logInCourier } = await later()`. On a phone it comes at once. */
export async function later() {
  if (!arrived) {
    arrived = await import('./everythingElse');
    listeners.forEach((listener) => listener());
  }
  return arrived;
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** `later()` for a component: undefined until the second file has come. */
export const useLater = () => useSyncExternalStore(subscribe, () => arrived);
