import type { Id } from '@/api/client/engine';
import { onChangeStatusIicketAPI } from '@/api/tickets/clearances';
import { CLOSING_KEY } from '@/constants/storageKeys';
import { useStoredObject } from '@/platform/keyValue';
import type { useHoldings } from './useHoldings';

/** What the closing step has decided about the ticket. */
export type Closing = { status_id: 2 | 4; reason: string };

/**
 * What a stored decision sets off: the ticket gets its status, and accounts are closed. An approved section has no
 * button left, so what has failed is `unfinished`, and can be asked for again, also on a later visit.
 */
export function useFollowUps(
  id: Id,
  holdings: ReturnType<typeof useHoldings>,
  hasApprovedAccounts: boolean,
  isStored: (closing: Closing) => boolean,
) {
  // Nothing in the ticket tells whether its status has followed.
  const [closing, announce] = useStoredObject<Closing>(`${CLOSING_KEY} ${id}`);
  const open = holdings.accounts.filter(({ status }) => status === 'A').map(({ app_name }) => app_name);

  async function setStatus(decided: Closing) {
    await onChangeStatusIicketAPI({ id, ...decided }, id);
    announce(undefined);
  }

  function unfinished() {
    if (closing && isStored(closing))
      return { text: 'Trạng thái của đề nghị chưa được cập nhật', finish: () => setStatus(closing) };
    if (hasApprovedAccounts && open.length > 0)
      return {
        text: `Tài khoản chưa được khoá: ${open.join(', ')}`,
        finish: async () => holdings.closeAccounts(await holdings.appAccounts()),
      };
  }

  return { announce, setStatus, unfinished: unfinished() };
}
