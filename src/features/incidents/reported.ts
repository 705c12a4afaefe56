import type { DelayCaseItem } from '@/api/courier/incidents';
import { withKeys } from '@/components/data/records/sameValues';
import { momentOf } from '@/utils/dateTexts';

type Case = Pick<DelayCaseItem, 'id' | 'name'>;

/** An incident that is listed on a bill. It has no id, and its time is a text for people. */
type Issue = { report_emp?: string; date_appointment?: string | number };

/** An incident to be compared with a report that was sent. It has a `DelayCase_ID` if both name the same case. */
type Reported = Issue & { key: string; says?: string; DelayCase_ID?: Case['id'] };

/** The incidents of a bill. `textOf` reads the name of their case. */
export const reportedOn = <Listed extends Issue>(
  bill: string | undefined,
  issues: Listed[] = [],
  textOf: (issue: Listed) => string | undefined,
): Reported[] =>
  withKeys(
    issues.map((issue) => ({
      report_emp: issue.report_emp,
      date_appointment: issue.date_appointment,
      says: textOf(issue),
    })),
    ({ report_emp, says, date_appointment }) => [bill, report_emp, says, date_appointment],
  );

/** What tells a report from its like. */
export const reportMarks = <Report extends { DelayCase_ID: Case['id'] }>(
  loadCases: (report: Report) => Promise<Case[] | undefined>,
) => ({
  newBy: 'list' as const,
  async complete(rows: Reported[], report: Report) {
    if (rows.length === 0) return rows;
    const { DelayCase_ID } = report;
    const sent = (await loadCases(report))?.find(({ id }) => id === DelayCase_ID)?.name;
    return rows.map((row) => (sent !== undefined && row.says === sent ? { ...row, DelayCase_ID } : row));
  },
  keyOf: ({ key }: Reported) => key,
  lacksId: true,
  shown: ({ DelayCase_ID, report_emp, date_appointment: day }: Reported) => ({
    DelayCase_ID,
    C_BPartner_ID: report_emp,
    Appointment_Date: day && Number(day) !== 0 ? momentOf(day).format() : undefined,
  }),
  tell: ({ says = '' }: Reported) => says,
});
