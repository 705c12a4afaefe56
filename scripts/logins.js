// Says, before `npm start`, where the app will be and how to get in.
require('tsx/cjs/api').register();

/**
 * tsx has to be registered first: without it, Node's plain `require` would not find TypeScript
 * modules under these paths without an extension.
 */
const { people } = require('../sandbox/cast');
const { goodKeys, refusedKeys } = require('../sandbox/logins');
const { subApps } = require('../src/constants/subApps');

/**
 * Pads the key to 17 characters: `demo / demo`, with 11, gets six spaces. A longer key is not cut,
 * and its meaning follows without a gap.
 */
const row = (typed, meaning) => `    ${typed.padEnd(17)}${meaning}`;
const table = (keys) => Object.entries(keys).map(([key, { meaning }]) => row(key, meaning));

const lines = [
  'The app: http://localhost:8081   (its first build takes a minute)',
  '',
  'Each sub-app as its demo user',
  ...Object.keys(subApps).map((name) => row(name, `http://localhost:8081/baseUrlDemo/${name}`)),
  '',
  'Logins',
  ...table(goodKeys),
  row('demo / demo', 'App Ticket, App Book tải, App HRM, App CRM'),
  '',
  'Colleagues: each name is a key, and a user with the password "demo"',
  ...Object.values(people).flatMap(({ login, name, title }) =>
    login && login !== 'demo' ? row(login, `${name}, ${title}`) : [],
  ),
  '',
  'Keys that "App Zudo nhận" refuses',
  ...table(refusedKeys),
];
console.log(`\n${lines.map((line) => `  ${line}\n`).join('')}`);
