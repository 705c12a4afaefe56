// Says, before `npm start`, where the app will be and how to get in.
require('tsx/cjs/api').register();
const { goodKeys, refusedKeys } = require('../sandbox/logins');

const row = (typed, meaning) => `    ${typed.padEnd(14)}${meaning}`;
const table = (keys) => Object.entries(keys).map(([key, { meaning }]) => row(key, meaning));

const lines = [
  'The app: http://localhost:8081',
  '',
  'Logins',
  ...table(goodKeys),
  row('demo / demo', 'App Ticket, App Book tải, App HRM, App CRM'),
  '',
  'Keys that "App Zudo nhận" refuses',
  ...table(refusedKeys),
];
console.log(`\n${lines.map((line) => `  ${line}\n`).join('')}`);
