import { fetchListIssueQOV, postReportGet } from '@/api/courier/incidents';
import { recordKind } from '@/components/data/records/kinds';
import { logisticsReports } from '@/features/incidents/report';
import { reportedOn, reportMarks } from '@/features/incidents/reported';

/** An incident on a bill. The list names its case, and not the record to which the photo goes. */
export const newIncident = recordKind(
  {
    name: 'incident',
    subApp: 'QOV',
    make: postReportGet,
    about: ({ Bill }) => Bill,
    idIn: ({ recordID }) => recordID,
  },
  async ({ Bill = '', DoStatus }) => {
    const { data } = await fetchListIssueQOV({ do_code: Bill, report_type: [DoStatus] });
    return reportedOn(Bill, data, ({ description }) => description);
  },
  reportMarks(async ({ DoStatus }) => (await logisticsReports.loadCases(DoStatus)).data),
);
