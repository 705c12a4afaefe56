/*
 * Lists the stops of a trip with their expected times, and above them the total duration if asked
 * for. Loading, retry and removal all come from the schedule hook, so this view holds no state and
 * an edit shows once the hook hands down new stops.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';

import type { TripPlace } from '@/api/transport/newTrips';
import { InfoRows, type InfoRow } from '@/components/rows/InfoRows';
import { NoAnswerView } from '@/components/rows/NoAnswerView';
import { Text } from '@/components/text';
import { ColorPalette, textStyle } from '@/constants/tokens';
import { dayText } from '@/utils/dateTexts';
import { mm } from '@/utils/durations';
import { navy } from '../shared/ActionButton';
import { CardButton } from '../shared/CardButton';
import { CardHead } from '../shared/CardHead';
import { Block, Section } from '../shared/Section';
import { durationOf } from './schedule';
import type { useRoadStops } from './useRoadStops';

type Props = { schedule: ReturnType<typeof useRoadStops>; showsDuration: boolean; editable: boolean };

/**
 * A time of 0 counts as missing, like undefined, so it does not show as a day in 1970.
 */
const expected = (time?: number) => dayText(time || undefined, 'DD/MM/YYYY HH:mm');

const rows: InfoRow<TripPlace>[] = [
  { label: 'Điểm dừng', value: (stop) => stop.warehouse_name },
  { label: 'Thời gian đến dự kiến', value: (stop) => expected(stop.checkin_expected) },
  { label: 'Thời gian đi dự kiến', value: (stop) => expected(stop.checkout_expected) },
];

export function RoadSchedule({ schedule: { stops, isLoading, retry, deleteStation }, showsDuration, editable }: Props) {
  // Adds up the stops' handling and operation minutes: 30 + 15 and 20 + 10 give 75.
  const duration = <Text style={styles.duration}>TG toàn trình (dự kiến): {mm(durationOf(stops)).result}</Text>;

  // The heading is the position in the list, not the stop's seq_no. If stops 2 and 3 are left
  // after a removal, they are headed 1 and 2.
  return (
    <Section title="Lịch trình" right={showsDuration && duration}>
      {isLoading && <ActivityIndicator aria-label="Đang tải" color={navy} />}
      {retry && <NoAnswerView onRetry={retry} />}
      {stops.map((stop, index) => (
        <Block key={index}>
          <CardHead title={String(index + 1)}>
            {editable && <CardButton kind="remove" of={stop.warehouse_name} onPress={() => deleteStation(stop)} />}
          </CardHead>
          <InfoRows item={stop} rows={rows} />
        </Block>
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  duration: { ...textStyle(12, 'regular', 400, ColorPalette.secondaryText), flex: 1, textAlign: 'right' },
});
