/*
 * Gives testChanges three cases to run against the shop data of the sandbox. A case names the API
 * call, finds the stored record, opens the screen and sends the change, and then states the
 * expected message and values.
 */
import { testChanges } from '@test/changes';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { fireEvent, screen } from '@testing-library/react-native';
import { CreatAddressBooksForEmployee, CreateProductOrder } from '@/api/courier/shopOrders';
import { UpdateCommentsProduct } from '@/api/courier/shopProducts';
import { checkoutOf, lineOf } from './checkout/order';

testChanges({
  address: {
    change: CreatAddressBooksForEmployee,
    // The record is looked up when the function is called, not when the cases are declared.
    stored: () => sandbox.data.shop.addresses[0]!,
    open: async () => {
      openScreen('ListAddressEcom', { codeUser: 'demo', params: checkoutOf([]) });
      // The first edit button is taken to belong to addresses[0], the record that stored returns.
      fireEvent.press((await screen.findAllByRole('button', { name: 'Sửa' }))[0]!);
    },
    edit: () => type('Số nhà, tên đường', '29 Trần Phú'),
    send: () => press('Lưu địa chỉ'),
    success: '29 Trần Phú',
    becomes: { fullAddress: '29 Trần Phú' },
    elsewhere: { contactPhone: '0912345678' },
    same: { fullAddress: '1 Lê Lợi' },
  },
  'comment that is deleted': {
    change: UpdateCommentsProduct,
    stored: () => sandbox.data.shop.comments[0]!,
    open: async () => {
      openScreen('ProductEcom', { value: '10001' });
      await screen.findAllByRole('button', { name: 'Xóa' });
    },
    // The buttons share one name, so the first is pressed; open has already waited until they are
    // there.
    send: async () => void fireEvent.press(screen.getAllByRole('button', { name: 'Xóa' })[0]!),
    success: 'Xóa thành công!',
    becomes: {},
  },
  'price in the checkout': {
    change: CreateProductOrder,
    isMade: true,
    stored: () => sandbox.data.shop.products[0]!,
    open: async () => {
      // The quantity is text, as in the cart's own lines.
      const line = lineOf(sandbox.data.shop.products[0]!, '1');
      openScreen('CheckoutEcom', { params: checkoutOf([line]) });
      // The order is sent only after this text has appeared.
      await screen.findByText(/Nhà riêng/);
    },
    send: () => press('Hoàn tất'),
    success: /^Đặt hàng thành công/,
    becomes: {},
    standing: { giathanhly: 9_000_000 },
  },
});
