import type { Amount } from '@/utils/numbers';
import { changing } from '../client/engine';
import { errorCode, showing, success } from '../client/rules';
import { courier, express } from '../client/services';
import type { Parcel } from './bills';

/** An order that waits at its sender. `user` is the section in which it is listed. */
export type WaitingOrderRecord = {
  DOCode: string;
  /** How many issues have been reported. */
  IssueTransfer?: number;
  SendDate?: string;
  Customer?: string;
  CODAmt?: Amount;
  SenderAddress?: string;
  SenderWard?: string;
  SenderDistrict?: string;
  SenderProvince?: string;
  user?: string;
};

/**
 * All orders of projects ("01"), or all that were placed online ("02"). Name and fields are our own proposal: they
 * have yet to be agreed with the service.
 */
export const fetchListBillOnline = courier<
  [{ androidKey: string; type: '01' | '02'; search: string; fromdate: string; todate: string }],
  { data?: WaitingOrderRecord[] }
>('fetchListBillOnline', success);

/** The courier takes over the pickup of an online order. */
export const postBillManager = changing(courier<[{ AndroidKey: string; Bill: string }]>('postBillManager', errorCode));

type Flag = 'Y' | 'N';

/** What every pickup tells about a shipment. */
type Pickup = {
  androidKey: string;
  bill: string;
  senderCode?: string;
  receiverCode: string;
  sender?: string;
  receiver: string;
  senderAddress?: string;
  receiverAddress: string;
  senderContact?: string;
  receiverContact: string;
  senderProvince: string;
  receiverProvince: string;
  receiverDistrict: string;
  senderDistrict: string;
  isPro: Flag;
  isDocument: Flag;
  isOther: 'N';
  isReturnDoc: Flag;
  description?: string;
  note?: string;
  /** Service and pay method. */
  thProductCode: string;
  thPaymentCode: string;
  receiverWard?: string;
  weight?: Amount | null;
  packageNo?: Amount | null;
  dimensionWeight?: Amount | null;
  length?: Amount | null;
  wide?: Amount | null;
  high?: Amount | null;
  itemQty?: Amount;
  cod?: Amount | null;
  codAmt?: Amount | null;
  postage?: Amount | null;
  suburbsFee?: Amount | null;
  insuranceFee?: Amount | null;
  packingFee?: Amount | null;
  liftingFee?: Amount | null;
  deliveryFee?: Amount | null;
  otherAmt?: Amount;
};

/** A fee for a long way. */
type LongWay = { incurredAmt?: Amount; km?: string };

const answered = showing(errorCode, 'ReturnMessage', 'ErrorMessage', 'errorMessage');

/** Confirms the pickup of an order. `ReturnMessage` holds the service's words, also when it agrees. */
export const ConfirmCsBill = courier<
  [
    Pickup &
      LongWay & {
        doCode: string;
        otherFeeNote?: string;
        isbiosample: Flag;
        SenderWard?: string;
        countingFee?: Amount;
        parcels?: (Parcel & { type: '02' })[];
        product_value?: unknown;
      },
  ],
  { ReturnMessage?: string }
>('ConfirmCsBill', answered);

export const ConfirmBillQOX = express<
  [
    Pickup & {
      doCode: string;
      SenderWard?: string;
      latitude?: number;
      longitude?: number;
      couponCode?: string;
      discountAmt?: Amount;
      isDeductCOD: Flag;
    },
  ],
  { ReturnMessage?: string }
>('ConfirmBillQOX', answered);

/** Enters a bill on paper by its sender copy. `errorMessage` holds the service's words, also when it agrees. */
export const postWhiteBill = courier<
  [Pickup & LongWay & { senderWard?: string; parcels?: Parcel[] }],
  { errorMessage?: string }
>('postWhiteBill', errorCode);
