/*
 * Puts `unlessStored` through lost and refused requests and checks by identity which error comes
 * out: undefined means that the failure was swallowed, since the look-up found the record.
 */
import { NoAnswer, Refusal } from '@/utils/refusal';
import { unlessStored } from './lostAnswer';

const lost = new NoAnswer({});
const refused = new Refusal('Không được');

/** Answers, or fails with, one of these at each call. */
const inTurn = (...outcomes: unknown[]) =>
  jest.fn(async () => {
    const outcome = outcomes.shift();
    // With `refused` as its outcome the look-up itself rejects, which counts as not found.
    if (outcome instanceof Error) throw outcome;
    return outcome as boolean;
  });

const outcomeOf = (request: Promise<unknown>) => request.catch((error: unknown) => error);

test.each([
  ['lost and found', lost, true, undefined],
  ['lost and not found', lost, false, lost],
  ['lost, with a lookup that fails', lost, refused, lost],
  ['refused, though its like is there', refused, true, refused],
])('a request that is %s', async (_, error, found, failure) => {
  expect(await outcomeOf(unlessStored(inTurn(found))(error))).toBe(failure);
});
