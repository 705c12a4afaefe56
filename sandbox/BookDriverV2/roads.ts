/*
 * Holds warehouses, routing groups and roads, and answers searches among them. The constants
 * depend on each other in order: roads are assembled at load from the groups and warehouses above
 * them, and each road carries the full objects as well as their ids. The handlers filter these
 * lists or pass on provinces, districts and wards under other field names. A missing filter lets
 * everything through.
 */
import {
  getDistrict,
  getProvince,
  getWard,
  getRoutingGroup,
  getRoutingGroupByOrg,
  getRoutingRoad,
  getRoutingRoadByID,
  getWarehouses,
} from '../../src/api/transport/roads';
import { warehouses as houses } from '../cast';
import { districts, provinces, wards } from '../CRM/places';
import type { Answers } from '../frame';
import { byId, fits, found, isSet, rowsOf } from './replies';

/**
 * Codes listed here become warehouse_type 1, the others 2; these are the ids of warehouseTypes in
 * the master data.
 */
const hubs = ['KST', 'KDN', 'KLB'];

export const warehouses = houses.map(({ id, code, name, branch, address, lat, lng }) => ({
  id,
  warehouse_code: code,
  warehouse_name: name,
  warehouse_type: hubs.includes(code) ? 1 : 2,
  org_code: branch,
  address,
  lat,
  lng,
}));

const group = (id: number, code: string, name: string, routing_type: string) => ({
  id,
  routing_group_code: code,
  routing_group_name: name,
  routing_type,
});

/** "ND" runs inside one area, "TN" between provinces, "DT" along the trunk road. */
export const routingGroups = [
  group(1, 'DT-1A', 'Đường trục Bắc - Nam', 'DT'),
  group(2, 'TN-MN', 'Liên tỉnh miền Nam', 'TN'),
  group(3, 'TN-MB', 'Liên tỉnh miền Bắc', 'TN'),
  group(4, 'HCM-ND', 'Nội đô TP. Hồ Chí Minh', 'ND'),
  group(5, 'HNI-ND', 'Nội đô Hà Nội', 'ND'),
];

/**
 * Stops are given as warehouse codes and numbered from 1. The same code may come twice, as on
 * "ND-HN1", which ends where it starts and so has KLB as stops 1 and 3.
 */
const road = (id: number, groupId: number, code: string, name: string, price: number, stops: string[]) => ({
  id,
  routing_road_code: code,
  routing_road_name: name,
  routing_group_id: groupId,
  group: byId(routingGroups, groupId)!,
  price,
  margin_time: 30,
  places: stops.map((stop, n) => {
    // The exclamation mark only silences the type checker. A code that no warehouse has would
    // throw on the next line while the module loads.
    const warehouse = warehouses.find(({ warehouse_code }) => warehouse_code === stop)!;
    return { seq_no: n + 1, warehouse_id: warehouse.id, warehouse };
  }),
});

/** On "NC-TN-ST" single bills are loaded, not the codes of warehouses. */
export const roads = [
  road(1, 2, 'SG-CT', 'Tân Bình - Tân An - Cần Thơ', 450_000, ['KTB', 'KLA', 'KCT']),
  road(2, 2, 'SG-BH', 'Tân Bình - Sóng Thần - Biên Hòa', 280_000, ['KTB', 'KTD', 'KST', 'KBH']),
  road(3, 2, 'NC-TN-ST', 'Nguyên chuyến Sóng Thần - Buôn Ma Thuột', 900_000, ['KST', 'KBM']),
  road(4, 1, 'BN-01', 'Sóng Thần - Đà Nẵng - Hà Nội', 3_200_000, ['KST', 'KNT', 'KDN', 'KVI', 'KLB']),
  road(5, 3, 'HN-HP', 'Long Biên - Tiên Sơn - Hải Phòng', 380_000, ['KLB', 'KBN', 'KHP']),
  road(6, 4, 'ND-SG1', 'Tân Bình - Quận 7 - Thủ Đức', 180_000, ['KTB', 'KQ7', 'KTD']),
  road(7, 4, 'ND-SG2', 'Vòng Thủ Đức - Sóng Thần', 220_000, ['KTD', 'KST', 'KQ7', 'KTB']),
  road(8, 5, 'ND-HN1', 'Long Biên - Tiên Sơn', 160_000, ['KLB', 'KBN', 'KLB']),
];

export type Road = (typeof roads)[number];

/** Kilometres by road, roughly. */
export const kilometres = (from: { lat: number; lng: number }, to: { lat: number; lng: number }) =>
  Math.round(Math.hypot(from.lat - to.lat, from.lng - to.lng) * 140);

export function answerRoads({ answer }: Answers) {
  // The flag narrows in one direction: set, it leaves only "ND"; not set, it lets all groups pass,
  // "ND" included.
  const isWanted = ({ routing_type }: Road['group'], isInner?: true) => !isSet(isInner) || routing_type === 'ND';
  const groups = ({ isInner }: { isInner?: true }) => rowsOf(routingGroups.filter((one) => isWanted(one, isInner)));

  answer(getRoutingGroup, groups);
  answer(getRoutingGroupByOrg, groups);

  // All three conditions must hold. With isInner alone, roads 6, 7 and 8 remain; adding the
  // warehouse KLB leaves road 8. It is enough that one place matches, wherever it stands on the
  // road.
  answer(getRoutingRoad, ({ isInner, routing_group_id, warehouse_id }) =>
    rowsOf(
      roads.filter(
        ({ group, places }) =>
          isWanted(group, isInner) &&
          fits(group.id, routing_group_id) &&
          places.some((place) => fits(place.warehouse_id, warehouse_id)),
      ),
    ),
  );
  answer(getRoutingRoadByID, (_, id) => found(byId(roads, id), 'Không tìm thấy tuyến'));

  // The value of a province serves as both its id and its code.
  answer(getProvince, () => ({
    success: true,
    data: provinces.map(({ value, name }) => ({ id: value, province_code: value, province_name: name })),
  }));
  // The code is the id written as text, and so it is for wards.
  answer(getDistrict, ({ province_id }) => ({
    success: true,
    data: districts(province_id).map((one) => ({ ...one, district_code: String(one.id) })),
  }));
  answer(getWard, ({ district_id }) => ({
    success: true,
    data: wards(district_id).map((one) => ({ ...one, ward_code: String(one.id) })),
  }));

  answer(getWarehouses, ({ org_code, warehouse_type }) =>
    rowsOf(warehouses.filter((one) => fits(one.org_code, org_code) && fits(one.warehouse_type, warehouse_type))),
  );
}
