/*
 * Runs the shared form tests on three ways to send a statement: making one of cash, adding bills
 * to one, and making one of documents. Each entry names the `make` under test and plays the user's
 * part: it opens the form over its list, fills or changes it, and sends it. The bills come from
 * the sandbox, so the codes used here have to exist in its data.
 */
import { documentsOf } from '@sandbox/QOV/documentHandovers';
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, type } from '@test/user';
import { act } from '@testing-library/react-native';
import { navigate } from '@/navigation/ref';
import { addedBills, newStatement } from './cash/records';
import { findOwedBill } from './cash/useOwedBills';
import { newHandover } from './documents/records';

testForms({
  'statement of cash': {
    make: newStatement.make,
    open: async () => {
      openScreen('ListBill');
      // The amounts are taken from the owed bill itself, so the form starts with what the service
      // lists. The `!` makes a missing bill fail here, before the form opens.
      const { COD, Zefra } = (await findOwedBill('KV1001900', 'demo'))!;
      await act(async () => navigate('CreateDebBill', { data: [{ BillNo: 'KV1001900', COD, Zefra }] }));
    },
    // The bills arrive with the navigation, so the form can be sent as it opens.
    fill: async () => {},
    change: async () => {
      await press(/KV1001900/);
      await type('Tiền COD', '7000');
      await press('Cập nhật');
    },
    send: () => press('Tạo bảng kê'),
    success: 'Tạo bảng kê thành công',
    isOnlyOne: true,
  },
  'bills of a statement of cash': {
    make: addedBills.make,
    open: async () => {
      openScreen('ListBill');
      // The code must belong to a statement that the sandbox holds, as the bills are added to it.
      const { value } = sandbox.data.courier.statements[0]!;
      await act(async () => navigate('AddListBill', { value, status: '01' }));
    },
    fill: () => press(/KV1001900/, 'checkbox'),
    send: () => press('Thêm vận đơn'),
    success: /^902118004567$|^Lần gửi .* đã được ghi nhận/, // the list marks the bill, which cannot be chosen again
    isOnlyOne: true,
  },
  'statement of documents': {
    make: newHandover.make,
    open: async () => {
      openScreen('ListLicencse');
      // Two bills are enough for a statement, and KV1001800, which `change` presses, has to be one
      // of them.
      const bills = documentsOf(sandbox.data.courier.bills).filter(({ Bill }) => Bill.startsWith('KV10018'));
      await act(async () => navigate('CreateDebDoc', { data: bills.slice(0, 2) }));
    },
    fill: async () => {},
    change: async () => {
      await press(/^Số VĐ: KV1001800/);
      // The counts go into the request, so another count makes its content differ while the bills
      // stay the same.
      await type('Số lượng chứng từ', '7');
      await press('Cập nhật');
    },
    send: () => press('Tạo bảng kê'),
    success: 'Tạo bảng kê thành công',
    isOnlyOne: true,
  },
});
