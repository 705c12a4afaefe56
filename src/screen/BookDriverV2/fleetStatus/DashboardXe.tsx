/*
 * Shows one tile per vehicle status with its count, and a sheet that narrows what is counted. The
 * sheet edits filter, and applying it moves filter into asked, which are the arguments of the
 * load. The reply's page is copied into counts, from which the tiles read. Pressing a tile opens
 * ListXe with that tile's status and the current filter.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import type { Id } from '@/api/client/engine';
import {
  getOrgByHook,
  getVehicleGroupHook,
  getVehicleStatus,
  getVehicleTypeHook,
  type VehicleStatusFilter,
} from '@/api/transport/fleetStatus';
import { rowsIn, type PageQuery } from '@/api/transport/lists';
import { figureOf, MissingFigures } from '@/components/data/figures';
import { useLoad } from '@/components/data/useLoad';
import { useOptions } from '@/components/data/useOptions';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Screen } from '@/components/screen/Screen';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useVehicleChoices } from '../shared/vehicleChoices';
import { CountCard } from './CountCard';
import { VEHICLE_STATUS as status } from './statuses';

/**
 * The second entry names the field of the reply's page that holds the count, and also serves as
 * the React key. The last one goes to ListXe as its type.
 */
const tiles = [
  ['Tổng số xe', 'total', 'truck', status.all],
  ['Chưa có chuyến', 'total_not_trip', 'truck-remove', status.withoutTrip],
  ['Đang có chuyến', 'total_trip', 'truck-check', status.withTrip],
  ['Đang vận chuyển', 'total_being_transported', 'truck-fast', status.onTheRoad],
  ['Đang xử lý hàng', 'total_processing', 'forklift', status.processing],
  ['Đang sửa chửa', 'total_maintenances', 'tools', status.inRepair],
] as const;

/** How many vehicles are doing what. */
export default function DashboardXe() {
  const [isFiltering, setFiltering] = useState(false);
  const [filter, setFilter] = useState<VehicleStatusFilter>({ status_active: status.all });
  // Page and limit go out with the first question only. Applying the sheet replaces the whole
  // object with filter, which has neither, so a first apply differs from asked even with unchanged
  // choices.
  const [asked, setAsked] = useState<VehicleStatusFilter & PageQuery>({ page: 1, limit: 10, ...filter });
  // Outlives the choice itself: clearing the group leaves this as it was, so the types offered are
  // still those of the group last picked.
  const [lastGroup, setLastGroup] = useState<Id>();

  const fields: FilterField<keyof VehicleStatusFilter>[] = useVehicleChoices({
    orgs: useOptions(getOrgByHook, [], ({ data }) => data, { warns: true }),
    groups: useOptions(getVehicleGroupHook, [], rowsIn, { warns: true }),
    types: useOptions(getVehicleTypeHook, lastGroup ? [{ vehicle_group_id: lastGroup }] : undefined, rowsIn, {
      warns: true,
    }),
  });

  // The last counts stay until new ones have come.
  const statistics = useLoad(getVehicleStatus, [asked], { asksOnReturn: 'toApp' });
  const { data, isLoading, reload } = statistics;
  const [counts, setCounts] = useState(data?.data?.page);
  // React allows a component to set its own state while rendering. The comparison ends it, because
  // the next pass finds both sides equal. While data is undefined nothing is set.
  if (data && data.data?.page !== counts) setCounts(data.data?.page);

  /** What was cleared travels as an empty text. */
  function change(draft: VehicleStatusFilter) {
    // Only null and undefined become '', so status_active: 0 stays 0. A key has to be present to
    // be turned: { group_id: undefined } becomes { group_id: '' }, while a key that was never set
    // stays out.
    setFilter({ ...draft, ...Object.fromEntries(Object.entries(draft).map(([key, value]) => [key, value ?? ''])) });
    if (draft.group_id) setLastGroup(draft.group_id);
  }

  // Tiles pass on filter rather than asked, so a choice made in the sheet reaches ListXe even when
  // it was closed without applying. Applying unchanged choices reloads, as setting an equal
  // question would not be a new one.
  return (
    <Screen
      header={<HeaderStyle1 title="Thống kê xe" actions={[{ icon: 'filter', onPress: () => setFiltering(true) }]} />}
      background={ColorPalette.background}
      busy={isLoading}
    >
      <ScrollView contentContainerStyle={styles.tiles}>
        <MissingFigures loads={[statistics]} />
        {tiles.map(([title, field, icon, type]) => (
          <CountCard
            key={field}
            title={title}
            count={figureOf(counts, (known) => known[field] ?? '-')}
            icon={<MaterialCommunityIcons name={icon} size={60} color={ColorPalette.Neutral_2_4} />}
            onPress={() => navigate('ListXe', { type, paramsFilter: filter })}
          />
        ))}
      </ScrollView>
      <FilterSheet
        visible={isFiltering}
        title="Thông tin xe"
        applyText="Hoàn tất"
        fields={fields}
        filter={filter}
        onChange={change}
        onApply={() => (JSON.stringify(filter) === JSON.stringify(asked) ? reload() : setAsked(filter))}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ tiles: { gap: 10, padding: 12 } });
