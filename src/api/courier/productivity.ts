import type { Amount } from '@/utils/numbers';
import { anything, success } from '../client/rules';
import { bareCourier, courier } from '../client/services';

export type ProductivityRow = {
  service?: string;
  weightLever?: string;
  qtyBill?: number;
  totalAmt?: Amount;
  contractNoNew?: Amount;
};

/** `TotalAmt` is the wage before the quota, `ContractNoNew` the quota, and the others are deductions. */
export type ProductivitySummary = {
  TotalAmt?: Amount;
  ContractNo?: Amount;
  ContractNoNew?: Amount;
  Total_Sub?: Amount;
  Total_Sub_LT?: Amount;
  Total_Sub_LH?: Amount;
  Total_Sub_CT?: Amount;
};

type Figures<Rows> = { data?: Rows; paging?: ProductivitySummary };
type WeightReply = Figures<ProductivityRow[] | Figures<ProductivityRow[]>>;

/** What a courier has earned, by weight. */
export const GetProductivityDataWeight = courier<
  [
    {
      page?: 1;
      Page?: 1;
      limit: 999;
      BPartnerCode?: number | string;
      StartDate: number;
      EndDate: number;
    },
  ],
  { success?: boolean } & WeightReply
>('GetProductivityDataWeight', anything);

/** The figures stand in the reply itself or one level down. Without rows there is no answer. */
export function weightFigures({ data, paging }: WeightReply) {
  if (Array.isArray(data)) return { rows: data, summary: paging ?? {} };
  return { rows: data?.data, summary: data?.paging ?? paging ?? {} };
}

/** Points, as the only row of the list. */
export const getProductivity = courier<
  [
    {
      androidKey: string;
      cbPartnerID?: number | string;
      fromDate: number;
      toDate: number;
      action: 0;
    },
  ],
  { data?: { productivity?: Amount }[] }
>('getProductivity', anything);

/** Deliveries and pickups, in all and by day, as the only row of the list. */
export const getDataTHNS = bareCourier<
  [
    {
      startDate: number;
      endDate: number;
      bpartnerID?: number | string;
      action: 0;
      imei: string;
      androidKey: string;
    },
  ],
  {
    data?: {
      Totaltra?: number;
      Totalnhan?: number;
      detail?: { ngay: string | number; countBillDelivery?: number; countBillPickup?: number }[];
    }[];
  }
>('getDataTHNS', anything);

/** How much a courier may owe and does owe, as the only row of the list. */
export const getDataDebtLimit = bareCourier<
  [{ partnerCode: string }],
  { data?: { han_muc?: Amount; total_amt?: Amount }[] }
>('getDataDebtLimit', anything);

export type CountedBill = { bill: string; do_code?: string; total_fee?: Amount; cod_amount?: Amount };

/** The bills behind a figure: "PIC" pickups, "DEL" deliveries. Days are written YYYY-MM-DD. */
export const getBillDReceiverDelivery = courier<
  [
    {
      androidkey: string;
      fromDate: string;
      toDate: string;
      type: 'PIC' | 'DEL';
      bill?: string;
    },
  ],
  { data?: { list_pick?: CountedBill[]; list_delivery?: CountedBill[] } }
>('getBillDReceiverDelivery', success);
