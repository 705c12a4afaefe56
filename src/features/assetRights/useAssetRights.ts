import { useState } from 'react';

import { fetchEmpInventory } from '@/api/tickets/assets';
import { useLoad } from '@/components/data/useLoad';
import { useCourier } from '@/store/useCourier';

/** Whether the user may check assets, and declare them. Neither before the service has answered. */
export function useAssetRights(declarers: unknown[]) {
  const code = useCourier()?.partnerId;
  const { data: inventory } = useLoad(fetchEmpInventory, code ? [] : undefined, { silent: true });

  return {
    canDeclare: useOnceTrue(!!inventory && !!code && declarers.includes(code)),
    canCount: useOnceTrue(!!code && !!inventory?.data?.some(({ user_id }) => user_id === code)),
  };
}

/** A right that was given stays as long as the screen does. */
export function useOnceTrue(isTrue: boolean) {
  const [wasTrue, setWasTrue] = useState(false);
  if (isTrue && !wasTrue) setWasTrue(true);
  return isTrue || wasTrue;
}
