import type { Amount } from '@/utils/numbers';
import { anything } from './client/rules';
import { courier } from './client/services';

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
      ClientKey: 'mobileapp';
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
