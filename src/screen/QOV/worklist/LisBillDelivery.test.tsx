/*
 * Drives the screen of bills to deliver as a courier would, with a sandbox in place of the server.
 * The tests set the answer to a request, type and press, and then look at what is shown, what was
 * asked for and which screen is open. An answer can be changed halfway through a test, which is
 * how a failure after a good start, or a success after a failure, is played.
 */
import dayjs from 'dayjs';
import { Linking } from 'react-native';

import { createBills } from '@sandbox/QOV/bills';
import { setClock, watchVisits } from '@test/clock';
import { breakLine, isOf } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { fetchPinlBillNew } from '@/api/courier/deliveries';
import { fetchListIssueQOV } from '@/api/courier/incidents';
import { navigationGoBack, navigationRef } from '@/navigation/ref';

const user = userEvent.setup();

/**
 * Submit and blur both follow the typing, as when the search key closes a keyboard. The first test
 * still expects a single request for each search.
 */
function search(code: string) {
  const field = screen.getByLabelText('Nhập mã vận đơn');
  fireEvent.changeText(field, code);
  fireEvent(field, 'submitEditing');
  fireEvent(field, 'blur');
}

test('each way to look for bills asks for what it should; whoever comes back sees them all', async () => {
  // Requests are kept as JSON text, so the comparison at the end covers the order of the keys too,
  // and a field that is undefined counts as absent.
  const asked: string[] = [];
  sandbox.answer(fetchPinlBillNew, (record) => {
    asked.push(JSON.stringify(record));
    return { success: true, data: [{ docode: 'DO1', sobill: 'KV1', tennguoinhan: 'Hà', sdt: '09 01.23' }] };
  });
  // No day is picked, so the list asks for bills up to the last millisecond of today.
  const todate = dayjs().endOf('day').valueOf();
  const common = { ClientKey: 'mobileapp', androidKey: 'demo' };
  // What a search sends besides its own fields: it has PageIndex next to page, which a plain visit
  // does not.
  const searched = { ...common, PageIndex: 1, limit: 100, page: 1 };

  openScreen('LisBillDelivery');
  await screen.findByText('DO1');
  // The spaces around KV1 must be gone from both the chip and the request, since the screen trims
  // what was typed.
  search(' KV1 ');
  await screen.findByText('Tìm kiếm với mã: KV1');

  await press('Lọc');
  fireEvent.press(screen.getByRole('checkbox', { name: 'Không' }));
  // More than one button can bear this name while the sheet is open; the last one is the sheet's,
  // which is drawn after the header.
  fireEvent.press(screen.getAllByRole('button', { name: 'Lọc' }).at(-1)!);
  await screen.findByText('Lọc: không có sự cố');

  await press('Chọn Hà');
  await screen.findByText('Danh sách vận đơn trả hàng');
  // Going back gives the list its focus again, and with that useWorklist drops the code and the
  // filter.
  act(navigationGoBack);
  await waitFor(() => expect(asked).toHaveLength(4));
  const visit = JSON.stringify({ ...common, page: 1, limit: 100, todate });
  // Four requests in order: the visit, the code, the code with the filter, and on the way back a
  // request equal to the first.
  expect(asked).toEqual([
    visit,
    JSON.stringify({ ...searched, mabill: 'KV1', todate }),
    JSON.stringify({ ...searched, mabill: 'KV1', todate, suCo: 'N' }),
    visit,
  ]);
});

test('who left the list open overnight sees the bills of the new day at once', async () => {
  const comeBack = watchVisits();
  setClock('2026-03-01T17:00');
  // A set, because only the days matter here and not how often each was asked for.
  const asked = new Set<string>();
  sandbox.answer(fetchPinlBillNew, ({ todate }) => {
    asked.add(dayjs(todate).format('YYYY-MM-DD'));
    return { success: true, data: [] };
  });
  openScreen('LisBillDelivery');
  await waitFor(() => expect([...asked]).toEqual(['2026-03-01']));

  // The clock moves before the visit, so that the return already finds 2 March. No day was picked,
  // so the day of the list follows the clock.
  jest.setSystemTime(new Date('2026-03-02T08:00'));
  comeBack();
  await waitFor(() => expect([...asked]).toEqual(['2026-03-01', '2026-03-02']));
  jest.useRealTimers();
});

test('the bills of a receiver stand together and lead to a delivery or a report', async () => {
  sandbox.data.courier.bills = createBills(250);
  const [first] = sandbox.data.courier.bills;
  // Receivers are compared as objects, so bills count as belonging together only if they share the
  // same one. Delivered bills are left out, as the total on screen does not include them.
  const theirs = sandbox.data.courier.bills.filter((bill) => bill.receiver === first!.receiver && !bill.deliveredAt);
  // Keeps the press on the phone number from leaving the test, and lets the tel: address be
  // checked.
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

  openScreen('LisBillDelivery');
  await screen.findByText(`- Tổng đơn: ${theirs.length}`);
  await press(`Gọi ${first!.receiver.phone}`);
  expect(openURL).toHaveBeenCalledWith(`tel:${first!.receiver.phone}`);

  await press(`Vận đơn ${first!.code}`);
  await press('Báo cáo sự cố');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('ReportBill'));
  // Only the named fields are compared; the rest of the bill may hold anything.
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ databill: { docode: first!.doCode }, type: '02' });
});

test('issues that nobody could ask for are not said to be none', async () => {
  // The request fails here instead of bringing an empty list, and the two must not look alike on
  // screen.
  sandbox.answer(fetchListIssueQOV, () => new Response('Bad gateway', { status: 502 }));
  openScreen('LisBillDelivery');
  await press('Xem 1 sự cố');
  await screen.findByRole('button', { name: 'Thử lại' });
  expect(screen.queryByText('Chưa có sự cố')).toBeNull();

  // From now on the same request succeeds, so the retry has to fill the sheet that is already
  // open.
  sandbox.reply(fetchListIssueQOV, { success: true, data: [{ description: 'Khách hẹn giao lại' }] });
  await press('Thử lại');
  expect(await screen.findByText('Khách hẹn giao lại')).toBeVisible();
});

test('a search without an answer leaves the counts, a refusal leaves none', async () => {
  openScreen('LisBillDelivery');
  await screen.findByText('5/46');
  sandbox.answer(fetchPinlBillNew, () => new Response('Bad gateway', { status: 502 }));
  search('KV2');
  await screen.findByRole('button', { name: 'Thử lại' });
  // The failed search brings no total of its own. While there is something to retry, useWorklist
  // falls back on the total it last kept for the same day.
  expect(screen.getByText('5/46')).toBeVisible();

  sandbox.reply(fetchPinlBillNew, { success: false, ReturnMessage: 'Key đã bị khoá' });
  search('KV1');
  expect(await screen.findByText('Key đã bị khoá')).toBeVisible();
  // After a refusal that fallback does not apply: the total is undefined, and the bar shows a
  // dash.
  expect(screen.getByText('-')).toBeVisible();
  expect(screen.getByText('Không tìm thấy danh sách vận đơn')).toBeVisible();
});

test('the issues of a bill without an order code are asked for by its own', async () => {
  sandbox.reply(fetchPinlBillNew, { success: true, data: [{ docode: '', sobill: 'KV1', suco: 1 }] });
  // The answer repeats the code it was asked with, so the text on screen tells which of the bill's
  // two codes was sent.
  sandbox.answer(fetchListIssueQOV, ({ do_code }) => ({ success: true, data: [{ description: `Của ${do_code}` }] }));
  openScreen('LisBillDelivery');
  await press('Vận đơn KV1');
  await press('Chi tiết');
  expect(await screen.findByText('Của KV1')).toBeVisible();
});

test('a partial delivery that is completed has left the list, also when no new one arrives', async () => {
  const { bills, partialDeliveries } = sandbox.data.courier;
  const { bill } = partialDeliveries[2]!;
  // Removes everything from index 1 on and puts the partly delivered bill there, so the list holds
  // the first bill and this one.
  bills.splice(1, bills.length, bill);
  openScreen('LisBillDelivery');
  await user.press(await screen.findByLabelText(`Vận đơn ${bill.code}`));
  await press('Trả hàng');
  await press('Giao một phần');
  await screen.findByText('Hoàn thành');
  // Breaks only the request for the list, and only after it has loaded once; completing the
  // delivery still works.
  breakLine((request) => isOf(fetchPinlBillNew, request) && 'request');
  await press('Hoàn thành');
  await waitFor(() => expect(currentRoute()?.name).toBe('LisBillDelivery'));
  await screen.findByText('Danh sách chưa được cập nhật.');
  // The list could not be loaded again, so the bill must have been taken out of the rows already
  // there, which is what withoutTaken does in useWorklist.
  expect(screen.queryByLabelText(`Vận đơn ${bill.code}`)).toBeNull();
});
