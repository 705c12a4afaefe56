import { useState } from 'react';

type Id = string | number;

/** Which of the rows are chosen. Rows that are gone are chosen no more. */
export function useSelection<Item>(rows: Item[], idOf: (row: Item) => Id) {
  const [ids, setIds] = useState<ReadonlySet<Id>>(new Set());
  const isSelected = (row: Item) => ids.has(idOf(row));
  const selected = rows.filter(isSelected);

  return {
    selected,
    isSelected,
    toggle: (row: Item) =>
      setIds(new Set((isSelected(row) ? selected.filter((other) => other !== row) : [...selected, row]).map(idOf))),
    areAllSelected: rows.length > 0 && selected.length === rows.length,
    /** Chooses all rows, or none when all are chosen. */
    toggleAll: () => setIds(new Set(selected.length === rows.length ? [] : rows.map(idOf))),
    /** Chooses these rows, and no others. */
    choose: (chosen: Item[]) => setIds(new Set(chosen.map(idOf))),
    clear: () => setIds(new Set()),
  };
}
