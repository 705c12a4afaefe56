import type { Id } from '@/api/client/engine';
import { sectionUpload } from '@/api/common/uploads';
import { CancelStationAPI, CheckInTripAPI, CheckOutTripAPI } from '@/api/transport/tripStops';
import { submitWithUploads } from '@/components/uploads/submitRecord';
import type { Photo } from '@/platform/images';
import { outbox } from '@/platform/outbox';
import { showSuccessMessage } from '@/utils/messages';
import { findVehicle, placeOf } from './position';

// What a driver does at a stop, in both kinds of trips.

const tripEnded = 'Kết thúc chuyến thành công';

/** Tells the upload service of a step that is stored. */
const announce = (section: string, code: string, data: { id: Id; isInner: boolean; odo_number?: Id }) =>
  void outbox.add(sectionUpload('Driver', { section, data, code }));

export const tripPhoto = (object_id: Id | undefined, object_type: string, photo: Photo, code: string) =>
  sectionUpload('Driver', {
    section: 'section_img_driver_app',
    data: { object_id, img_type: 'trips', object_type },
    photo,
    code,
  });

export async function checkIn(id: Id, body: Parameters<typeof CheckInTripAPI>[1], isFinal = false) {
  await CheckInTripAPI(id, body);
  showSuccessMessage(isFinal ? tripEnded : 'Vào trạm thành công');
  announce('tms_checkin_trip', 'Vào trạm', { id, isInner: !!body.isInner });
}

type Departure = { photos?: { object_type: string; photo: Photo }[]; isFinal?: boolean };

export async function checkOut(
  id: Id,
  body: Parameters<typeof CheckOutTripAPI>[1],
  { photos = [], isFinal }: Departure = {},
) {
  const code = isFinal ? 'Kết thúc chuyến' : 'Rời trạm';
  const uploads = photos.map(({ object_type, photo }) => tripPhoto(id, object_type, photo, code));
  const submit = () => CheckOutTripAPI(id, body);
  await (uploads.length > 0 ? submitWithUploads('checkOut', submit, uploads) : submit());
  showSuccessMessage(isFinal ? tripEnded : 'Rời trạm thành công');
  announce('tms_checkout_trip', code, { id, odo_number: body.odo_number, isInner: !!body.isInner });
}

export async function skipStop(id: Id, vehicleId: Id | undefined, reason_cancel: string) {
  await CancelStationAPI(id, { ...placeOf(await findVehicle({ id: vehicleId })), reason_cancel });
  showSuccessMessage('Bỏ trạm thành công');
}
