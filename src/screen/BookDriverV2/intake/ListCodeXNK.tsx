/*
 * Shows the warehouse codes of a trip as one card per stop, for reading only. The same component
 * serves two routes: the route's name picks an entry of `lists`, and that entry settles the title,
 * the label of the stop, which codes are shown and which rows describe them. The trip is loaded by
 * the id in the route's params. Stops without codes are dropped before the list gets them, and the
 * entry's filter is applied to the codes inside each card.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import type { TripExportRecord } from '@/api/transport/tripCodes';
import { getTransportTripsByID } from '@/api/transport/trips';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { Card } from '@/components/rows/Card';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { RowContent } from '@/components/rows/RowContent';
import { Screen } from '@/components/screen/Screen';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { amountOf, numberWithCommasDot } from '@/utils/numbers';
import { isDeclined } from '@/utils/refusal';
import { amountText } from '../shared/loads';

/**
 * The value type includes undefined because the number comes from the server: one that is not
 * listed here gives a row without a value instead of a wrong name.
 */
const EXPORT_TYPE_NAMES: Record<number, string | undefined> = {
  1: 'Xuất kho tới kho',
  2: 'Xuất kho trả hàng',
  3: 'Nhập kho',
  4: 'Vận đơn',
};

/**
 * Puts a list's own rows between the code's number and its two amounts. An amount that comes to
 * zero gives an empty text rather than "0".
 */
const rowsWith = (...own: InfoRow<TripExportRecord>[]): InfoRow<TripExportRecord>[] => [
  { label: 'Mã xuất kho:', value: (code) => code.export_code },
  ...own,
  { label: 'Số Kg nhận (Kg):', value: ({ total_weight: kg }) => (amountOf(kg) ? amountText(kg) : '') },
  { label: 'Số kiện nhận:', value: ({ total_package: count }) => (amountOf(count) ? numberWithCommasDot(count) : '') },
];

/**
 * The keys are names of routes, and they also type the screen's props. A route that shows this
 * screen needs an entry here, since the lookup by name would otherwise give undefined and the
 * destructuring would throw.
 */
const lists = {
  ListCodeXNK: {
    title: 'Danh sách mã xuất/ nhập kho',
    stopLabel: 'Kho đi/đến: ',
    // Type 3 is goods coming in, which this list leaves out; the other list shows every type.
    shows: (code: TripExportRecord) => code.export_type !== 3,
    rows: rowsWith(
      { label: 'Loại mã:', value: (code) => EXPORT_TYPE_NAMES[code.export_type ?? 0] },
      { label: 'Kho đi/đến:', value: (code) => code.to_wh_name, missing: 'Kho khách hàng' },
    ),
  },
  ListCodeXNKDT: {
    title: 'Danh sách mã xuất kho',
    stopLabel: 'Kho đi:',
    shows: () => true,
    rows: rowsWith({ label: 'Kho đến:', value: (code) => code.to_wh_name }),
  },
};

/** The codes that travel on a trip, stop by stop. */
export default function ListCodeXNK({ route }: ScreenProps<keyof typeof lists>) {
  // The cast tells the compiler that only routes named in `lists` lead here; nothing checks it at
  // run time.
  const { title, stopLabel, shows, rows } = lists[useRoute().name as keyof typeof lists];
  const id = route.params?.id;
  // Without an id there are no arguments to ask with, so undefined is passed instead of a list
  // holding undefined.
  const trip = useLoad(getTransportTripsByID, id ? [id] : undefined, { asksOnReturn: 'toApp', isAnswer: isDeclined });
  // While the trip is loading, or when it has no stops, this is an empty array, so the list below
  // can rely on getting one.
  const items = trip.data?.data.details?.filter((stop) => stop.exports?.length) ?? [];

  return (
    <Screen title={title} background={ColorPalette.background} busy={trip.isLoading}>
      <PagedList
        list={{ items, isLoading: trip.isLoading, retry: trip.retry }}
        empty="Không tìm thấy trạm dừng"
        renderItem={(stop) => (
          <Card>
            <RowContent leftValue={stopLabel} rightValue={stop.warehouse_name || '-'} />
            {stop.exports?.filter(shows).map((code, index) => (
              <View key={index} style={styles.code}>
                <InfoRows item={code} rows={rows} />
              </View>
            ))}
          </Card>
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  code: { marginTop: 8, padding: 10, borderRadius: 11, backgroundColor: ColorPalette.divider },
});
