import { useState } from 'react';

import type { KindWithUploads } from '@/constants/recordKinds';
import { userOf } from '@/platform/outbox/entries';
import { NoAnswer } from '@/utils/refusal';
import { uuid } from '@/utils/uuid';
import { useFormEnd } from '../useKeptForm';
import { allDoubts, changeDoubt, findDoubt, forgetDoubt, type Doubt } from './doubts';
import { anyKind, isRecordOf, type Made, type RecordKind } from './kinds';
import { lookUp } from './lookUp';
import { end, isAboutSame, isPressed, makeAll, type Following, type OnMade } from './press';
import { letFollow } from './request';
import { StoredEarlier } from './told';
import { heldOf, markOf } from './uploads';

export { changeStored, StoredEarlier } from './told';

type Uploading<Row, Name extends string> = Name extends KindWithUploads
  ? Following<Row>
  : Omit<Following<Row>, 'uploads'>;

/**
 * Stores a record, or takes a step, once. After a lost answer it is looked for, also after Back and a restart: `judge`
 * says what becomes of the next press. Success is said only of what was sent: who has changed something since, or comes
 * from a new form, is told that the earlier one is stored.
 */
export function useMake<Args extends unknown[], Reply, Row, Name extends string>(
  kind: RecordKind<Args, Reply, Row, Name>,
) {
  const all = useMakeAll(kind);
  return async (args: Args, following?: Uploading<Row, Name> & { renew?: () => Promise<Args> }) =>
    (await all([{ args, ...following }]))[0]!;
}

/** The same for several records of one list. `onMade` hears of each that is stored, also when others fail. */
export function useMakeAll<Args extends unknown[], Reply, Row, Name extends string>(
  kind: RecordKind<Args, Reply, Row, Name>,
) {
  const [visit] = useState(uuid);
  const endForm = useFormEnd();
  return async (
    tries: (Uploading<Row, Name> & { args: Args; renew?: () => Promise<Args> })[],
    onMade?: (made: Made<Reply, Row>, index: number) => void,
  ) => {
    const made = await makeAll(anyKind(kind), visit, tries, onMade as OnMade).catch((error: unknown) => {
      // Its user has heard of it once: found again as it is, it would be stored twice without a word.
      if (error instanceof StoredEarlier && error.isAll) endForm();
      throw error;
    });
    endForm();
    return made as Made<Reply, Row>[];
  };
}

/** For a step that can be taken only once, whoever asks for it. It ends no form of its screen. */
export const makeOnce = async <Args extends unknown[], Reply, Row, Name extends string>(
  kind: RecordKind<Args, Reply, Row, Name>,
  args: NoInfer<Args>,
  following?: Uploading<Row, Name> & { renew?: () => Promise<Args> },
) => (await makeAll(anyKind(kind), '', [{ args, ...following }]))[0] as Made<Reply, Row>;

/**
 * What follows a record that is stored goes out; the doubt stays, for whoever sends it again. Answers the record if the
 * service has it, and throws if nobody knows.
 */
export async function followUp<Args extends unknown[], Reply, Row>(
  given: RecordKind<Args, Reply, Row>,
  { id, owner }: Doubt,
) {
  const kind = anyKind(given);
  const asked = findDoubt(id);
  const found = asked && owner === userOf(kind.subApp) ? await lookUp(kind, asked) : undefined;
  if (found?.fate === 'silent' || found?.fate === 'unclear') throw found.error ?? new NoAnswer({});
  const made = found?.made;
  const doubt = findDoubt(id); // which a press may have ended meanwhile
  if (!made || !doubt || isPressed(doubt)) return undefined;
  const result = made as Made<Reply, Row>;
  const held = heldOf(doubt);
  if (held.length === 0) return result;
  // A step was taken once, and the last try that it may have been says how.
  const last = allDoubts().findLast((one) => isAboutSame(one, doubt) && isRecordOf(kind, made.row, one));
  if (kind.listed?.newBy === 'content' && last && last.id !== id) {
    await end(doubt);
    return result;
  }
  letFollow(kind, doubt, made);
  const stay = heldOf(doubt).map((entry) => entry.id);
  const sent = held.filter((entry) => !stay.includes(entry.id)).map(markOf);
  if (doubt.isStored) forgetDoubt(doubt);
  else changeDoubt(id, { sent: [...(doubt.sent ?? []), ...sent] });
  return result;
}

/** How the records of each kind are found. Of some, the service does not tell where their photos belong. */
export type FollowUps = Record<KindWithUploads, ((doubt: Doubt) => Promise<unknown>) | undefined>;

/** Uploads that wait for a record go out as soon as its service lists it, also when nobody sends it again. */
export async function settleUploads(kinds: Partial<FollowUps>) {
  for (const doubt of allDoubts())
    if (!isPressed(doubt) && heldOf(doubt).length > 0)
      await kinds[doubt.kind as KindWithUploads]?.(doubt).catch(console.warn);
}
