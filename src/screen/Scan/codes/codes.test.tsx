/*
 * Checks how warehouse codes are opened and created. One table calls `paramsOf` directly; the
 * other cases type, pick, press and scan through the open screens and wait for texts or route
 * params. `sandbox` or `loseRequest` settles beforehand what a call gets back, so each must be set
 * before the step that sends it. Two cases also collect what was sent, to show that a step made no
 * extra call.
 */
import { loseRequest } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, pressBack, scanByDevice, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { checkCodeWH_QOV, createCodeWarehouse_QOV, getDetailsPartner_QOV } from '@/api/courier/warehouseCodes';
import { commonFailure } from '@/utils/messages';
import { paramsOf } from './xnk';

// A missing status is looked up as '' and may be edited, like WFL. CMP is listed but carries only
// a warning, and NEW is not listed at all, so both end as false.
test.each([
  [undefined, true],
  ['WFL', true],
  ['CMP', false],
  ['NEW', false],
])('a code of status %s may be changed: %s', (Status, isEdit) => {
  // The record names no source warehouse and no third argument is passed, so `warehouse` falls to
  // ''. 'N' is not a yes.
  const record = { OLB_WH_Operation_ID: 1, Type: '06', IsBillAttach: 'N', Status } as const;
  expect(paramsOf('X', record)).toMatchObject({ isEdit, IsBillAttach: false, warehouse: '' });
});

test('the home names a code that is unknown, and opens a completed one for reading', async () => {
  openScreen('HomeScan');
  // The spaces are typed on purpose: the field trims them, so the message below names X1 alone.
  await type('Nhập mã xuất nhập kho', ' X1 ');
  await press('Mở mã');
  await screen.findByText('Không tìm thấy mã XNK: X1');
  await type('Nhập mã xuất nhập kho', sandbox.data.warehouse.codes[5]!.value);
  await press('Mở mã');
  await screen.findByText('Mã xuất nhập kho: Đã hoàn thành');
  await screen.findByRole('tab', { name: 'Tất cả (6)' });
  // An absent button proves something only once the screen is there, hence the wait for the tab
  // first.
  expect(screen.queryByRole('button', { name: 'Hoàn thành' })).toBeNull();
});

test('parcels that are scanned while the home opens a code are named, and mean nothing to it after Back', async () => {
  const asked: unknown[] = [];
  sandbox.answer(checkCodeWH_QOV, ({ Value }) => {
    asked.push(Value);
    return { ReturnCode: '200', OLB_WH_Operation_ID: 1, Type: '01' as const };
  });
  openScreen('HomeScan');
  // The repeated X1 and the parcel arrive without a pause, while the first check may still be
  // running.
  await scanByDevice('X1', 'X1', 'KV7000001');
  await screen.findByText('Chưa xử lý mã: KV7000001');
  await pressBack();
  await scanByDevice('X2');
  // The exact list shows that neither the second X1 nor the parcel was ever sent as a code.
  await waitFor(() => expect(asked).toEqual(['X1', 'X2']));
});

test('a transfer goes to the employee who stands in the field, and opens with its source', async () => {
  const bodies: object[] = [];
  sandbox.answer(createCodeWarehouse_QOV, (body) => (bodies.push(body), { ReturnCode: 0, Value: 'NEW' }));
  // This reply has no source warehouse, so the KTD expected further down can only come from the
  // form.
  sandbox.reply(checkCodeWH_QOV, { ReturnCode: '200', OLB_WH_Operation_ID: 7, Type: '03' });
  openScreen('ItemCreateCodeWarehouseQOV', { tab: 2 }, { as: 'demo' });
  await pick('Từ kho', 'Kho Thủ Đức');
  await pick('Đến kho', 'Kho Vinh');
  await pick('Phương tiện', /-12345 /);
  await pick('Mã chuyến', 'Kho Tân Bình - Kho Thủ Đức');
  await fill('Nhân viên nhận', 'NV0151');
  await screen.findByDisplayValue('NV0151-Huỳnh Tấn Tài');
  // The number changes while the name of NV0151 is in the field. The press has to fetch the name
  // for NV0141 and stop there.
  await type('Nhân viên nhận', 'NV0141');
  await press('Tạo mã');
  await screen.findByDisplayValue('NV0141-Bùi Văn Khoa');
  expect(screen.queryByText(/không tồn tại/)).toBeNull();
  expect(bodies).toEqual([]); // nobody has seen that name yet
  await screen.findByText('Kiểm tra tên nhân viên nhận, rồi bấm lại.');
  await press('Tạo mã');
  await press('XNK ngay');
  await waitFor(() => expect(currentRoute()?.params).toMatchObject({ value: 'NEW', warehouse: 'KTD' }));
  // One body in the list means that the first press created nothing. Its receiver is the employee
  // seen last.
  expect(bodies).toEqual([
    {
      ClientKey: 'mobileapp',
      Type: '03',
      AD_Org_ID: 1,
      Description: '',
      OLB_WarehouseTo_ID: 211,
      C_BPartnerhandle_ID: 1000123,
      OLB_WarehouseFrom_ID: 202,
      A_Asset_ID: '301',
      C_BPartnerReceive_ID: 1000141,
      OLB_Trip_ID: 501,
      Seal: '',
      C_Project_ID: 0,
    },
  ]);
});

test('the number of a new code stays in sight when it cannot be opened', async () => {
  openScreen('ItemCreateCodeWarehouseQOV', { tab: 1 });
  await pick('Đến kho', 'Kho Thủ Đức');
  await press('Tạo mã');
  await screen.findByText('Tạo mã thành công');
  // Read after the creation, when the new code stands first in the sandbox.
  const { value } = sandbox.data.warehouse.codes[0]!;
  // Set only now, so that the creation succeeds and the check started by the next press is what
  // gets lost.
  loseRequest(checkCodeWH_QOV);
  await press('XNK ngay');
  await screen.findByText(commonFailure);
  expect(screen.getByText(value)).toBeVisible();
  await press('XNK ngay');
  await waitFor(() => expect(currentRoute()?.params).toMatchObject({ value }));
});

test('a receiver whose lookup had no answer is looked up by the button, and is seen before a code is made', async () => {
  openScreen('ItemCreateCodeWarehouseQOV', { tab: 3 });
  await pick('Từ kho', 'Kho Tân Bình');
  // Must come before the field is filled, because filling it starts the lookup.
  loseRequest(getDetailsPartner_QOV);
  await fill('Nhân viên nhận', 'NV0141');
  await screen.findByText(commonFailure);
  await press('Tạo mã');
  await screen.findByDisplayValue('NV0141-Bùi Văn Khoa');
  // The first press only brings the name; it takes a second one to make the code.
  expect(screen.queryByText('Tạo mã thành công')).toBeNull();
  await press('Tạo mã');
  await screen.findByText('Tạo mã thành công');
});

test('a receiver whom the service does not know is said to be unknown', async () => {
  openScreen('ItemCreateCodeWarehouseQOV', { tab: 3 });
  await pick('Từ kho', 'Kho Tân Bình');
  await fill('Nhân viên nhận', 'NV9999');
  await screen.findByText('Nhân viên không tồn tại !');
  // The press is refused with a text of its own, which names the field as well.
  await press('Tạo mã');
  await screen.findByText('Nhân viên nhận không tồn tại !');
});

test('a partner falls with its warehouse, and a refusal keeps the form', async () => {
  // Stays unseen at the first press, which stops at the empty partner field.
  sandbox.reply(createCodeWarehouse_QOV, { ReturnCode: '1', ReturnMessage: 'Kho đã khoá' });
  openScreen('ItemCreateCodeWarehouseQOV', { tab: 4 });
  await pick('Từ kho', 'Kho Tân Bình');
  await pick('Kho đối tác', 'Vận tải Sao Mai');
  // Another source warehouse clears the partner chosen under the old one, so the form asks for it
  // again.
  await pick('Từ kho', 'Kho Sóng Thần');
  await press('Tạo mã');
  await screen.findByText('Vui lòng nhập kho đối tác !');
  await pick('Kho đối tác', 'Giao nhận Đông Nam');
  await press('Tạo mã');
  await screen.findByText('Cảnh báo Kho đã khoá');
  expect(screen.getByText('Giao nhận Đông Nam')).toBeVisible();
});
