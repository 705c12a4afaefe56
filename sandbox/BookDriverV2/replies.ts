import type { Id } from '../../src/api/client/engine';
import type { PageQuery } from '../../src/api/transport/lists';
import { searchable } from '../../src/utils/texts';
import { pageOf } from '../paging';

// How transport management reads a query and words a reply. A query brings everything as text.

export const isSame = (one: unknown, other: unknown) => String(one) === String(other);

export const byId = <Row extends { id: Id }>(rows: Row[], id: unknown) => rows.find((row) => isSame(row.id, id));

export const nextId = (rows: { id: Id }[]) => Math.max(0, ...rows.map(({ id }) => Number(id))) + 1;

export const isSet = (flag: unknown) => isSame(flag, true);

/** A filter that is missing or empty lets everything pass. */
export const fits = (value: unknown, wanted: unknown) => !wanted || isSame(value, wanted);

export const mentions = (texts: (string | undefined)[], wanted?: string) =>
  texts.some((text) => searchable(text).includes(searchable(wanted)));

/** The bounds are milliseconds; the last day counts to its end. */
export function isWithin(time: string | undefined, first?: number | string, last?: number | string) {
  const at = new Date(time ?? 0).getTime();
  return !first || (at >= Number(first) && at <= new Date(Number(last || first)).setHours(23, 59, 59, 999));
}

/** So many hours from now, as the service writes times. */
export const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
export const inDays = (days: number) => inHours(days * 24);

/** A list: one page of it, or all where no page is asked for. */
export function rowsOf<Row, Counts = object>(rows: Row[], { page, limit }: PageQuery = {}, counts?: Counts) {
  const data = page || limit ? pageOf(rows, page, limit).rows : rows;
  return { success: true, data: { data, page: { total: rows.length, ...(counts as Counts) } } };
}

export const refuse = (message: string) => ({ success: false, message });

export const found = <Data>(data: Data | undefined, missing: string) =>
  data ? { success: true, data } : refuse(missing);
