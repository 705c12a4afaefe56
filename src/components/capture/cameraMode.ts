import { ROZER_TYPE_CAMERA } from '@/constants/storageKeys';
import { useStoredString } from '@/platform/keyValue';

/** How the user wants codes to be read: "1" in a sheet, "2" on the whole screen, for phones on which "1" fails. */
export function useCameraMode() {
  const [mode] = useStoredString(ROZER_TYPE_CAMERA);
  return (mode ?? '1') === '1' ? '1' : '2';
}
