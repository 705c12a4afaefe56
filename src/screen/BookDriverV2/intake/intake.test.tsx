import { addExport, getExport } from '@/api/transport/tripCodes';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, scan, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { intakeParams } from '../running/figures';
import { bodyOf, codeKinds, objectionTo, readRecord, takenCode, type StopParams } from './exportCodes';

const tripOf = (id: number) => sandbox.data.transport.trips.find((trip) => trip.id === id)!;
const at = (id: number, warehouse_code: string) => ({ id, seq_no: id, warehouses: { warehouse_code } });
const later = [at(2, 'B'), at(3, 'C'), at(4, 'B')];
const stop: StopParams = { id: 1, from_wh_code: 'A', list_to_wh: later, details: { id: 9, romooc_id: 7 } };
const [inner, regular, trunk] = Object.values(codeKinds).map(({ usual }) => usual);
const code = (operation_type_code: string, from_wh_code: string, to_wh_code: string, more = {}) => ({
  export_code: 1,
  operation_type_code,
  from_wh_code,
  to_wh_code,
  ...more,
});

test.each([
  [regular, code('WEW', 'A', 'B'), true],
  [regular, code('WEW', 'A', 'Z'), false],
  [regular, code('WEW', 'C', 'B'), false],
  [regular, code('WEG', 'A', ''), true],
  [regular, code('WIW', 'Z', 'A'), true],
  [regular, code('WIW', 'A', 'B'), false],
  [regular, code('WEB', 'Y', 'Z'), true],
  [regular, code('WEW', 'A', 'B', { romooc_id: '7' }), true],
  [regular, code('WEW', 'A', 'B', { romooc_id: 8 }), false],
  [inner, code('WEW', 'A', 'B', { romooc_id: 8 }), true],
  [trunk, code('WEG', 'A', ''), false],
  [trunk, code('WIW', 'A', 'B'), true],
])('whether a stop takes a code, case %#', (kind, one, isTaken) =>
  expect(!objectionTo(one, stop, kind!, false)).toBe(isTaken),
);

test.each(['123456', 'null', 'abc', '[]', '{"export_code":{}}'])('%s is no code of a warehouse', (text) =>
  expect(readRecord(text)).toBeUndefined(),
);

test('what is loaded adds up to the gram, and reaches the first stop at its warehouse', () => {
  const codes = [
    code('WEW', 'A', 'B', { total_weight: 102.9, total_bill: 12 }),
    code('WEW', 'A', 'B', { total_weight: '200.8', total_bill: 1 }),
    code('WIW', 'Z', 'A', { total_weight: 50 }),
  ].map((one) => takenCode(one, stop, inner!));
  expect(bodyOf(codes, stop, inner!)).toMatchObject({
    export_total_weight: 303.7,
    export: [{ total_weight: '102.90', total_bill: '12.00' }, { total_weight: '200.80' }],
    import: [{ export_type: 3 }],
    WhDeliver: [{ id: 2, import_total_weight: 303.7, import_total_bill: 13 }],
    isInner: true,
  });
});

const field = 'Nhập mã xuất/nhập kho';
const openStop = (id: number) =>
  openScreen('AddCodeXNKTN', { ...intakeParams(tripOf(id), tripOf(id).details[0]!), idTrip: String(id), seq_no: 1 });

test('a code that is still being typed is saved too, and a refusal keeps the list', async () => {
  openStop(1);
  await press('Quét');
  await scan(JSON.stringify(code('WEG', 'KTB', '', { export_code: '77', total_weight: 40_000 })));
  await screen.findByLabelText('Xoá 77');
  await type(field, '801011');
  const sent: unknown[] = [];
  sandbox.answer(addExport, (body) => (sent.push(body), { success: false, message: 'Kho đang khoá' }));
  await press('Hoàn tất');
  await screen.findByText(/Vượt quá tải trọng/);
  await press('Đồng ý');
  await screen.findByText('Kho đang khoá');
  expect(sent).toMatchObject([{ export_total_weight: 40_102.9, WhDeliver: [{ id: 103 }] }]);
  expect(screen.getByLabelText('Xoá 801011')).toBeTruthy();
});

test('a code on the trip is not taken again, unless nobody can tell', async () => {
  openStop(5);
  await fill(field, '805010');
  await screen.findByText(/đã được quét vào chuyến xe của bạn/);
  sandbox.answer(getExport, () => new Response('', { status: 500 }));
  await fill(field, '805010');
  await screen.findByLabelText('Xoá 805010');
});

test("a customer's bills are sent once, and all of them reach the chosen stop", async () => {
  const [first, second] = sandbox.data.courier.bills;
  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  for (const bill of [first!, second!]) {
    await fill('Nhập mã vận đơn', bill.code);
    await screen.findByLabelText(`Xoá ${bill.doCode}`);
    await press('Hoàn tất');
    await press('Đồng ý');
    await screen.findByText('Chọn điểm tập kết');
    await press('Quay lại');
  }
  await press('Hoàn tất');

  await press('Thêm điểm khác');
  await pick('Kho', 'Kho Quận 7');
  await press('Lưu');
  await waitFor(() => expect(screen.getAllByRole('radio')).toHaveLength(4));
  await press('Hoàn tất');
  await press('Đồng ý');
  await waitFor(() => expect(currentRoute()?.name).toBe('DetailTripInner'));
  expect(tripOf(6).details.filter((one) => one.warehouse_id === 0)).toMatchObject([
    { exports: [{ export_code: second!.doCode }] },
    { exports: [{ export_code: first!.doCode }] },
  ]);
  expect(tripOf(6).details.at(-1)!.import_total_bill).toBe(first!.goods.packages + second!.goods.packages);
});

test('a list whose answer is lost counts as stored once its code is found on the trip', async () => {
  sandbox.answer(addExport, () => {
    sandbox.answer(getExport, () => ({ success: true, data: { data: [{ trip_detail: [{ id: 1 }] }] } }));
    return new Response('', { status: 504 });
  });
  openStop(1);
  await fill(field, '801011');
  await screen.findByLabelText('Xoá 801011');
  await press('Hoàn tất');
  await press('Đồng ý');
  await screen.findByText('Cập nhật thành công');
});
