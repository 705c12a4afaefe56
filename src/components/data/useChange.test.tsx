/*
 * Plays a service that holds one parcel against `useChange`, and pins down when a press is sent,
 * stopped, or taken as done already. The sandbox handlers work on `stored` and note in `sent` what
 * reached them, so a test writes to `stored` between opening and pressing to act as a colleague.
 * `open` renders the hook with a page's own copy of the parcel and turns the outcome of a press
 * into text. Where the line stays down, a test presses again after `mend()` to see whether the
 * hook knows its own earlier try.
 */
import { breakLine, isOf, loseAnswer, loseRequest } from '@test/line';
import { sandbox } from '@test/setup';
import { renderHook } from '@testing-library/react-native';
import { changing } from '@/api/client/engine';
import { openTransport } from '@/api/client/services';
import { commonFailure, failureText } from '@/utils/messages';
import { NoAnswer } from '@/utils/refusal';
import { changedMeanwhile, goneMeanwhile, useChange, type Reading } from './useChange';

type Parcel = { id: number; note: string; phone: string; status: 'open' | 'taken'; cod: number };

const readParcel = openTransport<[id: number], { data?: Parcel }>('GET v1/parcels/:id');
const updateParcel = changing(openTransport<[id: number, body: Partial<Parcel>]>('PUT v1/parcels/:id'));
const takeParcel = changing(openTransport<[body: { parcel: number }]>('POST v1/parcels/take'));

const first: Parcel = { id: 1, note: 'gọi trước', phone: '0901', status: 'open', cod: 350 };
let stored: Parcel | undefined;
let sent: unknown[];

beforeEach(() => {
  stored = { ...first };
  sent = [];
  // A reading is a copy, so a later write to `stored` does not reach what the page has shown. With
  // `stored` undefined there is no data, which the hook takes for a record that has gone.
  sandbox.answer(readParcel, () => ({ success: true, data: stored && { ...stored } }));
  // The body is laid over `first`, not over `stored`: a colleague's change survives only if the
  // hook sends the record as it has just read it.
  sandbox.answer(updateParcel, (body: unknown) => {
    sent.push(body);
    stored = { ...first, ...(body as Parcel) };
    return { success: true };
  });
  sandbox.answer(takeParcel, (body) => {
    sent.push(body);
    if (stored) stored.status = 'taken';
    return { success: true };
  });
});

const rows = [{ label: 'COD:', value: ({ cod }: Parcel) => cod }];

/** A page that shows the parcel, and the form above it. What each press comes to. */
function open(options: Pick<Reading<Parcel>, 'restsOn' | 'isUrgent'> = {}) {
  // `show` replaces this when a press is stopped, and the next press starts from it. That is why a
  // second try goes through.
  let shown = { ...first };
  const { result } = renderHook(() =>
    useChange<Parcel>({
      read: async ({ id }) => (await readParcel(id)).data,
      show: (now) => void (shown = now),
      ...options,
      rows,
    }),
  );
  const textOf = (press: Promise<unknown>) => press.then(() => 'done', failureText);
  return {
    // The whole form is handed over. The hook drops the fields that equal `shown`, so an old phone
    // in the form does not overwrite a colleague's new one.
    save: (edits: Partial<Parcel>) =>
      textOf(result.current.change(updateParcel, (now) => [now.id, now], shown, { ...shown, ...edits })),
    take: () => textOf(result.current.change(takeParcel, ({ id }) => [{ parcel: id }], shown)),
    decide: (step: () => Promise<unknown>) => textOf(result.current.decide(shown, step)),
  };
}

const news = expect.stringContaining(changedMeanwhile);

// A field may hold the value shown or the one entered: a colleague's 'mang vào' passes because the
// user enters the same, while 'để bảo vệ' is neither that nor 'gọi trước' and stops the press.
test.each([
  ['nobody else', {}, {}, 'done', { note: 'mang vào' }],
  ['others, elsewhere', { phone: '0902' }, {}, 'done', { note: 'mang vào', phone: '0902' }],
  ['others, likewise', { note: 'mang vào' }, {}, 'done', { note: 'mang vào' }],
  ['others, there too', { note: 'để bảo vệ' }, {}, news, { note: 'mang vào' }],
  [
    'others, what it rests on',
    { cod: 100 },
    { restsOn: (one: Parcel) => one.cod },
    news,
    { note: 'mang vào', cod: 100 },
  ],
])('changed meanwhile by %s', async (_, theirs, options, first, standing) => {
  const form = open(options);
  Object.assign(stored!, theirs);
  const before = { ...stored! };
  const told = await form.save({ note: 'mang vào' });
  expect(told).toEqual(first);
  if (told !== 'done') {
    expect(stored).toEqual(before);
    expect(await form.save({ note: 'mang vào' })).toBe('done');
  }
  expect(stored).toMatchObject(standing);
});

test('the word names the old and the new amount, and a record that has gone is not sent', async () => {
  const form = open({ restsOn: ({ cod }) => cod });
  stored!.cod = 100;
  // Nothing is edited, so the amount counts through `restsOn` alone. The words come from `rows`.
  expect(await form.save({})).toContain('COD: 350 → 100');
  stored = undefined;
  expect(await form.save({ note: 'mang vào' })).toBe(goneMeanwhile);
  expect(sent).toEqual([]);
});

test('a refusal is told without another look', async () => {
  let reads = 0;
  sandbox.listen(readParcel, () => void reads++);
  sandbox.answer(takeParcel, () => ({ success: false, message: 'Đã có người nhận' }));
  expect(await open().take()).toBe('Đã có người nhận');
  // The one reading is the look before the press. A refusal is an answer, so `change` throws it on
  // without reading again.
  expect(reads).toBe(1);
});

test('what cannot be read is not changed', async () => {
  const form = open();
  // Without `isUrgent` or `isJudged` a failed look rejects the press before anything is sent.
  breakLine((request) => isOf(readParcel, request) && 'request');
  expect(await form.save({ note: 'mang vào' })).toBe(commonFailure);
  expect(sent).toEqual([]);
});

describe.each([
  ['a form', updateParcel, (page: ReturnType<typeof open>) => page.save({ note: 'mang vào' })],
  ['a decision', takeParcel, (page: ReturnType<typeof open>) => page.take()],
])('%s', (_, operation, press) => {
  test('has succeeded when only its answer was lost', async () => {
    loseAnswer(operation);
    // The look after the lost answer settles it: the form finds its note stored, the decision
    // finds `status` gone from 'open' to 'taken'.
    expect(await press(open({ restsOn: ({ status }) => status }))).toBe('done');
  });

  test.each([
    ['arrived', loseAnswer],
    ['did not arrive', loseRequest],
  ])('that %s before the line broke is sent once, and the second press hears of no colleague', async (__, lose) => {
    const page = open({ restsOn: ({ status, note }) => [status, note] });
    // The line stays down, so the look after the failure fails too and the press remains
    // unsettled. At the second press the hook reads first: if the change is there it sends
    // nothing, otherwise it sends now. Either way one body arrives.
    const mend = lose(operation, { staysDown: true });
    expect(await press(page)).toBe(commonFailure);
    mend();
    expect(await press(page)).toBe('done');
    expect(sent).toHaveLength(1);
  });
});

test("a lost press is known again when its look has brought a colleague's change onto the screen", async () => {
  let shown = { ...first };
  // Reading also puts the record on the screen, so the second `take` starts from phone '0902'. The
  // hook still knows the press, because it compares `shown` with the lost one's `before` as well,
  // and builds the key of the press from the record shown at the first try.
  const read = async () => (shown = (await readParcel(1)).data!);
  const { result } = renderHook(() => useChange<Parcel>({ read, rows, restsOn: ({ status }) => status }));
  const take = () =>
    result.current
      .change(updateParcel, (now) => [now.id, now], shown, { ...shown, status: 'taken' })
      .then(() => 'done', failureText);
  stored!.phone = '0902';
  const mend = loseAnswer(updateParcel, { staysDown: true });
  await take();
  mend();
  expect(await take()).toBe('done');
  expect(sent).toHaveLength(1);
});

test('a form that was sent without a change is stored, though its answer was lost', async () => {
  const { result } = renderHook(() => useChange<Parcel>({ read: async () => first, rows }));
  loseAnswer(updateParcel);
  // The note equals the one shown, so the edits are empty and `shows` holds for the record read
  // afterwards. A rejection here would fail the test.
  await result.current.change(updateParcel, (now) => [now.id, now], first, { note: first.note });
  expect(sent).toHaveLength(1);
});

test.each([
  ['corrects', 'để bảo vệ'],
  ['takes back', first.note],
])('what the user %s after a lost answer lies over his own first try', async (_, note) => {
  const form = open();
  const mend = loseAnswer(updateParcel, { staysDown: true });
  await form.save({ note: 'mang vào' });
  mend();
  // The stored 'mang vào' is known from the lost try and is no colleague's. Taken back, the note
  // equals the one shown and would drop out as unchanged; it is sent because the lost try had
  // changed that field.
  expect(await form.save({ note })).toBe('done');
  expect(stored).toMatchObject({ note });
});

test.each<[string, Partial<Parcel>, Pick<Reading<Parcel>, 'restsOn'>, unknown]>([
  ['what its user reads', { cod: 100 }, {}, expect.stringContaining('COD: 350 → 100')],
  ['what it rests on besides', { status: 'taken' }, { restsOn: ({ status }) => status }, news],
  ['what nobody sees', { phone: '0902' }, {}, 'done'],
])('a decision after a colleague has changed %s', async (_, theirs, options, told) => {
  const page = open(options);
  Object.assign(stored!, theirs);
  expect(await page.take()).toEqual(told);
  expect(sent).toHaveLength(told === 'done' ? 1 : 0);
});

test('a decision that got lost has not counted because the record has changed elsewhere since', async () => {
  const page = open();
  const mend = loseRequest(takeParcel, { staysDown: true });
  await page.take();
  mend();
  stored!.cod = 100;
  // With neither `restsOn` nor `isDecided`, a record that is still there is no sign that the
  // decision counted. So the hook checks it, meets 350 → 100 and stops; the third press starts
  // from 100.
  expect(await page.take()).toEqual(news);
  expect(await page.take()).toBe('done');
  expect(sent).toHaveLength(1);
});

test('a step that got no answer rests on the newest amount, too', async () => {
  const page = open();
  // `decide` remembers nothing of a step that failed, so the next one is checked like the first.
  await page.decide(() => Promise.reject(new NoAnswer({})));
  stored!.cod = 100;
  expect(await page.decide(async () => {})).toEqual(news);
});

test('a record whose photo has another address at each reading can be changed', async () => {
  let reading = 0;
  // The counter gives the same photo another query at each reading. The comparison has to pass
  // over that, or `restsOn` would stop the press.
  const photoOf = () => ({ url: `https://files/1.jpg?X-Signature=${reading++}` });
  const read = async () => ({ ...first, photos: [photoOf()] });
  const { result } = renderHook(() =>
    useChange<Parcel & { photos: object[] }>({ read, rows, restsOn: (one) => one.photos }),
  );
  await result.current.change(updateParcel, (now) => [now.id, now], await read(), {
    photos: [photoOf(), { url: 'new' }],
  });
  expect(sent).toHaveLength(1);
});

test('of many changes three are named', async () => {
  const rows = ['a', 'b', 'c', 'd', 'e'].map((label) => ({ label, value: ({ cod }: Parcel) => cod }));
  const { result } = renderHook(() => useChange<Parcel>({ read: async () => ({ ...first, cod: 1 }), rows }));
  const told = await result.current.decide(first, async () => '').catch(failureText);
  // Five rows changed: three are named and 5 - 3 = 2 are counted.
  expect(told).toMatch(/\na: 350 → 1\nb: .*\nc: .*\nvà 2 mục khác\n/);
});

test('a step at a door goes while the record cannot be read', async () => {
  const page = open({ isUrgent: true });
  // An urgent look that fails falls back to the record shown, which passes the check against
  // itself.
  breakLine((request) => isOf(readParcel, request) && 'request');
  expect(await page.decide(async () => {})).toBe('done');
});

test('a step at a door hears of a correction though one request got lost', async () => {
  const page = open({ isUrgent: true });
  stored!.cod = 100;
  // Only one request is lost, and an urgent reading asks twice: the second brings the amount of
  // 100.
  loseRequest(readParcel);
  expect(await page.decide(async () => {})).toEqual(news);
});

test('rows of which a colleague has taken one are not taken for decided, after a request that was lost', async () => {
  const shown = [first, { ...first, id: 2 }];
  let waiting = shown;
  const numbers = shown.map(({ id }) => ({
    label: `Kiện ${id}`,
    value: (now: Parcel[]) => now.some((one) => one.id === id) && 'Chờ',
  }));
  const { result } = renderHook(() =>
    useChange<Parcel[]>({ read: async () => waiting, rows: numbers, isDecided: (now) => now.length === 0 }),
  );
  const take = () => result.current.change(takeParcel, ([one]) => [{ parcel: one!.id }], shown).catch(failureText);
  const mend = loseRequest(takeParcel, { staysDown: true });
  await take();
  mend();
  waiting = shown.slice(1);
  expect(await take()).toEqual(news);
  expect(sent).toEqual([]);
});
