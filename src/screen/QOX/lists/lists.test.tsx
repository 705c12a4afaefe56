/*
 * Opens the list screens against a sandbox that stands in for the service, presses through them as
 * a courier would, and checks both what is shown and what the sandbox has stored or been asked.
 * Most of the cases concern what is left after an action: which orders stay chosen, whether a
 * success is shown, and whether the full list returns.
 */
import { loseRequest } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press, pressBack } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { fetchBillAssignEmp } from '@/api/courier/bookings';
import { postReportGetQOX } from '@/api/courier/expressIncidents';
import { localize } from '@/utils/localize';
import { formatCurrency } from '@/utils/numbers';

/**
 * Reads the stages from the sandbox's own data, so a test sees what was really stored and not just
 * what the screen says. The places are indexes into its orders.
 */
const stages = (...places: number[]) => places.map((place) => sandbox.data.express.orders[place]!.stage);

test('choosing another customer replaces the choice, and one request books it', async () => {
  openScreen('WaitingBook');
  await press('Chọn Phụ kiện Minh Long');
  await press('Chọn Mỹ phẩm Hương Sen');
  // The 3 counts the second customer's orders alone; had the first choice been kept, the number
  // would be higher.
  await press('Book (3)');
  await screen.findByText('Khách hàng đang có 3 đơn, bạn có muốn book toàn bộ?');
  await press('Đồng ý');
  await screen.findByText('Tổng đơn: 4');
  // The order at place 8 was not chosen and must still be waiting.
  expect(stages(5, 6, 7, 8)).toEqual(['booked', 'booked', 'booked', 'waiting']);
});

test('of several orders one cannot be given back: it stays chosen, and no success is shown', async () => {
  const { orders } = sandbox.data.express;
  const code = orders[1]!.do_code;
  openScreen('BookingBill');
  await press('Chọn Shop Mộc Miên');
  // The usual `fetch` is kept, because the replacement passes on to it every request whose URL
  // lacks the refused code.
  const { fetch } = sandbox;
  sandbox.fetch = (request: Request) =>
    request.url.includes(code) ? Response.json({ success: false, message: 'Đơn đang bị khoá' }) : fetch(request);
  await press('Unbook (2)');
  await press('Đồng ý');

  await screen.findByText('Tổng đơn: 4');
  // The first order went back although the second was refused: each is sent by itself.
  expect(stages(0, 1)).toEqual(['waiting', 'booked']);
  expect(screen.getByRole('button', { name: 'Unbook (1)' })).toBeVisible();
  // The reason may stand in more than one place, so at least one match is asked for.
  expect(screen.getAllByText('Đơn đang bị khoá')).not.toHaveLength(0);
  expect(screen.queryByText('Cập nhật thành công')).toBeNull();
});

test('a quick report on booked orders is followed by a record for each', async () => {
  const { orders, uploads } = sandbox.data.express;
  openScreen('BookingBill');
  await press('Chọn Shop Mộc Miên');
  await press('Báo cáo sự cố (2)');
  await press('Khách hẹn lại ngày khác', 'radio');
  await press('Đồng ý');
  await screen.findByText('Báo cáo thành công');
  // The records may arrive after the success message, hence the wait. They are sorted because
  // their order of arrival is not fixed, which relies on the first order's code sorting before the
  // second's.
  await waitFor(() =>
    expect(uploads.map(({ data }) => data.bill).sort()).toEqual([orders[0]!.do_code, orders[1]!.do_code]),
  );
  expect(uploads[0]!.data).toMatchObject({ report_type: '01', description: 'Khách hẹn lại ngày khác', note: '' });
});

test('bills to deliver are reported by their DO code, and a refused one stays chosen', async () => {
  const [first, second] = sandbox.data.express.bills.map(({ doCode }) => doCode);
  const asked: string[] = [];
  // Accepts the first bill and refuses any other, while noting what was sent for each.
  sandbox.answer(postReportGetQOX, ({ Bill, DoStatus }) => {
    asked.push(`${Bill} ${DoStatus}`);
    return Bill === first ? { errorCode: '200' } : { errorCode: '400', errorMessage: 'Đã báo cáo rồi' };
  });
  openScreen('DeliveryBill');
  await press(`Chọn ${first}`, 'checkbox');
  await press(`Chọn ${second}`, 'checkbox');
  await press('Báo cáo sự cố (2)');
  await press('Không liên lạc được với khách', 'radio');
  await press('Đồng ý');
  // The count falling from 2 to 1 shows that the accepted bill has left the choice.
  await screen.findByRole('button', { name: 'Báo cáo sự cố (1)' });
  expect(asked.sort()).toEqual([`${first} 01`, `${second} 01`]);
  expect(screen.getByRole('checkbox', { name: `Chọn ${second}` })).toBeChecked();
});

// Guards the clearing of the search in `goOn`: the list starts with 1 bill and must show all 14
// after the way back, not the one code it was opened with.
test('a list that was opened for one bill has all of them once its courier has gone on with that', async () => {
  const { doCode } = sandbox.data.express.bills[2]!;
  openScreen('DeliveryBill', { barcodes: doCode });
  await screen.findByText(`Tổng đơn: 1 · Mã: ${doCode}`);
  await press(`Vận đơn ${doCode}`);
  await press('Trả hàng');
  await screen.findByDisplayValue('Trần Gia Bảo');
  await pressBack();
  await screen.findByText('Tổng đơn: 14');
});

// Takes the same way through the list, then on to a partial delivery, where the amount from the
// sandbox must appear.
test('a partial delivery to which its sender has agreed opens with the agreed amount', async () => {
  const { bill, cod } = sandbox.data.express.partialDeliveries[1]!;
  openScreen('DeliveryBill', { barcodes: bill.doCode });
  await press(`Vận đơn ${bill.doCode}`);
  await press('Trả hàng');
  await press('Giao một phần');
  await screen.findByText(`${localize('sotiencodduyet')}:`);
  expect(screen.getByText(formatCurrency(cod))).toBeVisible();
  await pressBack();
  await screen.findByText('Tổng đơn: 14');
});

test('orders that did not load are not counted as none', async () => {
  loseRequest(fetchBillAssignEmp);
  openScreen('BillNotReceiverQOX');
  await screen.findByText('Thử lại');
  // A dash stands for an unknown number; a 0 would claim that there are no orders.
  expect(screen.getByText('Danh sách vận đơn chưa nhận (-)')).toBeVisible();
  await press('Thử lại');
  // The pattern wants a number from 1 up, so neither the dash nor a 0 passes.
  await screen.findByText(/^Danh sách vận đơn chưa nhận \([1-9]\d*\)$/);
});
