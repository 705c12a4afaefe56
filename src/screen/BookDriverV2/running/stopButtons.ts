import type { TransportTripRecord, TripStop } from '@/api/transport/trips';

export const stopActions = {
  checkIn: { title: 'Vào trạm', tone: 'main' },
  leave: { title: 'Rời trạm', tone: 'main' },
  end: { title: 'Kết thúc chuyến', tone: 'main' },
  scan: { title: 'Quét mã XNK', tone: 'dark' },
  finalScan: { title: 'Quét mã nhập kho', tone: 'dark' },
} as const;

export type StopAction = keyof typeof stopActions;

/** The buttons of a stop, each with whether it can be pressed while nothing holds the trip up. */
export type StopButtons = Partial<Record<StopAction, boolean>>;

export const isRunning = ({ status }: TransportTripRecord) => status === 'I' || status === 'A';

/** On these roads single bills are loaded, not the codes of warehouses. */
export const loadsBills = ({ routing_road }: TransportTripRecord) =>
  ['NC-DT', 'NC-TN-VG', 'NC-TN-ST'].includes(routing_road?.routing_road_code ?? '');

export const isTrunk = ({ routing_group }: TransportTripRecord) => routing_group?.routing_group_code === 'DT-1A';

export const stopsAfter = ({ details = [] }: TransportTripRecord, stop: TripStop) =>
  details.filter(({ seq_no }) => seq_no > stop.seq_no);

export const isPassed = (trip: TransportTripRecord, stop: TripStop) =>
  stopsAfter(trip, stop).some((one) => one.checkin_time);

/** It can still be entered or left. */
export const isAhead = (trip: TransportTripRecord, stop: TripStop) => !stop.checkout_time && !isPassed(trip, stop);
const isLast = ({ details }: TransportTripRecord, stop: TripStop) => stop === details?.at(-1);

/** The vehicle is there now. */
export const standsAt = (trip: TransportTripRecord, stop: TripStop) => !!stop.checkin_time && isAhead(trip, stop);

/** The stops that can be neither entered nor left any more once this one is reached. */
export const undoneBefore = (trip: TransportTripRecord, stop: TripStop) =>
  (!stop.checkin_time && trip.details?.filter((one) => one.seq_no < stop.seq_no && isAhead(trip, one))) || [];

/** Where the driver of a running trip has something to do: the stop at which the vehicle stands, or the next. */
export const currentStop = (trip: TransportTripRecord) =>
  isRunning(trip) ? trip.details?.find((stop) => isAhead(trip, stop)) : undefined;

export const isBetweenEnds = (trip: TransportTripRecord, stop: TripStop) =>
  stop !== trip.details?.[0] && !isLast(trip, stop);

export const canSkip = (trip: TransportTripRecord, stop: TripStop) =>
  isRunning(trip) && isBetweenEnds(trip, stop) && !stop.checkin_time && !isPassed(trip, stop);

export function regularButtons(trip: TransportTripRecord, stop: TripStop): StopButtons {
  if (!isRunning(trip) || trip.details?.length === 1) return {};
  if (isLast(trip, stop)) return { end: !stop.checkin_time };
  const leave = standsAt(trip, stop);
  const scans = stop.checkin_time && !loadsBills(trip);
  return { checkIn: !stop.checkin_time && !isPassed(trip, stop), leave, ...(scans && { scan: leave }) };
}

export function innerButtons(trip: TransportTripRecord, stop: TripStop): StopButtons {
  if (trip.status === 'C' && isLast(trip, stop)) return { finalScan: true };
  if (!isRunning(trip)) return {};
  if (isLast(trip, stop)) return { end: !stop.checkin_time };
  if (stop.checkout_time || isPassed(trip, stop)) return {};
  return stop.checkin_time ? { leave: true, scan: true } : { checkIn: true };
}
