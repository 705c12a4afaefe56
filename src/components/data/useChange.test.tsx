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
  sandbox.answer(readParcel, () => ({ success: true, data: stored && { ...stored } }));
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

/** A page that shows the parcel, and the form above it. What each press comes to. */
function open(options: Pick<Reading<Parcel>, 'restsOn' | 'isUrgent'> = {}) {
  let shown = { ...first };
  const { result } = renderHook(() =>
    useChange<Parcel>({
      read: async ({ id }) => (await readParcel(id)).data,
      show: (now) => void (shown = now),
      ...options,
      rows: [{ label: 'COD:', value: ({ cod }) => cod }],
    }),
  );
  const textOf = (press: Promise<unknown>) => press.then(() => 'done', failureText);
  return {
    save: (edits: Partial<Parcel>) =>
      textOf(result.current.change(updateParcel, (now) => [now.id, now], shown, { ...shown, ...edits })),
    take: () => textOf(result.current.change(takeParcel, ({ id }) => [{ parcel: id }], shown)),
    decide: (verdict: string, step: () => Promise<unknown>) =>
      textOf(result.current.decide(shown, verdict, () => step())),
  };
}

const news = expect.stringContaining(changedMeanwhile);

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
  expect(reads).toBe(1);
});

test('what cannot be read is not changed', async () => {
  const form = open();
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
    expect(await press(open({ restsOn: ({ status }) => status }))).toBe('done');
  });

  test.each([
    ['arrived', loseAnswer],
    ['did not arrive', loseRequest],
  ])('that %s before the line broke is sent once, and the second press hears of no colleague', async (__, lose) => {
    const page = open({ restsOn: ({ status, note }) => [status, note] });
    const mend = lose(operation, { staysDown: true });
    expect(await press(page)).toBe(commonFailure);
    mend();
    expect(await press(page)).toBe('done');
    expect(sent).toHaveLength(1);
  });
});

test("a lost press is known again when its look has brought a colleague's change onto the screen", async () => {
  let shown = { ...first };
  const read = async () => (shown = (await readParcel(1)).data!);
  const { result } = renderHook(() => useChange<Parcel>({ read, restsOn: ({ status }) => status }));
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
  const { result } = renderHook(() => useChange<Parcel>({ read: async () => first }));
  loseAnswer(updateParcel);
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
  expect(await form.save({ note })).toBe('done');
  expect(stored).toMatchObject({ note });
});

test('a decision that a colleague has taken is not taken again', async () => {
  const page = open();
  stored!.status = 'taken';
  expect(await page.take()).toEqual(news);
  expect(sent).toEqual([]);
});

test('a decision that got lost has not counted because the record has changed elsewhere since', async () => {
  const page = open();
  const mend = loseRequest(takeParcel, { staysDown: true });
  await page.take();
  mend();
  stored!.phone = '0902';
  expect(await page.take()).toEqual(news);
  expect(await page.take()).toBe('done');
  expect(sent).toHaveLength(1);
});

test.each([
  ['the same again, which its own kind of record looks for', 'approve', 'done'],
  ['another verdict', 'refuse', news],
])('after a lost answer: %s', async (_, verdict, outcome) => {
  const page = open();
  const taken: string[] = [];
  await page.decide('approve', () => Promise.reject(new NoAnswer({})));
  stored!.status = 'taken';
  expect(await page.decide(verdict, async () => void taken.push(verdict))).toEqual(outcome);
  expect(taken).toHaveLength(outcome === 'done' ? 1 : 0);
});

test('a step at a door goes while the record cannot be read', async () => {
  const page = open({ isUrgent: true });
  breakLine((request) => isOf(readParcel, request) && 'request');
  expect(await page.decide('deliver', async () => {})).toBe('done');
});

test('a step at a door hears of a correction though one request got lost', async () => {
  const page = open({ isUrgent: true, restsOn: ({ cod }) => cod });
  stored!.cod = 100;
  loseRequest(readParcel);
  expect(await page.decide('deliver', async () => {})).toEqual(news);
});

test('rows of which a colleague has taken one are not taken for decided, after a request that was lost', async () => {
  const shown = [first, { ...first, id: 2 }];
  let waiting = shown;
  const { result } = renderHook(() => useChange<Parcel[]>({ read: async () => waiting }));
  const take = () => result.current.change(takeParcel, ([one]) => [{ parcel: one!.id }], shown).catch(failureText);
  const mend = loseRequest(takeParcel, { staysDown: true });
  await take();
  mend();
  waiting = shown.slice(1);
  expect(await take()).toEqual(news);
  expect(sent).toEqual([]);
});
