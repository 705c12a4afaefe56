import { useState } from 'react';

import { useMake } from '@/components/data/records/make';
import { dropUploads } from '@/components/data/records/uploads';
import { outbox, type Entry } from '@/platform/outbox';
import type { Problem } from './problems';
import { newProblem } from './records';

/** The money of a report, or the record of its reason. */
const subjectOf = ({ operation, fields }: Pick<Entry, 'operation' | 'fields'>) =>
  (fields.data as { status?: string })?.status ?? operation;

/** Sends reports, and lets the record of the reason, the money and the photo follow. */
export function useSendProblem() {
  const make = useMake(newProblem);
  const [openedAt] = useState(Date.now);

  return async function sendProblem({ body, uploads }: Problem) {
    await make([body], { uploads });

    // An amount that was corrected after a try without an answer is not handed in beside the right one.
    const corrected = outbox
      .held()
      .filter(
        (held) =>
          !held.photo &&
          held.since >= openedAt &&
          held.codes.includes(body.Bill) &&
          uploads.map(subjectOf).includes(subjectOf(held)),
      );
    await dropUploads(corrected);
  };
}
