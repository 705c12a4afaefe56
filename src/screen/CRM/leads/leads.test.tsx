import { Linking } from 'react-native';

import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { actionLeadById, getLeadById, updateLeadById } from '@/api/crm/leads';

const leadIn = (status: string) => sandbox.data.crm.leads.find((lead) => lead.status === status)!;

function recorded(operation: typeof actionLeadById | typeof updateLeadById) {
  const bodies: object[] = [];
  sandbox.answer(operation as typeof updateLeadById, (body) => {
    bodies.push(body);
    return { statusCode: 200 };
  });
  return bodies;
}

test.each([
  ['In Process', 'KH từ chối', 4],
  ['Converted', 'Từ chối', 2],
])('a lead in %s is refused with a reason only', async (status, entry, kind) => {
  const { id } = leadIn(status);
  const sent = recorded(actionLeadById);
  openScreen('PotentialCustomersDetails', { id });
  await press('Xem thêm');
  await press(entry);
  await press('Hoàn tất');
  expect(await screen.findByText('Vui lòng nhập lý do từ chối')).toBeVisible();

  await type('Nhập lý do từ chối', 'Giá cao');
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  expect(sent).toEqual([{ type: kind, reason: 'Giá cao', listLeadId: [String(id)] }]);
});

test.each(['ReferredCustomersDetails', 'UpdatePotentialCustomers'] as const)(
  '%s offers nothing for a lead that has not loaded',
  async (route) => {
    sandbox.reply(getLeadById, { statusCode: 400, message: 'Không có quyền' });
    openScreen(route, { id: 501 });
    await screen.findByText('Không có quyền');
    expect(screen.queryByRole('button', { name: /Xem thêm|Đang liên hệ|Lưu/ })).toBeNull();
  },
);

test('the addressee reads the contract, and passes it on', async () => {
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const lead = Object.assign(leadIn('Waiting'), { request_user_id: 163 });
  openScreen('ContractPendingsDetails', { id: lead.id }, { as: 'contractApprover' });
  await press('Xem hợp đồng');
  expect(opened).toHaveBeenCalledWith(expect.stringContaining(`/${lead.tmp_url}`));

  await press('Duyệt');
  await press('Yêu cầu duyệt');
  await screen.findByText('Cập nhật thành công');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Duyệt' })).toBeNull());
  expect(lead).toMatchObject({ status: 'Waiting', request_user_id: 123 });
});

test('an edit sends back what it did not touch as it came', async () => {
  const lead = Object.assign(leadIn('In Process'), { request_form_data: '{broken', lead_type: '2', fax: null });
  const sent = recorded(updateLeadById);
  openScreen('UpdatePotentialCustomers', { id: lead.id });
  await screen.findByText('Ưu tiên trung bình');
  await type('Tên công ty', 'Công ty Mới');
  await press('Lưu');
  await screen.findByText('Cập nhật thành công');

  const { opportunity_amount, phone_mobile } = lead;
  expect(sent[0]).toMatchObject({
    type: 'crm',
    account_name: 'Công ty Mới',
    lead_type: '2',
    fax: null,
    opportunity_amount,
    phone_mobile,
  });
  for (const key of ['status', 'utm_source', 'request_form_data', 'cargo_value', 'parent_code']) {
    expect(sent[0]).not.toHaveProperty(key);
  }
});

test('another province needs a district and a ward of its own', async () => {
  const lead = leadIn('New');
  openScreen('UpdatePotentialCustomers', { id: lead.id });
  await pick('Tỉnh thành', 'Cao Bằng');
  await press('Lưu');
  expect(await screen.findByText('Vui lòng nhập đầy đủ dữ liệu')).toBeVisible();

  await pick('Quận huyện', 'Huyện Bảo Lạc');
  await pick('Phường xã', /Thị trấn Bảo Lạc/);
  await press('Lưu');
  await screen.findByText('Cập nhật thành công');
  expect(lead).toMatchObject({ primary_address_city_value: '11', primary_address_district_id: '043' });
});
