/*
 * Shows a paged list of trips with a filter sheet, for inner trips or for all other uses. Two
 * states keep editing apart from asking: choices is what the sheet shows, filter is what the list
 * is asked with. Applying turns the first into the second through queryOf, and so does a return to
 * the screen for inner trips.
 */
import { useState } from 'react';

import { tripPages, type TripFilter } from '@/api/transport/trips';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { Card } from '@/components/rows/Card';
import { InfoRows } from '@/components/rows/InfoRows';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { openTrip } from '../shared/trip';
import { TripBadge } from '../shared/TripBadge';
import { useReturn } from '../shared/useReturn';
import { queryOf, type TripChoices } from './tripFilter';
import { TripFilterSheet } from './TripFilterSheet';
import { innerRows, regularRows } from './tripRows';

type Props = {
  /** Inner trips alone; without it trips of every kind. */
  isInner?: true;
  /**
   * Left out, it still travels, as false.
   */
  isAllTrip?: boolean;
  /** Without it the user cannot add a trip. */
  onAdd?: () => void;
};

export function Trips({ isInner, isAllTrip, onAdd }: Props) {
  const [isFiltering, setFiltering] = useState(false);
  const [choices, setChoices] = useState<TripChoices>({});
  // Starts empty, so the first request carries nothing but the kind of trip and the paging.
  const [filter, setFilter] = useState<TripFilter>({});
  // Spread after the filter in the query below, so a filter can never override the kind of trip.
  const kind = isInner ? { isInner } : { isAllTrip: !!isAllTrip };
  // If a request is refused, the rows already shown stay, for instance after a return to the
  // screen.
  const trips = usePagedList(tripPages, { ...filter, ...kind }, { keepsRows: 'ifRefused' });

  // Whoever comes back finds the inner trips by what the sheet shows, and the others unfiltered.
  useReturn(() => setFilter(queryOf(isInner ? choices : {})));

  function apply(chosen: TripChoices) {
    // The query is made from the choices handed over, not from the state, which may still be that
    // of the last render. The reload follows even when the query equals the one before.
    setFilter(queryOf(chosen));
    trips.reload();
  }

  return (
    <Screen
      title="Danh sách chuyến xe"
      right={<HeaderButton icon="filter" onPress={() => setFiltering(true)} />}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={onAdd && <ActionButton title="Thêm mới" icon="plus" onPress={onAdd} />}
    >
      <PagedList
        list={trips}
        empty="Không tìm thấy chuyến xe"
        renderItem={(trip) => (
          <Card onPress={() => openTrip(trip.id, isInner ? 'ND' : trip.routing_group_type)}>
            <CardHead title={trip.transport_trip_code}>
              <TripBadge trip={trip} />
            </CardHead>
            <InfoRows item={trip} rows={isInner ? innerRows : regularRows} missing="" />
          </Card>
        )}
      />
      <TripFilterSheet
        visible={isFiltering}
        scope={{ isInner, isAll: isAllTrip }}
        choices={choices}
        onChange={setChoices}
        onApply={apply}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}
