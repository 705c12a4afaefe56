import { fetchListIssue, getDelayListQOX, postReportGetQOX } from '@/api/courier/expressIncidents';
import { recordKind } from '@/components/data/records/kinds';
import { reportedOn, reportMarks } from '@/features/incidents/reported';

/** The codes of the lists run the other way from those of the reports. A bill that still collects has its own. */
async function reasonsFor(reported: '01' | '02') {
  const Type = reported === '01' ? '02' : '01';
  const lists = await Promise.all([getDelayListQOX({ Type }), getDelayListQOX({ Type, iscontinuecod: 'Y' })]);
  return lists.flatMap(({ data }) => data ?? []);
}

/** A problem with an express bill. The list names its reason. */
export const newProblem = recordKind(
  { name: 'expressProblem', subApp: 'QOX', make: postReportGetQOX, about: ({ Bill }) => Bill },
  async ({ Bill }) => reportedOn(Bill, (await fetchListIssue(Bill)).data, ({ reason }) => reason),
  reportMarks(({ DoStatus }) => reasonsFor(DoStatus)),
);
