import type { Id, Making } from '@/api/client/engine';
import type { SubAppName } from '@/constants/subApps';
import { momentOf } from '@/utils/dateTexts';
import { isSameValue } from './sameValues';

type Time = string | number | null | undefined;

/** The record that an operation sends. */
type Sent<Args extends unknown[]> = Extract<Args[number], object>;

/** Where the service lists such records. */
type Rows<Args extends unknown[], Row> = (...args: Args) => Promise<Row[] | null | undefined>;

/** What tells a record from its like: no request carries a key of its own. */
type Marks<Args extends unknown[], Row> = {
  /**
   * How a new row is known: by the time at which the service made it; since it was not in the "list" before it was sent,
   * which is one request more; or by its "content", where there can be only one such record.
   */
  newBy: 'list' | 'content' | ((row: Row) => Time);
  /** What a row shows of what was sent, under the names under which it was sent. Name all that it shows. */
  shown: (row: Row, ...args: Args) => { [Name in keyof Sent<Args>]?: unknown };
  /** What names a row, if that is not its `id`. */
  keyOf?: (row: Row) => Id | undefined;
  /** That is not what the service calls the record: an upload that needs its id stays with the user. */
  lacksId?: boolean;
  /** A stored record in the user's words. */
  tell?: (row: Row) => string;
  /** It has run its course since it was sent: whoever sends its like means another one. */
  isOver?: (row: Row) => boolean;
};

type Request<Args extends unknown[], Reply> = {
  /** Doubts are kept under it, across restarts. */
  name: string;
  /** Whose user sends it. */
  subApp: SubAppName;
  make: Making<Args, Reply>;
  /** The thing that the record is about, such as its trip. A doubt about one thing holds up no other. */
  about?: (...args: Args) => unknown;
  /** Fields that every press fills anew, such as the time. */
  stamps?: (keyof Sent<Args>)[];
  /** No screen shows such records: nobody can check whether one is stored. */
  isShownNowhere?: boolean;
  /** The id that the reply gives the record, if that is not its `data.id` or `id`. */
  idIn?(reply: Reply): Id | undefined;
};

type Listed<Args extends unknown[], Row> = Marks<Args, Row> & { rows: Rows<Args, Row> };

export type RecordKind<Args extends unknown[], Reply, Row> = Request<Args, Reply> & { listed?: Listed<Args, Row> };

/** A stored record: as the service answered, or as it lists it, where the answer was lost. */
export type Made<Reply, Row> = { id?: Id; reply?: Reply; row?: Row };

/**
 * A kind of record that a service makes, or of step that it takes once. Where no `rows` can be looked at, a lost answer
 * leaves the user to decide: the record may be stored.
 */
export const recordKind = <Args extends unknown[], Reply, Row = never>(
  request: Request<Args, Reply>,
  rows?: Rows<Args, Row>,
  marks?: Marks<Args, Row>,
): RecordKind<Args, Reply, Row> => ({ ...request, listed: rows && marks && { rows, ...marks } });

export const keyOf = <Args extends unknown[], Row>(listed: Listed<Args, Row>, row: Row) =>
  listed.keyOf ? listed.keyOf(row) : (row as { id?: Id }).id;

export function idIn<Args extends unknown[], Reply, Row>(kind: RecordKind<Args, Reply, Row>, reply: Reply) {
  if (kind.idIn) return kind.idIn(reply);
  const { data, id } = reply as { data?: { id?: Id } | null; id?: Id };
  return data?.id ?? id;
}

const recordIn = (args: unknown[]) =>
  (args.find((arg) => typeof arg === 'object' && arg !== null) ?? {}) as Record<string, unknown>;

/** How exactly a service dates its rows. */
function unitOf(time: string | number) {
  if (/^\d+$/.test(String(time)) || /:\d\d:\d\d/.test(String(time))) return 'second';
  return /:\d\d/.test(String(time)) ? 'minute' : 'day';
}

/** Whether a row may be the record that was sent with `args`, at `since` by the service's clock. */
export function isRecordOf<Args extends unknown[], Row>(
  { shown, newBy }: Listed<Args, Row>,
  stamps: PropertyKey[] = [],
  row: Row,
  args: Args,
  since: number,
) {
  if (typeof newBy === 'function') {
    const made = newBy(row);
    if (!made || !momentOf(made).isValid() || momentOf(made).isBefore(since, unitOf(made))) return false;
  }
  const sent = recordIn(args);
  return Object.entries(shown(row, ...args)).every(
    ([name, value]) => stamps.includes(name) || isSameValue(value, sent[name]),
  );
}

/** What was sent, without what each press fills anew. */
export function contentOf(stamps: PropertyKey[] = [], args: unknown[]) {
  const record = recordIn(args);
  const lasting = Object.fromEntries(Object.entries(record).filter(([name]) => !stamps.includes(name)));
  return JSON.stringify(args.map((arg) => (arg === record ? lasting : arg)));
}
