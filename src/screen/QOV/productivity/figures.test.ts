/*
 * Checks the sums, shares and colours of servicesOf, and the floor of wageAfterQuota.
 */
import { servicesOf, wageAfterQuota } from './figures';

test('a service adds up its classes, whether amounts come as numbers, as text or not at all', () => {
  const [fast, idle] = servicesOf([
    { service: 'A', weightLever: '0-5KG', qtyBill: 1, totalAmt: '1000' },
    { service: 'B', weightLever: '0-5kg', qtyBill: 0 },
    { service: 'A', qtyBill: 2, totalAmt: 500 },
  ]);
  // One bill of three rounds to 33 and two to 67. The capitals in 0-5KG still find their colour;
  // the row without a class gets black.
  expect(fast).toMatchObject({
    bills: 3,
    wage: 1500,
    classes: [
      { color: '#FAA353', share: 33 },
      { color: '#000', share: 67 },
    ],
  });
  // No bills at all must give 0, not NaN.
  expect(idle).toMatchObject({ wage: 0, classes: [{ share: 0 }] });
});

test.each([
  [100_000, 150_000, 0],
  ['200000', '150000', 50_000],
  [undefined, undefined, 0],
])('a wage of %s less a quota of %s is %s', (wage, quota, left) => expect(wageAfterQuota(wage, quota)).toBe(left));
