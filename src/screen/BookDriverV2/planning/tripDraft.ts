/*
 * Turns the records of users, vehicles, route groups and saved trips into partial drafts, checks a
 * draft for gaps and shapes it for sending. useTripDraft lays these parts over one another, the
 * later one winning. A key that is present but undefined still overwrites when spread, so a part
 * can clear fields as well as fill them. bodyOf checks nothing itself and only casts its result,
 * so faultOf has to pass first.
 */
import dayjs from 'dayjs';

import type { Id } from '@/api/client/engine';
import type { TransportUser } from '@/api/transport/drivers';
import type { TripDraft } from '@/api/transport/newTrips';
import type { RoutingGroup } from '@/api/transport/roads';
import type { TransportTripRecord } from '@/api/transport/trips';
import type { VehicleRecord } from '@/api/transport/vehicles';

/** A trip while it is filled in. What was emptied is an empty text, the main driver null. */
export type Draft = Partial<Omit<TripDraft, 'places' | 'user_id'>> & { user_id?: Id | null };

/**
 * The kind decides which fields bodyOf blanks, whether a trailer is demanded and how the later
 * stops move when one is removed. An incurred trip also gets no preset route group, and is sent
 * with 0 as its sub driver.
 */
export type TripKind = 'regular' | 'inner' | 'incurred';

/** The fields that a kind of trip does not send. */
const foreignFields: Record<TripKind, (keyof Draft)[]> = {
  regular: [],
  inner: ['vehicle_group_code', 'romooc_number'],
  incurred: ['vehicle_group_code', 'romooc_number', 'vehicle_number', 'vehicle_type_name', 'vehicle_group_name'],
};

/**
 * Without a user the part has no keys, so spreading it keeps the main driver already in the draft
 * instead of clearing them.
 */
export const mainDriver = (user?: TransportUser | null): Draft =>
  user ? { user_id: user.id, user_code: user.profile?.user_code, user_name: user.profile?.full_name } : {};

export const subDriver = (user?: TransportUser | null): Draft =>
  user ? { sub_user_id: user.id, sub_user_code: user.profile?.user_code, sub_user_name: user.profile?.full_name } : {};

/** Nothing of the vehicle before stays, nor its trailer. */
export const vehicleFields = (vehicle: Partial<VehicleRecord>): Draft => ({
  vehicle_id: vehicle.id,
  license_plate_short: vehicle.license_plate_short,
  vehicle_number: vehicle.license_plate_short,
  vehicle_type_id: vehicle.type_id ?? vehicle.type?.id,
  vehicle_type_name: vehicle.type?.type_name,
  vehicle_group_id: vehicle.group_id ?? vehicle.group?.id,
  vehicle_group_name: vehicle.group?.group_name,
  vehicle_group_code: vehicle.group?.group_code,
  romooc_id: undefined,
  romooc_number: null,
});

/**
 * Called without a group, it still returns both keys, as undefined. That hides the preset group
 * beneath, which `refresh` in useTripDraft relies on.
 */
export const groupFields = (group?: RoutingGroup): Draft => ({
  routing_group_id: group?.id,
  routing_group_name: group?.routing_group_name,
});

export const noRoad: Draft = { routing_road_id: '', routing_road_name: '', routing_price: '' };

/** The last group whose code begins with the branch: "HCM-1", or "HCM" alone. */
export const defaultGroup = (groups: readonly RoutingGroup[], org_code?: string) =>
  groups.findLast(({ routing_group_code: code }) => !!code && code.split('-')[0] === org_code);

/**
 * The trip's own driver ids are spread last: they win over the ids in the user records, and stand
 * even if the trip came without those records.
 */
export const draftOf = (trip: TransportTripRecord): Draft => ({
  routing_group_id: trip.routing_group_id,
  routing_group_name: trip.routing_group?.routing_group_name,
  routing_road_id: trip.routing_road_id,
  routing_road_name: trip.routing_road?.routing_road_name,
  routing_price: trip.routing_price,
  start_date: trip.start_at,
  vehicle_id: trip.vehicle_id,
  license_plate_short: trip.vehicle?.license_plate_short,
  vehicle_number: trip.vehicle?.license_plate_short,
  vehicle_type_id: trip.vehicle_type_id,
  vehicle_type_name: trip.vehicle_type?.type_name,
  vehicle_group_id: trip.vehicle_group_id,
  vehicle_group_name: trip.vehicle_group?.group_name,
  vehicle_group_code: trip.vehicle_group?.group_code,
  romooc_id: trip.romooc_id,
  romooc_number: trip.romooc_number,
  ...mainDriver(trip.main_user),
  ...subDriver(trip.sub_user),
  user_id: trip.main_user_id,
  sub_user_id: trip.sub_user_id,
});

/** What "Làm mới" takes away, beside the route group: the vehicle and the main driver stay. */
export const refreshed: Draft = {
  routing_road_id: undefined,
  routing_road_name: undefined,
  routing_price: undefined,
  start_date: undefined,
  romooc_id: undefined,
  romooc_number: undefined,
  sub_user_id: undefined,
  sub_user_code: undefined,
  sub_user_name: undefined,
};

/** Tractors pull a trailer. */
export const needsTrailer = (draft: Draft, kind: TripKind) => kind === 'regular' && draft.vehicle_group_code === 'VG10';

const needed = [
  'routing_group_id',
  'routing_road_id',
  'start_date',
  'user_id',
  'vehicle_group_id',
  'vehicle_id',
  'vehicle_type_id',
] as const;

/**
 * Returns the first fault as a text for the user, or undefined if there is none. A regular draft
 * with every needed field, group code VG10 and no romooc_id gets the trailer text; the same draft
 * as an inner trip passes.
 */
export function faultOf(draft: Draft, kind: TripKind) {
  // Any falsy value counts as missing: undefined, the null of an emptied main driver, or the empty
  // texts of `noRoad`.
  if (needed.some((field) => !draft[field])) return 'Vui lòng chọn đầy đủ thông tin!';
  if (needsTrailer(draft, kind) && !draft.romooc_id) return 'Vui lòng chọn romooc!';
}

/** What is sent of a draft without a fault, beside its stops. */
export const bodyOf = (draft: Draft, kind: TripKind) =>
  ({
    ...draft,
    ...Object.fromEntries(foreignFields[kind].map((field) => [field, undefined])),
    start_at: dayjs(draft.start_date).valueOf(),
    main_user_id: draft.user_id,
    sub_user_id: (kind !== 'incurred' && draft.sub_user_id) || 0,
  }) as Omit<TripDraft, 'places'>;
