import { textOf } from './texts';

/** Amounts arrive as numbers or as text; `amountOf` makes a number of either. */
export type Amount = number | string;
type Value = Amount | null | undefined;

const amount = /^-?(\d+|\d{1,3}(,\d{3})+)(\.\d+)?$/;

/** Services and users write amounts as numbers or as text: "1,500,000". A missing one is 0, "1.5.2" is NaN. */
export function amountOf(value: Value) {
  if (typeof value === 'number') return value;
  const text = textOf(value).trim();
  if (!text) return 0;
  return amount.test(text) ? Number(text.replaceAll(',', '')) : NaN;
}

/** What is missing or no number counts as 0. */
export const numberOf = (value: Value) => amountOf(value) || 0;

export const sumOf = <Row>(rows: Row[] | null | undefined, figureOf: (row: Row) => Amount | undefined) =>
  (rows ?? []).reduce((sum, row) => sum + numberOf(figureOf(row)), 0);

/** What is missing, or came of a sum that went wrong, is written as 0. */
const digitsOf = (value: Value) => (value === '' ? '' : textOf(value) || '0');

/** Puts a separator between the thousands of each number in a text. Decimals keep their digits together. */
const group = (value: Value, separator: string) =>
  digitsOf(value).replace(/(?<!\.\d*)\B(?=(\d{3})+(?!\d))/g, separator);

/** 1500000 becomes "1,500,000". */
export const numberWithCommas = (value: Value) => group(value, ',');
export const numberWithDot = numberWithCommas;

/** 1500000 becomes "1.500.000". */
export const numberWithCommasDot = (value: Value) => group(value, '.');

/** 1234.05 becomes "1.234,05", and 1234.00 "1.234". */
export function numberWithCommasDotTMS(value: Value) {
  const [whole, decimals] = digitsOf(value).split('.');
  return group(whole, '.') + (Number(decimals) > 0 ? `,${decimals}` : '');
}

/** An amount of money: 1500000.4 becomes "1,500,000 ₫". A missing one is 0, or stays empty where one types it. */
export function formatCurrency(value: Value, unit = '₫', isZeroIfEmpty = true) {
  if (!isZeroIfEmpty && !value) return value === 0 ? '0' : '';
  const amount = Math.round(Number(digitsOf(value).replaceAll(',', ''))) || 0;
  return numberWithCommas(amount) + (unit && ` ${unit}`);
}

/** Undoes the grouping of a field that shows its number with commas. */
export const numberWithDotChange = (text: string) => text.replaceAll(',', '');

/** The digits of a typed whole number. */
export const numberWithCommasChange = (text: string) => text.replace(/\D/g, '');
export const numberWithCommasChangeWithDot = numberWithCommasChange;

/** A typed number with decimals: what has a second point stays, for the rule `decimal` to refuse it. */
export const replaceNonNumericChars = (text: string) => text.replace(/[^\d.]/g, '');

/** How many percent of a whole a part is. Of nothing it is 0. */
export const formatPercentage = (part: Value, whole: Value) =>
  amountOf(whole) ? (amountOf(part) / amountOf(whole)) * 100 : 0;
