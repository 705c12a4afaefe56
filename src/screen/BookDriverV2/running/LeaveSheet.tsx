/*
 * Takes odometer, seal and, if wanted, photos for leaving a stop, and then asks before the step is
 * taken. The parent decides through one prop whether the form or the question is open, and
 * supplies the function that turns the form into a step. The inner component is keyed by stop, so
 * another stop starts with its own entries and a closed question.
 */
import { useState } from 'react';

import type { TripStop } from '@/api/transport/trips';
import { showErrorMessage } from '@/utils/messages';
import { useUnsentText } from '../intake/unsent';
import { ActionButton } from '../shared/ActionButton';
import { Confirmation } from '../shared/Confirmation';
import { FormSheet } from './FormSheet';
import { allSlots, missingIn, type OdoSealForm } from './odoSeal';
import { NumberFields, PhotoSlots, useOdoSeal } from './OdoSealFields';
import type { Step } from './useSteps';
import type { Run } from './useTrip';

type Props = {
  run: Run;
  stop: TripStop;
  /** The form, which leads to the question, or the question alone. What was entered outlasts both. */
  shows?: 'form' | 'question';
  /** The odometer as the tracker reads it. */
  odo_number?: number;
  withPhotos?: boolean;
  onClose: () => void;
  /**
   * Called with the form only on agreement. Its result gets onClose as onDone, which replaces any
   * onDone the step brought along.
   */
  departure: (form: OdoSealForm) => Step;
};

/** Odometer and seal on leaving one stop. */
export const LeaveSheet = (props: Props) => <StopSheet key={props.stop.id} {...props} />;

function StopSheet({ run, stop, shows, odo_number, withPhotos, onClose, departure }: Props) {
  const entry = useOdoSeal(stop.id, { odo_number });
  // True when the question was reached through the form. Closing it then goes back to the form; a
  // question opened directly by the parent closes the whole sheet instead.
  const [isAsking, setAsking] = useState(false);

  function check() {
    // Without photos no slot is required, and only the checks on the numbers remain.
    const missing = missingIn(entry.form, withPhotos ? allSlots : []);
    if (missing) showErrorMessage(missing);
    else setAsking(true);
  }

  return (
    <>
      <FormSheet
        visible={shows === 'form'}
        title="Cập nhật ODO và SEAL"
        onClose={onClose}
        buttons={<ActionButton title="Hoàn tất" onPress={check} />}
      >
        <NumberFields {...entry} />
        {withPhotos && <PhotoSlots {...entry} shown={allSlots.slice(0, 3)} />}
        {withPhotos && <PhotoSlots {...entry} shown={allSlots.slice(3)} />}
      </FormSheet>
      <Confirmation
        about="leave"
        subject={useUnsentText(stop)}
        visible={isAsking || shows === 'question'}
        onClose={isAsking ? () => setAsking(false) : onClose}
        onAgree={() => run.takeStep(stop, { ...departure(entry.form), onDone: onClose })}
      />
    </>
  );
}
