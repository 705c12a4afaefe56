/*
 * Works the screen as a courier would, by typing, scanning and pressing, against a sandbox in
 * place of the service. Results are read both from the screen and from the deliveries and photos
 * that the sandbox has recorded. Several tests lose a request or an answer on the way, or end the
 * app and open the screen again, to check that no bill is delivered twice or carried over to the
 * wrong receiver. Bills are sent with the latest added first, so expected lists run against the
 * order of adding.
 */
import { letPass } from '@test/clock';
import { endApp, testKept } from '@test/kept';
import { breakLine, loseAnswer, loseRequest } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, press, pressBack } from '@test/user';
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { postMultiPinkBills, scanPinkBillQR } from '@/api/courier/deliveries';

const user = userEvent.setup();
/**
 * A function, because the field can be found only after a test has opened the screen.
 */
const codeField = () => screen.findByLabelText('Nhập mã DO hoặc phiếu gửi');

/** At once: a busy machine that halts within the code would be taken for a scanner. */
const add = (code: string) => fill('Nhập mã DO hoặc phiếu gửi', code);

/**
 * The first press runs the checks, and the second answers the question that opens only when they
 * find no obstacle. A test that expects an obstacle therefore presses the first button alone.
 */
async function send() {
  await press('Xác nhận');
  await press('Đồng ý');
}

/**
 * Read anew at each call, so that no test holds on to data from the time the module was loaded.
 */
const courier = () => sandbox.data.courier;

test('bills that are refused stay with their reason; the shared photo goes with those that are delivered', async () => {
  openScreen('TransportMultiBill', { params: { nobill: true } });
  for (const code of ['KV1002001', 'DO5002002', 'KV1002003']) {
    await add(code);
    await screen.findByText(code);
  }
  await add('KV1002002'); // the same bill by its other code
  expect(await screen.findByText('Vận đơn đã được quét (KV1002002)')).toBeVisible();
  // The total is that of three bills; had the second code been listed as a bill of its own, it
  // would be higher.
  expect(screen.getByText('1,632,000')).toBeVisible();

  // Name and photo are both missing here, and the name is asked for first. The steps that follow
  // fill in one at a time to bring up the next obstacle.
  await press('Xác nhận');
  expect(await screen.findByText(/Chưa nhập tên người nhận/)).toBeVisible();
  await user.type(screen.getByLabelText('Tên người nhận'), 'Lễ tân');
  await press('Xác nhận');
  expect(await screen.findByText('Vui lòng chụp ảnh vận đơn trước')).toBeVisible();
  await user.press(screen.getAllByRole('button', { name: 'Chọn ảnh' })[0]!);
  await screen.findByRole('button', { name: 'Xem ảnh 1' });

  // Takes KV1002001 out of the sandbox after the screen has looked it up, so the service refuses
  // this one and accepts the other two.
  courier().bills.shift(); // cancelled meanwhile
  await send();
  expect(await screen.findByText('Lỗi: Không tìm thấy vận đơn')).toBeVisible();
  expect(screen.queryByText('KV1002003')).toBeNull();
  expect(courier().deliveries.map(({ bill }) => bill)).toEqual(['KV1002003', 'DO5002002']);
  // The photo may arrive after the delivery has been answered, hence the wait. It names only the
  // two delivered bills, not the refused one.
  await waitFor(() =>
    expect(courier().photos).toMatchObject([
      { bills: ['KV1002003', 'DO5002002'], section: 'bill_img_lien_hong_multi_v3' },
    ]),
  );

  await user.clear(await codeField());
  await add('KV1002004'); // at the next door
  await screen.findByText('KV1002004');
  await press('Xác nhận');
  // As the name is checked before the photo, this message shows that the name still stands while
  // the shared photo has gone with the bills it belonged to.
  expect(await screen.findByText('Vui lòng chụp ảnh vận đơn trước')).toBeVisible();
});

test('what a receiver has paid by QR code is shown, and not collected again', async () => {
  courier().bills[0]!.paid = 350_000;
  openScreen('TransportMultiBill', { params: { nobill: true } });
  for (const code of ['KV1002001', 'KV1002002']) {
    await add(code);
    await screen.findByText(code);
  }
  // The paid bill adds 0 to the sum to be collected, so the total equals the other bill's 32,000.
  expect(screen.getByText('Đã thanh toán: 350,000')).toBeVisible();
  expect(screen.getAllByText('32,000')).toHaveLength(2); // the other bill's, and in all
});

test('a bill with a photo, a second code and amounts of its own survives a cut-off line', async () => {
  openScreen('TransportMultiBill', { params: { nobill: true } });
  await add('KV1002007');
  await screen.findByText('KV1002007');
  await user.type(screen.getByLabelText('Tên người nhận'), 'Lễ tân');
  await user.press(screen.getAllByRole('button', { name: 'Chụp ảnh' })[0]!);
  await press('Chụp');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await press('Xác nhận');
  expect(await screen.findByText(/Còn vận đơn chưa được quét mã QR/)).toBeVisible();

  await press('Quét');
  // The second code of this bill is its own code with DT in front. Until it has been scanned,
  // confirming stops at the message above.
  fireEvent(await screen.findByTestId('camera'), 'barcodeScanned', { data: 'DTKV1002007' });
  expect(await screen.findByText('Quét thành công')).toBeVisible();

  await press('Sửa tiền KV1002007');
  const amount = screen.getByLabelText('Tiền thu hộ');
  // An empty amount is refused and the sheet stays open, so the new amount can be typed straight
  // into the same field. The commas are dropped on the way: 1,500,000 reaches the service as
  // '1500000'.
  await user.clear(amount);
  await press('Cập nhật');
  expect(screen.getByText('Không được để trống')).toBeVisible();
  await user.type(amount, '1,500,000');
  await press('Cập nhật');
  expect(screen.getByText('Tiền thu hộ: 1,500,000')).toBeVisible();

  // The line fails on the way out, so nothing is delivered by the first try. The second one enters
  // nothing anew, which shows that name, photo, second code and amount have all been kept.
  const mendLine = breakLine(() => 'request');
  await send();
  expect(await screen.findByText('Có lỗi xảy ra khi gửi dữ liệu')).toBeVisible();

  mendLine();
  await send();
  expect(await screen.findByText('Đã giao 1/1 vận đơn')).toBeVisible();
  expect(screen.queryByText('KV1002007')).toBeNull();
  // `toMatchObject` also compares the length of an array, so this proves a single delivery after
  // two tries.
  expect(courier().deliveries).toMatchObject([
    { bill: 'KV1002007', codAmt: '1500000', receiverName: 'Lễ tân', androidKey: 'demo' },
  ]);
  await waitFor(() =>
    expect(courier().photos).toMatchObject([{ bills: ['KV1002007'], section: 'bill_img_lien_hong_v3' }]),
  );
});

test('a bill that still stands in the field is looked up and checked before anything is asked', async () => {
  openScreen('TransportMultiBill', { params: { nobill: true } });
  await add('KV1002001');
  await screen.findByText('KV1002001');
  await user.type(screen.getByLabelText('Tên người nhận'), 'Lễ tân');
  await user.press(screen.getAllByRole('button', { name: 'Chụp ảnh' })[0]!);
  await press('Chụp');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  // Puts the code into the field without waiting for it to be listed. The photo taken above
  // belongs to the first bill alone, so the second, once looked up, lacks one and the question
  // must not open.
  fireEvent.changeText(await codeField(), 'KV1002002');
  await press('Xác nhận');
  expect(await screen.findByText('Vui lòng chụp ảnh vận đơn trước')).toBeVisible();
  expect(screen.queryByText('Đồng ý')).toBeNull();
});

test('a scanned code that stands in the field is not listed again', async () => {
  openScreen('TransportMultiBill', { params: { nobill: true } });
  for (const data of ['KV1002001', 'KV1002003']) {
    await press('Quét');
    fireEvent(await screen.findByTestId('camera'), 'barcodeScanned', { data });
    await screen.findByText(data);
  }
  // Saving the sheet unchanged must not disturb the list, nor make the code that was scanned last
  // count as a new one.
  await press('Sửa tiền KV1002001');
  await press('Cập nhật');
  await press('Xác nhận');
  expect(await screen.findByText(/Chưa nhập tên người nhận/)).toBeVisible();

  await press('Xoá KV1002003');
  await press('Đồng ý');
  await user.type(screen.getByLabelText('Tên người nhận'), 'Lễ tân');
  await user.press(screen.getAllByRole('button', { name: 'Chọn ảnh' })[0]!);
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await press('Xác nhận');
  // KV1002003 was the last code scanned and has been removed since. A count of 1 shows that
  // confirming did not bring it back from the field.
  expect(await screen.findByText('Trả 1 vận đơn cho Lễ tân?')).toBeVisible();
});

test('a mistyped code that is refused after the next one was scanned does not hold up the list', async () => {
  let refuse = () => {};
  // The executor runs at once, so `refuse` is the real resolver before any request can be made.
  const isScanned = new Promise<void>((resolve) => (refuse = resolve));
  const { fetch } = sandbox;
  // Holds back only requests that mention KV9999, so the later scan overtakes them. The body is
  // read from a clone, because a request's body can be read only once and the real `fetch` still
  // needs it.
  sandbox.fetch = async (request: Request) => {
    if ((await request.clone().text()).includes('KV9999')) await isScanned;
    return fetch(request);
  };
  openScreen('TransportMultiBill', { params: { nobill: true } });
  await add('KV9999');
  await press('Quét');
  fireEvent(await screen.findByTestId('camera'), 'barcodeScanned', { data: 'KV1002001' });
  await screen.findByText('KV1002001');
  // Lets the held request go on to its refusal, now that the scanned bill is already listed.
  refuse();
  await screen.findByText(/\(KV9999\)/);
  await press('Xác nhận');
  // Being asked for the name means that the refused code no longer stands in the way of the check.
  expect(await screen.findByText(/Chưa nhập tên người nhận/)).toBeVisible();
});

test('a typed bill whose first lookup got lost does not hold up its own delivery', async () => {
  openScreen('TransportMultiBill', { params: { nobill: true } });
  await prepare();
  fireEvent.changeText(await codeField(), 'KV1002003');
  loseRequest(scanPinkBillQR);
  await send();
  // Two bills from `prepare` and the one in the field make 3, so the lost lookup was made up for
  // before sending.
  expect(await screen.findByText('Đã giao 3/3 vận đơn')).toBeVisible();
});

test('a bill that was added after a lost answer is told apart from those that had been delivered by then', async () => {
  openScreen('TransportMultiBill', { params: { nobill: true } });
  await add('KV1002001');
  await screen.findByText('KV1002001');
  await add('KV1002002');
  await screen.findByText('KV1002002');
  await user.type(screen.getByLabelText('Tên người nhận'), 'Lễ tân');
  await user.press(screen.getAllByRole('button', { name: 'Chọn ảnh' })[0]!);
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  // The service records both bills but its answer never arrives, and the line stays down until
  // `mend` is called. The screen cannot know by itself whether they were delivered.
  const mend = loseAnswer(postMultiPinkBills, { staysDown: true });
  await send();
  await screen.findByText(/Còn 2 vận đơn chưa giao được|Có lỗi xảy ra khi gửi dữ liệu/);
  mend();

  // The name now differs from the one sent with the first try, so the final message has to say
  // that this change was not sent for the two earlier bills.
  await user.type(screen.getByLabelText('Tên người nhận'), ' tầng 2');
  await add('KV1002003');
  await screen.findByText('KV1002003');
  await send();
  // Three lines are expected: what this try delivered, what the earlier one had already recorded,
  // and what was not sent. `\s` matches the line breaks between them.
  const told =
    /^Đã giao: KV1002003\sLần gửi lúc .* đã được ghi nhận: KV1002002, .*; KV1002001, .*\s.* chưa được gửi\.$/;
  expect(await screen.findByText(told)).toBeVisible();
  // Three entries for three bills: the two earlier ones were not delivered a second time.
  expect(courier().deliveries.map(({ bill }) => bill)).toEqual(['KV1002002', 'KV1002001', 'KV1002003']);
});

test('what is picked from the pending bills keeps its place, with a tick, and is listed with its receiver', async () => {
  openScreen('TransportMultiBill', { params: { nobill: true } });
  await press('Chọn từ danh sách trả hàng');
  for (const row of ['DO5002001 - Nguyễn Thị Thu Hà', 'DO5002002 - Trần Minh Khang']) {
    await press(row, 'checkbox');
    await screen.findByRole('checkbox', { name: row, checked: true });
  }
  // Pressing a ticked row again takes its bill off the list, so only the second one is left after
  // going back.
  await press(/^DO5002001/, 'checkbox'); // a slip
  pressBack();
  expect(screen.getByText('DO5002002')).toBeVisible();
  expect(screen.getByText('Trần Minh Khang')).toBeVisible();
  expect(screen.queryByText('DO5002001')).toBeNull();
});

/** Brings up two bills for one receiver. */
async function prepare() {
  for (const code of ['KV1002001', 'KV1002002']) {
    await add(code);
    await screen.findByText(code);
  }
  await user.type(screen.getByLabelText('Tên người nhận'), 'Lễ tân');
  await user.press(screen.getAllByRole('button', { name: 'Chọn ảnh' })[0]!);
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
}

// Gives the shared checks this screen's way to open, fill and send. The 2/2 depends on `prepare`
// adding two bills.
testKept({
  'several bills': {
    open: () => openScreen('TransportMultiBill', { params: { nobill: true } }),
    fill: prepare,
    isKept: () => screen.findByText('KV1002001'),
    send,
    success: 'Đã giao 2/2 vận đơn',
  },
});

test('bills whose answer was lost before the app ended are not charged to the next receiver', async () => {
  openScreen('TransportMultiBill', { params: { nobill: true } });
  await prepare();
  const mend = loseAnswer(postMultiPinkBills, { staysDown: true });
  await send();
  await screen.findByText('Có lỗi xảy ra khi gửi dữ liệu');
  // The line is mended before the app ends, so the newly opened screen can ask what became of the
  // bills.
  mend();
  endApp();

  openScreen('TransportMultiBill', { params: { nobill: true } });
  await screen.findByText('Đã giao: KV1002002, KV1002001');
  // List, name and photo must all be gone; anything left over would be sent along with the next
  // receiver's bills.
  expect(screen.queryByText('KV1002001')).toBeNull();
  expect(screen.queryByDisplayValue('Lễ tân')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Xem ảnh 1' })).toBeNull();
});

test('bills that were left at a door are not found among those of the next day', async () => {
  openScreen('TransportMultiBill', { params: { nobill: true } });
  await prepare();
  endApp();
  // 24 * 60 minutes make one full day.
  letPass(24 * 60);
  openScreen('TransportMultiBill', { params: { nobill: true } });
  // Lets pending effects and promises settle first; without this the bills could be missing merely
  // because nothing had been restored yet.
  await act(async () => {});
  expect(screen.queryByText('KV1002001')).toBeNull();
  expect(screen.queryByDisplayValue('Lễ tân')).toBeNull();
});
