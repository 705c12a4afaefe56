/*
 * Shows two lists under tabs, trips to rate and ratings given, both narrowed by one filter and one
 * period. The picks, the period and the courier are joined into a single query on each render, and
 * `GrowingList` asks for it with a limit kept here. Growth, a new filter, another tab and other
 * days all change that limit or the cut on it. A press on a card opens its detail screen with the
 * whole record, so nothing is looked up again by id.
 */
import { useState } from 'react';

import {
  createdWithin,
  getListTripEval,
  getTripNotEval,
  type RatingTripQuery,
  type TripEvaluation,
  type TripToRate,
} from '@/api/transport/evaluations';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { useToday } from '@/components/data/useDay';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { StatusBadge } from '@/components/rows/StatusBadge';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dataFilterlast7day, pickedPeriod, today } from '@/utils/days';
import { navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { ratedNames } from './drivers';
import { GrowingList } from './GrowingList';
import { RatingFilterSheet, type RatingPicks } from './RatingFilterSheet';

/**
 * Both the first limit and what each growth adds: 10, 20, 30.
 */
const step = 10;

/**
 * The position is the tab's number: 0 shows the trips to rate, 1 the evaluations.
 */
const tabs = [{ name: 'Chưa đánh giá' }, { name: 'Đã đánh giá' }];

/**
 * The second driver's row has a condition, as a trip may have no `sub_user`.
 */
const tripRows: InfoRow<TripToRate>[] = [
  { label: 'Tuyến', value: (trip) => trip.routing_road?.routing_road_name },
  { label: 'Biển số xe', value: (trip) => trip.vehicle?.license_plate_short },
  { label: 'Tài xế chính', value: (trip) => trip.main_user?.profile?.full_name },
  { label: 'Tài xế phụ', value: (trip) => trip.sub_user?.profile?.full_name, when: (trip) => trip.sub_user },
];

/**
 * Here the route and the vehicle lie one level deeper, under `trips`, which may be missing.
 */
const evaluationRows: InfoRow<TripEvaluation>[] = [
  { label: 'Tuyến', value: ({ trips }) => trips?.routing_road?.routing_road_name },
  { label: 'Biển số xe', value: ({ trips }) => trips?.vehicle?.license_plate_short },
  { label: 'Tài xế đánh giá', value: ratedNames },
];

/** The trips whose drivers wait to be rated, and what has been said of the others. */
export default function RatingDriver() {
  // The period, the picks and the size live above the tabs, so they hold for both lists.
  const [tab, setTab] = useState(0);
  const [picks, setPicks] = useState<RatingPicks>({});
  // Passed as a function, so the period is worked out on the first render alone. The list of
  // periods must not be empty, as its first entry is taken unchecked.
  const [period, setPeriod] = useState(() => dataFilterlast7day()[0]!);
  const { fromdate, todate } = useToday(() => ({ fromdate: period.fromdate, todate: period.todate }));
  // One value for both sheets, so they cannot be open together.
  const [sheet, setSheet] = useState<'filter' | 'days'>();
  // The size survives a filter, which merely hides it behind `isCut`.
  const [size, setSize] = useState(step);
  // A filter that has just been applied shows its first rows only, however far the list had grown.
  const [isCut, setCut] = useState(false);
  // Used as the `key` of the lists. A new number mounts the list afresh and drops the rows it
  // kept, even if the query is the same as before.
  const [applied, setApplied] = useState(0); // the same filter again asks anew
  const close = () => setSheet(undefined);

  // An undefined pick is sent as an empty string, so a field that was cleared still appears in the
  // query. The dates and the user come after the picks and would win over equal keys.
  const query: RatingTripQuery = {
    ...Object.fromEntries(Object.entries(picks).map(([key, value]) => [key, value ?? ''])),
    ...createdWithin(fromdate, todate),
    user_code: useCourier()?.partnerId,
  };

  // Counts on from `size`, also when the list is cut: at size 30 a cut list shows 10 rows and
  // grows to 40.
  function grow() {
    setSize(size + step);
    setCut(false);
  }

  function apply(filter: RatingPicks) {
    setPicks(filter);
    setCut(true);
    setApplied(applied + 1);
  }

  // The cut is lifted, so the tab opens at the full size reached so far.
  function showTab(index: number) {
    setTab(index);
    setCut(false);
  }

  // When the sheet hands over a first day alone, the period runs until today.
  function pickDays(first: string, last = today()) {
    setPeriod(pickedPeriod(first, last));
    setCut(false);
  }

  // Shared by both tabs, which add their own request, empty text and card.
  const asked = { query, limit: isCut ? step : size, grow };

  return (
    <Screen
      background={ColorPalette.background}
      header={
        <HeaderStyle1
          title="Đánh giá tài xế"
          actions={[
            { icon: 'filter', onPress: () => setSheet('filter') },
            { icon: 'calendar', onPress: () => setSheet('days') },
          ]}
        />
      }
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={showTab}>
        {tab === 0 ? (
          <GrowingList
            key={applied}
            {...asked}
            load={getTripNotEval}
            empty="Không có chuyến xe cần đánh giá"
            renderItem={tripCard}
          />
        ) : (
          <GrowingList
            key={applied}
            {...asked}
            load={getListTripEval}
            empty="Chưa có đánh giá"
            renderItem={evaluationCard}
          />
        )}
      </SwipeTabs>
      <RatingFilterSheet visible={sheet === 'filter'} filter={picks} onApply={apply} onClose={close} />
      <RangeSheet
        visible={sheet === 'days'}
        value={[fromdate, todate]}
        theme={{ markColor: ColorPalette.primary, markTextColor: 'white' }}
        onPick={pickDays}
        onClose={close}
      />
    </Screen>
  );
}

/**
 * Opens `DetailsRating`, the form for a trip still to be rated. The card below opens
 * `DetailsRatings`, with an s, which shows a stored evaluation.
 */
const tripCard = (data: TripToRate) => (
  <Card onPress={() => navigate('DetailsRating', { data })}>
    <CardHead title={data.transport_trip_code}>
      <OutlinedStatus trip={data} />
    </CardHead>
    <InfoRows item={data} rows={tripRows} />
  </Card>
);

const evaluationCard = (data: TripEvaluation) => (
  <Card onPress={() => navigate('DetailsRatings', { data })}>
    <CardHead title={data.transport_trip_code} />
    <InfoRows item={data} rows={evaluationRows} />
  </Card>
);

/**
 * The name and colour come with the trip, so a table with the single entry `own` is built for the
 * badge. A trip without a status name gets no badge, and one without a colour gets navy.
 */
function OutlinedStatus({ trip: { status_name: name, status_color } }: { trip: TripToRate }) {
  const color = status_color || navy;
  const own = { name, color, borderColor: color, backgroundColor: 'white' };
  return name ? <StatusBadge statuses={{ own }} code="own" /> : null;
}
