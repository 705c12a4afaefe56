/*
 * Drives the camera's rules without a screen: texts go in as reads, and the tests check the dialog
 * state, the messages and what the sandbox has stored. `visitOf` makes a fresh visit on an emptied
 * code; at place 0 a bill is sent at once, at place 3 it first waits for a partner code.
 * `Date.now` moves only when a test or its `read` adds to `now`, while timers run in real time, so
 * a partner code that is left to save itself takes a real second.
 */
import { opened } from '@sandbox/Scan/tour';
import { sandbox } from '@test/setup';
import { insertItemScannedWarehouse_QOV } from '@/api/courier/warehouseScans';
import { onMessage } from '@/utils/messages';
import { cameraVisit, type Pairing } from './cameraVisit';

// Only the clock is ours: requests take their real way.
let now = 0;
beforeEach(() => void jest.spyOn(Date, 'now').mockImplementation(() => now));
afterEach(() => void jest.restoreAllMocks());

/**
 * Settles on the first message after the call. Where the answer comes within `read` itself, as for
 * a code that already has its verdict, this has to be called before the read.
 */
const nextMessage = () => new Promise<string>((heard) => onMessage(({ text }) => heard(text)));

function visitOf(place: number) {
  const code = sandbox.data.warehouse.codes[place]!;
  code.items = [];
  const dialog: Pairing = { isOpen: false, partnerCode: '' };
  // The same object is written into each time, so the `dialog` that a test took out at the start
  // shows the latest state.
  const visit = cameraVisit(opened(code), (pairing) => Object.assign(dialog, pairing));

  function read(...texts: string[]) {
    for (const text of texts) {
      // More than the 500 ms for which `readBill` rests after a bill; with a shorter step the next
      // bill would be dropped.
      now += 600;
      visit.read(text);
    }
  }
  // `read` has to follow the spread, so that it replaces the visit's own, which takes one text and
  // leaves the clock alone.
  return { ...visit, read, code, dialog };
}

test('a code that stays in view is sent once, however slow its answer', async () => {
  const sent: string[] = [];
  sandbox.answer(insertItemScannedWarehouse_QOV, ({ Bill }) => (sent.push(Bill), { ReturnCode: '200' }));
  const { read } = visitOf(0);
  read('KV1', 'KV1', 'KV1');
  expect(await nextMessage()).toBe('Quét đơn thành công !');
  const again = nextMessage();
  read('KV1');
  expect(await again).toBe('Đơn này đã quét rồi !');
  expect(sent).toEqual(['KV1']);
});

test('a parcel that is refused when the next one is in view is named', async () => {
  const { read } = visitOf(0);
  // By the time the first bill is answered the second is `inView`, so the message carries the code
  // in brackets.
  read('KV7000098', 'KV7000097');
  sandbox.reply(insertItemScannedWarehouse_QOV, { ReturnCode: '1', ReturnMessage: 'Vận đơn đang bị khóa' });
  expect(await nextMessage()).toBe('Vận đơn đang bị khóa (KV7000098)');
});

test('a code without an answer can be read again', async () => {
  const { read } = visitOf(0);
  // A 502 is no verdict, so nothing is kept for KV1 and the next read sends it anew.
  sandbox.answer(insertItemScannedWarehouse_QOV, () => new Response('', { status: 502 }));
  read('KV1');
  expect(await nextMessage()).toBe('Có lỗi xảy ra. Vui lòng thử lại. (KV1)');
  sandbox.reply(insertItemScannedWarehouse_QOV, { ReturnCode: '200' });
  read('KV1');
  expect(await nextMessage()).toBe('Quét đơn thành công !');
});

test('neither a bill given up nor a partner code in view is paired with the next bill', async () => {
  const { read, close, code, dialog } = visitOf(3);
  read('KV7000001');
  close();
  // KV7000002 opens the dialog and its repeat is skipped as the paired bill; the blank trims to
  // nothing; DT2 starts the timer, and while that runs KV7000009 is ignored.
  read('KV7000002', 'KV7000002', ' ', 'DT2', 'KV7000009');
  expect(dialog).toEqual({ isOpen: true, partnerCode: 'DT2' });
  expect(await nextMessage()).toBe('Quét đơn thành công !');
  read('DT2');
  expect(dialog.isOpen).toBe(false);
  expect(code.items).toMatchObject([{ bill: 'KV7000002', partnerCode: 'DT2' }]);
});

test('a partner code is offered for the next stamp of its bill, and for no other bill', async () => {
  const { read, type, save, close, dialog } = visitOf(3);
  read('KV7000005PK1');
  type('DT5');
  save();
  await nextMessage();
  // PK1 and PK2 share the bill KV7000005, so DT5 is kept. PK3 comes while PK2 waits, and is not
  // taken for a partner code.
  read('KV7000005PK2', 'KV7000005PK3');
  expect(dialog).toEqual({ isOpen: true, partnerCode: 'DT5' });
  close();
  read('KV7000001');
  expect(dialog).toEqual({ isOpen: true, partnerCode: '' });
});

// The first bill lies at another warehouse, the second is not known at all. Only the latter enters
// its pair in `swapped`, which must not let either code through for a different bill.
test.each(['KV7000061', 'KV0'])('neither code of the refused parcel %s becomes a partner code', async (bill) => {
  const { read, save, dialog } = visitOf(3);
  read(bill, 'DT1');
  save();
  await nextMessage();
  read('KV7000002', bill, 'DT1');
  expect(dialog).toEqual({ isOpen: true, partnerCode: '' });
});

test('the codes of a parcel that were read the wrong way round can be read again', async () => {
  const { read, save, code } = visitOf(3);
  read('DT1', 'KV7000001');
  save();
  expect(await nextMessage()).toBe('Đơn không tồn tại hoặc không nằm tại kho!');
  // The refusal of DT1 put KV7000001 into `swapped`, which lets it count as a bill although it
  // went out as a partner code, and lets DT1 be its partner code.
  read('KV7000001', 'DT1');
  save();
  await nextMessage();
  expect(code.items).toMatchObject([{ bill: 'KV7000001', partnerCode: 'DT1' }]);
});

test('neither code of the parcel before becomes the partner code of the next bill', async () => {
  const { read, close, dialog } = visitOf(3);
  read('KV7000001', 'DT1');
  await nextMessage();
  read('KV7000002', 'DT1', 'KV7000001', 'DT2');
  expect(dialog).toEqual({ isOpen: true, partnerCode: 'DT2' });
  // Stops the timer that DT2 started, which would otherwise send the bill after the test has
  // ended.
  close();
});

test('a parcel that was given up opens the dialog with neither of its codes', () => {
  const { read, close, dialog } = visitOf(3);
  read('KV7000001', 'DT1');
  close();
  read('DT1', 'KV7000001', 'DT1');
  expect(dialog.isOpen).toBe(false);
});

test('a bill whose dialog was closed counts again only after it has been out of view', () => {
  const { read, close, dialog } = visitOf(3);
  read('KV7000001');
  close();
  read('KV7000001', 'KV7000001', 'KV7000001');
  expect(dialog.isOpen).toBe(false);
  // KV7000001 was last seen 1200 ms before, which is still in view; otherwise it would be entered
  // as the partner code of KV7000002.
  read('KV7000002', 'KV7000001');
  expect(dialog).toEqual({ isOpen: true, partnerCode: '' });
  close();
  // With the step in `read` this makes 2600 ms since the bill was last seen, long enough to count
  // as gone.
  now += 2000;
  read('KV7000001');
  expect(dialog.isOpen).toBe(true);
});
