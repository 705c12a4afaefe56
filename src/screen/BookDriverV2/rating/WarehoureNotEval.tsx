/*
 * Lists the stops of a trip whose warehouses are not yet rated, and leads from each to its rating
 * form. The loaded trip is the one source: both the list and the right to skip are worked out from
 * its stops on each render. Skipping takes two steps, a check that something has been rated and
 * then a question, before the screen is left for the trip's details.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { getTransportTripsByID, type TripStop } from '@/api/transport/trips';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { HeaderFilterDriver } from '@/components/headers/HeaderFilterDriver';
import { MaterialCommunityIcons } from '@/components/icons/MaterialCommunityIcons';
import { Card } from '@/components/rows/Card';
import { Screen } from '@/components/screen/Screen';
import { ModalNoti } from '@/components/sheets/ModalNoti';
import { Text } from '@/components/text';
import { ColorPalette } from '@/constants/tokens';
import type { ScreenProps } from '@/navigation/params';
import { leaveFor, navigate } from '@/navigation/ref';
import { showErrorMessage } from '@/utils/messages';
import { isDeclined } from '@/utils/refusal';
import { ActionButton, navy } from '../shared/ActionButton';

/** The warehouses of a trip that its driver has not rated. After one of them the others may be skipped. */
export default function WarehoureNotEval({ route: { params } }: ScreenProps<'WarehoureNotEval'>) {
  const { trip_id, isInner } = params;
  // Without a trip id there are no arguments to ask with.
  const trip = useLoad(getTransportTripsByID, trip_id ? [trip_id] : undefined, { isAnswer: isDeclined });
  const [isAsking, setAsking] = useState(false);
  // Undefined means that there is no trip to read from, which `ask` tells apart from a list of
  // stops.
  const stops = trip.hasNone ? undefined : trip.data?.data.details;
  // A mark of 0 and a missing one both count as not rated.
  const items = stops?.filter((stop) => !stop.is_eval) ?? [];

  // The params of the trip are spread first, so the stop's own `id` wins over one that came with
  // the route. `isFinal` makes the form end the trip once the rating is stored. The route spells
  // its keys `warehoure_`, unlike the fields of the stop.
  const evaluate = ({ id, warehouse_name, warehouses }: TripStop) =>
    navigate('EvaluateWarehoure', {
      ...params,
      id,
      warehoure_name: warehouse_name,
      warehoure_code: warehouses?.warehouse_code,
      isFinal: true,
    });

  // Equal lengths mean that no stop has been rated. With 3 stops and 1 rated, 2 differs from 3 and
  // the question is asked. With `stops` undefined, 0 is not equal to it either, so the question
  // also opens.
  function ask() {
    if (items.length === stops?.length) showErrorMessage('Vui lòng đánh giá ít nhất 1 kho trong chuyến xe!');
    else setAsking(true);
  }

  // The question is closed before the screen is left. `isInner` decides which of the two detail
  // screens shows the trip, and both get its id.
  function skip() {
    setAsking(false);
    leaveFor(isInner ? 'DetailTripInner' : 'DetailTrip', { id: trip_id });
  }

  // Loading is shown by `busy` on the whole screen, which is why the list itself is told that it
  // is not loading.
  return (
    <Screen
      header={<HeaderFilterDriver title="Kho chưa đánh giá" left={<></>} />}
      background={ColorPalette.background}
      busy={trip.isLoading}
      footerBackground={navy}
      footer={<ActionButton title="Bỏ qua" icon="close" onPress={ask} />}
    >
      <PagedList
        list={{ items, isLoading: false, retry: trip.retry }}
        renderItem={(stop) => (
          <Card style={styles.card} onPress={() => evaluate(stop)}>
            <MaterialCommunityIcons name="warehouse" size={30} color={navy} />
            <Text style={styles.name}>{[stop.warehouses?.warehouse_code, stop.warehouse_name].join(' - ')}</Text>
          </Card>
        )}
      />
      <ModalNoti
        visible={isAsking}
        title="Bạn có muốn bỏ qua đánh giá các kho còn lại?"
        iconName="skip-next-circle-outline"
        modalType="confirm"
        backText="Không"
        confirmText="Có"
        onClose={() => setAsking(false)}
        onConfirm={skip}
      />
    </Screen>
  );
}

/**
 * The name takes the rest of the row, so a long one wraps beside the icon.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, fontSize: 16, color: navy },
});
