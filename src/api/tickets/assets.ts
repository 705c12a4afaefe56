import type { Amount } from '@/utils/numbers';
import type { Id } from '../client/engine';
import { pageCount, pagesOf } from '../client/pages';
import { saying, success, withRows } from '../client/rules';
import { openTickets } from '../client/services';

/** One of the features of an asset, with the option that was chosen for it. */
export type AssetFeatureChoice = { feature_id: Id; option_id: Id; option_name: string; feature_name?: string };

/** What an asset and a batch of assets have in common. */
type Held = {
  name?: string;
  product_name?: string;
  features?: AssetFeatureChoice[] | null;
  /** "Y" in use, "N" not in use, else broken. */
  usage_status?: string;
  /** "C" checked, "U" not checked. */
  status?: string;
  created_at?: string;
  employee_check_at?: string;
  /** A status of `ASSET_HANDOVER_STATUS`, while it changes hands. */
  handover_status?: string | null;
  /** The head of department who approves that. */
  r_manager_code?: string;
  r_manager?: string;
  reason_refusal_handover?: string;
  image_urls?: { URL: string }[] | null;
};

export type AssetInventoryRecord = Held & {
  id: Id;
  product_code?: string;
  category_name?: string;
  brand_name?: string;
  quantily?: Amount;
  /** Who has it. */
  employee_id?: string;
  employee_name?: string;
  org_name?: string;
  post_name?: string;
  supplier_id?: Id;
  supplier_name?: string;
  handover_time?: string;
  note?: string;
  note_asset?: string;
  value_asset?: Amount;
  vat?: Amount;
  /** Who is to get it. */
  r_emp_code?: string;
  r_emp_name?: string;
};

/** Like assets under one code. */
export type AssetBatchRecord = Held & { batch_code: string; stock_amount?: Amount };

type Assets = { data?: AssetInventoryRecord[]; total?: number };

const listed = saying(success);
const read = ({ data, total }: Assets) => ({ items: data, lastPage: pageCount(total, 20) });
const page = (number: number) => ({ page: number, limit: 20 }) as const;
/** The service counts by 20 without being told. */
const laterPage = (number: number) => (number > 1 ? { page: number } : {});

/** Who may check assets. */
export const fetchEmpInventory = openTickets<[], { data?: { user_id: Id }[] }>('fetchEmpInventory', listed);

/** The assets of one employee. */
export const fetchListInventory = openTickets<
  [{ employeeId: string; page: number; limit: 20; asset_type: 2; is_active: 'Y' }],
  Assets
>('fetchListInventory', listed);
export const assetPages = pagesOf(fetchListInventory, page, read);

/** The assets that an employee may hand over. */
export const fetchListInventoryOdd = openTickets<
  [{ employeeId: string; page: number; limit: 20; asset_type: 2; status: 'C'; is_not_handedover: true }],
  Assets
>('fetchListInventoryOdd', listed);
export const freeAssetPages = pagesOf(fetchListInventoryOdd, page, read);

/** The assets that others are handing over to an employee. */
export const fetchListInventoryAccept = openTickets<
  [{ r_emp_code_temp: string; handover_status: 'P,W'; page?: number; limit?: 20 }],
  Assets
>('fetchListInventoryAccept', listed);
export const offeredAssetPages = pagesOf(
  fetchListInventoryAccept,
  (number): { page?: number; limit?: 20 } => (number > 1 ? page(number) : {}),
  read,
);

/** The assets to check: those of an employee, or those with an asset code. */
export const fetchListInventoryEmp = openTickets<[{ employeeId: string; page?: number }], Assets>(
  'fetchListInventoryEmp',
  listed,
);
export const fetchListInventoryAsset = openTickets<[{ product_code: string; page?: number }], Assets>(
  'fetchListInventoryAsset',
  listed,
);
export const assetPagesOfEmployee = pagesOf(fetchListInventoryEmp, laterPage, read);
export const assetPagesOfCode = pagesOf(fetchListInventoryAsset, laterPage, read);

export type AssetCheckLogEntry = {
  action?: string;
  created_at?: string;
  employee_id?: string;
  employee_name?: string;
};

/** When an asset was checked, and by whom. */
export const fetchListCheckLog = openTickets<[id: Id], { data?: AssetCheckLogEntry[] }>('fetchListCheckLog', listed);

type Batches = { data?: AssetBatchRecord[] };

export const fetchInventoryLo = openTickets<[{ employee_id: string; in_stock: true }], Batches>(
  'fetchInventoryLo',
  listed,
);
export const searchInventoryLo = openTickets<
  [{ batch_code: string; employee_id: string; in_stock: true }],
  { data: [AssetBatchRecord, ...AssetBatchRecord[]] }
>(
  'searchInventoryLo',
  saying(
    withRows(success, 'data', { batch_code: 'LO01', name: 'Áo đồng phục', stock_amount: 20 }),
    'không tìm thấy lô',
  ),
);
