// What Android casts each prop of a native view to, as the sources of React Native and of the libraries say. A value of
// another kind ends the app there, while a browser shrugs.
import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { inspect } from 'node:util';

const native = 'node_modules/react-native';
const kinds: Record<string, string> = {
  ...{ String: 'string', Boolean: 'boolean', Int: 'number', Float: 'number', Double: 'number' },
  ...{ boolean: 'boolean', int: 'number', float: 'number', double: 'number' },
  ...{ ReadableMap: 'object', ReadableArray: 'array' },
};

/** The kinds that a prop may be of; none if it may be anything. React Native's own views stand under "*". */
type Takes = Record<string, Record<string, Set<string>>>;

const sourcesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.(kt|java)$/.test(name))
    .map((name) => ({ name, text: readFileSync(join(folder, name), 'utf8') }));

const written = 'dist/phones/views';

/**
 * The libraries describe their views, and a build writes Java from that. React Native's own part goes into its package,
 * so two must not write at a time.
 */
export function writeViews() {
  const generate = `${native}/scripts/generate-codegen-artifacts.js`;
  execFileSync('node', [generate, '-p', '.', '-t', 'android', '-o', written], { stdio: 'ignore' });
}

function readTakes() {
  const takes: Takes = {};
  const add = (view: string, prop: string, type = '') =>
    ((takes[view] ??= {})[prop] ??= new Set()).add(kinds[type] ?? 'any');

  const core = sourcesIn(`${native}/ReactAndroid/src/main/java/com/facebook/react`).map(({ text }) => text);
  const names = Object.fromEntries(
    core.flatMap((text) =>
      [...text.matchAll(/const val (\w+): String = "([^"]*)"/g)].map(([, key, name]) => [key, name]),
    ),
  );
  for (const setter of core.flatMap((text) => text.split('@ReactProp(').slice(1))) {
    const [, quoted, constant = ''] = /name = (?:"(\w+)"|(?:ViewProps\.)?(\w+))/.exec(setter) ?? [];
    const [, kotlin, java] = /fun \w+\([^,]+,\s*\w+: (\w+)|void \w+\([^,]+,\s*(?:@\w+ )*(\w+) \w+\)/.exec(setter) ?? [];
    const isColour = /^[^{]*customType/.test(setter);
    add('*', quoted ?? names[constant] ?? constant, isColour ? undefined : (kotlin ?? java));
  }

  if (!existsSync(written)) writeViews();
  for (const { name, text } of sourcesIn(written)) {
    const view = /(\w+)ManagerDelegate\.java$/.exec(name)?.[1];
    if (!view) continue;
    for (const [, prop = '', use = ''] of text.matchAll(/case "(\w+)":\s*\n(.*)/g)) {
      add(view, prop, /\((\w+)\) value/.exec(use)?.[1]);
    }
  }
  return takes;
}

/** The words for what a view is, of which any other ends the app as well. */
function readRoles() {
  const file = `${native}/ReactAndroid/src/main/java/com/facebook/react/uimanager/ReactAccessibilityDelegate.kt`;
  const [, roles = ''] = /enum class AccessibilityRole \{([^;]*);/.exec(readFileSync(file, 'utf8')) ?? [];
  return new Set(roles.toLowerCase().match(/\w+/g));
}

const kindOf = (value: unknown) => (Array.isArray(value) ? 'array' : typeof value);

/** Answers which props of a view would end the app on Android. */
export function createJudge() {
  const takes = readTakes();
  const roles = readRoles();

  function isRefused(view: string, prop: string, value: unknown) {
    if (value === null || value === undefined) return false;
    if (prop === 'accessibilityRole') return !roles.has(String(value));
    if (typeof value === 'number' && (!Number.isFinite(value) || (prop === 'fontSize' && value <= 0))) return true;
    // Views of Expo's modules read their props by themselves.
    const allowed = takes[view]?.[prop] ?? (view.startsWith('ViewManagerAdapter') ? undefined : takes['*']?.[prop]);
    return !!allowed && !allowed.has('any') && !allowed.has(kindOf(value));
  }

  return (view: string, props: Record<string, unknown>) =>
    Object.entries(props)
      .filter(([prop, value]) => isRefused(view, prop, value))
      .map(([prop, value]) => `${view}.${prop}: ${inspect(value, { depth: 1 })}`);
}
