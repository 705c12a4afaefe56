/*
 * Registers four productivity routes. Two can open without params; the other two name a required
 * field in their entries.
 */
import type { PickupBookingRecord } from '@/api/courier/bookings';
import DetailsBillQOX from '@/screen/QOX/productivity/DetailsBillQOX';
import DetailsDsbQOX from '@/screen/QOX/productivity/DetailsDsbQOX';
import ListBillQox from '@/screen/QOX/productivity/ListBillQox';
import ReportProductivitiIndexQOX from '@/screen/QOX/productivity/ReportProductivitiIndexQOX';
import type { CourierUserRecord } from '@/store/useCourier';
import type { Screens } from '../../params';

declare module '../../params' {
  interface RouteParams {
    DetailsBillQOX: { databills?: PickupBookingRecord } | undefined;
    /**
     * Either date may be missing, so the table can name only `get_type` as the required key.
     */
    DetailsDsbQOX: { from_date?: string; to_date?: string; get_type: string };
    /** A count names its `loaidon`, an amount the other three. */
    ListBillQox: {
      /**
       * Both ends of the period are required, though the table names `endDate` alone.
       */
      startDate: string;
      endDate: string;
      datauser?: Partial<CourierUserRecord>;
      loaidon?: 'N' | 'T';
      get_type?: 'COD' | 'ZPH' | 'ALL';
      /**
       * Zero is a value of its own here, so a test for presence has to compare with undefined and
       * not rely on truthiness.
       */
      debt_codamt?: 0 | 1;
      debt_zph?: 0 | 1;
    };
  }
}

export const productivity: Screens = {
  DetailsBillQOX: () => DetailsBillQOX,
  DetailsDsbQOX: ['get_type', () => DetailsDsbQOX],
  ListBillQox: ['endDate', () => ListBillQox],
  ReportProductivitiIndexQOX: () => ReportProductivitiIndexQOX,
};
