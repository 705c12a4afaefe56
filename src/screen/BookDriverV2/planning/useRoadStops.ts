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

/** What the stops were asked for, and those that the user has left of them. */
type Plan = { question?: Question; left?: TripPlace[] };

/** The stops of the route and start that were picked last; before any, those of the trip that was `loaded`. */
export function useRoadStops(kind: TripKind, loaded: TripStop[] = []) {
  const [{ question, left }, setPlan] = useState<Plan>({});
  const answer = useLoad(getTimeExpectedOfPlaces, question && [question], {
    silent: kind === 'regular',
    asksOnReturn: false,
  });
  const stops = left ?? (question ? plannedPlaces(answer.data?.data, kind) : loaded.map((stop) => placeOf(stop, kind)));

  return {
    stops,
    isLoading: answer.isLoading,
    retry: answer.retry,
    empty: () => setPlan({ left: [] }),

    getPlaces({ routing_road_id, start_date }: Draft) {
      if (!routing_road_id || !start_date) return;
      setPlan({ question: { routing_road_id, start_at: dayjs(start_date).valueOf() } });
    },

    deleteStation(stop: TripPlace) {
      if (stops.length === 1) return showErrorMessage(lastStopStays);
      setPlan({ question, left: withoutStop(stops, stop, kind) });
    },

    /** Stops that have not come are asked for once more, and shown first: nobody has left any out of them yet. */
    async toSend() {
      if (!question || answer.data) return stops;
      await answer.current();
      throw new Refusal(scheduleHasChanged, {});
    },
  };
}
