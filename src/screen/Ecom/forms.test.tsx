/*
 * Gives `testForms` the steps for three forms of the shop: placing an order, adding an address and
 * writing a comment. Each entry pairs the `make` under test with ways to open, fill and send its
 * form and with the text that shows success.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, type } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { newAddress } from './checkout/AddressEcom';
import { checkoutOf, lineOf, newOrder } from './checkout/order';
import { newComment } from './products/useThread';

testForms({
  order: {
    make: newOrder.make,
    open: async () => {
      openScreen('MainTabEcom', { screen: 'Noti' });
      const [chair] = sandbox.data.shop.products;
      // `act` lets React finish the renders that the navigation causes before the test goes on.
      await act(async () => navigate('CheckoutEcom', { params: checkoutOf([lineOf(chair!, '1')]) }));
    },
    // There is nothing to type here. Waiting for the address matters, because the order is not
    // sent while the screen lacks the default address.
    fill: () => screen.findByText(/Nhà riêng/),
    send: () => press('Hoàn tất'),
    success: /^Đặt hàng thành công/,
    storedAgain: /^Đã đặt hàng lúc/,
  },
  address: {
    make: newAddress.make,
    isOnlyOne: true,
    open: async () => {
      openScreen('ListAddressEcom', { codeUser: 'demo', params: checkoutOf([]) });
      await press('Thêm địa chỉ mới');
    },
    fill: async () => {
      await fill('Tên địa chỉ', 'Văn phòng');
      await fill('Họ tên người nhận', 'Lê Thị Hoa');
      await fill('Số điện thoại', '0987654321');
      await fill('Số nhà, tên đường', '5 Lê Lợi');
      for (const [name, place] of [
        ['Tỉnh/thành', 'Hải Phòng'],
        ['Quận/huyện', /Hồng Bàng/],
        ['Phường/xã', /./],
      ] as const) {
        // A picker may not be enabled until the place above it is chosen, so each is awaited
        // before its turn.
        await waitFor(() => expect(screen.getByRole('combobox', { name })).toBeEnabled());
        await pick(name, place);
      }
    },
    // The changed name still matches the pattern for success, which stops after the "H".
    change: () => fill('Họ tên người nhận', 'Lê Thị Hồng'),
    send: () => press('Lưu địa chỉ'),
    success: /Lê Thị H/,
  },
  comment: {
    make: newComment.make,
    open: async () => {
      openScreen('MainTabEcom');
      await act(async () => navigate('ProductEcom', { value: '10002' }));
    },
    fill: () => type('Vui lòng nhập bình luận!', 'Còn hàng không?'),
    change: () => type('Vui lòng nhập bình luận!', 'Còn ghế không?'),
    send: () => press('Gửi'),
    success: 'Bình luận thành công!',
  },
});
