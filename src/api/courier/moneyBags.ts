/*
 * Lists bags of collected money and the bills inside one, for the courier service and the express
 * service. Each service has a call for the bags and another for a single bag's bills, and both
 * services return the same record types.
 */
import type { Amount } from '@/utils/numbers';
import { returnCode, showing } from '../client/rules';
import { courier, express } from '../client/services';

/** Bills whose collected money the courier hands in together. */
export type CollectionBagRecord = {
  billPackage: string;
  /** "01" new, "02" packed, anything else opened. */
  statusBillPackage?: string;
  countBill?: number;
  cod?: Amount;
  createTime?: string | number;
};

export type CollectionBagBill = { bill: string; cod?: Amount; createTime?: string | number };

/**
 * All four calls judge their replies by this one rule, so a change here reaches both services.
 */
const bags = showing(returnCode(), 'ReturnMessage');

export const fetchBkPackageBillQOV = courier<
  [{ BpartnerValue: string; StartDate: number; EndDate: number }],
  { data?: CollectionBagRecord[] }
>('fetchBkPackageBillQOV', bags);

export const loadDetailsPackageBillQov = courier<[{ OLB_Billpackage_Value: string }], { data?: CollectionBagBill[] }>(
  'loadDetailsPackageBillQov',
  bags,
);

/** Bags of a period, or the one with a code. */
export const fetchBkPackageBill = express<
  [
    {
      BpartnerValue: string;
      BillPackageValue?: string;
      /**
       * Both ends of the period stay required even when `BillPackageValue` is given.
       */
      StartDate: number;
      EndDate: number;
      StatusValue?: string;
    },
  ],
  { data?: CollectionBagRecord[] }
>('fetchBkPackageBill', bags, { beforeClient: ['BpartnerValue'] });

/**
 * Unlike its courier twin, this needs the `BpartnerValue` beside the bag's code.
 */
export const loadDetailsPackageBillQox = express<
  [{ BpartnerValue: string; OLB_Billpackage_Value: string }],
  { data?: CollectionBagBill[] }
>('loadDetailsPackageBillQox', bags, { beforeClient: ['BpartnerValue'] });
