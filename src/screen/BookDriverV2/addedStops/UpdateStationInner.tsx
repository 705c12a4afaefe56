/*
 * Lists the stops of the trip named in the route's params, with their times and loads, and opens a
 * sheet for adding another. One load of the trip feeds the list, the state of each card and the
 * sheet; after an addition the sheet triggers its reload, which brings in the new stop. Without an
 * id neither load gets arguments and the sheet is not rendered.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { getIncurredTransportTrip } from '@/api/transport/loadReports';
import { getTransportTripsByID } from '@/api/transport/trips';
import { PagedList } from '@/components/data/PagedList';
import { useLoad } from '@/components/data/useLoad';
import { Screen } from '@/components/screen/Screen';
import type { ScreenProps } from '@/navigation/params';
import { Facts, stopTimes } from '../running/Facts';
import { green } from '../running/figures';
import { StopCard } from '../running/StopCard';
import { ActionButton, navy } from '../shared/ActionButton';
import { weightText } from '../shared/loads';
import { stationState } from '../shared/stops';
import { PlannedStopSheet } from './PlannedStopSheet';

/** The stops of an inner trip with their planned loads, and the way to one more. */
export default function UpdateStationInner({ route: { params } }: ScreenProps<'UpdateStationInner'>) {
  const id = params?.id;
  const trip = useLoad(getTransportTripsByID, id ? [id] : undefined, { asksOnReturn: 'toApp' });
  // Serves the layout only: a total other than zero gives the list more room at its bottom.
  const incurred = useLoad(getIncurredTransportTrip, id ? [{ status: 'O' }] : undefined, { asksOnReturn: 'toApp' });
  const [isAdding, setAdding] = useState(false);
  // Empty until the trip has arrived, so the code below needs no check for missing data.
  const stops = trip.data?.data.details ?? [];
  // Stays disabled until the trip's data is there.
  const add = { disabled: !trip.data, onPress: () => setAdding(true) };

  // The sheet is keyed by the trip's id, so a draft begun for one trip cannot turn up in another.
  // In the cards, `inTimeUnlessLate` turns black times green but leaves "-" and times of other
  // colours as they are.
  return (
    <Screen
      title="Danh sách điểm dừng"
      footerBackground={navy}
      footer={
        <>
          <ActionButton title="Thêm điểm dừng" icon="plus" tone="grey" {...add} />
          <ActionButton title="Lưu" icon="content-save" {...add} />
        </>
      }
    >
      <PagedList
        list={{ ...trip, items: stops, reload: id ? trip.reload : undefined }}
        contentContainerStyle={[styles.list, !!incurred.data?.data?.page?.total && styles.aboveReports]}
        empty="Không tìm thấy trạm dừng"
        renderItem={(stop, index) => (
          <StopCard
            name={stop.warehouse_name}
            remark={stop.is_incurred ? 'phát sinh' : undefined}
            state={stationState(stops, index, { countsPassing: false })}
          >
            <Facts facts={stopTimes(stop).map(inTimeUnlessLate)} />
            <Facts
              facts={[
                { label: 'Xuống hàng (Kg)', value: weightText(stop.deliver_amt, stop.deliver_incurred_amt) },
                { label: 'Lên hàng (Kg)', value: weightText(stop.receive_amt, stop.receive_incurred_amt) },
              ]}
            />
          </StopCard>
        )}
      />
      {!!id && (
        <PlannedStopSheet
          key={id}
          tripId={id}
          stops={stops}
          visible={isAdding}
          onClose={() => setAdding(false)}
          onAdded={trip.reload}
        />
      )}
    </Screen>
  );
}

/** On this screen, a time without a plan counts as in time. */
const inTimeUnlessLate = (fact: ReturnType<typeof stopTimes>[number]) =>
  fact.value !== '-' && fact.colour === 'black' ? { ...fact, colour: green } : fact;

/**
 * `paddingBottom` overrides the general `padding` for that one side, so the room at the bottom
 * grows from 12 to 50.
 */
const styles = StyleSheet.create({ list: { flexGrow: 1, padding: 12, gap: 10 }, aboveReports: { paddingBottom: 50 } });
