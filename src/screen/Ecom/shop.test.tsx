import { currentRoute, inFront, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { getStateFromPath } from '@react-navigation/native';
import { CreateProductOrder, GetListProductOrders } from '@/api/courier/shopOrders';
import { CreateCommentProduct, ListProductItem } from '@/api/courier/shopProducts';
import { linking } from '@/navigation/linking';
import { navigationRef } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { commonFailure } from '@/utils/messages';
import { cart } from './cart/cart';
import { branchesOf, checkoutOf, lineOf } from './checkout/order';
import { rightsOf } from './products/useThread';

const product = (index: number) => sandbox.data.shop.products[index]!;
const idle = () => waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());

test.each([
  ['the seller on a comment', 'S', 'A', false, ['reply', 'remove']],
  ['the author', 'A', 'A', false, ['edit', 'remove']],
  ['anybody else', 'B', 'A', false, []],
  ['the seller on a reply', 'S', 'A', true, ['edit', 'remove']],
  ['the author of a reply', 'A', 'A', true, []],
])('rights of %s', (_, user, author, isReply, allowed) => {
  expect(Object.entries(rightsOf(user, 'S', author, isReply)).flatMap(([name, may]) => (may ? name : []))).toEqual(
    allowed,
  );
});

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

test('a linked product is bought within its stock, and the way home leads to the shop', async () => {
  openScreen('FindBill');
  await waitFor(() => expect(currentRoute()?.name).toBe('FindBill'));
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
  expect(sandbox.data.shop.orders[0]).toMatchObject({ totalPrice: 9_000_000, partnerName: 'Nguyễn Văn Bình' });
});

test('the cart orders at the price that it shows, and a late deletion spares a new line', async () => {
  cart.add('10001', '1');
  cart.add('10002', '1');
  openScreen('CartEcom');
  await press(product(0).productname, 'checkbox');
  product(0).giathanhly = 4_000_000;
  await press(`Xoá ${product(1).productname}`);
  await press('Đồng ý');
  act(() => cart.add('10003', '1'));
  await waitFor(() => expect(cart.has('10002')).toBe(false));
  await screen.findByText(product(2).productname);
  await press('Đặt hàng');
  expect(currentRoute()?.params).toMatchObject({ params: { TotalFee: 4_000_000, OrderItems: [{ value: '10001' }] } });
});

test('an order that was stored without an answer is not placed again', async () => {
  const sent = jest.fn(() => new Response('', { status: 504 }));
  const stored = { id: 1, orderValue: 'DH1', details: [{ productName: product(0).productname, quantity: 2 }] };
  sandbox.answer(CreateProductOrder, sent);
  sandbox.answer(GetListProductOrders, () => ({ ReturnCode: '200', Data: [stored] }));
  openScreen('CheckoutEcom', { params: checkoutOf([lineOf(product(0), '2')]) });
  await screen.findByText(/Nhà riêng/);
  await press('Hoàn tất');
  await screen.findByText(commonFailure);
  await idle();
  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  await idle();
  expect(sent).toHaveBeenCalledTimes(1);
});

test('after a failure only the branch that is still open is sent to', async () => {
  const sent: string[] = [];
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

  await press('Quay lại');
  await press('Hoàn tất');
  await screen.findByText('Về trang chủ');
  await idle();
  expect(sent).toEqual(['HCM', 'HNI', 'HNI']);
});

test('a comment that was not sent stays in its field', async () => {
  sandbox.answer(CreateCommentProduct, () => new Response('', { status: 502 }));
  openScreen('ProductEcom', { value: '10002' });
  await type('Vui lòng nhập bình luận!', 'Còn hàng không?');
  await press('Gửi');
  await screen.findByText(commonFailure);
  expect(screen.getByDisplayValue('Còn hàng không?')).toBeVisible();
});
