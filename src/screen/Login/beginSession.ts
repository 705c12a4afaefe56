import { queries } from '@/components/data/queries';
import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';
import { keep } from './keep';
import { courierCode } from './storedSessions';

/** Keeps the session of a login. What the last user asked may still be on its way: its answer is not for this one. */
export function beginSession(name: SubAppName, session: Record<string, unknown>) {
  const { owner }: SubApp = subApps[name];
  queries.removeQueries({ predicate: (query) => query.getObserversCount() === 0 });
  keep({ ...session, ...(owner && { [owner]: courierCode() ?? '' }) });
  askAnew();
}

/** What waits beneath the login has been refused an answer: its user hears no more of that. */
function askAnew() {
  for (const query of queries.getQueryCache().findAll({ predicate: ({ state }) => !!state.error })) {
    query.setState({ error: null, status: query.state.data === undefined ? 'pending' : 'success' });
    query.fetch().catch(() => {});
  }
}
