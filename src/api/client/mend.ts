import config from '@config';

import { amountOf } from '@/utils/numbers';
import type { Fields } from './engine';
import { replyShapes, shapes, type Shape } from './shapes';

/** A mended record remembers what came in place of which field. A copy made by spreading remembers too. */
const mends = Symbol('mends');
type Mended = Fields & { [mends]?: { field: string; came: unknown; made: unknown }[] };

const isRecord = (value: unknown): value is Mended =>
  Object.prototype.toString.call(value) === '[object Object]' && !(value instanceof FormData);

/**
 * Makes a reply what its declaration says, so that screens can trust their types. Digits become a text or a number, as
 * declared. Whatever else does not fit is missing: a list loses that row, an optional field is undefined, any other
 * is empty. Fields that are not declared stay as they are.
 */
export function mend(reply: Fields, address: string) {
  const place = replyShapes[address];
  if (place === undefined) return reply;
  if (config.buildEnv !== 'production') tellOfMisfits(reply, address);
  return (fit(reply, shapes[place]!) as Fields | undefined) ?? reply;
}

const told = new Set<string>();

/** Without a word, a field that does not fit would look like missing data. */
function tellOfMisfits(reply: Fields, address: string) {
  const news = misfitsOf(reply, address).filter((misfit) => !told.has(`${address} ${misfit}`));
  news.forEach((misfit) => told.add(`${address} ${misfit}`));
  if (news.length) console.warn(`A reply of ${address} does not fit its declaration: ${news.join(', ')}`);
}

/** The fields whose value the declaration has no use for: "data[].weight". With `known`, also those it does not know. */
export function misfitsOf(reply: unknown, address: string, known = false) {
  const found = new Set<string>();

  function look(value: unknown, shape: Shape, path: string) {
    const { is, rows, fields, entries } = shape;
    if (is === '*' || ((value ?? '') === '' && /[u0]/.test(is))) return;
    if (Array.isArray(value) && rows !== undefined)
      return value.forEach((row) => look(row, shapes[rows]!, `${path}[]`));
    if (!isRecord(value) || (fields ?? entries) === undefined)
      return void (fit(value, shape) === undefined && found.add(path));
    const names = new Set([...Object.keys(value), ...Object.keys(fields ?? {})]);
    for (const name of names) {
      const place = entries ?? fields?.[name];
      const inside = path ? `${path}.${name}` : name;
      if (place !== undefined) look(value[name], shapes[place]!, inside);
      else if (known) found.add(inside);
    }
  }

  const place = replyShapes[address];
  if (place !== undefined) look(reply, shapes[place]!, '');
  return [...found];
}

/** How services write yes and no. */
const answers: Record<string, boolean | undefined> = { 1: true, y: true, true: true, 0: false, n: false, false: false };

/** The value in this shape, or undefined if it has none such. */
function fit(value: unknown, { is, rows, fields, entries }: Shape): unknown {
  if (is === '*') return value;
  if (value == null) return is.includes('0') ? value : undefined;
  if (Array.isArray(value)) {
    return rows === undefined ? undefined : value.map((row) => fit(row, shapes[rows]!)).filter((row) => row != null);
  }
  if (isRecord(value)) {
    if (entries === undefined) return fields && fitRecord(value, fields);
    return fitRecord(value, Object.fromEntries(Object.keys(value).map((key) => [key, entries])));
  }

  if (is.includes((typeof value).charAt(0))) return value;
  if (is.includes('b')) return answers[String(value).toLowerCase()];
  if (typeof value === 'number' && is.includes('s')) return String(value);
  const number = typeof value === 'string' && value.trim() && is.includes('n') ? amountOf(value) : NaN;
  return Number.isNaN(number) ? undefined : number;
}

function fitRecord(record: Fields, fields: Record<string, number>) {
  const mended: Mended = { ...record };
  for (const field in fields) {
    const shape = shapes[fields[field]!]!;
    const came = record[field];
    const fitted = fit(came, shape);
    const made = fitted === undefined ? emptyOf(shape) : fitted;
    if (made === came) continue;
    mended[field] = made;
    // A record or a list inside this one remembers its own mends, unless it has been replaced or lost rows.
    const isSame = Array.isArray(came) ? came.length === (fitted as unknown[])?.length : isRecord(fitted);
    if (!isSame) (mended[mends] ??= []).push({ field, came, made });
  }
  return mended;
}

function emptyOf({ is, rows, fields }: Shape) {
  if (/[u*]/.test(is)) return undefined;
  if (is.includes('0')) return null;
  if (rows !== undefined) return [];
  if (fields) return fitRecord({}, fields);
  return is.includes('s') ? '' : is.includes('n') ? 0 : false;
}

/** For records that go back to a service or are stored: each field that nobody has changed since is as it came. */
export function unmended<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map(unmended) as Value;
  if (!isRecord(value)) return value;
  const record = Object.fromEntries(Object.entries(value).map(([field, part]) => [field, unmended(part)]));
  for (const { field, came, made } of value[mends] ?? []) {
    if (field in value && value[field] === made) record[field] = came;
  }
  return record as Value;
}
