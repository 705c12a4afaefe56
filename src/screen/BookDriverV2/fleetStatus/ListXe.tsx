/*
 * Turns the route's params into a paged query and draws a card per vehicle found. The type in the
 * params is used twice: it is sent as the status to ask for, and it picks the rows of the card
 * through rowsOfStatus. The pin on a card hands its vehicle to locate, and the screen is busy
 * while that runs.
 */
import { vehicleStatusPages } from '@/api/transport/fleetStatus';
import { IconPress } from '@/components/buttons/IconPress';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderBar } from '@/components/headers/HeaderBar';
import { IconLocationPin } from '@/components/icons/IconLocationPin';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { CardHead } from '../shared/CardHead';
import { useShowOnMap } from '../shared/lastPosition';
import { rowsOfStatus } from './statusRows';

/** The vehicles of one status. */
export default function ListXe({ route: { params } }: ScreenProps<'ListXe'>) {
  // The type comes last so that it wins over the status in paramsFilter: the dashboard's filter
  // carries 0, and a tile of type 5 makes it 5. Without params the filter is undefined.
  const filter = params && { ...params.paramsFilter, status_active: params.type };
  const vehicles = usePagedList(vehicleStatusPages, filter, { keepsRows: false });
  const [locate, isLocating] = useShowOnMap();

  return (
    <Screen header={<HeaderBar title="Danh sách xe" />} background={ColorPalette.background} busy={isLocating}>
      <PagedList
        list={vehicles}
        empty="Không tìm thấy chuyến xe"
        renderItem={(vehicle) => (
          <Card>
            <CardHead title={vehicle.vehicle_name}>
              <IconPress label={`Vị trí xe ${vehicle.license_plate_short ?? ''}`} onPress={() => locate(vehicle)}>
                <IconLocationPin />
              </IconPress>
            </CardHead>
            <InfoRows item={vehicle} rows={rowsOfStatus(params?.type)} />
          </Card>
        )}
      />
    </Screen>
  );
}
