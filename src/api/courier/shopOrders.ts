import type { Amount } from '@/utils/numbers';
import { changing, making, type Fields } from '../client/engine';
import { returnCode, returnCodeIfAny, saying } from '../client/rules';
import { courier } from '../client/services';

/** Where orders may go. */
type Address = {
  addressCode: string;
  addressName: string;
  contactName: string;
  contactPhone: string;
  fullAddress: string;
  provinceAreaCode: string;
  districtAreaCode: string;
  wardAreaCode: string;
};

export type AddressBookEntry = Address & {
  provinceAreaName?: string;
  districtAreaName?: string;
  wardAreaName?: string;
  /** "Y": the one that is used. */
  addressDefault?: string;
};

export const GetListAddressByAndroidKey = courier<[{ AndroidKey: string }], { data?: AddressBookEntry[] }>(
  'GetListAddressByAndroidKey',
  returnCode(),
);

const storeAddress = courier<[{ AndroidKey: string } & Address & { default: 'Y' }]>(
  'CreatAddressBooksForEmployee',
  returnCodeIfAny,
);

/** Stores an address as the one that is used. */
export const CreatAddressBooksForEmployee = changing(storeAddress);
/** Adds an address that the book does not have yet, and uses it. */
export const addAddress = making(storeAddress);

/** A line of a refused order. `quantity` is as many as there may be. */
export type OrderItemResult = { productValue: string; quantity?: Amount; success?: boolean };

/** The lines for which an order was refused. */
export const refusedItems = ({ Data }: Fields) =>
  Array.isArray(Data) ? (Data as OrderItemResult[]).filter(({ success }) => success === false) : [];

const ordered = returnCode();

/** Orders what one branch sells. */
export const CreateProductOrder = making(
  courier<
    [
      {
        NoPacks: number;
        OrgCode: string;
        TotalFee: number;
        /** "04" is paid on receipt, "03" taken from the salary. */
        PayMethod: '03' | '04';
        OrderItems: { productValue: string; price: Amount; quantity: string }[];
        Receiver: Omit<Address, 'addressName'>;
      },
    ]
  >('CreateProductOrder', {
    ...ordered,
    refusal: (reply) => (refusedItems(reply).length ? 'Có sản phẩm lỗi vui lòng kiểm tra lại' : ordered.refusal(reply)),
  }),
);

export type ShopOrderRecord = {
  id: number | string;
  orderValue: string;
  /** A status of `SHOP_ORDER_STATUS`. */
  orderStatusCode?: string;
  ngaygiaodich?: string | number;
  totalPrice?: Amount;
  /** How it is paid, in the words of the list and of the order itself. */
  httt?: string;
  paymentType?: string;
  partnerName?: string;
  receiverPhone?: string;
  receiverAddress?: string;
  receiverDistrict?: string;
  receiverCity?: string;
  /** The bill that brings it. */
  deliverOrder?: string | null;
  details?: { productName?: string; quantity?: Amount; price?: Amount; img?: { linkimg: string }[] }[];
};

/** Times are milliseconds; "01" or no status asks for all. */
export const GetListProductOrders = courier<
  [{ partnerCode: string; fromDate: number; toDate: number; status: string }],
  { Data?: ShopOrderRecord[] }
>('GetListProductOrders', saying(returnCode()));
