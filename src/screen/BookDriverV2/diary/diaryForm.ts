import type { RoutingRoad } from '@/api/transport/roads';
import type { VehicleDiaryEntry, VehicleDiaryForm } from '@/api/transport/vehicleDiary';
import { isSameValue } from '@/components/data/records/sameValues';
import { ColorPalette } from '@/constants/tokens';
import type { Photo } from '@/platform/images';
import { momentOf } from '@/utils/dateTexts';
import { amountOf } from '@/utils/numbers';
import { storedFile } from '@/utils/storedFile';
import { haveArrived, photoPart } from '../shared/photoPart';

/** The two ends of a drive. */
export const ends = [
  {
    time: 'start_at',
    odo: 'odo_start',
    photo: 'ODO_START_IMG',
    labels: { day: 'Ngày đi', hour: 'Giờ đi', odo: 'ODO bắt đầu', photo: 'Ảnh chụp ODO bắt đầu' },
  },
  {
    time: 'end_at',
    odo: 'odo_end',
    photo: 'ODO_END_IMG',
    labels: { day: 'Ngày đến', hour: 'Giờ đến', odo: 'ODO kết thúc', photo: 'Ảnh chụp ODO kết thúc' },
  },
] as const;

export type End = (typeof ends)[number];

/** An entry with what has been entered and not yet sent. New photos stand under their kind. */
export type DiaryForm = Partial<VehicleDiaryEntry & Record<End['photo'], Photo>> & {
  driverLabel?: string;
  subDriverLabel?: string;
};

export const DIARY_STATUS_ACTIONS = [
  { id: 'C', name: 'Chốt', icon: 'check-decagram', backgroundButton: ColorPalette.Accent_1_2 },
  { id: 'E', name: 'Từ chối', icon: 'close-octagon', backgroundButton: ColorPalette.badDark },
  { id: 'H', name: 'Hủy', icon: 'cancel', backgroundButton: ColorPalette.red },
] as const;

export type StatusAction = (typeof DIARY_STATUS_ACTIONS)[number];

/** The photo of one end of the trip. Only the first two stored photos count. */
export function photoOf(form: DiaryForm, kind: End['photo']) {
  const stored = form.imgs?.slice(0, 2).find(({ object_type }) => object_type === kind)?.image_url;
  return form[kind]?.uri ?? (stored && storedFile(stored));
}

/** A route of the list, which may pay nothing. Of one that is not in the list, what it pays is not known. */
export const priced = (road: RoutingRoad) => ({ ...road, price: road.price ?? '' });

/** There is no distance before the arrival has been read. */
export const distanceOf = ({ odo_start, odo_end }: DiaryForm) =>
  odo_end && odo_start !== undefined ? odo_end - odo_start : undefined;

export const timeOf = (time: string) => momentOf(time).valueOf();

const checks: [isFaulty: (form: DiaryForm) => unknown, message: string][] = [
  [(form) => !form.org_code, 'Vui lòng chọn chi nhánh!'],
  [(form) => !form.routing_road_id, 'Vui lòng chọn tuyến đường!'],
  [(form) => !form.vehicle_id, 'Vui lòng chọn xe!'],
  [(form) => !form.start_at, 'Vui lòng chọn thời gian đi!'],
  [(form) => !form.driver_id, 'Vui lòng chọn tài xế chính!'],
  [
    ({ start_at, end_at }) => start_at && end_at && timeOf(end_at) < timeOf(start_at),
    'Thời gian đi không thể lớn hơn thời gian đến! Vui lòng kiểm tra lại!',
  ],
  [
    ({ odo_start, odo_end }) => odo_start && odo_end && odo_start > odo_end,
    'ODO bắt đầu không thể lớn hơn ODO kết thúc! Vui lòng kiểm tra lại!',
  ],
];

export const faultOf = (form: DiaryForm) => checks.find(([isFaulty]) => isFaulty(form))?.[1];

/** Only a drive that has ended, with both readings and their photos, can be confirmed. */
export const isFinished = (form: DiaryForm) =>
  ends.every(({ time, odo, photo }) => form[time] && form[odo] && photoOf(form, photo));

/** For a form without a fault. */
export const bodyOf = (form: DiaryForm): VehicleDiaryForm => ({
  org_code: form.org_code!,
  vehicle_id: form.vehicle_id!,
  driver_id: form.driver_id!,
  sub_driver_id: form.sub_driver_id ?? '',
  start_at: timeOf(form.start_at!),
  end_at: form.end_at ? timeOf(form.end_at) : '',
  odo_start: form.odo_start ?? 0,
  odo_end: form.odo_end ?? 0,
  odo_km: distanceOf(form) ?? 0,
  cost: amountOf(form.cost) || 0,
  routing_road_id: form.routing_road_id!,
  price: form.routing_road?.price,
  is_routing_road: form.is_routing_road ?? 0,
  desc: form.desc ?? '',
  org_name: form.org_name ?? '',
  status: form.status || 'O',
  files: ends.flatMap(({ photo }) => (form[photo] ? [photoPart(photo, form[photo])] : [])),
});

/** Whether a changed entry has been stored. Names are shown, and not sent; of each photo a new one has to be there. */
export function hasArrived(now: DiaryForm, changed: DiaryForm, before: DiaryForm) {
  const { files = [], ...sent } = bodyOf({ ...before, ...changed });
  const names = (Object.keys(changed) as (keyof DiaryForm)[]).filter((name) => name in sent);
  return names.every((name) => isSameValue(now[name], changed[name])) && haveArrived(files, now.imgs, before.imgs);
}
