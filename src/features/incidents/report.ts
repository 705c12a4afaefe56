import { getDelayCase, type DelayCaseItem, type DoStatus } from '@/api/courier/incidents';
import type { Photo } from '@/platform/images';
import { required, type Rules } from '@/utils/rules';

/** What a courier tells of an incident. */
export type Report = {
  type: DoStatus;
  delayCase?: DelayCaseItem;
  appointment: Date;
  amount: string;
  photo?: Photo;
  /** The value of the case that asks for an amount. */
  amountCase?: string;
};

export const asksAmount = ({ delayCase, amountCase = '20' }: Report) => String(delayCase?.value) === amountCase;

export const reportRules: Rules<Report> = {
  delayCase: required,
  amount: (amount, report) => (asksAmount(report) ? required(amount) : undefined),
};

/** What differs between the reports of the brands. */
export type ReportKind = {
  loadCases: ((type: DoStatus) => Promise<{ data?: DelayCaseItem[] }>) & { address: string };
  amountCase: string;
  caseLabel: string;
  /** Without it the courier chooses between a pickup and a delivery, which name their own appointments. */
  appointmentLabel?: string;
  /** An appointment may lie in the past. */
  takesPast?: boolean;
  /** How a search among the cases reads its texts. */
  searchAs?: (text: string) => string;
  /** Why an appointment cannot be made. */
  refusalOf?: (time: Date) => string | undefined;
};

export const logisticsReports: ReportKind = {
  // The codes of the lists run the other way from those of the reports.
  loadCases: Object.assign((type: DoStatus) => getDelayCase({ is_app: true, is_type: type === '01' ? '02' : '01' }), {
    address: getDelayCase.address,
  }),
  amountCase: '20',
  caseLabel: 'Chọn sự cố',
};
