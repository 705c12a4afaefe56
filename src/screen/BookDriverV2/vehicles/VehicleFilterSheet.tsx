/*
 * Describes the fields of the vehicle filter and leaves drawing and choosing to `FilterSheet`. The
 * choices live with the caller: they come in as `filter` and go back through `onChange`, while
 * `onApply` is a separate step. Options come from the organisations, the group and type lists, the
 * enumerations and a fixed list of date types.
 */
import { rowsIn } from '@/api/transport/lists';
import { getVehicleGroupAPI, getVehicleTypeAPI } from '@/api/transport/vehicles';
import { fixed, useOptions } from '@/components/data/useOptions';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { KEY_ENUM } from '@/constants/fleet';
import { useEnums, useOrgs } from '../shared/masterData';
import { useVehicleChoices } from '../shared/vehicleChoices';
import { dataTypeDateList, faultOf, type VehicleChoices } from './vehicleFilter';

type Props = {
  visible: boolean;
  filter: VehicleChoices;
  /** Each choice counts at once. */
  onChange: (choices: VehicleChoices) => void;
  onApply: () => void;
  onClose: () => void;
};

/**
 * The props are spread into `FilterSheet` unchanged, so their names have to match what it takes.
 */
export function VehicleFilterSheet(sheet: Props) {
  const valuesOf = useEnums();

  // Hooks run while this array is built, so no entry holding one may become conditional. `sets`
  // maps a filter key to the option's property it is filled from: a picked service writes its name
  // to `service_type` and its id to `serviceId`. Picking another kind of date clears both days.
  const fields: FilterField<keyof VehicleChoices>[] = [
    { kind: 'heading', label: 'Thông tin xe' },
    ...useVehicleChoices({
      orgs: useOrgs(),
      groups: useOptions(getVehicleGroupAPI, [{}], rowsIn),
      types: useOptions(getVehicleTypeAPI, [{}], rowsIn),
    }),
    {
      kind: 'choice',
      label: 'Dịch vụ',
      title: 'Chọn dịch vụ',
      options: valuesOf(KEY_ENUM.VehicleServiceEnum),
      sets: { service_type: 'name', serviceId: 'id' },
    },
    {
      kind: 'choice',
      label: 'Trạng thái hoạt động',
      title: 'Chọn trạng thái',
      options: valuesOf(KEY_ENUM.StatusDefault),
      sets: { statusName: 'name', status: 'id' },
    },
    { kind: 'heading', label: 'Thời hạn' },
    {
      kind: 'choice',
      label: 'Loại thời hạn',
      title: 'Chọn loại thời gian',
      options: fixed(dataTypeDateList),
      sets: { typeDateName: 'name', type_date: 'type' },
      clears: ['startDate', 'endDate'],
    },
    { kind: 'days', from: 'startDate', to: 'endDate', format: 'DD/MM/YYYY' },
  ];

  return <FilterSheet {...sheet} applyText="Hoàn tất" fields={fields} check={faultOf} />;
}
