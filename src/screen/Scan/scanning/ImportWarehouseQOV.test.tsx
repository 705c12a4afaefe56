/*
 * Drives the scanning screen as a user would, by typing, scanner, camera and buttons, against a
 * sandbox service. A test opens a code through `open`, which empties it first, and then compares
 * what the screen says with `code.items`, where the sandbox books parcels. Replies are bent with
 * `sandbox.answer`, `loseRequest`, `loseAnswer` and `silence`, to show what becomes of a scan that
 * is refused, unanswered or answered late. The groups share helpers that break the line or hold a
 * reply, and hand back the function that ends this.
 */
import { opened } from '@sandbox/Scan/tour';
import { loseAnswer, loseRequest, silence } from '@test/line';
import { logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, pressBack, scan, scanByDevice, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  completedScannedWarehouse_QOV,
  getListScannedWarehouse_QOV,
  insertItemScannedWarehouse_QOV,
} from '@/api/courier/warehouseScans';
import { APPSCAN_DEVICESCAN, APPSCAN_USER_DATA_KEY, LOST_SCANS_KEY } from '@/constants/storageKeys';
import { navigate } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { placeOf } from './scanRoad';

/**
 * Positions in the sandbox's list of codes. Reordering that list would make the tests open another
 * kind of code.
 */
const places = { intake: 0, transfer: 1, partner: 3 };

/** Opens an open code that holds nothing yet. */
function open(kind: keyof typeof places) {
  // This is the sandbox's own object and no copy: emptying `items` empties the code for the
  // service, and later expectations read from it what has been booked.
  const code = sandbox.data.warehouse.codes[places[kind]]!;
  code.items = [];
  openScreen('ImportWarehouseQOV', opened(code));
  return code;
}

// The rows hold the kind of code, the bill and the message; the first two fill the test's title. A
// refusal must do three things: show its message, add one row to the error tab, and leave the code
// empty.
test.each([
  ['intake', 'KV0', 'Cảnh báo, Không tìm thấy bill : KV0'],
  ['intake', 'KV7000099', 'Cảnh báo, Đơn chưa được xác nhận : KV7000099'],
  ['intake', 'KV7000098', 'Cảnh báo, Vận đơn đang chờ duyệt sửa COD'],
  ['transfer', 'KV0', 'Lỗi, Đơn không tồn tại hoặc không nằm tại kho!'],
  ['transfer', 'KV7000061', 'Lỗi, Đơn không nằm tại kho!'],
] as const)('%s: %s is refused and listed', async (kind, bill, message) => {
  const code = open(kind);
  await fill('Nhập mã', bill);
  await screen.findByText(message);
  await screen.findByRole('tab', { name: 'Vận đơn/tem kiện lỗi (1)' });
  expect(code.items).toEqual([]);
});

test('a code that is refused with an error status is a wrong one, and is not sent again', async () => {
  // The refusal comes with HTTP status 400, not in a normal reply. It is still an answer, so the
  // bill must not be kept as an unanswered one.
  const refuse = () => Response.json({ ReturnMessage: 'Bill đã hủy' }, { status: 400 });
  sandbox.answer(insertItemScannedWarehouse_QOV, refuse);
  open('intake');
  await fill('Nhập mã', 'KV7000001');
  await screen.findByText('Cảnh báo, Bill đã hủy');
  await screen.findByRole('tab', { name: 'Vận đơn/tem kiện lỗi (1)' });
  expect(screen.queryByText(/chưa ghi nhận/)).toBeNull();
});

test('a scanner’s code goes once', async () => {
  // Has to be set before the screen opens. With it the field reads "Quét mã" instead of "Nhập mã".
  storage.set(APPSCAN_DEVICESCAN, '1');
  const sent: string[] = [];
  sandbox.listen(insertItemScannedWarehouse_QOV, ({ Bill }) => sent.push(Bill));
  open('intake');
  // The blank at the end is trimmed by the field. Return and blur both submit, but the first
  // empties the field, so the second finds nothing to send and `sent` holds one bill.
  const field = await type('Quét mã', 'KV7000001 ');
  fireEvent(field, 'submitEditing');
  fireEvent(field, 'blur');
  await screen.findByText('Quét đơn thành công !');
  expect(sent).toEqual(['KV7000001']);
});

test('a parcel that is read to be missing, and scanned there, goes in before its code is closed', async () => {
  storage.set(APPSCAN_DEVICESCAN, '1');
  const code = open('intake');
  // Puts stamp 1 of 2 into the code, so the notice counts one missing stamp. Stamp 2 is scanned
  // while that notice is open.
  code.items.push({ bill: 'KV7000005', stamp: 1, packages: 2 });
  await press('Xem danh sách');
  await press('Hoàn thành');
  await screen.findByText('Thiếu tem kiện (1)');
  await scanByDevice('KV7000005PK2');
  await press('Đồng ý');
  await screen.findByText('Quét đơn thành công !');
  expect(code.items).toHaveLength(2);
  // The "Đồng ý" that follows the scan must not have closed the code.
  expect(code.status).not.toBe('CMP');
});

test('an answer that gets lost worries nobody', async () => {
  const code = open('intake');
  // The request can be booked although its answer is lost. The one item at the end shows that the
  // bill was neither dropped nor booked twice.
  loseAnswer(insertItemScannedWarehouse_QOV);
  await fill('Nhập mã', 'KV7000001');
  await screen.findByText('Quét đơn thành công !');
  expect(screen.queryByText(/Có lỗi xảy ra/)).toBeNull();
  expect(code.items).toHaveLength(1);
});

describe('a bill that was scanned on a dead line', () => {
  const isLost = 'Còn 1 mã chưa ghi nhận';

  // Leaves one bill unanswered and returns the code along with `mend`, which brings the line back.
  // It waits for both the error and the count, so a test starts when the bill is already known as
  // lost.
  async function loseBill(lose = loseRequest) {
    const code = open('intake');
    // Waits for the empty list first, so that its first load is over before the line breaks.
    await screen.findByRole('tab', { name: 'Tất cả (0)' });
    const mend = lose(insertItemScannedWarehouse_QOV, { staysDown: true });
    await fill('Nhập mã', 'KV7000001');
    await screen.findByText('Lỗi, Có lỗi xảy ra. Vui lòng thử lại. : KV7000001');
    await screen.findByText(isLost);
    return { code, mend };
  }

  // Runs once with the request lost and once with the answer lost. In the second case the service
  // may already hold the bill, so a single item proves that sending again adds no double.
  test.each([loseRequest, loseAnswer])('goes in by itself, once, and is no wrong code: %#', async (lose) => {
    const { code, mend } = await loseBill(lose);
    mend();
    await waitFor(() => expect(screen.queryByText(isLost)).toBeNull());
    await screen.findByRole('tab', { name: 'Tất cả (1)' });
    expect(code.items).toHaveLength(1);
    // The error tab may show "(0)" or no count at all; both mean that the bill was not listed as
    // wrong.
    expect(screen.getByRole('tab', { name: /^Vận đơn\/tem kiện lỗi/ })).toHaveAccessibleName(/\(0\)|lỗi$/);
  });

  test('is named when its code is left, and goes in all the same', async () => {
    const { code, mend } = await loseBill();
    // The line is mended only after the screen has been left, so the bill has to go in without it.
    await press('Quay lại');
    await screen.findByText(`${isLost}: KV7000001. Ứng dụng sẽ tự gửi tiếp.`);
    mend();
    await waitFor(() => expect(code.items).toHaveLength(1));
  });

  test('waits for the next login of its user, who logs out while it is sent again', async () => {
    const { code, mend } = await loseBill();
    let answer = () => {};
    // Holds back the reply to the list request, so that the logout falls in the middle of sending
    // again.
    const held = new Promise<void>((resolve) => (answer = resolve));
    const asked = jest.fn(() => held.then(() => ({ ReturnCode: '200' })));
    sandbox.answer(getListScannedWarehouse_QOV, asked);
    mend();
    // Once the list is asked for, sending again has begun; logging out earlier would test
    // something else.
    await waitFor(() => expect(asked).toHaveBeenCalled());
    act(() => storage.delete(APPSCAN_USER_DATA_KEY));
    await act(async () => answer());
    // Gives a wrongly sent bill 100 ms to arrive. Without this pause the empty `items` below would
    // prove little.
    await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
    expect(code.items).toEqual([]);
    expect(storage.getString(LOST_SCANS_KEY)).toContain('KV7000001');

    // The last match is taken for the field and the button, should more than one login screen be
    // mounted.
    act(() => navigate('LoginScanIndex'));
    fireEvent.changeText((await screen.findAllByTestId('UserCode')).at(-1)!, 'demo');
    fireEvent.press(screen.getAllByTestId('LoginButton').at(-1)!);
    await waitFor(() => expect(code.items).toHaveLength(1));
  });

  test('goes in after a restart, before its code is opened again; a refusal says where it was to go', async () => {
    const { code, mend } = await loseBill();
    // Unmounting stands for the end of the app; what was kept in storage is all that the next
    // start has to go by.
    screen.unmount();
    mend();
    // Makes the service refuse the bill when it is sent again. Since only the home screen is open,
    // the message has to carry the code's value in brackets.
    sandbox.data.warehouse.parcels.find(({ bill }) => bill === 'KV7000001')!.isUnconfirmed = true;
    openScreen('HomeScan');
    await screen.findByText(`Cảnh báo, Đơn chưa được xác nhận: KV7000001 (${code.value})`);
    // A refusal is an answer as well, so nothing may stay behind in storage.
    expect(storage.getObject(LOST_SCANS_KEY)).toEqual({});
  });

  test('is shown and sent when the app has ended before an answer could come', async () => {
    const code = open('intake');
    const { name, about } = placeOf(opened(code));
    // Writes what storage would hold: the place's name leads to `about` and to the scans, each
    // with its code and time. This scan carries no `isLost`, as its answer was still awaited.
    const kept = { [name]: { about, scans: [{ code: 'KV7000001', at: Date.now() }] } };
    act(() => storage.set(LOST_SCANS_KEY, JSON.stringify(kept)));
    await screen.findByText(isLost);
    await waitFor(() => expect(code.items).toHaveLength(1));
  });

  test('goes in also if an earlier version has kept it, once its code is opened', async () => {
    logInAs('demo');
    const scans = [{ code: 'KV7000001', at: Date.now(), isLost: true }];
    const { name } = placeOf(opened(sandbox.data.warehouse.codes[places.intake]!));
    // Here the name leads straight to an array of scans, without `about`. The bill goes in after
    // the code has been opened, and a second one typed afterwards shows that the place still takes
    // new scans.
    storage.set(LOST_SCANS_KEY, JSON.stringify({ [name]: scans, 'xnk WIW1 NV1': scans }));
    const code = open('intake');
    await waitFor(() => expect(code.items).toHaveLength(1));
    await fill('Nhập mã', 'KV7000002');
    await waitFor(() => expect(code.items).toHaveLength(2));
  });

  // Unlike after the restart, the code's screen is open with its list, so the refusal ends in the
  // error tab and the bill no longer counts as unanswered.
  test('is a wrong code once the service has refused it', async () => {
    const { mend } = await loseBill();
    sandbox.data.warehouse.parcels.find(({ bill }) => bill === 'KV7000001')!.isUnconfirmed = true;
    mend();
    await screen.findByText('Cảnh báo, Đơn chưa được xác nhận : KV7000001');
    await screen.findByRole('tab', { name: 'Vận đơn/tem kiện lỗi (1)' });
    expect(screen.queryByText(isLost)).toBeNull();
  });

  test('is named for good when it is refused while the list is folded away', async () => {
    // A scanner makes the screen begin with its list folded away, so no error tab is there to show
    // the refusal. The message has to name both bill and code instead.
    storage.set(APPSCAN_DEVICESCAN, '1');
    const code = open('intake');
    const mend = loseRequest(insertItemScannedWarehouse_QOV, { staysDown: true });
    await fill('Quét mã', 'KV7000099');
    await screen.findByText('Lỗi, Có lỗi xảy ra. Vui lòng thử lại. : KV7000099');
    mend();
    await screen.findByText(`Cảnh báo, Đơn chưa được xác nhận: KV7000099 (${code.value})`);
  });

  test('is shown at the camera, and named before the code is closed without it', async () => {
    const { code, mend } = await loseBill();
    // Gives the code one parcel, as an empty one would stop at "Không thể hoàn thành". The silence
    // set next keeps KV7000001 unanswered to the end.
    code.items.push({ bill: 'KV7000002', packages: 1 });
    sandbox.answer(insertItemScannedWarehouse_QOV, silence);
    mend();
    await press('Quét');
    await screen.findByText('Còn 1 mã chưa ghi nhận: KV7000001');
    await pressBack();
    await press('Hoàn thành');
    await screen.findByText('Chưa ghi nhận (1)');
    expect(screen.getByText('KV7000001')).toBeVisible();
    // The first "Đồng ý" accepts the notice, the second answers the question. The question is
    // awaited in between because it comes a second later.
    await press('Đồng ý');
    await screen.findByText('Bạn có muốn hoàn tất toàn bộ túi kiện ?');
    await press('Đồng ý');
    await screen.findByText('Xử lý thành công !');
  });
});

test('completing waits for the code that was still in the field, and misses its other stamps', async () => {
  const code = open('transfer');
  // Nothing is in the field yet, so submitting it sends nothing and the check goes on to find the
  // code empty.
  await press('Hoàn thành');
  await screen.findByText('Không thể hoàn thành khi chưa có đơn kiện !');
  await type('Nhập mã', 'KV7000005PK1');
  // The bill is still in the field, and this press has to send it before the list is judged. With
  // PK1 booked, the notice counts two other stamps.
  await press('Hoàn thành');
  await screen.findByText('Thiếu tem kiện (2)');
  await press('Đồng ý');
  await screen.findByText('Bạn có muốn hoàn tất toàn bộ túi kiện ?');
  await press('Đồng ý');
  await screen.findByText('Xử lý thành công !');
  expect(code.status).toBe('CMP');
});

test('a bill waits in the field until its partner code is saved', async () => {
  const code = open('partner');
  await fill('Nhập mã', 'KV7000001');
  await screen.findByPlaceholderText('Nhập mã đối tác');
  // Back closes the dialog but leaves the bill in the field. Pressing "Hoàn thành" then submits it
  // again, which opens the dialog again instead of completing the code.
  await pressBack();
  await press('Hoàn thành');
  await type('Mã đối tác', 'DT1');
  await press('Lưu');
  await screen.findByText('Mã: KV7000001');
  expect(code.items).toMatchObject([{ bill: 'KV7000001', partnerCode: 'DT1' }]);
});

test('a second Return books the next bill neither to the partner code of the last one nor to none', async () => {
  const code = open('partner');
  await fill('Nhập mã', 'KV7000001');
  fireEvent(await type('Mã đối tác', 'DT1'), 'submitEditing');
  await screen.findByText('Mã: KV7000001');
  await fill('Nhập mã', 'KV7000002');
  // This Return comes with no partner code typed and must do nothing. Had DT1 stayed in the
  // dialog, the second bill would have gone out with it.
  fireEvent(await screen.findByPlaceholderText('Nhập mã đối tác'), 'submitEditing');
  fireEvent(await type('Mã đối tác', 'DT2'), 'submitEditing');
  await screen.findByText('Mã: KV7000002');
  expect(code.items.map(({ partnerCode }) => partnerCode)).toEqual(['DT1', 'DT2']);
});

test('a completion whose answer is lost counts once the code is closed', async () => {
  const code = open('intake');
  // Closes the code and then leaves the request without an answer. Success may be shown only
  // because the status, read afterwards, is 'CMP'.
  sandbox.answer(completedScannedWarehouse_QOV, () => ((code.status = 'CMP'), silence()));
  await type('Nhập mã', 'KV7000001');
  await press('Hoàn thành');
  await press('Đồng ý');
  await screen.findByText('Xử lý thành công !');
});

// The code was emptied by `open`, yet with no list reply the screen cannot know that. It has to
// report the failure and not claim that there are no parcels.
test('a list that did not come is no empty code', async () => {
  sandbox.answer(getListScannedWarehouse_QOV, silence);
  open('intake');
  await press('Hoàn thành');
  expect(await screen.findByRole('alert')).toHaveTextContent(/Có lỗi xảy ra/);
  expect(screen.queryByText(/chưa có đơn kiện/)).toBeNull();
});

describe('parcels that are refused after their user has gone on', () => {
  const reason = 'Vận đơn đang chờ duyệt sửa COD';
  const bills = ['KV7000097', 'KV7000098'];

  /** Answers how to let the service judge them. */
  function lock() {
    let judge = () => {};
    const held = new Promise<void>((resolve) => (judge = resolve));
    // Both `ReturnMessage` and `messageeditcod` are filled; the messages expected below show the
    // second.
    const refusal = { ReturnCode: '1', ReturnMessage: 'Vận đơn đang bị khóa', messageeditcod: reason };
    // Every insert waits for the same promise, so one call of `judge` refuses all waiting parcels
    // at once.
    sandbox.answer(insertItemScannedWarehouse_QOV, () => held.then(() => refusal));
    return () => act(async () => judge());
  }

  test('are named when it was to the next one', async () => {
    const judge = lock();
    open('intake');
    for (const bill of bills) await fill('Nhập mã', bill);
    await judge();
    // The first bill is no longer the one in hand, so its message names it. The second still is,
    // so its message must not come in this form.
    await screen.findByText(`Cảnh báo, ${reason} : ${bills[0]}`);
    expect(screen.queryByText(`Cảnh báo, ${reason} : ${bills[1]}`)).toBeNull();
  });

  test('are named together', async () => {
    const judge = lock();
    const code = open('intake');
    for (const bill of bills) await fill('Nhập mã', bill);
    // Once the screen has been left, the two refusals share one message, which also says which
    // code they were meant for.
    await press('Quay lại');
    await judge();
    await screen.findByText(`Cảnh báo, ${reason}: ${bills.join(', ')} (${code.value})`);
  });

  test('are listed when they were read by the camera', async () => {
    const judge = lock();
    open('intake');
    await press('Quét');
    await scan(bills[1]!);
    // The camera is left before the refusal comes, so it has to reach the list of the screen
    // below.
    await pressBack();
    await judge();
    await screen.findByRole('tab', { name: 'Vận đơn/tem kiện lỗi (1)' });
  });
});

test('a typed bill is submitted by Back, too', async () => {
  const code = open('intake');
  // `type` only fills the field; no Return follows. The bill goes out when Back takes the screen
  // away.
  await type('Nhập mã', 'KV7000001');
  await press('Quay lại');
  await waitFor(() => expect(code.items).toMatchObject([{ bill: 'KV7000001' }]));
});
