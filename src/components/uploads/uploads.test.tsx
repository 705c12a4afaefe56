/*
 * Drives the outbox end to end against a sandbox server, then checks what the server received and
 * what the outbox still holds. Before each test the photo file is written, `received` and `status`
 * are reset, a user is logged in and the outbox is started. Tests steer the server through
 * `status`, and act through `add` and `release`, or by rewriting the stored queue directly to
 * stage entries that normal use would not leave there. The last tests also open screens to see
 * what the user is told.
 */
import { File } from 'expo-file-system';

import { logInAs, openScreen } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { press } from '@test/user';
import { screen, waitFor } from '@testing-library/react-native';
import { startOutbox } from '@/api/client/outbox';
import { sectionUpload, UploadImageBill, type UploadSectionRequest } from '@/api/common/uploads';
import { cloneBillUCash } from '@/api/courier/expressIncidents';
import { DRIVER_USER_DATA_KEY, OUTBOX_KEY } from '@/constants/storageKeys';
import { expressPhoto } from '@/features/billPhotos/expressPhoto';
import { storage } from '@/platform/keyValue';
import { outbox } from '@/platform/outbox';

const uri = 'file:///mock/cache/a.jpg';
const section = 'section_img_driver_app';
const photo = (data: UploadSectionRequest['data'] = {}, from = uri) =>
  sectionUpload('Driver', {
    section,
    data: { object_id: undefined, img_type: 'trips', object_type: 'CHECK_OUT_ODO_NUMBER', ...data },
    photo: { uri: from },
    code: 'T7',
  });

let received: UploadSectionRequest[];
let status: number;

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  new File(uri).write('photo');
  received = [];
  status = 200;
  // `status` is read when a request arrives, not when the handler is set, so a test can change the
  // answer between two sends. Only 200 gives `success: true`.
  sandbox.answer(UploadImageBill, (request) => {
    received.push(request);
    return Response.json({ success: status === 200, message: 'Lỗi' }, { status });
  });
  logInAs();
  startOutbox();
});

test('a photo goes out from a phone that is full', async () => {
  const full = () => {
    throw new Error('No space left');
  };
  // Neither the file copy nor the stored queue can be written, so the photo can only go out
  // straight from its original place.
  const spies = [
    jest.spyOn(File.prototype, 'copy').mockImplementation(full),
    jest.spyOn(localStorage, 'setItem').mockImplementation(full),
  ];
  await outbox.add(photo({ object_id: 7 }));
  spies.forEach((spy) => spy.mockRestore());
  expect([outbox.all(), received.length]).toEqual([[], 1]);
});

test.each([401, 408, 429, 500])('status %i is no verdict, and the photo waits for its owner', async (failure) => {
  status = failure;
  expect(await outbox.add(photo())).toEqual({ end: 'no answer' });

  status = 200;
  storage.set(DRIVER_USER_DATA_KEY, JSON.stringify({ user_id: 'somebody else' }));
  expect(await outbox.release(outbox.all()[0]!.id)).toEqual({ end: 'no answer' });
  // The server would accept by now, so the count staying at 1 shows that the other user's login
  // alone held the photo back.
  expect(received).toHaveLength(1);
  logInAs();
  await waitFor(() => expect(outbox.all()).toEqual([]));
});

test('one that a server always fails on stops following every other upload', async () => {
  status = 500;
  await outbox.add(photo({ object_id: 1 }));
  // One `add` and two releases make three failures. Were the entry still following others, a
  // fourth 1 would show up among the requests for 2 and 3.
  for (let tries = 1; tries < 3; tries++) await outbox.release(outbox.all()[0]!.id);
  status = 200;
  for (const object_id of [2, 3]) await outbox.add(photo({ object_id }));
  expect(received.map(({ data }) => data.object_id)).toEqual([1, 1, 1, 2, 3]);
});

test('records travel without a photo, and no secret is stored', async () => {
  status = 500;
  sandbox.answer(cloneBillUCash, () => new Response('', { status }));
  const money = { do_code: 'B1', cod_request: '1000', emp_value: 'NV1' };
  const data = { id: 3, isInner: true, authorization: 'SECRET', 'x-auth-uuid': 'SECRET' };
  await outbox.add(sectionUpload('Driver', { section: 'tms_checkin_trip', data, code: 'T7' }));
  await outbox.add(photo({ img_base64: 'SECRET' }));
  await outbox.add({ subApp: 'QOX', operation: 'cloneBillUCash', fields: money, codes: ['B1'] });
  // A failed `add` does not count against entries already waiting: after three of them each still
  // stands at 1.
  expect(outbox.all()).toMatchObject([{ faults: 1 }, { faults: 1 }, { faults: 1 }]);
  expect(storage.getString(OUTBOX_KEY)).not.toContain('SECRET');
  expect(received[0]!.data).toEqual({
    id: 3,
    isInner: true,
    authorization: expect.stringMatching(/./),
    'x-auth-uuid': expect.any(String),
  });
});

test('the warning names what its user has waiting in this sub-app, whatever the clock and the store say', async () => {
  status = 500;
  await outbox.add(photo());
  await outbox.add(expressPhoto('RD', 'B1', { uri }));
  const [drivers, couriers] = outbox.all().map((entry) => ({ ...entry, since: entry.since + 3_600_000 }));
  const colleagues = { ...couriers, id: 'other', owner: 'NV9', codes: ['B2'] };
  // Of four stored elements one counts: the null is skipped, the driver's entry belongs to another
  // sub-app and the colleague's to another owner.
  storage.set(OUTBOX_KEY, JSON.stringify([null, drivers, couriers, colleagues]));

  openScreen('ReportBill');
  await press('Còn 1 ảnh chưa gửi: B1');
  expect(await screen.findByRole('button', { name: 'Xoá' })).toBeVisible();
});

test.each([
  ['silence', 500, 1],
  ['a refusal', 200, 0],
])('a record that only tells others of a step is not the user’s business: %s', async (_, failure, left) => {
  status = failure;
  // Replaces the shared handler, which would report success at 200; here 200 must be a refusal,
  // which leaves 0 entries, while 500 leaves 1.
  sandbox.answer(UploadImageBill, () => Response.json({ success: false, message: 'Lỗi' }, { status }));
  await outbox.add(
    sectionUpload('Driver', { section: 'tms_checkin_trip', data: { id: 3, isInner: true }, code: 'T7' }),
  );
  const stored = outbox.all().map((entry) => ({ ...entry, since: entry.since - 3_600_000 }));
  expect(stored).toHaveLength(left);
  storage.set(OUTBOX_KEY, JSON.stringify(stored));

  openScreen('MainTabDriver');
  // Waiting for the screen comes first, since the absence check below would pass trivially before
  // anything is rendered.
  await screen.findByText(/Chuyến nội đô/);
  expect(screen.queryByText(/chưa gửi/)).toBeNull();
});

test('what an unknown version has stored is refused, and says so', async () => {
  status = 500;
  await outbox.add(photo());
  const [entry] = outbox.all();
  storage.set(OUTBOX_KEY, JSON.stringify([{ ...entry, operation: 'unknown' }]));
  // The server is still at 500, which would give "no answer"; "refused" therefore comes from the
  // unknown operation itself, and the entry stays with its reason.
  expect(await outbox.release(entry!.id)).toMatchObject({ end: 'refused' });
  expect(outbox.all()).toMatchObject([{ state: 'refused', reason: expect.stringContaining('không còn gửi được') }]);
});
