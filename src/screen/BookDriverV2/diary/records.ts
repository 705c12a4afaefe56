import { createDetailedVehicleDiaryAPI, getVehicleDiaryListAPI } from '@/api/transport/vehicleDiary';
import { recordKind } from '@/components/data/records/kinds';
import { dayText } from '@/utils/dateTexts';

export const newEntry = recordKind(
  { name: 'vehicleDiary', subApp: 'Driver', make: createDetailedVehicleDiaryAPI },
  async ({ vehicle_id, routing_road_id }) => {
    const { data } = await getVehicleDiaryListAPI({ vehicle_id, routing_road_id, page: 1, limit: 20 });
    return data?.data;
  },
  {
    newBy: 'list',
    shown: ({ org_code, vehicle_id, driver_id, start_at, end_at, routing_road_id, desc, ...entry }) => ({
      ...{ org_code, vehicle_id, driver_id, start_at, end_at, routing_road_id, desc },
      sub_driver_id: entry.sub_driver_id || '',
      odo_start: entry.odo_start ?? 0,
      odo_end: entry.odo_end ?? 0,
      is_routing_road: entry.is_routing_road ?? 0,
      cost: entry.cost ?? 0,
    }),
    tell: ({ vehicle, routing_road, start_at }) =>
      [vehicle?.license_plate_short, routing_road?.routing_road_name, dayText(start_at, 'HH:mm DD/MM')]
        .filter(Boolean)
        .join(', '),
  },
);
