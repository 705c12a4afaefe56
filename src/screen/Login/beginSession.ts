import { queries } from '@/components/data/queries';
import { keep } from './keep';

/** Keeps the session of a login. What the last user asked may still be on its way: its answer is not for this one. */
export function beginSession(session: Record<string, unknown>) {
  queries.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
  keep(session);
}
