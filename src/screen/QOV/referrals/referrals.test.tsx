/*
 * Drives the referral screens against the sandbox, from filling in a new referral to the lists,
 * the edit form and the revenue tab. The tests set or silence single answers of the sandbox, act
 * as a courier would, and then read the outcome from the texts on screen or from the sandbox's own
 * leads. `refer` leaves the question on expected revenue open, so a test that uses it has to
 * answer that one before the form can be sent.
 */
import { loseAnswers, silence } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { UploadImageBill } from '@/api/common/uploads';
import { fetchOneUserErp } from '@/api/courier/staff';
import { getLeadsByApp, updateLeadById } from '@/api/crm/leads';
import { getCustomerRenue, getRefCustomerId } from '@/api/crm/referrals';

/**
 * The field may still be disabled when its turn comes, so the wait comes before the pick. The
 * pattern matches any option that has a text, which keeps the tests free of particular place
 * names.
 */
async function pickFirst(field: RegExp) {
  await waitFor(() => expect(screen.getByRole('combobox', { name: field })).toBeEnabled());
  await pick(field, /./);
}

/** Fills the form of a new referral, all but its last question. */
async function refer() {
  // Only the first lead stays, so the counts are known: one referral sent from here makes two
  // leads in the sandbox.
  sandbox.data.crm.leads.splice(1);
  openScreen('RefCustomer');
  await press('Thêm người');
  await type(/^Khách hàng/, 'Chị Tư');
  await type(/^Số điện thoại/, '0987654321');
  await type(/^Địa chỉ/, '5 Lê Lợi');
  for (const field of [/Tỉnh/, /Quận/, /Phường/]) await pickFirst(field);
  for (const option of ['Sách', 'Nội tỉnh', 'Giá tốt', 'Tự giao', 'Mất hàng', 'Hỏa tốc'])
    await press(option, 'checkbox');
}

test('a referred customer arrives in the CRM, and the courier sees what became of them', async () => {
  await refer();
  // Sent too early on purpose: the form must name the open question instead of sending.
  await press('Gửi');
  await screen.findByText('Vui lòng chọn Doanh thu dự kiến');
  await press('Khác', 'checkbox');
  await type('Nội dung khác', 'Chưa rõ');
  await press('Gửi');
  await screen.findByText('Mới: 1');

  const [lead] = (await getLeadsByApp({ utm_source: 'APP_ORVI', page: 1, limit: 10 })).data!.leads!;
  // An option that is ticked travels as its code with its label (9 with 'Sách'), while 'Khác'
  // travels as its code with the text that was typed (36 with 'Chưa rõ').
  expect(lead).toMatchObject({
    last_name: 'Chị Tư',
    cargo_value: { 9: 'Sách' },
    customer_expected_revenue: { 36: 'Chưa rõ' },
  });

  // The status changes behind the screen's back. Going to the other tab and back must therefore
  // bring the new count, and a lead in process no longer offers the edit.
  await updateLeadById.carryOut({ status: 'In Process' }, lead!.id);
  await press('KH PS doanh thu', 'tab');
  await press('Khách hàng mới', 'tab');
  await screen.findByText('Đang liên hệ: 1');
  expect(screen.queryByText('Chỉnh sửa')).toBeNull();
});

test('a referral whose answer is lost is found, and counts as sent', async () => {
  await refer();
  await press('Dưới 5 triệu', 'checkbox');
  loseAnswers(UploadImageBill);
  await press('Gửi');
  await screen.findByText('Mới: 1');
  // The lead kept by `refer` plus the new one. A third would mean that the lost answer had led to
  // a second referral.
  expect(sandbox.data.crm.leads).toHaveLength(2);
});

test('a courier whose record did not come is not told that they have no branch', async () => {
  sandbox.answer(fetchOneUserErp, silence);
  await refer();
  await press('Dưới 5 triệu', 'checkbox');
  await press('Gửi');
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');
  // The form is not filled in again: what was entered must outlast the failed attempt.
  sandbox.answer(fetchOneUserErp, () => Response.json({ success: true, data: { full_name: 'Lan', org_id: 'HCM' } }));
  await press('Gửi');
  await screen.findByText('Mới: 1');
});

test('an edit sends back what it did not touch, free texts too', async () => {
  // This is the sandbox's own object, so the saved edit shows up in it. The clone keeps the state
  // before the edit, which would otherwise change along with it.
  const lead = sandbox.data.crm.leads.find(({ status }) => status === 'Draf')!;
  const before = structuredClone(lead);
  openScreen('CreateRefCustomer', { action: 'edit', data: { id: lead.id } });
  await type('Tên công ty', 'Tiệm chị Tư');
  const goods = within(await screen.findByLabelText('Chủng loại hàng hoá:'));
  const other = await goods.findByRole('checkbox', { name: 'Khác' });
  // Two presses bring the box back to where it was; the text that belongs to it must come back
  // too.
  fireEvent.press(other);
  fireEvent.press(other);
  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
  // `before` is spread first, so the company name is the one field that may differ from it.
  expect(lead).toMatchObject({ ...before, account_name: 'Tiệm chị Tư' });
  await waitFor(() => expect(currentRoute()?.name).not.toBe('CreateRefCustomer'));
});

test('a reply without the lead leaves nothing to save', async () => {
  sandbox.answer(getRefCustomerId, () => Response.json({ message: 'Không có khách hàng', data: {} }));
  openScreen('CreateRefCustomer', { action: 'edit', data: { id: 1 } });
  await screen.findByText('Không có khách hàng');
  await screen.findByText('Thử lại');
  expect(screen.queryByText('Cập nhật')).toBeNull();
});

test('totals that did not come are no 0', async () => {
  sandbox.answer(getCustomerRenue, silence);
  openScreen('RefCustomer');
  await press('KH PS doanh thu', 'tab');
  await screen.findByText('Thử lại');
  expect(screen.getAllByText('-')).toHaveLength(2);
  expect(screen.queryByText(/tháng trước/)).toBeNull();
});

test('a search of the revenue counts until the tab is left', async () => {
  // The total comes as a string without a name and as a number with one, and both must be
  // formatted: '1250000' reads 1,250,000 and 5_000 reads 5,000. The rates get a sign and at most
  // two decimals, so -3.456 reads -3.46%.
  sandbox.answer(getCustomerRenue, ({ name }) => ({
    success: true,
    data: { totalCommission: name ? 5_000 : '1250000', rateCus: 5, rateTienks: -3.456 },
  }));
  openScreen('RefCustomer');
  await press('KH PS doanh thu', 'tab');
  for (const text of ['1,250,000', '+5%', '-3.46%']) await screen.findByText(text);
  // The first press opens the search, the second one, after typing, runs it.
  await press('Tìm kiếm');
  await type('Nhập tên khách hàng', 'Tư');
  await press('Tìm kiếm');
  await screen.findByText('5,000');
  await press('Khách hàng mới', 'tab');
  await press('KH PS doanh thu', 'tab');
  await screen.findByText('1,250,000');
});
