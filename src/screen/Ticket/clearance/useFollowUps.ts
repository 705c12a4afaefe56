import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { onChangeStatusIicketAPI } from '@/api/tickets/clearances';
import type { useHoldings } from './useHoldings';

type Status = { status_id: 2 | 4; reason: string };

/**
 * What a stored decision sets off: the ticket gets its status, and accounts are closed. An approved section has no
 * button left, so what has failed is `unfinished`, and can be asked for again.
 */
export function useFollowUps(id: Id, holdings: ReturnType<typeof useHoldings>, hasApprovedAccounts: boolean) {
  const [toSet, setToSet] = useState<Status>();
  const open = holdings.accounts.filter(({ status }) => status === 'A').map(({ app_name }) => app_name);

  async function setStatus(status: Status) {
    setToSet(status);
    await onChangeStatusIicketAPI({ id, ...status }, id);
    setToSet(undefined);
  }

  function unfinished() {
    if (toSet) return { text: 'Trạng thái của đề nghị chưa được cập nhật', finish: () => setStatus(toSet) };
    if (hasApprovedAccounts && open.length > 0)
      return {
        text: `Tài khoản chưa được khoá: ${open.join(', ')}`,
        finish: async () => holdings.closeAccounts(await holdings.appAccounts()),
      };
  }

  return { setStatus, unfinished: unfinished() };
}
