import { useMake } from '@/components/data/records/make';
import type { Problem } from './problems';
import { newProblem } from './records';

/** Sends reports, and lets the record of the reason, the money and the photo follow. */
export function useSendProblem() {
  const make = useMake(newProblem);
  return ({ body, uploads }: Problem) => make([body], { uploads });
}
