import type { DraftName } from '@/platform/outbox/drafts';
import { useKeptForm } from './useKeptForm';

/**
 * What belongs to one code, such as a bill's photos. Another code begins anew; whoever returns to the first one finds
 * it again. What was there before any code goes with the next one, and adds to its lists; once that `isFound`, with no
 * later one. With a `name` it outlasts the end of the app.
 */
export function useOfCode<Value extends object>(code: string, empty: Value, isFound = false, name?: DraftName) {
  const [kept, changeKept] = useKeptForm<Record<string, Partial<Value> | undefined>>(name, {});
  const changesIn = (all: typeof kept) => (code ? joined(all[code], all['']) : { ...all[''] });

  const change = (changes: Partial<Value> | ((value: Value) => Partial<Value>)) =>
    changeKept((all) => {
      const own = changesIn(all);
      return {
        '': undefined,
        [code]: { ...own, ...(typeof changes === 'function' ? changes({ ...empty, ...own }) : changes) },
      };
    });

  if (isFound && code && kept['']) change({});
  const value = { ...empty, ...changesIn(kept) };

  return {
    ...value,
    /** For a form whose fields all belong to the code: `useForm(empty, rules, own.state)`. */
    state: [value, change, code] as const,

    /** Another code with something like this. */
    otherWith: (isThere: (value: Partial<Value>) => unknown) =>
      Object.keys(kept).find((other) => other !== code && other !== '' && isThere(kept[other] ?? {})),

    change,
    /** Begins anew for this code. */
    clear: () => changeKept({ '': undefined, [code]: undefined }),
  };
}

function joined<Value extends Record<string, unknown>>(own?: Value, loose?: Value) {
  const all: Record<string, unknown> = { ...own };
  for (const [name, added] of Object.entries(loose ?? {})) {
    const old = all[name];
    all[name] = Array.isArray(old) && Array.isArray(added) ? [...old, ...added] : (added ?? old);
  }
  return all as Value;
}

/** Says why photos that were taken are not there. */
export const photosAreOf = (bill: string) => `Ảnh đã chụp là của vận đơn ${bill}`;
