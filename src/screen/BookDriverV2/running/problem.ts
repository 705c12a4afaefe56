import { createTransportTripProblem } from '@/api/transport/tripProblems';
import { getTransportTripsByID, type TransportTripRecord } from '@/api/transport/trips';
import { checkOutEUP } from '@/api/transport/vehiclePositions';
import { heldFor, releaseFor, submitWithUploads } from '@/components/uploads/submitRecord';
import type { Photo } from '@/platform/images';
import { momentOf } from '@/utils/dateTexts';
import { showSuccessMessage } from '@/utils/messages';
import { noneIfRefused, Refusal } from '@/utils/refusal';
import { noPosition } from '../shared/lastPosition';
import { openProblemOf } from '../shared/trip';
import { track } from './position';
import { tripPhoto } from './steps';
import type { Run } from './useTrip';

export const otherReason = { value: 'other', name: 'Khác' };

/** `note` is the name of the reason chosen, `noteOther` the driver's own words. */
export type ProblemForm = { value?: string; note?: string; noteOther?: string; img: Photo[] };

export function missingIn({ value, note, noteOther, img }: ProblemForm) {
  if (value === otherReason.value && !noteOther) return 'Vui lòng nhập lý do sự cố';
  if (!value || (value !== otherReason.value && !note)) return 'Vui lòng chọn lý do sự cố';
  if (img.length === 0) return 'Vui lòng tải lên ít nhất 1 hình ảnh sự cố';
}

/** A problem needs a place. A regular trip takes whatever the tracker says now, an inner one only a true position. */
async function placeOfProblem({ trip }: Run, isInner: boolean) {
  const id = trip.vehicle?.id;
  const asked = isInner || !id ? track({ id }) : checkOutEUP({ id }).then(({ data }) => data);
  const place = await asked.catch(noneIfRefused); // silence does not say that the vehicle cannot be found
  if (!place || (isInner && !(place.lat && place.lng))) throw new Refusal(noPosition, {});
  return place;
}

const codeOf = (trip: TransportTripRecord) => trip.transport_trip_code ?? 'Sự cố';

export async function reportProblem(run: Run, form: ProblemForm, by: { isInner: boolean; org_code?: string }) {
  const { lng = 0, lat = 0, address = '' } = await placeOfProblem(run, by.isInner);

  const submit = () =>
    createTransportTripProblem({
      longitude: lng,
      latitude: lat,
      transport_trip_id: run.id,
      location: address,
      problem: (form.value === otherReason.value ? form.noteOther : form.note) ?? '',
      start_at: Date.now(),
      org_code: by.org_code,
    }).catch(async (error) => {
      // If the trip now has an open problem, the report did arrive, and its photos can follow.
      const stored = openProblemOf((await getTransportTripsByID(run.id).catch(() => undefined))?.data.problem);
      if (stored && !(error instanceof Refusal)) return { data: stored };
      if (stored) run.reload();
      throw error;
    });

  const code = codeOf(run.trip);
  await submitWithUploads('problem', submit, (reply) =>
    form.img.map((photo, index) => tripPhoto(reply?.data.id, `TRANSPORT_TRIP_PROBLEM_${index}`, photo, code)),
  );
  showSuccessMessage('Báo cáo sự cố thành công');
}

/** Photos of a report that was never answered lack its id. They follow the problem that began when they were kept. */
export function sendHeldPhotos(trip: TransportTripRecord) {
  for (const held of heldFor({ name: 'problem' })) {
    const problem = trip.problem?.find(
      ({ start_at }) => start_at && Math.abs(momentOf(start_at).diff(held.since)) < 30_000,
    );
    if (problem && held.codes.includes(codeOf(trip))) releaseFor(held, problem.id);
  }
}
