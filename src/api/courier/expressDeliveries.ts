import { pagesOf } from '../client/pages';
import { errorCode, returnCode, success, upperErrorCode } from '../client/rules';
import { bareExpress, express, expressAs } from '../client/services';
import type { BillAmounts, DeliveryConfirmation, DeliveryWorkItem } from './deliveries';

export type ExpressDelivery = DeliveryWorkItem & {
  datedelivery?: string;
  matinh?: string;
  maquanhuyen?: string;
  /** "Y": the receiver keeps part of the goods. */
  gh1p?: string;
  isbillrecalled?: boolean;
  /** There is still money to be collected. */
  iscontinuecod?: boolean;
};

export const fetchGetListPinkBillQOX = express<
  [{ androidKey: string; PageIndex: number; limit?: number; mabill: string }],
  { data?: { details?: ExpressDelivery[]; totalBill?: number; lastPage?: number } }
>('fetchGetListPinkBillQOX', upperErrorCode);

export const expressDeliveryPages = pagesOf(
  fetchGetListPinkBillQOX,
  (page) => ({ PageIndex: page }),
  ({ data }) => ({ items: data?.details, lastPage: data?.lastPage, total: data?.totalBill }),
);

/** A bill at the door. */
export const scanPinkBillQOX = expressAs('mobile')<
  [{ Bill: string }],
  BillAmounts & { ReceiverName?: string; IsReverted?: boolean }
>('scanPinkBillQOX', returnCode('0'));

/** Confirms a delivery. The service's own words stand in `errorMessage`, also when it agrees. */
export const postPinkBillQOX = express<[DeliveryConfirmation], { errorMessage?: string }>('postPinkBillQOX', errorCode);

/** Where a bill goes when goods are sorted, as a text to speak. */
export const fetchRouterQOX = bareExpress<[{ q: string }], { data?: { audio?: string } }>('fetchRouterQOX', success);
