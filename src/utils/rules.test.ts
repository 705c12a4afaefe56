/*
 * Applies a small set of rules to whole orders and checks which fields get an error. An order
 * without faults yields an empty object, since fields that pass are left out of the result.
 */
import { errorsOf, phone, positive, required, type Rules } from './rules';

const emptyOrder = { receiver: '', phone: '', packages: '1', payMethod: '10', customer: '' };

const rules: Rules<typeof emptyOrder> = {
  receiver: required,
  phone,
  packages: positive,
  // A rule gets the whole form as its second argument, so the customer is demanded just for
  // payMethod "11"; with "10" an empty one passes.
  customer: (customer, order) => (order.payMethod === '11' ? required(customer) : undefined),
};

const good = { ...emptyOrder, receiver: 'Lan', phone: '0912345678' };

test.each([
  ['a good order', good, {}],
  ['blanks for a name', { ...good, receiver: '  ' }, { receiver: 'Không được để trống' }],
  ['no phone', { ...good, phone: '' }, { phone: 'Số điện thoại không đúng định dạng' }],
  ['a grouped number', { ...good, packages: '1,500' }, {}],
  ['no parcel', { ...good, packages: '0' }, { packages: 'Số lượng phải lớn hơn 0' }],
  ['no number', { ...good, packages: '1.5.2' }, { packages: 'Số lượng phải lớn hơn 0' }],
  ['a rule that looks at another field', { ...good, payMethod: '11' }, { customer: 'Không được để trống' }],
])('%s', (_, order, errors) => {
  expect(errorsOf(rules, order)).toEqual(errors);
});

test.each([
  [undefined, true],
  [null, true],
  [[], true],
  [0, false],
  [[7], false],
])('required: %p', (value, isMissing) => {
  // Emptiness is judged by content, not by truthiness: 0 counts as filled in, while an empty list
  // does not.
  expect(required(value)).toBe(isMissing ? 'Không được để trống' : undefined);
});
