import { fetchListIssue, getDelayListQOX, postReportGetQOX } from '@/api/courier/expressIncidents';
import { recordKind } from '@/components/data/records/kinds';
import { momentOf } from '@/utils/dateTexts';

/** The codes of the lists run the other way from those of the reports. A bill that still collects has its own. */
async function reasonsFor(reported: '01' | '02') {
  const Type = reported === '01' ? '02' : '01';
  const lists = await Promise.all([getDelayListQOX({ Type }), getDelayListQOX({ Type, iscontinuecod: 'Y' })]);
  return lists.flatMap(({ data }) => data ?? []);
}

/** A problem with an express bill. The list names its reason. */
export const newProblem = recordKind(
  { name: 'expressProblem', subApp: 'QOX', make: postReportGetQOX, about: ({ Bill }) => Bill },
  async ({ Bill, DoStatus, DelayCase_ID }) => {
    const { data = [] } = await fetchListIssue(Bill);
    const reasons = data.length > 0 ? await reasonsFor(DoStatus) : [];
    const sent = reasons.find(({ id }) => id === DelayCase_ID)?.name;
    return data.map((issue) => ({ ...issue, DelayCase_ID: issue.reason === sent ? DelayCase_ID : undefined }));
  },
  {
    newBy: 'list',
    keyOf: ({ created_at, report_emp, reason }) => [created_at, report_emp, reason].join(),
    shown: ({ DelayCase_ID, report_emp, date_appointment }) => ({
      DelayCase_ID,
      C_BPartner_ID: report_emp,
      Appointment_Date: date_appointment ? momentOf(date_appointment).format() : undefined,
    }),
    tell: ({ reason }) => reason ?? '',
  },
);
