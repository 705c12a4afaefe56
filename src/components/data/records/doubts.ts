import { DOUBTS_KEY, OWNED_ROWS_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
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

/** A list that lasts through restarts. What a full phone cannot store lasts as long as the app runs. */
function keptList<Item>(key: string) {
  let unsaved: Item[] | undefined;
  return {
    all: () => unsaved ?? parseList<Item>(storage.getString(key)),
    write(items: Item[]) {
      try {
        storage.set(key, JSON.stringify(items));
        unsaved = undefined;
      } catch {
        unsaved = items;
      }
    },
  };
}

const doubts = keptList<Doubt | null>(DOUBTS_KEY);

export const allDoubts = () => doubts.all().filter((doubt): doubt is Doubt => !!doubt?.id && Array.isArray(doubt.args));

export const findDoubt = (id?: string) => allDoubts().find((doubt) => doubt.id === id);

export const forgetDoubt = ({ id }: Pick<Doubt, 'id'>) => doubts.write(allDoubts().filter((doubt) => doubt.id !== id));

/** One that is kept already stays in its place. */
export function keepDoubt(doubt: Doubt) {
  const all = allDoubts();
  doubts.write(findDoubt(doubt.id) ? all.map((one) => (one.id === doubt.id ? doubt : one)) : [...all, doubt]);
}

/** Changes one that is still kept. */
export function changeDoubt(id: string, changes: Partial<Doubt>) {
  const doubt = findDoubt(id);
  if (doubt) keepDoubt({ ...doubt, ...changes });
}

/** By then the user of a request has seen what became of it. */
export const longAgo = 7 * 24 * 60 * 60_000;

/** Of several like records, such as equal tolls of one trip, each is one request's: that of `doubt`. */
type Owned = { row: string; doubt: string; at: number };
const owned = keptList<Owned>(OWNED_ROWS_KEY);

const rowName = (kind: string, id: unknown) => `${kind} ${String(id)}`;

export function ownersOf(kind: string) {
  const owners = new Map(owned.all().map(({ row, doubt }) => [row, doubt]));
  return (id: unknown) => owners.get(rowName(kind, id));
}

export function own(kind: string, id: unknown, doubt: string) {
  const row = rowName(kind, id);
  const others = owned.all().filter((one) => one.row !== row && Date.now() - one.at < longAgo);
  owned.write([...others, { row, doubt, at: Date.now() }]);
}
