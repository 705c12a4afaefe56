/*
 * Lists load reports page by page behind four filters and leads on to the screens that show, edit
 * or add one. The three option lists feed the filter fields, and the shared list takes these with
 * the page loader and draws a card for each report. A card's buttons pass on the report's id, not
 * the report, so the edit form loads the report for itself.
 */
import { View } from 'react-native';

import { rowsIn } from '@/api/transport/lists';
import { loadReportPages, type TransportBooking } from '@/api/transport/loadReports';
import { getRoutingRoad, getWarehouses } from '@/api/transport/roads';
import { getVehicleGroupAPI } from '@/api/transport/vehicles';
import { useOptions } from '@/components/data/useOptions';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import type { FilterField } from '@/components/sheets/filterFields';
import { navigate } from '@/navigation/ref';
import { CardButton } from '../shared/CardButton';
import { CardHead } from '../shared/CardHead';
import { LoadList } from '../shared/LoadList';
import { searchHint } from '../shared/loads';
import { TripBadge } from '../shared/TripBadge';
import { isEditable, listRows } from './reportRows';

/**
 * `as const` keeps `kind` at the literal type 'choice'; as a plain string it would no longer tell
 * the kinds of field apart once spread.
 */
const choice = { kind: 'choice', search: searchHint } as const;

export default function WaitingBookManagement() {
  const warehouses = useOptions(getWarehouses, [{ status: 'A' }], rowsIn);
  const roads = useOptions(getRoutingRoad, [{ status: 'A', is_parent: 1 }], rowsIn);
  const vehicleGroups = useOptions(getVehicleGroupAPI, [{ status: 'A' }], rowsIn);

  // `sets` maps each filter name to the property of the picked option that fills it: a warehouse
  // with id 3 sets `wh_from_id` to 3 and `wh_from_name` to its `warehouse_name`.
  const fields: FilterField<string>[] = [
    {
      ...choice,
      label: 'Kho báo tải',
      title: 'Chọn kho báo tải',
      options: warehouses,
      sets: { wh_from_name: 'warehouse_name', wh_from_id: 'id' },
    },
    { kind: 'day', label: 'Ngày báo', name: 'day' },
    {
      ...choice,
      label: 'Tuyến',
      title: 'Chọn tuyến',
      options: roads,
      sets: { routing_road_name: 'routing_road_name', routing_road_id: 'id' },
    },
    {
      ...choice,
      label: 'Loại xe',
      title: 'Chọn loại xe',
      options: vehicleGroups,
      sets: { vehicle_group_name: 'group_name', vehicle_group_id: 'id' },
    },
  ];

  // Adding passes no id, which makes the form begin a new report instead of loading a stored one.
  return (
    <LoadList
      title="Danh sách kho báo tải"
      pages={loadReportPages}
      fields={fields}
      renderItem={(report) => <ReportCard report={report} />}
      onAdd={() => navigate('UpdateWaitingBook', {})}
    />
  );
}

function ReportCard({ report }: { report: TransportBooking }) {
  const { id } = report;
  // Undefined when the report comes without its warehouse; the title and the buttons then get no
  // name.
  const name = report.warehouse?.warehouse_name;
  return (
    <Card>
      <CardHead title={name}>
        <View style={{ flexDirection: 'row' }}>
          <CardButton kind="view" of={name} onPress={() => navigate('WaitingBookDetial', { id })} />
          {isEditable(report) && (
            <CardButton kind="edit" of={name} onPress={() => navigate('UpdateWaitingBook', { id, isEdit: true })} />
          )}
        </View>
      </CardHead>
      <TripBadge trip={report} />
      <InfoRows item={report} rows={listRows} missing="" />
    </Card>
  );
}
