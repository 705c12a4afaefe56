/*
 * Checks the shop from the product list to the placed order, mostly by pressing and typing on
 * rendered screens against a sandbox. The first tests call plain functions for rights, totals and
 * the comparison of orders, and one checks the stored cart. The others change the sandbox's data
 * or replace an operation's answer, act by visible label, and then compare the screen, the cart
 * and the stored orders. In the tests with a lost answer the order is stored although the screen
 * reports a failure, and `mend` has to run before the next attempt can succeed. New orders stand
 * at the front of the list, hence `orders[0]`.
 */
import { loseAnswer, loseAnswers } from '@test/line';
import { currentRoute, inFront, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { getStateFromPath } from '@react-navigation/native';
import { fetchProvince } from '@/api/common/places';
import {
  CreatAddressBooksForEmployee,
  CreateProductOrder,
  GetListAddressByAndroidKey,
  GetListProductOrders,
  type AddressBookEntry,
} from '@/api/courier/shopOrders';
import {
  CreateCommentProduct,
  ListProductItem,
  ProductItemDetail,
  UpdateCommentsProduct,
} from '@/api/courier/shopProducts';
import { anyKind, isRecordOf, keyOf } from '@/components/data/records/kinds';
import { linking } from '@/navigation/linking';
import { navigate, navigationRef } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { commonFailure } from '@/utils/messages';
import { cart } from './cart/cart';
import { branchesOf, checkoutOf, lineOf, newOrder, orderOf } from './checkout/order';
import { rightsOf } from './products/useThread';

/**
 * Hands out the sandbox's own record, not a copy: a test that assigns a price here changes what
 * the shop answers from then on.
 */
const product = (index: number) => sandbox.data.shop.products[index]!;
/**
 * Passes at once if no spinner has appeared yet, so it follows a step that has already started the
 * work. Several spinners make the query throw, which `waitFor` treats as a reason to try again.
 */
const idle = () => waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

// The columns are the user, the comment's author, whether it is a reply, and the rights expected;
// the seller is 'S' throughout. The author may edit a comment but has no rights on a reply, where
// editing falls to the seller.
test.each([
  ['the seller on a comment', 'S', 'A', false, ['reply', 'remove']],
  ['the author', 'A', 'A', false, ['edit', 'remove']],
  ['anybody else', 'B', 'A', false, []],
  ['the seller on a reply', 'S', 'A', true, ['edit', 'remove']],
  ['the author of a reply', 'A', 'A', true, []],
])('rights of %s', (_, user, author, isReply, allowed) => {
  // Keeps the names whose value is true, in the order of the object's keys, so the expected lists
  // depend on that order too.
  expect(Object.entries(rightsOf(user, 'S', author, isReply)).flatMap(([name, may]) => (may ? name : []))).toEqual(
    allowed,
  );
});

// The price of 0 drops the DN line. The rest gives (1,500 + 10 + 10) × 2 = 3,040, with the comma
// read as a thousands separator. Branches sort as numbers, 3 before 20, and the one with letters
// comes last.
test('branches with a number come first, and what has no price is not ordered', () => {
  const offers = [
    ['HN', '1,500'],
    ['20', 10],
    ['3', 10],
    ['DN', 0],
  ] as const;
  const { OrderItems, TotalFee } = checkoutOf(
    offers.map(([machinhanh, giathanhly]) => lineOf({ value: machinhanh, machinhanh, giathanhly }, '2')),
  );
  expect([branchesOf(OrderItems), TotalFee]).toEqual([['3', '20', 'HN'], 3040]);
});

// What was sent is two chairs at 10 and one desk at 20. The listed lines carry no product names,
// so quantity and price have to identify them; their order does not matter, but their number does.
test.each([
  ['in another order', ['1 at 20', '2 at 10'], true],
  ['with another quantity', ['1 at 10', '1 at 20'], false],
  ['with one line more', ['2 at 10', '1 at 20', '1 at 20'], false],
  ['without its second line', ['2 at 10'], false],
])('whether an order was sent that is listed %s', (_, lines, isSent) => {
  const to = { contactPhone: '0912345678', fullAddress: '5 Lê Lợi' } as AddressBookEntry;
  const chairs = lineOf({ value: 'chair', giathanhly: 10 }, '2');
  const sent = orderOf('TB', [chairs, lineOf({ value: 'desk', giathanhly: 20 }, '1')], '04', 'demo', to);
  // '2 at 10' becomes { quantity: '2', price: '10' }. Both are strings, while the prices sent were
  // built from numbers, so the comparison has to bridge the two forms.
  const details = lines.map((line) => line.split(' at ')).map(([quantity, price]) => ({ quantity, price }));
  const listed = { id: '', orderValue: 'DH1', details, receiverPhone: '0912345678', receiverAddress: '5 Lê Lợi' };
  const order = anyKind(newOrder);
  expect([isRecordOf(order, listed, { args: [sent], since: 0 }), keyOf(order, listed)]).toEqual([isSent, 'DH1']);
});

// Covers text that cannot be parsed, a list that is no string, and a list with an empty entry. The
// cart is JSON inside JSON: the outer object holds the list as a string, and the comparison
// expects exactly that text.
test.each(['no JSON', '{"DataCart":7}', '{"DataCart":"[null]"}'])('a cart stored as %s begins anew', (text) => {
  storage.set('DataCart', text);
  cart.add('7', '2');
  expect(storage.getString('DataCart')).toBe(JSON.stringify({ DataCart: '[{"value":"7","qty":"2"}]' }));
});

test('the magnifier keeps the filters, and leaving the field searches only for another name', async () => {
  const asked: object[] = [];
  sandbox.listen(ListProductItem, (record) => void asked.push(record));
  openScreen('MainTabEcom');
  await screen.findByText(product(0).productname);
  await pick('Danh mục', 'Nội thất');
  await type('Nhập tên sản phẩm', 'ghe');
  await press('Tìm kiếm');
  await fill('Nhập tên sản phẩm', 'ghe');
  await screen.findByText(product(1).productname);
  // Leaving the field with the name just searched must not ask again: such a request would have
  // come last and lacked the filters, as the one for 'quat' below does.
  expect(asked.at(-1)).toEqual({
    ClientKey: 'mobileapp',
    dateOrder: '02',
    productType: 'NT',
    productTypeName: 'Nội thất',
    productName: 'ghe',
  });

  await fill('Nhập tên sản phẩm', 'quat');
  await screen.findByText(product(3).productname);
  expect(asked.at(-1)).toEqual({ ClientKey: 'mobileapp', productName: 'quat' });
});

// A refusal with status 403 offers another try and does not claim that the product is missing.
// Only the shop's own code 404 brings that message, and then there is nothing to try again.
test.each([
  ['MainTabEcom', undefined, ListProductItem],
  ['ProductEcom', { value: '10001' }, ProductItemDetail],
] as const)('%s: only the shop itself says that it has no product', async (route, params, asked) => {
  // The cast gives both operations one type so that the sandbox calls accept either; it changes
  // nothing at run time.
  const operation = asked as typeof ListProductItem;
  sandbox.answer(operation, () => Response.json({ message: 'Không có quyền' }, { status: 403 }));
  openScreen(route, params);
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.queryByText('Không tìm thấy sản phẩm')).toBeNull();

  sandbox.reply(operation, { ReturnCode: '404' });
  await press('Thử lại');
  await screen.findByText('Không tìm thấy sản phẩm');
  expect(screen.queryByRole('button', { name: 'Thử lại' })).toBeNull();
});

test('a linked product is bought within its stock, and the way home leads to the shop', async () => {
  openScreen('FindBill');
  await waitFor(() => expect(currentRoute()?.name).toBe('FindBill'));
  // Turns the path into navigation state and then into an action, through the app's own linking
  // configuration. The test starts outside the shop, so the way home at the end cannot simply be
  // the screen it came from.
  act(() =>
    navigationRef.dispatch(linking.getActionFromState!(getStateFromPath('productecom/10001', linking.config)!)!),
  );
  await screen.findByText(product(0).description);
  await press('Mua ngay');
  await type('Nhập số lượng', '1.5');
  await screen.findByText('Đã vượt quá số lượng tối đa');
  await type('Nhập số lượng', '2');
  await press('Tiếp tục');
  await press('Thay đổi địa chỉ');
  await press(/Nguyễn Văn Bình/, 'radio');
  await screen.findByText(/Nhà bố mẹ/);
  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  await idle();
  await press('Về trang chủ');
  expect(inFront()).toBe('DrawerEcomNavigation');
  // Two pieces at 4,500,000 each.
  expect(sandbox.data.shop.orders[0]).toMatchObject({ totalPrice: 9_000_000, partnerName: 'Nguyễn Văn Bình' });
});

test('the cart orders at the price that it shows, and a late deletion spares a new line', async () => {
  cart.add('10001', '1');
  cart.add('10002', '1');
  openScreen('CartEcom');
  await press(product(0).productname, 'checkbox');
  // The price changes after the line was ticked. A total remembered from that moment would be the
  // old one, while the checkout below must receive 4,000,000.
  product(0).giathanhly = 4_000_000;
  await press(`Xoá ${product(1).productname}`);
  await press('Đồng ý');
  // Added while the deletion of 10002 is still running. If the deletion wrote back the list it had
  // started with, this line would be lost.
  act(() => cart.add('10003', '1'));
  await waitFor(() => expect(cart.has('10002')).toBe(false));
  await screen.findByText(product(2).productname);
  await press('Đặt hàng');
  expect(currentRoute()?.params).toMatchObject({ params: { TotalFee: 4_000_000, OrderItems: [{ value: '10001' }] } });
});

/**
 * Waits for the address, because finishing without one yields a message and no order. The tests
 * about missing addresses therefore open the screen themselves.
 */
async function openCheckout(quantity: string) {
  openScreen('CheckoutEcom', { params: checkoutOf([lineOf(product(0), quantity)]) });
  await screen.findByText(/Nhà riêng/);
}

test('a product that has lost its price is not ordered for nothing', async () => {
  // Copied before the assignment below, which overwrites the live record. The order must carry
  // this earlier price and not 0.
  const { giathanhly } = product(0);
  await openCheckout('1');
  product(0).giathanhly = 0;
  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  expect(sandbox.data.shop.orders[0]).toMatchObject({ totalPrice: Number(giathanhly) });
});

test('the cart waits for an order that is still under way', async () => {
  // The real function is put in only when the request is made. Calling `accept` earlier would run
  // the empty one and leave the order pending, hence the wait for `sent`.
  let accept = () => {};
  const sent = jest.fn(() => new Promise<{ ReturnCode: number }>((say) => (accept = () => say({ ReturnCode: 200 }))));
  sandbox.answer(CreateProductOrder, sent);
  cart.add('10001', '1');
  await openCheckout('1');
  await press('Hoàn tất');
  await waitFor(() => expect(sent).toHaveBeenCalled());
  act(() => navigationRef.goBack());
  await press('Giỏ hàng');
  await screen.findByText('Tất cả (1 sản phẩm)');
  // While the order is pending the line is rendered but hidden from accessibility queries, so the
  // lookup has to include hidden elements. After the answer the count falls from 1 to 0.
  await screen.findByRole('checkbox', { name: product(0).productname, includeHiddenElements: true });
  expect(screen.getByRole('progressbar')).toBeVisible();
  accept();
  await screen.findByText('Tất cả (0 sản phẩm)');
  await idle();
});

test('what was ordered under a lost answer leaves the cart, and is not bought again to be paid otherwise', async () => {
  const { orders } = sandbox.data.shop;
  const count = orders.length;
  cart.add('10001', '1');
  await openCheckout('1');
  const mend = loseAnswer(CreateProductOrder, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  mend();
  // The screen cannot know yet whether the order arrived, so the line stays in the cart. The
  // second press finds the order, reports that the new way of paying was not applied, and only
  // then removes the line.
  expect(cart.has('10001')).toBe(true);
  await idle();
  await press('Trừ lương', 'radio');
  await press('Hoàn tất');
  await screen.findAllByText(/^Đã đặt hàng lúc .* Thay đổi sau đó chưa được áp dụng/);
  expect(cart.has('10001')).toBe(false);
  await idle();
  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  // `count` was taken before the first press: three presses, one new order.
  expect(orders.length).toBe(count + 1);
});

test('goods that were ordered under a lost answer are not bought again with others', async () => {
  const { orders } = sandbox.data.shop;
  const count = orders.length;
  await openCheckout('2');
  const mend = loseAnswer(CreateProductOrder, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  mend();
  // The desk is given the chair's branch so that both lines fall into one order. Two chairs were
  // already bought under the lost answer, so the differing quantity of one must still be
  // recognised as the same goods.
  const [chair, desk] = [lineOf(product(0), '1'), lineOf({ ...product(1), machinhanh: product(0).machinhanh }, '1')];
  act(() => navigate('CheckoutEcom', { params: checkoutOf([chair, desk]) }));
  await press('Hoàn tất');
  await screen.findByText(/^Lần gửi lúc .* đã được ghi nhận/);
  await screen.findByText(/^Đã đặt hàng lúc/);
  await idle();
  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  // One order for the two chairs and one for the desk. The match on `details` also fixes its
  // length, so the chair is not in the second order.
  expect(orders).toHaveLength(count + 1 + 1);
  expect(orders[0]!.details).toMatchObject([{ productName: product(1).productname }]);
});

test('who orders the same anew while the first order is on its way hears of that one', async () => {
  let accept = () => {};
  const sent = jest.fn(() => new Promise<{ ReturnCode: number }>((say) => (accept = () => say({ ReturnCode: 200 }))));
  sandbox.answer(CreateProductOrder, sent);
  openScreen('MainTabEcom');
  // A function, so that each round navigates with freshly built lines and nothing can rely on
  // their being the same object.
  const line = () => ({ params: checkoutOf([lineOf(product(0), '1')]) });
  await screen.findByText(product(0).productname);
  for (const isFirst of [true, false]) {
    act(() => navigate('CheckoutEcom', line()));
    await screen.findByText(/Nhà riêng/);
    await press('Hoàn tất');
    // In the second round this holds at once, since the mock was called in the first. The proof
    // that no second request went out is the count at the end.
    await waitFor(() => expect(sent).toHaveBeenCalled());
    if (isFirst) act(() => navigationRef.goBack());
  }
  accept();
  await screen.findAllByText(/^Đã đặt hàng lúc/);
  await idle();
  expect(sent).toHaveBeenCalledTimes(1);
});

test('an order that was interrupted is placed, and the next press does not buy the same again', async () => {
  cart.add('10001', '1');
  await openCheckout('1');
  const mend = loseAnswer(CreateProductOrder, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  mend();
  // Drops all component state, so what is known of the unanswered order has to be kept outside the
  // screens.
  screen.unmount();

  const { orders } = sandbox.data.shop;
  const { orderValue } = orders[0]!;
  // Read after the lost answer, so it already includes the interrupted order. That is why the
  // length must be unchanged at the end.
  const count = orders.length;
  await openCheckout('1');
  await press('Hoàn tất');
  const told = await screen.findAllByText(/^Đã đặt hàng lúc/);
  // The message has to end with the code of the stored order in brackets, which ties it to that
  // very order.
  expect(told[0]).toHaveTextContent(new RegExp(`\\(${orderValue}\\)$`));
  expect(cart.has('10001')).toBe(false);
  await idle();
  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  expect(orders.length).toBe(count);
});

test('success with one branch does not hide that an earlier order has reached the other', async () => {
  openScreen('CheckoutEcom', { params: checkoutOf([lineOf(product(0), '1'), lineOf(product(1), '1')]) });
  await screen.findByText(/Nhà riêng/);
  const mend = loseAnswer(CreateProductOrder, { staysDown: true });
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  mend();
  await idle();
  await press('Trừ lương', 'radio');
  await press('Hoàn tất');
  // A plain string must match the whole text, so this finds the branch that has just succeeded and
  // not the longer message about the earlier order. Since one branch has only that older order to
  // show, the sheet with the way home stays away.
  await screen.findByText('Đã đặt hàng');
  await idle();
  expect(screen.queryByText('Về trang chủ')).toBeNull();
  expect(screen.getAllByText(/^Đã đặt hàng lúc/).length).toBeGreaterThan(0);
});

test('success with one branch does not hide that a price has changed at the other', async () => {
  openScreen('CheckoutEcom', { params: checkoutOf([lineOf(product(0), '1'), lineOf(product(1), '1')]) });
  await screen.findByText(/Nhà riêng/);
  product(0).giathanhly = 9_000_000;
  await press('Hoàn tất');
  // The old total is 4,500,000 + 350,000 and the new one 9,000,000 + 350,000. The unchanged branch
  // is ordered on this press; the other waits for a second press, made with the new price in view.
  await screen.findByText(/Tổng tiền: 4,850,000 → 9,350,000/); // as the screen has it
  await screen.findByText('Đã đặt hàng');
  await idle();
  expect(screen.queryByText('Về trang chủ')).toBeNull();
  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  expect(sandbox.data.shop.orders[0]).toMatchObject({ totalPrice: 9_000_000 });
});

test('a checkout that is opened again for another product orders that one', async () => {
  await openCheckout('1');
  // Navigates to the route that is already open, so the screen must follow its new params instead
  // of keeping the lines it began with.
  act(() => navigate('CheckoutEcom', { params: checkoutOf([lineOf(product(1), '1')]) }));
  await screen.findByText(product(1).productname);
  expect(screen.queryByText(product(0).productname)).toBeNull();
  await idle();
});

test('addresses that did not come are no wrong phone number', async () => {
  // The press below does not wait for an address, as none will come. The message has to speak of
  // loading, unlike the one about the phone number that an empty address book brings.
  loseAnswers(GetListAddressByAndroidKey);
  openScreen('CheckoutEcom', { params: checkoutOf([lineOf(product(0), '1')]) });
  await press('Hoàn tất');
  await screen.findByText('Chưa tải được địa chỉ nhận hàng. Vui lòng thử lại.');
});

test('an order goes to no address that its buyer has not seen', async () => {
  await openCheckout('1');
  await press('Thay đổi địa chỉ');
  // The choice reaches the shop but its answer is lost, so the screen goes on showing the former
  // address while the shop already holds the new one.
  const mend = loseAnswer(CreatAddressBooksForEmployee, { staysDown: true });
  await press(/Nguyễn Văn Bình/, 'radio');
  await screen.findByText(commonFailure);
  await press('Quay lại');
  await press('Thử lại'); // the former address still stands there
  await idle();
  mend();
  const { orders } = sandbox.data.shop;
  const before = orders.length;
  await press('Hoàn tất');
  await screen.findByText('Vui lòng kiểm tra địa chỉ nhận hàng, rồi nhấn lại.');
  await idle();
  await screen.findByText(/Nhà bố mẹ/);
  // The first press only brought the new address into view; no order was stored. The second press
  // confirms it, and the order goes there.
  expect(orders.length).toBe(before);
  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  expect(orders[0]).toMatchObject({ partnerName: 'Nguyễn Văn Bình' });
  await idle();
});

test('a first address needs its place, and receives the order', async () => {
  sandbox.data.shop.addresses = [];
  openScreen('CheckoutEcom', { params: checkoutOf([lineOf(product(0), '1')]) });
  await idle();
  await press('Hoàn tất');
  await screen.findByText('Số điện thoại không đúng định dạng');
  await press('Thêm mới địa chỉ');
  await press('Thêm địa chỉ mới');
  await fill('Tên địa chỉ', 'Văn phòng');
  await fill('Họ tên người nhận', 'Lê Thị Hoa');
  await fill('Số điện thoại', '0987654321');
  await fill('Số nhà, tên đường', '5 Lê Lợi');
  await press('Lưu địa chỉ');
  await screen.findAllByText('Không được để trống');
  // The order matters: each list is enabled only after the choice before it, so the loop waits for
  // the field before it picks.
  for (const [name, place] of [
    ['Tỉnh/thành', 'Hải Phòng'],
    ['Quận/huyện', /Hồng Bàng/],
    ['Phường/xã', /./],
  ] as const) {
    await waitFor(() => expect(screen.getByRole('combobox', { name })).toBeEnabled());
    await pick(name, place);
  }
  await press('Lưu địa chỉ');
  await press(/Lê Thị Hoa/, 'radio');
  await screen.findByText('Văn phòng | 0987654321');
  expect(sandbox.data.shop.addresses).toMatchObject([
    { AndroidKey: 'demo', provinceAreaName: 'Hải Phòng', wardAreaName: expect.any(String), fullAddress: '5 Lê Lợi' },
  ]);
});

test('an edited address keeps its code, and its district when the same province is picked again', async () => {
  // A copy, so that saving cannot alter the values that the result is compared with.
  const before = { ...sandbox.data.shop.addresses[1]! };
  sandbox.answer(fetchProvince, () => ({ success: true, data: [{ id: 43, province_name: 'Đà Nẵng' }] }));
  openScreen('AddressEcom', { codeUser: 'demo', isEdit: true, id: 1, entry: before });
  await waitFor(() => expect(screen.getByRole('combobox', { name: 'Tỉnh/thành' })).toBeEnabled());
  await pick('Tỉnh/thành', 'Đà Nẵng');
  await fill('Số nhà, tên đường', '29 Trần Phú');
  await press('Lưu địa chỉ');
  await waitFor(() => expect(currentRoute()?.name).not.toBe('AddressEcom'));
  // Spreading `before` demands that code and district survive. The later keys override it: the
  // street is new, and the edited address becomes the default while the other one loses that mark.
  expect(sandbox.data.shop.addresses).toMatchObject([
    { addressDefault: 'N' },
    { ...before, fullAddress: '29 Trần Phú', addressDefault: 'Y' },
  ]);
});

test('orders are asked for by status, and searched without a request', async () => {
  const { orders } = sandbox.data.shop;
  const asked = jest.fn(() => ({ ReturnCode: '200', Data: orders.slice(0, 2) }));
  sandbox.answer(GetListProductOrders, asked);
  openScreen('MainTabEcom', { screen: 'Noti' });
  await screen.findByText(orders[0]!.orderValue);
  await pick('Trạng thái đơn', 'Huỷ');
  await screen.findByText(orders[0]!.orderValue);
  await type('Tên SP/Mã ĐH/Mã VĐ', 'ghe xoay');
  expect(screen.queryByText(orders[0]!.orderValue)).toBeNull();
  expect(screen.getByText(orders[1]!.orderValue)).toBeVisible();
  // Two requests in all, one on opening and one for the chosen status. Typing added none, so the
  // search filtered the orders already loaded.
  expect(asked.mock.calls).toMatchObject([[{ status: '' }], [{ status: '05' }]]);
});

test('after a failure only the branch that is still open is sent to', async () => {
  const sent: string[] = [];
  // `push` returns the new length, so exactly the second request fails. The first branch succeeds
  // and its product leaves the cart; the next press sends to HNI alone.
  sandbox.answer(CreateProductOrder, ({ OrgCode }) =>
    sent.push(OrgCode) === 2 ? new Response('', { status: 502 }) : { ReturnCode: 200 },
  );
  cart.add('10001', '1');
  cart.add('10002', '1');
  openScreen('CheckoutEcom', { params: checkoutOf([lineOf(product(0), '1'), lineOf(product(1), '1')]) });
  await screen.findByText(/Nhà riêng/);
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  await idle();
  expect([cart.has('10001'), cart.has('10002')]).toEqual([false, true]);
  expect(screen.queryByText('Về trang chủ')).toBeNull();

  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  await idle();
  expect(sent).toEqual(['HCM', 'HNI', 'HNI']);
});

test('a comment that was not sent stays in its field', async () => {
  // The failed answer must not clear the field, or the buyer would have to write the comment
  // again.
  sandbox.answer(CreateCommentProduct, () => new Response('', { status: 502 }));
  openScreen('ProductEcom', { value: '10002' });
  await type('Vui lòng nhập bình luận!', 'Còn hàng không?');
  await press('Gửi');
  await screen.findByText(commonFailure);
  expect(screen.getByDisplayValue('Còn hàng không?')).toBeVisible();
});

test('the seller replies, edits the reply and deletes it', async () => {
  const changes: object[] = [];
  // Listening only records the requests; the sandbox still answers them, which the later checks on
  // the screen need.
  sandbox.listen(UpdateCommentsProduct, (record) => void changes.push(record));
  openScreen('ProductEcom', { value: '10001' });
  await press('Trả lời');
  await type('Vui lòng nhập bình luận!', 'Có gửi');
  await press('Chỉnh sửa');
  await press('Trả lời'); // the reply that was begun is still there
  await press('Gửi');
  await screen.findByText('Có gửi');
  await idle();
  // Taken from the end of the list, where new comments are added. The id is needed below to show
  // that edit and deletion hit this same reply.
  const { CommentID, parent } = sandbox.data.shop.comments.at(-1)!;
  expect(parent).toBe(3);

  await press('Chỉnh sửa');
  await type('Vui lòng nhập bình luận!', 'Có gửi ạ');
  await press('Gửi');
  await screen.findByText('Có gửi ạ');
  await idle();
  await press('Xóa');
  await waitFor(() => expect(screen.queryByText('Có gửi ạ')).toBeNull());
  // Deletion goes through the same operation as an edit, marked 'Y' and with its text emptied.
  expect(changes).toEqual([
    { ClientKey: 'mobileapp', CommentID, Comment: 'Có gửi ạ', isDelete: 'N' },
    { ClientKey: 'mobileapp', CommentID, Comment: '', isDelete: 'Y' },
  ]);
});
