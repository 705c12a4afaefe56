import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getLeadsByApp, updateLeadById } from '@/api/crm/leads';

async function pickFirst(field: RegExp) {
  await waitFor(() => expect(screen.getByRole('combobox', { name: field })).toBeEnabled());
  await pick(field, /./);
}

test('a referred customer arrives in the CRM, and the courier sees what became of them', async () => {
  sandbox.data.crm.leads.splice(1);
  openScreen('RefCustomer');
  await press('Thêm người');
  await type(/^Khách hàng/, 'Chị Tư');
  await type(/^Số điện thoại/, '0987654321');
  await type(/^Địa chỉ/, '5 Lê Lợi');
  for (const field of [/Tỉnh/, /Quận/, /Phường/]) await pickFirst(field);
  for (const option of ['Sách', 'Nội tỉnh', 'Giá tốt', 'Tự giao', 'Mất hàng', 'Hỏa tốc'])
    await press(option, 'checkbox');
  await press('Gửi');
  await screen.findByText('Vui lòng chọn Doanh thu dự kiến');
  await press('Khác', 'checkbox');
  await type('Nội dung khác', 'Chưa rõ');
  await press('Gửi');
  await screen.findByText('Mới: 1');

  const [lead] = (await getLeadsByApp({ utm_source: 'APP_ORVI', page: 1, limit: 10 })).data!.leads!;
  expect(lead).toMatchObject({
    last_name: 'Chị Tư',
    cargo_value: { 9: 'Sách' },
    customer_expected_revenue: { 36: 'Chưa rõ' },
  });

  await updateLeadById({ status: 'In Process' }, lead!.id);
  await press('KH PS doanh thu', 'tab');
  await press('Khách hàng mới', 'tab');
  await screen.findByText('Đang liên hệ: 1');
  expect(screen.queryByText('Chỉnh sửa')).toBeNull();
});
