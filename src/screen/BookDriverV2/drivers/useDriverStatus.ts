import { updateDriverV2API, type ActiveStatus, type TransportUser } from '@/api/transport/drivers';
import { reloadIfLost } from '@/components/data/lostAnswer';
import { useAction } from '@/components/data/useAction';
import { tellLateChange } from '@/components/data/useVisits';
import { FEATURES } from '@/constants/fleet';
import { useRights } from '@/store/useRights';
import { showSuccessMessage } from '@/utils/messages';

/** What a driver's switch does. */
export function useDriverStatus<Driver extends TransportUser>(onDone: (driver: Driver, status: ActiveStatus) => void) {
  const { check } = useRights();
  return useAction(async (_, driver: Driver | undefined, status: ActiveStatus) => {
    if (!check(FEATURES.FLEET_MANAGEMENT__DRIVER__UPDATE) || !driver) return;
    await updateDriverV2API(driver.id, { status }).catch(reloadIfLost(tellLateChange));
    showSuccessMessage('Cập nhật thành công');
    onDone(driver, status);
  });
}
