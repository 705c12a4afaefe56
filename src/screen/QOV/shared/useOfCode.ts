import { useState } from 'react';

type Kept<Value> = { code: string; value: Value };

/**
 * What belongs to one code, such as a bill's photos. For another code it begins anew; the old one may still return.
 * With `mayComeFirst`, what was there before any code goes with the first one.
 */
export function useOfCode<Value extends object>(code: string, empty: Value, mayComeFirst = false) {
  const [kept, setKept] = useState<Kept<Value>>({ code, value: empty });
  const isOwn = (latest: Kept<Value>) => latest.code === code || (mayComeFirst && latest.code === '');

  return {
    ...(isOwn(kept) ? kept.value : empty),

    /** What is kept for another code. */
    other: isOwn(kept) ? undefined : kept,

    change: (changes: Partial<Value> | ((value: Value) => Partial<Value>)) =>
      setKept((latest) => {
        const value = isOwn(latest) ? latest.value : empty;
        return { code, value: { ...value, ...(typeof changes === 'function' ? changes(value) : changes) } };
      }),
  };
}

/** Says why photos that were taken are not there. */
export const photosAreOf = (bill: string) => `Ảnh đã chụp là của vận đơn ${bill}`;
