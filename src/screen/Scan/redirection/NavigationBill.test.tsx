/*
 * Tests the grouping of orders by itself, and then the whole screen from choosing an order to the
 * hand-over stored in the sandbox.
 */
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen } from '@testing-library/react-native';
import { colleagues } from '@sandbox/cast';
import { convertData } from './orderGroups';

// Only neighbours share a group. Moving the order without a phone to the front brings the first
// two P1 orders together, while P2 still separates them from the last.
test('orders without a phone come first, and a phone that returns gets a new group', () => {
  const orders = ['P1', '', 'P1', 'P2', 'P1'].map((senderContactTel, n) => ({ doCode: `${n}`, senderContactTel }));
  expect(convertData(orders).map(({ numberPhone, data }) => [numberPhone, data.length])).toEqual([
    [null, 1],
    ['P1', 2],
    ['P2', 1],
    ['P1', 1],
  ]);
});

// An accepted employee is followed by an unknown one, and the earlier approval must not carry
// over. The order is ticked once and has to stay selected through both changes of employee.
test('orders go only to the employee whom the service has accepted last', async () => {
  const { code, name } = colleagues[0]!;
  async function choose(employee: string) {
    await press('Nhân viên', 'combobox');
    await type('Nhập kho', employee);
    await press('Tìm kiếm');
    await press(employee, 'radio');
  }

  openScreen('NavigationBill');
  await press(/DO5200100/, 'checkbox');
  await pick('Nhân viên', name);
  await screen.findByLabelText('Hợp lệ');
  await choose('Lâm Chí Thành');
  await screen.findByText('Không tìm thấy nhân viên');
  await press('ĐIỀU HƯỚNG');
  await screen.findByText('Nhân viên không hượp lệ để điều hướng !');

  await choose(name);
  await screen.findByLabelText('Hợp lệ');
  await press('ĐIỀU HƯỚNG');
  await screen.findByText(`Điều hướng thành công tới nhân viên ${code} - ${name}`);
  // Filtering by handedTo also proves that no other order was handed over, because the arrays must
  // have the same length.
  expect(sandbox.data.warehouse.orders.filter(({ handedTo }) => handedTo)).toMatchObject([
    { doCode: 'DO5200100', handedTo: code },
  ]);
});
