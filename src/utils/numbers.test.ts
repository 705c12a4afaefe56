/*
 * Checks how amounts are read from loose input and written back with groups of thousands, for
 * display and for fields in which one types. The tables differ mainly in what a missing or
 * malformed value becomes: "0 ₫" as money, an empty text in a field, NaN from `amountOf`.
 */
import {
  amountField,
  amountOf,
  formatCurrency,
  numberWithCommas,
  numberWithCommasChange,
  numberWithCommasDot,
  numberWithCommasDotTMS,
  replaceNonNumericChars,
} from './numbers';

test.each([
  [1500000.4, '1,500,000 ₫'],
  ['1,500', '1,500 ₫'],
  [2.5, '3 ₫'],
  [-2.5, '-2 ₫'],
  [-1234567, '-1,234,567 ₫'],
  [-0.4, '0 ₫'],
  [0, '0 ₫'],
  ['', '0 ₫'],
  [null, '0 ₫'],
  [undefined, '0 ₫'],
  [NaN, '0 ₫'],
  ['chưa có', '0 ₫'],
])('the amount %p is shown as %p', (amount, text) => {
  // Math.round takes halves upwards, so 2.5 becomes 3 but -2.5 becomes -2. For -0.4 it gives -0,
  // which `|| 0` turns into a plain 0.
  expect(formatCurrency(amount)).toBe(text);
});

test.each([
  ['1500', '1,500'],
  ['1,5000', '15,000'],
  ['', ''],
  [0, '0'],
  [undefined, ''],
])('a field for amounts shows %p as %p', (typed, text) => {
  // An empty unit adds no trailing blank. Commas are removed before grouping, so "1,5000", with a
  // digit just typed, becomes "15,000".
  expect(formatCurrency(typed, '', false)).toBe(text);
});

test.each([
  [numberWithCommas, 100, '100'],
  [numberWithCommas, 1500000, '1,500,000'],
  [numberWithCommas, 1234.56789, '1,234.56789'],
  [numberWithCommas, '1500 - 2500', '1,500 - 2,500'],
  [numberWithCommas, '-', '-'],
  [numberWithCommas, '', ''],
  [numberWithCommas, undefined, '0'],
  [numberWithCommasDot, 1500000, '1.500.000'],
  [numberWithCommasDot, '30.125', '30,125'],
  [numberWithCommasDotTMS, 1234.05, '1.234,05'],
  [numberWithCommasDotTMS, '1500000.00', '1.500.000'],
  [numberWithCommasDotTMS, 1000, '1.000'],
  [numberWithCommasDotTMS, null, '0'],
  [numberWithCommasChange, '1,500.000 đ', '1500000'],
  [replaceNonNumericChars, '12,5 km', '125'],
  [replaceNonNumericChars, '1.5', '1.5'],
  [replaceNonNumericChars, '1.5.2', '1.5.2'],
])('%p of %p is %p', (change, value, result) => {
  // The functions take different parameter types, hence the cast to one that accepts any row.
  expect((change as (value: unknown) => string)(value)).toBe(result);
});

test.each([
  ['1,500,000', 1500000],
  ['1500000.5', 1500000.5],
  [12, 12],
  [undefined, 0],
  [null, 0],
  [' ', 0],
  ['1.5.2', NaN],
  ['1,5', NaN],
  ['0x10', NaN],
])('the amount in %p is %p', (value, amount) => {
  // `toBe` compares by Object.is, for which NaN equals NaN. "1,5" is no number because a comma has
  // to be followed by three digits.
  expect(amountOf(value)).toBe(amount);
});

test.each([
  [',', '1500000', '1,500,000'],
  ['.', '1500000', '1.500.000'],
  [',', '32727.27', '32,727'],
  ['.', 2.5, '3'],
  [',', '', ''],
  ['.', undefined, ''],
] as const)('a field with "%s" between thousands shows %p as "%s"', (separator, value, text) => {
  // Only the shown value matters here, so the change handler does nothing.
  expect(amountField(value, () => {}, separator).value).toBe(text);
});

test.each([
  [',', '1,5000', '15000'],
  ['.', '1.5000', '15000'],
  [',', '1,50', '150'],
  ['.', '1.50', '150'],
  [',', '850.000', '850000'],
  ['.', '850,000', '850000'],
  [',', '32727.27', '32727'],
  ['.', '1.500.000,5 đ', '1500000'],
  [',', 'abc', ''],
] as const)('a field with "%s" between thousands reads "%s" as %s', (separator, typed, digits) => {
  const change = jest.fn();
  // One or two digits after the decimal sign at the end are cut off, but three are taken for a
  // group: "32727.27" gives 32727, "850.000" gives 850000.
  amountField('', change, separator).onChangeText(typed);
  expect(change).toHaveBeenCalledWith(digits);
});
