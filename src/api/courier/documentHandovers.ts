import { changing, making } from '../client/engine';
import { pagesOf } from '../client/pages';
import { messageOf, returnCode } from '../client/rules';
import { courier } from '../client/services';

/** Signed documents on their way back to the senders. */
export type DocumentHandover = {
  dochandoverCode: string;
  statusCode?: string;
  status?: string;
  created?: string | number;
  /** "code-name" */
  bPartnerReceive?: string;
  bPartnerHandle?: string;
  qtyDocument?: number;
  qtyDocumentReceived?: number;
  qtyBill?: number;
  description?: string;
  closingDochandover?: string | number;
};

/** A bill whose documents are due back. */
export type OwedDocuments = {
  Bill: string;
  DoCode?: string;
  DateDelivery?: string | number;
  DateExportDelivery?: string | number;
  Status?: string;
  QtyBillDocument?: number;
  Address?: string;
  Description?: string;
};

export type HandoverLine = {
  Bill: string;
  DoCode?: string;
  qtyDocument?: number;
  Address?: string;
  dochandoverdetailsID: number | string;
};

/** Times are milliseconds. */
type Question = {
  PageNum: number;
  PageSize: number;
  AndroidKey: string;
  StartDate: number;
  EndDate: number;
};

const page = (number: number) => ({ PageNum: number, PageSize: 20 });
const read = <Item>({ Data, TotalPage }: { Data?: Item[]; TotalPage?: number }) => ({
  items: Data,
  lastPage: TotalPage,
});

export const fetchDocumentHandoverQOV = courier<
  [Question & { StatusDochandover?: string }],
  { Data?: DocumentHandover[]; TotalPage?: number }
>('fetchDocumentHandoverQOV', returnCode());

export const documentHandoverPages = pagesOf(fetchDocumentHandoverQOV, page, read<DocumentHandover>);

/** The bills of a period, or those of one partner. */
export const getListBillDebtDoc = courier<
  [{ isSeachPartner: boolean; SeachPartner?: string } & Question],
  { Data?: OwedDocuments[]; TotalPage?: number }
>('getListBillDebtDoc', returnCode(), { beforeClient: ['isSeachPartner', 'SeachPartner'] });

/** A search takes larger pages than the list does: the filter says which. */
export const owedDocumentPages = pagesOf(getListBillDebtDoc, (PageNum) => ({ PageNum }), read<OwedDocuments>);

export const createDocHandover = making(
  courier<
    [
      {
        AndroidKey: string;
        OrgCode: string;
        HandoverTime: number;
        DocQuantity: number;
        BillDochandover: { Bill: string; Quantity: number }[];
        BillQuantity: number;
      },
    ]
  >('createDocHandover', {
    ...returnCode(),
    refusal: (reply) => messageOf(reply) + messageOf({ message: reply.ReturnBillError }),
  }),
);

export const loadDetailsHandoverDoc = courier<
  [{ dochandoverCode: string; AndroidKey: string; pageSize: 999 }],
  { Data?: HandoverLine[] }
>('loadDetailsHandoverDoc', returnCode());

/** Other numbers of documents, or lines that fall. */
type Correction = {
  AndroidKey: string;
  dochandoverCode: string;
  Status: '01';
  DocQuantity: number;
  BillDochandover: { Bill: string; Quantity: number; BillDochandoverID: number | string; Isdelete?: boolean }[];
  BillQuantity: number;
};

/** "02" hands a statement to the employee `BPartnerReceive`, "01" rejects it, "03" receives or closes it. */
type Step = {
  AndroidKey?: string;
  Description?: string;
  OrgCode: string;
  DochandoverCode: string;
  Status: '01' | '02' | '03';
  BPartnerReceive?: string;
};

export const updateDocHandover = changing(
  courier<[Correction | Step], { ReturnMessage?: string }>('updateDocHandover', returnCode()),
);
