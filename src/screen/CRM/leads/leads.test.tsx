/*
 * Drives the detail and edit screens of a lead as a user would, and checks what the sandbox
 * service receives or holds afterwards. Records found by leadIn are changed in the middle of a
 * test to play somebody else's decision, and read at the end to see what a save did. Where
 * something must be absent, the test first waits for a sign that the reply has arrived, since a
 * button is also absent while the screen is loading.
 */
import { loseAfter, silence } from '@test/line';
import { Linking } from 'react-native';

import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { getDistrictsByCRM } from '@/api/common/places';
import { getImageByLeadId, actionLeadById, getLeadById, updateLeadById } from '@/api/crm/leads';
import { goneMeanwhile } from '@/components/data/useChange';

/**
 * Gives the sandbox's own record, not a copy: writing to it changes what the service will answer
 * next.
 */
const leadIn = (status: string) => sandbox.data.crm.leads.find((lead) => lead.status === status)!;

/**
 * Answers with success but leaves the stored lead alone. The returned array fills up while the
 * test runs, so read it after the screen has reported success.
 */
function recorded(operation: typeof actionLeadById | typeof updateLeadById) {
  const bodies: object[] = [];
  sandbox.answer(operation as typeof updateLeadById, (body) => {
    bodies.push(body);
    return { statusCode: 200 };
  });
  return bodies;
}

// The last column is the type that is sent: 4 where the customer refuses, 2 where the company
// does, as customerRefuses in details.ts decides from the status.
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
  // Exactly one body also proves that the first press, without a reason, sent nothing.
  expect(sent).toEqual([{ type: kind, reason: 'Giá cao', listLeadId: [String(id)] }]);
});

test.each(['ReferredCustomersDetails', 'UpdatePotentialCustomers'] as const)(
  '%s offers nothing for a lead that has not loaded',
  async (route) => {
    // The one pattern below covers both screens: menu and footer of the detail, and the save
    // button of the edit.
    sandbox.reply(getLeadById, { statusCode: 400, message: 'Không có quyền' });
    openScreen(route, { id: 501 });
    await screen.findByText('Không có quyền');
    expect(screen.queryByRole('button', { name: /Xem thêm|Đang liên hệ|Lưu/ })).toBeNull();
  },
);

// The status code alone does not make a lead; empty data must end in the message for nothing
// found.
test('a good reply without a lead is no lead', async () => {
  sandbox.reply(getLeadById, { statusCode: 200, data: {} });
  openScreen('ReferredCustomersDetails', { id: 501 });
  await screen.findByText('Không tìm thấy dữ liệu');
  expect(screen.queryByRole('button', { name: /Xem thêm|Đang liên hệ/ })).toBeNull();
});

test('a step whose answer is lost does not turn its question into the next one', async () => {
  const lead = leadIn('New');
  // The service takes the step, but its answer never arrives. Once the lead is loaded again its
  // status has moved on, and a question still open would then ask for the step after it.
  sandbox.answer(updateLeadById, (body) => {
    Object.assign(lead, body);
    return silence();
  });
  openScreen('ReferredCustomersDetails', { id: lead.id });
  await press('Đang liên hệ');
  await press('Đồng ý');
  // 'Mới' disappears when the new status is on the screen; before that the next check would prove
  // little.
  await waitFor(() => expect(screen.queryByText('Mới')).toBeNull());
  expect(screen.queryByRole('button', { name: 'Đồng ý' })).toBeNull();
});

test('a lead that others have brought on meanwhile does not return to where it stood', async () => {
  const lead = leadIn('New');
  openScreen('ReferredCustomersDetails', { id: lead.id });
  await press('Đang liên hệ');
  // Taken out before the spy is set, because a mock that called Date.now itself would never end.
  // The clock then runs an hour ahead.
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 3_600_000);
  // Somebody else signs the contract while the question is open. Agreeing must now report the
  // change and must not write the status that followed 'New'.
  lead.status = 'Converted';
  await press('Đồng ý');
  await screen.findByText(/Trạng thái: Mới → Đã ký hợp đồng/);
  expect(lead.status).toBe('Converted');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Đồng ý' })).toBeNull());
  clock.mockRestore();
});

test('after a decision nothing is offered until the lead has loaded again', async () => {
  const lead = leadIn('Reject');
  openScreen('PotentialCustomersDetails', { id: lead.id });
  await press('Mở lại khách hàng');
  // The update still gets through and the loading after it is lost, until reconnect is called.
  const reconnect = loseAfter(updateLeadById, getLeadById);
  await press('Đồng ý');
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.queryByRole('button', { name: /Xem thêm|Mở lại khách hàng/ })).toBeNull();

  reconnect();
  await press('Thử lại');
  // This button belongs to the footer of a lead that is not refused, so it shows that the reopened
  // status has been loaded.
  expect(await screen.findByRole('button', { name: 'Tạo cuộc gọi' })).toBeVisible();
});

test('the addressee reads the contract, and passes it on', async () => {
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  // The footer offers a decision only if request_user_id is the user who is signed in, so the lead
  // is addressed to the approver of this test.
  const lead = Object.assign(leadIn('Waiting'), { request_user_id: 163 });
  openScreen('ContractPendingsDetails', { id: lead.id }, { as: 'contractApprover' });
  await press('Xem hợp đồng');
  expect(opened).toHaveBeenCalledWith(expect.stringContaining(`/${lead.tmp_url}`));

  // This button is not there until the contract has been opened, which makes the order of the
  // presses part of the test.
  await press('Duyệt');
  await press('Yêu cầu duyệt');
  await screen.findByText('Cập nhật thành công');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Duyệt' })).toBeNull());
  // Passing on keeps the status and changes the addressee from 163 to 123, which is why the first
  // approver loses the button.
  expect(lead).toMatchObject({ status: 'Waiting', request_user_id: 123 });
});

// Silence must lead to a retry; only a reply with an empty list may say that there are no
// pictures.
test('pictures that did not come are not missing, and can be asked for again', async () => {
  sandbox.answer(getImageByLeadId, silence);
  openScreen('PotentialCustomersDetails', { id: leadIn('In Process').id });
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.queryByText(/^Không có hình ảnh/)).toBeNull();
  sandbox.reply(getImageByLeadId, { statusCode: 200, data: [] });
  await press('Thử lại');
  await screen.findByText('Không có hình ảnh về công ty');
});

test('an edit sends back what it did not touch as it came', async () => {
  // Three values that an edit could easily spoil: form data that cannot be parsed, a priority held
  // as text, and a null.
  const lead = Object.assign(leadIn('In Process'), { request_form_data: '{broken', lead_type: '2', fax: null });
  const sent = recorded(updateLeadById);
  openScreen('UpdatePotentialCustomers', { id: lead.id });
  // The name for lead_type '2', so the text was matched with its priority although it is not a
  // number.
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

// Passing on does not stop the edit, and the new name is saved. Approval does stop it, and the old
// name stays.
test.each([
  ['passed on to somebody else', { request_user_id: 163 }, 'Cập nhật thành công', 'Công ty Mới'],
  ['approved', { url: 'contracts/approved.pdf' }, new RegExp(goneMeanwhile), 'Công ty Cũ'],
])('an edit does not undo that its contract was %s meanwhile', async (_, decided, told, account_name) => {
  const lead = Object.assign(leadIn('Waiting'), { request_user_id: 123, url: null, account_name: 'Công ty Cũ' });
  openScreen('UpdatePotentialCustomers', { id: lead.id });
  await type('Tên công ty', 'Công ty Mới');
  // Happens after the form has loaded, so the form still holds 123 and null. The last check fails
  // if saving writes either of them back.
  Object.assign(lead, decided);
  await press('Lưu');
  await screen.findByText(told);
  expect(lead).toMatchObject({ ...decided, account_name });
});

test('a lead that cannot be saved takes nothing', async () => {
  openScreen('UpdatePotentialCustomers', { id: leadIn('CustomerReject').id });
  expect(await screen.findByLabelText('Tên công ty')).toBeDisabled();
  expect(screen.getByRole('combobox', { name: 'Tỉnh thành' })).toBeDisabled();
  expect(screen.queryByRole('button', { name: 'Lưu' })).toBeNull();
});

test('another province needs a district and a ward of its own', async () => {
  const lead = leadIn('New');
  openScreen('UpdatePotentialCustomers', { id: lead.id });
  // The old district and ward do not belong to the new province. Both are needed fields, so saving
  // stops at the message for incomplete data until they are picked again.
  await pick('Tỉnh thành', 'Cao Bằng');
  await press('Lưu');
  expect(await screen.findByText('Vui lòng nhập đầy đủ dữ liệu')).toBeVisible();

  await pick('Quận huyện', 'Huyện Bảo Lạc');
  await pick('Phường xã', /Thị trấn Bảo Lạc/);
  await press('Lưu');
  await screen.findByText('Cập nhật thành công');
  // The codes are texts; as a number '043' would lose its zero.
  expect(lead).toMatchObject({ primary_address_city_value: '11', primary_address_district_id: '043' });
});

test('districts that did not come can be asked for again', async () => {
  sandbox.answer(getDistrictsByCRM, silence);
  openScreen('UpdatePotentialCustomers', { id: leadIn('New').id });
  await press('Quận huyện', 'combobox');
  await screen.findByRole('button', { name: 'Thử lại' });

  // The open sheet must fill with the new reply, without being closed and opened again.
  sandbox.reply(getDistrictsByCRM, { statusCode: 200, data: [{ id: 1, district_name: 'Quận Mới' }] });
  await press('Thử lại');
  expect(await screen.findByRole('radio', { name: 'Quận Mới' })).toBeVisible();
});
