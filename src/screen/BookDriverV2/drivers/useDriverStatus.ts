/*
 * Switches a driver's status once the right to update has been checked. The message and onDone
 * follow only after the change has gone through, so a caller can refresh its data there.
 */
import {
  getDetailedDriverAPI,
  updateDriverV2API,
  type ActiveStatus,
  type DriverRecord,
  type TransportUser,
} from '@/api/transport/drivers';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { FEATURES } from '@/constants/fleet';
import { useRights } from '@/store/useRights';
import { showSuccessMessage } from '@/utils/messages';

/** What a driver's switch does. It takes the driver with the status that is shown. */
export function useDriverStatus() {
  const { check } = useRights();
  const { change } = useChange<DriverRecord>({
    read: async ({ id }) => (await getDetailedDriverAPI(id)).data,
    isJudged: true,
  });
  return useAction(async (_, driver: TransportUser | undefined, status: ActiveStatus, onDone: () => void) => {
    // Without the right, or without a driver, this ends quietly: no request, no message and no
    // onDone.
    if (!check(FEATURES.FLEET_MANAGEMENT__DRIVER__UPDATE) || !driver) return;
    // Only the status goes out, so the body carries no other field of the driver.
    await change(updateDriverV2API, ({ id }) => [id, { status }], driver, { status });
    showSuccessMessage('Cập nhật thành công');
    onDone();
  });
}
