/*
 * Shows an inner trip and decides for each stop how it is left. The first stop and the end of the
 * trip go through the separate check-out screen, while the other stops are left from a sheet on
 * this one. That sheet is mounted as soon as the vehicle stands at such a stop, and local state
 * only tells whether it shows its form, its question or nothing.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { TripStop } from '@/api/transport/trips';
import { useAsk } from '@/components/data/useAction';
import { useLoad } from '@/components/data/useLoad';
import { LoadingOverlay } from '@/components/overlay/LoadingOverlay';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { AddInnerStop } from '../addedStops/AddInnerStop';
import { useWaitingPickup } from '../intake/unloading';
import { intakeParams } from './figures';
import { arrival, checkOutParams, departure } from './innerSteps';
import { LeaveSheet } from './LeaveSheet';
import { readingOf, readOdometer } from './position';
import { ProblemButton } from './ProblemButton';
import { isBetweenEnds, isRunning, standsAt } from './stopButtons';
import { TripBanner } from './TripBanner';
import { inner } from './tripKinds';
import { TripView } from './TripView';
import { useTrip } from './useTrip';

/** A trip inside one area. Nothing that was entered for one trip stays for the next. */
export default function DetailTripInner({ route: { params } }: ScreenProps<'DetailTripInner'>) {
  return <InnerTrip key={params?.id} id={params?.id} />;
}

function InnerTrip({ id }: { id: Id }) {
  const run = useTrip(id);
  const { trip, stops } = run;
  const pickup = useWaitingPickup(trip);
  // The id is kept with the mode, so a mode chosen for one stop does not open the sheet of the
  // next.
  const [leaving, setLeaving] = useState<{ id: Id; shows: 'form' | 'question' }>();
  // The sheet is for a running trip, at a stop between the ends, while the vehicle stands there.
  // The same test decides which stop gets an editor, so an editor opens only where a sheet can
  // exist.
  const isLeftHere = (stop: TripStop) => isRunning(trip) && isBetweenEnds(trip, stop) && standsAt(trip, stop);
  const left = stops.find(isLeftHere); // its sheet knows what is kept before it is opened

  // The trip is part of the query, so the reading belongs to the trip as it was last loaded.
  const query = { ...readingOf(trip, 'round'), after: trip };
  const reading = useLoad(readOdometer, trip.vehicle?.id ? [query] : undefined, { silent: true });

  // The parameters must be fetched before the screen can open, and the overlay below covers that
  // wait.
  const [openCheckOut, isOpening] = useAsk(async ({ leave }, stop: TripStop) => {
    const params = await checkOutParams(trip, stop);
    leave(() => navigate('CheckOutTripInner', params));
  });

  return (
    <TripView
      run={run}
      kind={inner}
      actions={{
        // Arriving needs no further input, so the step is taken directly.
        checkIn: (stop) => void run.takeStep(stop, arrival(trip)),
        // The stop is compared by identity with the first of the list, so it must be the same
        // object and not a copy. Any other stop goes straight to the question, without the form.
        leave: (stop) => (stop === stops[0] ? openCheckOut(stop) : setLeaving({ id: stop.id, shows: 'question' })),
        // Taking this step sends nothing itself: it opens the check-out screen, where the numbers
        // and photos are entered.
        end: (stop) => void run.takeStep(stop, { take: () => openCheckOut(stop) }),
        scan: (stop) => navigate('AddCodeXNK', { ...intakeParams(trip, stop), idTrip: id, seq_no: stop.seq_no }),
        // No trip id or sequence number is passed here, unlike for the ordinary scan; the flag
        // marks the final one.
        finalScan: (stop) => navigate('AddCodeXNK', { ...intakeParams(trip, stop), isFinal: true }),
      }}
      editorOf={(stop) => (isLeftHere(stop) ? () => setLeaving({ id: stop.id, shows: 'form' }) : undefined)}
      headButton={trip.status === 'A' && <AddInnerStop run={run} />}
      footButton={<ProblemButton run={run} isInner />}
    >
      {pickup && isRunning(trip) && (
        <TripBanner
          news="Hàng của khách chưa có điểm tập kết"
          action="Chọn"
          onPress={() => navigate('ChooseWh', pickup)}
        />
      )}
      {left && (
        <LeaveSheet
          run={run}
          stop={left}
          withPhotos
          shows={leaving?.id === left.id ? leaving.shows : undefined}
          odo_number={reading.data?.odo_number}
          onClose={() => setLeaving(undefined)}
          departure={(form) => departure(trip, form)}
        />
      )}
      <LoadingOverlay isLoading={isOpening} />
    </TripView>
  );
}
