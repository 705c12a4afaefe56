import type { Amount } from '@/utils/numbers';
import { changing, making } from '../client/engine';
import { pagesOf } from '../client/pages';
import { anyText, errorCode, returnCode, showing, success } from '../client/rules';
import { courier, courierAs } from '../client/services';

/** A bill whose collected money the courier still owes. */
export type OwedBillRecord = {
  BillNo: string;
  /** Empty while the bill is in no statement. */
  Status?: string | null;
  COD?: Amount;
  COP?: Amount;
  Zefra?: Amount;
  /** What has been paid by transfer already. */
  TranAmt?: Amount;
  /** "NGTTN": the day of the pickup counts, else that of the delivery. */
  HTTT?: string;
  DatePickUp?: string | number;
  DateDelivery?: string | number;
  Phone?: string;
  Address?: string;
  /** "PIC": the customer may pay this bill by a QR code of its own. */
  ShowQR?: string;
};

export type StatementLine = { bill: string; ref_bill?: string; codAmt?: Amount; copAmt?: Amount; zefraAmt?: Amount };

/** Collected money that is paid to the company's bank account. */
export type DebtStatementRecord = {
  value: string;
  /** The statement above a "Son". */
  parvalue?: string | null;
  paymenttype?: string;
  status?: string;
  partnercode?: string;
  totalamt?: Amount;
  tranAmt?: Amount;
  transfer?: boolean;
  datetrx?: string | number;
  created?: string | number;
  dateconfrim?: string | number | null;
  bankcode?: string;
  bankaccount?: string;
  detail?: StatementLine[];
};

/** Times are milliseconds. */
type Period = { fromDate: number; toDate: number };
type Paging = { paging?: { totalpage?: number } };

const listed = showing(success, 'message', 'ErrorMessage', 'errorMessage');
const accepted = showing(errorCode, ...anyText);
const page = (number: number) => ({ page: number, limit: 20 });

export const fetchGetListBillDebtNew = courier<
  [{ page: number; limit: number; androidKey: string; imei: string } & Period],
  { data?: OwedBillRecord[] } & Paging
>('fetchGetListBillDebtNew', listed);

export const owedBillPages = pagesOf(fetchGetListBillDebtNew, page, ({ data, paging }) => ({
  items: data,
  lastPage: paging?.totalpage,
}));

/** One owed bill by its code. Without one the list is empty. */
export const fetchGetListBillDebt = courier<
  [{ pagenum: 1; androidKey: string; bill: string } & Period],
  { BillList?: OwedBillRecord[] }
>('fetchGetListBillDebt', returnCode());

export const fetchGetListVaPaymentNew = courierAs('vib')<
  [{ page: number; limit: number; androidKey: string; status: string } & Period],
  { data?: DebtStatementRecord[] } & Paging
>('fetchGetListVaPaymentNew', listed);

export const statementPages = pagesOf(fetchGetListVaPaymentNew, page, ({ data, paging }) => ({
  items: data,
  lastPage: paging?.totalpage,
}));

/** The statements of somebody who leaves the company. */
export const fetchGetListVaPayment = courierAs('vib')<
  [{ pagenum: number; androidKey: string; status: string[] } & Period],
  { data?: DebtStatementRecord[]; TotalPage?: number }
>('fetchGetListVaPayment', errorCode);

/** One statement with its lines, as the only row of the list. */
export const fetchGetVaPaymentNew = courierAs('vib')<[{ value: string }], { data?: DebtStatementRecord[] }>(
  'fetchGetVaPaymentNew',
  showing(success, ...anyText),
);

export const fetchGenerateBillVaPayment = making(
  courierAs('vib')<
    [
      {
        androidKey: string;
        partnerCode: string;
        OrgCode: string;
        dateTRX: number;
        totalBillAmt: number;
        totalBill: number;
        status: '01';
        COD: number;
        COP: number;
        Zefra: number;
        info: OwedBillRecord[];
      },
    ]
  >('fetchGenerateBillVaPayment', accepted),
);

type ChangedLine = { BillNo: string; COD?: Amount; COP?: Amount; Zefra?: Amount };
type PaidLine = ChangedLine & { status: '01'; type: 'DEL' | 'PIC' };

/** Adds bills to a statement or changes their amounts. With the statement "-1" the service picks the open one. */
export const fetchGenerateBillVaPaymentDetail = courierAs('vib')<
  [{ value: string; partnerID?: number | string; info: (OwedBillRecord | ChangedLine | PaidLine)[] }]
>('fetchGenerateBillVaPaymentDetail', accepted);

/** Bills that come into a statement. A bill can be in one only. */
export const addToStatement = making(fetchGenerateBillVaPaymentDetail);

/** Has the service add up a statement anew. */
export const fetchGetTotalAmountOfPayment = changing(
  courierAs('vib')<[{ BillVaPaymentCode: string }]>('fetchGetTotalAmountOfPayment', returnCode()),
);

export const deleteBillDetails = changing(
  courier<[{ BillVaPaymentValue: string; Bill: string }]>('deleteBillDetails', returnCode()),
);

export const correctStatement = changing(fetchGenerateBillVaPaymentDetail);

/** "02" hands a statement to the employee `BPartnerValue`, "01" rejects it, "03" receives or closes it. */
export const fetchUpdateVaPayment = changing(
  courierAs('vib')<
    [
      {
        AndroidKey: string;
        BillVaPaymentValue: string;
        Status: '01' | '02' | '03';
        BPartnerValue: string;
      },
    ]
  >('fetchUpdateVaPayment', errorCode),
);
