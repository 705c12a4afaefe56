import { renderHook } from '@testing-library/react-native';
import { NoAnswer, Refusal } from '@/utils/refusal';
import { reloadIfLost, unlessStored, useSendOnce } from './lostAnswer';
import { isSameSecond, isSince } from './recognise';

const lost = new NoAnswer({});
const refused = new Refusal('Không được', {});

/** Answers, or fails with, one of these at each call. */
const inTurn = (...outcomes: unknown[]) =>
  jest.fn(async () => {
    const outcome = outcomes.shift();
    if (outcome instanceof Error) throw outcome;
    return outcome as boolean;
  });

const outcomeOf = (request: Promise<unknown>) => request.catch((error: unknown) => error);
const newScreen = () => renderHook(useSendOnce).result.current;

test.each([
  ['a lost answer', lost, 1],
  ['a refusal', refused, 0],
])('%s is told, and only a loss reloads', async (_, error, reloads) => {
  const reload = jest.fn();
  await expect(reloadIfLost(reload)(error)).rejects.toBe(error);
  expect(reload).toHaveBeenCalledTimes(reloads);
});

test.each([
  ['lost and found', lost, true, undefined],
  ['lost and not found', lost, false, lost],
  ['lost, with a lookup that fails', lost, refused, lost],
  ['refused, though its like is there', refused, true, refused],
])('a request that is %s', async (_, error, found, failure) => {
  expect(await outcomeOf(unlessStored(inTurn(found))(error))).toBe(failure);
});

describe('sending once', () => {
  test.each([
    { when: 'it is answered', sends: ['reply'], finds: [], presses: ['reply'] },
    { when: 'it is refused', sends: [refused, 'reply'], finds: [], presses: [refused, 'reply'] },
    { when: 'it is found at once', sends: [lost], finds: ['found'], presses: ['found'] },
    { when: 'the next press finds it', sends: [lost], finds: [lost, 'found'], presses: [lost, 'found'] },
    { when: 'it never arrived', sends: [lost, 'reply'], finds: [false, false], presses: [lost, 'reply'] },
    { when: 'the line stays down', sends: [lost], finds: [lost, lost], presses: [lost, lost] },
    { when: 'the lookup is refused', sends: [lost, 'reply'], finds: [refused, refused], presses: [lost, 'reply'] },
  ])('$when', async ({ sends, finds, presses }) => {
    const [sendOnce, send, find] = [newScreen(), inTurn(...sends), inTurn(...finds)];
    for (const outcome of presses) expect(await outcomeOf(sendOnce(send, find))).toBe(outcome);
    expect([send.mock.calls.length, find.mock.calls.length]).toEqual([sends.length, finds.length]);
  });

  test('the doubt about a named record holds up no other, keeps its first lookup, and ends with it', async () => {
    const sendOnce = newScreen();
    await outcomeOf(sendOnce(inTurn(lost), inTurn(lost, 'found'), 'A'));
    expect(await sendOnce(inTurn('reply'), inTurn('its like'), 'B')).toBe('reply');
    expect(await sendOnce(inTurn('reply'), inTurn(false), 'A')).toBe('found');
    expect(await sendOnce(inTurn('reply'), inTurn('its like'), 'A')).toBe('reply');
  });
});

const sent = Date.parse('2025-03-10T08:00:00.700Z');

test.each([
  ['2025-03-10T08:00:00Z', 0, true, true],
  [String(sent), 0, true, true],
  ['2025-03-10T08:00:05Z', 0, false, true],
  ['2025-03-10T07:59:59Z', 0, false, false],
  ['2025-03-10T07:59:00Z', 60_000, false, true],
  [undefined, 60_000, false, false],
])('a record of %s, with a slack of %d', (stored, slack, isSame, isNew) => {
  expect([isSameSecond(stored, sent), isSince(stored, sent, slack)]).toEqual([isSame, isNew]);
});
