/*
 * Shows the list of vehicle diary entries below a block of totals. The filter lives in two states:
 * choices holds what the sheet currently shows, and query holds what the list asks for, so editing
 * the sheet leaves the list alone until the choices are applied. A query can also come in through
 * the route. Rights decide whether the list, the button for a new entry and the totals appear, and
 * the right to open an entry is checked when its card is pressed.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  getOverviewDriverDiaryAPI,
  vehicleDiaryPages,
  type VehicleDiaryOverview,
  type VehicleDiaryQuery,
} from '@/api/transport/vehicleDiary';
import { figureOf } from '@/components/data/figures';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { usePagedList } from '@/components/data/usePagedList';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { Screen } from '@/components/screen/Screen';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { FEATURES } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useRights } from '@/store/useRights';
import { numberWithCommas } from '@/utils/numbers';
import { isDeclined } from '@/utils/refusal';
import { ActionButton, navy } from '../shared/ActionButton';
import { CardHead } from '../shared/CardHead';
import { SumaryDriver } from '../shared/SumaryDriver';
import { DiaryCard } from './DiaryCard';
import { faultOf, queryOf, useFilterFields, useToldRight, type DiaryChoices } from './diaryFilter';

/**
 * Each of these is a whole feature object, not a plain key: views also supplies the text that
 * stands in place of the list when the right is missing.
 */
const {
  FLEET_MANAGEMENT__VEHICLE_DIARY__VIEWS: views,
  FLEET_MANAGEMENT__VEHICLE_DIARY__VIEW_DETAIL: opens,
  FLEET_MANAGEMENT__VEHICLE_DIARY__CREATE: creates,
} = FEATURES;

export default function VihecleDiary({ route }: ScreenProps<'VehicleDiary'>) {
  // Route parameters count only when they carry a page that is not zero. Otherwise the screen
  // starts with an empty query, that is, unfiltered.
  const given = route.params?.filterParams?.page ? route.params.filterParams : undefined;
  const { has, check } = useRights();
  const overview = useOverview();
  const fields = useFilterFields();
  const [isFiltering, setFiltering] = useState(false);
  const [choices, setChoices] = useState<DiaryChoices>({});
  const [query, setQuery] = useState<VehicleDiaryQuery>(given ?? {});
  const entries = usePagedList(vehicleDiaryPages, query, { keepsRows: 'ifRefused' });

  useEffect(() => {
    // The initial state reads the route just once, so this effect brings in parameters that arrive
    // while the screen is already mounted. On the first run it sets the same object again, which
    // changes nothing.
    if (given) setQuery(given);
  }, [given]);

  // The new query replaces the old one whole. Filters that came through the route are therefore
  // dropped unless they were chosen in the sheet too, since the sheet starts out empty.
  function apply(chosen: DiaryChoices) {
    setQuery(queryOf(chosen));
    entries.reload();
  }

  return (
    <Screen
      title="Nhật ký xe"
      right={<HeaderButton icon="filter" onPress={() => setFiltering(true)} />}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        has(creates) && (
          <ActionButton title="Thêm mới" icon="plus" onPress={() => navigate('DetailedVehicleDiary', {})} />
        )
      }
    >
      {has(views) ? (
        <PagedList
          list={entries}
          empty="Không tìm thấy nhật ký xe"
          ListHeaderComponent={<Overview figures={overview} />}
          renderItem={(entry) => (
            <DiaryCard
              entry={entry}
              onPress={() => check(opens) && navigate('DetailedVehicleDiary', { id: entry.id, isEdit: true })}
            />
          )}
        />
      ) : (
        <EmptyListView title={views.message_errors} isLoading={false} />
      )}
      <FilterSheet
        visible={isFiltering}
        applyText="Hoàn tất"
        fields={fields}
        filter={choices}
        check={faultOf}
        onChange={setChoices}
        onApply={apply}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}

/** The totals of all entries, whatever the filter. A refusal is not shown. */
function useOverview() {
  // Without the right, undefined takes the place of the argument list, so no totals are asked for
  // and the figures stay undefined.
  const isGranted = useToldRight(FEATURES.FLEET_MANAGEMENT__VEHICLE_DIARY__OVER__VIEWS);
  const options = { silent: isDeclined, asksOnReturn: 'toApp' } as const;
  // The outer data is what the hook holds, the inner one is the field of the server's answer. Both
  // may still be absent while loading.
  return useLoad(getOverviewDriverDiaryAPI, isGranted ? [] : undefined, options).data?.data;
}

/**
 * The order here is the order on screen, and each key has to be a field of the overview answer.
 */
const labels: [keyof VehicleDiaryOverview, string][] = [
  ['total_count', 'Tổng nhật ký:'],
  ['total_not_paid', 'Số nhật ký chưa thanh toán:'],
  ['total_paid', 'Số nhật ký đã thanh toán:'],
  ['total_cost', 'Tổng chi phí (Vnđ):'],
  ['total_price', 'Tổng lương chuyến (Vnđ):'],
];

/**
 * A single total that is missing from a loaded answer shows as 0. Figures that are absent
 * altogether are left to figureOf, so that not knowing is kept apart from zero.
 */
const Overview = ({ figures }: { figures?: VehicleDiaryOverview }) => (
  <View style={styles.overview}>
    <SumaryDriver
      topValue="Tổng quan nhật ký xe"
      icon={<MaterialCommunityIcons name="calendar-clock" size={20} />}
      datavalue={labels.map(([name, label]) => ({
        label,
        value: figureOf(figures, (known) => numberWithCommas(known[name] || 0)),
      }))}
    />
    <CardHead title="Danh sách nhật ký xe" />
  </View>
);

const styles = StyleSheet.create({ overview: { gap: 12 } });
