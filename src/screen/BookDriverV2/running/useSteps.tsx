import { useRef, useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { useAction, type Follow } from '@/components/data/useAction';
import { isSameId } from '@/utils/ids';
import { inTime } from '@/utils/inTime';
import { Refusal } from '@/utils/refusal';
import { Confirmation } from '../shared/Confirmation';
import { stopName } from '../shared/stops';
import { findVehicle, type Position, type Window } from './position';
import { isPassed, undoneBefore } from './stopButtons';

/** How long the trip is waited for, in ms: a stop that was passed can never be entered again. */
const patience = 10_000;

export type Step = {
  /** When the tracker is to look for the vehicle. Without it the step only opens its form. */
  window?: Window;
  /** Sends it, with trip and stop as they are by now. */
  take: (trip: TransportTripRecord, stop: TripStop, position?: Position) => Promise<unknown>;
  onDone?: (follow: Follow) => void;
};

/** The steps of a driver. `trip` is the one on the screen, `look` asks how it is by now. */
export function useSteps(trip: TransportTripRecord, look: () => Promise<TransportTripRecord>, reload?: () => void) {
  const taken = useRef<TripStop>(undefined);
  const [question, setQuestion] = useState<{ undone: TripStop[]; pressed: TripStop; step: Step }>();

  /** Without an answer the shown trip counts, unless this stop may still offer what has just been done. */
  const newest = (pressed: TripStop) =>
    inTime(look(), patience).catch((error) => {
      if (taken.current === pressed) throw error;
      return trip;
    });

  const [take, isTaking] = useAction(async (follow, pressed: TripStop, step: Step, agreed: Id[]) => {
    const reading = newest(pressed);
    const [now, position] = await Promise.all([reading, findVehicle({ ...step.window }, reading)]);
    const stop = now.details?.find(({ id }) => isSameId(id, pressed.id));
    if (!stop || (!stop.checkin_time && isPassed(now, stop)))
      throw new Refusal(`Trạm ${stopName(pressed)} không còn trên hành trình. Vui lòng kiểm tra lại!`);
    const undone = undoneBefore(now, stop);
    if (undone.some(({ id }) => !agreed.includes(id))) return setQuestion({ undone, pressed, step });
    await step.take(now, stop, position).finally(reload);
    taken.current = pressed;
    step.onDone?.(follow);
  });

  const goOn = (pressed: TripStop, step: Step, agreed: Id[]) =>
    step.window ? take(pressed, step, agreed) : step.take(trip, pressed);

  return {
    isTaking,
    /** A press means the stop under it, whatever comes meanwhile: the trip is read beside the look for the vehicle. */
    takeStep(pressed: TripStop, step: Step, agreed: Id[] = []) {
      const undone = undoneBefore(trip, pressed);
      return undone.length > 0 ? setQuestion({ undone, pressed, step }) : goOn(pressed, step, agreed);
    },
    question: question && (
      <Confirmation
        visible
        {...textsFor(question.undone)}
        onClose={() => setQuestion(undefined)}
        onAgree={() =>
          goOn(
            question.pressed,
            question.step,
            question.undone.map(({ id }) => id),
          )
        }
      />
    ),
  };
}

/** Names the stops that can be neither entered nor left any more after a step. */
function textsFor(undone: TripStop[]) {
  const passed = undone.filter(({ checkin_time }) => !checkin_time).map(stopName);
  if (passed.length > 0) return { about: 'pass', subject: passed.join('\n') } as const;
  return { about: 'notLeft', title: `Bạn chưa rời trạm ${undone.map(stopName).join()}.\nVẫn tiếp tục?` } as const;
}
