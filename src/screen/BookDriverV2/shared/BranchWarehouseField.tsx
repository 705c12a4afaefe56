/*
 * Lets the user pick one active-status warehouse of a given branch from a searchable list. The
 * branch code goes into the query, and the rows of the answer become the options.
 */
import type { Id } from '@/api/client/engine';
import { rowsIn } from '@/api/transport/lists';
import { getWarehouses, type Warehouse } from '@/api/transport/roads';
import { useOptions } from '@/components/data/useOptions';
import { PickField } from '@/components/sheets/PickField';
import type { SheetFieldProps } from '@/components/sheets/SheetField';
import { searchHint, warehouseLabel } from './loads';

type Props = SheetFieldProps & {
  title: string;
  org_code?: string;
  chosenId?: Id;
  onPick: (warehouse: Warehouse) => void;
};

/** One of the warehouses of a branch. */
export function BranchWarehouseField({ org_code, chosenId, ...field }: Props) {
  const list = useOptions(getWarehouses, org_code ? [{ org_code, status: 'A', isAll: true }] : undefined, rowsIn, {
    warns: true,
  });
  // The caller's props are spread first, so the search hint, options and labels set here win over
  // them.
  return (
    <PickField
      {...field}
      search={searchHint}
      options={list}
      textOf={warehouseLabel}
      isChosen={({ id }) => id === chosenId}
    />
  );
}
