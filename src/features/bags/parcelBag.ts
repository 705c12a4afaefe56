import dayjs from 'dayjs';

import * as api from '@/api/courier/parcelBags';
import { isSince } from '@/components/data/recognise';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { Brand } from '@/store/favourites';
import { dayText } from '@/utils/dateTexts';

const rowsWith = (parcels: 'CountDocumentNo' | 'PackageCountTotal'): InfoRow<api.ParcelBagRecord>[] => [
  { label: 'Số vận đơn:', value: ({ CountBill }) => CountBill },
  { label: 'Số kiện:', value: (bag) => bag[parcels] },
  { label: 'Kho đến:', value: ({ OLB_WarehouseTo_Name }) => OLB_WarehouseTo_Name },
  { label: 'Ngày tạo:', value: ({ CreateTime }) => dayText(CreateTime) },
];

const placesWith = (from: string, to: string): InfoRow<api.ParcelBagRecord>[] => [
  { label: 'Mã túi kiện:', value: ({ Value }) => Value, style: { fontWeight: '700' } },
  { label: from, value: ({ OLB_Warehouse_Name }) => OLB_Warehouse_Name },
  { label: to, value: ({ OLB_WarehouseTo_Name }) => OLB_WarehouseTo_Name },
  { label: 'Đến tỉnh:', value: ({ ReceiveCity }) => ReceiveCity },
];

/** What differs between the brands' parcel bags. The express brand makes bag after bag, and reads code after code. */
export const parcelBagBrands = {
  QOV: {
    loadWarehouses: api.getWarehouseQOV,
    create: api.fetchBillPackageQOV,
    pages: api.parcelBagPages as typeof api.expressParcelBagPages,
    loadLines: api.BillPackageDetailsQOV,
    putIn: api.InsertSealBillQov,
    takeOut: api.DeleteBillPackageDetailsQov,
    complete: api.fetchBillPackageCompleteQOV,
    listRoute: 'PackageQOVIndex',
    detailRoute: 'PackageDetails',
    listRows: rowsWith('CountDocumentNo'),
    detailRows: placesWith('Từ kho:', 'Đến kho:'),
    isExpress: false,
  },
  QOX: {
    loadWarehouses: api.getWarehouseQOX,
    create: api.fetchBillPackage,
    pages: api.expressParcelBagPages,
    loadLines: api.BillPackageDetails,
    putIn: api.InsertSealBill,
    takeOut: api.DeleteBillPackageDetails,
    complete: api.fetchBillPackageComplete,
    listRoute: 'PackageQOXIndex',
    detailRoute: 'PackageDetailsQOX',
    listRows: rowsWith('PackageCountTotal'),
    detailRows: placesWith('Từ:', 'Đến:'),
    isExpress: true,
  },
} as const;

export type ParcelBagBrand = (typeof parcelBagBrands)[Brand];

/** Whether a bag of the courier has been packed by now. */
export async function isPacked(
  { pages }: ParcelBagBrand,
  C_Bpartner: string,
  { Value, CreateTime }: api.ParcelBagRecord,
) {
  const made = dayjs(CreateTime);
  const period = { StartDate: made.startOf('day').valueOf(), EndDate: made.endOf('day').valueOf() };
  const { items } = await pages({ pageQuery: 1, C_Bpartner, ...period, StatusValue: '02' }, 1);
  return items.some((bag) => bag.Value === Value && bag.Status === '02');
}

/** Whether the courier has made a bag for a warehouse since then. */
export async function hasBagSince({ pages }: ParcelBagBrand, C_Bpartner: string, warehouse: string, time: number) {
  const StartDate = dayjs(time).startOf('second').valueOf();
  const question = { pageQuery: 1, C_Bpartner, StartDate, EndDate: Date.now(), StatusValue: '' };
  const { items } = await pages(question, 1);
  return items.some((bag) => bag.OLB_WarehouseTo_Name === warehouse && isSince(bag.CreateTime, time));
}
