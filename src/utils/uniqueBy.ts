/** The first row of each key: pages of a list that changes while it is read overlap. */
export function uniqueBy<Row>(rows: Row[], keyOf: (row: Row) => string | number) {
  const seen = new Set<string>();
  return rows.filter((row) => {
    const before = seen.size;
    return seen.add(String(keyOf(row))).size > before;
  });
}
