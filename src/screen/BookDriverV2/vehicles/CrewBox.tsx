/*
 * Shows a vehicle's main and supporting driver and lets each be replaced or removed. Pressing a
 * card records the driver and the intention, which opens the matching sheet; its answer runs one
 * shared action, with a successor for a replacement and none for a removal. The action sends the
 * crew, reports success and reloads the vehicle. If that reload fails, the old record is still on
 * display, so the driver who left is hidden by hand.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import { getDriverListAPI } from '@/api/transport/drivers';
import { rowsIn } from '@/api/transport/lists';
import { addDriverInVehicleAPI, type VehicleDriver, type VehicleRecord } from '@/api/transport/vehicles';
import { ImageAssets } from '@/assets/ImageAssets';
import { RetryButton } from '@/components/buttons/RetryButton';
import { useAction } from '@/components/data/useAction';
import { useChange } from '@/components/data/useChange';
import { useOptions } from '@/components/data/useOptions';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import { OptionList } from '@/components/sheets/OptionList';
import { showSuccessMessage } from '@/utils/messages';
import { DriverCard } from '../shared/DriverCard';
import { Section } from '../shared/Section';
import { crewAfter, crewOf } from '../shared/crew';
import { RemovalSheet } from './RemovalSheet';

type Props = {
  /**
   * Undefined until the vehicle is there; the box then has no cards and a change does nothing.
   */
  vehicle?: VehicleRecord;
  /** Whether the vehicle was loaded without a failure, and so is up to date. */
  isFresh: boolean;
  /** Asks again, after a load that has failed. */
  retry?: () => void;
  /** The vehicle as the service has it now. */
  current: () => Promise<VehicleRecord | undefined>;
  reload: () => Promise<unknown>;
};

/** The drivers of a vehicle, to be replaced or removed. */
export function CrewBox({ vehicle, isFresh, retry, current, reload }: Props) {
  const [asked, setInHand] = useState<{ driver: VehicleDriver; to: 'replace' | 'remove' }>();
  // The request counts only while its driver is still in the crew. Once a reload brings users
  // without driver 5, a request for driver 5 becomes undefined and its sheet closes without a call
  // of close.
  const inHand = vehicle?.users?.some(({ id }) => id === asked?.driver.id) ? asked : undefined;
  const [search, setSearch] = useState('');
  // Drivers are sought in the vehicle's own branch, so there are no arguments before the vehicle
  // is known.
  const candidates = useOptions(getDriverListAPI, vehicle && [{ org_code: vehicle.org_code }], rowsIn);
  const { main, support } = crewOf(vehicle?.users);
  const [left, setLeft] = useState<{ driver: VehicleDriver; of?: VehicleRecord }>();
  // Compares objects, not ids: the card stays hidden while the very record from before the change
  // is shown and is not fresh. A newly loaded record is another object and speaks for itself.
  const hasLeft = (driver: VehicleDriver) => !isFresh && left?.of === vehicle && left?.driver === driver;
  const close = () => setInHand(undefined);

  // Looks up by id, because the record passed in may be a newer object than the one on screen.
  const driverIn = ({ users }: VehicleRecord) => users?.find(({ id }) => id === inHand?.driver.id);

  /** Each change states the whole crew: whoever has replaced the other driver meanwhile stays. */
  const crew = useChange<VehicleRecord>({
    read: current,
    rows: [{ label: 'Tài xế', value: (now) => driverIn(now)?.profile?.full_name }],
    // If the driver is already gone from the current record, there is nothing left to decide.
    isDecided: (now) => !driverIn(now),
  });
  const [change, isChanging] = useAction(async (_, successor?: Id) => {
    if (!vehicle || !inHand) return;
    // Builds the crew from the record it is given, not from the one on screen. A record without
    // users counts as an empty crew.
    const after = ({ id, users = [] }: VehicleRecord) => ({
      vehicle_id: id,
      ...crewAfter(users, inHand.driver, successor),
    });
    // If this rejects, the lines below do not run: no success message, and the card stays.
    await crew.change(addDriverInVehicleAPI, (now) => [after(now)], vehicle);
    showSuccessMessage('Cập nhật thành công');
    // Must come before the reload, so that the card is already hidden if the reload fails.
    setLeft({ driver: inHand.driver, of: vehicle });
    await reload();
  });

  // Place 0 is the main driver and gets type 1, place 1 gets type 0. The search is case-sensitive,
  // and candidates without a name stay in the list whatever is typed.
  return (
    <Section title="Tài xế">
      {[main, support].map(
        (driver, place) =>
          driver &&
          !hasLeft(driver) && (
            <DriverCard
              key={place}
              type={place === 0 ? 1 : 0}
              username={driver.profile?.full_name}
              phone={driver.phone}
              avatar={driver.profile?.avatar || ImageAssets.AvatarDriver}
              onPressUpdate={() => setInHand({ driver, to: 'replace' })}
              onPressDelete={() => setInHand({ driver, to: 'remove' })}
            />
          ),
      )}
      {left && retry && <RetryButton onPress={retry} />}
      <OptionList
        visible={inHand?.to === 'replace'}
        title="Chọn tài xế"
        search="Tìm kiếm tài xế"
        searchState={[search, setSearch]}
        onSearch={setSearch}
        options={{
          ...candidates,
          items: candidates.items.filter(({ profile }) => profile?.full_name?.includes(search) ?? true),
        }}
        textOf={({ profile }) => profile?.full_name ?? ''}
        isChosen={({ profile }) => profile?.user_code === inHand?.driver.profile?.user_code}
        onPick={({ id }) => change(id)}
        onClose={close}
      />
      <RemovalSheet
        visible={inHand?.to === 'remove'}
        question={`Bạn có chắc muốn xóa tài xế ${inHand?.driver.profile?.full_name ?? ''} khỏi xe?`}
        onRemove={() => change()}
        onClose={close}
      />
      <LoadingOverlay isLoading={isChanging} />
    </Section>
  );
}
