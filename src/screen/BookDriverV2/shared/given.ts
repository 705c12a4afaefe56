type Row = Record<string, unknown>;

/** What a row shows of these fields, where they were sent: the service fills in the others by itself. */
export const given =
  (...names: string[]) =>
  (row: object, sent: object): Row =>
    Object.fromEntries(names.filter((name) => (sent as Row)[name]).map((name) => [name, (row as Row)[name]]));
