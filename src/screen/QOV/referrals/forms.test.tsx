/*
 * Describes the referral form to the shared form tests: how to open, fill, change and send it, and
 * which message marks success.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { referCustomer } from '@/api/crm/referrals';

testForms({
  referral: {
    make: referCustomer,
    open: async () => {
      openScreen('RefCustomer');
      await press('Thêm người');
    },
    fill: async () => {
      await type(/^Khách hàng/, 'Chị Tư');
      await type(/^Số điện thoại/, '0987654321');
      await type(/^Địa chỉ/, '5 Lê Lợi');
      // Each list is waited for until it can be used, because its options depend on the place
      // picked before it.
      for (const field of [/Tỉnh/, /Quận/, /Phường/]) {
        await waitFor(() => expect(screen.getByRole('combobox', { name: field })).toBeEnabled());
        await pick(field, /./);
      }
      // One answer for each of the seven questions, as a single one left open stops the sending.
      const answers = ['Sách', 'Nội tỉnh', 'Giá tốt', 'Tự giao', 'Mất hàng', 'Hỏa tốc', 'Dưới 5 triệu'];
      for (const answer of answers) await press(answer, 'checkbox');
    },
    change: () => type(/^Địa chỉ/, '7 Lê Lợi'),
    send: () => press('Gửi'),
    success: 'Thành công',
    isKept: true,
    isOnlyOne: true,
  },
});
