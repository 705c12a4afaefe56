/*
 * Maps each brand to the requests, routes and rows of its parcel bags. Screens, places and record
 * kinds take one entry and call through it, which keeps questions about the brand down to
 * `isExpress`.
 */
import * as api from '@/api/courier/parcelBags';
import type { InfoRow } from '@/components/rows/InfoRows';
import type { Brand } from '@/store/favourites';
import { dayText } from '@/utils/dateTexts';

/**
 * The argument names the record field that holds the number of parcels, as the brands read
 * different ones: for QOX, 'Số kiện:' shows `PackageCountTotal`.
 */
const rowsWith = (parcels: 'CountDocumentNo' | 'PackageCountTotal'): InfoRow<api.ParcelBagRecord>[] => [
  { label: 'Số vận đơn:', value: ({ CountBill }) => CountBill },
  { label: 'Số kiện:', value: (bag) => bag[parcels] },
  { label: 'Kho đến:', value: ({ OLB_WarehouseTo_Name }) => OLB_WarehouseTo_Name },
  { label: 'Ngày tạo:', value: ({ CreateTime }) => dayText(CreateTime) },
];

/**
 * Only the labels of the two warehouses vary: 'Từ kho:' and 'Đến kho:' for QOV, 'Từ:' and 'Đến:'
 * for QOX.
 */
const placesWith = (from: string, to: string): InfoRow<api.ParcelBagRecord>[] => [
  { label: 'Mã túi kiện:', value: ({ Value }) => Value, style: { fontWeight: '700' } },
  { label: from, value: ({ OLB_Warehouse_Name }) => OLB_Warehouse_Name },
  { label: to, value: ({ OLB_WarehouseTo_Name }) => OLB_WarehouseTo_Name },
  { label: 'Đến tỉnh:', value: ({ ReceiveCity }) => ReceiveCity },
];

/** Only a new bag takes bills. Any other is shown as packed, whatever its status means. */
export const isNew = ({ Status }: api.ParcelBagRecord) => Status === '01';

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

/**
 * The union of both entries. A field added to one entry alone can't be read through it before
 * `isExpress` has told them apart, and a brand without an entry fails to compile here.
 */
export type ParcelBagBrand = (typeof parcelBagBrands)[Brand];
