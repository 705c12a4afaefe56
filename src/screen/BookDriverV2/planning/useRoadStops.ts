import dayjs from 'dayjs';
import { useState } from 'react';

import { getTimeExpectedOfPlaces, type TripPlace } from '@/api/transport/newTrips';
import type { TripStop } from '@/api/transport/trips';
import { useLoad } from '@/components/data/useLoad';
import { showErrorMessage } from '@/utils/messages';
import { Refusal } from '@/utils/refusal';
import { lastStopStays, placeOf, plannedPlaces, scheduleHasChanged, withoutStop } from './schedule';
import type { Draft, TripKind } from './tripDraft';

type Question = Parameters<typeof getTimeExpectedOfPlaces>[0];

/** What the stops were asked for, and which the user has left out: its place in the list of that moment. */
type Plan = { question?: Question; isEmptied?: boolean; leftOut: number[] };

/** The stops of the route and start that were picked last; before any, those of the trip that was `loaded`. */
export function useRoadStops(kind: TripKind, loaded: TripStop[] = []) {
  const [{ question, isEmptied, leftOut }, setPlan] = useState<Plan>({ leftOut: [] });
  const answer = useLoad(getTimeExpectedOfPlaces, question && [question], {
    silent: kind === 'regular',
    asksOnReturn: false,
  });
  const known = isEmptied ? [] : loaded.map((stop) => placeOf(stop, kind));
  const stops = leftOut.reduce(
    (all, place) => (all[place] ? withoutStop(all, all[place], kind) : all),
    question ? plannedPlaces(answer.data?.data, kind) : known,
  );

  function plan({ routing_road_id, start_date }: Draft, without: number[]) {
    if (!routing_road_id || !start_date) return;
    setPlan({ question: { routing_road_id, start_at: dayjs(start_date).valueOf() }, leftOut: without });
  }

  return {
    stops,
    isLoading: answer.isLoading,
    retry: answer.retry,
    empty: () => setPlan({ isEmptied: true, leftOut: [] }),
    getPlaces: (draft: Draft) => plan(draft, []),
    /** Plans the stops for another time, and leaves out those that the user has removed. */
    startAnew: (draft: Draft) => plan(draft, leftOut),

    deleteStation(stop: TripPlace) {
      if (stops.length === 1) return showErrorMessage(lastStopStays);
      setPlan({ question, isEmptied, leftOut: [...leftOut, stops.indexOf(stop)] });
    },

    /** Stops that have not come are asked for once more, and shown first: nobody has left any out of them yet. */
    async toSend() {
      if (!question || answer.data) return stops;
      await answer.current();
      throw new Refusal(scheduleHasChanged);
    },
  };
}
