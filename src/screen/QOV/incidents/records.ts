import { fetchListIssueQOV, postReportGet } from '@/api/courier/incidents';
import { recordKind } from '@/components/data/records/kinds';
import { logisticsReports } from '@/features/incidents/report';
import { momentOf } from '@/utils/dateTexts';

/** An incident on a bill. The list names its case, and not the record to which the photo goes. */
export const newIncident = recordKind(
  {
    name: 'incident',
    subApp: 'QOV',
    make: postReportGet,
    about: ({ Bill }) => Bill,
    idIn: ({ recordID }) => recordID,
  },
  async ({ Bill = '', DoStatus, DelayCase_ID }) => {
    const { data = [] } = await fetchListIssueQOV({ do_code: Bill, report_type: [DoStatus] });
    const cases = data.length > 0 ? (await logisticsReports.loadCases(DoStatus)).data : [];
    const sent = cases?.find(({ id }) => id === DelayCase_ID)?.name;
    return data.map((issue) => ({ ...issue, DelayCase_ID: issue.description === sent ? DelayCase_ID : undefined }));
  },
  {
    newBy: 'list',
    keyOf: ({ created_at, report_emp, description }) => [created_at, report_emp, description].join(),
    lacksId: true,
    shown: ({ DelayCase_ID, report_emp, date_appointment }) => ({
      DelayCase_ID,
      C_BPartner_ID: report_emp,
      Appointment_Date: date_appointment ? momentOf(date_appointment).format() : undefined,
    }),
    tell: ({ description }) => description ?? '',
  },
);
