import { loseAnswer, loseRequest } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, pressBack, type } from '@test/user';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { GetCSTicketData, UpdateKVBillPartnerRespond } from '@/api/courier/incidents';
import { createTicketCs, getTicketsListCs, getTicketsUserERP } from '@/api/tickets/supportRequests';
import { commonFailure } from '@/utils/messages';
import { withKind } from './supportRequest';

test.each([
  [
    { group_id: 4, group_name: 'IT', emp_approval: 'NV1-Lan-IT' },
    { group: { id: 4, name: 'IT' }, reporter: { id: 'NV1', user_erp_code: 'NV1', name: 'Lan' } },
  ],
  [{}, { group: undefined, emp: undefined, reporter: undefined }],
])('a kind with %j sets %j', (fields, changes) => {
  const kind = { id: 1, ...fields };
  expect(withKind(kind)).toStrictEqual({ request_typeChild: kind, ...changes });
});

test('a courier makes a request with a picture, and finds it in the list', async () => {
  const sent: object[] = [];
  sandbox.listen(createTicketCs, (body) => sent.push(body));
  openScreen('TicketCS');
  await press('Tạo yêu cầu');
  await type('Tiêu đề', 'Máy in kẹt giấy');
  await pick('Loại yêu cầu', 'Ứng dụng và thiết bị');
  await press('Máy in, máy quét', 'radio');
  await pick('Độ ưu tiên', 'Cao');
  await press('Hạn xử lý', 'combobox');
  await press(/, 15 Tháng/);
  await press('Gửi yêu cầu');
  await screen.findByText('Vui lòng nhập đầy đủ thông tin');

  await press('Nhân viên xử lý', 'combobox');
  await fill('Nhập để tìm kiếm', 'NV0131');
  await press(/Đặng Thu Hà/, 'radio');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xoá ảnh 1' });
  await press('Gửi yêu cầu');

  await screen.findByText(/ - Máy in kẹt giấy/);
  expect(currentRoute()?.name).toBe('TicketCS');
  expect(sent).toMatchObject([
    {
      assignee_code: 'NV0131',
      assigner_code: 'NV0123',
      reporter_code: 'NV0456',
      group_id: 1,
      priority: 'H',
      request_type_code: 'YC12',
      list_img: [{ uid: 0 }],
    },
  ]);
});

test('a search for an employee that gets no answer keeps what was typed, for another try', async () => {
  loseRequest(getTicketsUserERP);
  openScreen('CreateTicketCS');
  await press('Nhân viên xử lý', 'combobox');
  await fill('Nhập để tìm kiếm', 'NV0131');
  await screen.findByText(commonFailure);
  fireEvent(screen.getByDisplayValue('NV0131'), 'submitEditing');
  await press(/Đặng Thu Hà/, 'radio');
});

test('a cleared chip goes out as null, and one that was chosen goes with its rows; a request opens to be read only', async () => {
  const asked: object[] = [];
  const row = { id: 601, title: 'Cần hỗ trợ' };
  sandbox.answer(getTicketsListCs, (query) => ({ success: !!asked.push(query), data: [row] }));
  openScreen('TicketCS');
  await pick('Trạng thái', 'Hoãn');
  await waitFor(() => expect(asked.at(-1)).toMatchObject({ user_code: 'NV0123', status_id: 4 }));
  await press('Xoá Trạng thái');
  await waitFor(() => expect(asked.at(-1)).toMatchObject({ status_id: null }));
  await pick('Trạng thái', 'Hoãn');
  await waitFor(() => expect(asked.at(-1)).toMatchObject({ status_id: 4 }));

  await press(/Cần hỗ trợ/);
  await screen.findByText('Không đăng nhập được trên điện thoại mới');
  expect(screen.queryByLabelText('Viết bình luận')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Hoàn tất' })).toBeNull();
  await pressBack();
  await waitFor(() => expect(asked.at(-1)).not.toHaveProperty('status_id'));
  expect(screen.queryByText('Hoãn')).toBeNull();
});

test('only the number 1 allows an answer, and a refused answer keeps its reason', async () => {
  const incident = { bill: 'A1', ticket_id: 1, loaisuco: 'CS03', ttxuly: 'CS01', ttempcode: 1 };
  const sent: object[] = [];
  sandbox.answer(GetCSTicketData, () => ({
    success: true,
    data: [incident, { ...incident, bill: 'B2', ttempcode: '1' }],
  }));
  sandbox.answer(UpdateKVBillPartnerRespond, (body) => ({
    ReturnCode: sent.push(body) > 1 ? '200' : '400',
    ReturnMessage: 'Đang bận',
  }));
  openScreen('Sucovanhanh');
  await screen.findByText('B2');
  expect(screen.getAllByRole('button', { name: 'Xử lý' })).toHaveLength(1);

  await press('Từ chối');
  await type(/Lý do/, 'Khác tuyến');
  await press('Xác nhận');
  await screen.findByText('Đang bận');
  await press('Xác nhận');
  const answer = { ClientKey: 'api', bill: 'A1', Type: 'CS03', RespondStatus: 'CS04', note: 'Khác tuyến' };
  await waitFor(() => expect(sent).toMatchObject([answer, answer]));
});

test('an incident that was taken up under a lost answer can be completed', async () => {
  const [incident] = sandbox.data.tickets.csIncidents.filter(({ ttxuly }) => ttxuly === 'CS01');
  sandbox.data.tickets.csIncidents.splice(0, Infinity, incident!);
  openScreen('Sucovanhanh');
  const mend = loseAnswer(UpdateKVBillPartnerRespond, { staysDown: true });
  await press('Xử lý');
  await screen.findByText(commonFailure);
  mend();
  await press('Đang xử lý', 'tab');
  await press('Hoàn tất sự cố');
  await press('Xác nhận');
  await waitFor(() => expect(incident).toMatchObject({ ttxuly: 'CS02' }));
});
