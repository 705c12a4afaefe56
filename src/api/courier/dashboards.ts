import type { Amount } from '@/utils/numbers';
import type { Id } from '../client/engine';
import { anything, having, saying, success } from '../client/rules';
import { bareCourier } from '../client/services';

const listed = saying(success);
const some = having(anything, 'data', []);

/** Times are milliseconds. Without an organisation, the figures are those of the whole country. */
export type DashboardQuery = {
  startDate: number;
  endDate: number;
  order?: string;
  orgid?: Id;
  orgName?: string;
  empid?: Id;
};

/** The revenue of a branch. The row without a branch code is that of the whole country. */
export type RevenueRow = {
  macn?: string | null;
  tencn?: string;
  /** From new customers: this month, and in the same days of the month before. */
  revenue_new?: number;
  revenue_new_m1?: number;
  /** The revenue of the whole span, and the planned one. */
  revenue_acc?: number;
  budget_revenue?: number;
  budget_perday?: number;
  /** The revenue of the last day, and of the day a week before it. */
  revenue_d?: number;
  revenue_d1?: number;
};

export const getRevenueDataWh = bareCourier<[DashboardQuery], { data?: RevenueRow[] }>('getRevenueDataWh', listed);

type Figure = 'revenue' | 'netprofit' | 'payroll' | 'outsourcing' | 'fuel' | 'commission' | 'comp' | 'compensation';

/** Each figure of the year, of the month (`_m`) and of the last day (`_d`), and as planned (`_budget`). */
export type FinanceRow = Partial<Record<`${Figure}${'' | '_budget'}${'' | '_m' | '_d'}`, number>>;

export const FinanceDataWh = bareCourier<[DashboardQuery], { data?: FinanceRow[] }>('FinanceDataWh', listed);

/** What customers owe too long, and what employees have collected and not handed over. */
export type DebtRow = { cus_deb?: number; emp_deb?: number };

export const DebtDataWh = bareCourier<[DashboardQuery], { data?: DebtRow[] }>('DebtDataWh', listed);

export type OpsRow = {
  /** Bills that were not delivered in time, and documents that did not come back. */
  import_total?: Amount;
  debtdocument_total?: Amount;
  avr_price?: Amount;
  delivery_rate?: Amount;
  new_customer?: Amount;
  new_customer_m?: Amount;
  new_customer_rev?: Amount;
  new_customer_rev_m?: Amount;
};

export const OpsDataWh = bareCourier<[DashboardQuery], { data?: OpsRow[] }>('OpsDataWh', listed);

type Service = 'hoa_toc' | 'cpn' | 'tk' | 'cpn_ngoai_mien' | 'db_ngoai_mien' | 'noi_mien' | 'noi_vung' | 'mes';

/** Bills (`sl_`) and kilograms (`tl_`) in all and by service, and the share of each service in per cent (`p_`). */
type Goods = { total_bill?: number; total_tl?: number } & Partial<
  Record<`${'' | 'p_'}${'sl' | 'tl'}_${Service}`, number>
>;

export type WarehouseDestination = Goods & { org_id: Id; org_code?: string; org_name?: string };
export type WarehouseRow = Goods & {
  warehourse_code?: string;
  warehourse_name?: string;
  details?: WarehouseDestination[] | null;
};

/** What has come into the warehouses, or left them without a trip or with one. */
export const getDashBoardWarehouse = bareCourier<
  [{ fromDate: number; toDate: number; typeDb: 'wiw' | 'wew_no_trip' | 'wew_with_trip'; bpartnerID?: Id }],
  { data: WarehouseRow[] }
>('getDashBoardWarehouse', some);

/** The address of a page of the ERP. */
export const getDashboardErp = bareCourier<[{ ad_user_id?: Id; dashboard?: number }], { data?: string }>(
  'getDashboardErp',
  anything,
);

/** The employees of a division, in all and by branch. */
export type HeadcountBlock = {
  department_block_name?: string;
  total_emp?: number;
  child?: { org_code?: string; org_name?: string; total_emp?: number }[];
};

export const getHookDsbEmpCurrent = bareCourier<[], { data: HeadcountBlock[] }>('getHookDsbEmpCurrent', some);

export type HeadcountMonth = {
  month: Id;
  year: Id;
  data?: { department_block_id: number; total_emp?: number }[];
};

export const getHookDsbEmpLastMonth = bareCourier<[{ month: string; year: string }], { result: HeadcountMonth[] }>(
  'getHookDsbEmpLastMonth',
  saying(having(success, 'result', [])),
);

/** Who of a branch came on a day, came or went at the wrong time, was on leave, or did not check in. */
export type AttendanceRow = {
  org_code?: string;
  org_name?: string;
  total_emp?: number;
  total_on_time?: number;
  total_late?: number;
  total_leave?: number;
  total_no_in_out?: number;
};

export const getOverallTimekeeping = bareCourier<
  [{ day: string; month: string; year: string }],
  { data: AttendanceRow[] }
>('getOverallTimekeeping', some);
