/*
 * Builds the starting records for asset management: categories, single assets, batches and
 * suppliers. Small factories fill in the common fields, and each record states only what sets it
 * apart, such as a status or an open offer. The helpers for codes, holders and feature names are
 * exported, so that records added later take the same form.
 */
import type { AssetCategory } from '../../src/api/tickets/assetDeclarations';
import type {
  AssetBatchRecord,
  AssetCheckLogEntry,
  AssetFeatureChoice,
  AssetInventoryRecord,
} from '../../src/api/tickets/assets';
import { branchOf, people, postOffices, type Person } from '../cast';
import { daysAgo } from '../Ticket/notes';

const brands = (...names: string[]) => names.map((brand_name) => ({ brand_name }));
/**
 * Option ids derive from the feature's id: feature 1 has 10, 11 and 12, feature 2 has 20 and 21.
 * With more than ten values they would run into those of the next feature.
 */
const feature = (feature_id: number, feature_name: string, ...values: string[]) => ({
  feature_id,
  feature_name,
  options: values.map((value, n) => ({ option_id: feature_id * 10 + n, value })),
});
const features = [feature(1, 'Kích cỡ', 'M', 'L', 'XL'), feature(2, 'Màu sắc', 'Vàng', 'Xanh')];

/** What is sent tells a feature by its id alone. */
export const withNames = (chosen: AssetFeatureChoice[] | null | undefined) =>
  chosen?.map((choice) => ({
    ...choice,
    feature_name: features.find(({ feature_id }) => feature_id === choice.feature_id)?.feature_name,
  }));

export const categories: AssetCategory[] = [
  {
    cate_name: 'Thiết bị',
    children: ['Máy quét', 'Máy in', 'Cân điện tử'].map((cate_name) => ({
      cate_name,
      brands: brands('Sao Việt', 'An Phát'),
    })),
  },
  { cate_name: 'Đồng phục', children: ['Áo thun', 'Áo khoác'].map((cate_name) => ({ cate_name, features })) },
  { cate_name: 'Nội thất', children: [] },
];

const kinds = [
  ['Máy quét mã vạch cầm tay', 'Máy quét', 4_200_000],
  ['Máy in tem di động', 'Máy in', 2_650_000],
  ['Cân điện tử 60 kg', 'Cân điện tử', 1_500_000],
] as const;

/**
 * The fields that tie an asset to its holder, kept together so that a change of hands replaces
 * them all. Without a matching post office, post_name is undefined.
 */
export const heldBy = ({ code, name, branch, postOffice }: Person) => ({
  employee_id: code,
  employee_name: name,
  org_name: branchOf(branch).name,
  post_name: postOffices.find((office) => office.code === postOffice)?.name,
});

/**
 * Pads to five digits, so 102 becomes TS00102; a longer number is not cut.
 */
export const codeOf = (id: number) => `TS${String(id).padStart(5, '0')}`;

type Asset = AssetInventoryRecord & { log: AssetCheckLogEntry[]; batch_code?: string };
type Batch = AssetBatchRecord & { employee_id: string; stock_amount: number };

const { demo, courier, storekeeper, manager } = people;

/**
 * Kind and dates follow from the id, so they vary but stay predictable. Id 102 is a scanner (102 %
 * 3 is 0), declared 522 days ago and checked today; id 103 is a printer, declared 523 days ago and
 * checked 400 days ago. `more` is spread last and overrides any of the defaults.
 */
function asset(id: number, holder: Person, more: Partial<Asset> = {}): Asset {
  const [name, product_name, value_asset] = kinds[id % kinds.length]!;
  const created_at = daysAgo(500 + (id % 40));
  const employee_check_at = daysAgo(id % 2 ? 400 : 0);
  const by = { employee_id: storekeeper.code, employee_name: storekeeper.name };
  return {
    id,
    product_code: codeOf(id),
    name,
    category_name: 'Thiết bị',
    product_name,
    brand_name: 'Sao Việt',
    quantily: '1',
    usage_status: 'Y',
    status: 'C',
    created_at,
    employee_check_at,
    handover_time: created_at,
    ...heldBy(holder),
    supplier_id: 1,
    supplier_name: 'Công ty Thiết bị Sao Việt',
    value_asset,
    vat: 10,
    note: 'Kèm sạc và bao da.',
    image_urls: [{ URL: `asset-inventory/${id}.jpg` }],
    log: [
      { action: 'Kiểm kê', created_at: employee_check_at, ...by },
      { action: 'Khai báo', created_at, ...by },
    ],
    ...more,
  };
}

/**
 * The status is left to the caller, so the same fields describe an open offer (P, W) and a refused
 * one (R).
 */
const offeredTo = ({ code, name }: Person, handover_status: string) => ({
  handover_status,
  r_emp_code: code,
  r_emp_name: name,
  r_manager_code: manager.code,
  r_manager: manager.name,
});

/**
 * Takes the first option of each feature: option 10, 'M', and option 20, 'Vàng'.
 */
const chosenFeatures = features.map(({ feature_id, feature_name, options: [option] }) => ({
  feature_id,
  feature_name,
  option_id: option!.option_id,
  option_name: option!.value,
}));

/**
 * Every batch made here belongs to `demo`; its stock is a number, unlike the textual quantity of a
 * single asset.
 */
const batch = (batch_code: string, product_name: string, stock_amount: number): Batch => ({
  batch_code,
  name: `${product_name} đồng phục`,
  product_name,
  stock_amount,
  employee_id: demo.code,
  status: 'C',
  usage_status: 'Y',
  created_at: daysAgo(60),
  employee_check_at: daysAgo(20),
  features: chosenFeatures,
  image_urls: [{ URL: `asset-inventory/${batch_code}.jpg` }],
});

/**
 * A function, so that each call builds new records and changes to one set do not reach another;
 * the chosenFeatures array alone is shared by reference. The series at the end gives `storekeeper`
 * ids 110 to 133, with status U for every fifth from 110 on. With 107 and 108 that makes 26
 * assets, enough for a second page of 20.
 */
export const createRecords = () => ({
  assets: [
    asset(102, demo),
    asset(103, demo, { status: 'U', note_asset: 'Trầy nhẹ ở mặt sau', features: chosenFeatures }),
    asset(104, demo, offeredTo(courier, 'W')),
    asset(105, demo, {
      ...offeredTo(storekeeper, 'R'),
      usage_status: 'H',
      reason_refusal_handover: 'Máy không lên nguồn',
    }),
    asset(106, courier, { usage_status: 'N' }),
    asset(107, storekeeper, offeredTo(demo, 'P')),
    asset(108, storekeeper, offeredTo(demo, 'W')),
    ...Array.from({ length: 24 }, (_, n) => asset(110 + n, storekeeper, { status: n % 5 ? 'C' : 'U' })),
  ],
  batches: [batch('LO0021', 'Áo thun', 40), batch('LO0022', 'Áo khoác', 12)],
  suppliers: ['Công ty Thiết bị Sao Việt', 'Công ty May An Phú'].map((supplier, n) => ({ id: n + 1, supplier })),
});
