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

/** How numbers are written, by what stands between the thousands: the sign before the decimals, and how they end. */
const styles = {
  ',': { point: '.', decimals: /\.(\d{1,2}|\d{4,})\D*$/ },
  '.': { point: ',', decimals: /,(\d{1,2}|\d{4,})\D*$/ },
};
type Separator = keyof typeof styles;

/** What is missing, or came of a sum that went wrong, is written as 0. */
const plainText = (value: Value) => (value === '' ? '' : textOf(value) || '0');

/** Writes every number of a text: 1234.05 becomes "1,234.05", or "1.234,05". */
const grouped = (value: Value, separator: Separator = ',') =>
  plainText(value).replace(/(\d+)(?:\.(\d+))?/g, (_, whole: string, decimals = '') => {
    const rest = separator === '.' && !Number(decimals) ? '' : decimals; // "1234.00" is "1.234"
    return whole.replace(/\B(?=(\d{3})+$)/g, separator) + (rest && styles[separator].point + rest);
  });

/** The digits of a typed whole number. */
export const numberWithCommasChange = (text: string) => text.replace(/\D/g, '');
export const numberWithCommasChangeWithDot = numberWithCommasChange;

/**
 * What makes a field one for a whole amount, such as money: it shows groups, and its form keeps the digits. Of a pasted
 * "32,727.27" the decimals are left out; "850.000" has none, whatever the field itself writes.
 */
export const amountField = (value: Value, onChange: (digits: string) => void, separator: Separator = ',') => ({
  keyboardType: 'number-pad' as const,
  value: grouped(wholeOf(value), separator),
  onChangeText: (text: string) => onChange(numberWithCommasChange(text.replace(styles[separator].decimals, ''))),
});

/** Đồng, packages and kilometres are whole: services may send "32727.27", or "2.00". Rounded, as they are shown. */
export function wholeOf(value: Value) {
  const text = textOf(value);
  return text.includes('.') ? String(Math.round(numberOf(text))) : text;
}

// How the screens ask for them.
export const numberWithCommas = (value: Value) => grouped(value);
export const numberWithDot = numberWithCommas;
export const numberWithCommasDot = (value: Value) => grouped(value, '.');
export const numberWithCommasDotTMS = numberWithCommasDot;

/** An amount of money: 1500000.4 becomes "1,500,000 ₫". A missing one is 0, or stays empty where one types it. */
export function formatCurrency(value: Value, unit = '₫', isZeroIfEmpty = true) {
  if (!isZeroIfEmpty && !value) return value === 0 ? '0' : '';
  const amount = Math.round(Number(plainText(value).replaceAll(',', ''))) || 0;
  return numberWithCommas(amount) + (unit && ` ${unit}`);
}

/** A typed number with decimals: what has a second point stays, for the rule `decimal` to refuse it. */
export const replaceNonNumericChars = (text: string) => text.replace(/[^\d.]/g, '');

/** How many percent of a whole a part is. Of nothing it is 0. */
export const formatPercentage = (part: Value, whole: Value) =>
  amountOf(whole) ? (amountOf(part) / amountOf(whole)) * 100 : 0;
