/*
 * Runs `takeStep` and `settleSteps` against the sandbox while requests or answers get lost, and
 * checks that each photo ends up with the bills that took the step. `deliver` sends a real
 * delivery with one shared photo, and `breakAt` decides by number which requests fail. The tests
 * then compare two sides: `kept`, what the outbox has in storage, and `stored`, what the service
 * has received. Photos leave in the background, so the final state is mostly awaited with
 * `waitFor`.
 */
import { breakLine, isOf, type Fault } from '@test/line';
import { File } from 'expo-file-system';

import { logInAs } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { waitFor } from '@testing-library/react-native';
import { startOutbox } from '@/api/client/outbox';
import { billPhoto } from '@/api/common/uploads';
import { billPhotoForm } from '@/api/courier/billPhotos';
import { fetchDetailsPink, postMultiPinkBills } from '@/api/courier/deliveries';
import { allDoubts, keepDoubt } from '@/components/data/records/doubts';
import { OUTBOX_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { outbox, type Entry } from '@/platform/outbox';
import { onMessage } from '@/utils/messages';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { settleSteps, startSettling, takeStep } from './billSteps';
import { confirmStep } from './confirmStep';

const courier = { partnerId: 'NV0123', cbPartnerID: 1000123 };
/**
 * Read from storage and not from the outbox itself, since this is what a closed app would find
 * again. Nothing stored counts as an empty list.
 */
const kept = () => JSON.parse(storage.getString(OUTBOX_KEY) ?? '[]') as Entry[];
/** The bills of each photo. */
const stored = () => sandbox.data.courier.photos.map(({ bills }) => bills);

/** Delivers these bills with one photo for all of them. */
function deliver(bills: string[]) {
  // The address comes from the bills, so another try for the same bills writes the same file
  // again.
  const uri = `file:///mock/cache/${bills.join()}.jpg`;
  new File(uri).write('photo');
  const photo = { uri, fileName: `${bills.join()}.jpg` };
  return takeStep({
    step: 'delivery',
    bills,
    photos: [billPhoto(billPhotoForm('sharedSignedCopy', photo, courier, { bills }))],
    submit: () =>
      postMultiPinkBills({
        billList: bills.map((bill) => ({ bill, codAmt: '0', zephraAmt: '0' })),
        receiverName: 'Lan',
        androidKey: 'demo',
      }),
    // A bill missing from this list is not taken for refused: `takeStep` looks it up. A reply
    // without the list leaves all of them to be looked up.
    taken: ({ successBillList = [] }) => successBillList,
  });
}

/** `faultOf` says what happens to the n-th request. */
function breakAt(faultOf: (n: number) => Fault) {
  // Counts from 1 and includes the lookups that follow a failed delivery, so the numbers in a test
  // depend on the order in which `takeStep` sends its requests.
  let count = 0;
  return breakLine(() => faultOf(++count));
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  logInAs();
  startOutbox();
});

test.each<[string, Fault]>([
  ['requests', 'request'],
  ['answers', 'answer'],
])('every third of the %s gets lost, and nothing else does', async (_, fault) => {
  // Requests 3, 6, 9 and so on fail, whatever they are for. Lost as a request, one never reaches
  // the service; lost as an answer, it has taken effect there unnoticed.
  const mend = breakAt((n) => (n % 3 === 0 ? fault : undefined));
  const bills = sandbox.data.courier.bills.filter(({ deliveredAt }) => !deliveredAt).map(({ code }) => code);
  for (const bill of bills) {
    let isDelivered = false;
    // The limit turns a bill that never gets through into a failed check instead of an endless
    // loop.
    for (let tries = 0; !isDelivered && tries < 5; tries++) {
      isDelivered = await deliver([bill]).then(
        ({ done }) => done.includes(bill),
        () => false,
      );
    }
    expect([bill, isDelivered]).toEqual([bill, true]);
  }
  mend();
  startOutbox(); // what still waits goes out with the next start
  await waitFor(() => expect(kept()).toEqual([]));
  expect(stored().flat().sort()).toEqual(bills);
  // Equal lists mean that no bill was delivered twice, although some were tried again.
  expect(sandbox.data.courier.deliveries.map(({ bill }) => bill)).toEqual(bills);
});

test('of several bills, the photo goes with those that are delivered', async () => {
  // The lookup says that KV404 can still take the step. As the delivery was answered, nothing is
  // still on its way, so this counts as not done and the photo drops that bill.
  sandbox.reply(fetchDetailsPink, { ReturnCode: '0' });
  expect((await deliver(['KV404', 'KV1002002', 'KV1002003'])).done).toEqual(['KV1002002', 'KV1002003']);
  await waitFor(() => expect(kept()).toEqual([]));
  expect(stored()).toEqual([['KV1002002', 'KV1002003']]);
});

test.each([
  ['the next try', () => deliver(['KV1002002'])],
  ['the next start', settleSteps],
])('of several bills one stays unclear until %s: it keeps the photo', async (_, goOn) => {
  // Request 1 is the delivery, 2 the lookup of KV1002001, which finds it delivered, and 3 the
  // lookup of KV1002002, which stays unknown. The photo is therefore sent for the first bill and
  // held once more for the second.
  const mend = breakAt((n) => (n === 1 || n === 3 ? 'answer' : undefined)); // of the delivery, and of the second lookup
  expect((await deliver(['KV1002001', 'KV1002002'])).done).toEqual(['KV1002001']);
  mend();
  await goOn();
  await waitFor(() => expect(kept()).toEqual([]));
  expect(stored()).toEqual([['KV1002001'], ['KV1002002']]);
});

test('what stays unclear after its courier has logged out waits for them, not for the next one', async () => {
  breakLine((request) => isOf(fetchDetailsPink, request) && 'request');
  // The other courier logs in while the delivery is being answered, so the photo is split between
  // its bills after the change. Both parts must still carry the first owner.
  sandbox.answer(postMultiPinkBills, () => {
    logInAs('courier');
    return { ReturnCode: '200', successBillList: ['KV1002001'] };
  });
  await deliver(['KV1002001', 'KV1002002']);
  expect(kept()).toMatchObject([
    { codes: ['KV1002001'], owner: 'NV0123' },
    { codes: ['KV1002002'], owner: 'NV0123', state: 'held' },
  ]);
});

test('a confirmation that a gateway repeats, and whose repeat is refused, still gets its photo', async () => {
  const { fetch } = sandbox;
  sandbox.fetch = async (request: Request) => {
    // The body of a request can be read once, hence the clone. The first sending delivers the
    // bill, and the caller sees the refusal of the second.
    await fetch(request.clone());
    return fetch(request);
  };
  expect(await deliver(['KV1002001'])).toMatchObject({
    done: ['KV1002001'],
    says: 'KV1002001: Vận đơn đã được giao',
  });
  await waitFor(() => expect(stored()).toEqual([['KV1002001']]));
});

test('a first try that lands after the second was refused gets its photo once the line is back', async () => {
  startSettling();
  // A gateway's 504 is no word from the service, so the try is remembered as one that may still
  // arrive.
  sandbox.answer(postMultiPinkBills, () => Response.json({ message: 'Gateway Timeout' }, { status: 504 }));
  await expect(deliver(['KV1002001'])).rejects.toThrow();
  sandbox.reply(postMultiPinkBills, { ReturnCode: '1', ReturnMessage: 'Đang xử lý' });
  // The refusal does not say that the bill is delivered, and the lookup finds it still open.
  // Because of the earlier try that proves nothing, so the photo stays.
  await expect(deliver(['KV1002001'])).rejects.toThrow('Đang xử lý');
  sandbox.data.courier.bills[0]!.deliveredAt = 1;
  // `startSettling` has registered `settleSteps` for this call. The lookup now finds the bill
  // delivered and lets the photo go.
  outbox.retry();
  await waitFor(() => expect(stored()).toEqual([['KV1002001']]));
});

test.each(['Hệ thống đang bảo trì', 'Vận đơn đã bị huỷ'])('"%s" does not pass for a delivery', async (says) => {
  // The delivery is lost but its lookup is answered, so the error carries the words of the lookup.
  // They leave open what became of the bill, hence the photo stays held.
  breakAt((n) => (n === 1 ? 'request' : undefined));
  sandbox.reply(fetchDetailsPink, { ReturnCode: '99', ReturnMessage: says });
  await expect(deliver(['KV1002001'])).rejects.toThrow(says);
  expect(kept()).toMatchObject([{ state: 'held', codes: ['KV1002001'] }]);
  expect(stored()).toEqual([]);
});

test.each([
  ['', (text: string) => text],
  [', also from the version that kept its number', (text: string) => text.replace('{', '{"appVersion":"1",')],
  [', nor is a transfer that was kept with it', (text: string) => text.replace('}', ',"transfer":{"Amount":5}}')],
])('an update of the app since the lost answer is no change of what was entered%s', async (_, keptBefore) => {
  const told: string[] = [];
  onMessage(({ text }) => told.push(text));
  const confirm = (appVersion: string, error: Error) =>
    confirmStep('delivery', { bill: 'KV1002001', receiverName: 'Lan', appVersion }, [], () => Promise.reject(error));

  await expect(confirm('1', new NoAnswer({}))).rejects.toThrow();
  // Puts the doubt back as if it had been kept in another form. `replace` changes the first brace
  // of a text, and a text without one stays as it is.
  keepDoubt({ ...allDoubts()[0]!, args: allDoubts()[0]!.args.map((text) => keptBefore(String(text))) });
  await confirm('2', new Refusal('Vận đơn đã được giao'));
  expect(told).toEqual(['KV1002001: Vận đơn đã được giao']);
});

test('a paper bill whose code belongs to another bill is refused, and its photo does not go there', async () => {
  const uri = 'file:///mock/cache/paper.jpg';
  new File(uri).write('photo');
  const record = () =>
    takeStep({
      step: 'paperBill',
      bills: ['LT001'],
      photos: [billPhoto(billPhotoForm('senderCopy', { uri, fileName: 'paper.jpg' }, courier, { bill: 'LT001' }))],
      submit: () => Promise.reject(new Refusal('Vận đơn đã tồn tại')),
    });
  // The code is typed by hand, so an existing bill is taken for someone else's and the first
  // refusal must forget the try. Were it remembered, the second refusal would pass for the success
  // of the first, and the photo would go to the wrong bill.
  await expect(record()).rejects.toThrow('Vận đơn đã tồn tại');
  await expect(record()).rejects.toThrow('Vận đơn đã tồn tại');
  expect([kept(), stored()]).toEqual([[], []]);
});

/**
 * The same name gives the same address, which is how `takeStep` recognises one photo sent again
 * under a corrected code.
 */
const photoAt = (name: string, bill: string, section: 'senderCopy' | 'signedCopy') => {
  const uri = `file:///mock/cache/${name}.jpg`;
  new File(uri).write(name);
  return billPhoto(billPhotoForm(section, { uri, fileName: `${name}.jpg` }, courier, { bill }));
};

test('a delivery that fails under one code of its bill leaves nothing behind when it succeeds under the other', async () => {
  const { code, doCode } = sandbox.data.courier.bills[0]!;
  const confirm = (bill: string, photo: string) =>
    takeStep({
      step: 'delivery',
      bills: [bill],
      // Both codes lead to the same own code. That is how the second try finds what the first left
      // under `doCode` and takes its photo off.
      ownCodeOf: () => code,
      photos: [photoAt(photo, bill, 'signedCopy')],
      submit: () =>
        postMultiPinkBills({
          billList: [{ bill, codAmt: '0', zephraAmt: '0' }],
          receiverName: 'Lan',
          androidKey: 'demo',
        }),
    });
  const mend = breakAt(() => 'request');
  await expect(confirm(doCode, 'first')).rejects.toThrow();
  mend();
  await confirm(code, 'second');
  await settleSteps();
  await waitFor(() => expect(kept()).toEqual([]));
  expect([stored(), allDoubts()]).toEqual([[[code]], []]);
});

test('the photo of a paper bill is not offered for its mistyped code once the right one has it', async () => {
  const record = (bill: string, submit: () => Promise<unknown>) =>
    takeStep({ step: 'paperBill', bills: [bill], photos: [photoAt('paper', bill, 'senderCopy')], submit });
  // A paper bill has no lookup, so without an answer it stays unknown and its photo is held.
  await expect(record('LT010', () => Promise.reject(new NoAnswer({})))).rejects.toThrow();
  expect(kept()).toMatchObject([{ codes: ['LT010'] }]);
  await record('LT001', async () => ({}));
  await waitFor(() => expect(kept()).toEqual([]));
  expect(stored()).toEqual([['LT001']]);
});

test('a photo may go as it is only while the service refuses its bill', async () => {
  const mend = breakAt(() => 'request');
  await expect(deliver(['KV1002001'])).rejects.toThrow();
  mend();
  sandbox.reply(fetchDetailsPink, { ReturnCode: '99', ReturnMessage: 'Hệ thống đang bảo trì' });
  await settleSteps();
  // The words settle nothing about the bill, so they are kept as the reason while the photo goes
  // on waiting.
  expect(kept()).toMatchObject([{ state: 'held', reason: 'Hệ thống đang bảo trì' }]);
  sandbox.reply(fetchDetailsPink, { ReturnCode: '0' });
  await settleSteps();
  // A lookup that succeeds has no words to show, and the old reason must go with them.
  expect(kept()[0]).not.toHaveProperty('reason');
});

test.each<[string, Fault, number]>([
  ['the service has the delivery: the photo follows', 'answer', 0],
  ['the delivery never arrived: the photo waits for the next try', 'request', 1],
])('the app is closed while it waits for the answer; %s', async (_, fault, waiting) => {
  const mend = breakAt((n) => (n === 1 ? fault : 'request')); // nor does it learn more by asking
  await expect(deliver(['KV1002001'])).rejects.toThrow();
  expect(kept()).toMatchObject([{ state: 'held', codes: ['KV1002001'] }]);

  mend();
  settleSteps();
  await waitFor(() => expect(kept()).toHaveLength(waiting));
  // Where the photo has to wait, the check above holds at once. The pause gives a photo sent by
  // mistake time to show up.
  await new Promise((resolve) => setTimeout(resolve, 50));
  // With 0 waiting this expects [0, 1], with 1 waiting [1, 0]: the one photo is on exactly one
  // side.
  expect([kept().length, stored().length]).toEqual([waiting, 1 - waiting]);

  if (waiting) await deliver(['KV1002001']);
  await waitFor(() => expect(stored()).toHaveLength(1));
  expect(kept()).toEqual([]);
});
