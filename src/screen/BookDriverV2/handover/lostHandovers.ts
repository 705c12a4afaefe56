import type { Id } from '@/api/client/engine';
import { allDoubts, forgetDoubt, type Doubt } from '@/components/data/records/doubts';
import { followUp } from '@/components/data/records/make';
import { heldOf } from '@/components/data/records/uploads';
import { isSameId } from '@/utils/ids';
import { handoverAnswer, newHandover } from './records';

// Photos come after a handover. When its answer is lost, its user may never have got to them.

/** Photos of a later day prove nothing. */
const inTime = 24 * 60 * 60_000;

const find = (doubt: Doubt) =>
  doubt.kind === newHandover.name ? followUp(newHandover, doubt) : followUp(handoverAnswer, doubt);

/** Once its photos are on their way, nothing of it is left to be done. */
export async function followHandover(doubt: Doubt) {
  if (await find(doubt)) forgetDoubt(doubt);
}

/** Whose photos are due: the sender's (1) or the receiver's (2). A handover that was refused or taken back needs none. */
function sideOf({ kind, args }: Doubt): 1 | 2 | undefined {
  const [order, answer] = args as [{ from_user_id?: Id }, { status: string }?];
  if (kind === newHandover.name) return order.from_user_id ? 1 : 2;
  return kind === handoverAnswer.name && answer?.status === 'C' ? 2 : undefined;
}

/** The handovers of a user that the service has, or may have, without their photos. */
export const findLostHandovers = Object.assign(
  async (userId: Id) => {
    const lost = allDoubts().flatMap((doubt) => {
      const type = sideOf(doubt);
      const isDue = isSameId(doubt.owner, userId) && Date.now() - doubt.at < inTime && heldOf(doubt).length === 0;
      return type && isDue ? { type, doubt } : [];
    });
    const mayBeStored = await Promise.all(lost.map(({ doubt }) => find(doubt).catch(() => true)));
    return lost.filter((_, index) => mayBeStored[index]);
  },
  { address: 'handovers without photos' },
);
