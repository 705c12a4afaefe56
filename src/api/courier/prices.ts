import type { Amount } from '@/utils/numbers';
import { anything, returnCode, saying, when } from '../client/rules';
import { bareCourier, bareExpress, courier, express } from '../client/services';
import type { Parcel } from './bills';

/** What a shipment costs, and the weights on which it was reckoned. */
export type PriceQuote = {
  ControlAmt?: Amount;
  CtrlPostage?: Amount;
  SuburbsFee?: Amount;
  DeliveryFee?: Amount;
  Cod?: Amount;
  InsuranceFee?: Amount;
  CountingFee?: Amount;
  PackingFee?: Amount;
  LiftingFee?: Amount;
  PriceWeight?: Amount;
  VolumetricWeight?: Amount;
  DateExpected?: string;
};

type Shipment = {
  androidKey?: string;
  SenderProvince: string;
  SenderDistrict: string;
  ReceiverProvince: string;
  ReceiverDistrict: string;
  Sender: string;
  Receiver: '';
  PayMethod: string;
  Service: string;
  PackageNo: Amount;
  Weight: string;
  DimensionWeight: Amount;
  ItemQty: Amount;
  Wide?: Amount;
  High?: Amount;
  Long?: Amount;
  CODAmt: Amount;
  CargoValue: Amount;
};

/** The price of a shipment. Online orders give their parcels in place of one size. */
export const calculatorQOV = bareCourier<
  [Shipment & { CountingFee?: Amount; PackingFee?: Amount; parcels?: Parcel[]; product_value?: unknown }],
  PriceQuote
>('calculatorQOV', returnCode('0'), { adds: 'account' });

/** `DatePrice` is the time whose prices hold, written as `DatePriceFormat` says. */
export const CalculatorActionQOX = bareExpress<
  [Shipment & { DatePrice?: string; DatePriceFormat: 'ddMMyyyyHHmmss'; utm_source?: string }],
  PriceQuote & { ReturnCode?: Amount }
>('CalculatorActionQOX', anything, { adds: 'account' });

/** The services of the express brand. Only some of them are offered. */
export const fetchServiceQOX = bareExpress<
  [],
  { ServiceList?: { ServiceCode: string; ServiceName: string; IsWebDisplay?: boolean }[] }
>('fetchServiceQOX', anything);

/** The fee for a pickup ("N") or a delivery ("T") beyond the ordinary distance. */
export const controlCodFeeKm = courier<
  [
    {
      km: number;
      Bill: string;
      Type: 'N' | 'T';
      cityCode?: string;
      districtCode?: string;
      serviceCode?: string;
    },
  ],
  { Cod?: Amount }
>('controlCodFeeKm', saying(returnCode(), 'Số km không nằm trong cấu hình đơn giá'));

const customer = { ReturnCode: '200', Data: { value: 'KH01', name: 'Công ty An Phú' } };

type Question = { CustomerValue: string };
type Customer = { Data?: { value?: string; name?: string } };

/** A contract customer by code. For the logistics brand only the text "200" is one; the number is none. */
export const getInfoCustomerQOV = courier<[Question], Customer>(
  'getInfoCustomerQOV',
  saying(when(customer, ({ ReturnCode }) => ReturnCode === '200')),
);
export const fetchInfoCustomerQOX = express<[Question], Customer>(
  'fetchInfoCustomerQOX',
  saying(when(customer, ({ ReturnCode }) => String(ReturnCode) === '200')),
);
