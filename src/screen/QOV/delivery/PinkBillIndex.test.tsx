/*
 * Drives the delivery screen through its labels and buttons as a courier would, then looks at what
 * the sandbox recorded as deliveries and photos. A typical test opens the screen, prepares a bill,
 * confirms it and compares the records. Faults are set up right before the step they are meant to
 * hit, with a broken line, a lost request or a prepared reply. The outbox and the drafts are read
 * straight from storage, to tell what still waits from what was sent.
 */
import { setClock } from '@test/clock';
import { endApp, testKept } from '@test/kept';
import { breakLine, isOf, loseRequest, silence, type Fault } from '@test/line';
import { openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press, pressBack, scan, type as typeOn } from '@test/user';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { photoCheck } from '@/api/common/uploads';
import { fetchDetailsPink, postPinkBill } from '@/api/courier/deliveries';
import { controlCodFeeKm } from '@/api/courier/prices';
import { DRAFTS_KEY, OUTBOX_KEY } from '@/constants/storageKeys';
import { settleSteps } from '@/features/billPhotos/billSteps';
import { navigate, navigationGoBack } from '@/navigation/ref';
import { storage } from '@/platform/keyValue';
import { localize } from '@/utils/localize';
import { commonFailure } from '@/utils/messages';

const user = userEvent.setup();
/**
 * A missing key reads as an empty list, so the same expectation holds before a first photo is
 * queued and after the last has gone.
 */
const waiting = () => JSON.parse(storage.getString(OUTBOX_KEY) ?? '[]') as object[];

/**
 * Clears the field first, so that a second code replaces the earlier one instead of being appended
 * to it.
 */
async function type(label: string, text: string) {
  const field = await screen.findByLabelText(label);
  await user.clear(field);
  await user.type(field, text);
}

/** Brings up a bill and fills in what its delivery needs. */
async function prepare(code: string, receiver = 'Chị Lan') {
  // The amounts appear once the bill is loaded, so waiting for them keeps the name from being
  // typed too early. Passing '' as the receiver leaves the name field untouched; leaving the
  // argument out enters 'Chị Lan'.
  await type('Nhập mã DO hoặc phiếu gửi', code);
  await screen.findByText('Cần thu:');
  if (receiver) await type('Tên người nhận', receiver);
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
}

/** Loses the request or the answer of a confirmation. */
function lose(what: Fault) {
  // The count drops only when the request is a confirmation, because && stops before it otherwise.
  // The first confirmation meets the fault, and a second press gets through.
  let losses = 1;
  breakLine((request) => isOf(postPinkBill, request) && losses-- > 0 && what);
}

const bills = () => sandbox.data.courier.bills;

// Opened without a bill, the screen stays after each delivery, so one screen serves both rounds of
// the loop.
test('bills are delivered one after another, each with its own photo', async () => {
  openScreen('PinkBillIndex', { params: { nobill: true } });
  for (const { code } of bills().slice(0, 2)) {
    await prepare(code);
    await press('Xác nhận');
    // Waits until the form is cleared. Otherwise the next round could find the amounts of the bill
    // before and go on too early.
    await waitFor(() => expect(screen.queryByText('Cần thu:')).toBeNull());
  }
  expect(screen.getByText('Xác nhận giao hàng thành công')).toBeVisible();

  const { deliveries, photos } = sandbox.data.courier;
  expect(deliveries).toMatchObject([
    { bill: 'KV1002001', receiverName: 'Chị Lan', payAmt: '0', codAmt: '350000', cityCode: '50', DocQty: null },
    { bill: 'KV1002002', receiverName: 'Chị Lan', payAmt: '32000', codAmt: '0' },
  ]);
  // The photos are waited for, unlike the deliveries above, because they may still be on their way
  // when the success message shows.
  await waitFor(() =>
    expect(photos).toMatchObject([
      { bills: ['KV1002001'], section: 'bill_img_lien_hong_v3' },
      { bills: ['KV1002002'], section: 'bill_img_lien_hong_v3' },
    ]),
  );
  // Equal names would mean that the first bill's photo was used again for the second.
  expect(photos[0]!.name).not.toBe(photos[1]!.name);

  await type('Nhập mã DO hoặc phiếu gửi', 'KV1002002'); // once more
  expect(await screen.findByText('Vận đơn đã được giao')).toBeVisible();
  expect(screen.queryByText('Cần thu:')).toBeNull();
});

test('whoever comes back from the payment sees what has been paid, and keeps the photo', async () => {
  openScreen('PinkBillIndex', { params: { nobill: true } });
  await prepare('KV1002001');
  await press('Tạo QR thanh toán');
  await waitFor(() => expect(screen.queryByText('Cần thu:')).toBeNull());
  // The bill is paid while the payment screen is on top, and the reload on the way back is lost.
  // The form then knows just the amounts from before the payment, which is the state to be
  // checked.
  bills()[0]!.paid = 350_000;
  loseRequest(fetchDetailsPink);
  act(navigationGoBack);
  await screen.findByText('Số tiền chưa được cập nhật, khách hàng có thể đã thanh toán.');
  expect(screen.queryByText('Tạo QR thanh toán')).toBeNull(); // it would be paid twice
  await press('Thử lại');
  expect(await screen.findByText('Đã thanh toán:')).toBeVisible();
  // Reloading the amounts must not cost the courier the photo taken before the payment.
  expect(screen.getByRole('button', { name: 'Xem ảnh 1' })).toBeVisible();
  expect(screen.queryByText(/Tạo QR thanh toán|chưa được cập nhật/)).toBeNull();
});

test('a bill that did not load is known by its label, and asked for anew with its name', async () => {
  const { code, doCode, receiver } = bills()[0]!;
  // Set before the screen opens, so that it hits the first request for the bill; the later one,
  // for the name, gets its answer.
  loseRequest(fetchDetailsPink);
  openScreen('PinkBillIndex', { databill: { docode: doCode, sobill: code } });
  await screen.findByText(commonFailure);
  await press('Chụp ảnh');
  // The scanned label bears the bill's own code, while the screen was opened with the DO code too.
  // As no record has loaded, only the sobill from the route can tell the screen that the two
  // belong together.
  await scan(code);
  await press('Chụp');
  await press('Lấy tên trên vận đơn');
  expect(await screen.findByDisplayValue(receiver.name)).toBeVisible();
  expect(screen.getByRole('button', { name: 'Xem ảnh 1' })).toBeVisible();
});

// The same press ends differently depending on what was lost. With a lost answer the sandbox
// already has the delivery, so the photo is stored; with a lost request nothing arrived, and the
// count is 0.
test.each([
  {
    line: 'the answer gets lost: the bill is delivered',
    lost: 'answer',
    shows: /KV1002001: Vận đơn đã được giao/,
    stored: 1,
  },
  {
    line: 'the request gets lost: the form waits',
    lost: 'request',
    shows: 'Có lỗi xảy ra. Vui lòng thử lại.',
    stored: 0,
  },
] as const)('$line', async ({ lost, shows, stored }) => {
  openScreen('PinkBillIndex', { params: { nobill: true } });
  await prepare('KV1002001');
  lose(lost);
  await press('Xác nhận');
  expect(await screen.findByText(shows)).toBeVisible();
  expect(sandbox.data.courier.photos).toHaveLength(stored);
  // The delivered case ends here with an empty outbox; what follows concerns the lost request.
  if (stored) return expect(waiting()).toEqual([]);

  // The photo waits in the outbox because the outcome is unknown. The second press must then lead
  // to one photo and one delivery, not two.
  expect(waiting()).toHaveLength(1);
  await press('Xác nhận');
  await screen.findByText('Xác nhận giao hàng thành công');
  await waitFor(() => expect(sandbox.data.courier.photos).toHaveLength(1));
  expect(sandbox.data.courier.deliveries).toHaveLength(1);
});

test('a shop’s correction of the address reaches the delivery that is being entered', async () => {
  openScreen('PinkBillIndex', { params: { nobill: true } });
  await prepare('KV1002001');
  const bill = bills()[0]!;
  // Picks a bill from another district, as the expectation could not tell old from new if both
  // addresses shared one.
  const other = bills().find(({ receiver }) => receiver.district.code !== bill.receiver.district.code)!;
  const { city, district, ward } = other.receiver;
  // Changes the address after the form has loaded the bill, so the new codes can reach the
  // delivery only if the bill is read again before it goes out.
  bill.receiver = { ...bill.receiver, city, district, ward };
  await press('Xác nhận');
  await screen.findByText('Xác nhận giao hàng thành công');
  expect(sandbox.data.courier.deliveries).toMatchObject([{ cityCode: city.code, districtCode: district.code }]);
});

test('the photo of a try that broke off is there when the bill is opened again', async () => {
  openScreen('PinkBillIndex', { params: { nobill: true } });
  await prepare('KV1002001');
  lose('request');
  await press('Xác nhận');
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');
  act(navigationGoBack);

  // Goes back in through the notice about waiting photos, not by typing the code, and the photo
  // has to be attached to the opened bill.
  await user.press(await screen.findByText(/^Còn 1 ảnh chưa gửi/));
  await press('Mở vận đơn');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await type('Tên người nhận', 'Chị Lan');
  // This second try is plainly refused, yet that says nothing about the first one, whose outcome
  // is still open.
  sandbox.reply(postPinkBill, { errorCode: '400', errorMessage: 'Hệ thống đang chốt số liệu' });
  await press('Xác nhận');
  await screen.findByText('Hệ thống đang chốt số liệu');
  expect(waiting()).toHaveLength(1); // the first try may still land

  sandbox.reply(postPinkBill, { errorCode: '200', errorMessage: 'Xác nhận giao hàng thành công' });
  await press('Xác nhận');
  await screen.findByText('Xác nhận giao hàng thành công');
  await waitFor(() => expect(waiting()).toEqual([]));
  // Two failed tries and a successful one must add up to a single photo.
  expect(sandbox.data.courier.photos).toMatchObject([{ bills: ['KV1002001'] }]);
});

// Unlike a lost request, a refusal is an answer: nothing was delivered, so nothing may stay in the
// outbox. The form keeps its name and photo for a corrected try.
test('a refused delivery sends no photo, and keeps what was entered', async () => {
  openScreen('PinkBillIndex', { params: { nobill: true } });
  await prepare('KV1002001');
  sandbox.reply(postPinkBill, { errorCode: '400', errorMessage: 'Sai số tiền thu' });
  await press('Xác nhận');
  expect(await screen.findByText('Sai số tiền thu')).toBeVisible();
  expect(screen.getByLabelText('Tên người nhận')).toHaveDisplayValue('Chị Lan');
  expect(screen.getByRole('button', { name: 'Xem ảnh 1' })).toBeVisible();
  expect([waiting(), sandbox.data.courier.photos]).toEqual([[], []]);
});

test('a photo belongs to the bill that it was taken for', async () => {
  openScreen('PinkBillIndex', { params: { nobill: true } });
  await prepare('KV1002001');
  // Changes the bill after a photo was taken for KV1002001. The new one counts as having no photo,
  // which the message below shows.
  await type('Nhập mã DO hoặc phiếu gửi', 'KV1002002');
  await screen.findByText('KV1002002');
  await type('Tên người nhận', 'Anh Tài');
  await press('Xác nhận');
  expect(await screen.findByText('Vui lòng chụp ảnh vận đơn trước')).toBeVisible();

  // An incomplete code finds no bill, so confirming reports that instead of sending the bill that
  // was shown before.
  await type('Nhập mã DO hoặc phiếu gửi', 'KV10020'); // of no bill
  await press('Xác nhận');
  expect(await screen.findByText('Vận đơn không hợp lệ')).toBeVisible();
  expect(sandbox.data.courier.deliveries).toEqual([]);
});

test('who takes one bill, and who pays for it, is not said of the next', async () => {
  openScreen('PinkBillIndex', { params: { nobill: true } });
  // A name typed before the code is taken over by the first bill that is entered.
  await type('Tên người nhận', 'Chị Lan'); // before any bill
  await type('Nhập mã DO hoặc phiếu gửi', 'KV1002001');
  await screen.findByText('KV1002001');
  expect(screen.getByLabelText('Tên người nhận')).toHaveDisplayValue('Chị Lan');
  await press('Người nhận thanh toán sau', 'switch');
  await type('Nhập mã khách hàng', 'KH0001');

  // The empty receiver keeps prepare from filling in the name, so a name carried over from
  // KV1002001 would show up as a missing error.
  await prepare('KV1002002', '');
  await press('Xác nhận');
  expect(await screen.findByText('Không được để trống')).toBeVisible();
  await type('Nhập mã DO hoặc phiếu gửi', 'KV1002001');
  expect(screen.queryByText('Không được để trống')).toBeNull(); // nobody has tried to send this one
  await type('Nhập mã DO hoặc phiếu gửi', 'KV1002002');
  await type('Tên người nhận', 'Anh Tài');
  await press('Xác nhận');
  await screen.findByText('Xác nhận giao hàng thành công');
  // A null receiverCode proves that the later payment by KH0001, chosen for the first bill, did
  // not slip into this one.
  expect(sandbox.data.courier.deliveries).toMatchObject([{ receiverName: 'Anh Tài', receiverCode: null }]);

  // Something is entered while no bill is there, then KV1002001 returns. Its own earlier name has
  // to come back all the same.
  await press('Khách khiếu nại', 'switch'); // before any bill again
  await type('Nhập mã DO hoặc phiếu gửi', 'KV1002001');
  expect(screen.getByLabelText('Tên người nhận')).toHaveDisplayValue('Chị Lan');
});

test('a bill that is opened meanwhile leaves the form beneath as it was', async () => {
  openScreen('PinkBillIndex', { params: { nobill: true } });
  await prepare('KV1002001');
  // Puts a second screen of the same kind on top. Its form must start empty, and typing or loading
  // there must not touch the one beneath.
  act(() => navigate('PinkBillIndex', { databill: { docode: 'KV1002002' } }));
  await screen.findByText('KV1002002');
  expect(screen.getByLabelText('Tên người nhận')).toHaveDisplayValue('');
  act(navigationGoBack);
  expect(await screen.findByText('KV1002001')).toBeVisible();
  expect(screen.getByLabelText('Tên người nhận')).toHaveDisplayValue('Chị Lan');
});

test('missing documents and a bad photo are asked about; the screen of a single bill then leaves', async () => {
  // Makes the check of the signed copy fail. That raises a question later on but does not forbid
  // sending.
  sandbox.reply(photoCheck, { success: false, message: 'Ảnh mờ' });
  openScreen('PinkBillIndex', { databill: { docode: 'DO5002003' } });
  await screen.findByText('Cần thu:');
  await type('Tên người nhận', 'Anh Tài');
  await type('Số lượng chứng từ', '0');
  await press('Chọn ảnh');
  expect(await screen.findByText('Ảnh mờ')).toBeVisible();
  await press('Xác nhận');
  // A count of 0 documents is stopped by the field's own rule, before either question comes up.
  expect(screen.getByText('Số lượng phải lớn hơn 0')).toBeVisible();

  await type('Số lượng chứng từ', '2');
  await press('Xác nhận');
  // With the count valid, the missing photos of the documents are asked about. Cancelling returns
  // to the form, so that one can be added.
  await user.press(await screen.findByText('Huỷ'));
  await user.press(screen.getAllByRole('button', { name: 'Chụp ảnh' })[0]!);
  await press('Chọn ảnh có sẵn');
  await screen.findAllByRole('button', { name: 'Xoá ảnh 1' });
  // Now that a document is there, the next obstacle is the bad photo; nothing may be delivered
  // until its question is answered.
  await press('Xác nhận');
  expect(await screen.findByText('Ảnh không hợp lệ: Ảnh mờ. Bạn có muốn tiếp tục gửi?')).toBeVisible();
  expect(sandbox.data.courier.deliveries).toEqual([]);

  await press('Gửi');
  // The bill came with the route, so the screen closes after sending instead of waiting for
  // another code.
  await waitFor(() => expect(screen.queryByText('Cần thu:')).toBeNull());
  expect(sandbox.data.courier.deliveries).toMatchObject([{ bill: 'DO5002003', DocQty: '2', wardCode: '26932' }]);
  await waitFor(() =>
    expect(sandbox.data.courier.photos.map(({ section }) => section)).toEqual([
      'bill_img_lien_hong_v3',
      'bill_img_chung_tu_v3',
    ]),
  );
});

// Each row holds a name, the reply about the fee, the text it brings up and the amount that is
// sent. A null fee and a refusal both go out as '0'.
test.each([
  ['a fee', { ReturnCode: 200, Cod: 15_000 }, /^Phí trả xa: 15.000.*Bấm/, '15000'],
  ['no fee', { ReturnCode: 200, Cod: null }, /^Phí trả xa: 0.*Bấm/, '0'],
  ['a refusal', { ReturnCode: '1' }, 'Số km không nằm trong cấu hình đơn giá', '0'],
])('kilometres that are confirmed at once show %s first', async (_, reply, shows, incurredAmt) => {
  const { deliveries } = sandbox.data.courier;
  openScreen('PinkBillIndex', { params: { nobill: true } });
  await prepare('KV1002001');
  // Two decimal points make no number, so the confirmation must stop at the field without sending.
  await typeOn('Số km trả xa', '1.5.2');
  await press('Xác nhận');
  await waitFor(() => expect(screen.getAllByText('Số không hợp lệ')).toHaveLength(2));

  // The service itself fails here, which must hold the delivery back; a refusal, as in the third
  // row, is an answer and lets the next press through.
  sandbox.answer(controlCodFeeKm, () => new Response('', { status: 502 }));
  await typeOn('Số km trả xa', '5');
  await press('Xác nhận');
  await screen.findByText('Có lỗi xảy ra. Vui lòng thử lại.');

  sandbox.answer(controlCodFeeKm, () => Response.json(reply));
  await press('Xác nhận');
  await screen.findByText(shows);
  // The first press with an answer only shows the fee. The delivery leaves with the second, once
  // the courier could read the amount.
  expect(deliveries).toEqual([]);
  await press('Xác nhận');
  await waitFor(() => expect(deliveries).toMatchObject([{ km: '5', incurredAmt }]));
});

testKept({
  'a bill that is typed': {
    open: () => openScreen('PinkBillIndex', { params: { nobill: true } }),
    fill: () => prepare('KV1002001'),
    // The reopened screen has no bill yet, so the code has to be typed before the kept entries can
    // show. A bill from the worklist brings its code along and needs no such step.
    isKept: () => type('Nhập mã DO hoặc phiếu gửi', 'KV1002001'),
    send: () => press('Xác nhận'),
    success: 'Xác nhận giao hàng thành công',
  },
  'a bill from the worklist': {
    open: () => openScreen('PinkBillIndex', { databill: { docode: 'DO5002003' } }),
    fill: async () => {
      await screen.findByText('Cần thu:');
      await typeOn('Tên người nhận', 'Chị Lan');
      await typeOn('Số lượng chứng từ', '1');
      await typeOn('Số km trả xa', '12');
      await press('Người nhận thanh toán sau', 'switch');
      await typeOn('Nhập mã khách hàng', 'KH12006');
      await press('Chọn ảnh');
      await screen.findByRole('button', { name: 'Xem ảnh 1' });
    },
    isKept: true,
    // Three presses are needed: the first stops to show the customer's name, the second to show
    // the fee, and the third gets as far as the documents. Their photos were left out of fill, so
    // that question has to be agreed to.
    send: async () => {
      await press('Xác nhận');
      await screen.findByText(/^Linh kiện Đại Lộc\. Bấm/);
      // The name may show while the screen is still busy; pressing before the progress bar is gone
      // could have no effect.
      await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
      await press('Xác nhận');
      await screen.findByText(/^Phí trả xa: .*Bấm/);
      await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
      await press('Xác nhận');
      await press('Đồng ý');
    },
    success: 'Xác nhận giao hàng thành công',
  },
});

// In both cases the courier sees the same failure. Only afterwards does it matter whether the
// request was lost, so the draft is still needed, or just the answer, so the draft can go.
test.each([
  ['is found again, with how far it was and who pays', 'request'],
  ['is gone once it turns out to have been enough', 'answer'],
] as const)('what was entered for a bill whose courier went on without a signal %s', async (_, fault) => {
  const drafts = () => storage.getString(DRAFTS_KEY);
  openScreen('LisBillDelivery');
  const open = () => act(async () => navigate('PinkBillIndex', { databill: { docode: 'DO5002001' } }));
  await open();
  await screen.findByText('Cần thu:');
  await type('Tên người nhận', 'Chị Lan');
  await type('Số km trả xa', '12');
  await screen.findByText(/^Phí trả xa/);
  await press('Người nhận thanh toán sau', 'switch');
  await type('Nhập mã khách hàng', 'KH12006');
  await screen.findByText('Linh kiện Đại Lộc');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  // Every request fails from here on, until the returned function is called to mend the line.
  const mend = breakLine(() => fault, silence);
  await press('Xác nhận');
  await screen.findByText(commonFailure);
  // Leaves while the line is still broken, so the draft has to survive without help from the
  // service.
  pressBack();
  mend();
  expect(drafts()).toContain('Chị Lan');

  if (fault === 'request') {
    await open();
    for (const entered of ['Chị Lan', '12', 'KH12006']) await screen.findByDisplayValue(entered);
  } else {
    // Waits for the remaining steps to finish before looking; the draft goes once the bill turns
    // out to be delivered.
    await settleSteps();
    expect(drafts()).toBe('[]');
  }
});

test('what was entered for a bill that never came is found again after Back, once it was to be confirmed', async () => {
  openScreen('LisBillDelivery');
  const open = () => act(async () => navigate('PinkBillIndex', { databill: { docode: 'DO5002001' } }));
  const mend = breakLine(() => 'request', silence);
  await open();
  await type('Tên người nhận', 'Chị Lan');
  await press('Chọn ảnh');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  // The bill never loaded, so no amounts can be awaited. A name and a photo are enough here for
  // the press to count as a try, and that is what keeps the entries.
  await press('Xác nhận');
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  pressBack();
  mend();

  await open();
  await screen.findByDisplayValue('Chị Lan');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
});

describe('a photo of the signed copy is no proof of a later delivery', () => {
  const open = () => act(async () => navigate('PinkBillIndex', { databill: { docode: 'DO5002001' } }));

  async function photograph(receiver?: string) {
    // Starts from the worklist, so that Back has a screen to return to and the bill can be opened
    // again from there.
    openScreen('LisBillDelivery');
    await open();
    await screen.findByText('Cần thu:');
    if (receiver) await type('Tên người nhận', receiver);
    await press('Chọn ảnh');
    await screen.findByRole('button', { name: 'Xem ảnh 1' });
  }

  async function expectNoPhoto() {
    await open();
    await screen.findByText('Cần thu:');
    // Lets pending work finish first. A photo restored a moment later would otherwise be missed,
    // and the test would pass wrongly.
    await act(async () => {});
    expect(screen.queryByRole('button', { name: 'Xem ảnh 1' })).toBeNull();
  }

  // Without a name the form is not valid, so the press is no real try and the photo is not held.
  test('after Back, where the receiver’s name was missing', async () => {
    await photograph();
    await press('Xác nhận');
    await screen.findByText(localize('khongduocdetrong'));
    pressBack();
    await expectNoPhoto();
  });

  test('after an incident', async () => {
    await photograph();
    endApp();
    // Reports an incident for the same bill, with the app ended before and after. The photo from
    // before it must not return for a later delivery.
    openScreen('ReportBill', { databill: { docode: 'DO5002001' }, type: '02' });
    await pick('Chọn sự cố', 'Xe hỏng dọc đường');
    await press('Xác nhận');
    await screen.findByText('Thành công');
    endApp();
    openScreen('LisBillDelivery');
    await expectNoPhoto();
  });

  test('unless that was confirmed without a signal: the next day it says from when it is', async () => {
    setClock('2026-03-01T17:00');
    // With a name and a photo the form is valid, so the press holds the draft before the request
    // fails.
    await photograph('Chị Lan');
    const mend = breakLine(() => 'request', silence);
    await press('Xác nhận');
    await screen.findByText(commonFailure);
    pressBack();
    endApp();
    mend();
    // The clock moves on to the next morning. The photo comes back, but marked with the day it was
    // taken, 01/03.
    setClock('2026-03-02T08:00');
    openScreen('LisBillDelivery');
    await open();
    await screen.findByRole('button', { name: 'Xem ảnh 1' });
    expect(screen.getByText('Ảnh ngày 01/03')).toBeVisible();
    expect(screen.getByDisplayValue('Chị Lan')).toBeVisible();
  });
});
