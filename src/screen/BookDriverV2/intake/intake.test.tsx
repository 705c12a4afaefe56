/*
 * Tests taking goods onto a trip, from the pure rules for codes to whole screens run against a
 * sandbox server. The first tests call the functions of `exportCodes` directly; the others type
 * and scan, then look at what the server received or stored. Many of them break the connection or
 * end the app at a chosen moment, to show that goods are neither lost nor counted twice. A lost
 * request never reached the server, while a lost answer means that the server has already stored
 * the goods; the two call for opposite outcomes.
 */
import { scanDOBILL } from '@/api/courier/bills';
import { addExport, addExportNC, addExportV2, getExport } from '@/api/transport/tripCodes';
import { endApp } from '@test/kept';
import { breakLine, isOf, loseAnswer, loseRequest, silence } from '@test/line';
import { currentRoute, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, scan, type } from '@test/user';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { updateTransportTripInner } from '@/api/transport/tripStops';
import { intakeParams } from '../running/figures';
import { bodyOf, codeKinds, objectionTo, readRecord, takenCode, type StopParams } from './exportCodes';

/**
 * Gives the sandbox's own record, so a test can change the trip behind the app's back and later
 * read what was stored.
 */
const tripOf = (id: number) => sandbox.data.transport.trips.find((trip) => trip.id === id)!;
const at = (id: number, warehouse_code: string) => ({ id, seq_no: id, warehouses: { warehouse_code } });
/**
 * Warehouse B comes twice, at stops 2 and 4, to show which of them gets the goods.
 */
const later = [at(2, 'B'), at(3, 'C'), at(4, 'B')];
const stop: StopParams = { id: 1, from_wh_code: 'A', list_to_wh: later, details: { id: 9, romooc_id: 7 } };
/**
 * Relies on the order of the keys in `codeKinds`.
 */
const [inner, regular, trunk] = Object.values(codeKinds).map(({ usual }) => usual);
const code = (operation_type_code: string, from_wh_code: string, to_wh_code: string, more = {}) => ({
  export_code: 1,
  operation_type_code,
  from_wh_code,
  to_wh_code,
  ...more,
});

// The stop is at A, with B and C still to come and trailer 7. The same WIW code from A to B fails
// for `regular`, where it would have to arrive at A, but passes for `trunk`, which treats it as an
// export to B. Trailer 8 is refused by `regular` and ignored by `inner`.
test.each([
  [regular, code('WEW', 'A', 'B'), true],
  [regular, code('WEW', 'A', 'Z'), false],
  [regular, code('WEW', 'C', 'B'), false],
  [regular, code('WEG', 'A', ''), true],
  [regular, code('WIW', 'Z', 'A'), true],
  [regular, code('WIW', 'A', 'B'), false],
  [regular, code('WEB', 'Y', 'Z'), true],
  [regular, code('WEW', 'A', 'B', { romooc_id: '7' }), true],
  [regular, code('WEW', 'A', 'B', { romooc_id: 8 }), false],
  [inner, code('WEW', 'A', 'B', { romooc_id: 8 }), true],
  [trunk, code('WEG', 'A', ''), false],
  [trunk, code('WIW', 'A', 'B'), true],
])('whether a stop takes a code, case %#', (kind, one, isTaken) =>
  expect(!objectionTo(one, stop, kind!, false)).toBe(isTaken),
);

// Most of these are valid JSON, so parsing alone does not tell a warehouse's record from a
// parcel's barcode.
test.each(['123456', 'null', 'abc', '[]', '{"export_code":{}}'])('%s is no code of a warehouse', (text) =>
  expect(readRecord(text)).toBeUndefined(),
);

test('what is loaded adds up to the gram, and reaches the first stop at its warehouse', () => {
  // One weight is a number and one a text, as both must add up. The WIW code has to end up under
  // `import` and stay out of the totals.
  const codes = [
    code('WEW', 'A', 'B', { total_weight: 102.9, total_bill: 12 }),
    code('WEW', 'A', 'B', { total_weight: '200.8', total_bill: 1 }),
    code('WIW', 'Z', 'A', { total_weight: 50 }),
  ].map((one) => takenCode(one, stop, inner!));
  // 102.9 + 200.8 = 303.7 kg and 12 + 1 = 13 packages, all delivered at stop 2 and none at stop 4.
  expect(bodyOf(codes, stop, inner!)).toMatchObject({
    export_total_weight: 303.7,
    export: [{ total_weight: '102.90', total_bill: '12.00' }, { total_weight: '200.80' }],
    import: [{ export_type: 3 }],
    WhDeliver: [{ id: 2, import_total_weight: 303.7, import_total_bill: 13 }],
    isInner: true,
  });
});

const field = 'Nhập mã xuất/nhập kho';
/**
 * Opens the intake at the first stop of a trip. The trip's id goes in as text here, unlike in the
 * records.
 */
const openStop = (id: number) =>
  openScreen('AddCodeXNKTN', { ...intakeParams(tripOf(id), tripOf(id).details[0]!), idTrip: String(id), seq_no: 1 });

test('a code that is still being typed is saved too, and a refusal keeps the list', async () => {
  openStop(1);
  await press('Quét');
  await scan(JSON.stringify(code('WEG', 'KTB', '', { export_code: '77', total_weight: 40_000 })));
  await screen.findByLabelText('Xoá 77');
  // Typed without being submitted, so saving has to look this code up before it sends the list.
  await type(field, '801011');
  const sent: unknown[] = [];
  // The comma expression records the body first and then answers with the refusal.
  sandbox.answer(addExport, (body) => (sent.push(body), { success: false, message: 'Kho đang khoá' }));
  await press('Hoàn tất');
  // Too much weight is only a warning; the driver can still agree to it.
  await screen.findByText(/Vượt quá tải trọng/);
  await press('Đồng ý');
  await screen.findByText('Kho đang khoá');
  // 40,000 kg scanned and 102.9 kg typed. The scanned code goes to a customer, so only the typed
  // one brings a delivery to a later stop.
  expect(sent).toMatchObject([{ export_total_weight: 40_102.9, WhDeliver: [{ id: 103 }] }]);
  expect(screen.getByLabelText('Xoá 801011')).toBeTruthy();
});

// Rows that have not changed should not be rendered again when the list grows.
test('a further code does not draw the others anew', async () => {
  openStop(1);
  await fill(field, '801011');
  // The props object itself is kept, because a new render would create another one even with equal
  // contents.
  const drawn = (await screen.findByLabelText('Xoá 801011')).props;
  await press('Quét');
  await scan(JSON.stringify(code('WEG', 'KTB', '', { export_code: '77' })));
  await screen.findByLabelText('Xoá 77');
  // `toBe` compares identity; `toEqual` would pass for a row that was drawn again.
  expect(screen.getByLabelText('Xoá 801011').props).toBe(drawn);
});

test.each([
  ['the app ended', () => {}],
  ['their driver went back', () => press('Quay lại')],
])('codes that were not sent when %s are named on the card of their stop, and before it is left', async (_, leave) => {
  tripOf(1).status = 'A';
  // The driver has entered the stop but not left it, so leaving is what the card offers.
  tripOf(1).details[0]!.checkin_time = new Date().toISOString();
  openStop(1);
  // Two codes are listed and neither is sent, so both would be named if nothing else happened.
  for (const one of ['801011', '801012']) {
    await fill(field, one);
    await screen.findByLabelText(`Xoá ${one}`);
  }
  await leave();
  endApp();
  // The number is stored as a number here but was typed as text; the two must still count as the
  // same code, which leaves only 801011 unsent.
  tripOf(1).details[0]!.exports = [{ export_code: 801012 }]; // the second driver has sent it

  openScreen('DetailTrip', { id: 1 });
  const unsent = 'Mã đã quét, chưa gửi: 801011';
  await screen.findByText(unsent);
  fireEvent.press(screen.getByRole('button', { name: 'Rời trạm', disabled: false }));
  await type('Số ODO', '52000');
  await type('Số SEAL', '77');
  await press('Hoàn tất');
  await screen.findByText('Bạn có chắc muốn rời trạm');
  // The text is on the card as well, so finding it would prove nothing; it has to be visible in
  // the question itself.
  expect(screen.getByText(unsent)).toBeVisible(); // the page beneath is hidden
  await press('Quay lại');
  // Turning back at the question must not record a departure.
  expect(tripOf(1).details[0]!.checkout_time).toBeFalsy();
});

// Checking whether a code is already on the trip is a help, not a condition: when the check itself
// fails, the code is let in.
test('a code on the trip is not taken again, unless nobody can tell', async () => {
  openStop(5);
  await fill(field, '805010');
  await screen.findByText(/đã được quét vào chuyến xe của bạn/);
  // From here on the server cannot say where the code is, so the number refused a moment ago is
  // accepted.
  sandbox.answer(getExport, () => new Response('', { status: 500 }));
  await fill(field, '805010');
  await screen.findByLabelText('Xoá 805010');
});

test("a customer's bills are sent once, and all of them reach the chosen stop", async () => {
  const [first, second] = sandbox.data.courier.bills;
  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  // Each round sends one more bill and turns back at the choice of a stop. The second round must
  // send the second bill only, as the first is already stored.
  for (const bill of [first!, second!]) {
    await fill('Nhập mã vận đơn', bill.code);
    await screen.findByLabelText(`Xoá ${bill.doCode}`);
    await press('Hoàn tất');
    await press('Đồng ý');
    await screen.findByText('Chọn điểm tập kết');
    await press('Quay lại');
  }
  // Nothing is left to send, so this leads to the choice of a stop without asking for agreement.
  await press('Hoàn tất');

  await press('Thêm điểm khác');
  await pick('Kho', 'Kho Quận 7');
  await press('Lưu');
  // Waits until the new stop is among the choices, as confirming earlier could pick another one.
  await waitFor(() => expect(screen.getAllByRole('radio')).toHaveLength(4));
  await press('Hoàn tất');
  await press('Đồng ý');
  await waitFor(() => expect(currentRoute()?.name).toBe('DetailTripInner'));
  // Each bill is on a customer's stop of its own, the latest first. A bill sent twice would show
  // up as an additional entry.
  expect(tripOf(6).details.filter((one) => one.warehouse_id === 0)).toMatchObject([
    { exports: [{ export_code: second!.doCode }] },
    { exports: [{ export_code: first!.doCode }] },
  ]);
  // The added stop is the last of the trip and must hold the packages of both rounds, not just
  // those of the second.
  expect(tripOf(6).details.at(-1)!.import_total_bill).toBe(first!.goods.packages + second!.goods.packages);
});

const failure = 'Có lỗi xảy ra. Vui lòng thử lại.';
/**
 * Sends a list and confirms it, or does the same for the chosen stop.
 */
const agree = () => press('Hoàn tất').then(() => press('Đồng ý'));
const codesAt = (one: { exports?: { export_code: unknown }[] }) => one.exports?.map((known) => known.export_code);

/**
 * Enters a bill and waits until it is listed. It returns the sandbox's record, from which the
 * tests work out the packages they expect.
 */
async function takeBill(index: number) {
  const bill = sandbox.data.courier.bills[index]!;
  await fill('Nhập mã vận đơn', bill.code);
  await screen.findByLabelText(`Xoá ${bill.doCode}`);
  return bill;
}

test('bills that arrived unnoticed are not sent again and still count, though the list has changed', async () => {
  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  const first = await takeBill(0);
  // The server stores the first bill, but the app sees only a failure, and the line stays down
  // until `reconnect`.
  const reconnect = loseAnswer(addExportV2, { staysDown: true });
  await agree();
  await screen.findByText(failure);
  reconnect();
  // Removing the bill from the list does not undo that it is stored, so its packages still have to
  // be put down somewhere.
  await press(`Xoá ${first.doCode}`);
  const second = await takeBill(1);
  await agree();
  // The driver is told that the first bill was recorded, and has to agree once more before going
  // on.
  await screen.findByText(new RegExp(`đã được ghi nhận: ${first.doCode}`));
  await agree();
  await screen.findByText('Chọn điểm tập kết');
  // The list shows only the second bill, yet the total passed to the choice of a stop covers both.
  expect(currentRoute()?.params).toMatchObject({ export_total_bill: first.goods.packages + second.goods.packages });
  expect(
    tripOf(6)
      .details.filter((one) => one.warehouse_id === 0)
      .map(codesAt),
  ).toEqual([[second.doCode], [first.doCode]]);
});

test('a bill that a colleague has taken along does not stand for the whole list', async () => {
  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  const first = await takeBill(0);
  await takeBill(1);
  // This time nothing arrived, so neither bill is stored.
  const reconnect = loseRequest(addExportV2, { staysDown: true });
  await agree();
  await screen.findByText(failure);
  reconnect();
  // Finding one of the two bills on the trip must not be taken as proof that the whole list
  // arrived; the second would then be lost without a word.
  tripOf(6).details[0]!.exports = [{ export_code: first.doCode }];
  await agree();
  await screen.findByText(`Mã ${first.doCode} đã được gắn vào chuyến xe`);
});

// Each row gives the shares of the last two stops. The goods are first put down at Kho Tân Bình,
// the last stop, and the answer is lost. Choosing it again must leave them counted once, and
// choosing Kho Quận 7 must move them there.
test.each([
  ['Kho Tân Bình', [0, 1]],
  ['Kho Quận 7', [1, 0]],
])('a pickup counts once when %s is chosen after a lost answer and a way back', async (name, shares) => {
  const [before, last] = tripOf(6).details.slice(-2);
  // Goods that were there before: they must survive a move, and are subtracted again at the end.
  Object.assign(last!, { import_total_bill: 12 });
  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  const { goods } = await takeBill(0);
  await agree();
  await screen.findByRole('radio', { name: 'Kho Tân Bình' });
  loseAnswer(updateTransportTripInner);
  await agree();
  await screen.findByText(failure);
  await press('Quay lại');
  await press('Hoàn tất');
  await press(name, 'radio');
  // The page is still finding out what became of the lost try; agreeing sooner would not test the
  // choice that was made.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await agree();
  await waitFor(() => expect(currentRoute()?.name).toBe('DetailTripInner'));
  expect([before!.import_total_bill ?? 0, Number(last!.import_total_bill) - 12]).toEqual(
    shares.map((share) => share * goods.packages),
  );
});

// Like the test before, but another bill is picked up between the two tries, so the amount to put
// down is no longer the one the server has seen.
test.each(['Kho Tân Bình', 'Kho Quận 7'])(
  'more that is taken after a lost answer goes to %s with the rest, which counts once',
  async (name) => {
    const stop = tripOf(6).details.find((one) => one.warehouse_name === name)!;
    const others = tripOf(6).details.filter((one) => one !== stop);
    const before = Number(stop.import_total_bill ?? 0);
    // Kept as numbers before anything is sent, since the records themselves change during the
    // test.
    const elsewhere = others.map((one) => one.import_total_bill);
    openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
    const first = await takeBill(0);
    await agree();
    await screen.findByRole('radio', { name: 'Kho Tân Bình' });
    loseAnswer(updateTransportTripInner);
    await agree();
    await screen.findByText(failure);
    await press('Quay lại');
    const second = await takeBill(1);
    await agree();
    await press(name, 'radio');
    await agree();
    await waitFor(() => expect(currentRoute()?.name).toBe('DetailTripInner'));
    // Both pickups in full on top of what was there, with the first counted once although it was
    // sent in two tries.
    expect(stop.import_total_bill).toBe(before + first.goods.packages + second.goods.packages);
    // A stop may have no amount or a zero, which mean the same here.
    expect(others.map((one) => one.import_total_bill || 0)).toEqual(elsewhere.map((bills) => bills || 0));
  },
);

test('goods that others bring to a stop after a lost try stay there', async () => {
  const last = tripOf(6).details.at(-1)!;
  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  const { goods } = await takeBill(0);
  await agree();
  await screen.findByRole('radio', { name: last.warehouse_name });
  // The try never arrived, so whatever appears at the stop afterwards belongs to someone else and
  // must not be mistaken for this pickup.
  loseRequest(updateTransportTripInner);
  await agree();
  await screen.findByText(failure);
  Object.assign(last, { import_total_weight: 300, import_total_bill: 12 });
  // The amounts have changed since the page showed them, so agreeing first brings up the new
  // figures and writes nothing; the 12 packages stay as they are.
  await agree();
  await screen.findByText(/Kho Tân Bình - Xuống hàng \(Kg\): 0 → 300/);
  expect(last.import_total_bill).toBe(12);
  // Agreed to with the new figures in sight, the pickup is now added to the 12.
  await agree();
  await waitFor(() => expect(currentRoute()?.name).toBe('DetailTripInner'));
  expect(last.import_total_bill).toBe(12 + goods.packages);
});

test.each([
  ['its stop was known', updateTransportTripInner],
  ['it was known to be stored', addExportV2],
])('a pickup whose app was closed before %s is put down later, and counts once', async (_, lost) => {
  const last = tripOf(6).details.at(-1)!;
  const before = Number(last.import_total_bill ?? 0);
  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  const { goods } = await takeBill(0);
  const reconnect = loseAnswer(lost, { staysDown: true });
  await agree();
  // When the answer to storing the bills is lost, the failure comes before any stop can be chosen.
  // In the other case a stop is chosen and confirmed first, and that answer is the lost one.
  if (lost !== addExportV2) {
    await screen.findByRole('radio', { name: last.warehouse_name });
    await agree();
  }
  await screen.findByText(failure);
  // Closes the screens with the outcome still unknown; what is needed to finish must have been
  // kept outside them.
  screen.unmount();
  reconnect();

  openScreen('DetailTripInner', { id: 6 });
  // The trip's page offers the goods that have no stop yet, and leads back to the choice.
  await press(/chưa có điểm tập kết/);
  await screen.findByRole('radio', { name: last.warehouse_name });
  await agree();
  await waitFor(() => expect(currentRoute()?.name).toBe('DetailTripInner'));
  // Holds in both cases, also where the server had already added the goods before the app closed.
  expect(last.import_total_bill).toBe(before + goods.packages);
  expect(screen.queryByText(/chưa có điểm tập kết/)).toBeNull();
});

test('a pickup that never arrived, and is entered anew, is put down once', async () => {
  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  await takeBill(0);
  // The bill never reached the server, but the app cannot know that when it is closed.
  const reconnect = loseRequest(addExportV2, { staysDown: true });
  await agree();
  await screen.findByText(failure);
  screen.unmount();
  reconnect();

  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  await takeBill(0);
  await agree();
  await screen.findByText('Chọn điểm tập kết');
  await agree();
  await waitFor(() => expect(currentRoute()?.name).toBe('DetailTripInner'));
  // Waits for the trip's page to be drawn; before that the notice would be missing for the wrong
  // reason.
  await screen.findByText('Vòng Thủ Đức - Sóng Thần');
  expect(screen.queryByText(/chưa có điểm tập kết/)).toBeNull();
});

test('a code that was removed comes back by Return, not by leaving its field', async () => {
  openStop(1);
  await fill(field, '801011');
  await press('Xoá 801011');
  // Passing through the field must not bring back what the driver has just removed.
  for (const event of ['focus', 'blur']) fireEvent(screen.getByLabelText(field), event);
  await press('Hoàn tất');
  await screen.findByText('Vui lòng thêm mã xuất/nhập kho');
  fireEvent(screen.getByLabelText(field), 'submitEditing');
  await screen.findByLabelText('Xoá 801011');
});

test('single bills go to the first stop with both their places', async () => {
  const sent: unknown[] = [];
  sandbox.answer(addExportNC, (body, id) => (sent.push({ ...body, id }), { success: true }));
  openScreen('AddCodeXNKNC', { id: 801, idTrip: 8, isFirst: false });
  const bill = await takeBill(0);
  // The same bill a second time must not add to the list: the total sent below is that of one
  // bill.
  await fill('Nhập mã vận đơn', bill.code);
  await agree();
  await screen.findByText('Cập nhật thành công');
  // Requires at least two parts joined by a comma, so an address that is empty or has a single
  // part fails.
  const place = expect.stringMatching(/\S, \S/);
  expect(sent).toMatchObject([
    {
      id: '801',
      transport_trip_id: 8,
      isFirst: false,
      export_total_bill: bill.goods.packages,
      listVd: [{ export_code: bill.doCode, address_bill: place, address_to_bill: place }],
    },
  ]);
});

test.each([
  ['ListCodeXNK', ['71'], 'Kho khách hàng'],
  ['ListCodeXNKDT', ['71', '73'], '1.234,5'],
] as const)('%s lists the codes %j', async (route, codes, text) => {
  // Code 71 goes to no named warehouse, so the customer's text stands in for it. Code 73 is an
  // intake, which only the second list shows.
  tripOf(1).details[0]!.exports = [
    { export_code: 71, export_type: 2, total_weight: 1234.5 },
    { export_code: 73, export_type: 3 },
  ];
  openScreen(route, { id: 1 });
  await screen.findByText(text);
  // The pattern picks out the numbers of the two codes, in the order in which they are drawn.
  expect(screen.getAllByText(/^7\d$/).map((one) => String(one.props.children))).toEqual(codes);
});

test('a refused code comes with its message alone, one without an answer is looked up again before anything is saved', async () => {
  openScreen('AddCodeXNKNC', { id: 801, idTrip: 8, isFirst: false });
  await takeBill(0);
  await type('Nhập mã vận đơn', 'KV0');
  await press('Hoàn tất');
  await screen.findByRole('alert');
  // The refused code must not be passed over silently: its message comes instead of the question
  // whether to save.
  expect(screen.queryByText('Đồng ý')).toBeNull();
  // Once the driver has seen the refusal, the same press goes on with the codes that are left.
  await press('Hoàn tất');
  await screen.findByText('Đồng ý');
  await press('Quay lại');

  const second = sandbox.data.courier.bills[1]!;
  // Only the lookup of bills is cut off, so the message can come from nothing else.
  const mendLine = breakLine((request) => isOf(scanDOBILL, request) && 'request', silence);
  await fill('Nhập mã vận đơn', second.code);
  await screen.findByText(`${failure} (${second.code})`);
  await press('Hoàn tất');
  // The lookup is tried again and fails again. Only when it has ended does the missing question
  // show that the list was held back.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(screen.queryByText('Đồng ý')).toBeNull();
  mendLine();
  await press('Hoàn tất');
  await screen.findByText('Đồng ý');
  // The question now covers the list, so hidden elements have to be searched too.
  expect(screen.getByLabelText(`Xoá ${second.doCode}`, { includeHiddenElements: true })).toBeTruthy();
});

test('what is on the vehicle stays in the list when the app ends, until it is sent', async () => {
  const open = () => openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  const [first, second] = sandbox.data.courier.bills;
  open();
  await fill('Nhập mã vận đơn', first!.code);
  await screen.findByLabelText(`Xoá ${first!.doCode}`);
  // Nothing has been sent yet, so the list must come back from what the app keeps on the device.
  endApp();
  open();
  await screen.findByLabelText(`Xoá ${first!.doCode}`);
  await fill('Nhập mã vận đơn', second!.code);
  await screen.findByLabelText(`Xoá ${second!.doCode}`);
  await press('Hoàn tất');
  await press('Đồng ý');
  await screen.findByText('Điểm tập kết');
  expect(
    tripOf(6)
      .details.flatMap(({ exports = [] }) => exports)
      .map((one) => one.export_code),
  ).toEqual(expect.arrayContaining([first!.doCode, second!.doCode]));
  // The bills are stored by now, so opening the screen again must start with an empty list.
  endApp();
  open();
  await screen.findByText('Vui lòng thêm mã vận đơn');
  // Lets pending work finish first, since a kept list that appears late would otherwise go
  // unnoticed.
  await act(async () => {});
  expect(screen.queryByLabelText(/^Xoá/)).toBeNull();
});

test('goods that got their stop after a lost answer are not put down again with those of the next customer', async () => {
  const last = tripOf(6).details.at(-1)!;
  const before = Number(last.import_total_bill ?? 0);
  const putDown = async () => {
    await screen.findByRole('radio', { name: last.warehouse_name });
    await agree();
    await waitFor(() => expect(currentRoute()?.name).toBe('DetailTripInner'));
  };
  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  const first = await takeBill(0);
  // The first bill is stored without the app learning of it, and gets its stop from the trip's
  // page after a restart.
  const reconnect = loseAnswer(addExportV2, { staysDown: true });
  await agree();
  await screen.findByText(failure);
  endApp();
  reconnect();
  openScreen('DetailTripInner', { id: 6 });
  await press(/chưa có điểm tập kết/);
  await putDown();
  endApp();

  openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  const second = await takeBill(1);
  await agree();
  await putDown();
  // The second pickup must add its own packages only; if the first were still held as open, it
  // would be counted again here.
  expect(last.import_total_bill).toBe(before + first.goods.packages + second.goods.packages);
});

// Going back gives a list up when nothing about it is uncertain: it was never sent, or the server
// clearly refused it. Otherwise the next customer's pickup would contain it.
test.each(['scanned where nobody was at home', 'refused'])(
  'bills that were %s do not go with those of the next customer',
  async (how) => {
    const open = () => openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
    open();
    const first = await takeBill(0);
    if (how === 'refused') {
      sandbox.reply(addExportV2, { success: false, message: 'Vận đơn đã được giao' });
      await agree();
      await screen.findByText('Vận đơn đã được giao');
    }
    await press('Quay lại');
    endApp();
    open();
    await takeBill(1);
    expect(screen.queryByLabelText(`Xoá ${first.doCode}`)).toBeNull();
  },
);

// The counterpart of the test before: without an answer the goods may be stored, so going back
// must not discard the list.
test.each(['it', 'one more code'])('a list is still there after Back when %s got no answer', async (what) => {
  const open = () => openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  open();
  const bill = await takeBill(0);
  // Every request fails from here on, whether it sends the list or looks up one more bill.
  const reconnect = breakLine(() => 'request', silence);
  if (what === 'it') await agree();
  else {
    await type('Nhập mã vận đơn', sandbox.data.courier.bills[1]!.code);
    await press('Hoàn tất');
  }
  await screen.findByText(new RegExp(`^${failure}`));
  // Going back while the request is still running would be a different case.
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  await press('Quay lại');
  reconnect();
  endApp();
  open();
  await screen.findByLabelText(`Xoá ${bill.doCode}`);
});

test('a bill that was scanned since is not lost when the earlier ones get their stop', async () => {
  const open = () => openScreen('AddDetailsKH', { type: 4, idTrip: 6 });
  open();
  await takeBill(0);
  await agree();
  await screen.findByText('Chọn điểm tập kết');
  await press('Quay lại');
  // Scanned after the first bill was sent, so it belongs to no pickup that the server knows.
  const second = await takeBill(1);
  endApp();
  openScreen('DetailTripInner', { id: 6 });
  await press(/chưa có điểm tập kết/);
  await screen.findByRole('radio', { name: 'Kho Tân Bình' });
  await agree();
  await waitFor(() => expect(currentRoute()?.name).toBe('DetailTripInner'));
  endApp();
  open();
  await screen.findByLabelText(`Xoá ${second.doCode}`);
  // The first bill left the list when it got its stop; only the one that was never sent remains.
  expect(screen.getAllByLabelText(/^Xoá/)).toHaveLength(1);
});
