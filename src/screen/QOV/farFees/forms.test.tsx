/*
 * Puts the form that pushes a fee back through the shared checks of `testForms`. The steps may
 * meet a sandbox where the push has already been made, so each of them that depends on this looks
 * first.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { UpdateBillAmtIncurred } from '@/api/courier/farFees';

const statements = () => sandbox.data.courier.feeStatements;
const isPushed = () => statements().length === 2;

testForms({
  'fee pushed back': {
    make: UpdateBillAmtIncurred,
    open: () => {
      // Cutting the statements down to one makes a second one the sign of a push. Doing it again
      // afterwards would remove that sign.
      if (!isPushed()) {
        statements().splice(0, 3); // what is left has been approved
        statements()[0]!.lines.splice(1);
      }
      openScreen('ListBillEmp');
    },
    // Once it is in a statement again, the list offers it no more.
    fill: async () => void (isPushed() ? await screen.findByText('Tạo mới') : await press('Đẩy lại bảng kê')),
    change: () => type('Số tiền đẩy lại', '3000'),
    send: async () => void (screen.queryByLabelText('Số tiền đẩy lại') && (await press('Hoàn tất'))),
    success: /^Cập nhật thành công$|^Tạo mới$/,
    isOnlyOne: true,
  },
});
