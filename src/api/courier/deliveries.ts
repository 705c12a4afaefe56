import type { Amount } from '@/utils/numbers';
import { pagesOf } from '../client/pages';
import { errorCode, otherwise, returnCode, showing, success } from '../client/rules';
import { courier, courierAs } from '../client/services';

/** A bill that the courier has to deliver. */
export type DeliveryWorkItem = {
  sobill?: string;
  docode?: string;
  billStatus?: string;
  /** "N": no documents go back to the sender. */
  isreturndoc?: string;
  /** "Y": the receiver keeps part of the goods. */
  isdeliveryApart?: string;
  /** How many issues have been reported. */
  suco?: number;
  dateexpected?: string | number;
  ngayxuatkho?: string | number;
  manguoigui?: string;
  tennguoinhan?: string;
  sdt?: string;
  diachi?: string;
  tenphuongxa?: string;
  tenquanhuyen?: string;
  tentinh?: string;
  /** The receiver's name and phone number, by which the worklist groups its bills. */
  user?: string;
};

export type DeliveryFilter = {
  /** "Y": only bills with issues, "N": only those without. */
  suCo?: string;
  fromExpected?: number;
  toExpected?: number;
  isLate?: 'Y';
};

/** The bills to deliver, with how many were given to the courier in all and how many of them are left. */
export const fetchPinlBillNew = courier<
  [
    {
      androidKey: string;
      PageIndex?: number;
      page: number;
      limit: number;
      mabill?: string;
      todate: number;
    } & DeliveryFilter,
  ],
  { data?: DeliveryWorkItem[]; paging?: { totalbill?: number; billqty?: number; totalpage?: number } }
>('fetchPinlBillNew', showing(success, 'ErrorMessage', 'ReturnMessage'));

type DeliveryQuestion = {
  androidKey: string;
  /** The end of the day that the list is for. */
  todate: number;
  /** What a search, a code reader or the filter looks for. Without it, the list is as the courier finds it. */
  wanted?: { mabill?: string } & DeliveryFilter;
};

/** Whoever looks for something names the page twice, and the fields in another order. */
const ask = ({ androidKey, todate, wanted, page }: DeliveryQuestion & { page: number }) => {
  const courierKey = { androidKey } as const;
  if (!wanted) return fetchPinlBillNew({ ...courierKey, page, limit: 100, todate });
  const { mabill, ...filter } = wanted;
  return fetchPinlBillNew({ ...courierKey, PageIndex: page, limit: 100, page, mabill, todate, ...filter });
};

export const deliveryPages = pagesOf(
  Object.assign(ask, { address: fetchPinlBillNew.address, rule: fetchPinlBillNew.rule }),
  (page) => ({ page }),
  ({ data, paging }) => ({
    items: data?.map((bill) => ({ ...bill, user: `${bill.tennguoinhan ?? ''} - ${bill.sdt ?? ''}` })),
    lastPage: paging?.totalpage,
    total: { assigned: paging?.totalbill ?? 0, left: paging?.billqty ?? 0 },
  }),
);

/** What is to be collected for a bill. */
export type BillAmounts = {
  CODAmt?: Amount;
  CODFee?: Amount;
  ZephraAmt?: Amount;
  /** "N": the receiver pays the COD fee. */
  SenderPayCod?: string;
};

/** A bill at the door. */
export type PinkBillRecord = BillAmounts & {
  Bill?: string;
  TypeID?: string;
  /** What has been paid already. */
  TranAmt?: Amount;
  /** "Y": documents go back to the sender. */
  IsReturndoc?: string;
  /** A bill on its way back to the sender. */
  IsReverted?: boolean;
  ReceiverName?: string;
  ReceiverPhone?: string;
  ReceiverCity?: string;
  ReceiverDistrict?: string;
  ReceiverWard?: string;
  SenderCity?: string;
  SenderDistrict?: string;
};

/** A refused bill whose data nobody has entered yet has `IsImport` false. */
export const fetchDetailsPink = courierAs('mobile')<
  [{ Bill: string; androidKey: string; imKey?: string }],
  PinkBillRecord
>('fetchDetailsPink', returnCode('0'), { timeout: 20_000 }); // a courier waits at a door

/** What confirms a delivery, whatever the brand. */
export type DeliveryConfirmation = {
  bill: string;
  receiverCode: string | null;
  receiverName: string;
  payAmt: string;
  codAmt: string;
  cityCode: string;
  districtCode: string;
  androidKey: string;
  isComplaint: 'Y' | 'N';
  complaintTypeID: string | number | null;
  appVersion: string;
  latitude?: number;
  longitude?: number;
};

/** Confirms a delivery. The service's own words stand in `errorMessage`, also when it agrees. */
export const postPinkBill = courier<
  [
    DeliveryConfirmation & {
      DocQty: string | null;
      senderCityCode?: string;
      senderDistrictCode?: string;
      incurredAmt: string;
      km: string;
      wardCode?: string;
    },
  ],
  { errorMessage?: string }
>('postPinkBill', showing(errorCode, 'errorMessage', 'ReturnMessage'));

/** A bill that is delivered together with others. */
export const scanPinkBillQR = courier<
  [{ Bill: string; androidKey: string }],
  BillAmounts & Pick<PinkBillRecord, 'Bill' | 'ReceiverName' | 'TranAmt'> & { QRDinhTinh?: string }
>('scanPinkBillQR', returnCode('0'));

/** Confirms the delivery of several bills to one receiver. Some of them may be refused. */
export const postMultiPinkBills = courier<
  [
    {
      billList: { bill: string; codAmt: string; zephraAmt: string }[];
      receiverName: string;
      androidKey: string;
    },
  ],
  {
    ReturnMessage?: string;
    successBillList?: string[];
    errorBillList?: { bill: string; errorMessage?: string }[];
  }
>('postMultiPinkBills', otherwise(returnCode(), 'Có lỗi xảy ra'));
