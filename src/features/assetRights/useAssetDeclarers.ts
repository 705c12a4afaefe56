import { useEffect, useState } from 'react';

import { ASSET_DECLARE_PARTNER_IDS } from '@/constants/settings';
import { remoteConfig } from '@/platform/firebase';
import { parseJson } from '@/utils/json';

/** The codes of those who may declare assets: the build's own, until the remote configuration names others. */
export function useAssetDeclarers() {
  const [codes, setCodes] = useState<unknown[]>(ASSET_DECLARE_PARTNER_IDS);

  useEffect(() => {
    remoteConfig
      .load({ referral_before_survey: false }, 300)
      .then(() => {
        const remote = parseJson<{ data?: unknown }>(remoteConfig.text('userIven'));
        if (remote !== undefined) setCodes(Array.isArray(remote.data) ? remote.data : []);
      })
      .catch((error) => console.warn('The remote configuration could not be refreshed', error));
  }, []);

  return codes;
}
