/*
 * Lists the sample vehicles under a search header, with a filter sheet that the header opens.
 * Whether the sheet is open and what is chosen in it are two separate states. A press on a card
 * opens the vehicle's detail with empty parameters, so the same detail appears for each card.
 */
import { useState } from 'react';

import { PagedList } from '@/components/data/PagedList';
import { Card } from '@/components/rows/Card';
import { RowContent } from '@/components/rows/RowContent';
import { Screen } from '@/components/screen/Screen';
import { navigate } from '@/navigation/ref';
import { CardHead } from '../shared/CardHead';
import { FleetFilterSheet, type FleetVehicleFilter } from './fleetFilter';
import { link, SampleBadge } from './parts';
import { SAMPLE_VEHICLES } from './samples';
import { SearchHeader } from './SearchHeader';

export default function VehicleDashboard() {
  const [isFiltering, setFiltering] = useState(false);
  // Kept outside the sheet, so the choices are still there when it is opened again. The list does
  // not read them and shows all samples whatever is chosen.
  const [filter, setFilter] = useState<FleetVehicleFilter>({});

  return (
    <Screen header={<SearchHeader title="Quản lý đội xe" onFilter={() => setFiltering(true)} />}>
      <PagedList
        list={{ items: SAMPLE_VEHICLES, isLoading: false }}
        empty="Không tìm thấy xe"
        renderItem={(one) => (
          <Card onPress={() => navigate('DetailVehicleDashBoard', {})}>
            <CardHead title={[one.license_plate_short, one.group_name, one.type_name].join(' ')}>
              <SampleBadge status={one.status} />
            </CardHead>
            <RowContent leftValue="Chi nhánh:" rightValue={one.org_name} />
            <RowContent leftValue="Chuyến:" rightValue={one.chuyen} rightTextStyle={link} />
            <RowContent leftValue="Trạm hiện tại:" rightValue={one.tramdung} />
          </Card>
        )}
      />
      <FleetFilterSheet
        visible={isFiltering}
        filter={filter}
        onChange={setFilter}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}
