/*
 * Turns a stored asset into form values and form values back into the body that is sent, with the
 * validation in between. `formOf` fills the form, `offerFor` works out which types, brands and
 * features the chosen category allows, and `rulesFor` uses that offer to decide what is required.
 * `seenAsset` then builds the shared part of a declaration and a check. The functions leave the
 * form they are given unchanged.
 */
import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import { allPages } from '@/api/client/pages';
import type { AssetCategory } from '@/api/tickets/assetDeclarations';
import {
  assetPagesOfCode,
  assetPagesOfEmployee,
  type AssetFeatureChoice,
  type AssetInventoryRecord,
} from '@/api/tickets/assets';
import type { Photo } from '@/platform/images';
import { dateFormatYMD_hms24h, dayText } from '@/utils/dateTexts';
import { isSameId } from '@/utils/ids';
import { amountOf } from '@/utils/numbers';
import { decimal, required, type Rules } from '@/utils/rules';
import { textOf } from '@/utils/texts';

/** Its assets are counted in pieces. */
export const uniforms = 'Đồng phục';

/**
 * Read at each call, so a blank form gets the time it was made and `seenAsset` the time the body
 * is built.
 */
const now = () => dayjs().format(dateFormatYMD_hms24h);

/** A check stores the whole record anew, so the form takes all that the record has. */
export const formOf = (asset?: AssetInventoryRecord) => ({
  name: asset?.name ?? '',
  value: textOf(asset?.value_asset),
  vat: textOf(asset?.vat),
  category: asset?.category_name ?? '',
  type: asset?.product_name ?? '',
  brand: asset?.brand_name ?? '',
  supplier_id: (asset?.supplier_id ?? '') as Id,
  supplier_name: asset?.supplier_name ?? '',
  count: '1',
  pieces: textOf(asset?.quantily),
  features: (asset?.features ?? []) as AssetFeatureChoice[],
  usage_status: asset ? (asset.usage_status ?? '') : 'Y',
  handover_time: dayText(asset?.handover_time, dateFormatYMD_hms24h) || now(),
  note: asset?.note ?? '',
  note_asset: asset?.note_asset ?? '',
  isChecked: asset?.status === 'C',
  /** Of a new one. */
  photo: undefined as Photo | undefined,
});

/**
 * Derived from `formOf`, so a field added there also becomes part of the form's type.
 */
export type AssetForm = ReturnType<typeof formOf>;

/** An asset that is being checked, with its form. */
export type CheckedAsset = AssetForm & { asset: AssetInventoryRecord };

/** As the service has it now, whoever holds it by then. */
export async function storedAsset({ id, product_code, employee_id: employeeId = '' }: AssetInventoryRecord) {
  // A product code finds the asset under any holder. Without one, only the assets of the employee
  // named in the given record are searched.
  const rows = product_code
    ? await allPages(assetPagesOfCode, { product_code })
    : await allPages(assetPagesOfEmployee, { employeeId });
  // Matched by id, since either search may bring other assets too.
  const asset = rows.find((one) => isSameId(one.id, id));
  // Undefined when the asset is not among the rows, so callers must handle that case.
  return asset && { ...formOf(asset), asset };
}

/** Brands and features are those of the type, or of a category without types. */
export function offerFor({ category, type }: AssetForm, categories: readonly AssetCategory[]) {
  const chosen = categories.find(({ cate_name }) => cate_name === category);
  const types = chosen?.children ?? [];
  // If the category has types, only the chosen type counts. Until one is chosen the source is
  // undefined, and brands and features are empty lists even if the category has its own.
  const source = types.length > 0 ? types.find(({ cate_name }) => cate_name === type) : chosen;
  return {
    types: types.map(({ cate_name }) => cate_name),
    brands: source?.brands?.map(({ brand_name }) => brand_name) ?? [],
    features: source?.features ?? [],
  };
}

export const optionOf = ({ features }: AssetForm, id: Id) => features.find(({ feature_id }) => feature_id === id);

/**
 * Keeps one choice per feature: a second choice for the same feature replaces the first in its
 * place, and a new feature goes to the end. The result is a new array.
 */
export const withOption = (form: AssetForm, choice: AssetFeatureChoice) =>
  optionOf(form, choice.feature_id)
    ? form.features.map((one) => (one.feature_id === choice.feature_id ? choice : one))
    : [...form.features, choice];

/** A percentage, or an amount. For its decimals, some keyboards offer a comma alone. */
function vatOf(text: string) {
  const vat = amountOf(text);
  // The comma is read as a decimal point only after the plain reading fails: if `amountOf` gives
  // NaN for "7,5", it is asked again with "7.5".
  return Number.isNaN(vat) ? amountOf(text.replace(',', '.')) : vat;
}

/**
 * The rules close over the categories, so they must be built anew when another list is loaded.
 */
export const rulesFor = (categories: readonly AssetCategory[]): Rules<AssetForm> => ({
  name: required,
  value: required,
  // An empty text is caught first. The decimal rule then sees the number as `vatOf` reads it, the
  // same value that `seenAsset` sends.
  vat: (vat) => required(vat) ?? decimal(String(vatOf(vat))),
  category: required,
  supplier_name: required,
  // Required only where there is something to choose; a category without types would otherwise
  // block the form.
  type: (type, form) => (offerFor(form, categories).types.length > 0 ? required(type) : undefined),
  brand: (brand, form) => (offerFor(form, categories).brands.length > 0 ? required(brand) : undefined),
  // "0" and "abc" both become an empty text here and count as not filled in, while "3" passes as
  // 3.
  count: (count) => required(parseInt(count, 10) || ''),
  pieces: (pieces, { category }) => (category === uniforms ? required(pieces) : undefined),
  // Goes through the features on offer, not those in the form, so a feature never touched is found
  // as well. The result is the first message, or undefined when all have an option.
  features: (_, form) =>
    form.category === uniforms
      ? offerFor(form, categories)
          .features.map(({ feature_id }) => required(optionOf(form, feature_id)?.option_id))
          .find(Boolean)
      : undefined,
});

/**
 * The part of a record that says who holds the asset. `seenAsset` writes its id and name twice, as
 * declarer and as employee; the checker is passed separately and may be someone else.
 */
type Holder = Pick<AssetInventoryRecord, 'employee_id' | 'employee_name' | 'org_name' | 'post_name'>;

/** What a declaration and a check both send. */
export const seenAsset = (form: AssetForm, checker: { code: string; name?: string }, holder: Holder) =>
  ({
    category_name: form.category,
    product_name: form.type,
    brand_name: form.brand,
    name: form.name,
    quantily: form.category === uniforms ? form.pieces : '1',
    isBatchAsset: form.category === uniforms,
    unit: 'cái',
    usage_status: form.usage_status,
    supplier_id: form.supplier_id,
    supplier_name: form.supplier_name,
    handover_time: form.handover_time,
    note: form.note,
    employee_check_at: now(),
    employee_check: checker.code,
    employee_check_name: checker.name ?? '',
    declare_employee_id: holder.employee_id,
    declare_employee_name: holder.employee_name,
    employee_id: holder.employee_id,
    employee_name: holder.employee_name,
    org_name: holder.org_name,
    post_name: holder.post_name,
    manager_name: '',
    manager_ccdc: '',
    value_asset: amountOf(form.value),
    vat: vatOf(form.vat),
  }) as const;
