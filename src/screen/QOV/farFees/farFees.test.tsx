/*
 * Checks the rules of far fees twice over: first the plain functions of `./fees` on small
 * hand-made records, then the screens that use them, run against the sandbox. The screen tests
 * change or replace the sandbox's data, act as a user would, and then look at the stored
 * statements or at the arguments of the last request. The closing group repeats two of the sends
 * with their answers lost.
 */
import { feeStatementRow } from '@sandbox/QOV/farFees';
import { loseAnswers } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, scan, type } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import {
  getAmtIncurred,
  getControlCodFee,
  getControlCodFeeDetails,
  UpdateBillAmtIncurred,
  UpdateControlCodFee,
} from '@/api/courier/farFees';
import { QOV_ROLE_ACTIVE } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { isLocked, notYours, refusalOf, savedLine, totalsOf } from './fees';

/**
 * The base that the tests spread and override. The line belongs to no statement by itself;
 * `statement` is held by NV0131, which is what the refusals below depend on.
 */
const line = { idchitiet: '7', svd: 'KV1', phitraxa: '36000', matrangthai: '10' };
const statement = { mabangke: 'P1', matrangthai: '06', manhanvien: 'NV0131' };

// Status '06' is open even to someone who is not a head, '10' to a head alone, and the other
// statuses are locked even for a head.
test.each([
  ['06', false, false],
  ['10', true, false],
  ['10', false, true],
  ['01', true, true],
  ['02', true, true],
])('a statement in %s, for a head (%s), is locked: %s', (matrangthai, isTPVH, locked) => {
  expect(isLocked({ ...statement, matrangthai }, isTPVH)).toBe(locked);
});

// The holder counts only in '06': NV2 is turned away there, yet may open a line in '10' of the
// same statement. In '02' not even the holder gets in.
test.each([
  ['06', 'NV0131', undefined],
  ['06', 'NV2', notYours],
  ['10', 'NV2', undefined],
  ['02', 'NV0131', 'Không thể chỉnh sửa vận đơn'],
])('a line in %s says to %s: %s', (matrangthai, user, refusal) => {
  expect(refusalOf({ ...line, matrangthai }, statement, user)).toBe(refusal);
});

// A fee of 0 is a decision and must stay 0. Only a missing one is replaced by the 36000 that was
// proposed in `phitraxa`.
test.each([
  [0, 0],
  ['20000', 20_000],
  [undefined, 36_000],
])('when a head saves, the dispatcher’s fee %p goes back as %p', (phidieudoduyet, sent) => {
  // The line stands at '10', so the edited fee of 5 goes to the head's level, and the dispatcher's
  // fee comes from the line alone.
  expect(savedLine({ ...line, phidieudoduyet }, { km: '', fee: '5' }, statement).approval_feedd).toBe(sent);
});

test('each line adds what was approved at the level where it stands', () => {
  const dispatch = { kmdieudoduyet: 0.1, phidieudoduyet: '1,000' };
  const levels = { ...dispatch, kmtpvhduyet: '0.2', phitpvhduyet: 200, kmketoanduyet: 3, phiduyet: '30' };
  // Line '06' counts the dispatcher's 0.1 km and 1,000, line '10' the head's 0.2 and 200, line
  // '03' the accountant's 3 and 30: 3.3 km and 1230 in all. The three proposals of 1.1 km would
  // add up to 3.3000000000000003 without the rounding in `totalsOf`.
  const lines = ['06', '10', '03'].map((matrangthai) => ({ ...line, ...levels, kmdenghi: 1.1, matrangthai }));
  // The fourth line has neither status nor amounts. It must add 0 to each sum rather than turn it
  // into NaN.
  expect(totalsOf([...lines, { idchitiet: 9, svd: 'KV2' }])).toEqual({
    fee: 108_000,
    approvedFee: 1230,
    km: 3.3,
    approvedKm: 3.3,
  });
});

test('a new distance is priced before it is saved', async () => {
  const { code, lines } = sandbox.data.courier.feeStatements[1]!;
  openScreen('DetailsFee', { data: { ...statement, mabangke: code }, isTPVH: false }, { as: 'dispatcher' });
  await press(new RegExp(lines[0]!.svd));
  await type('Số km điều độ duyệt', '1.2.5');
  await screen.findByText('Số không hợp lệ');
  await type('Số tiền điều độ duyệt', '9000');
  await press('Cập nhật'); // a fee typed by hand does not make it a distance
  // A new distance also displaces the 9000 typed before: the field shows 37,500 after the next
  // press.
  await type('Số km điều độ duyệt', '12.5');
  await press('Cập nhật');
  await screen.findByText(/^Phí: 37,500.*để lưu/);
  await screen.findByDisplayValue('37,500');
  // The first press only fetches the price and shows it. Nothing may be stored until the user has
  // seen it and presses again.
  expect(lines[0]!.phidieudoduyet).toBeUndefined();
  await press('Cập nhật');
  await screen.findByText('Cập nhật thành công');
  expect(lines[0]).toMatchObject({ kmdieudoduyet: 12.5, phidieudoduyet: 37_500, matrangthai: '10' });
});

test('a fee that was approved cannot be emptied', async () => {
  const { code, lines } = sandbox.data.courier.feeStatements[1]!;
  // The stored fee is what makes the empty field an error. Without one, `lacksFee` would let it
  // pass and the proposal would be sent instead.
  Object.assign(lines[0]!, { kmdieudoduyet: 3, phidieudoduyet: 9000 });
  openScreen('DetailsFee', { data: { ...statement, mabangke: code }, isTPVH: false }, { as: 'dispatcher' });
  await press(new RegExp(lines[0]!.svd));
  await type('Số tiền điều độ duyệt', '');
  await press('Cập nhật');
  await screen.findByText('Không được để trống');
  expect(lines[0]!.phidieudoduyet).toBe(9000);
});

test('no more than what is left of a fee is pushed back', async () => {
  // The fraction is the point of this bill: 5999.6 has to accept 6000 and refuse 6001.
  const bill = { svd: sandbox.data.courier.feeStatements[1]!.lines[0]!.svd, daylai: 'Y', phiconlai: 5999.6 };
  sandbox.answer(getAmtIncurred, () => ({ success: true, data: [bill], total: 1 }));
  openScreen('ListBillEmp');
  await press('Đẩy lại bảng kê');
  await type('Số tiền đẩy lại', '6001');
  await press('Hoàn tất');
  await screen.findByText('Số tiền đẩy lại không được vượt quá phí còn lại');
  await type('Số tiền đẩy lại', '6000'); // as it is shown
  await press('Hoàn tất');
  await screen.findByText('Cập nhật thành công');
  expect(sandbox.data.courier.feeStatements[0]!.lines).toMatchObject([{ svd: bill.svd, phitraxa: 6000 }]);
});

test('a line that comes twice counts once', async () => {
  // The ids '7' and 7 are the same line, so its 36000 counts once. Id 8 shares the bill's code but
  // is a line of its own: 36000 + 4000 = 40,000.
  const data = [line, { ...line, idchitiet: 7 }, { ...line, idchitiet: 8, phitraxa: 4000 }];
  sandbox.answer(getControlCodFeeDetails, () => ({ success: true, data, total: 3 }));
  openScreen('DetailsFee', { data: statement, isTPVH: false });
  expect(await screen.findByText('Tổng phí đề nghị: 40,000 ₫')).toBeVisible();
});

// The stored role is the same in both cases, so it cannot decide by itself: only the manager asks
// under `partnercodeTPVH`.
test.each([
  ['manager', { partnercodeTPVH: 'NV0456' }],
  ['dispatcher', { partnercode: 'NV0131' }], // the role was left by another login
] as const)('with the role of a head active, the %s seeks a statement as %j', async (as, partner) => {
  const asked = jest.fn();
  sandbox.listen(getControlCodFee, asked);
  storage.set(QOV_ROLE_ACTIVE, 1000025);
  openScreen('BangkePhiTraXa', undefined, { as });
  await press('Tìm kiếm');
  await fill('Tìm kiếm...', 'PTX260102');
  // The list may have asked before the code was typed, so only the last request is compared, and
  // it is waited for.
  await waitFor(() =>
    expect(asked).toHaveBeenLastCalledWith({ ...partner, controlcodfee: 'PTX260102', page: 1, limit: 20 }),
  );
});

test('a scanned code ends with the filter that it was sought under', async () => {
  const asked = jest.fn();
  sandbox.listen(getAmtIncurred, ({ bill, status }) => asked(bill, status));
  openScreen('ListBillEmp');
  await press('Quét');
  await scan('KV1001700');
  await waitFor(() => expect(asked).toHaveBeenLastCalledWith('KV1001700', undefined));
  // Picking a status drops the scanned code: the next request has '03' and no bill.
  await pick(/Trạng thái đơn/, 'Đã xử lý');
  await waitFor(() => expect(asked).toHaveBeenLastCalledWith(undefined, '03'));
  // The choice of all statuses has to arrive as `undefined`, not as an empty text.
  await pick(/Trạng thái đơn/, 'Tất cả');
  await waitFor(() => expect(asked).toHaveBeenLastCalledWith(undefined, undefined));
});

describe('when an answer is lost', () => {
  test('a fee that was pushed back is found', async () => {
    loseAnswers(UpdateBillAmtIncurred);
    openScreen('ListBillEmp');
    await press('Đẩy lại bảng kê');
    await press('Hoàn tất');
    await screen.findByText('Cập nhật thành công');
    // The number of statements is checked besides the message, so a push that left none behind, or
    // one too many, fails the test.
    expect(sandbox.data.courier.feeStatements).toHaveLength(5);
  });

  test('a statement that went to a head is not left open, to be passed on once more', async () => {
    const stored = sandbox.data.courier.feeStatements[1]!;
    loseAnswers(UpdateControlCodFee);
    openScreen('DetailsFee', { data: feeStatementRow(stored), isTPVH: false }, { as: 'dispatcher' });
    await screen.findByText(stored.lines[0]!.svd);
    await press('Xác nhận');
    await pick('Chọn TPVH', 'Trần Quốc Toàn');
    await press('Hoàn tất');
    await press('Đồng ý');
    await screen.findByText('Cập nhật thành công');
    // The message alone would not show where the statement went, so its stored status and its new
    // head are checked too.
    expect(stored).toMatchObject({ status: '10', head: 'NV0456' });
  });
});
