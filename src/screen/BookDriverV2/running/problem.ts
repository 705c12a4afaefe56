import { createTransportTripProblem } from '@/api/transport/tripProblems';
import { getTransportTripsByID } from '@/api/transport/trips';
import { checkOutEUP } from '@/api/transport/vehiclePositions';
import { recordKind } from '@/components/data/records/kinds';
import { useMake } from '@/components/data/records/make';
import { recordId } from '@/components/data/records/uploads';
import type { Photo } from '@/platform/images';
import { showSuccessMessage } from '@/utils/messages';
import { noneIfRefused, Refusal } from '@/utils/refusal';
import { noPosition } from '../shared/lastPosition';
import { problemTime } from '../shared/trip';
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
  if (!place || (isInner && !(place.lat && place.lng))) throw new Refusal(noPosition);
  return place;
}

/** While one is open, no other is reported. */
export const newProblem = recordKind(
  {
    name: 'tripProblem',
    subApp: 'Driver',
    make: createTransportTripProblem,
    about: ({ transport_trip_id }) => transport_trip_id,
    stamps: ['longitude', 'latitude', 'location', 'start_at'],
  },
  async ({ transport_trip_id }) => (await getTransportTripsByID(transport_trip_id)).data.problem,
  {
    newBy: 'list',
    shown: ({ problem }) => ({ problem }),
    tell: ({ problem }) => problem ?? '',
    isOver: ({ status }) => status === 'C',
  },
);

/** The vehicle is looked for once the photos are safe. */
const reportFrom = (run: Run, isInner: boolean): typeof newProblem => ({
  ...newProblem,
  make: {
    ...newProblem.make,
    async carryOut(report) {
      const { lng: longitude = 0, lat: latitude = 0, address: location = '' } = await placeOfProblem(run, isInner);
      // eslint-disable-next-line no-restricted-properties -- the kind itself carries out both
      return newProblem.make.carryOut({ ...report, longitude, latitude, location });
    },
  },
});

export function useReportProblem(run: Run, by: { isInner: boolean; org_code?: string }) {
  const make = useMake(reportFrom(run, by.isInner));

  return async (form: ProblemForm) => {
    const report = {
      longitude: 0,
      latitude: 0,
      transport_trip_id: run.id,
      location: '',
      problem: (form.value === otherReason.value ? form.noteOther : form.note) ?? '',
      start_at: problemTime(),
      org_code: by.org_code,
    };
    const code = run.trip.transport_trip_code ?? 'Sự cố';
    const uploads = form.img.map((photo, index) => tripPhoto(recordId, `TRANSPORT_TRIP_PROBLEM_${index}`, photo, code));
    await make([report], { uploads, known: run.trip.problem ?? [] });
    showSuccessMessage('Báo cáo sự cố thành công');
  };
}
