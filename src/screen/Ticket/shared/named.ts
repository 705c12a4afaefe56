import type { Id } from '@/api/client/engine';
import { navigationRef } from '@/navigation/ref';
import { isSameId } from '@/utils/ids';
import { failureText } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';

/** What is said of a ticket or a task names it as soon as another page is in front: it would be taken for that one's. */
export function named(id: Id, text: string) {
  const params = navigationRef.getCurrentRoute()?.params as { id?: Id; ticketData?: { id: Id } } | undefined;
  return isSameId(params?.id ?? params?.ticketData?.id, id) ? text : `#${id}: ${text}`;
}

/** For `catch`: throws the failure on, with its text as `named` has it. */
export const nameFailure = (id: Id) => (error: unknown) => {
  throw new Refusal(named(id, failureText(error)));
};
