import { received } from '@test/received';
import { sandbox } from '@test/setup';
import { LoginApi, LoginApiCRM } from '../common/logins';
import { fetchFindBillEs, scanDOBILL } from './bills';
import { fetchDetailsPink, postPinkBill } from './deliveries';
import { createDocHandover } from './documentHandovers';
import { checkBill, getDelayListQOX } from './expressIncidents';
import { feeStatementPages, getControlCodFee } from './farFees';
import { fetchListComplain, getDataBBSuco } from './incidents';
import { fetchNotiManager, noticePages } from './notices';
import { fetchBillPackage, fetchBillPackageQOV } from './parcelBags';
import { getBillVaPaymentQRCodeVib } from './payments';
import { controlCodFeeKm, getInfoCustomerQOV } from './prices';
import { AddImgStandard } from './rejectedPhotos';
import { CreateCommentProduct } from './shopProducts';
import { getDebtFromERPAPI } from './staff';
import { createCodeWarehouse_QOV } from './warehouseCodes';
import { weightcontrolexchangeinfo } from './weightControl';

const tooFar = 'Số km không nằm trong cấu hình đơn giá';
const unknownKey = 'Thông tin đăng nhập không chính xác';

// A text is what the user reads when the reply is no good one.
test.each<[string, { rule: typeof LoginApi.rule }, object, true | string]>([
  ['an unknown login key', LoginApi, { errorCode: '401', errorMessage: 'Invalid AndroidKey' }, unknownKey],
  ['a locked login key', LoginApi, { errorCode: '401', ReturnMessage: 'Đã khoá' }, 'Đã khoá'],
  ['a CRM login', LoginApiCRM, { statusCode: 200 }, true],
  ['a CRM login with a code as text', LoginApiCRM, { statusCode: '200', message: 'Sai' }, '"Sai"'],
  ['a bill at the door', fetchDetailsPink, { ReturnCode: 0 }, true],
  ['no bill at the door', fetchDetailsPink, { ReturnCode: '200', ReturnMessage: 'Không có' }, 'Không có'],
  ['an order without a code of its own', scanDOBILL, { Bill: 'B1' }, true],
  ['no order, in spite of its fields', scanDOBILL, { ReturnCode: 0, Bill: 'B1', ErrorMessage: 'Huỷ' }, 'Huỷ'],
  ['no order at all', scanDOBILL, { ReturnCode: '200' }, ''],
  ['a refused delivery', postPinkBill, { errorCode: '1', errorMessage: '', ReturnMessage: 'Đã trả' }, 'Đã trả'],
  ['notices', fetchNotiManager, { ReturnCode: '1' }, true],
  ['no notices', fetchNotiManager, { ReturnCode: '200', ReturnMessage: 'OK' }, ''],
  ['kinds of goods', getDataBBSuco, { ReturnCode: 99 }, true],
  ['kinds of complaints', fetchListComplain, { returnCode: '0' }, true],
  ['no kinds of complaints', fetchListComplain, { ReturnCode: '0', ReturnMessage: 'OK' }, ''],
  ['reasons of the express brand', getDelayListQOX, { errorCode: '1', errorMessage: 'a', ErrorMessage: 'b' }, 'b'],
  ['a bill that is still on its way to the back end', checkBill, { Success: false }, expect.stringMatching('đồng bộ')],
  ['a fee', controlCodFeeKm, { ReturnCode: 200 }, true],
  ['no fee', controlCodFeeKm, { ReturnCode: '0', ReturnMessage: 'x' }, tooFar],
  ['a customer', getInfoCustomerQOV, { ReturnCode: '200' }, true],
  ['no customer', getInfoCustomerQOV, { ReturnCode: 200, ReturnMessage: 'x' }, ''],
  ['a photo that was not replaced', AddImgStandard, { ReturnCode: 200, ReturnMessage: 'Lỗi' }, 'Lỗi'],
  ['a package without weight', weightcontrolexchangeinfo, { Dimension_Weight: 0 }, true],
  ['a package without an answer', weightcontrolexchangeinfo, { Dimension_Weight: '', errorMessage: 'x' }, 'x'],
  ['a bag', fetchBillPackageQOV, { ReturnCode: '200' }, true],
  ['no bag', fetchBillPackageQOV, { errorCode: '200', ReturnMessage: 'x' }, 'x'],
  ['no express bag', fetchBillPackage, { ReturnCode: '200', errorMessage: 'x' }, 'x'],
  ['no QR code', getBillVaPaymentQRCodeVib, { ReturnCode: '200', Data: [], message: 'x' }, 'x'],
  ['nobody who leaves', getDebtFromERPAPI, { ReturnCode: 200, Data: [] }, ''],
  [
    'refused documents',
    createDocHandover,
    { ReturnCode: '1', ReturnMessage: 'Sai: ', ReturnBillError: 'B1' },
    'Sai: B1',
  ],
  ['a comment on a product', CreateCommentProduct, {}, true],
  ['a refused comment', CreateCommentProduct, { ReturnCode: 400, ReturnMessage: 'Đã khoá' }, 'Đã khoá'],
  ['no warehouse code', createCodeWarehouse_QOV, { ReturnCode: '200', ReturnMessage: 'Kho đã khoá' }, 'Kho đã khoá'],
])('%s', (_, { rule }, reply, outcome) => {
  expect(rule.accepts({ ...reply }) || rule.refusal({ ...reply })).toEqual(outcome);
});

test('the account of the build goes ahead of what the screen sends', async () => {
  const request = await received(() => fetchFindBillEs({ Bill: 'B1', IsAPP: 'ORVI', imKey: 'i' }));
  expect(await request.text()).toBe('{"Username":"sample","Password":"sample","Bill":"B1","IsAPP":"ORVI","imKey":"i"}');
});

test('a list ends with the last page that the service names, or that its total fills', async () => {
  const asked: object[] = [];
  sandbox.answer(fetchNotiManager, (record) => {
    asked.push(record);
    return { ReturnCode: '1', Data: { Details: [{}], LastPage: 2 } };
  });
  const notices = { NoticeType: '2', EmployeeValue: 'E1' } as const;
  expect(await noticePages(notices, 1)).toMatchObject({ isLast: false });
  expect(await noticePages(notices, 2)).toMatchObject({ isLast: true });
  expect(asked[1]).toEqual({ ClientKey: 'mobileapp', ...notices, PageQuery: 2 });

  sandbox.reply(getControlCodFee, { success: true, data: [{}] as never, total: 41 });
  expect(await feeStatementPages({}, 2)).toMatchObject({ isLast: false, total: 41 });
  expect(await feeStatementPages({}, 3)).toMatchObject({ isLast: true });
});
