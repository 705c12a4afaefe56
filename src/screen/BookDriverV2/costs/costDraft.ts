import type { Id } from '@/api/client/engine';
import type { TripCostRecord } from '@/api/transport/tripCosts';
import { isSameValue } from '@/components/data/records/sameValues';
import { amountOf } from '@/utils/numbers';
import { storedFile } from '@/utils/storedFile';
import { uuid } from '@/utils/uuid';

/** One card of the form. */
export type TripCostDraft = {
  key: string;
  /** 0 while none is chosen, like the category. */
  cost_type_id: number;
  cost_type_name: string;
  cost_category_id: number;
  cost_category_name: string;
  tax_code: string;
  invoice_number: string;
  /** As typed, without its commas. */
  amount: string;
  /** A stored photo has an id. */
  img: { uri: string; id?: Id }[];
  /** Stored photos that are to go. */
  deletedPhotos: Id[];
};

/** A blank card, or that of a stored cost. */
export const draftOf = (cost?: TripCostRecord): TripCostDraft => ({
  key: cost ? String(cost.id) : uuid(),
  cost_type_id: cost?.cost_type_id ?? 0,
  cost_type_name: cost?.Cost_Type?.cost_type_name ?? '',
  cost_category_id: cost?.cost_category_id ?? 0,
  cost_category_name: cost?.cost_category_name ?? '',
  tax_code: cost?.tax_code ?? '',
  invoice_number: cost?.invoice_number ?? '',
  amount: String(amountOf(cost?.amount) || ''),
  img: cost?.imgs?.map(({ id, image_url }) => ({ id, uri: storedFile(image_url) })) ?? [],
  deletedPhotos: [],
});

/** The card of a cost that others have changed meanwhile: what its user has not entered follows. */
export function renewed(draft: TripCostDraft, before: TripCostRecord, now: TripCostRecord): TripCostDraft {
  const old = draftOf(before);
  const names = Object.keys(old) as (keyof TripCostDraft)[];
  const entered = names.filter((name) => !isSameValue(old[name], draft[name]));
  return { ...draftOf(now), ...Object.fromEntries(entered.map((name) => [name, draft[name]])) };
}

/** Whole dong only: "150.000" is not 150. */
export const hasAmount = ({ amount }: Pick<TripCostDraft, 'amount'>) => /^\d+$/.test(amount);

export const isComplete = (draft: TripCostDraft) =>
  !!draft.cost_type_id && !!draft.cost_category_id && hasAmount(draft);

export const formOf = (tripId: Id, draft: TripCostDraft) => ({
  transport_trip_id: Number(tripId),
  cost_type_id: draft.cost_type_id,
  cost_category_id: draft.cost_category_id,
  cost_category_name: draft.cost_category_name,
  tax_code: draft.tax_code,
  invoice_number: draft.invoice_number,
  amount: Number(draft.amount),
});
