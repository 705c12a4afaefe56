import { changing, making, type Id } from '../client/engine';
import { pagesOf } from '../client/pages';
import { errorCode, returnCode, saying, showing, upperErrorCode } from '../client/rules';
import { courier, express } from '../client/services';

// Each brand has its own bags. The operations are the same.

/** A sealed sack of bills on its way from one warehouse to another. */
export type ParcelBagRecord = {
  /** The bag itself; some replies call it `OLB_Billpackage_ID`. */
  ID?: Id;
  OLB_Billpackage_ID?: Id;
  /** Its code. */
  Value: string;
  CountBill?: number;
  CountDocumentNo?: number;
  PackageCountTotal?: number;
  CreateTime?: string | number;
  OLB_Warehouse_Name?: string;
  OLB_WarehouseTo_Name?: string;
  ReceiveCity?: string;
  /** "01" new, "02" packed. */
  Status?: string;
};

export type BagWarehouseEntry = { ID: Id; name: string; value_city: string; AD_Org_ID: Id };

type Warehouses = { data?: { list?: BagWarehouseEntry[] } };
type Owner = { AndroidKey: string; Value: string };

export const getWarehouseQOV = courier<[Owner], Warehouses>('getWarehouseQOV', saying(upperErrorCode));
export const getWarehouseQOX = express<[Owner], Warehouses>('getWarehouseQOX', saying(upperErrorCode));

type NewBag = {
  AD_Org_ID: Id;
  AndroidKey: string;
  OLB_Warehouse_ID: Id;
  CityValue: string;
  /** Equals `OLB_Warehouse_ID`. */
  OLB_WarehouseTo_ID: Id;
  CreateTime: number;
  Description: string;
  ScanApp: false;
};

/** Only `ReturnCode` tells that the bag was made, and with the express brand only `errorCode`. */
export const fetchBillPackageQOV = making(
  courier<[NewBag]>('fetchBillPackageQOV', showing(returnCode(), 'ReturnMessage')),
);
export const fetchBillPackage = making(express<[NewBag]>('fetchBillPackage', errorCode));

type Period = { StartDate: number; EndDate: number };
type Question = { pageQuery: number; C_Bpartner: string; StatusValue: string };
type Bags = { data?: { Details?: ParcelBagRecord[]; LastPage?: number } };

export const loadListBillPackageQOV = courier<[Question & Period], Bags>('loadListBillPackageQOV', saying(errorCode));

/** The bags of a period, or the one with a code. */
export const loadListBillPackage = express<[Question & (Period | { BillPackageValue: string; ScanApp: false })], Bags>(
  'loadListBillPackage',
  saying(errorCode),
);

const page = (number: number) => ({ pageQuery: number });
const read = ({ data }: Bags) => ({ items: data?.Details, lastPage: data?.LastPage });

export const parcelBagPages = pagesOf(loadListBillPackageQOV, page, read);
export const expressParcelBagPages = pagesOf(loadListBillPackage, page, read);

export type BagBillLine = { id: Id; bill: string };
type Bag = { olb_billpackage_value: string };

export const BillPackageDetailsQOV = courier<[Bag], { data?: BagBillLine[] }>(
  'BillPackageDetailsQOV',
  saying(errorCode),
);
export const BillPackageDetails = express<[Bag], { data?: BagBillLine[] }>('BillPackageDetails', saying(errorCode));

type Sealed = {
  AndroidKey: string;
  OLB_BillPackage_ID: Id;
  BillImp: string;
  ScanApp: false;
};

/** Puts a bill into a bag. */
export const InsertSealBillQov = courier<[Sealed]>('InsertSealBillQov', errorCode);
export const InsertSealBill = express<[Sealed]>(
  'InsertSealBill',
  showing(errorCode, 'ReturnMessage', 'ErrorMessage', 'errorMessage'),
);

type Unsealed = { BillPackageValue: string; OLB_Sealbill_ID: Id; DoCode: string };

/** Takes a bill out of a bag. */
export const DeleteBillPackageDetailsQov = changing(courier<[Unsealed]>('DeleteBillPackageDetailsQov', returnCode()));
export const DeleteBillPackageDetails = changing(express<[Unsealed]>('DeleteBillPackageDetails', returnCode()));

type Closed = { AndroidKey: string; OLB_BillPackage_ID: Id };

/** Seals a bag. */
export const fetchBillPackageCompleteQOV = making(courier<[Closed]>('fetchBillPackageCompleteQOV', errorCode));
export const fetchBillPackageComplete = making(express<[Closed]>('fetchBillPackageComplete', errorCode));
