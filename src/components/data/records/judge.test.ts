/*
 * Runs `judge` over a table in which a row describes one press and names its verdicts for the four
 * fates, in the order of `fates`. What a row leaves out stands for a press from the same form, one
 * minute later, with other content.
 */
import { judge, type Fate, type Verdict } from './judge';

const minute = 60_000;
const fates: Fate[] = ['stored', 'missing', 'unclear', 'silent'];

// What becomes of a request whose answer was lost, when its user presses again: by what is found out about it.
test.each<[string, Partial<Record<'form' | 'minutes' | 'like' | 'only' | 'urgent' | 'asked', number>>, Verdict[]]>([
  ['the same, again', { like: 1 }, ['done', 'replace', 'ask', 'wait']],
  ['the same from a new form', { like: 1, form: 2 }, ['tell', 'replace', 'ask', 'wait']],
  ['the same four hours later', { like: 1, minutes: 240 }, ['tell', 'replace', 'ask', 'ask']],
  ['changed since', {}, ['tell', 'replace', 'ask', 'wait']],
  ['something else from a new form', { form: 2 }, ['tell', 'leave', 'leave', 'leave']],
  ['something else, hours later', { minutes: 240 }, ['tell', 'leave', 'leave', 'leave']],
  ['the same, after reading that it may be stored', { like: 1, asked: 1 }, ['done', 'replace', 'replace', 'replace']],
  ['the same from a new form after that', { like: 1, form: 2, asked: 1 }, ['tell', 'replace', 'leave', 'leave']],
  ['a step that is taken once, later', { like: 1, only: 1, form: 2, minutes: 240 }, ['done', 'replace', 'ask', 'ask']],
  ['such a step, changed', { only: 1, form: 2, minutes: 240 }, ['tell', 'replace', 'ask', 'ask']],
  ['such a step, at a stop', { like: 1, only: 1, urgent: 1 }, ['done', 'replace', 'replace', 'replace']],
])('%s', (_, { form = 1, minutes = 1, like, only, urgent, asked }, verdicts) => {
  // Sent at 0 from 'form 1', so `minutes` is also its age: 1 is recent, while 240 is past the ten
  // minutes of `isRecent`. For the same content and a silent service, that turns 'wait' into
  // 'ask'.
  const doubt = { visit: 'form 1', at: 0, isAsked: !!asked };
  const press = { visit: `form ${form}`, now: minutes * minute, isOnlyOne: !!only, isUrgent: !!urgent };
  expect(fates.map((fate) => judge(doubt, fate, !!like, press))).toEqual(verdicts);
});
