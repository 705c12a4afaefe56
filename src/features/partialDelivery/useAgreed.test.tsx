/*
 * Plays through what a courier meets when a sender has agreed to a partial delivery, from opening
 * the bill to the stored result. The helpers at the top reach a bill by typing its code or picking
 * it from a list, and fill in the delivery form. The tests then set the sandbox's requests or hold
 * back its replies, answer the question, and check the sandbox's own records. Requests are picked
 * by their place in the sandbox list, so reordering that data changes what is tested.
 */
import type { Bill } from '@sandbox/QOV/bills';
import { workItem } from '@sandbox/QOV/worklist';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, type } from '@test/user';
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { fetchPinlBillNew } from '@/api/courier/deliveries';
import { getListApartBillQOV } from '@/api/courier/partialDeliveries';
import { formatCurrency } from '@/utils/numbers';

const user = userEvent.setup();

async function enter(route: 'PinkBillIndex' | 'TransportMultiBill', code: string) {
  openScreen(route, { params: { nobill: true } });
  await fill('Nhập mã DO hoặc phiếu gửi', code);
}

async function pick(button: string, bill: Bill) {
  openScreen('DetailsBillDelivery', { data: [workItem(bill)], title: '' });
  await user.press(await screen.findByText(bill.doCode));
  await press(button);
}

/**
 * Fills in the least that the delivery form needs and submits it. It waits for the photo to show
 * before pressing the button.
 */
async function confirm() {
  await type('Tên người nhận', 'Chị Lan');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await press('Xác nhận');
}

/**
 * Each way takes a bill and ends on a screen where the question is due. The older list is imitated
 * with a copy of the bill, so the sandbox's own bill keeps its mark.
 */
const ways = {
  'picked from the worklist': (bill: Bill) => pick('Trả hàng', bill),
  'picked from a list that is older than the request': (bill: Bill) =>
    pick('Trả hàng', { ...bill, isPartialDelivery: false }),
  'picked to be delivered in part': (bill: Bill) => pick('Zudo hàng một phần', bill),
  typed: ({ code }: Bill) => enter('PinkBillIndex', code),
  scanned: async ({ doCode }: Bill) => openScreen('PinkBillIndex', { databill: { docode: doCode } }),
  'delivered among several': ({ code }: Bill) => enter('TransportMultiBill', code),
};

test.each(Object.entries(ways))('the agreed part of a bill that is %s asks for the agreed amount', async (_, open) => {
  // `bill` is the sandbox's own object, so the last check sees what completing the request wrote
  // to it: the agreed `cod` and a time of delivery.
  const { bill, cod } = sandbox.data.courier.partialDeliveries[2]!;
  await open(bill);
  await screen.findByText(`Người gửi đã đồng ý. Tiền thu hộ mới là ${formatCurrency(cod)}.`);
  await press('Giao một phần');
  await press('Hoàn thành');
  await screen.findByText('Cập nhật thành công');
  expect(bill).toMatchObject({ cod, deliveredAt: expect.any(Number) });
});

test('who has a bill open hears that its sender has agreed, and may deliver everything', async () => {
  const { deliveries, partialDeliveries } = sandbox.data.courier;
  const request = partialDeliveries[0]!;
  await pick('Trả hàng', request.bill);
  await screen.findByText('Cần thu:');
  // The sender agrees only now, after the bill was opened without a question. Submitting has to
  // look again to find it out.
  request.answeredAt = 0;
  await confirm();
  await press('Giao toàn bộ');
  // The first submit gave way to the question, and answering it delivers nothing by itself. The
  // second submit makes the delivery, with the bill's own amount instead of the agreed one.
  expect(deliveries).toEqual([]);
  await press('Xác nhận');
  await waitFor(() => expect(deliveries).toMatchObject([{ codAmt: String(request.bill.cod) }]));
});

test('a bill of which the worklist tells nothing waits for nothing', async () => {
  const { deliveries, partialDeliveries } = sandbox.data.courier;
  // This call never settles. If submitting waited for it, the delivery below would not arrive and
  // `waitFor` would run out.
  sandbox.answer(fetchPinlBillNew, () => new Promise(() => {}));
  await enter('PinkBillIndex', partialDeliveries[3]!.bill.code);
  await screen.findByText('Cần thu:');
  await confirm();
  await waitFor(() => expect(deliveries).toHaveLength(1));
});

test('whoever fills in the form is not held up while the answer of the sender is looked for', async () => {
  // Does nothing until the request list is asked for; the mocked call then swaps in the function
  // that resolves it with an empty list.
  let answer = () => {};
  const none = { success: true, data: [] };
  sandbox.answer(getListApartBillQOV, () => new Promise((resolve) => (answer = () => resolve(none))));
  await pick('Trả hàng', sandbox.data.courier.partialDeliveries[2]!.bill);
  await screen.findByText('Cần thu:');
  // The list is still unanswered at this point, so a spinner here would mean that the silent
  // search blocks the form.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await act(async () => answer()); // its time would run out in another test
});

test('a tap that was meant for the form beneath does not answer the question', async () => {
  // Freezes the clock, so no time passes between the question opening and the first tap. That tap
  // is ignored; after 1000 ms more the same tap counts.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  await pick('Trả hàng', sandbox.data.courier.partialDeliveries[2]!.bill);
  const whole = await screen.findByRole('button', { name: 'Giao toàn bộ' });
  // Fired by hand so that the press carries a position on the page.
  const tap = () => act(async () => void fireEvent.press(whole, { nativeEvent: { pageX: 290, pageY: 460 } }));
  await tap();
  expect(whole).toBeOnTheScreen();
  clock.mockReturnValue(Date.now() + 1000);
  await tap();
  expect(whole).not.toBeOnTheScreen();
  // Without this, later tests would run with a clock that stands still.
  clock.mockRestore();
});

test('another amount can be asked for once the sender has agreed to one', async () => {
  const { partialDeliveries } = sandbox.data.courier;
  const { bill } = partialDeliveries[2]!;
  await pick('Zudo hàng một phần', bill);
  await press('Số tiền khác');
  await type('Nhập giá COD mới', '50000');
  await type('Nhập nội dung GH1P', 'Khách lấy 1 áo');
  await press('Gửi yêu cầu');
  await screen.findByText('Gửi yêu cầu thành công');
  // The new request is expected at the front of the list, for the same bill, with the typed
  // '50000' stored as a number.
  expect(partialDeliveries[0]).toMatchObject({ bill, cod: 50_000 });
});
