import type { Id } from '@/api/client/engine';
import { sectionUpload, type Sections } from '@/api/common/uploads';
import { getTransportTripsByID, type TransportTripRecord } from '@/api/transport/trips';
import { CancelStationAPI, CheckInTripAPI, CheckOutTripAPI } from '@/api/transport/tripStops';
import { unlessStored } from '@/components/data/lostAnswer';
import { submitWithUploads } from '@/components/uploads/submitRecord';
import type { Photo } from '@/platform/images';
import { outbox } from '@/platform/outbox';
import { isSameId } from '@/utils/ids';
import { showSuccessMessage } from '@/utils/messages';
import { findVehicle, placeOf } from './position';

// What a driver does at a stop, in both kinds of trips.

const tripEnded = 'Kết thúc chuyến thành công';

/** Tells the upload service of a step that is stored. */
const announce = (section: 'tms_checkin_trip' | 'tms_checkout_trip', code: string, data: Sections[typeof section]) =>
  void outbox.add(sectionUpload('Driver', { section, data, code }));

export const tripPhoto = (object_id: Id | undefined, object_type: string, photo: Photo, code: string) =>
  sectionUpload('Driver', {
    section: 'section_img_driver_app',
    data: { object_id, img_type: 'trips', object_type },
    photo,
    code,
  });

/** A stop, and the trip in which it can be looked up. */
type At = { id: Id; idTrip?: Id };

/** A step whose answer is lost has been taken if the stop has its time. */
const hasTime =
  ({ id, idTrip }: At, time: 'checkin_time' | 'checkout_time') =>
  async () => {
    const stops = idTrip ? (await getTransportTripsByID(idTrip)).data.details : undefined;
    return !!stops?.find((stop) => isSameId(stop.id, id))?.[time];
  };

export async function checkIn({ id, idTrip }: At, body: Parameters<typeof CheckInTripAPI>[1], isFinal = false) {
  await CheckInTripAPI(id, body).catch(unlessStored(hasTime({ id, idTrip }, 'checkin_time')));
  showSuccessMessage(isFinal ? tripEnded : 'Vào trạm thành công');
  announce('tms_checkin_trip', 'Vào trạm', { id, isInner: !!body.isInner });
}

type Departure = {
  photos?: { object_type: string; photo: Photo }[];
  isFinal?: boolean;
  /** Of a screen that does not load the trip itself before a step is tried again. */
  sendOnce?: (send: () => Promise<unknown>, isStored: () => Promise<boolean>) => Promise<unknown>;
};

export async function checkOut(
  { id, idTrip }: At,
  body: Parameters<typeof CheckOutTripAPI>[1],
  {
    photos = [],
    isFinal,
    sendOnce = (send, isStored) => send().then(() => {}, unlessStored(isStored)),
  }: Departure = {},
) {
  const code = isFinal ? 'Kết thúc chuyến' : 'Rời trạm';
  const uploads = photos.map(({ object_type, photo }) => tripPhoto(id, object_type, photo, code));
  const submit = () => sendOnce(() => CheckOutTripAPI(id, body), hasTime({ id, idTrip }, 'checkout_time'));
  await (uploads.length > 0 ? submitWithUploads('checkOut', submit, uploads) : submit());
  showSuccessMessage(isFinal ? tripEnded : 'Rời trạm thành công');
  announce('tms_checkout_trip', code, { id, odo_number: body.odo_number, isInner: !!body.isInner });
}

export async function skipStop(trip: TransportTripRecord, id: Id, reason_cancel: string) {
  const place = placeOf(await findVehicle({ id: trip.vehicle?.id }));
  await CancelStationAPI(id, { ...place, reason_cancel }).catch(
    unlessStored(hasTime({ id, idTrip: trip.id }, 'checkout_time')),
  );
  showSuccessMessage('Bỏ trạm thành công');
}
