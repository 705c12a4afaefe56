/*
 * Drives the list of waiting photos from the courier's side. Each test leaves one upload in the
 * outbox, either held directly under a step name or left behind by a report that failed, and then
 * opens the list through `seeWaiting`. The button it presses there sends the photo, opens a form
 * or repeats the report. The outcome is read from the current route, the outbox and the records of
 * the sandbox, which the tests reach through the login and the photo file prepared before each of
 * them.
 */
import { File } from 'expo-file-system';

import { loseAnswer } from '@test/line';
import { currentRoute, logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { pick, press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { billPhoto, sectionUpload } from '@/api/common/uploads';
import { billPhotoForm } from '@/api/courier/billPhotos';
import { fetchDetailsPink } from '@/api/courier/deliveries';
import { transactionError } from '@/api/courier/payments';
import { makeOnce } from '@/components/data/records/make';
import { recordId } from '@/components/data/records/uploads';
import { OUTBOX_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { outbox, type Upload } from '@/platform/outbox';
import { expressPhoto } from './expressPhoto';
import { transferIncident } from './transferIncident';

const photo = { uri: 'file:///mock/cache/a.jpg' };
const courier = { partnerId: 'NV0123', cbPartnerID: 1000123 };
const bill = 'KV1002001';

beforeEach(() => {
  logInAs();
  new File(photo.uri).write('photo');
});

/** Opens the list of what waits, an hour later. */
async function seeWaiting() {
  // The age is changed in storage, so this has to come after `hold` and before the screen opens. A
  // `since` of 0 puts the entry at the start of 1970, older than any waiting time the list may ask
  // for.
  const entries = outbox.all().map((entry) => ({ ...entry, since: 0 }));
  storage.set(OUTBOX_KEY, JSON.stringify(entries));
  openScreen('ReportMulti', { params: { nobill: true } });
  // The text counts the photos, so this helper fits a test that has left exactly one.
  await press(/^Còn 1 ảnh chưa gửi/);
}

// The step stays refused to the end: pressing the button sends the photo although no delivery has
// been recorded for the bill.
test('the photo of a bill that its form takes no more can be sent as it is, and the service’s words say why', async () => {
  sandbox.reply(fetchDetailsPink, { ReturnCode: '1', ReturnMessage: 'Vận đơn đang đối soát' });
  await outbox.hold(billPhoto(billPhotoForm('signedCopy', photo, courier, { bill })), 'delivery');
  await seeWaiting();
  await screen.findByText('Vận đơn đang đối soát');
  await press('Vẫn gửi');
  await waitFor(() => expect(sandbox.data.courier.photos).toMatchObject([{ bills: [bill] }]));
});

// The second argument of `hold` becomes the entry's `record`, and `nextTryOf` picks the route by
// it. No refusal is set up here, so sending the photo as it is must not be offered.
test.each<[string, Upload, string]>([
  ['delivery', billPhoto(billPhotoForm('signedCopy', photo, courier, { bill })), 'PinkBillIndex'],
  ['expressDelivery', expressPhoto('RD', 'EX26090205', photo), 'DeliveryBill'],
])('the photo of an open %s leads back to its bill', async (step, upload, route) => {
  await outbox.hold(upload, step);
  await seeWaiting();
  expect(screen.queryByText('Vẫn gửi')).toBeNull();
  await press('Mở vận đơn');
  await waitFor(() => expect(currentRoute()?.name).toBe(route));
});

// The order's code takes the place of a bill code throughout: the photo is held under it, and both
// the pickup and the stored photo must carry it in the end.
test('the photo of a pickup that broke off leads back to its order, and goes with the next try', async () => {
  const { photos, pickups, pickupOrders } = sandbox.data.courier;
  const code = pickupOrders[2]!.doCode;
  await outbox.hold(billPhoto(billPhotoForm('senderCopyOfOrder', photo, courier, { bill: code })), 'pickup');
  await seeWaiting();
  await press('Mở vận đơn');
  // Waiting for the photo to show in the form proves that it was carried over before the step is
  // confirmed.
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await press('Xác nhận');
  await waitFor(() => expect(outbox.all()).toEqual([]));
  // Matching arrays compares their lengths too, so a second pickup or a photo sent twice would
  // fail here.
  expect([pickups, photos]).toMatchObject([[{ bill: code }], [{ bills: [code] }]]);
});

test('the photo of an incident goes out with a report, and never without one', async () => {
  const form = billPhotoForm('incident', photo, courier, { bill, record_id: recordId });
  // This record is none of the step names, so `nextTryOf` passes those by and recognises the entry
  // as one of an incident.
  await outbox.hold(billPhoto(form), 'a report that was found');
  await seeWaiting();
  expect(screen.queryByText('Vẫn gửi')).toBeNull();
  await press('Mở báo cáo');
  await screen.findByRole('button', { name: 'Xem ảnh 1' });
  await pick('Chọn sự cố', 'Xe hỏng dọc đường');
  await press('Xác nhận');
  await screen.findByText('Thành công');
  await waitFor(() => expect(outbox.all()).toEqual([]));
  // One photo, not two: the held one must not go out beside the one that the form sends.
  expect(sandbox.data.courier.photos).toHaveLength(1);
});

test('a disputed payment is reported again with its photo', async () => {
  const data = { bill, record_id: recordId } as never;
  const uploads = [sectionUpload('QOV', { section: 'qov_image_risk_payment', data, photo, code: bill })];
  // The line stays down after the lost answer until `mend` is called, so the first report ends in
  // doubt and its photo keeps waiting.
  const mend = loseAnswer(transactionError, { staysDown: true });
  const report = { Bill: bill, AndroidKey: 'key', Note: '' };
  await expect(makeOnce(transferIncident, [report], { uploads })).rejects.toThrow();
  mend();
  await seeWaiting();
  await press('Báo cáo lại');
  await screen.findByText('Báo cáo thành công');
  // `recordId` in the data marks where the number of the report belongs. By the time the photo
  // arrives, it has been replaced by a real number, here 2.
  await waitFor(() => expect(sandbox.data.courier.payments.uploads).toMatchObject([{ data: { bill, record_id: 2 } }]));
});
