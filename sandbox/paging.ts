type Figure = number | string | undefined;

/** One page of a list, counted from 1, with what services say about the rest. A query brings its figures as text. */
export function pageOf<Row>(rows: Row[], page: Figure = 1, size: Figure = 10) {
  const last = Number(page) * Number(size);
  return {
    rows: rows.slice(last - Number(size), last),
    total: rows.length,
    pages: Math.ceil(rows.length / Number(size)),
  };
}
