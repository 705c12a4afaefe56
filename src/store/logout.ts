import { forgetSession } from '@/api/client/sessions';
import { LOGGED_OUT_KEY } from '@/constants/storageKeys';
import { subApps, type SubApp, type SubAppName } from '@/constants/subApps';
import { resetTo } from '@/navigation/ref';
import { forget, storage } from '@/platform/keyValue';
import { updates } from '@/platform/updates';

/** Ends the user's session in one sub-app, and shows its login. */
export function logout(name: SubAppName, way?: Pick<SubApp['logout'], 'restarts'>) {
  const { deletes, restarts, routes }: SubApp['logout'] = { ...subApps[name].logout, ...way };
  forgetSession(deletes);
  if (restarts) {
    storage.set(LOGGED_OUT_KEY, JSON.stringify({ name, at: Date.now() }));
    updates.restart().catch((error) => console.warn('The app could not restart', error));
  }
  // Not every build can restart, and none does so at once.
  resetTo(...routes);
}

/** For an app that cannot be drawn: whatever a session has stored may be the reason. */
export function logOutEverywhere() {
  Object.values(subApps).forEach(({ logout: { deletes } }) => forget(deletes));
  logout('QOV');
}

/** A restart takes some seconds at most. */
const longestRestart = 30_000;

/** After the restart of a logout: what the logout had left to see. The app would begin with the couriers' login. */
export function routesAfterLogout() {
  const last = storage.getObject<{ name: SubAppName; at: number }>(LOGGED_OUT_KEY);
  if (!last) return;
  storage.delete(LOGGED_OUT_KEY);
  return Date.now() - last.at < longestRestart ? subApps[last.name]?.logout.routes : undefined;
}
