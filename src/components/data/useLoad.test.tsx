/*
 * Checks what `useLoad` shows and when it asks, by holding its requests open and answering them by
 * hand. Most tests collect the resolvers of a fake load, so that the order of answers, returns to
 * the screen and reloads is theirs to choose. They tell `data`, which may be an older answer, from
 * `fresh`, which is undefined until the latest question is answered. The last two move the clock
 * to another day and wake the app.
 */
import { setClock, watchVisits } from '@test/clock';
import { sandbox } from '@test/setup';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { changing } from '@/api/client/engine';
import { openTransport } from '@/api/client/services';
import { onMessage } from '@/utils/messages';
import { isDeclined, NoAnswer, Refusal } from '@/utils/refusal';
import { nowDate } from '@/utils/dateTexts';
import { dataFilter } from '@/utils/days';
import { useFromToday } from './useDay';
import { useLoad } from './useLoad';

let comeBack: () => void;
// The rest of the module stays real. The effect runs as an ordinary one when the hook mounts, and
// is kept in `comeBack` so that a test can run it again as a return to the screen.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect(effect: () => void) {
    comeBack = effect;
    jest.requireActual('react').useEffect(effect, [effect]);
  },
}));

test('an answer belongs to its question, and stays when the same is asked again', async () => {
  const asked: { code: string; resolve: (record: string) => void; reject: (error: Error) => void }[] = [];
  const load = Object.assign(
    (code: string) => new Promise<string>((resolve, reject) => void asked.push({ code, resolve, reject })),
    { address: 'GET bill' },
  );
  const heard: string[] = [];
  onMessage(({ text }) => heard.push(text));
  // Without arguments there is no question yet, so nothing may be asked until a code is there.
  const { result, rerender } = renderHook(({ code }: { code?: string }) => useLoad(load, code ? [code] : undefined), {
    initialProps: {},
  });
  expect(asked).toHaveLength(0);

  rerender({ code: 'A' });
  rerender({ code: 'B' });
  expect(asked.map(({ code }) => code)).toEqual(['A', 'B']);
  await act(async () => asked[1]!.resolve('bill B'));
  // The answer to A comes after that to B, which is the current question, and must not replace it.
  await act(async () => asked[0]!.resolve('bill A')); // late
  await waitFor(() => expect(result.current.data).toBe('bill B'));

  act(() => comeBack());
  await waitFor(() => expect(asked).toHaveLength(3));
  await act(async () => asked[2]!.reject(new Refusal('Hết phiên')));
  await waitFor(() => expect(heard).toEqual(['Hết phiên']));
  // A failed repeat leaves the older bill in `data`, but it does not count as fresh.
  expect([result.current.data, result.current.fresh]).toEqual(['bill B', undefined]);

  // `current()` asks anew and resolves with that very answer, not with the bill already shown.
  const current = result.current.current();
  await waitFor(() => expect(asked).toHaveLength(4));
  await act(async () => asked[3]!.resolve('bill B, changed'));
  expect(await current).toBe('bill B, changed');
  await waitFor(() => expect(result.current.fresh).toBe('bill B, changed'));

  rerender({ code: 'C' });
  // Another code is another question: the old bill disappears at once, before C has been answered.
  expect(result.current.data).toBeUndefined();
});

test('who comes back waits for what they have changed or called for, not for what they know', async () => {
  const answers: (() => void)[] = [];
  const ask = () => new Promise<object>((resolve) => void answers.push(() => resolve({})));
  const { result } = renderHook(() => useLoad(Object.assign(ask, { address: 'GET leaves' }), []));
  async function answer() {
    await act(async () => answers.at(-1)!());
    await waitFor(() => expect(result.current.fresh).toBeDefined());
    expect(result.current.isLoading).toBe(false);
  }
  async function waitsAfter(event: () => void) {
    act(event);
    await waitFor(() => expect(result.current.fresh).toBeUndefined());
    // Read while the new answer is still out: this tells a quiet refresh behind the known data
    // from one that the user has to wait for.
    const waits = result.current.isLoading;
    await answer();
    return waits;
  }
  expect(result.current.isLoading).toBe(true);
  await answer();
  expect(await waitsAfter(comeBack)).toBe(false);
  expect(await waitsAfter(() => void result.current.reload())).toBe(true);

  // An operation declared with `changing` makes what was loaded before it out of date, so the same
  // return that was quiet above now waits.
  const change = changing(openTransport<[]>('PUT v1/leaves'));
  sandbox.reply(change, { success: true });
  await change.carryOut();
  expect(await waitsAfter(comeBack)).toBe(true);
});

test('a load that is called for again and again still comes, and once more when all have called', async () => {
  const answers: ((count: number) => void)[] = [];
  const ask = () => new Promise<number>((resolve) => void answers.push(resolve));
  const { result } = renderHook(() => useLoad(Object.assign(ask, { address: 'GET parcels' }), []));
  await act(async () => answers[0]!(0));
  await waitFor(() => expect(result.current.data).toBe(0));
  for (let scan = 0; scan < 3; scan += 1) act(() => void result.current.reload());
  // Three calls while one request is out start no more than that one. Its answer may be older than
  // the last call, so a single further request follows: with the first load that makes three, not
  // five.
  expect(answers).toHaveLength(2);
  await act(async () => answers[1]!(207));
  await waitFor(() => expect(result.current.data).toBe(207));
  await waitFor(() => expect(answers).toHaveLength(3));
  await act(async () => answers[2]!(209));
  await waitFor(() => expect(result.current.fresh).toBe(209));
  expect(answers).toHaveLength(3);
});

test('a form waits for the record as it is now, though the page beneath has brought it', async () => {
  const answers: ((name: string) => void)[] = [];
  const ask = () => new Promise<string>((resolve) => void answers.push(resolve));
  const load = Object.assign(ask, { address: 'GET lead' });
  const page = renderHook(() => useLoad(load, []));
  await act(async () => answers[0]!('Lan'));
  await waitFor(() => expect(page.result.current.data).toBe('Lan'));

  const form = renderHook(() => useLoad(load, [], { asksOnReturn: false }));
  // Both hooks share the load and its address, so the page's 'Lan' is already known. With
  // `asksOnReturn: false` the form still counts as loading until its own question is answered,
  // while the page does not.
  await waitFor(() => expect(answers).toHaveLength(2));
  expect([page.result.current.isLoading, form.result.current.isLoading]).toEqual([false, true]);
  await act(async () => answers[1]!('Lan Anh'));
  await waitFor(() => expect(form.result.current).toMatchObject({ data: 'Lan Anh', isLoading: false }));
});

const declined = new Refusal('Không có dữ liệu', { success: false });
const forbidden = new Refusal('Không có quyền', { status: 403 });

// By default any refusal counts as the answer that there is nothing, and offers no retry. With
// `isDeclined` only a reply that declines does, so the 403 becomes a failure to retry. `askAgain`
// is there in all five cases.
test.each([
  ['no answer', new NoAnswer({}), undefined, { hasNone: false, retries: true }],
  ['a reply that declines', declined, undefined, { hasNone: true, retries: false }],
  ['a refused request', forbidden, undefined, { hasNone: true, retries: false }],
  ['a reply that declines, where only that is an answer', declined, isDeclined, { hasNone: true, retries: false }],
  ['a refused request, where that is none', forbidden, isDeclined, { hasNone: false, retries: true }],
])('%s', async (_, failure, isAnswer, { hasNone, retries }) => {
  const load = Object.assign(jest.fn().mockRejectedValueOnce(failure).mockResolvedValue('bill'), { address: 'GET x' });
  const { result } = renderHook(() => useLoad(load, [], { isAnswer }));
  await waitFor(() => expect(result.current.askAgain).toBeDefined());
  expect([result.current.hasNone, !!result.current.retry]).toEqual([hasNone, retries]);

  act(() => result.current.askAgain!()); // a figure or a form needs it whatever was said
  await waitFor(() => expect(result.current.data).toBe('bill'));
  expect([result.current.hasNone, result.current.retry, result.current.askAgain]).toEqual([
    false,
    undefined,
    undefined,
  ]);
});

test('who comes back to the app on another day sees what belongs to today', async () => {
  const wake = watchVisits();
  const asked: string[] = [];
  const load = Object.assign(async (from: string) => asked.push(from.slice(0, 10)), { address: 'GET day' });
  // The period is made before the clock is set, yet the load must ask from 14 April: `fromdate`
  // has to follow the day on which it is read.
  const period = dataFilter()[0]!;
  setClock(new Date(2025, 3, 14, 17));
  renderHook(() => useLoad(load, [period.fromdate]));
  await waitFor(() => expect(asked).toContain('2025-04-14'));

  // Months count from 0, so 3 is April. Nothing but the day changes, and waking the app has to be
  // enough for a new question.
  setClock(new Date(2025, 3, 15, 8));
  wake();
  await waitFor(() => expect(asked).toContain('2025-04-15'));
  jest.useRealTimers();
});

test('a screen begins with today until the user picks a day', () => {
  const wake = watchVisits();
  setClock(new Date(2025, 3, 14, 17));
  const { result } = renderHook(() => useFromToday(nowDate));
  const comeBackOn = (day: number) => {
    setClock(new Date(2025, 3, day, 8));
    wake();
    return result.current[0];
  };
  // Untouched, the value moves on with the day. Once the 12th is picked, waking on the 16th leaves
  // it alone.
  expect(comeBackOn(15)).toBe('2025-04-15');
  act(() => result.current[1]('2025-04-12'));
  expect(comeBackOn(16)).toBe('2025-04-12');
  jest.useRealTimers();
});
