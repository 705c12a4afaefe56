/*
 * Puts the intake screens through the checks that `testForms` has for all forms. Each entry tells
 * how to open its screen, when the first entry has arrived, how to change the list and how to send
 * it. Looking up a number takes a request, so `open` only enters it, and `fill` waits for the
 * remove button that shows it is listed.
 */
import { testForms } from '@test/forms';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press } from '@test/user';
import { screen } from '@testing-library/react-native';
import type { Routes } from '@/navigation/params';
import { intakeParams } from '../running/figures';
import { newCodes, newCustomerBills, newFirstBills } from './records';

const save = {
  isOnlyOne: true,
  // Saving takes two presses, the button and then the answer to its question.
  send: () => press('Hoàn tất').then(() => press('Đồng ý')),
  success: 'Cập nhật thành công',
};

const billOf = (place: number) => sandbox.data.courier.bills[place]!;

async function addBill(place: number) {
  // Bills are entered by `code` but listed by `doCode`, so the two labels differ.
  await fill('Nhập mã vận đơn', billOf(place).code);
  await screen.findByLabelText(`Xoá ${billOf(place).doCode}`);
}

/**
 * The screens for bills differ only in route and params; each entry adds its own `make`.
 */
const bills = (route: keyof Routes, params: object) => ({
  ...save,
  open: async () => {
    openScreen(route, params);
    await fill('Nhập mã vận đơn', billOf(0).code);
  },
  fill: () => screen.findByLabelText(`Xoá ${billOf(0).doCode}`),
  change: () => addBill(1),
});

testForms({
  'codes put on a trip': {
    ...save,
    make: newCodes().make,
    open: async () => {
      const trip = sandbox.data.transport.trips.find(({ id }) => id === 1)!;
      // The first stop of the trip, so that the stops after it can receive the goods.
      openScreen('AddCodeXNKTN', { ...intakeParams(trip, trip.details[0]!), idTrip: 1, seq_no: 1 });
      await fill('Nhập mã xuất/nhập kho', '801011');
    },
    fill: () => screen.findByLabelText('Xoá 801011'),
    change: async () => {
      await fill('Nhập mã xuất/nhập kho', '801012');
      await screen.findByLabelText('Xoá 801012');
    },
  },
  'bills at the first stop': {
    ...bills('AddCodeXNKNC', { id: 801, idTrip: 8, isFirst: false }),
    make: newFirstBills().make,
  },
  'bills taken at a customer': {
    ...bills('AddDetailsKH', { type: 4, idTrip: 6 }),
    make: newCustomerBills().make,
  },
  'bills brought to a customer': {
    ...bills('AddDetailsKH', { type: 2, idTrip: 6 }),
    make: newCustomerBills().make,
  },
});
