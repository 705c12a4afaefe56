import { useEffect, useRef, useState } from 'react';

import type { Id } from '@/api/client/engine';
import type { TransportTripRecord, TripStop } from '@/api/transport/trips';
import { useAction, type Follow } from '@/components/data/useAction';
import { isSameId } from '@/utils/ids';
import { inTime } from '@/utils/inTime';
import { Refusal } from '@/utils/refusal';
import { Confirmation } from '../shared/Confirmation';
import { stopName } from '../shared/stops';
import { findVehicle, type Position, type Window } from './position';
import { isAhead, isPassed, undoneBefore } from './stopButtons';

/** How long the trip is waited for, in ms: a stop that was passed can never be entered again. */
const patience = 20_000;

export type Step = {
  /** When the tracker is to look for the vehicle. Without it the step only opens its form. */
  window?: Window;
  /** Sends it, with trip and stop as they are by now. */
  take: (trip: TransportTripRecord, stop: TripStop, position?: Position) => Promise<unknown>;
  onDone?: (follow: Follow) => void;
};

/** How far a stop has come, whatever else changes of it. */
const stageOf = ({ id, checkin_time, checkout_time }: TripStop) => [id, checkin_time, checkout_time].join();

/** The steps of a driver. `trip` is the one on the screen, `look` asks how it is by now. */
export function useSteps(trip: TransportTripRecord, look: () => Promise<TransportTripRecord>, reload?: () => void) {
  const taken = useRef('');
  const ahead = useRef<TripStop[]>([]);
  /** The stop that the coordinator has put where the driver expects another one, until a question has named it. */
  const unexpected = useRef<Id>(undefined);
  useEffect(() => {
    const { details = [] } = trip;
    const now = details.filter((stop) => !stop.checkin_time && isAhead(trip, stop));
    const isDone = ({ id }: TripStop) => details.some((stop) => isSameId(stop.id, id) && !now.includes(stop));
    const expected = ahead.current.find((stop) => !isDone(stop)); // a step of a driver changes no way
    if (trip.is_pick_ship === 1 && expected && !isSameId(expected.id, now[0]?.id)) unexpected.current = now[0]?.id;
    ahead.current = now;
  }, [trip]);
  const [question, setQuestion] = useState<{ undone: TripStop[]; pressed: TripStop; step: Step }>();

  /** Without an answer the shown trip counts, unless this stop may still offer what has just been done. */
  const newest = (pressed: TripStop) =>
    inTime(look(), patience).catch((error) => {
      if (taken.current === stageOf(pressed)) throw error;
      return trip;
    });

  const [take, isTaking] = useAction(async (follow, pressed: TripStop, step: Step, agreed: Id[]) => {
    const reading = newest(pressed);
    const [now, position] = await Promise.all([reading, findVehicle({ ...step.window }, reading)]);
    const stop = now.details?.find(({ id }) => isSameId(id, pressed.id));
    if (!stop || (!stop.checkin_time && isPassed(now, stop)))
      throw new Refusal(`Trạm ${stopName(pressed)} không còn trên hành trình. Vui lòng kiểm tra lại!`);
    const undone = undoneBefore(now, stop);
    if (undone.some(({ id }) => !agreed.includes(id))) return setQuestion({ undone, pressed: stop, step });
    await step.take(now, stop, position).finally(reload);
    taken.current = stageOf(pressed);
    step.onDone?.(follow);
  });

  const goOn = (pressed: TripStop, step: Step, agreed: Id[]) =>
    step.window ? take(pressed, step, agreed) : step.take(trip, pressed);

  return {
    isTaking,
    /** A press means the stop under it, whatever comes meanwhile: the trip is read beside the look for the vehicle. */
    takeStep(pressed: TripStop, step: Step, agreed: Id[] = []) {
      const undone = undoneBefore(trip, pressed);
      return undone.length > 0 || (!pressed.checkin_time && isSameId(pressed.id, unexpected.current))
        ? setQuestion({ undone, pressed, step })
        : goOn(pressed, step, agreed);
    },
    question: question && (
      <Confirmation
        visible
        {...textsFor(question.undone, question.pressed)}
        onClose={() => {
          unexpected.current = undefined;
          setQuestion(undefined);
        }}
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

/** Names the stops that can be neither entered nor left any more after a step, or else the one that is pressed. */
function textsFor(undone: TripStop[], pressed: TripStop) {
  const passed = undone.filter(({ checkin_time }) => !checkin_time).map(stopName);
  if (passed.length > 0) return { about: 'pass', subject: passed.join('\n') } as const;
  const news =
    undone.length > 0 ? `Bạn chưa rời trạm ${undone.map(stopName).join()}` : 'Điều phối đã thay đổi hành trình';
  return { about: 'notLeft', title: `${news}. Trạm này là ${stopName(pressed)}.\nVẫn tiếp tục?` } as const;
}
