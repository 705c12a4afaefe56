/*
 * Shows a regular trip and connects its buttons to what they do: arriving and ending take a step
 * at once, leaving opens a sheet first, and scanning goes to another screen. All parts share the
 * one run from the trip hook, so a step taken in the sheet works on the same trip as the view.
 * Which scan screen opens and which buttons appear in head and foot depends on the kind and state
 * of the trip.
 */
import { useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { TripStop } from '@/api/transport/trips';
import { useLoad } from '@/components/data/useLoad';
import type { Routes, ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useUser } from '@/store/users';
import { AddRegularStop } from '../addedStops/AddRegularStop';
import { ActionButton } from '../shared/ActionButton';
import { kilograms } from '../shared/loads';
import { intakeParams } from './figures';
import { LeaveSheet } from './LeaveSheet';
import { readOdometer } from './position';
import { ProblemButton } from './ProblemButton';
import { arrival, departure, readingAt } from './regularSteps';
import { isRunning, isTrunk, loadsBills, standsAt } from './stopButtons';
import { TrailerButton } from './TrailerButton';
import { regular } from './tripKinds';
import { TripView } from './TripView';
import { useTrip, type Run } from './useTrip';

/** A trip between areas. Nothing that was entered for one trip stays for the next. */
export default function DetailTrip({ route: { params } }: ScreenProps<'DetailTrip'>) {
  return <RegularTrip key={params?.id} {...params} />;
}

function RegularTrip({ id, isEdit }: Routes['DetailTrip']) {
  const run = useTrip(id);
  const { trip, stops } = run;
  const changesTrailer = useUser('Driver')?.roleCode === 'R004' && !!trip.romooc_id;
  // Arriving at a stop and ending the trip use this same step.
  const reach = (stop: TripStop) => void run.takeStep(stop, arrival(trip));
  // Only the id is kept, so the sheet gets the stop from the current list and not an old copy.
  const [leaving, setLeaving] = useState<Id>();
  // Once the vehicle no longer stands at the chosen stop, nothing is found and the sheet
  // disappears, even if the id is still set.
  const left = stops.find((stop) => stop.id === leaving && standsAt(trip, stop));
  // The odometer is asked for only while a stop is being left and the vehicle is known.
  const query = left && trip.vehicle?.id ? readingAt(trip, left) : undefined;
  const reading = useLoad(readOdometer, query && [query], { silent: true }).data;

  function scan(stop: TripStop) {
    const params = { ...intakeParams(trip, stop, { toCustomers: isTrunk(trip) }), idTrip: id, seq_no: stop.seq_no };
    // The trunk test decides twice: it shapes the parameters above and picks the screen here, so
    // both must use the same answer.
    navigate(isTrunk(trip) ? 'AddCodeXNKDT' : 'AddCodeXNKTN', params);
  }

  const addsStops = isRunning(trip) && !isTrunk(trip);

  return (
    <TripView
      run={run}
      kind={regular}
      actions={{ checkIn: reach, end: reach, leave: ({ id }) => setLeaving(id), scan }}
      headButton={
        loadsBills(trip) ? <ScanBills run={run} /> : addsStops && <AddRegularStop run={run} locksTimes={isEdit} />
      }
      footButton={changesTrailer ? <TrailerButton run={run} /> : <ProblemButton run={run} />}
    >
      {left && (
        <LeaveSheet
          run={run}
          stop={left}
          shows="form"
          odo_number={reading?.odo_number}
          onClose={() => setLeaving(undefined)}
          departure={(form) => departure(trip, form, reading?.odo_sys_number)}
        />
      )}
    </TripView>
  );
}

function ScanBills({ run: { id, trip, stops } }: { run: Run }) {
  // A weight of 0 is a real value and is converted; only null or undefined means that none is
  // known.
  const free_weight = trip.free_weight == null ? undefined : kilograms(trip.free_weight);
  // The first stop may be missing, but the button is disabled then, so this does not run without
  // one.
  const open = () =>
    navigate('AddCodeXNKNC', { idTrip: id, id: stops[0]!.id, free_weight, isFirst: stops.length === 1 });
  return (
    <ActionButton title="Quét mã vận đơn" icon="qrcode-plus" tone="outlined" disabled={!stops[0]} onPress={open} />
  );
}
