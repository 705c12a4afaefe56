/*
 * Checks that drafts of one name stay apart between two users.
 */
import { logInAs } from '@test/openScreen';
import { endDrafts, keepDraft, readDraft } from './drafts';

test('a draft is there for the driver who has entered it, and for nobody else', async () => {
  logInAs('demo');
  keepDraft('Driver leave 7', { odo_number: 52_000 });
  logInAs('manager');
  expect(await readDraft('Driver leave 7')).toBeUndefined();
  // The manager ends a draft of the same name, which must leave the other's alone.
  endDrafts('Driver leave 7');
  logInAs('demo');
  expect(await readDraft('Driver leave 7')).toEqual({ odo_number: 52_000 });
});
