import type { DoStatus } from '@/api/courier/incidents';
import BillComplaint from '@/screen/QOV/incidents/BillComplaint';
import ReportBill from '@/screen/QOV/incidents/ReportBill';
import ReportMulti from '@/screen/QOV/incidents/ReportMulti';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    /** A bill of the worklist, or an order of `BillOnline`. Without one, the courier reports on one after another. */
    ReportBill:
      | {
          databill?: { docode?: string; sobill?: string; DOCode?: string; Bill?: string };
          screen?: 'BillOnline';
          type?: DoStatus;
          params?: { nobill: true; type?: DoStatus };
        }
      | undefined;
  }
}

export const incidents: Screens = {
  BillComplaint: () => BillComplaint,
  ReportBill: () => ReportBill,
  ReportMulti: () => ReportMulti,
};
