import type { Id } from '@/api/client/engine';
import type { ActiveStatus } from '@/api/transport/drivers';
import { updateVehicleAPI } from '@/api/transport/vehicles';
import { reloadIfLost } from '@/components/data/lostAnswer';
import { useAction } from '@/components/data/useAction';
import { FEATURES } from '@/constants/fleet';
import { useRights } from '@/store/useRights';
import { showSuccessMessage } from '@/utils/messages';

/** What a vehicle's switch does. */
export function useVehicleStatus(reload: () => void) {
  const { check } = useRights();
  return useAction(async (_, id: Id, status: ActiveStatus) => {
    if (!check(FEATURES.FLEET_MANAGEMENT__VEHICLE__UPDATE)) return;
    await updateVehicleAPI(id, { status }).catch(reloadIfLost(reload));
    showSuccessMessage('Cập nhật thành công');
    reload();
  });
}
