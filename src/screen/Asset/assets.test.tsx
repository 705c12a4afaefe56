import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { postInventory } from '@/api/tickets/assetDeclarations';
import { acceptInventoryHandOver, postInventoryHandOver } from '@/api/tickets/assetHandovers';
import { fetchListInventoryEmp } from '@/api/tickets/assets';
import { moneyText } from '@/components/fields/ValidatedInput';
import { amountError } from './handOver/BatchSheet';
import { decimalOf } from './inventory/declaration';

test.each([
  ['1,500,000', 1_500_000],
  ['1.500.000', 1_500_000],
  ['1.5', 1.5],
  ['abc', NaN],
])('the value %s is %d', (text, value) => expect(decimalOf(text)).toBe(value));

test.each([
  ['12', true],
  ['13', false],
  ['', false],
  ['00', false],
  ['-1', false],
  ['1.5', false],
])('"%s" of a stock of 12 passes: %s', (amount, passes) => expect(!amountError(amount, '12')).toBe(passes));

test.each([
  ['1234567', '1,234,567'],
  ['1.6', '2'],
  ['12a', ''],
  ['123456789012', undefined],
])('typing %s into a money field gives %s', (typed, text) => expect(moneyText(typed)).toBe(text));

async function fillInThree() {
  openScreen('CreateAsset');
  await type('Tên tài sản', 'Bàn làm việc');
  await pick('Chọn danh mục', 'Nội thất');
  await type('Giá trị tài sản', '1,500,000');
  await type('VAT', '10');
  await pick('Đối tác', 'Công ty May An Phú');
  await type('Số lượng', '3');
  await press('Gửi');
  await screen.findByText('Vui lòng chụp ảnh trước khi gửi');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xoá ảnh 1' });
}

test('of three declarations only the one that failed is sent again', async () => {
  let asked = 0;
  sandbox.answer(postInventory, () =>
    ++asked === 2 ? { success: false, message: 'Hết mã tài sản' } : { success: true, data: { id: asked } },
  );
  await fillInThree();
  await press('Gửi');
  await screen.findByText('Hết mã tài sản');
  await press('Gửi');
  await screen.findByText('Thành công');
  expect(asked).toBe(4);
});

test('declarations that were stored without an answer are found, and not asked for again', async () => {
  const stored: object[] = [];
  sandbox.answer(postInventory, (asset) =>
    stored.push({ ...asset, id: stored.length + 1 }) === 1
      ? { success: true, data: { id: 1 } }
      : new Response('', { status: 504 }),
  );
  sandbox.answer(fetchListInventoryEmp, () => Response.json({ success: true, data: stored.slice(0, 2), total: 2 }));
  await fillInThree();
  await press('Gửi');
  await waitFor(() => expect(screen.getByLabelText('Số lượng')).toHaveDisplayValue('1'));
});

test('an amount of a batch goes once, to the person whose code is shown', async () => {
  const sent = jest.fn();
  sandbox.listen(postInventoryHandOver, sent);
  openScreen('HandOverAsset', { tab: 1 });
  await press('Bàn giao');
  await fill('Nhập mã lô', 'LO0022');
  await type('Số lượng cần bàn giao', '5');
  await press('Bàn giao');
  await fill('Mã nhân viên nhận bàn giao', 'NV0124');
  await screen.findByText(/Phạm Minh Tuấn/);
  await type('Mã nhân viên nhận bàn giao', 'NV0141');
  await type('Mã trưởng bộ phận', 'NV0456');
  await press('Bàn giao');
  await screen.findByText('Bàn giao tài sản thành công');
  await press('Bàn giao');
  expect(sent.mock.calls).toMatchObject([
    [{ r_emp_code: 'NV0141', r_emp_name: 'Bùi Văn Khoa', batch_code: 'LO0022', amount: '5', asset_inventory_id: [] }],
  ]);
});

test('an asset that could not be accepted stays chosen, alone', async () => {
  sandbox.answer(acceptInventoryHandOver, ({ id }) => ({ success: id === 107 }));
  openScreen('AcceptHandOverAsset');
  await screen.findByText('TS00107');
  await press('Chọn tất cả');
  await press('Xác nhận bàn giao');
  await press('Đồng ý');
  await screen.findByText(/^Có lỗi xảy ra/);
  await waitFor(() => expect(screen.getByRole('checkbox', { checked: true })).toHaveAccessibleName(/TS00108/));
});
