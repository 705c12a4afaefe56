/*
 * Drives the bag screens as a user would, against a sandboxed service, and then looks at the
 * screen and at the service's own data. Much of it is about answers that come late or not at all:
 * nothing may be made or counted twice, and no bag may be packed over a bill whose fate its user
 * has not been told. `loseAnswer` stands for work that was done without the app hearing of it,
 * `loseRequest` for work that never arrived.
 */
import { loseAnswer, loseAnswers, loseRequest, silence } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { fill, pick, press, pressBack, scan, type, scanByDevice } from '@test/user';
import { act, screen, waitFor } from '@testing-library/react-native';
import {
  BillPackageDetails,
  fetchBillPackage,
  fetchBillPackageCompleteQOV,
  InsertSealBill,
  InsertSealBillQov,
  loadListBillPackage,
  loadListBillPackageQOV,
} from '@/api/courier/parcelBags';
import { ROZER_DATA_PRINTER } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { commonFailure } from '@/utils/messages';

test('a logistics bag needs a warehouse, and then the list is shown', async () => {
  const bags = sandbox.data.courier.parcelBags;
  // The slice is taken when the list is asked for, and by then the new bag stands first.
  sandbox.answer(loadListBillPackageQOV, () => ({ errorCode: '200', data: { Details: bags.slice(0, 1) } })); // of any day
  openScreen('PackageQOVIndex');
  // The first press comes without a warehouse and must only bring up the message.
  await press('Tạo túi kiện');
  await screen.findByText('Không được để trống');
  await pick(/Kho đóng túi kiện/, 'Kho Vinh');
  await press('Tạo túi kiện');
  await screen.findByText('Tạo thành công');
  expect(bags[0]).toMatchObject({ OLB_WarehouseTo_Name: 'Kho Vinh' });
  await screen.findByText(bags[0]!.Value);
});

test('a bag of a status that nobody knows is shown as packed, and offers no filling', async () => {
  // `isNew` knows '01' alone, so '09' falls on the packed side.
  const bag = { ...sandbox.data.courier.parcelBags[0]!, Status: '09' };
  sandbox.answer(loadListBillPackageQOV, () => ({ errorCode: '200', data: { Details: [bag] } }));
  openScreen('PackageQOVIndex');
  await press('Danh sách túi', 'tab');
  await screen.findByText('Đã đóng gói');
  await press(new RegExp(bag.Value));
  await screen.findByText('Danh sách vận đơn đã quét');
  expect(screen.queryByText('Hoàn thành túi kiện')).toBeNull();
});

test('a bag whose answer was lost and that has been packed since is not the next one', async () => {
  const bags = sandbox.data.express.parcelBags;
  const before = bags.length;
  openScreen('PackageQOXIndex');
  await pick(/Kho đóng túi kiện/, 'Kho Vinh');
  // The line stays down until `mend`, so the app can't find out that the bag was made and reports
  // the common failure.
  const mend = loseAnswer(fetchBillPackage, { staysDown: true });
  await press('Tạo túi kiện');
  await screen.findByText(commonFailure);
  mend();
  // The bag of the lost answer stands first. Packed, it is over for `newBag` and can't be taken
  // for the result of the second press.
  bags[0]!.Status = '02';
  await press('Tạo túi kiện');
  await screen.findByText('Tạo thành công');
  // One bag comes from the lost attempt and one from the second press. With `before + 1` the
  // packed bag would have passed for the new one.
  expect(bags).toHaveLength(before + 2);
});

test('a code that was refused is sent again when it is read again', async () => {
  const { parcelBags, bills } = sandbox.data.courier;
  const [first, second] = parcelBags;
  const { code } = bills[0]!;
  // The bill lies in the first bag, which is why the service refuses it for the second.
  first!.lines.push({ id: 999, bill: code });
  openScreen('PackageDetails', { data: second });
  await press('Quét');
  await scan(code);
  await screen.findByText(`Vận đơn đã có trong túi ${first!.Value}`);

  // Now the service would take the code. It is sent again only because opening the reader forgets
  // a last code that never went in.
  first!.lines.pop();
  await press('Quét');
  await scan(code);
  await waitFor(() => expect(second!.lines).toMatchObject([{ bill: code }]));
});

test('a bill that is refused when the next one is in hand is named', async () => {
  const { parcelBags, bills } = sandbox.data.express;
  let refuse = () => {};
  const refusal = { errorCode: '400', errorMessage: 'Không tìm thấy vận đơn' };
  // Settles only when `refuse` is called, which holds the refusal back until the second bill is
  // in.
  const held = new Promise<typeof refusal>((resolve) => (refuse = () => resolve(refusal)));
  sandbox.answer(InsertSealBill, ({ BillImp }) => (BillImp === 'KHONGCO' ? held : { errorCode: '200' }));
  openScreen('PackageDetailsQOX', { data: parcelBags[0]! });
  await fill('Nhập mã DO hoặc phiếu gửi', 'KHONGCO');
  await fill('Nhập mã DO hoặc phiếu gửi', bills[0]!.code);
  await screen.findByText('Quét thành công');
  // The last code sent is the second one by now, so the late refusal has to carry its own code in
  // brackets.
  await act(async () => refuse());
  await screen.findByText('Không tìm thấy vận đơn (KHONGCO)');
});

test('a bill that was read is not sent again from its row; a bag that is packed under a lost answer is left', async () => {
  const { parcelBags, bills } = sandbox.data.courier;
  const bag = parcelBags.find(({ Status }) => Status === '01')!;
  // Counts how often the bill is sent.
  const asked = jest.fn();
  sandbox.listen(InsertSealBillQov, asked);
  openScreen('PackageDetails', { data: bag });
  await press('Quét');
  await scan(bills[0]!.code);
  await screen.findByText('Quét thành công');
  // The same code by hand: it was the last one read and is in the bag, so `enter` drops it.
  await fill('Nhập mã DO hoặc phiếu gửi', bills[0]!.code);

  // The bag does get packed, and the app must learn that by other means than the answer.
  loseAnswer(fetchBillPackageCompleteQOV);
  await press('Hoàn thành túi kiện');
  await press('Xác nhận');
  await screen.findByText('Thành công');
  expect(asked).toHaveBeenCalledTimes(1);
});

test('the label counts what has been put in and taken out', async () => {
  const { parcelBags, bills } = sandbox.data.express;
  const bag = parcelBags[0]!;
  storage.set(ROZER_DATA_PRINTER, '{"address":"00:11:22:33:44:55"}');
  openScreen('PackageDetailsQOX', { data: { ...bag, CountBill: 3 } });
  // The middle code is unknown to the service and must not be counted.
  for (const code of [bills[0]!.code, 'KHONGCO', bills[1]!.code]) {
    await fill('Nhập mã DO hoặc phiếu gửi', code);
    // The entry row empties once a code has been answered, so waiting for that keeps the three
    // from overlapping.
    await waitFor(() => expect(screen.getByLabelText('Nhập mã DO hoặc phiếu gửi').props.value).toBe(''));
  }
  await press('Danh sách vận đơn đã quét');
  await press(`Xoá ${bills[0]!.code}`);
  await press('Xác nhận');
  // 3 at first, 2 put in and 1 taken out make 4.
  await screen.findByText('Số vận đơn quét thành công: 4');
  await press('Quay lại');
  await press('In');
  // The label shows the warehouse without accents, as `change_alias` has gone over the name.
  await screen.findByRole('img', { name: /TKX-260114\s+Kho den: +Kho Da Nang\s+So don: +4/ });
  await press('Quay lại');
});

test('the label counts a bill that went in under a lost answer', async () => {
  const { parcelBags, bills } = sandbox.data.express;
  storage.set(ROZER_DATA_PRINTER, '{"address":"00:11:22:33:44:55"}');
  // The bill goes in, but its answer does not come back: 3 and 1 make 4 on the label.
  loseAnswer(InsertSealBill);
  openScreen('PackageDetailsQOX', { data: { ...parcelBags[0], CountBill: 3 } });
  await fill('Nhập mã DO hoặc phiếu gửi', bills[0]!.code);
  await screen.findByText('Quét thành công');
  await press('In');
  await screen.findByRole('img', { name: /So don: +4/ });
  await press('Quay lại');
});

test('the label counts no bill that was taken out, though the list does not come any more', async () => {
  const { parcelBags } = sandbox.data.express;
  // More than one line, so that the bag is not empty after the removal.
  const bag = parcelBags.find(({ lines }) => lines.length > 1)!;
  const count = bag.lines.length;
  storage.set(ROZER_DATA_PRINTER, '{"address":"00:11:22:33:44:55"}');
  openScreen('PackageDetailsQOX', { data: { ...bag, CountBill: count } });
  await press('Danh sách vận đơn đã quét');
  await press(`Xoá ${bag.lines[0]!.bill}`);
  await press('Xác nhận');
  await screen.findByText(`Số vận đơn quét thành công: ${count - 1}`);
  await press('Quay lại');
  // From here `count` can't read the lines and falls back on its tally, which started at `count`
  // and was lowered by the removal.
  loseAnswers(BillPackageDetails);
  await press('In');
  await screen.findByRole('img', { name: new RegExp(`So don: +${count - 1}`) });
  await press('Quay lại');
});

test('the label of a bag that is opened again before its list has come counts what went in', async () => {
  const { parcelBags, bills } = sandbox.data.express;
  storage.set(ROZER_DATA_PRINTER, '{"address":"00:11:22:33:44:55"}');
  openScreen('PackageQOXIndex');
  await press('Danh sách túi', 'tab');
  await press(new RegExp(parcelBags[0]!.Value));
  await fill('Nhập mã DO hoặc phiếu gửi', bills[0]!.code);
  await screen.findByText('Quét thành công');

  // The list can't be refreshed any more, so the card that is pressed next may still hold the
  // record from before the bill. The label has to show 4 all the same.
  loseAnswers(loadListBillPackage);
  pressBack();
  await press(new RegExp(parcelBags[0]!.Value));
  await press('In');
  await screen.findByRole('img', { name: /So don: +4/ });
  await press('Quay lại');
});

test('a bag is not packed while a bill is on its way, nor when that bill is refused', async () => {
  const bag = sandbox.data.express.parcelBags[0]!;
  // Stays undefined until the service has been asked.
  let refuse: (() => void) | undefined;
  sandbox.answer(InsertSealBill, async () => {
    await new Promise<void>((resolve) => (refuse = resolve));
    return { errorCode: '400', errorMessage: 'Sai tuyến' };
  });
  openScreen('PackageDetailsQOX', { data: bag });
  await fill('Nhập mã DO hoặc phiếu gửi', 'EX1');
  await press('Hoàn thành túi kiện');
  await press('Xác nhận');
  // Makes sure the bill is on its way before it is refused.
  await waitFor(() => expect(refuse).toBeDefined());
  refuse!();
  await screen.findByText('Sai tuyến');
  // Without a progress bar left, the packing has come to its end, so the status below is not
  // looked at too early.
  await waitFor(() => expect(screen.queryAllByRole('progressbar').length).toBe(0));
  expect(bag.Status).toBe('01');
});

test('a bill that is scanned while the question for the end stands goes in first', async () => {
  const bag = sandbox.data.express.parcelBags[0]!;
  const [first, second] = sandbox.data.express.bills;
  openScreen('PackageDetailsQOX', { data: bag });
  await scanByDevice(first!.code);
  await screen.findByText('Quét thành công');
  await press('Hoàn thành túi kiện');
  await screen.findByText('Xác nhận hoàn thành túi ?');
  // Arrives while the question is open, so the user confirms without having seen what became of
  // it.
  await scanByDevice(second!.code);
  await press('Xác nhận');
  await screen.findByText('Vừa quét thêm mã. Hãy kiểm tra rồi hoàn thành lại.');
  // Only the packing is put off; the bill itself still goes in.
  await waitFor(() => expect(bag.lines).toContainEqual(expect.objectContaining({ bill: second!.code })));
  expect(bag.Status).toBe('01');
});

describe('a bill that was scanned without an answer', () => {
  const entry = 'Nhập mã DO hoặc phiếu gửi';

  // Scans a bill whose request never arrives and waits until the screen names it as pending. The
  // caller decides when the line comes back, through `mend`. `isIn` throws until the bill is in
  // the bag, which makes it fit for `waitFor`.
  async function loseBill() {
    const bag = sandbox.data.express.parcelBags[0]!;
    const { code } = sandbox.data.express.bills[0]!;
    openScreen('PackageDetailsQOX', { data: bag });
    const mend = loseRequest(InsertSealBill, { staysDown: true });
    await fill(entry, code);
    await screen.findByText('Còn 1 mã chưa ghi nhận');
    await screen.findByText(`Đang gửi lại: ${code}`);
    return { bag, code, mend, isIn: () => expect(bag.lines).toContainEqual(expect.objectContaining({ bill: code })) };
  }

  test('is sent again by itself, while its user scans on', async () => {
    const { mend, isIn } = await loseBill();
    mend();
    // Scanning goes on with another bill while the first is still pending.
    await fill(entry, sandbox.data.express.bills[1]!.code);
    await screen.findByText('Quét thành công');
    await waitFor(isIn);
    await waitFor(() => expect(screen.queryByText(/chưa ghi nhận/)).toBeNull());
  });

  test('goes into its bag after a restart, before that is opened again', async () => {
    const { mend, isIn } = await loseBill();
    // Leaving the tree stands for the restart. Only the list is opened afterwards, so the bill
    // can't depend on the bag's own screen to be sent.
    screen.unmount();
    mend();
    openScreen('PackageQOXIndex');
    await waitFor(isIn);
  });

  test('is named before its bag is packed without it', async () => {
    const { bag, code, mend } = await loseBill();
    const { bills } = sandbox.data.express;
    mend();
    let lose = () => {};
    const isLost = new Promise<void>((resolve) => (lose = resolve));
    // The first bill gets no answer however often it is sent, and the second stays on its way
    // until `lose` is called.
    sandbox.answer(InsertSealBill, ({ BillImp }) => (BillImp === code ? silence() : isLost.then(silence)));
    await press('Hoàn thành túi kiện');
    await screen.findByText(`Còn 1 mã chưa ghi nhận: ${code}\nXác nhận hoàn thành túi ?`);

    // Another one, which the question has not named.
    await press('Huỷ');
    // Still under way when the question is asked and confirmed, so that question names one code
    // only.
    await fill(entry, bills[1]!.code);
    await press('Hoàn thành túi kiện');
    await press('Xác nhận');
    // The second bill is lost after the confirmation. Two codes are pending now where one was
    // named, so the question comes again and the bag stays at '01'.
    lose();
    await screen.findByText(`Còn 2 mã chưa ghi nhận: ${code}, ${bills[1]!.code}\nXác nhận hoàn thành túi ?`);
    expect(bag.Status).toBe('01');
    // Both codes have been named this time, and confirming packs the bag without them.
    await press('Xác nhận');
    await screen.findByText('Thành công');
    expect(bag.Status).toBe('02');
  });

  test('is typed, and taken when the bag is left with Back', async () => {
    const bag = sandbox.data.courier.parcelBags.find(({ Status }) => Status === '01')!;
    const { code } = sandbox.data.courier.bills[0]!;
    openScreen('PackageDetails', { data: bag });
    // Only typed and not sent, unlike with `fill`. Leaving the screen has to send it, as the text
    // differs from the last code sent.
    await type(entry, code);
    await press('Quay lại');
    await waitFor(() => expect(bag.lines).toContainEqual(expect.objectContaining({ bill: code })));
  });
});
