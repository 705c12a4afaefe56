/*
 * Gives the action that sets a vehicle's status: it checks the right, sends the change, then
 * confirms it and calls `reload`.
 */
import type { ActiveStatus } from '@/api/transport/drivers';
import { getVehiclesId, updateVehicleAPI, type VehicleRecord } from '@/api/transport/vehicles';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { FEATURES } from '@/constants/fleet';
import { useRights } from '@/store/useRights';
import { showSuccessMessage } from '@/utils/messages';

/** What a vehicle's switch does. */
export function useVehicleStatus(reload: () => void) {
  const { check } = useRights();
  const { change } = useChange<VehicleRecord>({
    read: async ({ id }) => (await getVehiclesId(id)).data,
    isJudged: true,
  });
  return useAction(async (_, vehicle: VehicleRecord, status: ActiveStatus) => {
    // Without the right nothing is sent and no message is shown here.
    if (!check(FEATURES.FLEET_MANAGEMENT__VEHICLE__UPDATE)) return;
    // Only the status travels, so the vehicle's other fields are not overwritten.
    await change(updateVehicleAPI, ({ id }) => [id, { status }], vehicle, { status });
    // A change that throws skips both the message and the reload.
    showSuccessMessage('Cập nhật thành công');
    reload();
  });
}
