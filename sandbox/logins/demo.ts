import type { SubAppName } from '../../src/constants/subApps';
import { people } from '../cast';
import { browserSessionsOf } from './sessions';

export type Who = keyof typeof people;

/** Whom a sub-app is shown as, unless somebody else is named. */
export const demoUser = (subApp: SubAppName): Who => (subApp === 'QOX' ? 'expressCourier' : 'demo');

/** A page that logs somebody in everywhere, and goes on to a sub-app. */
export function demoPage(subApp: SubAppName, who = demoUser(subApp)) {
  const sessions = JSON.stringify(browserSessionsOf(people[who]));
  return `<meta charset="utf-8"><script>Object.assign(localStorage, ${sessions}); location.replace('/?in=${subApp}')</script>`;
}
