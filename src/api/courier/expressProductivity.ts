import type { Amount } from '@/utils/numbers';
import { anything, returnCode, showing, success } from '../client/rules';
import { bareExpress, express } from '../client/services';

/** Days are written DD/MM/YYYY. */
type Question = {
  fromDate: string;
  toDate: string;
  page: number;
  limit: number;
  partnercode: string;
  /** The first word of the courier's `OrgCode`. */
  orgcode: string;
};

/** Pickups, deliveries and money of a period, in the first row. */
export const getProductivityQOX = bareExpress<
  [Question],
  {
    data?: {
      slnhan?: number;
      sltra?: number;
      tongtiencod?: Amount;
      tongtienzephra?: Amount;
      tongtien?: Amount;
    }[];
  }
>('getProductivityQOX', anything);

/** How many of the bills were completed, in percent, in the first row. */
export const getTotalbillQox = bareExpress<[Question], { data?: { total_billComplete?: { hieusuat?: Amount }[] } }>(
  'getTotalbillQox',
  anything,
);

/** The bills behind a figure: "N" pickups, "T" deliveries, or those with money of one kind. */
export const getListBillProductivityQOX = bareExpress<
  [Question & { debt_cod?: 0 | 1; debt_zph?: 0 | 1; loaivandon?: 'N' | 'T' }],
  {
    data?: {
      sodocode: string;
      svd?: string;
      do_code?: string;
      diachigui?: string;
      zephraamt?: Amount;
      codamt?: Amount;
    }[];
  }
>('getListBillProductivityQOX', success);

/** What the courier owes bill by bill. Times are milliseconds. */
export const fetchDebbyEmpDetailsQOX = express<
  [{ BPartnerValue: string; StartDate: number; EndDate: number; Type: string }],
  { Data?: { Data?: { DoCode: string; DebtAmt?: Amount }[] } }
>('fetchDebbyEmpDetailsQOX', showing(returnCode(), 'ReturnMessage'));
