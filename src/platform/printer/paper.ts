/*
 * Collects printed bytes in memory and redraws the components that show them. Each change makes a
 * new array, because React compares snapshots by identity and would miss bytes pushed into the old
 * one.
 */
import { useSyncExternalStore } from 'react';

let printed: readonly number[] = [];
const listeners = new Set<() => void>();

function change(bytes: readonly number[]) {
  printed = bytes;
  listeners.forEach((listener) => listener());
}

export const printOnPaper = (bytes: readonly number[]) => change([...printed, ...bytes]);
export const tearOffPaper = () => change([]);

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Every byte that the browser's printer has printed. */
export const usePrintedPaper = () => useSyncExternalStore(subscribe, () => printed);
