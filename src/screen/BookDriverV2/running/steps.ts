import { timeAt } from '@/api/client/clock';
import type { Fields, Id, Making } from '@/api/client/engine';
import { sectionUpload, type Sections } from '@/api/common/uploads';
import { getTransportTripsByID, type TransportTripRecord, type TripStop } from '@/api/transport/trips';
import { CancelStationAPI, CheckInTripAPI, CheckOutTripAPI, updateTransportTripInner } from '@/api/transport/tripStops';
import { allDoubts } from '@/components/data/records/doubts';
import { recordKind } from '@/components/data/records/kinds';
import { makeOnce } from '@/components/data/records/make';
import type { Photo } from '@/platform/images';
import { outbox } from '@/platform/outbox';
import { draftTime, endDrafts, readDraft } from '@/platform/outbox/drafts';
import { momentOf } from '@/utils/dateTexts';
import { isSameId } from '@/utils/ids';
import { showSuccessMessage } from '@/utils/messages';
import { askTwice, Refusal, wantsLogin } from '@/utils/refusal';
import { leaveDraft, photosOf, type OdoSealForm } from './odoSeal';
import { placeOf } from './position';
import { isAhead, isRunning } from './stopButtons';
import type { Step } from './useSteps';

// What a driver does at a stop, in both kinds of trips.

/** An old trip would go on offering the step that was just taken. */
export const readTrip = async (id: Id) => (await askTwice(() => getTransportTripsByID(id))).data;

/** A stop, and the trip in which it can be looked up. */
export type At = Pick<TripStop, 'id' | 'checkin_time' | 'checkout_time'> & { idTrip?: Id };

export const atStop = (trip: TransportTripRecord, stop: TripStop) => ({
  ...stop,
  idTrip: trip.id,
  whCode: stop.warehouses?.warehouse_code,
});

const taken = { checkin_time: 'Xe đã vào trạm này', checkout_time: 'Xe đã rời trạm này' };

/**
 * A step has been taken once the stop has its time: then only what waits for it goes out. Its `stamps` are what the
 * tracker says at each press.
 */
const stepAt = <Body extends object, Name extends string>(
  name: Name,
  make: Making<[stopId: Id, Body], Fields>,
  time: 'checkin_time' | 'checkout_time',
  { id, idTrip, [time]: isTaken }: At,
  stamps: (keyof Body)[],
) =>
  recordKind(
    {
      name,
      subApp: 'Driver',
      make: isTaken ? { ...make, carryOut: () => Promise.reject(new Refusal(taken[time])) } : make,
      about: () => ({ id, idTrip }),
      stamps,
      isUrgent: true,
    },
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

/** Passes a stop by. */
export const skipping = (trip: TransportTripRecord, reason_cancel: string): Step => ({
  window: { id: trip.vehicle?.id },
  async take(now, stop, position) {
    await makeOnce(skipAt(atStop(now, stop)), [stop.id, { ...placeOf(position), reason_cancel }]);
    showSuccessMessage('Bỏ trạm thành công');
  },
});

/** What was entered for a departure goes out, whoever has left the stop, and however. */
export async function sendEntered(trip: TransportTripRecord) {
  const [first] = trip.details ?? [];
  for (const stop of trip.details ?? []) if (!isRunning(trip) || !isAhead(trip, stop)) await sendLate(stop, first);
}

async function sendLate(stop: TripStop, first?: TripStop) {
  const { id, warehouses } = stop;
  const draft = leaveDraft(id);
  const form = (await readDraft(draft)) as OdoSealForm | undefined;
  if (!form) return;
  // The second driver may have left the stop since, with other numbers. Without any, he leaves it with the first stop's seal.
  const isNewest = timeAt('baseUrlAPITMSQOVV2', draftTime(draft)) > momentOf(stop.checkout_time).valueOf();
  const isFilledIn = id !== first?.id && isSameId(stop.seal_number, first?.seal_number);
  const entered: OdoSealForm = isNewest || isFilledIn || !Number(stop.seal_number) ? form : {};
  const typed = Number(stop.odo_number) ? entered.odo_number : form.odo_number; // what the stop lacks always goes out
  const odo_number = Number(typed) || undefined;
  const seal_number = entered.seal_number || undefined; // one that was emptied again takes none away
  if (odo_number || seal_number)
    await updateTransportTripInner(id, { odo_number, seal_number }).catch((error) => {
      if (!(error instanceof Refusal) || wantsLogin(error)) throw error; // a no holds up no photo
    });
  if (endDrafts(draft).length === 0) return; // another load was quicker
  const sent = allDoubts().flatMap((doubt) => doubt.sent ?? []); // with a departure whose answer was lost
  for (const { object_type, photo } of photosOf(form))
    if (!sent.includes(photo.uri)) void outbox.add(tripPhoto(id, object_type, photo, warehouses?.warehouse_code ?? ''));
}
