import dayjs from 'dayjs';
import { useState } from 'react';

import {
  tripEvaluationPages,
  tripsToRatePages,
  type RatingTripQuery,
  type TripEvaluation,
  type TripToRate,
} from '@/api/transport/evaluations';
import { RangeSheet } from '@/components/calendar/RangeSheet';
import { PagedList } from '@/components/data/PagedList';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderStyle1 } from '@/components/headers/HeaderStyle1';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { SwipeTabs } from '@/components/rows/SwipeTabs';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import { navigate } from '@/navigation/ref';
import { useCourier } from '@/store/useCourier';
import { dataFilterlast7day, pickedPeriod, today } from '@/utils/days';
import { CardHead } from '../shared/CardHead';
import { TripBadge } from '../shared/TripBadge';
import { ratedNames } from './drivers';
import { RatingFilterSheet, type RatingPicks } from './RatingFilterSheet';

const tabs = [{ name: 'Chưa đánh giá' }, { name: 'Đã đánh giá' }];

const tripRows: InfoRow<TripToRate>[] = [
  { label: 'Tuyến', value: (trip) => trip.routing_road?.routing_road_name },
  { label: 'Biển số xe', value: (trip) => trip.vehicle?.license_plate_short },
  { label: 'Tài xế chính', value: (trip) => trip.main_user?.profile?.full_name },
  { label: 'Tài xế phụ', value: (trip) => trip.sub_user?.profile?.full_name, when: (trip) => trip.sub_user },
];

const evaluationRows: InfoRow<TripEvaluation>[] = [
  { label: 'Tuyến', value: ({ trips }) => trips?.routing_road?.routing_road_name },
  { label: 'Biển số xe', value: ({ trips }) => trips?.vehicle?.license_plate_short },
  { label: 'Tài xế đánh giá', value: ratedNames },
];

/** The trips whose drivers wait to be rated, and what has been said of the others. */
export default function RatingDriver() {
  const [tab, setTab] = useState(0);
  const [picks, setPicks] = useState<RatingPicks>({});
  const [{ fromdate, todate }, setPeriod] = useState(() => dataFilterlast7day()[0]!);
  const [sheet, setSheet] = useState<'filter' | 'days'>();
  const close = () => setSheet(undefined);

  const query: RatingTripQuery = {
    ...Object.fromEntries(Object.entries(picks).map(([key, value]) => [key, value ?? ''])),
    created_from: dayjs(fromdate).valueOf(),
    created_from_n: fromdate,
    created_to: dayjs(todate).valueOf(),
    created_to_n: todate,
    user_code: useCourier()?.partnerId,
  };

  return (
    <Screen
      background={ColorPalette.background}
      header={
        <HeaderStyle1
          title="Đánh giá tài xế"
          iconname1="filter"
          rightPress1={() => setSheet('filter')}
          iconname2="calendar"
          rightPress2={() => setSheet('days')}
        />
      }
    >
      <SwipeTabs tabs={tabs} active={tab} onChange={setTab}>
        {tab === 0 ? <TripsToRate query={query} /> : <Evaluations query={query} />}
      </SwipeTabs>
      <RatingFilterSheet visible={sheet === 'filter'} filter={picks} onApply={setPicks} onClose={close} />
      <RangeSheet
        visible={sheet === 'days'}
        value={[fromdate, todate]}
        onPick={(first, last) => setPeriod(pickedPeriod(first, last ?? today()))}
        onClose={close}
      />
    </Screen>
  );
}

function TripsToRate({ query }: { query: RatingTripQuery }) {
  return (
    <PagedList
      list={usePagedList(tripsToRatePages, query, { silent: true })}
      empty="Không có chuyến xe cần đánh giá"
      renderItem={(data) => (
        <Card onPress={() => navigate('DetailsRating', { data })}>
          <CardHead title={data.transport_trip_code}>
            <TripBadge trip={data} />
          </CardHead>
          <InfoRows item={data} rows={tripRows} />
        </Card>
      )}
    />
  );
}

function Evaluations({ query }: { query: RatingTripQuery }) {
  return (
    <PagedList
      list={usePagedList(tripEvaluationPages, query, { silent: true })}
      empty="Chưa có đánh giá"
      renderItem={(data) => (
        <Card onPress={() => navigate('DetailsRatings', { data })}>
          <CardHead title={data.transport_trip_code} />
          <InfoRows item={data} rows={evaluationRows} />
        </Card>
      )}
    />
  );
}
