import { DOUBTS_KEY } from '@/constants/storageKeys';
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
  /** The visit to the form from which it was sent. */
  visit: string;
  args: unknown[];
  /** What time it was at the service. */
  since: number;
  /** The phone's own time, for the user. */
  at: number;
  /** The rows that were there before, or are known to be another's. */
  known: string[];
  /** Its row, if that was found while nobody sent it again. */
  found?: string;
  /** The marks of its uploads that have gone out since. */
  sent?: string[];
};

/** What a full phone could not store. It lasts as long as the app runs. */
let unsaved: Doubt[] | undefined;

export const allDoubts = () =>
  unsaved ??
  parseList<Doubt | null>(storage.getString(DOUBTS_KEY)).filter(
    (doubt): doubt is Doubt => !!doubt?.id && Array.isArray(doubt.args),
  );

function write(doubts: Doubt[]) {
  try {
    storage.set(DOUBTS_KEY, JSON.stringify(doubts));
    unsaved = undefined;
  } catch {
    unsaved = doubts;
  }
}

export const forgetDoubt = ({ id }: Pick<Doubt, 'id'>) => write(allDoubts().filter((doubt) => doubt.id !== id));

/** Each keeps its place: like ones are told apart by their order. */
export function keepDoubt(doubt: Doubt) {
  const doubts = allDoubts();
  const isKept = doubts.some(({ id }) => id === doubt.id);
  write(isKept ? doubts.map((one) => (one.id === doubt.id ? doubt : one)) : [...doubts, doubt]);
}
