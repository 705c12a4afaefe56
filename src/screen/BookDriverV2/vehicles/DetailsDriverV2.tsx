/*
 * Loads one vehicle by the id in the route and spreads it over the boxes for due dates, facts,
 * drivers and documents. The boxes share that single load: a status or crew change ends in its
 * reload, and all of them then show the new record. Until the first answer the vehicle is
 * undefined, so each handler that needs the record checks for it or passes undefined on.
 */
import { useState } from 'react';

import { getVehiclesId } from '@/api/transport/vehicles';
import { useLoad } from '@/components/data/useLoad';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { FormScreen } from '@/components/screen/FormScreen';
import { FEATURES } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useRights } from '@/store/useRights';
import { localize } from '@/utils/localize';
import { ActionButton, navy } from '../shared/ActionButton';
import { AskAgain } from '../shared/AskAgain';
import { CreatorBox, MoreSheet } from '../shared/recordParts';
import { CrewBox } from './CrewBox';
import { DocumentsBox } from './DocumentsBox';
import { DueDates } from './DueDates';
import { useVehicleStatus } from './useVehicleStatus';
import { VehicleFacts } from './VehicleFacts';

/** One vehicle, with its drivers and documents. */
export default function DetailsDriverV2({ route }: ScreenProps<'DetailsDriverV2'>) {
  const { id } = route.params;
  // Governs both the edit button and the editing of due dates, which is switched off by passing no
  // handler.
  const canEdit = useRights().has(FEATURES.FLEET_MANAGEMENT__VEHICLE__UPDATE);
  const [isChoosing, setChoosing] = useState(false);
  // `reload` renews what the screen shows, while `current` gives CrewBox the record to base a
  // change on. `retry` goes to both AskAgain and CrewBox.
  const { data, isLoading, reload, current, retry, fresh } = useLoad(getVehiclesId, [id]);
  // The answer wraps the record in a data property of its own, hence the two steps.
  const vehicle = data?.data;
  const [setStatus, isSetting] = useVehicleStatus(reload);

  function openMaintenance() {
    // The button can be pressed before the vehicle has arrived; nothing happens then.
    if (!vehicle) return;
    // The maintenance screen takes the id as vehicle_id and always gets a list of users: { id: 7 }
    // without users is passed on as vehicle_id 7 and users [].
    const {
      id: vehicle_id,
      org_code,
      org_name,
      license_plate,
      license_plate_short,
      vehicle_name,
      users = [],
    } = vehicle;
    navigate('DetailedMaintenance', {
      vehicle: { org_code, org_name, license_plate, license_plate_short, vehicle_name, vehicle_id, users },
    });
  }

  // The field name picks the parameters: 'exp_registration_at' adds isRegistration, any other
  // field sends the id alone.
  const editDate = (field: string) =>
    navigate('InComingDriverV2', field === 'exp_registration_at' ? { id, isRegistration: true } : { id });

  // CrewBox is keyed by the id, so another vehicle gets a new box. Otherwise a driver in hand, or
  // one just removed, would be carried over from the vehicle before.
  return (
    <FormScreen
      title={localize('chitietxe')}
      right={<HeaderButton icon="more" onPress={() => setChoosing(true)} />}
      busy={isLoading || isSetting}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        <>
          {canEdit && (
            <ActionButton
              title="Chỉnh sửa"
              icon="pencil"
              tone="quiet"
              onPress={() => navigate('UpdateDriver', { id, isEdit: true })}
            />
          )}
          <ActionButton title="Bảo trì bảo dưỡng" icon="cog" onPress={openMaintenance} />
        </>
      }
    >
      <AskAgain retry={retry} hasRecord={!!vehicle} />
      <DueDates vehicle={vehicle} onEdit={canEdit ? editDate : undefined} />
      <CreatorBox record={vehicle} />
      <VehicleFacts vehicle={vehicle} onRefresh={reload} onStatus={(status) => vehicle && setStatus(vehicle, status)} />
      <CrewBox
        key={id}
        vehicle={vehicle}
        isFresh={!!fresh}
        retry={retry}
        current={async () => (await current())?.data}
        reload={reload}
      />
      <DocumentsBox stored={vehicle?.imgs} />
      <MoreSheet
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        actions={{
          'Activity log': () => {
            // Closed first, or the sheet would still be open when the user comes back to this
            // screen.
            setChoosing(false);
            navigate('ActivityLog', { ActivityLog: vehicle?.system_activities });
          },
          'Các chuyến gần đây': () => navigate('InComingDriverV2'),
          'Xem vị trí xe': () => navigate('InComingDriverV2'),
        }}
      />
    </FormScreen>
  );
}
