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

/** What a driver's switch does. */
export function useDriverStatus<Driver extends TransportUser>(onDone: (driver: Driver, status: ActiveStatus) => void) {
  const { check } = useRights();
  const { change } = useChange<DriverRecord>({ read: async ({ id }) => (await getDetailedDriverAPI(id)).data });
  return useAction(async (_, driver: Driver | undefined, status: ActiveStatus) => {
    if (!check(FEATURES.FLEET_MANAGEMENT__DRIVER__UPDATE) || !driver) return;
    await change(updateDriverV2API, ({ id }) => [id, { status }], driver, { status });
    showSuccessMessage('Cập nhật thành công');
    onDone(driver, status);
  });
}
