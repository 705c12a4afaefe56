import { useState } from 'react';

import { fetchListIssue, postReportGetQOX } from '@/api/courier/expressIncidents';
import { useSendOnce } from '@/components/data/lostAnswer';
import { heldFor, submitWithUploads } from '@/components/uploads/submitRecord';
import { outbox, type Entry } from '@/platform/outbox';
import type { Problem } from './problems';

const name = 'expressProblem';

/** How often the courier has reported this reason on the bill. */
async function countOf({ body, reason }: Problem) {
  const { data = [] } = await fetchListIssue(body.Bill);
  return data.filter((issue) => issue.reason === reason.name && issue.report_emp === body.C_BPartner_ID).length;
}

/** The money of a report, or the record of its reason. */
const subjectOf = ({ operation, fields }: Pick<Entry, 'operation' | 'fields'>) =>
  (fields.data as { status?: string })?.status ?? operation;

/** Sends reports. One whose answer is lost is looked for among the issues of its bill. */
export function useSendProblem() {
  const sendOnce = useSendOnce();
  const [openedAt] = useState(Date.now);

  return async function sendProblem(problem: Problem) {
    const { body, uploads } = problem;
    // Nothing waits for it. Should it count the new report too, or fail, that report merely stays in doubt.
    const before = countOf(problem).catch(() => Infinity);
    const isStored = async () => (await countOf(problem)) > (await before);
    await submitWithUploads(name, () => sendOnce(() => postReportGetQOX(body), isStored, body), uploads);

    // An amount that was corrected after a try without an answer is not handed in beside the right one.
    const corrected = heldFor({ name }).filter(
      (held) =>
        !held.photo &&
        held.since >= openedAt &&
        held.codes.includes(body.Bill) &&
        uploads.map(subjectOf).includes(subjectOf(held)),
    );
    await Promise.all(corrected.map(({ id }) => outbox.remove(id)));
  };
}
