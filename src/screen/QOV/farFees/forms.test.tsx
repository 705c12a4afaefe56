import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { press, type } from '@test/user';
import { UpdateBillAmtIncurred } from '@/api/courier/farFees';

testForms({
  'fee pushed back': {
    make: UpdateBillAmtIncurred,
    open: () => openScreen('ListBillEmp'),
    fill: () => press('Đẩy lại bảng kê'),
    change: () => type('Số tiền đẩy lại', '3000'),
    send: () => press('Hoàn tất'),
    success: 'Cập nhật thành công',
  },
});
