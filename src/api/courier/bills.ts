import type { Amount } from '@/utils/numbers';
import { returnCode, when } from '../client/rules';
import { bareCourier, courierAs } from '../client/services';

/** Where a bill has been and what was done there. */
export type BillLocation = { LocTime?: string | number; District?: string; City?: string; Operation?: string };

export type TrackedBill = { Bill?: string; BillLocations?: BillLocation[] };

/** Follows a bill on its way; the last place stands last. */
export const fetchFindBillEs = bareCourier<
  [{ Bill: string; IsAPP: 'ORVI'; AndroidKey?: string; imKey: string }],
  TrackedBill
>('fetchFindBillEs', returnCode('0'), { adds: 'account' });

export type Parcel = { long: Amount; wide: Amount; high: Amount; qty: Amount };

/** The ward codes hold the names of the wards, and the ward ids their codes. */
type OrderAddress = {
  Sender?: string;
  SenderCode?: string;
  SenderContactTel?: string;
  SenderAddress?: string;
  SenderCity?: string;
  SenderCityCode?: string;
  SenderDistrict?: string;
  SenderDistrictCode?: string;
  SenderWardCode?: string;
  SenderWardID?: string;
  SenderPayCod?: string;
  Receive?: string;
  ReceiveContactTel?: string;
  ReceiveAddress?: string;
  ReceiveCity?: string;
  ReceiveCityCode?: string;
  ReceiveDistrict?: string;
  ReceiveDistrictCode?: string;
  ReceiverWardCode?: string;
  ReceiverWardID?: string;
};

/** Weights in kg, sizes in cm. Some weights are written with a comma. */
type OrderGoods = {
  noPacks?: Amount;
  itemQty?: Amount;
  packageWeight?: Amount;
  dimWeight?: Amount;
  volumWeight?: Amount;
  weight?: Amount;
  length?: Amount;
  wide?: Amount;
  high?: Amount;
  parcels?: Parcel[];
  Value_Of_Goods?: Amount;
  CODAmt?: Amount;
  packingFee?: Amount;
  countingFee?: Amount;
  otherFee?: Amount;
  couponCode?: string;
  discountAmt?: Amount;
  product?: unknown;
  isPro?: string;
  isbiosample?: string;
  isReturnDoc?: string;
  Description?: string;
  Note?: string;
};

export type DeliveryOrderRecord = OrderAddress &
  OrderGoods & {
    DOCode?: string;
    Bill?: string;
    /** "BillWebOnline": ordered online. */
    doc_type?: string;
    /** "99": the customer has cancelled. */
    statusCode?: Amount;
    /** Only as a text does it lead to the calculator. */
    PayMethodCode?: Amount;
    PayMethod?: string;
    ServiceCode?: string;
    /** Empty until the bill's data has been entered. */
    Service?: string;
  };

/** A delivery order by its own code or by the code of its bill. */
export const scanDOBILL = courierAs('mobile')<
  [{ Bill: string; IsInfo?: 'Y'; androidKey?: string }],
  DeliveryOrderRecord
>(
  'scanDOBILL',
  // Any code but "0" is a found order, and some replies bring none.
  when({ DOCode: 'DO0001' }, ({ ReturnCode, DOCode, Bill }) => String(ReturnCode) !== '0' && Boolean(DOCode || Bill)),
);
