/*
 * Holds the common parts of trip filter fields, to be completed with options by each filter. In
 * `sets`, the key is the filter's field and the value is the option's property: a vehicle with id
 * 7 puts 7 into `vehicle_id`.
 */
import type { FilterField } from '@/components/sheets/filterFields';
import { searchHint } from './loads';

/**
 * `as const` keeps `kind` the literal 'choice' when spread, where it would otherwise widen to
 * `string`.
 */
const searched = { kind: 'choice', search: searchHint } as const;

/** The fields that filters of trips have in common. Each filter brings its own options. */
export const tripChoices = {
  routeGroup: {
    ...searched,
    label: 'Nhóm tuyến',
    title: 'Chọn nhóm tuyến',
    sets: { routing_group_name: 'routing_group_name', routing_group_id: 'id' },
    clears: ['routing_road_name', 'routing_road_id'] as ('routing_road_name' | 'routing_road_id')[],
    clearsOnPickOnly: true,
  },
  route: {
    ...searched,
    label: 'Tuyến',
    title: 'Chọn tuyến',
    sets: { routing_road_name: 'routing_road_name', routing_road_id: 'id' },
  },
  plate: {
    ...searched,
    label: 'Biển số xe',
    title: 'Chọn biển số xe',
    sets: { vehicle_name: 'license_plate_short', vehicle_id: 'id' },
  },
  status: {
    kind: 'choice',
    label: 'Trạng thái chuyến',
    title: 'Chọn trạng thái chuyến',
    sets: { status_name: 'name', status: 'id' },
  },
} satisfies Record<string, Partial<FilterField<string>>>;
