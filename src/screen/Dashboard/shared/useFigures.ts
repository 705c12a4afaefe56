import { useState } from 'react';

import { useDay } from '@/components/data/useDay';
import type { Load } from '@/components/data/queries';
import { useLoad } from '@/components/data/useLoad';
import { isDeclined } from '@/utils/refusal';

/** What a dashboard shows until something else is chosen. Who may not see figures is not told that there are none. */
export const useFigures = <Args extends unknown[], Reply>(load: Load<Args, Reply>, args: Args) =>
  useLoad(load, args, { asksOnReturn: 'toApp', isAnswer: isDeclined });

/** A question that is counted from now. It stays for the day; on the next one it is made anew, out of the last one. */
export function useDaily<Question>(make: (last?: Question) => Question) {
  const day = useDay();
  const [kept, setKept] = useState(() => ({ day, question: make() }));
  if (kept.day !== day) setKept({ day, question: make(kept.question) });
  return [kept.question, (question: Question) => setKept({ day, question })] as const;
}
