/*
 * Lists drivers page by page, with a search, a filter sheet and a status switch on each card. Two
 * states are kept apart: choices is what the filter sheet shows, query is what the list is asked
 * with, and queryOf turns the first into the second. Search and filter both go through ask, while
 * route parameters and a return to the screen set the query directly. Statuses switched here are
 * laid over the loaded rows instead of changing them. Without the right to view, a message takes
 * the place of the list.
 */
import { useEffect, useState } from 'react';

import { driverPages, type ActiveStatus, type DriverFilter, type DriverRow } from '@/api/transport/drivers';
import { figureOf } from '@/components/data/figures';
import { PagedList } from '@/components/data/PagedList';
import { fixed } from '@/components/data/useOptions';
import { usePagedList } from '@/components/data/usePagedList';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { EmptyListView } from '@/components/rows/EmptyListView';
import { Screen } from '@/components/screen/Screen';
import type { FilterField } from '@/components/sheets/filterFields';
import { FilterSheet } from '@/components/sheets/FilterSheet';
import { FEATURES, KEY_ENUM, STATUS_DRIVER } from '@/constants/fleet';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { navigate } from '@/navigation/ref';
import { useRights } from '@/store/useRights';
import { localize } from '@/utils/localize';
import { numberWithCommas } from '@/utils/numbers';
import { ActionButton, navy } from '../shared/ActionButton';
import { ListHeader } from '../shared/ListHeader';
import { useEnum, useOrgs } from '../shared/masterData';
import { SumaryDriver } from '../shared/SumaryDriver';
import { useReturn } from '../shared/useReturn';
import { DriverListCard } from './DriverListCard';
import { sampleListFigures } from './samples';
import { useDriverStatus } from './useDriverStatus';

type Query = DriverFilter & { limit?: number };
/**
 * Beside each code that is sent, the sheet keeps the name to display, in the three *_filter
 * fields.
 */
type Choices = DriverFilter & { org_filter?: string; status_filter?: string; status_active_filter?: string };

/**
 * Leaves out the display names, so that codes alone reach the service. For example, {
 * status_filter: 'Chưa có xe', driver_status: 'N' } gives driver_status 'N' and two undefined
 * fields.
 */
const queryOf = ({ status, org_code, driver_status }: Choices): Query => ({ status, org_code, driver_status });
const { FLEET_MANAGEMENT__DRIVER__VIEWS: views, FLEET_MANAGEMENT__D__DRIVER__CREATE: creates } = FEATURES;

export default function DriverList({ route }: ScreenProps<'DriverList'>) {
  const filterParams = route.params?.filterParams;
  const { has, check } = useRights();
  const fields = useFilterFields();
  const [isFiltering, setFiltering] = useState(false);
  // Changes while the sheet is open end up here and do not touch the query until they are applied.
  const [choices, setChoices] = useState<Choices>({});
  const [query, setQuery] = useState<Query>({});
  const drivers = usePagedList(driverPages, has(views) ? query : undefined, { keepsRows: 'ifRefused' });

  // Whoever comes back finds the drivers by what the sheet shows.
  useReturn(() => setQuery(queryOf(choices)));
  // Parameters from another screen replace the whole query, but only if they carry a page. The
  // effect runs again when a new filterParams object arrives, not on other renders.
  useEffect(() => {
    if (filterParams?.page) setQuery(filterParams);
  }, [filterParams]);

  // A switched row keeps its place in the list. Loaded anew, it is another row and tells its own status.
  const [switched, setSwitched] = useState(new Map<DriverRow, ActiveStatus>());
  // The map above is keyed by the row object itself, not by its id. That is why a freshly loaded
  // row finds no entry and falls back to its own status.
  const [setStatus, isSwitching] = useDriverStatus();

  // Replaces the query as a whole, so whatever is absent from asked no longer applies. Reloading
  // as well means that asking again with the same values still counts as a new request to the
  // list.
  function ask(asked: Query) {
    setQuery(asked);
    drivers.reload();
  }

  // The filter sheet hands its choices to ask through queryOf when they are applied; onChange
  // merely remembers them. Without the right to view, the header gets no onFilter handler, and
  // without the right to create there is no add button.
  return (
    <Screen
      header={
        <ListHeader
          title="Danh sách tài xế"
          placeholder="Tìm theo tài xế, mã NV, SĐT"
          onAsk={ask}
          onFilter={has(views) ? () => setFiltering(true) : undefined}
        />
      }
      busy={isSwitching}
      background={ColorPalette.background}
      footerBackground={navy}
      footer={
        has(creates) && <ActionButton title="Thêm tài xế" icon="plus" onPress={() => navigate('AddDriverV2', {})} />
      }
    >
      {has(views) ? (
        <PagedList
          list={drivers}
          empty="Không tìm thấy tài xế"
          ListHeaderComponent={<Overview counts={drivers.total} />}
          renderItem={(row) => {
            // The overlay wins over the loaded status: once a row is switched to 'D', the card
            // shows 'D' although row.status is unchanged. This is a copy, so the map has to be
            // asked and filled with row, never with driver.
            const driver = { ...row, status: switched.get(row) ?? row.status };
            // The map is updated in the callback given to setStatus, not on the press, so a
            // refused change leaves the switch where it was. A new Map is needed for React to
            // notice the change, and building it from the latest one keeps switches of other rows.
            // Opening a driver goes through check, which answers a missing right with its message.
            return (
              <DriverListCard
                driver={driver}
                onStatus={(status) =>
                  setStatus(driver, status, () => setSwitched((all) => new Map(all).set(row, status)))
                }
                onOpen={() =>
                  check(FEATURES.FLEET_MANAGEMENT__DRIVER__VIEW_DETAIL) && navigate('DetailedDriver', { id: row.id })
                }
              />
            );
          }}
        />
      ) : (
        <EmptyListView title={views.message_errors} isLoading={false} />
      )}
      <FilterSheet
        visible={isFiltering}
        fields={fields}
        filter={choices}
        onChange={setChoices}
        onApply={(chosen) => ask(queryOf(chosen))}
        onClose={() => setFiltering(false)}
      />
    </Screen>
  );
}

/**
 * A page that carries no total counts as 0, and a total of 1234 is written '1,234'.
 */
const Overview = ({ counts }: { counts?: { total?: number } }) => (
  <SumaryDriver
    topValue="Tài xế"
    icon={<MaterialCommunityIcons name="account" size={20} />}
    datavalue={[
      { label: 'Tổng số tài xế:', value: figureOf(counts, ({ total = 0 }) => numberWithCommas(total)) },
      { label: 'Đã có chuyến:', value: sampleListFigures.withTrip },
      { label: 'Chưa có chuyến:', value: sampleListFigures.withoutTrip },
    ]}
  />
);

/**
 * This is a hook, since it calls useOrgs and useEnum, so it must run on every render and not
 * inside a condition. In sets, each key is a field of Choices and each value names the property of
 * the picked option to store there. Picking 'Chưa có xe' thus fills status_filter with that name
 * and driver_status with its id, 'N'.
 */
const useFilterFields = (): FilterField<keyof Choices>[] => [
  {
    kind: 'choice',
    label: localize('chinhanh'),
    search: 'Tìm kiếm chi nhánh',
    options: useOrgs(),
    sets: { org_filter: 'name', org_code: 'value' },
  },
  {
    kind: 'choice',
    label: localize('trangthaitaixe'),
    options: fixed(STATUS_DRIVER),
    sets: { status_filter: 'name', driver_status: 'id' },
  },
  {
    kind: 'choice',
    label: 'Trạng thái hoạt động',
    title: localize('trangthai'),
    options: useEnum(KEY_ENUM.StatusDefault),
    sets: { status_active_filter: 'name', status: 'id' },
  },
];
