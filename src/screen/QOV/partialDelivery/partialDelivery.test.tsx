/*
 * Exercises a partial delivery request from the form to its completion, against a sandbox whose
 * answers and connection can be changed. The first tests cover sending, the amount to collect and
 * completing from the list. The later ones cover lost answers, lost requests, late answers and
 * refusals. Those tests break the line, act, and call mend before trying again, so the order of
 * these steps matters.
 */
import { breakLine, isOf, loseAnswer, loseRequest, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, pressTwice } from '@test/user';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { fetchDetailsPink } from '@/api/courier/deliveries';
import { confirmApartBillQOV, sendRequestBillQOV } from '@/api/courier/partialDeliveries';
import { navigationRef } from '@/navigation/ref';
import { commonFailure } from '@/utils/messages';

const user = userEvent.setup();
/**
 * Read anew at each call, so waitFor sees the route change.
 */
const openRoute = () => navigationRef.getCurrentRoute()?.name;

test('a request goes to the sender once, and the courier goes on to the list', async () => {
  const sent: object[] = [];
  sandbox.answer(sendRequestBillQOV, (request) => {
    sent.push(request);
    // The first send is refused and the later ones succeed, so one form goes through both outcomes
    // without being filled in again.
    return sent.length > 1 ? { success: true } : { success: false, message: 'Người gửi chưa trả lời yêu cầu trước' };
  });
  openScreen('GH1PRequest', { databill: { docode: 'DO5002001' } });
  expect(await screen.findByText('350,000')).toBeVisible();

  const amount = screen.getByLabelText('Nhập giá COD mới');
  // The dots are taken as separators: the field shows 1,500,000 and the request carries '1500000'.
  await user.paste(amount, '1.500.000');
  expect(amount).toHaveDisplayValue('1,500,000');
  await press('Gửi yêu cầu');
  expect(await screen.findByText('Không được để trống')).toBeVisible();
  // The missing description held the request back before it reached the service.
  expect(sent).toEqual([]);

  await user.type(screen.getByLabelText('Nhập nội dung GH1P'), 'Khách lấy 1 áo');
  await press('Gửi yêu cầu');
  expect(await screen.findByText('Người gửi chưa trả lời yêu cầu trước')).toBeVisible();

  // Two quick presses may send only one request. With the refused one before it, that makes the
  // two equal entries expected below.
  await pressTwice('Gửi yêu cầu');
  await waitFor(() => expect(openRoute()).toBe('GH1PIndex'));
  const request = {
    do_code: 'DO5002001',
    employee_request: 'NV0123',
    cod_request: '1500000',
    description: 'Khách lấy 1 áo',
  };
  expect(sent).toEqual([request, request]);
  // Going back from the list must not reopen a form that has already been sent.
  await press('Quay lại');
  expect(openRoute()).not.toBe('GH1PRequest');
});

/**
 * One fee is text and the other a number, so a correct total shows that both are converted before
 * they are added.
 */
const fees = { ZephraAmt: '50000', CODFee: 15_000 };

// The new COD is 100,000 in each case. Adding 50,000 and 15,000 gives 165,000đ, and without the
// COD fee it is 150,000đ. The refused bill carries fees too, yet they must not be counted, so a
// dash is expected.
test.each([
  ['the receiver pays the COD fee', { ReturnCode: 0, SenderPayCod: 'N', ...fees }, '165,000đ'],
  ['the sender pays the COD fee', { ReturnCode: 0, SenderPayCod: 'Y', ...fees }, '150,000đ'],
  ['nobody pays fees', { ReturnCode: 0 }, '100,000đ'],
  ['the bill is not found', { ReturnCode: '1', ...fees }, '-'],
])('what to collect when %s', async (_, bill, total) => {
  sandbox.reply(fetchDetailsPink, bill);
  openScreen('GH1PRequest', {
    data: { request_key: 'K1', do_code: 'DO1', status: 'A', cod_request: '100000', description: 'Một nửa' },
  });
  expect(await screen.findByText(`Tổng tiền phải thu là ${total}`)).toBeVisible();
  // The request is approved but has no is_sync_erp, so it cannot be completed here, and its status
  // rules out sending.
  expect(screen.queryByRole('button', { name: 'Hoàn thành' })).toBeNull();
  expect(screen.queryByRole('button', { name: 'Gửi yêu cầu' })).toBeNull();
});

test('an approved request is completed from the list', async () => {
  openScreen('GH1PIndex');
  await user.press(await screen.findByRole('tab', { name: 'Đã duyệt' }));
  const [approved] = await screen.findAllByText(/^DO/);
  const { bills } = sandbox.data.courier;
  // The children of the pressed text are the code itself, which leads to the matching bill in the
  // sandbox. The same object is checked for deliveredAt further down, so the completion has to
  // change it in place.
  const bill = bills.find(({ doCode }) => doCode === approved!.props.children)!;
  await user.press(approved!);
  await user.press(await screen.findByRole('button', { name: 'Hoàn thành' }));
  expect(await screen.findByText('Cập nhật thành công')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Hoàn thành' })).toBeNull();
  expect(bill.deliveredAt).toBeDefined();
  // The success message appears first and the list opens afterwards, hence the wait.
  await waitFor(() => expect(openRoute()).toBe('GH1PIndex'));
});

test('a completion whose answer was lost is a success at the next press, and not called a repetition', async () => {
  openScreen('GH1PIndex');
  await press('Đã duyệt', 'tab');
  await user.press((await screen.findAllByText(/^DO/))[0]!);
  // The completion gets through and only its answer is lost, so the request is already completed
  // when the courier presses again. The line stays down until mend is called.
  const mend = loseAnswer(confirmApartBillQOV, { staysDown: true });
  await press('Hoàn thành');
  await screen.findByText(commonFailure);
  mend();
  // The service has seen this completion before, but the courier must be told of a success and not
  // of a repetition.
  await press('Hoàn thành');
  await screen.findByText('Cập nhật thành công');
});

test('a completion that never arrived is no success once the sender has taken back the consent', async () => {
  openScreen('GH1PIndex');
  await press('Đã duyệt', 'tab');
  await user.press((await screen.findAllByText(/^DO/))[0]!);
  // Here the request itself is lost, so nothing has been completed when the line is back.
  const mend = loseRequest(confirmApartBillQOV, { staysDown: true });
  await press('Hoàn thành');
  await screen.findByText(commonFailure);
  mend();
  // The stored requests and the next answer both say that the consent is gone, so the screen
  // learns of it from whichever it asks.
  for (const request of sandbox.data.courier.partialDeliveries) request.isRefused = true;
  sandbox.answer(confirmApartBillQOV, () => ({ success: false, message: 'Người gửi đã huỷ yêu cầu' }));
  await press('Hoàn thành');
  await screen.findByText('Người gửi đã huỷ yêu cầu');
  expect(screen.queryByText('Cập nhật thành công')).toBeNull();
});

test('only the bill of the newest code shows its amount', async () => {
  // Holds, for each bill code, the function that releases its answer, so the test chooses when an
  // answer arrives.
  const answers: Record<string, () => void> = {};
  sandbox.answer(fetchDetailsPink, async ({ Bill }) => {
    await new Promise<void>((resolve) => (answers[Bill] = resolve));
    return { ReturnCode: '0', CODAmt: Bill === 'DO1' ? 111_000 : 222_000 };
  });
  openScreen('GH1PRequest', { params: { nobill: true } });
  const code = await screen.findByLabelText('Nhập mã DO hoặc phiếu gửi');
  await user.paste(code, 'DO1');
  expect(screen.queryByText('Thử lại')).toBeNull(); // nothing has been asked yet
  await waitFor(() => expect(answers).toHaveProperty('DO1'));
  await user.paste(code, 'DO2'); // it waits for the first answer
  // By now the field holds DO2, so the answer for DO1 is out of date and its 111,000 must not be
  // shown.
  await act(async () => answers.DO1!());
  await waitFor(() => expect(answers).toHaveProperty('DO2'));
  expect(screen.queryByText('111,000')).toBeNull();
  answers.DO2!();
  expect(await screen.findByText('222,000')).toBeVisible();
  // The form was opened without a bill or a request, so even a bill that is found offers nothing
  // to send.
  expect(screen.queryByRole('button', { name: 'Gửi yêu cầu' })).toBeNull();
});

test('a refused bill shows the reason that is meant for this screen', async () => {
  // Both messages are given, and ErrorMessage is the one expected on the screen.
  sandbox.reply(fetchDetailsPink, { ReturnCode: '1', ReturnMessage: 'Lỗi', ErrorMessage: 'Đơn đã khoá' });
  openScreen('GH1PRequest', { databill: { docode: 'DO1' } });
  expect(await screen.findByText('Đơn đã khoá')).toBeVisible();
});

test.each([
  ['found', undefined],
  ['refused', 'Đơn đã khoá'],
])('a bill that did not come can be asked for again, until it is %s', async (_, ErrorMessage) => {
  // Only the bill lookup is cut off; for other requests the callback returns false.
  const mend = breakLine((request) => isOf(fetchDetailsPink, request) && 'request', silence);
  // The code belongs to a real sandbox bill, because the 'found' case relies on the ordinary
  // answer once the line is mended.
  openScreen('GH1PRequest', { databill: { docode: sandbox.data.courier.bills[0]!.doCode } });
  await screen.findByText('Thử lại');
  mend();
  if (ErrorMessage) sandbox.reply(fetchDetailsPink, { ReturnCode: '1', ErrorMessage });
  await press('Thử lại');
  if (ErrorMessage) await screen.findByText(ErrorMessage);
  // A refusal is an answer as well, so the offer to try again goes away in both cases.
  await waitFor(() => expect(screen.queryByText('Thử lại')).toBeNull());
});
