import { useEffect, useState } from 'react';

import { ASSET_DECLARE_PARTNER_IDS } from '@/constants/settings';
import { remoteConfig } from '@/platform/firebase';
import { remoteList } from '@/platform/firebase/remoteList';

/** The codes of those who may declare assets: the build's own, until the remote configuration names others. */
export function useAssetDeclarers() {
  const [codes, setCodes] = useState<unknown[]>(ASSET_DECLARE_PARTNER_IDS);

  useEffect(() => {
    remoteConfig
      .load({ referral_before_survey: false }, 300)
      .then(() => setCodes(remoteList('userIven') ?? ASSET_DECLARE_PARTNER_IDS))
      .catch((error) => console.warn('The remote configuration could not be refreshed', error));
  }, []);

  return codes;
}
