import { useMake } from '@/components/data/records/make';
import { endDrafts } from '@/platform/outbox/drafts';
import type { Problem } from './problems';
import { newProblem } from './records';

/** Sends reports, and lets the record of the reason, the money and the photo follow. */
export function useSendProblem() {
  const make = useMake(newProblem);
  return async ({ body, uploads }: Problem) => {
    await make([body], { uploads });
    endDrafts(body.Bill); // it is put off
  };
}
