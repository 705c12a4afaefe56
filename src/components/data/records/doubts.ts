import { DOUBTS_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { parseList } from '@/utils/json';

/**
 * A request that was sent, and of which nobody knows yet whether its record is stored.
 *
 * Two may be alike, such as equal tolls of one trip. Each takes a row of its own, in the order in which they are kept:
 * `known` are rows that it must not take, `found` is the one that it has.
 */
export type Doubt = {
  /** Its uploads are held under this name. */
  id: string;
  kind: string;
  /** Who was logged in. */
  owner?: string;
  /** The thing that it is about, such as a trip. */
  about: string;
  /** The visit to the form from which it was sent. */
  visit: string;
  args: unknown[];
  /** What time it was at the service. */
  since: number;
  /** When its user last sent something of it, by the phone's own time. */
  at: number;
  /** The rows that were there before, or are known to be another's. */
  known: string[];
  /** Its row, if that was found while nobody sent it again. */
  found?: string;
  /** The marks of its uploads that have gone out since: the next try leaves them out. */
  sent?: string[];
};

/** What a full phone could not store. It lasts as long as the app runs. */
let unsaved: Doubt[] | undefined;

export const allDoubts = () =>
  unsaved ??
  parseList<Doubt | null>(storage.getString(DOUBTS_KEY)).filter(
    (doubt): doubt is Doubt => !!doubt?.id && Array.isArray(doubt.args),
  );

export const findDoubt = (id?: string) => allDoubts().find((doubt) => doubt.id === id);

function write(doubts: Doubt[]) {
  try {
    storage.set(DOUBTS_KEY, JSON.stringify(doubts));
    unsaved = undefined;
  } catch {
    unsaved = doubts;
  }
}

export const forgetDoubt = ({ id }: Pick<Doubt, 'id'>) => write(allDoubts().filter((doubt) => doubt.id !== id));

/** One that is kept already stays in its place. */
export function keepDoubt(doubt: Doubt) {
  const doubts = allDoubts();
  write(findDoubt(doubt.id) ? doubts.map((one) => (one.id === doubt.id ? doubt : one)) : [...doubts, doubt]);
}
