type Row = Record<string, unknown>;

/**
 * What a row shows of these fields, where they were sent: the service fills in the others by itself. One that the row
 * lacks says nothing.
 */
export const given =
  (...names: string[]) =>
  (row: Row, sent: object): Row =>
    Object.fromEntries(
      names.filter((name) => (sent as Row)[name] && row[name] !== undefined).map((name) => [name, row[name]]),
    );
