/*
 * Defines how a new diary entry is made and found again among the stored ones. The list narrows
 * the search by vehicle, route and start, and the details of the remaining entries then supply the
 * fields to compare.
 */
import {
  createDetailedVehicleDiaryAPI,
  getDetailedVehicleDiaryAPI,
  getVehicleDiaryListAPI,
} from '@/api/transport/vehicleDiary';
import { recordKind } from '@/components/data/records/kinds';
import { isSameValue } from '@/components/data/records/sameValues';
import { dayText } from '@/utils/dateTexts';

/** The list tells neither drivers nor readings. */
export const newEntry = recordKind(
  {
    name: 'vehicleDiary',
    subApp: 'Driver',
    make: createDetailedVehicleDiaryAPI,
    wish: ({ vehicle_id }) => vehicle_id,
  },
  async ({ vehicle_id, routing_road_id, start_at }) => {
    // Looks at the first page of at most 20 entries for this vehicle and route.
    const { data } = await getVehicleDiaryListAPI({ vehicle_id, routing_road_id, page: 1, limit: 20 });
    const alike = data?.data?.filter((entry) => isSameValue(entry.start_at, start_at)) ?? [];
    return Promise.all(alike.map(async ({ id }) => (await getDetailedVehicleDiaryAPI(id)).data));
  },
  {
    newBy: 'list',
    // Photos, status, pay and the computed distance are not part of this.
    shown: (entry) => ({
      org_code: entry.org_code,
      vehicle_id: entry.vehicle_id,
      driver_id: entry.driver_id,
      sub_driver_id: entry.sub_driver_id,
      start_at: entry.start_at,
      end_at: entry.end_at,
      odo_start: entry.odo_start,
      odo_end: entry.odo_end,
      routing_road_id: entry.routing_road_id,
      is_routing_road: entry.is_routing_road,
      cost: entry.cost,
      desc: entry.desc,
    }),
    // Parts that are missing are dropped, so that no stray commas remain.
    tell: ({ vehicle, routing_road, start_at }) =>
      [vehicle?.license_plate_short, routing_road?.routing_road_name, dayText(start_at, 'HH:mm DD/MM')]
        .filter(Boolean)
        .join(', '),
  },
);
