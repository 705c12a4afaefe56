// Ends with an error when something is exported that nobody takes, or that lives by its tests alone.
const { readdirSync, readFileSync } = require('node:fs');
const { dirname, join } = require('node:path/posix');

/** Agreed names, which stay although no screen needs them at present. The operations in `api` are of that kind too. */
const agreed = new Set(
  `
  QOX_COMPANY_ID TMS_USER_DATA_KEY STATUS_ACTIVE_DRIVER DATE_TYPE_MANTAINCE_DRIVER
  MANTAINCE_STATUS_DRIVER_LIST PAYMENT_STATUS_DRIVER STATUS_PAYMENT_LIST TICKET_FOLDER_NAME ToggleTheme
  dateFormatDM_hm dateFormat_hms24h dateFormatYMD_hms dateFormatYMD_hmsA dateFormatDM_hms start14Day
  beforeThirtyDays startOfWeek endOfWeek startOfMonth endOfMonth startOfLastMonth endOfLastMonth
  isWithinOneKilometer getLocale setLocale localizeWithValue formatPercentage generatorTokenCWS
  generatorTokenUnbook generatorTokenCPQOV generatorTokenCPQOX convertViToEn replaceCharacter getNameImage
  setFirebaseUserProperties
  `.split(/\s+/),
);

const isTest = (file) => /\.test\.|^(test|e2e|bench)\//.test(file);
/** A module and its browser side are one. */
const moduleOf = (path) => path.replace(/(\.web|\.d)?\.\w+$/, '').replace(/\/index$/, '');

function moduleIn(file, source) {
  if (source.startsWith('.')) return moduleOf(join(dirname(file), source));
  return moduleOf(source.replace(/^@\//, 'src/').replace(/^@(sandbox|test)\//, '$1/'));
}

const files = ['src', 'sandbox', 'test', 'e2e', 'bench', 'scripts']
  .flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => join(folder, file)))
  .filter((file) => /\.[jt]sx?$/.test(file))
  .map((file) => ({ file, text: readFileSync(file, 'utf8') }));

/** By what is taken ("src/utils/days nowDate", or "src/utils/days *" for all), whether a test alone takes it. */
const taken = new Map();
function take(file, source, name) {
  const key = `${moduleIn(file, source)} ${name}`;
  taken.set(key, isTest(file) && taken.get(key) !== false);
}

/** "Filter" of "type Filter as Wanted". */
const nameIn = (part) =>
  part
    .trim()
    .replace(/^type /, '')
    .split(' as ')[0];

for (const { file, text } of files) {
  // `import Screen, { type Filter, grouped } from '…'`, and the same with `export`
  for (const [, what, source] of text.matchAll(/^(?:im|ex)port ([^;'"]*?) from ['"](.*?)['"]/gms)) {
    const [, first = '', braces = ''] = /^(?:type )?([^{]*)(?:{(.*)})?/s.exec(what);
    if (first.includes('*')) take(file, source, '*');
    else if (first) take(file, source, 'default');
    braces.split(',').forEach((part) => take(file, source, nameIn(part)));
  }
  // `import('…')` and `require('…')`, which take everything
  for (const [, source] of text.matchAll(/\b(?:import|require|requireActual)(?:<.*?>)?\(\s*['"](.*?)['"]/g)) {
    take(file, source, '*');
  }
}

const isOperation = /^src\/api\/(?!client)/;

const unused = files.flatMap(({ file, text }) => {
  if (isTest(file) || !file.startsWith('src/') || isOperation.test(file)) return [];
  const exported = text.matchAll(/^export (?:async )?(?:const|let|function|class|type) (\w+)/gm);
  return [...exported].flatMap(([, name]) => {
    const isUsedHere = text.split(new RegExp(`\\b${name}\\b`)).length > 2;
    const users = [name, '*'].map((one) => taken.get(`${moduleOf(file)} ${one}`));
    if (isUsedHere || users.includes(false) || agreed.has(name)) return [];
    return `${file}: ${name} ${users.includes(true) ? 'lives by its tests alone' : 'has no user'}`;
  });
});

if (unused.length > 0) {
  console.error(`${unused.join('\n')}\n\nWhat nobody uses goes.`);
  process.exit(1);
}
