/*
 * Registers the productivity report and the bill list behind it.
 */
import ListBillGetPay from '@/screen/QOV/productivity/ListBillGetPay';
import ReportProductivitiIndex from '@/screen/QOV/productivity/ReportProductivitiIndex';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /**
     * All three fields are required. The period is two plain strings, so the type doesn't check
     * their date format or their order.
     */
    ListBillGetPay: { type: 'PIC' | 'DEL'; fromDate: string; toDate: string };
  }
}

export const productivity: Screens = {
  ListBillGetPay: ['fromDate', () => ListBillGetPay],
  ReportProductivitiIndex: () => ReportProductivitiIndex,
};
