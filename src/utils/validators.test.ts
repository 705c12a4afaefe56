/*
 * Checks the three validators against texts on both sides of their limits.
 */
import { validateEmail, validateidentity, validatephone } from './validators';

// A blank or dot may stand only after the 0 or +84 and before each of the last two groups of
// three, so "09 12345678" fails.
test.each([
  ['0912345678', true],
  ['0 912 345 678', true],
  ['09 12345678', false],
  ['0.912.345.678', true],
  ['+84 912.345.678', true],
  ['0212345678', false],
  ['0952345678', false],
  ['091234567', false],
  ['0912345678 ', false],
])('%p is a mobile number: %p', (text, isMobile) => {
  expect(validatephone(text)).toBe(isMobile);
});

// Quotes allow the blank in a name; a domain outside brackets needs a dot and a last part of two
// letters or more.
test.each([
  ['lan.nguyen@kavora.com.vn', true],
  ['LAN@KAVORA.VN', true],
  ['"lan nguyen"@kavora.vn', true],
  ['lan@[10.0.0.1]', true],
  ['lan@kavora', false],
  ['lan.@kavora.vn', false],
  ['lan nguyen@kavora.vn', false],
  ['lan@kavora.v', false],
])('%p is an e-mail address: %p', (text, isEmail) => {
  expect(validateEmail(text)).toBe(isEmail);
});

// Eight and thirteen digits lie just outside the accepted nine to twelve.
test.each([
  ['12345678', false],
  ['123456789', true],
  ['079123456789', true],
  ['0791234567890', false],
  ['12345678a', false],
])('%p is an identity card: %p', (text, isCard) => {
  expect(validateidentity(text)).toBe(isCard);
});
