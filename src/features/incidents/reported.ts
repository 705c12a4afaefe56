import type { DelayCaseItem } from '@/api/courier/incidents';
import { momentOf } from '@/utils/dateTexts';

type Case = Pick<DelayCaseItem, 'id' | 'name'>;

/** An incident that is listed on a bill. It has no id, and its time is a text for people. */
type Issue = { report_emp?: string; date_appointment?: string | number };

/** The same beside a report that was sent: like ones are counted, and `DelayCase_ID` stands where they share its case. */
type Reported = Issue & { key: string; says?: string; DelayCase_ID?: Case['id'] };

/** `textOf` is where the service names their case. */
export function besideReport<Listed extends Issue>(
  { Bill, DelayCase_ID }: { Bill?: string; DelayCase_ID: Case['id'] },
  issues: Listed[],
  textOf: (issue: Listed) => string | undefined,
  cases: Case[] = [],
): Reported[] {
  const sent = cases.find(({ id }) => id === DelayCase_ID)?.name;
  const names = issues.map((issue) => [Bill, issue.report_emp, textOf(issue), issue.date_appointment].join());
  return issues.map((issue, index) => ({
    report_emp: issue.report_emp,
    date_appointment: issue.date_appointment,
    says: textOf(issue),
    DelayCase_ID: sent !== undefined && textOf(issue) === sent ? DelayCase_ID : undefined,
    key: `${names[index]} ${names.slice(index).filter((name) => name === names[index]).length}`,
  }));
}

/** What tells a report from its like. */
export const reportMarks = {
  newBy: 'list' as const,
  keyOf: ({ key }: Reported) => key,
  lacksId: true,
  shown: ({ DelayCase_ID, report_emp, date_appointment: day }: Reported) => ({
    DelayCase_ID,
    C_BPartner_ID: report_emp,
    Appointment_Date: day && Number(day) !== 0 ? momentOf(day).format() : undefined,
  }),
  tell: ({ says = '' }: Reported) => says,
};
