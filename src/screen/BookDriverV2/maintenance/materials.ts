/*
 * Carries the materials of a repair between the service and the form. A chosen supply becomes
 * draft fields through `draftOf`, a stored line through `lineOf`, and `bodyOf` turns the draft
 * back into a request.
 */
import type { Id } from '@/api/client/engine';
import type { RepairMaterialLine, RepairSupplyItem } from '@/api/transport/maintenances';
import type { Amount } from '@/utils/numbers';

/** A line that is being added or changed. Only a stored one has `id`. */
export type MaterialDraft = Omit<RepairSupplyItem, 'id'> & {
  material_id?: Id;
  qty?: Amount;
  unit_price?: Amount;
  id?: Id;
};

/**
 * Text that is no number makes the product NaN, which becomes 0: "3" at 850,000 gives 2,550,000,
 * "x" gives 0.
 */
export const amountOfLine = ({ qty, unit_price }: Pick<MaterialDraft, 'qty' | 'unit_price'>) =>
  Number(qty ?? 0) * Number(unit_price ?? 0) || 0;

export const draftOf = ({
  id,
  repair_supply_name,
  repair_supply_code,
  unit,
  description,
}: Partial<RepairSupplyItem> = {}) => ({
  material_id: id,
  repair_supply_name,
  repair_supply_code,
  unit,
  description,
});

/**
 * The supply's fields overwrite the line's, but `draftOf` returns no `id`, so the line keeps its
 * own. `unitPrice` is the stored total of the line, not the price of one piece.
 */
export const lineOf = (line: RepairMaterialLine) => ({
  ...line,
  ...draftOf(line.repairSupplies),
  unitPrice: amountOfLine(line),
});

export type Line = ReturnType<typeof lineOf>;

/** A stored 0 is empty; a typed "0" is not. */
export const isComplete = ({ repair_supply_name, qty, unit_price }: MaterialDraft) =>
  !!(repair_supply_name && qty && unit_price);

/**
 * `material_id` must be set by now; `isComplete` looks at the name, not at the id.
 */
export const bodyOf = (draft: MaterialDraft, maintenance_id: Id) => ({
  maintenance_id,
  repair_supplie_id: draft.material_id!,
  qty: Number(draft.qty ?? 0),
  unit: draft.unit,
  unit_price: Number(draft.unit_price ?? 0),
  amount: amountOfLine(draft),
  desc: draft.description,
});
