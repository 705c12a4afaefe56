import type { TripStop } from '@/api/transport/trips';
import { ColorPalette } from '@/constants/tokens';
import { dayText, momentOf } from '@/utils/dateTexts';
import { msToTime } from '@/utils/durations';
import { joined } from '@/utils/joined';

export const stopName = ({ warehouses, warehouse_name }: TripStop) =>
  joined(warehouses?.warehouse_code, warehouse_name);

/** Where the vehicle is, seen from one stop. */
export const STATION_STATES = {
  0: { name: 'Chưa đến', backgroundColor: ColorPalette.Neutral_2_3 },
  1: { name: 'Đang đến', backgroundColor: '#FBB408' },
  2: { name: 'Đã đến', backgroundColor: ColorPalette.linkBlue },
  3: { name: 'Đã đi', backgroundColor: ColorPalette.good },
};

type Progress = Pick<TripStop, 'seq_no' | 'checkin_time' | 'checkout_time'>;

/** A stop is passed once a later one has been reached, unless `countsPassing` is off. */
export function stationState(stops: Progress[], index: number, { countsPassing = true } = {}) {
  const { seq_no, checkin_time, checkout_time } = stops[index]!;
  if (checkin_time && checkout_time) return 3;
  if (countsPassing && stops.some((stop) => stop.seq_no > seq_no && stop.checkin_time)) return 3;
  if (checkin_time) return 2;
  return stops[index - 1]?.checkout_time ? 1 : 0;
}

type Instant = string | number | null | undefined;

/** Late is red, in time is green; black where there is nothing to compare. */
export function timeColour(actual: Instant, planned: Instant) {
  if (!actual || !planned) return 'black';
  return momentOf(actual).isAfter(momentOf(planned)) ? ColorPalette.bad : ColorPalette.good;
}

export const timeText = (time: Instant) => dayText(time, 'DD/MM/YY HH:mm:ss') || '-';

export const durationText = (minutes?: number) => (minutes ? msToTime(minutes * 60_000) : '-');
