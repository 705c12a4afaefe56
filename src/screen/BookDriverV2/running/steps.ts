import type { Fields, Id, Making } from '@/api/client/engine';
import { sectionUpload, type Sections } from '@/api/common/uploads';
import { getTransportTripsByID, type TransportTripRecord, type TripStop } from '@/api/transport/trips';
import { CancelStationAPI, CheckInTripAPI, CheckOutTripAPI } from '@/api/transport/tripStops';
import { recordKind } from '@/components/data/records/kinds';
import { makeOnce } from '@/components/data/records/make';
import type { Photo } from '@/platform/images';
import { endDrafts } from '@/platform/outbox/drafts';
import { isSameId } from '@/utils/ids';
import { showSuccessMessage } from '@/utils/messages';
import { leaveDraft } from './odoSeal';
import { findVehicle, placeOf } from './position';

// What a driver does at a stop, in both kinds of trips.

/** A stop, and the trip in which it can be looked up. */
export type At = { id: Id; idTrip?: Id };

export const atStop = (trip: TransportTripRecord, stop: TripStop) => ({
  id: stop.id,
  idTrip: trip.id,
  whCode: stop.warehouses?.warehouse_code,
});

/** A step has been taken once the stop has its time. Its `stamps` are what the tracker says at each press. */
const stepAt = <Body extends object, Name extends string>(
  name: Name,
  make: Making<[stopId: Id, Body], Fields>,
  time: 'checkin_time' | 'checkout_time',
  { id, idTrip }: At,
  stamps: (keyof Body)[],
) =>
  recordKind(
    { name, subApp: 'Driver', make, about: () => ({ id, idTrip }), stamps, isUrgent: true },
    async () => {
      const stops = idTrip && (await getTransportTripsByID(idTrip)).data.details;
      return stops ? stops.filter((stop) => isSameId(stop.id, id) && stop[time]) : [];
    },
    { newBy: 'content', shown: () => ({}), advice: '' }, // there is nothing that could be opened
  );

export const arrivalAt = (at: At) =>
  stepAt('checkIn', CheckInTripAPI, 'checkin_time', at, ['lat', 'lng', 'note', 'odo_number', 'odo_sys_number']);

export const departureAt = (at: At, isOdometerTyped = false) =>
  stepAt('checkOut', CheckOutTripAPI, 'checkout_time', at, [
    ...(['lat', 'lng', 'note', 'odo_sys_number'] as const),
    ...(isOdometerTyped ? [] : (['odo_number'] as const)),
  ]);

export const skipAt = (at: At) => stepAt('skipStop', CancelStationAPI, 'checkout_time', at, ['lat', 'lng']);

/** Tells the upload service of a step. */
const notice = (section: 'tms_checkin_trip' | 'tms_checkout_trip', code: string, data: Sections[typeof section]) =>
  sectionUpload('Driver', { section, data, code });

export const tripPhoto = (object_id: Id, object_type: string, photo: Photo, code: string) =>
  sectionUpload('Driver', {
    section: 'section_img_driver_app',
    data: { object_id, img_type: 'trips', object_type },
    photo,
    code,
  });

const ending = { step: 'Kết thúc chuyến', done: 'Kết thúc chuyến thành công' };

export async function checkIn(at: At, body: Parameters<typeof CheckInTripAPI.carryOut>[1], isFinal = false) {
  const { step, done } = isFinal ? ending : { step: 'Vào trạm', done: 'Vào trạm thành công' };
  const uploads = [notice('tms_checkin_trip', step, { id: at.id, isInner: !!body.isInner })];
  await makeOnce(arrivalAt(at), [at.id, body], { uploads });
  showSuccessMessage(done);
}

type Departure = { photos?: { object_type: string; photo: Photo }[]; isFinal?: boolean };

export async function checkOut(
  at: At & { whCode?: string },
  body: Parameters<typeof CheckOutTripAPI.carryOut>[1],
  { photos = [], isFinal }: Departure = {},
) {
  const { id, whCode = '' } = at;
  const { odo_number, isInner = false } = body;
  const { step, done } = isFinal ? ending : { step: 'Rời trạm', done: 'Rời trạm thành công' };
  const code = `${step} ${whCode}`.trim();
  const uploads = [
    ...photos.map(({ object_type, photo }) => tripPhoto(id, object_type, photo, code)),
    notice('tms_checkout_trip', code, { id, odo_number, isInner }),
  ];
  await makeOnce(departureAt(at, typeof odo_number === 'string'), [id, body], { uploads });
  endDrafts(leaveDraft(id));
  showSuccessMessage(done);
}

export async function skipStop(trip: TransportTripRecord, id: Id, reason_cancel: string) {
  const place = placeOf(await findVehicle({ id: trip.vehicle?.id }));
  await makeOnce(skipAt({ id, idTrip: trip.id }), [id, { ...place, reason_cancel }]);
  showSuccessMessage('Bỏ trạm thành công');
}
