import { changing, making, type Id } from '../client/engine';
import { anything, having, otherwise, success } from '../client/rules';
import { openTickets } from '../client/services';
import type { AssetFeatureChoice } from './assets';

export type AssetFeature = {
  feature_id: Id;
  feature_name: string;
  options?: { option_id: Id; value: string }[];
};

/** A category, or a kind of asset in it. */
export type AssetCategory = {
  cate_name: string;
  children?: AssetCategory[];
  brands?: { brand_name: string }[];
  features?: AssetFeature[];
};

export const fetchCategories = openTickets<[], { data?: AssetCategory[] }>('fetchCategories', anything);
export const fetchSupplier = openTickets<[], { data?: { id: Id; supplier: string }[] }>('fetchSupplier', anything);

const told = otherwise(success, 'Có lỗi xảy ra');

export const addSupplier = making(
  openTickets<
    [
      {
        company_id: 1;
        status: 'A';
        supplier: string;
        phone: string;
        address: string;
        tax_code: string;
        email: string;
        contact_name: string;
      },
    ],
    { message?: string }
  >('addSupplier', told),
);

/** An asset as somebody has seen it. Times are written YYYY-MM-DD HH:mm:ss. */
type SeenAsset = {
  category_name: string;
  product_name: string;
  brand_name: string;
  name: string;
  quantily: string;
  isBatchAsset: boolean;
  unit: 'cái';
  usage_status: string;
  supplier_id: Id;
  supplier_name: string;
  handover_time: string;
  note: string;
  employee_check_at: string;
  employee_check: string;
  employee_check_name: string;
  declare_employee_id?: string;
  declare_employee_name?: string;
  employee_id?: string;
  employee_name?: string;
  org_name?: string;
  post_name?: string;
  manager_name: '';
  manager_ccdc: '';
  value_asset: number;
  vat: number;
};

/** Declares one asset, and answers with its id. */
export const postInventory = making(
  openTickets<[SeenAsset & { status: 'C'; features: AssetFeatureChoice[] | null }], { data: { id: Id } }>(
    'postInventory',
    having(told, 'data', { id: 1 }),
  ),
);

/** Records that an asset was looked for: "C" was found as it should be. */
export const postInventoryApproval = changing(
  openTickets<[SeenAsset & { status: 'C' | 'U'; id: Id; note_asset: string }]>('postInventoryApproval', told),
);
