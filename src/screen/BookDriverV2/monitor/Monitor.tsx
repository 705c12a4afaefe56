/*
 * Lets the user narrow the fleet by partner or branch, choose a vehicle and see it on the live
 * map. The form edits one filter, a second copy of it drives the vehicle list, and the map shows
 * only what a finished search has located. Confirming the sheet runs that search, which closes the
 * sheet when it succeeds.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Id } from '@/api/client/engine';
import { rowsIn } from '@/api/transport/lists';
import { getVehicleAPI, type VehicleRecord } from '@/api/transport/vehicles';
import { useOptions } from '@/components/data/useOptions';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { Screen } from '@/components/screen/Screen';
import { PickField } from '@/components/sheets/PickField';
import { Text } from '@/components/text';
import { KEY_ENUM } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import { showErrorMessage } from '@/utils/messages';
import { BranchField } from '../shared/BranchField';
import { lastPosition, useTracker } from '../shared/lastPosition';
import { useEnum } from '../shared/masterData';
import { FieldsSheet } from './FieldsSheet';
import { LiveMap, type Located } from './LiveMap';

/** What was cleared travels as an empty text. */
type MonitorFilter = {
  org_name?: string;
  org_code?: string;
  /**
   * The partner's name, which is also compared with the options; its id goes to gps_code.
   */
  partner_gps?: string;
  gps_code?: Id;
  vehicle_name?: string;
  vehicle_id?: Id;
};

const search = 'Nhập để tìm kiếm';
/**
 * Spread in with a new partner or branch, so that no vehicle of the former list stays in the form.
 */
const noVehicle = { vehicle_name: '', vehicle_id: '' };

/** A vehicle without a plate goes by its name. */
const plateOf = ({ license_plate_short, vehicle_name = '' }: VehicleRecord) => license_plate_short || vehicle_name;

/** Any vehicle of the fleet, live on the map. */
export default function Monitor() {
  const [isFiltering, setFiltering] = useState(false);
  const [filter, setFilter] = useState<MonitorFilter>({});
  // The filter as the vehicle list was last asked for. It is undefined until a partner or branch
  // is touched, and the vehicle field then says to choose one of those first.
  const [asked, setAsked] = useState<MonitorFilter>();
  // Keeps its record when the field is cleared; the filter's vehicle_id tells whether the choice
  // still stands.
  const [chosen, setChosen] = useState<VehicleRecord>();
  const [located, setLocated] = useState<Located>();
  const partners = useEnum(KEY_ENUM.VehiclePartnerGpsEnum);
  const vehicles = useOptions(getVehicleAPI, asked && [{ ...asked, isAll: true }], rowsIn, { warns: true });

  /** Another partner or branch has other vehicles. */
  function narrow(part: MonitorFilter) {
    // Both copies are built from the same values, as the new filter cannot be read before the next
    // render.
    setFilter({ ...filter, ...part });
    setAsked({ ...filter, ...part });
    setLocated(undefined);
  }

  // Leaves `asked` alone, so choosing a vehicle does not load the list again. The partner field
  // follows the vehicle's own partner.
  function choose(vehicle: VehicleRecord) {
    const { id, partner_gps } = vehicle;
    setChosen(vehicle);
    setFilter({ ...filter, vehicle_name: plateOf(vehicle), vehicle_id: id, partner_gps });
  }

  const [locate, isLocating] = useTracker(async () => {
    // Both are checked, because clearing the field empties only the filter.
    if (!chosen || !filter.vehicle_id) return showErrorMessage('Vui lòng chọn biển số xe');
    // If this throws, nothing below runs: the vehicle located before stays on the map and the
    // sheet stays open.
    const location = await lastPosition(chosen.id);
    const plate = plateOf(chosen);
    const vehicleNo = location.vehicleNo || plate;
    // Location, partner and plate are set together from one record. Reading the partner or plate
    // from the filter later would pair them with a choice that was never located.
    setLocated({ location, partner: chosen.partner_gps, vehicleNo, plate, heading: plate });
    setFiltering(false);
  });

  return (
    <Screen
      title="Trực tuyến xe"
      right={<HeaderButton icon="filter" onPress={() => setFiltering(true)} />}
      busy={vehicles.isLoading || isLocating}
    >
      <LiveMap vehicle={located} relay="session" search={search} />
      {!located && <Text style={styles.hint}>Mở bộ lọc và chọn xe để xem vị trí.</Text>}
      <FieldsSheet visible={isFiltering} title="" onClose={() => setFiltering(false)} onDone={locate}>
        <PickField
          label="Đối tác"
          title="Chọn đối tác"
          value={filter.partner_gps}
          options={partners}
          textOf={({ name }) => name}
          isChosen={({ name }) => name === filter.partner_gps}
          onPick={({ id, name }) => narrow({ partner_gps: name, gps_code: id, ...noVehicle })}
          onClear={() => narrow({ partner_gps: '', gps_code: '' })}
        />
        <BranchField
          org={filter.org_code ? { value: filter.org_code, name: filter.org_name ?? '' } : undefined}
          onPick={({ name, value }) => narrow({ org_name: name, org_code: value, ...noVehicle })}
          onClear={() => narrow({ org_name: '', org_code: '' })}
        />
        <PickField
          label="Biển số xe"
          title="Chọn biển số xe"
          search={search}
          value={filter.vehicle_name}
          options={vehicles}
          empty={asked ? undefined : 'Chọn đối tác hoặc chi nhánh trước'}
          textOf={plateOf}
          isChosen={({ id }) => id === filter.vehicle_id}
          onPick={choose}
          onClear={() => setFilter({ ...filter, ...noVehicle })}
        />
      </FieldsSheet>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // Over the foot of the map, which can be moved beneath it.
  hint: {
    position: 'absolute',
    bottom: 24,
    alignSelf: 'center',
    overflow: 'hidden',
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 20,
    color: ColorPalette.black,
    backgroundColor: ColorPalette.white,
    pointerEvents: 'none',
  },
});
