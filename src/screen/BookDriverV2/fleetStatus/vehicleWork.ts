/*
 * Works out from a vehicle's trips where it is, where it goes next, how long it has stood and how
 * full it is. The results are computed from the item alone, apart from the clock in dwellText, and
 * are undefined where the data can't tell.
 */
import dayjs from 'dayjs';

import type { VehicleStatusItem } from '@/api/transport/fleetStatus';
import { ColorPalette } from '@/constants/tokens';
import { amountOf } from '@/utils/numbers';

const stopsOf = ({ trips = [] }: VehicleStatusItem) => trips.flatMap(({ details = [] }) => details);

export const currentStop = (vehicle: VehicleStatusItem) =>
  stopsOf(vehicle).find((stop) => stop.checkin_time && !stop.checkout_time);

export const nextStop = (vehicle: VehicleStatusItem) =>
  stopsOf(vehicle).find((stop) => !stop.checkin_time && !stop.checkout_time);

/** Goods are processed where a trip ends. */
export const processingStop = ({ trips }: VehicleStatusItem) =>
  trips?.find(({ details }) => details?.length)?.details?.at(-1);

/** How long a vehicle has stood since its check-in. */
export function dwellText(checkin?: string | null, now = Date.now()) {
  // dayjs takes undefined for the present but null for an invalid date, so an absent check-in
  // becomes NaN, which passes through Math.max. A check-in ahead of the clock counts as 0 minutes.
  const minutes = Math.max(0, Math.floor((now - dayjs(checkin ?? null).valueOf()) / 60_000));
  return Number.isNaN(minutes) ? undefined : `${Math.floor(minutes / 60)} giờ ${minutes % 60} phút`;
}

/**
 * In rising order, because the first band whose limit lies above the ratio is taken.
 */
const bands = [
  { below: 50, text: '<50%', color: ColorPalette.badSoft },
  { below: 75, text: '50 - 75%', color: ColorPalette.pendingTicket },
  { below: 95, text: '75 - 95%', color: '#CCB843' },
  { below: Infinity, text: '>= 95%', color: '#34AE60' },
];

export const carried = ({ trips }: VehicleStatusItem) => amountOf(trips?.[0]?.current_dimension_weight);

/** How full the vehicle is. Without a capacity nobody can tell. */
export function loadBand(vehicle: VehicleStatusItem) {
  const ratio = (carried(vehicle) * 100) / amountOf(vehicle.weight);
  // 7500 of 10,000 kg gives 75, which is not below 75 and so falls in '75 - 95%'. A capacity of 0
  // gives Infinity or NaN, and neither is below any limit.
  return bands.find(({ below }) => ratio < below);
}
