import { useCallback, useState } from 'react';

type Id = string | number;

/** Which of the rows are chosen. Rows that are gone are chosen no more. */
export function useSelection<Item>(rows: Item[], idOf: (row: Item) => Id) {
  const [ids, setIds] = useState<ReadonlySet<Id>>(new Set());
  const isSelected = (row: Item) => ids.has(idOf(row));
  const selected = rows.filter(isSelected);
  const inOrderChosen = [...ids].flatMap((id) => selected.filter((row) => idOf(row) === id).slice(0, 1));

  return {
    selected,
    inOrderChosen,
    isSelected,
    toggle: (row: Item) =>
      setIds(
        new Set(
          (isSelected(row) ? inOrderChosen.filter((other) => idOf(other) !== idOf(row)) : [...inOrderChosen, row]).map(
            idOf,
          ),
        ),
      ),
    areAllSelected: rows.length > 0 && selected.length === rows.length,
    /** Chooses all rows, or none when all are chosen. */
    toggleAll: () => setIds(new Set(selected.length === rows.length ? [] : rows.map(idOf))),
    /** Chooses these rows, and no others. */
    choose: (chosen: Item[]) => setIds(new Set(chosen.map(idOf))),
    clear: useCallback(() => setIds(new Set()), []),
  };
}
