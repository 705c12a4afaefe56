import type { Id } from '@/api/client/engine';
import { getWarehouses, type Warehouse } from '@/api/transport/roads';
import { useLoad } from '@/components/data/useLoad';
import { PickField } from '@/components/sheets/PickField';
import type { SheetFieldProps } from '@/components/sheets/SheetField';
import { optionsOf, searchHint, warehouseLabel } from './loads';

type Props = SheetFieldProps & {
  title: string;
  org_code?: string;
  chosenId?: Id;
  onPick: (warehouse: Warehouse) => void;
};

/** One of the warehouses of a branch. */
export function BranchWarehouseField({ org_code, chosenId, ...field }: Props) {
  const list = useLoad(getWarehouses, org_code ? [{ org_code, status: 'A', isAll: true }] : undefined, {
    asksOnReturn: false,
  });
  return (
    <PickField
      {...field}
      search={searchHint}
      {...optionsOf(list)}
      textOf={warehouseLabel}
      isChosen={({ id }) => id === chosenId}
    />
  );
}
