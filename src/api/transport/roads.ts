import type { Amount } from '@/utils/numbers';
import type { Id } from '../client/engine';
import { having, success } from '../client/rules';
import { transport } from '../client/services';
import type { District, Ward } from '../common/places';
import type { Rows } from './lists';
import type { EnumItem } from './masterData';

export type Warehouse = { id: Id; warehouse_code?: string; warehouse_name: string };

/** The kinds of warehouses. Asked for one enumeration, the service answers with its values alone. */
export const getWarehouseTypes = transport<[query: { key: 'WarehouseTypeEnum' }], { data?: EnumItem[] }>('GET v1/enum');

/** The warehouses of a branch, or of one kind. */
export const getWarehouses = transport<
  [query?: { status?: 'A'; org_code?: string; warehouse_type?: Id; isInner?: true; isAll?: true; isdefault?: true }],
  Rows<Warehouse>
>('GET v1/warehouses');

export type RoutingGroup = { id: Id; routing_group_name: string; routing_group_code?: string };

export const getRoutingGroup = transport<[query?: { status?: 'A'; isInner?: true }], Rows<RoutingGroup>>(
  'GET v1/routing_groups',
);
export const getRoutingGroupByOrg = transport<
  [query: { status: 'A'; orgList: string[]; isInner?: true; isAll?: boolean }],
  Rows<RoutingGroup>
>('GET v1/routing_groups_org/routing-group');

/** `price` is what the driver earns on it. */
export type RoutingRoad = {
  id: Id;
  routing_road_name: string;
  routing_group_id?: Id;
  group?: { id: Id };
  price?: Amount;
};

export const getRoutingRoad = transport<
  [
    query?: {
      status?: 'A';
      routing_group_id?: Id;
      warehouse_id?: Id;
      is_parent?: 1;
      isInner?: true;
      isAll?: boolean;
    },
  ],
  Rows<RoutingRoad>
>('GET v1/routing_roads');

/** A route with its stops. `seq_no` is their order. */
export const getRoutingRoadByID = transport<
  [id: Id],
  { data: { places?: { warehouse_id: Id; seq_no: number; warehouse?: Partial<Warehouse> }[] } }
>('GET v1/routing_roads/:id', having(success, 'data', { places: [] }));

// Addresses, each with the code that stands before its name.

export const getProvince = transport<[], { data?: { id: Id; province_code?: string; province_name: string }[] }>(
  'GET v1/provinces',
);
export const getDistrict = transport<
  [query: { province_id: Id }],
  { data?: (District & { district_code?: string })[] }
>('GET v1/districts');
export const getWard = transport<[query: { district_id: Id }], { data?: (Ward & { ward_code?: string })[] }>(
  'GET v1/wards',
);
