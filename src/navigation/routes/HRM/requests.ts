/*
 * Registers the HRM request routes, forms as well as approval lists, and merges their params into
 * `RouteParams`. Three forms share the generic `FormParams`, each filled with the record type of
 * its own request. The table holds plain functions throughout and names no required field.
 */
import type { AddTimekeepingRecord, TimekeepingDayRecord } from '@/api/hr/cardSwipes';
import type { DutyRequestRecord } from '@/api/hr/duties';
import type { LeaveRequestRecord } from '@/api/hr/leaves';
import type { OvertimeRequestRecord } from '@/api/hr/overtime';
import type { FormMode, FormParams } from '@/screen/HRM/requests/useRequest';
import ApprovedHoliday from '@/screen/HRM/requests/ApprovedHoliday';
import ApprovedOT from '@/screen/HRM/requests/ApprovedOT';
import ApproveOff from '@/screen/HRM/requests/ApproveOff';
import LeaveNotice from '@/screen/HRM/requests/LeaveNotice';
import RegistHoliday from '@/screen/HRM/requests/RegistHoliday';
import RegistOT from '@/screen/HRM/requests/RegistOT';
import SwipeCard from '@/screen/HRM/requests/SwipeCard';
import SwipeCardDetails from '@/screen/HRM/requests/SwipeCardDetails';
import SwiperCardAccept from '@/screen/HRM/requests/SwiperCardAccept';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    LeaveNotice: FormParams<LeaveRequestRecord>;
    RegistOT: FormParams<OvertimeRequestRecord>;
    RegistHoliday: FormParams<DutyRequestRecord>;
    /**
     * The intersection adds the two swipe fields to the common form mode. `child` may be null as
     * well as absent, so a caller can pass on an empty result as it is, and a reader has to allow
     * for both.
     */
    SwipeCardDetails: (FormMode & { item?: TimekeepingDayRecord; child?: AddTimekeepingRecord | null }) | undefined;
    /**
     * `tab` is optional twice over: the whole object or just the field may be left out. The three
     * routes below follow the same shape.
     */
    ApproveOff: { tab?: number } | undefined;
    ApprovedOT: { tab?: number } | undefined;
    ApprovedHoliday: { tab?: number } | undefined;
    SwipeCardAccept: { tab?: number } | undefined;
  }
}

export const requests: Screens = {
  ApprovedHoliday: () => ApprovedHoliday,
  ApprovedOT: () => ApprovedOT,
  ApproveOff: () => ApproveOff,
  LeaveNotice: () => LeaveNotice,
  RegistHoliday: () => RegistHoliday,
  RegistOT: () => RegistOT,
  SwipeCard: () => SwipeCard,
  SwipeCardDetails: () => SwipeCardDetails,
  // The route and its component differ by one letter. Callers navigate to `SwipeCardAccept`, which
  // is also the key in `RouteParams`, so changing the key here alone would break that match.
  SwipeCardAccept: () => SwiperCardAccept,
};
