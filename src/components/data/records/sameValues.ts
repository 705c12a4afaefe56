import { momentOf } from '@/utils/dateTexts';

const isNumber = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && /^-?\d+(\.\d+)?$/.test(value));
const isNothing = (value: unknown) =>
  value == null || (typeof value === 'string' && value.trim() === '') || (isNumber(value) && Number(value) === 0);
const isTime = (value: unknown) => typeof value === 'string' && /^\d{4}-\d\d-\d\d/.test(value);
const isDay = (value: unknown) => isTime(value) && String(value).length === 10;
/** What an address is signed with, anew at each reading. */
const signature = /[?&](?:x-(?:amz|goog)|[\w-]*(?:sig|expires|token))[\w-]*=[^&\s]*/gi;
const plain = (value: unknown) => String(value).replace(signature, '').replace(/\s+/g, ' ').trim().normalize();
const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

/**
 * Whether a service shows what it was sent. It may give a number as text, write the space in a text its own way, drop
 * milliseconds, add a time to a day or leave it away, and leave out what is empty or 0.
 */
export function isSameValue(stored: unknown, sent: unknown): boolean {
  if (isNothing(stored) || isNothing(sent)) return isNothing(stored) && isNothing(sent);
  if (isRecord(stored) && isRecord(sent)) {
    const isWhole = !Array.isArray(stored) || stored.length === (sent as unknown[]).length;
    return isWhole && Object.keys(stored).every((name) => isSameValue(stored[name as never], sent[name as never]));
  }
  if (plain(stored) === plain(sent)) return true;
  if (isNumber(stored) && isNumber(sent)) return Number(stored) === Number(sent);
  if (isDay(stored) || isDay(sent)) return momentOf(stored as string).isSame(momentOf(sent as string), 'day');
  const isMoment = isTime(stored) || isTime(sent);
  return isMoment && Math.abs(momentOf(stored as string).diff(momentOf(sent as string))) < 1000;
}

/** Rows without ids, each with a `key`: the name of its content, and how many more there are of it. */
export function withKeys<Row extends object>(rows: Row[], nameOf: (row: Row) => unknown[]) {
  const names = rows.map((row) => nameOf(row).join());
  return rows.map((row, index) => ({
    ...row,
    key: `${names[index]} ${names.slice(index).filter((name) => name === names[index]).length}`,
  }));
}

/** The rows of a list in the order in which they were sent, which a service need not keep. */
export function asSent<Row>(rows: Row[], sent: readonly unknown[]) {
  const left = [...rows];
  const found = sent.flatMap((one) => {
    const index = left.findIndex((row) => isSameValue(row, one));
    return index < 0 ? [] : left.splice(index, 1);
  });
  return [...found, ...left];
}
