import type { Id, Making } from '@/api/client/engine';
import type { SubAppName } from '@/constants/subApps';
import { momentOf } from '@/utils/dateTexts';
import type { Doubt } from './doubts';
import { isSameValue } from './sameValues';

type Time = string | number | null | undefined;

/** The record that an operation sends. */
type Sent<Args extends unknown[]> = Extract<Args[number], object>;

/** Where the service lists such records. */
type Rows<Args extends unknown[], Row> = (...args: Args) => Promise<Row[] | null | undefined>;

/** What tells a record from its like: no request carries a key of its own. */
type Marks<Args extends unknown[], Row> = {
  /**
   * How a new row is known: by the time at which the service made it; since it was not in the "list" just before it was
   * sent, which is one request more; or by its "content", where there can be only one such record.
   */
  newBy: 'list' | 'content' | ((row: Row) => Time);
  /** What a row shows of what was sent, under the names under which it was sent. Name all that it shows. */
  shown: (row: Row, ...args: Args) => { [Name in keyof Sent<Args>]?: unknown };
  /** Asks for what `shown` needs and the list does not tell. It is asked for once an answer is lost. */
  complete?: (rows: Row[], ...args: Args) => Promise<Row[]>;
  /** What names a row among all of its kind, whatever they are about, if that is not its `id`. */
  keyOf?: (row: Row) => Id | undefined;
  /** That is not what the service calls the record: an upload that needs its id stays with the user. */
  lacksId?: boolean;
  /** A stored record in the user's words. */
  tell?: (row: Row) => string;
  /** It has run its course since it was sent: whoever sends its like means another one. */
  isOver?: (row: Row) => boolean;
  /** What whoever has changed something since can do about a stored one. */
  advice?: string;
};

type Request<Args extends unknown[], Reply, Name extends string = string> = {
  /** Doubts are kept under it, across restarts. */
  name: Name;
  /** Whose user sends it. */
  subApp: SubAppName;
  make: Making<Args, Reply>;
  /** The thing that the record is about, such as its trip. A doubt about one thing holds up no other. */
  about?: (...args: Args) => unknown;
  /** What tells two wishes from different forms apart, such as the day of a leave. In the same form it is corrected. */
  wish?: (...args: Args) => unknown;
  /** Fields that every press fills anew, such as the time. */
  stamps?: (keyof Sent<Args>)[];
  /** A step that is taken out there, such as at a stop: it goes again also while nobody can tell whether it is stored. */
  isUrgent?: boolean;
  /** No screen shows such records: nobody can check whether one is stored. */
  isShownNowhere?: boolean;
  /** The id that the reply gives the record, if that is not its `data.id` or `id`. */
  idIn?(reply: Reply): Id | undefined;
};

type Listed<Args extends unknown[], Row> = Marks<Args, Row> & { rows: Rows<Args, Row> };

export type RecordKind<Args extends unknown[], Reply, Row, Name extends string = string> = Request<
  Args,
  Reply,
  Name
> & { listed?: Listed<Args, Row> };

/** A kind to whatever deals with all of them. */
export type AnyKind = RecordKind<unknown[], unknown, unknown>;
export const anyKind = <Args extends unknown[], Reply, Row>(kind: RecordKind<Args, Reply, Row>) =>
  kind as unknown as AnyKind;

/** A stored record: as the service answered, or as it lists it, where the answer was lost. */
export type Made<Reply, Row> = { id?: Id; reply?: Reply; row?: Row };

/**
 * A kind of record that a service makes, or of step that it takes once. Where no `rows` can be looked at, a lost answer
 * leaves the user to decide: the record may be stored.
 */
export const recordKind = <Args extends unknown[], Reply, const Name extends string, Row = never>(
  request: Request<Args, Reply, Name>,
  rows?: Rows<Args, Row>,
  marks?: Marks<Args, Row>,
): RecordKind<Args, Reply, Row, Name> => ({ ...request, listed: rows && marks && { rows, ...marks } });

export const keyOf = ({ listed }: AnyKind, row: unknown) =>
  given(listed?.keyOf ? listed.keyOf(row) : (row as { id?: Id }).id);

/** A reply that names no id as declared has an empty one: that is none. */
const given = (id?: Id) => (id === '' ? undefined : id);

export function idIn(kind: AnyKind, reply: unknown) {
  const { data, id } = reply as { data?: { id?: Id } | null; id?: Id };
  return given(kind.idIn ? kind.idIn(reply) : data?.id || id);
}

const recordIn = (args: unknown[]) =>
  (args.find((arg) => typeof arg === 'object' && arg !== null) ?? {}) as Record<string, unknown>;

/** How exactly a service dates its rows. */
function unitOf(time: string | number) {
  if (/^\d+$/.test(String(time)) || /:\d\d:\d\d/.test(String(time))) return 'second';
  return /:\d\d/.test(String(time)) ? 'minute' : 'day';
}

/** Whether a row may be the record that was sent with `args`, at `since` by the service's clock. */
export function isRecordOf(
  { listed, stamps = [] }: AnyKind,
  row: unknown,
  { args, since }: Pick<Doubt, 'args' | 'since'>,
) {
  if (!listed) return false;
  if (typeof listed.newBy === 'function') {
    const made = listed.newBy(row);
    if (!made || !momentOf(made).isValid() || momentOf(made).isBefore(since, unitOf(made))) return false;
  }
  const sent = recordIn(args);
  return Object.entries(listed.shown(row, ...args)).every(
    ([name, value]) => stamps.includes(name as never) || isSameValue(value, sent[name]),
  );
}

/** Two of them are compared: an id may come as a number or as text. */
export const jsonOf = (value: unknown) =>
  JSON.stringify(value ?? null, (_, part: unknown) => (typeof part === 'number' ? `${part}` : part));

/** What was sent, without what each press fills anew. */
export function contentOf({ stamps = [] }: AnyKind, args: unknown[]) {
  const record = recordIn(args);
  const lasting = Object.fromEntries(Object.entries(record).filter(([name]) => !stamps.includes(name as never)));
  return jsonOf(args.map((arg) => (arg === record ? lasting : arg)));
}
