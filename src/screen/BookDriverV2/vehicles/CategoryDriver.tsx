/*
 * Lists the vehicles page by page, with a search header, a filter sheet and actions on each row.
 * One state, choices, feeds both the sheet and the query, and each focus of the screen resets it.
 * Rights decide whether the list and the button for a new vehicle appear. Handing over is offered
 * on the vehicles the user holds, and opens a sheet for the id remembered here.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import type { Id } from '@/api/client/engine';
import { vehiclePages, type VehicleRecord } from '@/api/transport/vehicles';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { Screen } from '@/components/screen/Screen';
import { FEATURES } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useRights } from '@/store/useRights';
import { useUser } from '@/store/users';
import { isSameId } from '@/utils/ids';
import { HandoverSheet } from '../handover/HandoverSheet';
import { ActionButton, navy } from '../shared/ActionButton';
import { useShowOnMap } from '../shared/lastPosition';
import { ListHeader } from '../shared/ListHeader';
import { FleetOverview } from './FleetOverview';
import { useVehicleStatus } from './useVehicleStatus';
import { queryOf, type VehicleChoices } from './vehicleFilter';
import { VehicleFilterSheet } from './VehicleFilterSheet';
import { VehicleRow } from './VehicleRow';

/**
 * A single object outside the component: resetting to it when it is already the state changes
 * nothing, so React has no new state to render.
 */
const unfiltered = { limit: 10 };
const { FLEET_MANAGEMENT__VEHICLE__VIEWS: views, FLEET_MANAGEMENT__VEHICLE__CREATE: creates } = FEATURES;

/** The vehicles of the fleet. Whoever comes back finds them unfiltered. */
export default function CategoryDriver() {
  const { has } = useRights();
  const userId = useUser('Driver')?.user_id;
  const [choices, setChoices] = useState<VehicleChoices>(unfiltered);
  const [isFiltering, setFiltering] = useState(false);
  // Undefined means that no handover is open. The sheet's visibility follows from it, which is why
  // the id is asserted as present below.
  const [handedId, setHandedId] = useState<Id>();

  // Called whatever the user's rights are, since a hook may not stand behind a condition; the
  // check for viewing comes in the markup.
  const vehicles = usePagedList(vehiclePages, queryOf(choices), { keepsRows: 'ifRefused' });
  // The callback must keep its identity. Without useCallback the effect would run again after each
  // render and wipe every choice as soon as it was made.
  useFocusEffect(useCallback(() => setChoices(unfiltered), []));
  // The reload is handed over so that the list can be asked for again once a status has changed.
  const [setStatus, isSetting] = useVehicleStatus(vehicles.reload);

  const [locate, isLocating] = useShowOnMap();

  // Replaces the choices rather than merging into them, so what was picked in the sheet stays only
  // if the query carries it.
  function ask(query: VehicleChoices) {
    setChoices(query);
    vehicles.reload();
  }

  // Decides whether a row gets its handover action; for other vehicles the row receives undefined.
  const isHeld = ({ user_handle_id }: VehicleRecord) => isSameId(userId, user_handle_id);

  return (
    <Screen
      header={
        <ListHeader
          title="Danh sách xe"
          placeholder="Tìm theo tên xe, ODO, tài xế"
          onAsk={ask}
          onFilter={() => setFiltering(true)}
        />
      }
      busy={isLocating || isSetting}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={has(creates) && <ActionButton title="Thêm xe" icon="plus" onPress={() => navigate('UpdateDriver')} />}
    >
      {has(views) ? (
        <PagedList
          list={vehicles}
          empty="Không tìm thấy xe"
          ListHeaderComponent={<FleetOverview counts={vehicles.total} />}
          renderItem={(vehicle) => (
            <VehicleRow
              vehicle={vehicle}
              onLocate={() => locate(vehicle)}
              onStatus={(status) => setStatus(vehicle, status)}
              onHandOver={isHeld(vehicle) ? () => setHandedId(vehicle.id) : undefined}
            />
          )}
        />
      ) : (
        <EmptyListView title={views.message_errors} isLoading={false} />
      )}
      <VehicleFilterSheet
        visible={isFiltering}
        filter={choices}
        onChange={setChoices}
        onApply={vehicles.reload}
        onClose={() => setFiltering(false)}
      />
      <HandoverSheet
        isVehicle
        visible={handedId !== undefined}
        vehicleId={handedId!}
        senderId={userId!}
        onClose={() => setHandedId(undefined)}
      />
    </Screen>
  );
}
