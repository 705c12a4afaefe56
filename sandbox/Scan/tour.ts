/*
 * Gives the scanning screens the parameters they are opened with, mostly codes from the sandbox's
 * warehouse data. `opened` turns a code into the fields these screens receive, with `isEdit` true
 * only while the code is `DRF`.
 */
import type { Tour } from '../tour';
import type { Code } from './data';

/** What a code is opened with. */
export const opened = ({ value, id, type, isBillAttach, status, from }: Code) => ({
  value,
  OLB_WH_Operation_ID: id,
  Type: type,
  IsBillAttach: isBillAttach,
  isEdit: status === 'DRF',
  warehouse: from ? 'KTB' : '',
});

/**
 * Relies on the order of the codes at the start: the first five are open, and the one at index 5
 * is completed, which makes it fit for the closed view and the history.
 */
export const tour: Tour = {
  HomeScan: {},
  SelectDevice: {},
  CreateCodeWareHouse: {},
  ItemCreateCodeWarehouseQOV: [1, 2, 3, 4, 5].map((tab) => ({ label: String(tab), params: { tab } })),
  ListingCodeWarehouse: {},
  ImportWarehouseQOV: [
    { params: ({ warehouse }) => opened(warehouse.codes[0]!) },
    { label: 'closed', params: ({ warehouse }) => opened(warehouse.codes[5]!) },
  ],
  ScanPackageScreen: { params: ({ warehouse }) => opened(warehouse.codes[0]!) },
  CompletedHistory: {},
  FilterHistoryQOV: {},
  ListingHistoryQOV: { params: ({ warehouse }) => ({ value: warehouse.codes[5]!.value }) },
  StampPrinting: {},
  PackageClassificationQOV: {},
  NavigationBill: {},
};
