import { NoAnswer } from '@/utils/refusal';
import { changeDoubt, findDoubt, forgetDoubt, keepDoubt, type Doubt } from './doubts';
import { idIn, type AnyKind } from './kinds';
import { claim, lookUp, replyTo, type AnyMade } from './lookUp';
import { mayBeStored } from './told';
import { dropUploads, heldOf, needsRecord, releaseUploads } from './uploads';

// One request, from the moment it leaves until its fate is known.

export function letFollow(kind: AnyKind, doubt: Doubt, { id, row }: AnyMade) {
  releaseUploads(heldOf(doubt), row && kind.listed?.lacksId ? undefined : id);
}

/** Nobody doubts it any more, and what follows it may go. */
export function settle(kind: AnyKind, doubt: Doubt, made: AnyMade) {
  claim(kind, doubt, made.id);
  letFollow(kind, doubt, made);
  forgetDoubt(doubt);
  return made;
}

/** A reply may not name the record that its uploads need: then the list tells, now or once the line is back. */
async function settleReply(kind: AnyKind, doubt: Doubt, reply: unknown) {
  const made = { id: idIn(kind, reply), reply };
  if (made.id !== undefined || !kind.listed || kind.listed.lacksId || !heldOf(doubt).some(needsRecord))
    return settle(kind, doubt, made);
  const found = await lookUp(kind, doubt);
  if (found.made) return settle(kind, doubt, { ...found.made, reply });
  changeDoubt(doubt.id, { isStored: true });
  return made;
}

/** `isRepeated`: an earlier try may still arrive, or have arrived just now. */
export async function send(kind: AnyKind, doubt: Doubt, args: unknown[], isRepeated: boolean): Promise<AnyMade> {
  keepDoubt(doubt); // the app may end before the answer comes
  try {
    return await settleReply(kind, doubt, await replyTo(kind, doubt, args));
  } catch (error) {
    const isLost = error instanceof NoAnswer;
    const { fate, made, listed } = isLost || isRepeated ? await lookUp(kind, doubt) : { fate: 'missing' };
    if (made) return settle(kind, doubt, made);
    if (isLost && kind.listed) {
      const isAsked = fate === 'unclear';
      changeDoubt(doubt.id, { isAsked, known: doubt.known ?? (isAsked ? undefined : listed) });
      throw isAsked ? new NoAnswer(error.reply, mayBeStored(kind, error.message)) : error;
    }
    if (!isLost && fate !== 'missing') throw error; // the service may have refused a repeat

    if (!isLost) await dropUploads(heldOf(doubt));
    if (heldOf(doubt).length === 0 && !findDoubt(doubt.id)?.sent?.length) forgetDoubt(doubt);
    throw isLost ? new NoAnswer(error.reply, mayBeStored(kind, error.message)) : error;
  }
}
