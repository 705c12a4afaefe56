import { received } from '@test/received';
import { sandbox } from '@test/setup';
import { baseTokenAMSUpload, baseTokenTicket } from '@/constants/settings';
import { TICKET_TOKEN_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { generatorToken } from '@/utils/signing';
import { getControlCodFeeWithSearch } from './courier/farFees';
import { checkinYep } from './courier/party';
import { CreateProductOrder } from './courier/shopOrders';
import { CreateCommentProduct } from './courier/shopProducts';
import { getEvulation } from './courier/surveys';
import { updateMeetLeadById } from './crm/leadActivities';
import { getLeadById, getLeadsByApp, leadPages } from './crm/leads';
import { getRefCustomerByTicket, getRefCustomerId, updateRefCustomerId } from './crm/referrals';
import { assetPagesOfEmployee, fetchListInventoryEmp, searchInventoryLo } from './tickets/assets';
import { onSendMailAPI, unActiveAnroidKeyAPI } from './tickets/clearances';
import { getTicketsUserERP } from './tickets/supportRequests';
import { getPaymentShopping } from './tickets/ticketDetails';
import {
  approveTicket,
  getApprovalListTicket,
  getDetailedTicket,
  getTicketsList,
  ticketPages,
} from './tickets/tickets';
import { uploadFileTicket, uploadFileTicketCs } from './tickets/ticketUploads';

const inclusions = 'include=values,logs,approval,note';
const meeting = { name: 'Gặp khách', description: 'Báo giá', parent_id: 5 };
const fees = {
  partnercode: 'E1',
  startDate: '2025-01-01',
  endDate: '2025-01-31',
  page: 1,
  limit: 20,
  controlcodfee: '',
};

test.each<[string, () => Promise<unknown>, string]>([
  ['the id of a ticket, twice', () => getDetailedTicket({ id: 7 }), `GET /baseUrlAMS/v1/tickets/7?${inclusions}&id=7`],
  [
    'the id of a shopping ticket under another name',
    () => getPaymentShopping({ id: 7 }),
    'GET /baseUrlAMS/v1/ticket-logs/payment-shopping?shopping_id=7&id=7',
  ],
  [
    'days between quotes',
    () => getControlCodFeeWithSearch(fees),
    "GET /baseUrlAPIERPCLIENT/v1/getControlCodFee?partnercode=E1&startdate='2025-01-01'&enddate='2025-01-31'&page=1&limit=20&controlcodfee=",
  ],
  [
    'several statuses',
    () => getLeadsByApp({ status: ['New', 'In Process'], page: 1, limit: 10 }),
    'GET /baseUrlCRMV2/v1/leads?status[]=New&status[]=In+Process&page=1&limit=10',
  ],
  ['a meeting to change', () => updateMeetLeadById.carryOut(meeting, 3), 'PUT /baseUrlCRMV2/v1/meetings/3'],
  ['a guest by the invitation', () => checkinYep({ is_checkin: 1 }, 9), 'POST /baseUrlCPQOV/v1/checkinYep/9'],
  ['a guest by the employee code', () => checkinYep(100200), 'POST /baseUrlCPQOV/v1/checkinYep/100200'],
])('a request names %s', async (_, call, address) => {
  const { method, url } = await received(call);
  const { pathname, search } = new URL(url);
  expect(`${method} ${pathname}${decodeURIComponent(search)}`).toBe(address);
});

const picture = { object: 'tickets', object_type: 'tasks', object_id: 'tasks', img_base64: 'AA' } as const;
const document = { uri: 'file:///don.pdf', name: 'don.pdf', type: 'application/pdf' };
const attachment = { files: document, object: 'hrm', fileName: 'don.pdf', object_type: 'ot', object_id: 'ot' } as const;
const mail = { id: 7, user: { email: 'lan@example.com' }, is_approver_email: true } as const;

test.each([
  ['a ticket', 'mine', () => getDetailedTicket({ id: 7 }), 'mine'],
  ['a picture of a comment', 'mine', () => uploadFileTicket(picture), 'mine'],
  ['a picture without a login', undefined, () => uploadFileTicket(picture), baseTokenAMSUpload],
  ['a document', 'mine', () => uploadFileTicketCs(attachment), baseTokenAMSUpload],
  ['a mail', 'mine', () => onSendMailAPI(mail), baseTokenTicket],
])('%s is opened by its token', async (_, session, call, token) => {
  if (session) storage.set(TICKET_TOKEN_KEY, session);
  expect((await received(call)).headers.get('Authorization')).toBe(token);
});

test.each([
  ['a mail', () => onSendMailAPI(mail), { id: '7', 'user[email]': 'lan@example.com', is_approver_email: 'true' }],
  ['a form without fields', () => unActiveAnroidKeyAPI(7), {}],
])('%s travels as a form', async (_, call, fields) => {
  const form = await (await received(call)).formData();
  expect(Object.fromEntries(form as unknown as Iterable<[string, string]>)).toEqual(fields);
});

test('a rating is signed, though its record names no client', async () => {
  const request = await received(() => getEvulation({ user_id: '100200', period: '012025' }));
  expect(request.headers.get('Authorization')).toBe(generatorToken(await request.text(), 'mobileapp'));
});

const refusedOrder = { ReturnCode: '1', ReturnMessage: 'Lỗi', Data: [{ productValue: 'P1', success: false }] };

// A text is what the user reads when the reply is no good one.
test.each<[string, { rule: typeof approveTicket.rule }, object, true | string]>([
  ['an approval without data', approveTicket, { success: true, message: 'Hết hạn' }, '"Hết hạn"'],
  ['approval levels', getApprovalListTicket, { success: false }, true],
  ['a lead without its data', getLeadById, { statusCode: 200, message: 'Không có' }, 'Không có'],
  ['referred customers', getRefCustomerByTicket, { statusCode: 200 }, true],
  ['no referred customers', getRefCustomerByTicket, { statusCode: '200', message: 'x' }, ''],
  ['a referred customer', getRefCustomerId, { statusCode: 500, data: { lead: {} } }, true],
  ['a changed customer', updateRefCustomerId, { statusCode: '200' }, true],
  ['a comment that was not stored', CreateCommentProduct, { status: 200, ReturnCode: '1', ReturnMessage: 'x' }, 'x'],
  ['too many of a product', CreateProductOrder, refusedOrder, 'Có sản phẩm lỗi vui lòng kiểm tra lại'],
  ['an order refused as a whole', CreateProductOrder, { ...refusedOrder, Data: null }, 'Lỗi'],
  ['nobody of that name', getTicketsUserERP, { success: true, data: [] }, 'Không tìm thấy nhân viên'],
  ['a search that failed', getTicketsUserERP, { success: false, message: 'Lỗi' }, 'Lỗi'],
  ['no such batch', searchInventoryLo, { success: true, data: [] }, 'không tìm thấy lô'],
  ['a stored picture', uploadFileTicket, { statusCode: 201, data: { data: 'a.jpg' } }, true],
  ['a picture that was not stored', uploadFileTicket, { statusCode: 200, data: {}, message: 'x' }, 'x'],
])('%s', (_, { rule }, reply, outcome) => {
  expect(rule.accepts({ ...reply }) || rule.refusal({ ...reply })).toEqual(outcome);
});

test('a list ends with what its page size makes of the total, and after ten pages of customers', async () => {
  sandbox.reply(getTicketsList, { success: true, data: [{ id: 1 }], total: 25 });
  const isLast = async (limit: number, page: number) => (await ticketPages({ monitor_type: 2, limit }, page)).isLast;
  expect([await isLast(10, 2), await isLast(10, 3), await isLast(20, 2)]).toEqual([false, true, true]);

  sandbox.reply(getLeadsByApp, { statusCode: 200, data: { leads: [{ id: 1 }], paging: { lastPage: 40 } } });
  expect([(await leadPages({}, 9)).isLast, (await leadPages({}, 10)).isLast]).toEqual([false, true]);
});

test('assets to check are asked for without a page at first', async () => {
  const asked: object[] = [];
  sandbox.answer(fetchListInventoryEmp, (record) => {
    asked.push(record);
    return { success: true };
  });
  for (const page of [1, 2]) await assetPagesOfEmployee({ employeeId: 'E1' }, page);
  expect(asked).toEqual([{ employeeId: 'E1' }, { employeeId: 'E1', page: 2 }]);
});
