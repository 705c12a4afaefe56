import { DOUBTS_KEY, OWNED_ROWS_KEY } from '@/constants/storageKeys';
import { isLasting, storage } from '@/platform/keyValue';
import { parseList } from '@/utils/json';

/** A request that was sent, and of which nobody knows yet whether its record is stored. */
export type Doubt = {
  /** Its uploads are held under this name. */
  id: string;
  kind: string;
  /** Who was logged in. */
  owner?: string;
  /** The thing that it is about, such as a trip. */
  about: string;
  /** What tells it apart from others that are wanted about the same thing. */
  wish?: string;
  /** Further names of that thing: a bill may go by two codes. */
  names?: string[];
  /** The visit to the form from which it was sent. */
  visit: string;
  args: unknown[];
  /** What time it was at the service. */
  since: number;
  /** When its user last sent it, by the phone's own time. */
  at: number;
  /** The rows that were there before. Without them, an older record cannot be told from its own. */
  known?: string[];
  /** The marks of its uploads that have gone out since: the next try leaves them out. */
  sent?: string[];
  /** Its user has read that it may be stored. */
  isAsked?: boolean;
  /** The service has it, and only its uploads still wait for its id. */
  isStored?: boolean;
};

export const allDoubts = () =>
  parseList<Doubt | null>(storage.getString(DOUBTS_KEY)).filter(
    (doubt): doubt is Doubt => !!doubt?.id && Array.isArray(doubt.args),
  );

const write = (doubts: Doubt[]) => storage.keep(DOUBTS_KEY, doubts);

export const findDoubt = (id?: string) => allDoubts().find((doubt) => doubt.id === id);

export const forgetDoubt = ({ id }: Pick<Doubt, 'id'>) => write(allDoubts().filter((doubt) => doubt.id !== id));

/** One that is kept already stays in its place. */
export function keepDoubt(doubt: Doubt) {
  const all = allDoubts();
  write(findDoubt(doubt.id) ? all.map((one) => (one.id === doubt.id ? doubt : one)) : [...all, doubt]);
}

/** Changes one that is still kept. */
export function changeDoubt(id: string, changes: Partial<Doubt>) {
  const doubt = findDoubt(id);
  if (doubt) keepDoubt({ ...doubt, ...changes });
}

/** Of several like records, such as equal tolls of one trip, each is one request's: that of `doubt`. */
type Owned = { row: string; doubt: string; at: number };
const allOwned = () => parseList<Owned>(storage.getString(OWNED_ROWS_KEY));

const rowName = (kind: string, id: unknown) => `${kind} ${String(id)}`;

export function ownersOf(kind: string) {
  const owners = new Map(allOwned().map(({ row, doubt }) => [row, doubt]));
  return (id: unknown) => owners.get(rowName(kind, id));
}

export function own(kind: string, id: unknown, doubt: string) {
  const row = rowName(kind, id);
  const others = allOwned().filter((one) => one.row !== row && isLasting(one));
  storage.keep(OWNED_ROWS_KEY, [...others, { row, doubt, at: Date.now() }]);
}
