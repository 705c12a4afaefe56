// Says, before `npm start`, where the app will be and how to get in.
require('tsx/cjs/api').register();
const { demoLogins, refusedKeys } = require('../sandbox/logins');

const table = (rows) => Object.entries(rows).map(([typed, meaning]) => `    ${typed.padEnd(14)}${meaning}`);

const lines = [
  'The app: http://localhost:8081',
  '',
  'Logins',
  ...table(demoLogins),
  '',
  'Keys that "App Zudo nhận" refuses',
  ...table(refusedKeys),
];
console.log(`\n${lines.map((line) => `  ${line}\n`).join('')}`);
