import type { FEATURES } from '@/constants/fleet';
import { DRIVER_FEATURES } from '@/constants/storageKeys';
import { useStoredString } from '@/platform/keyValue';
import { parseList } from '@/utils/json';
import { showErrorMessage } from '@/utils/messages';

type Feature = (typeof FEATURES)[keyof typeof FEATURES];

/** What the transport user may do, by the list that came with the login. */
export function useRights() {
  const [granted] = useStoredString(DRIVER_FEATURES);
  const has = ({ function_code }: Feature) => parseList<string>(granted).includes(function_code);

  return {
    has,
    /** Like `has`, but tells a user without the right so. */
    check(feature: Feature) {
      const isGranted = has(feature);
      if (!isGranted) showErrorMessage(feature.message_errors);
      return isGranted;
    },
  };
}
