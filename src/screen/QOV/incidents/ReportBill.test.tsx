/*
 * Drives the single-bill incident screen through its visible labels against a sandboxed service,
 * and checks which reports are stored and under which bill and report id each photo arrives. Small
 * helpers fill in the fields. The upload recorder has to be installed before a report is sent, and
 * a test that needs a special reply replaces or loses the answer just before confirming. Photos
 * travel apart from their reports, so their arrival is awaited rather than asserted at once.
 */
import { breakLine, loseAnswer } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, pressBack, pressTwice } from '@test/user';
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { imageQueue } from '@/api/common/uploads';
import { postReportGet } from '@/api/courier/incidents';
import { navigationRef } from '@/navigation/ref';
import { outbox } from '@/platform/outbox';
import { commonFailure } from '@/utils/messages';

const user = userEvent.setup();
const route = () => navigationRef.getCurrentRoute()?.name;
const reports = () => sandbox.data.courier.incidents;

/**
 * Clears the field first because user.type appends: a second bill code would otherwise be joined
 * to the first.
 */
const type = async (label: string, text: string) => {
  const field = await screen.findByLabelText(label);
  await user.clear(field);
  await user.type(field, text);
};
const typeBill = (code: string) => type('Nhập mã DO hoặc phiếu gửi', code);

async function choose(name: string) {
  await user.press(await screen.findByRole('combobox', { name: 'Chọn sự cố' }));
  await user.press(await screen.findByRole('radio', { name }));
}

/**
 * Waits for the preview button, so that a press on confirm cannot come before the photo is in the
 * form.
 */
async function takePhoto() {
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
}

/** The photos that arrive: of which bill, for which report. */
function photos() {
  const arrived: unknown[] = [];
  sandbox.answer(imageQueue, ({ bill, record_id }) => {
    arrived.push([bill, Number(record_id)]);
    return { status: 'success' };
  });
  // The array is handed out live and fills up later; an empty one only proves that nothing has
  // arrived so far.
  return arrived;
}

test('bills are reported one after another, each photo with its own report', async () => {
  const arrived = photos();
  openScreen('ReportBill', { params: { nobill: true, type: '02' } });
  for (const code of ['KV1002001', 'KV1002002', 'KV1002003']) {
    await typeBill(code);
    await press('Xác nhận'); // the case of the last report is gone
    expect(await screen.findByText('Không được để trống')).toBeVisible();
    await choose('Khách hẹn giao lại');
    // The second bill goes without a photo. One left over from the first bill would show as a
    // third arrival, where only reports 0 and 2 may have one.
    if (code !== 'KV1002002') await takePhoto();
    await press('Xác nhận');
    // The emptied field marks the end of a round. A code typed sooner would be wiped when the
    // screen clears the field after sending.
    await waitFor(() => expect(screen.getByLabelText('Nhập mã DO hoặc phiếu gửi')).toHaveDisplayValue(''));
    expect(screen.queryByRole('button', { name: 'Xem ảnh 1' })).toBeNull();
  }
  expect(reports().map(({ Bill }) => Bill)).toEqual(['KV1002001', 'KV1002002', 'KV1002003']);
  await waitFor(() =>
    expect(arrived).toEqual([
      ['KV1002001', reports()[0]!.recordID],
      ['KV1002003', reports()[2]!.recordID],
    ]),
  );
});

test.each([
  ['is refused', { errorCode: '400', errorMessage: 'Đã khoá sổ' }, 'Đã khoá sổ'],
  ['gets no answer', new Response('Bad gateway', { status: 502 }), commonFailure],
])('a report that %s keeps the form', async (_, reply, shows) => {
  const arrived = photos();
  openScreen('ReportBill', { params: { nobill: true, type: '02' } });
  await typeBill('KV1002001');
  await choose('Người nhận chỉ thanh toán một phần');
  // Only the digits count: "1a50,000" is shown as "150,000" and sent as "150000".
  await type('Nhập số tiền', '1a50,000');
  await takePhoto();

  const stored: unknown[] = [];
  sandbox.answer(postReportGet, ({ ReceiveAmt }) => {
    stored.push(ReceiveAmt);
    // The call is recorded before this check, so the first one sees length 1 and gets the reply
    // under test, and the second is accepted as report 7.
    return stored.length > 1 ? { errorCode: 200, recordID: 7 } : reply;
  });
  await press('Xác nhận');
  expect(await screen.findByText(shows)).toBeVisible();
  expect(screen.getByLabelText('Nhập số tiền')).toHaveDisplayValue('150,000');
  // Without an accepted report there is no id to file the photo under, so none may have left.
  expect(arrived).toEqual([]);

  await press('Xác nhận');
  expect(await screen.findByText('Thành công')).toBeVisible();
  expect(stored).toEqual(['150000', '150000']);
  await waitFor(() => expect(arrived).toEqual([['KV1002001', 7]]));
});

test('a report that is found without its id leaves the photo for another one', async () => {
  const arrived = photos();
  openScreen('ReportBill', { params: { nobill: true, type: '02' } });
  await typeBill('KV1002001');
  await choose('Xe hỏng dọc đường');
  await takePhoto();
  loseAnswer(postReportGet);
  await press('Xác nhận');
  await screen.findByText(/^Báo cáo đã được ghi nhận, nhưng chưa có ảnh/);
  // The report was stored although its answer was lost. The lookup finds it without its id, so the
  // photo has nowhere to go yet.
  expect([reports().length, arrived]).toEqual([1, []]);

  await press('Xác nhận');
  await screen.findByText('Thành công');
  // The second press stores another report, and the photo goes to the id of that one, at index 1.
  await waitFor(() => expect(arrived).toEqual([['KV1002001', reports()[1]!.recordID]]));
  await waitFor(() => expect(outbox.all()).toEqual([]));
});

test('a photo that was taken without a signal stands in the form when its courier comes back', async () => {
  const open = () => openScreen('ReportBill', { databill: { docode: 'KV1002001' }, type: '02' });
  open();
  await choose('Xe hỏng dọc đường');
  await takePhoto();
  const mend = breakLine(() => 'request');
  await press('Xác nhận');
  await screen.findByText(commonFailure);
  pressBack(); // which gives up what was entered, but not the photo
  mend();
  // A fresh mount has lost all screen state, so the preview has to come from the photo that was
  // kept for this bill.
  screen.unmount();
  open();
  expect(await screen.findByRole('button', { name: 'Xem ảnh 1' })).toBeVisible();
});

test('the photo and the amount of one bill go out under no other', async () => {
  openScreen('ReportBill', { params: { nobill: true, type: '02' } });
  await typeBill('KV1002001');
  await choose('Người nhận chỉ thanh toán một phần');
  await type('Nhập số tiền', '150000');
  await takePhoto();

  await typeBill('KV1002002');
  expect(screen.getByText('Ảnh đã chụp là của vận đơn KV1002001')).toBeVisible();
  // Confirming under the second bill has to stop at an empty field instead of sending the 150000
  // or the photo of the first.
  await press('Xác nhận');
  expect(await screen.findByText('Không được để trống')).toBeVisible();
  expect(reports()).toEqual([]);

  // Typing the first code again brings its photo back: it was withheld from the other bill, not
  // dropped.
  await typeBill('KV1002001');
  expect(screen.getByRole('button', { name: 'Xem ảnh 1' })).toBeVisible();
});

test('each type has cases of its own', async () => {
  openScreen('ReportBill', { params: { nobill: true, type: '02' } });
  await choose('Khách hẹn giao lại');
  expect(screen.getByRole('combobox', { name: 'Hẹn giờ trả hàng' })).toBeVisible();
  // A case picked for one type is not in the list of the other, so switching has to drop the
  // choice.
  await user.press(screen.getByRole('radio', { name: 'Lấy hàng' }));
  expect(screen.queryByText('Khách hẹn giao lại')).toBeNull();
  await choose('Khách hẹn lấy lại');
  expect(screen.getByRole('combobox', { name: 'Hẹn giờ lấy hàng' })).toBeVisible();
});

test('presses while a report is on its way, and before the screen leaves, do nothing', async () => {
  let answer = () => {};
  let count = 0;
  sandbox.answer(postReportGet, async () => {
    count++;
    // Holds the request open until the test calls answer, which is replaced here by the resolver.
    // Before the handler has run, answer is still the empty function and would release nothing.
    await new Promise<void>((resolve) => (answer = resolve));
    return { errorCode: '200', recordID: 7 };
  });
  openScreen('ReportBill', { databill: { docode: 'DO5002001' }, type: '02' });
  expect(await screen.findByText('DO5002001')).toBeVisible();
  await choose('Mưa bão, ngập đường');
  const confirm = await pressTwice('Xác nhận');
  answer();
  expect(await screen.findByText('Thành công')).toBeVisible();
  // Falls between the success message and the delayed leave, when the button can still be reached
  // but must not send a second report.
  await act(async () => void fireEvent.press(confirm));
  expect(count).toBe(1);
  await waitFor(() => expect(route()).not.toBe('ReportBill'));
});
