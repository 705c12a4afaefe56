/*
 * Defines the fleet filter, loads the options for it and offers them in a sheet. Each choice
 * writes a readable name together with its id, so a screen can show the filter without looking
 * anything up. The filter itself belongs to the screen that opens the sheet.
 */
import type { Id } from '@/api/client/engine';
import { rowsIn } from '@/api/transport/lists';
import { getVehicleGroupAPI, getVehicles, getVehicleTypeAPI } from '@/api/transport/vehicles';
import { useOptions } from '@/components/data/useOptions';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { useOrgs } from '../shared/masterData';

/**
 * A key that is absent means that nothing was chosen for it.
 */
export type FleetVehicleFilter = Partial<
  Record<'org_name' | 'group_name' | 'type_name' | 'license_plate_short', string> &
    Record<'org_id' | 'group_id' | 'type_id' | 'vehicle_id', Id>
>;

export const useFleetOptions = () => ({
  orgs: useOrgs(),
  groups: useOptions(getVehicleGroupAPI, [{}], rowsIn),
  types: useOptions(getVehicleTypeAPI, [{}], rowsIn),
  vehicles: useOptions(getVehicles, [{}], rowsIn),
});

type Props = {
  visible: boolean;
  filter: FleetVehicleFilter;
  /** Each choice counts at once. */
  onChange: (filter: FleetVehicleFilter) => void;
  onClose: () => void;
};

export function FleetFilterSheet(sheet: Props) {
  const { orgs, groups, types, vehicles } = useFleetOptions();
  // The literal type is needed: as a plain string, kind would not match the kinds that FilterField
  // accepts.
  const choice = { kind: 'choice', search: 'Tìm kiếm' } as const;
  // In sets, the left side is a key of the filter and the right side the option's property that
  // fills it. Choosing the plate '51C13636' writes that text and the vehicle's id. Branches carry
  // their id in value, unlike the others. No two fields share a key, so one choice leaves the rest
  // alone.
  const fields: FilterField<keyof FleetVehicleFilter>[] = [
    {
      ...choice,
      label: 'Chi nhánh',
      title: 'Chọn chi nhánh',
      options: orgs,
      sets: { org_name: 'name', org_id: 'value' },
    },
    {
      ...choice,
      label: 'Nhóm xe',
      title: 'Chọn nhóm xe',
      options: groups,
      sets: { group_name: 'group_name', group_id: 'id' },
    },
    {
      ...choice,
      label: 'Loại xe',
      title: 'Chọn loại xe',
      options: types,
      sets: { type_name: 'type_name', type_id: 'id' },
    },
    {
      ...choice,
      label: 'Biển số',
      title: 'Chọn biển số',
      options: vehicles,
      sets: { license_plate_short: 'license_plate_short', vehicle_id: 'id' },
    },
  ];
  // The spread already passes onChange, so the sheet gets the same function under both names.
  return <FilterSheet {...sheet} fields={fields} applyText="Xác nhận" onApply={sheet.onChange} />;
}
