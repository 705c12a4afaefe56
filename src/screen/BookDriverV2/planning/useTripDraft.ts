import dayjs from 'dayjs';
import { useState } from 'react';

import { rowsIn } from '@/api/transport/lists';
import { getRoutingGroupByOrg } from '@/api/transport/roads';
import { useOptions } from '@/components/data/useOptions';
import { useUser } from '@/store/users';
import { showErrorMessage } from '@/utils/messages';
import { scheduleHasChanged } from './schedule';
import { bodyOf, defaultGroup, faultOf, groupFields, refreshed, type Draft, type TripKind } from './tripDraft';
import { useVehicleCheck } from './useVehicleCheck';

/** Which route groups and routes there are to choose from. */
type RoadScope = { isInner: true } | { isAll?: boolean };

/**
 * The draft of a trip: the user's changes, laid over what is `given` and the branch's own route group. So an answer
 * that comes late undoes nothing.
 */
export function useTripDraft(kind: TripKind, scope: RoadScope, given?: Draft) {
  const { org_code, org_name } = useUser('Driver') ?? {};
  const [start_date, setStart] = useState(() => new Date().toISOString());
  const [changes, setChanges] = useState<Draft>({});
  const [showsErrors, setShowsErrors] = useState(false);

  const groupScope = 'isInner' in scope ? scope : { isAll: !!scope.isAll };
  const orgList = org_code ? [org_code] : [];
  const groups = useOptions(getRoutingGroupByOrg, [{ status: 'A', orgList, ...groupScope }], rowsIn);
  const preset = kind === 'incurred' ? {} : groupFields(defaultGroup(groups.items, org_code));

  const draft: Draft = { start_date, org_code, org_name, ...preset, ...given, ...changes };
  const change = (part: Draft) => setChanges((all) => ({ ...all, ...part }));
  const check = useVehicleCheck(draft, change);

  return {
    kind,
    scope,
    groups,
    draft,
    change,
    check,
    showsErrors,

    /** An inner trip gets its route group back: a driver could not choose one. */
    refresh: () =>
      setChanges(({ routing_group_id: _id, routing_group_name: _name, ...kept }) => ({
        ...kept,
        ...refreshed,
        ...(kind !== 'inner' && groupFields()),
      })),

    toSend: () => bodyOf(draft, kind),

    /**
     * Says what is missing. While the service changes the vehicle, the draft still names the one before. A form that was
     * left open for an hour starts now, unless its user has picked a time: `onStart` plans its stops anew.
     */
    isReady(onStart: (draft: Draft) => void) {
      if (check.isRunning) return false;
      const fault = faultOf(draft, kind);
      if (fault) setShowsErrors(true);
      const isOld = !fault && draft.start_date === start_date && dayjs().diff(start_date, 'hour') > 0;
      if (isOld) {
        const now = new Date().toISOString();
        setStart(now);
        onStart({ ...draft, start_date: now });
      }
      showErrorMessage(isOld ? scheduleHasChanged : fault);
      return !fault && !isOld;
    },
  };
}

export type TripForm = ReturnType<typeof useTripDraft>;
