/*
 * Plays a service that stores tolls in `stored`, breaks the line to it at chosen requests, and
 * presses again to see that a toll is neither stored twice nor lost. A test mostly goes the same
 * way: break the line, press, mend it, press again, then count the rows or read the message.
 * Between presses the doubts stay in storage, as they would across a restart. The photo tests add
 * the outbox, where uploads wait until the id of their record is known. A table for `isSameValue`,
 * by which rows are compared with what was sent, closes the file.
 */
import { File } from 'expo-file-system';

import { breakLine, isOf, loseAnswer, loseRequest } from '@test/line';
import { logInAs } from '@test/openScreen';
import { sandbox } from '@test/setup';
import { renderHook, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { sectionUpload, UploadImageBill } from '@/api/common/uploads';
import { making } from '@/api/client/engine';
import { openTransport } from '@/api/client/services';
import { DOUBTS_KEY, DRIVER_USER_DATA_KEY } from '@/constants/storageKeys';
import { storage } from '@/platform/keyValue';
import { outbox } from '@/platform/outbox';
import { startOutbox } from '@/api/client/outbox';
import { allDoubts, forgetDoubt } from './doubts';
import { recordKind } from './kinds';
import { followUp, makeOnce, settleUploads, useMake, useMakeAll } from './make';
import { isSameValue } from './sameValues';
import { deleteAlone, recordId, sendAlone } from './uploads';

type Toll = { trip: number; amount: number; at?: number };
type StoredToll = Toll & { id: number; created_at: string };

const listTolls = openTransport<[query: { trip: number }], { data: StoredToll[] }>('GET v1/tolls');
/**
 * Shared by the kinds below, which differ in how they know a new row. They all keep their doubts
 * under 'tripCost', the name that `settleUploads` is given.
 */
const tollRequest = {
  name: 'tripCost',
  subApp: 'Driver',
  make: making(openTransport<[toll: Toll]>('POST v1/tolls')),
} as const;

/**
 * As a stamp, `at` is left out when two presses are compared and when a row is compared with what
 * was sent. The list is asked by trip, so `shown` need not name the trip.
 */
const toll = recordKind(
  { ...tollRequest, about: ({ trip }) => trip, stamps: ['at'] },
  async ({ trip }) => (await listTolls({ trip })).data,
  {
    // A row dated before the doubt's `since` is an older toll, even if its amount is the same.
    newBy: ({ created_at }) => created_at,
    shown: ({ amount, at }) => ({ amount, at }),
    tell: ({ amount }) => `${amount} đ`,
  },
);

let stored: StoredToll[];
beforeEach(() => {
  stored = [];
  // Ids count up from 1 in the order of arrival, so an expected id also tells how many tolls had
  // been stored before.
  sandbox.answer(toll.make, (one) => {
    const record = { ...one, id: stored.length + 1, created_at: new Date().toISOString() };
    stored.push(record);
    return { success: true, data: record };
  });
  // `Number` lets a trip that comes as text find its rows, too.
  sandbox.answer(listTolls, ({ trip }) => ({ success: true, data: stored.filter((one) => one.trip === Number(trip)) }));
});

/**
 * Each call renders the hook anew and so stands for another visit to the form. A test that keeps
 * `make` presses again in the same form, which `judge` treats differently.
 */
const newForm = () => renderHook(() => useMake(toll)).result.current;
/**
 * Gives the first line of a failure's message, or 'stored', so that both outcomes can be compared
 * as text.
 */
const messageOf = (request: Promise<unknown>) =>
  request.then(
    () => 'stored',
    ({ message }: Error) => message.split('\n')[0],
  );

test('a lost answer is looked for at once, and what each press fills anew makes no other record of it', async () => {
  const make = newForm();
  // The toll is stored and its answer alone is lost. The line works again at once, so the look-up
  // within the same press finds the row. With `staysDown` that look-up fails as well, until `mend`
  // is called.
  loseAnswer(toll.make);
  expect(await make([{ trip: 1, amount: 50, at: 1 }])).toMatchObject({ id: 1, row: { amount: 50 } });
  const mend = loseAnswer(toll.make, { staysDown: true });
  await messageOf(make([{ trip: 1, amount: 70, at: 1 }]));
  mend();
  // `at` went from 1 to 2, but it is a stamp: content and form are the same, the verdict is
  // 'done', and the press gets record 2 instead of making a third.
  expect(await make([{ trip: 1, amount: 70, at: 2 }])).toMatchObject({ id: 2 });
  expect(stored).toHaveLength(2);
});

test('the service’s clock tells what is new, not the phone’s', async () => {
  // By the phone's clock this row is 660 seconds old and the one to come 600. The service's clock
  // is 600 seconds behind, so seen from there this row is a minute too old, and the other is made
  // just at the press. By the phone's clock, both would seem older than the request.
  stored = [{ id: 9, trip: 1, amount: 50, created_at: new Date(Date.now() - 660_000).toISOString() }];
  const { fetch } = sandbox;
  sandbox.fetch = async (request: Request) => {
    const answer = await fetch(request);
    // The phone is ten minutes ahead.
    answer.headers.set('date', new Date(Date.now() - 600_000).toUTCString());
    return answer;
  };
  // Stores the toll and still answers 504, like a gateway that has stopped waiting: the outcome is
  // unknown to the phone.
  sandbox.answer(toll.make, (one) => {
    stored.push({ ...one, id: 10, created_at: new Date(Date.now() - 600_000).toISOString() });
    return new Response('', { status: 504 });
  });
  // Brings an answer with the service's date to the phone before the press.
  await listTolls({ trip: 1 });
  expect(await newForm()([{ trip: 1, amount: 50 }])).toMatchObject({ id: 10 });
});

test('a doubt about one trip holds up no other, nor another user', async () => {
  const mend = loseAnswer(toll.make, { staysDown: true });
  await messageOf(newForm()([{ trip: 1, amount: 50 }]));
  mend();
  expect(await newForm()([{ trip: 2, amount: 50 }])).toMatchObject({ id: 2 });
  // Another user is logged in from here on. The doubt about trip 1 has the first user as its
  // owner, so the same toll goes out as record 3 without a word about record 1.
  localStorage.setItem('sync/DatauserDriver', JSON.stringify({ user_id: 'another' }));
  expect(await newForm()([{ trip: 1, amount: 50 }])).toMatchObject({ id: 3 });
});

test('like records that lose their answers together are each stored once', async () => {
  const { result } = renderHook(() => useMakeAll(toll));
  const tries = [50, 50, 70].map((amount) => ({ args: [{ trip: 1, amount }] as [Toll] }));
  const mend = loseAnswer(toll.make, { staysDown: true });
  await messageOf(result.current(tries));
  mend();
  // Sorted, since it does not matter which of the two like tolls gets which id. Three different
  // ids show that no row was taken for both tolls of 50.
  expect((await result.current(tries)).map(({ id }) => id).sort()).toEqual([1, 2, 3]);
  expect(stored).toHaveLength(3);
});

test('the second try is found like the first', async () => {
  const make = newForm();
  loseRequest(toll.make);
  await messageOf(make([{ trip: 1, amount: 50, at: 1 }]));
  const mend = loseAnswer(toll.make, { staysDown: true });
  await messageOf(make([{ trip: 1, amount: 50, at: 2 }]));
  mend();
  await make([{ trip: 1, amount: 50, at: 3 }]);
  // The first try did not arrive and the second did, without its answer. The third press has to
  // recognise the row of the second, so `at: 2` is the one row there is.
  expect(stored).toMatchObject([{ at: 2 }]);
});

test('a record whose answer is still to come is not taken for its like, which never arrived', async () => {
  const { result } = renderHook(() => useMakeAll(toll));
  const { fetch } = sandbox;
  let count = 0;
  let answer = () => {};
  const hasFailed = new Promise<void>((resolve) => (answer = resolve));
  sandbox.fetch = async (request: Request) => {
    if (!isOf(toll.make, request)) return fetch(request);
    // The first toll fails here without reaching the service, and its look-up starts while the
    // second one is under way.
    if (count++ === 0) return new Response('', { status: 502 });
    const reply = await fetch(request);
    // The second toll is stored by now, but its answer is held back for 50 ms. In that time the
    // look-up for the first sees a row that fits both, and has to wait for its rival's answer
    // before it decides.
    setTimeout(answer, 50);
    await hasFailed;
    return reply;
  };
  const made: unknown[] = [];
  const like = { args: [{ trip: 1, amount: 50 }] as [Toll] };
  await messageOf(result.current([like, like], ({ id }) => made.push(id)));
  // Id 1 is reported once, for the second toll. Had the first taken that row, `made` would be [1,
  // 1], and a toll that did not arrive would pass for stored.
  expect([made, stored.length]).toEqual([[1], 1]);
});

test('the same again hours later, from a list that stayed open, is another one', async () => {
  const make = newForm();
  const mend = loseAnswer(toll.make, { staysDown: true });
  await messageOf(make([{ trip: 1, amount: 50 }]));
  mend();
  const now = Date.now();
  // Four hours are far past the ten minutes within which a press in the same form means the same
  // record. The verdict for a stored like one is then 'tell' instead of 'done'.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + 4 * 3_600_000);
  expect(await messageOf(make([{ trip: 1, amount: 50 }]))).toMatch(/đã được ghi nhận: 50 đ/);
  // Its user now knows of the first toll, so pressing once more means another one.
  expect(await messageOf(make([{ trip: 1, amount: 50 }]))).toBe('stored');
  clock.mockRestore();
  expect(stored).toHaveLength(2);
});

test('another record does not wait for a slow answer, and its like is told of the first', async () => {
  const { fetch } = sandbox;
  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => (answer = resolve));
  sandbox.fetch = async (request: Request) => {
    // Read before `fetch`, which stores the toll itself: afterwards the count would be 1 and no
    // answer would be slow.
    const isSlow = isOf(toll.make, request) && stored.length === 0;
    const reply = await fetch(request);
    if (isSlow) await isAnswered;
    return reply;
  };
  const slow = newForm()([{ trip: 1, amount: 50 }]);
  await waitFor(() => expect(stored).toHaveLength(1));
  // `answer` is called further down, so this press would hang if it waited for the slow toll.
  expect(await messageOf(newForm()([{ trip: 1, amount: 70 }]))).toBe('stored');
  // The same content does wait: whether it is a repeat can be told once the first toll has its
  // answer.
  const like = messageOf(newForm()([{ trip: 1, amount: 50 }]));
  answer();
  await slow;
  expect(await like).toMatch(/đã được ghi nhận/);
  expect(stored).toHaveLength(2);
});

describe('records that no time tells from older ones', () => {
  // A row counts as new if it was not in the list read just before sending. Without that list the
  // doubt has no `known`, and a row that fits gives 'unclear' instead of 'stored'.
  const undated = recordKind(tollRequest, toll.listed!.rows, { newBy: 'list', shown: ({ amount }) => ({ amount }) });
  const newForm = () => renderHook(() => useMake(undated)).result.current;
  // Equal to the toll that the tests send, so its content cannot tell the two apart.
  const older = () => stored.push({ trip: 1, amount: 50, id: 9, created_at: '' });
  // A status of 500 comes from a service that does answer: `rowsBefore` does not try again, and a
  // look-up gives 'unclear', not 'silent'.
  const fault = () => Response.json({ message: 'Hệ thống đang bận' }, { status: 500 });

  test('go out while their list alone fails', async () => {
    sandbox.answer(listTolls, fault);
    expect(await messageOf(newForm()([{ trip: 1, amount: 50 }]))).toBe('stored');
  });

  test('are found when a gateway has lost the first request for their list, too', async () => {
    // Loses one request for the list. `rowsBefore` has up to three tries, and the second brings
    // the empty list by which the new row is known afterwards.
    loseRequest(listTolls);
    loseAnswer(toll.make);
    expect(await messageOf(newForm()([{ trip: 1, amount: 50 }]))).toBe('stored');
  });

  test.each([
    ['fails', fault],
    ['is refused', () => ({ success: false as const, message: 'Hệ thống đang bận' })],
  ])('are not taken for an older one after a list that %s: their user decides', async (_, reply) => {
    older();
    const make = newForm();
    sandbox.answer(listTolls, reply as never);
    // The new toll does not arrive, so row 9 is the only one that looks like it. Taking it for the
    // new one would lose the toll.
    loseRequest(toll.make);
    await expect(make([{ trip: 1, amount: 50 }])).rejects.toThrow(/hãy kiểm tra trước khi gửi lại/);
    sandbox.answer(listTolls, () => ({ success: true, data: stored }));
    // The list comes again and shows row 9, but there is still no `known`, so the fate stays
    // 'unclear'. Since its user has been asked, the verdict is now 'replace' and the toll goes
    // out.
    expect(await messageOf(make([{ trip: 1, amount: 50 }]))).toBe('stored');
    expect(stored).toHaveLength(2);
  });
});

test('a service that lists nothing leaves the decision to the user', async () => {
  // Without rows and marks the kind has no `listed`, so there is nothing to look the toll up in.
  const { result } = renderHook(() => useMake(recordKind(tollRequest)));
  loseAnswer(toll.make);
  await expect(result.current([{ trip: 1, amount: 50 }])).rejects.toThrow(/Hệ thống có thể đã ghi nhận/);
  await result.current([{ trip: 1, amount: 50 }]);
  // The first toll had arrived after all. The second is there because its user chose to send it
  // again.
  expect(stored).toHaveLength(2);
});

test('what nobody has sent again for a week is no longer in doubt', async () => {
  const make = newForm();
  const mend = loseAnswer(toll.make, { staysDown: true });
  await messageOf(make([{ trip: 1, amount: 50 }]));
  mend();
  const now = Date.now();
  // Eight days, one more than the week for which a doubt counts. After four hours this press would
  // be told of the stored toll; here it goes straight through and makes a second one.
  jest.spyOn(Date, 'now').mockImplementation(() => now + 8 * 86_400_000);
  await make([{ trip: 1, amount: 50 }]);
  jest.restoreAllMocks();
  expect(stored).toHaveLength(2);
});

// `unitOf` compares the first two by the second, the third by the minute and the last by the day.
// A toll sent at 08:00:30 and dated 08:00 would otherwise seem older than its own request.
test.each(['YYYY-MM-DDTHH:mm:ss.SSSZ', 'YYYY-MM-DD HH:mm:ss', 'YYYY-MM-DD HH:mm', 'YYYY-MM-DD'])(
  'a record that the service dates as %s is found',
  async (format) => {
    sandbox.answer(toll.make, (one) => {
      stored.push({ ...one, id: 1, created_at: dayjs().format(format) });
      return new Response('', { status: 504 });
    });
    expect(await newForm()([{ trip: 1, amount: 50 }])).toMatchObject({ id: 1 });
  },
);

describe('several tolls whose answers were lost together', () => {
  const tries = [50, 70].map((amount) => ({ args: [{ trip: 1, amount }] as [Toll] }));
  const newForm = () => renderHook(() => useMakeAll(toll)).result.current;

  async function loseBoth() {
    const makeAll = newForm();
    // Tolls arrive and lose their answers, while other requests, such as those for the list, do
    // not even arrive. Both tolls are thus stored and both stay in doubt.
    const mend = breakLine((request) => (isOf(toll.make, request) ? 'answer' : 'request'));
    await messageOf(makeAll(tries));
    mend();
    expect(stored).toHaveLength(2);
    // The same form is handed back, so that a test can choose between pressing there again and
    // coming from a new one.
    return makeAll;
  }

  test('a look-up that fails for one leaves the other in doubt, too', async () => {
    const makeAll = await loseBoth();
    let looks = 0;
    // Counts requests for the list alone: the first look-up gets through and the second is lost.
    const mend = breakLine((request) => isOf(listTolls, request) && ++looks === 2 && 'request');
    expect(await messageOf(makeAll(tries))).not.toBe('stored');
    mend();
    // The toll that was found at the failed press must be remembered, or this press would send it
    // anew.
    expect(await makeAll(tries)).toMatchObject([{ id: 1 }, { id: 2 }]);
    expect(stored).toHaveLength(2);
  });

  test('a like one that arrives late is not taken for the first, which was found already', async () => {
    const like = [50, 50].map((amount) => ({ args: [{ trip: 1, amount }] as [Toll] }));
    const makeAll = newForm();
    const mend = loseRequest(toll.make, { staysDown: true });
    await messageOf(makeAll(like));
    mend();
    // Puts the newest row first. Whoever searched by likeness alone would now come upon row 2
    // before row 1.
    const arrive = (id: number) => stored.unshift({ trip: 1, amount: 50, id, created_at: new Date().toISOString() });
    arrive(1);
    // Finds row 1 for the first doubt and notes it as its owner. At the next press that doubt
    // keeps row 1, which leaves row 2 to the second, and nothing has to be sent.
    await followUp(toll, allDoubts()[0]!);
    arrive(2);
    await makeAll(like);
    expect(stored).toHaveLength(2);
  });

  test.each([1, 2])('after a restart, one that did not arrive at press %i is not taken for its like', async (press) => {
    const like = [50, 50].map((amount) => ({ args: [{ trip: 1, amount }] as [Toll] }));
    const makeAll = newForm();
    if (press === 2) {
      const mend = loseAnswer(toll.make, { staysDown: true });
      await messageOf(makeAll(like));
      mend();
    }
    let sent = press - 1; // the first toll goes through at the first press, or is found at the second
    // The count goes up with a toll, and once it has passed 1, that toll and whatever follows are
    // lost, look-ups included. At press 1 this hits the second toll sent; at press 2 the count
    // starts at 1, so it hits the first one that is sent again.
    const mend = breakLine((request) => (isOf(toll.make, request) ? ++sent > 1 : sent > 1) && 'request');
    await messageOf(makeAll(like));
    mend();
    // Sends the second toll alone. The row of the first looks just like it, and what keeps this
    // press from taking it is the owner noted for that row.
    await newForm()(like.slice(1));
    expect(stored).toHaveLength(2);
  });

  test('whoever comes from a new form is told of each', async () => {
    await loseBoth();
    // Both tolls are stored, but the press comes from another form: the verdict is 'tell' for
    // each, and one message names the two.
    expect(await messageOf(newForm()(tries))).toMatch(/đã được ghi nhận: 50 đ; 70 đ\. Nhấn lại/);
  });

  test('whoever comes when only one has arrived is told to send the rest alone', async () => {
    let sent = 0;
    // The first toll is stored without an answer; the second and the look-ups do not get through.
    const mend = breakLine((request) => (isOf(toll.make, request) && ++sent === 1 ? 'answer' : 'request'));
    await messageOf(newForm()(tries));
    mend();
    const makeAll = newForm();
    await expect(makeAll(tries)).rejects.toThrow(/ghi nhận: 50 đ\.\nPhần còn lại .* Hãy bỏ phần đã ghi nhận/);
    // Follows the message: the toll that is stored is taken out, and the rest goes alone.
    await makeAll(tries.slice(1));
    expect(stored).toMatchObject([{ amount: 50 }, { amount: 70 }]);
  });
});

test('a look-up that a session’s end has refused does not say that nothing is stored', async () => {
  const make = newForm();
  const mend = loseAnswer(toll.make, { staysDown: true });
  await messageOf(make([{ trip: 1, amount: 50 }]));
  mend();
  // A 401 makes the fate 'silent'. If it passed for an empty list, the fate would be 'missing',
  // the verdict 'replace', and 70 would be stored next to the 50 that it corrects.
  sandbox.answer(listTolls, () => Response.json({ message: 'Hết phiên' }, { status: 401 }));
  expect(await messageOf(make([{ trip: 1, amount: 70 }]))).toBe('Hết phiên');
  expect(stored).toHaveLength(1);
  sandbox.answer(listTolls, () => ({ success: true, data: stored }));
  // The look-up now finds the 50. What is sent differs from it, so the verdict is 'tell' and its
  // user decides about the 70.
  expect(await messageOf(make([{ trip: 1, amount: 70 }]))).toMatch(/đã được ghi nhận: 50 đ/);
});

test.each([
  ['of another version', { args: [null], known: undefined }],
  ['without what was sent', { args: undefined }],
])('a doubt %s holds nobody up', async (_, other) => {
  const make = newForm();
  const mend = loseRequest(toll.make, { staysDown: true });
  await messageOf(make([{ trip: 1, amount: 50 }]));
  mend();
  const [doubt] = JSON.parse(storage.getString(DOUBTS_KEY)!) as object[];
  // JSON leaves out a field that is undefined, so one doubt comes back without `args` and
  // `allDoubts` drops it. The other passes, but taking `trip` from null throws, and `unlisted`
  // makes 'missing' of that: the toll may go out.
  storage.set(DOUBTS_KEY, JSON.stringify([{ ...doubt, ...other }]));
  expect(await messageOf(make([{ trip: 1, amount: 50 }]))).toBe('stored');
});

test('a doubt that an earlier version has kept, with its id as a number, is still found', async () => {
  const mend = loseAnswer(toll.make, { staysDown: true });
  await messageOf(newForm()([{ trip: 1, amount: 50 }]));
  mend();
  const doubts = JSON.parse(storage.getString(DOUBTS_KEY)!) as object[];
  // The trip is kept here as the bare text 1, while the new form sends it as a number. The doubt
  // must be matched all the same, or the toll would be stored twice.
  storage.set(DOUBTS_KEY, JSON.stringify(doubts.map((doubt) => ({ ...doubt, about: '1' }))));
  expect(await messageOf(newForm()([{ trip: 1, amount: 50 }]))).toMatch(/đã được ghi nhận/);
  expect(stored).toHaveLength(1);
});

test('an id is the same as a number and as text', async () => {
  const make = newForm();
  const mend = loseAnswer(toll.make, { staysDown: true });
  await messageOf(make([{ trip: 1, amount: 50 }]));
  mend();
  expect(await messageOf(newForm()([{ trip: '1' as never, amount: 50 }]))).toMatch(/đã được ghi nhận/);
});

describe('photos', () => {
  const photo = { uri: 'file:///mock/cache/toll.jpg' };
  // `recordId` holds the place of an id that does not exist yet. The tests see the real one in
  // `sent`, once the record has it.
  const data = { object_id: recordId, img_type: 'trips', object_type: 'TOLL' } as const;
  const uploads = [sectionUpload('Driver', { section: 'section_img_driver_app', data, photo, code: 'Phí' })];
  const sent: unknown[] = [];

  beforeEach(() => {
    sent.length = 0;
    // The photo has to exist as a file, since a press whose photo cannot be read fails.
    new File(photo.uri).write('photo');
    logInAs();
    startOutbox();
    sandbox.answer(UploadImageBill, ({ data }) => {
      sent.push(data.object_id);
      return { success: true };
    });
  });

  test.each([
    ['when it is answered', async () => void (await newForm()([{ trip: 1, amount: 50 }], { uploads }))],
    [
      'after a restart, once the service lists it',
      async () => {
        const mend = loseAnswer(toll.make, { staysDown: true });
        await messageOf(newForm()([{ trip: 1, amount: 50 }], { uploads }));
        mend();
        // Goes by the name of the kind, which is what a kept doubt still knows of it after a
        // restart.
        await settleUploads({ tripCost: (doubt) => followUp(toll, doubt) });
      },
    ],
  ])('follow their record under its id %s', async (_, run) => {
    await run();
    while (outbox.all().length > 0) await new Promise((resolve) => setTimeout(resolve));
    expect(sent).toEqual([1]);
  });

  test('find their record in the list when the reply does not name it as declared', async () => {
    // An empty id counts as none, so the reply cannot say where the photo belongs. The row in the
    // list has to give the id.
    const unnamed = { ...toll, idIn: () => '' };
    await renderHook(() => useMake(unnamed)).result.current([{ trip: 1, amount: 50 }], { uploads });
    await waitFor(() => expect(sent).toEqual([1]));
  });

  test('of a try that was corrected do not follow the right one', async () => {
    const make = newForm();
    const [one, other] = likeTolls();
    const photos = listenForPhotos();
    const mend = breakLine(() => 'request');
    await messageOf(make([{ trip: 1, amount: 50 }], { uploads: one!.uploads }));
    expect(outbox.held()).toHaveLength(1);
    // Nothing can be looked up while the line is down, so the verdict on this correction is 'wait'
    // and the 70 is not sent yet.
    await messageOf(make([{ trip: 1, amount: 70 }], { uploads: other!.uploads }));
    mend();
    await make([{ trip: 1, amount: 70 }], { uploads: other!.uploads });
    await settle();
    await allGone();
    // The photo 'one' belonged to the try with 50 and must go with it: 'two' alone follows record
    // 1, and no doubt stays behind.
    expect([photos, allDoubts()]).toEqual([[[1, 'two']], []]);
  });

  test('of a record that is refused do not stay behind', async () => {
    sandbox.answer(toll.make, () => ({ success: false, message: 'Chuyến đã kết thúc' }));
    expect(await messageOf(newForm()([{ trip: 1, amount: 50 }], { uploads }))).toBe('Chuyến đã kết thúc');
    expect(outbox.all()).toEqual([]);
  });

  const settle = () => settleUploads({ tripCost: (doubt) => followUp(toll, doubt) });
  const allGone = async () => {
    await waitFor(() => expect(outbox.all()).toEqual([]));
  };

  test('that went out meanwhile do not go with the next press again', async () => {
    const make = newForm();
    const mend = loseAnswer(toll.make, { staysDown: true });
    await messageOf(make([{ trip: 1, amount: 50 }], { uploads }));
    mend();
    await settle();
    await allGone();
    // The photo went out under id 1 when `settle` found the record. The doubt keeps its mark in
    // `sent`, by which this press leaves it out.
    await make([{ trip: 1, amount: 50 }], { uploads });
    await allGone();
    expect(sent).toEqual([1]);
  });

  test('that went out one after another do not go again either', async () => {
    const make = newForm();
    const mend = loseAnswer(toll.make, { staysDown: true });
    await messageOf(make([{ trip: 1, amount: 50 }], { uploads }));
    mend();
    await settle();
    await allGone();
    const other = { ...uploads[0]!, photo: { ...uploads[0]!.photo!, uri: 'file:///mock/cache/second.jpg' } };
    new File(other.photo.uri).write('photo');
    // Held under the id of the same doubt, the second photo goes out in a round of its own. Its
    // mark has to join that of the first: if it took its place, the first would go again.
    await outbox.hold(other, allDoubts()[0]!.id);
    await settle();
    await allGone();
    await make([{ trip: 1, amount: 50 }], { uploads: [...uploads, other] });
    await allGone();
    expect(sent).toEqual([1, 1]);
  });

  test('of a step that there is only once hide it from nobody else who takes it', async () => {
    const passage = recordKind({ ...tollRequest, about: ({ trip }) => trip }, toll.listed!.rows, {
      newBy: 'content',
      // Shows nothing to compare, so whatever row the trip has passes for the step.
      shown: () => ({}),
    });
    const mend = loseAnswer(toll.make, { staysDown: true });
    await messageOf(makeOnce(passage, [{ trip: 1, amount: 50 }], { uploads }));
    mend();
    await settleUploads({ tripCost: (doubt) => followUp(passage, doubt) });
    storage.set(DRIVER_USER_DATA_KEY, JSON.stringify({ user_id: 'another' }));
    // This user's request does not arrive, so the look-up can find nothing but the first user's
    // row. That is right for a step there is only once: with 'content', `claim` notes no owner who
    // would hide it.
    loseRequest(toll.make);
    expect(await messageOf(makeOnce(passage, [{ trip: 1, amount: 50 }]))).toBe('stored');
  });

  // The tolls are equal, and the text in their photos is what tells them apart.
  const likeTolls = () =>
    ['one', 'two'].map((text) => {
      const uri = `file:///mock/cache/${text}.jpg`;
      new File(uri).write(text);
      return {
        args: [{ trip: 1, amount: 50 }] as [Toll],
        uploads: [{ ...uploads[0]!, photo: { ...uploads[0]!.photo!, uri } }],
      };
    });

  // Takes the place of the answer that fills `sent`, and notes the content of a photo next to the
  // id that it went to.
  function listenForPhotos() {
    const photos: unknown[] = [];
    sandbox.answer(UploadImageBill, ({ data }) => {
      photos.push([data.object_id, atob(String(data.img_base64))]);
      return { success: true };
    });
    return photos;
  }

  test('of like records stay apart when only the first has arrived', async () => {
    const makeAll = renderHook(() => useMakeAll(toll)).result.current;
    const like = likeTolls();
    const photos = listenForPhotos();
    const mend = loseRequest(toll.make, { staysDown: true });
    await messageOf(makeAll(like));
    mend();
    // The first toll turns up late, as row 1. Either doubt fits it.
    stored.push({ trip: 1, amount: 50, id: 1, created_at: new Date().toISOString() });
    await settle();
    await waitFor(() => expect(photos).toHaveLength(1));
    // Row 1 has its owner by now. This second round must not give it to the other doubt, or the
    // photo 'two' would follow it, too.
    await settle();
    await makeAll(like);
    await allGone();
    expect(photos).toEqual([
      [1, 'one'],
      [2, 'two'],
    ]);
  });

  describe('or money that its user has sent without the record', () => {
    // Names object 7 instead of `recordId`, so it needs no record and its user can send it alone.
    const money = [
      sectionUpload('Driver', { section: 'section_img_driver_app', data: { ...data, object_id: 7 }, code: 'Phí' }),
    ];
    const like: Parameters<ReturnType<typeof newForm>> = [[{ trip: 1, amount: 50 }], { uploads: money }];

    async function loseMoney() {
      const mend = loseRequest(toll.make, { staysDown: true });
      await messageOf(newForm()(...like));
      mend();
      return outbox.all()[0]!;
    }

    // The numbers are the days that pass and how often the money has gone out in the end, counting
    // the time its user sent it alone.
    test.each([
      ['does not go with the next try', 0, 1],
      ['is not that of another day, which goes, too', 1, 2],
    ])('%s', async (_, days, times) => {
      await sendAlone(await loseMoney());
      const now = Date.now();
      const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + days * 86_400_000);
      await newForm()(...like);
      await allGone();
      clock.mockRestore();
      expect(sent).toHaveLength(times);
    });

    test('goes again with the next try when it was refused and deleted', async () => {
      const money = await loseMoney();
      sandbox.answer(UploadImageBill, () => ({ success: false, message: 'Chưa có phí' }));
      await sendAlone(money);
      await deleteAlone(money);
      // `push` returns the new length, which is at least 1, so this notes the upload and answers
      // with success. The refusal above notes nothing, which leaves the next try as the one that
      // counts.
      sandbox.answer(UploadImageBill, ({ data }) => ({ success: !!sent.push(data.object_id) }));
      await newForm()(...like);
      await allGone();
      expect(sent).toHaveLength(1);
    });

    test('does not go again when that record is then refused', async () => {
      const make = newForm();
      sandbox.answer(toll.make, async () => {
        // Its user sends the money while the toll is still on its way. The toll is then refused,
        // but the money is gone already, and the next press must know that.
        await sendAlone(outbox.all()[0]!);
        return { success: false, message: 'Thử lại sau' };
      });
      expect(await messageOf(make(...like))).toBe('Thử lại sau');
      sandbox.answer(toll.make, () => ({ success: true, data: { id: 1 } }));
      await make(...like);
      await allGone();
      expect(sent).toHaveLength(1);
    });
  });

  test('of a record that was given up while the service was asked for it stay with the user', async () => {
    const mend = loseRequest(toll.make, { staysDown: true });
    await messageOf(newForm()([{ trip: 1, amount: 50 }], { uploads }));
    mend();
    sandbox.answer(listTolls, () => {
      // The doubt is given up after the look-up has begun, and the list then shows a row that
      // fits. The photo must not follow that row: it stays held.
      forgetDoubt(allDoubts()[0]!);
      return { success: true, data: [{ trip: 1, amount: 50, id: 1, created_at: new Date().toISOString() }] };
    });
    await settle();
    expect([outbox.held().length, allDoubts()]).toEqual([1, []]);
  });

  test('of like records stay apart when the first was refused and the second is found', async () => {
    const makeAll = renderHook(() => useMakeAll(toll)).result.current;
    const like = likeTolls();
    const photos = listenForPhotos();
    let count = 0;
    // The first toll, with photo 'one', is refused. The second, with 'two', becomes row 1 but gets
    // a 504. A third request, for the toll that was refused, becomes row 2.
    sandbox.answer(toll.make, (one) => {
      if (++count === 1) return { success: false, message: 'Thử lại sau' };
      stored.push({ ...one, id: stored.length + 1, created_at: new Date().toISOString() });
      return count === 2 ? new Response('', { status: 504 }) : { success: true, data: stored.at(-1) };
    });
    let looks = 0;
    // Fails the look-up that follows the 504, so that the second toll is still in doubt when
    // `settle` runs.
    const mend = breakLine((request) => isOf(listTolls, request) && ++looks === 1 && 'request');
    await messageOf(makeAll(like));
    mend();
    await settle();
    await makeAll(like);
    await allGone();
    expect(photos).toEqual([
      [1, 'two'],
      [2, 'one'],
    ]);
  });

  test('follow the record that is right for them once their user has put two amounts the right way round', async () => {
    const makeAll = renderHook(() => useMakeAll(toll)).result.current;
    const photos = listenForPhotos();
    const costs = (...amounts: number[]) =>
      likeTolls().map((one, index) => ({ ...one, args: [{ trip: 1, amount: amounts[index]! }] as [Toll] }));
    const mend = loseAnswer(toll.make, { staysDown: true });
    await messageOf(makeAll(costs(50, 70)));
    mend();
    // The photos stay in their places while the amounts change theirs: 'one' now belongs to the
    // 70. Both amounts have their record in the end, and no third is made.
    await makeAll(costs(70, 50));
    await allGone();
    expect(stored).toHaveLength(2);
    // Looked up by amount, since the order in which the two were stored is not what is tested.
    const idOf = (amount: number) => stored.find((one) => one.amount === amount)?.id;
    expect(photos.sort()).toEqual(
      [
        [idOf(70), 'one'],
        [idOf(50), 'two'],
      ].sort(),
    );
  });

  test('are not let go by the line’s return while the next press replaces them', async () => {
    const make = newForm();
    // As those of a trip's costs, whose fields hold the time.
    const uploadsAt = (time: number) => [
      sectionUpload('Driver', {
        section: 'section_img_driver_app',
        data: { ...data, object_type: `TOLL_${time}` },
        photo,
        code: 'Phí',
      }),
    ];
    // The time in the fields makes the uploads of the two presses differ, though the photo is the
    // same. One of them may go out, not both.
    const mend = loseAnswer(toll.make, { staysDown: true });
    await messageOf(make([{ trip: 1, amount: 50 }], { uploads: uploadsAt(1) }));
    mend();
    const { copy } = File.prototype;
    File.prototype.copy = async function (...args) {
      // Put back at the first call, so that this happens once and what `settle` does meanwhile
      // finds the usual `copy`. The line thus returns just while the second press is copying its
      // photo.
      File.prototype.copy = copy;
      await settle();
      await copy.apply(this, args);
    };
    await make([{ trip: 1, amount: 50 }], { uploads: uploadsAt(2) });
    await allGone();
    expect(sent).toEqual([1]);
  });

  test('go out with the next login when their user has left before the answer', async () => {
    const { fetch } = sandbox;
    const user = storage.getString(DRIVER_USER_DATA_KEY)!;
    sandbox.fetch = async (request: Request) => {
      const reply = await fetch(request);
      // The toll is stored, but its user is logged out before the answer is read, so the photo has
      // to wait.
      if (isOf(toll.make, request)) storage.delete(DRIVER_USER_DATA_KEY);
      return reply;
    };
    await newForm()([{ trip: 1, amount: 50 }], { uploads });
    expect(sent).toEqual([]);
    // The login alone must set the photo going: nothing here calls `settle`.
    storage.set(DRIVER_USER_DATA_KEY, user);
    await allGone();
    expect(sent).toEqual([1]);
  });

  test('that cannot be read hold up the second press, and make no second record', async () => {
    const make = newForm();
    const mend = loseAnswer(toll.make, { staysDown: true });
    await messageOf(make([{ trip: 1, amount: 50 }], { uploads }));
    mend();
    const gone = sectionUpload('Driver', {
      section: 'section_img_driver_app',
      data,
      photo: { uri: 'file:///mock/cache/gone.jpg' },
      code: 'Phí',
    });
    // No file was written for this photo, so the press fails. The doubt has to outlive that, or
    // the next press would store the toll a second time.
    expect(await messageOf(make([{ trip: 1, amount: 50 }], { uploads: [gone] }))).toMatch(/Không đọc được ảnh/);
    await make([{ trip: 1, amount: 50 }], { uploads });
    expect(stored).toHaveLength(1);
  });

  test('stay while nobody knows whether the service refuses a repeat', async () => {
    const make = newForm();
    const mend = loseRequest(toll.make, { staysDown: true });
    await messageOf(make([{ trip: 1, amount: 50 }], { uploads }));
    mend();
    // The first try arrives late, just before the second one.
    sandbox.answer(toll.make, (one) => {
      // The refusal means that the toll is there already, and the list fails from now on, so
      // nobody can tell. Dropping the photo as after a plain refusal would lose it for row 1.
      stored.push({ ...one, id: 1, created_at: new Date().toISOString() });
      sandbox.answer(listTolls, () => new Response('', { status: 504 }));
      return { success: false, message: 'Phí đã tồn tại' };
    });
    expect(await messageOf(make([{ trip: 1, amount: 50 }], { uploads }))).toBe('Phí đã tồn tại');
    sandbox.answer(listTolls, () => ({ success: true, data: stored }));
    // The list answers again and shows row 1, which the photo can now follow.
    await settle();
    await allGone();
    expect(sent).toEqual([1]);
  });

  test('wait while the record may still be stored, and go with the next try', async () => {
    const make = newForm();
    const mend = loseRequest(toll.make, { staysDown: true });
    await messageOf(make([{ trip: 1, amount: 50 }], { uploads }));
    // Held, not waiting to be sent: without a record there is no id to put in place of `recordId`.
    expect(outbox.all()).toMatchObject([{ state: 'held' }]);
    mend();
    await make([{ trip: 1, amount: 50 }], { uploads });
    while (outbox.all().length > 0) await new Promise((resolve) => setTimeout(resolve));
    expect(sent).toEqual([1]);
  });
});

// The first value is what the service shows, the second what was sent. Numbers count by value,
// blanks are trimmed, and nothing shown equals a blank or 0. Of a link, a signature or token may
// differ, but not the `id`. Times match within a second: 0.7 seconds apart is the same, 2 seconds
// is not. A day matches its midnight in UTC and in UTC+7, where 17:00Z on the 4th is the start of
// the 5th. Lists need the same length, while a field that an object does not show is passed over.
test.each([
  ['50000.00', 50000, true],
  ['007', '7', true],
  [' Kho  2 ', 'Kho 2', true],
  ['2026-03-05 gọi lại', '2026-03-05 gọi lại', true],
  ['2026-03-05 gọi lại', '2026-03-05 gặp', false],
  ['https://files/1.jpg?X-Amz-Date=1&X-Amz-Signature=a', 'https://files/1.jpg?X-Amz-Date=2&X-Amz-Signature=b', true],
  ['https://files/get?id=1&token=a', 'https://files/get?id=2&token=a', false],
  [null, ' ', true],
  [null, 'Kho 2', false],
  [null, 0, true],
  ['0.00', undefined, true],
  [0, 5, false],
  ['2026-03-05T08:00:00.000Z', Date.parse('2026-03-05T08:00:00.700Z'), true],
  ['2026-03-05T08:00:02Z', '2026-03-05T08:00:00Z', false],
  ['2026-03-05T00:00:00.000Z', '2026-03-05', true],
  ['2026-03-04T17:00:00.000Z', '2026-03-05', true],
  ['2026-03-05', '2026-03-06', false],
  [[{ code: 'A', count: '2' }], [{ code: 'A', count: 2 }], true],
  [[{ code: 'A' }], [{ code: 'A' }, { code: 'B' }], false],
  [{ phone: '0901' }, { phone: '0901', name: 'An' }, true],
])('the service shows %j of %j: %s', (shown, sent, isSame) => expect(isSameValue(shown, sent)).toBe(isSame));
